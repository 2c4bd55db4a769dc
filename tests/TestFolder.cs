/// <summary>A folder of a test's own.</summary>
static class TestFolder
{
    /// <summary>What is still being saved or fetched may put a file into it while it is being emptied.</summary>
    public static void Remove(string folder)
    {
        for (var tries = 0; Directory.Exists(folder); tries++)
        {
            try
            {
                Directory.Delete(folder, recursive: true);
            }
            catch (IOException) when (tries < 50)
            {
                Thread.Sleep(20);
            }
        }
    }
}

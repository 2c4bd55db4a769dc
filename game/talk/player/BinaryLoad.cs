namespace Mewkin2;

/// <summary>Reads a whole file, from the device or from an address.</summary>
public sealed class BinaryLoad : Component
{
    static readonly HttpClient web = new();

    public static async Task<byte[]> Load(string filePath, CancellationToken cancellation = default)
    {
        var loader = new SceneObject("binary_loader").Add<BinaryLoad>();
        try
        {
            return await loader.LoadImpl(filePath, cancellation);
        }
        finally
        {
            loader.Owner.Destroy();
        }
    }

    /// <summary>Nothing for a file that isn't there.</summary>
    public async Task<byte[]> LoadImpl(string filePath, CancellationToken cancellation)
    {
        if (filePath.Contains("://"))
            return await web.GetByteArrayAsync(filePath, cancellation);
        return File.Exists(filePath) ? await File.ReadAllBytesAsync(filePath, cancellation) : [];
    }
}

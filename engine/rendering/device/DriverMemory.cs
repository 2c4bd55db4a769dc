using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>What the driver keeps for itself. Without a graphics card it takes that from the game's own memory.</summary>
sealed class DriverMemory(GraphicsDevice device)
{
    /// <summary>After so many pictures what drawing and loading have left in memory goes back to the system.</summary>
    const int GapsStay = 300;

    /// <summary>Over so many pictures that show a new shader, drivers translate it.</summary>
    const int Translation = 12;

    /// <summary>More pictures than ever wait to be drawn.</summary>
    const int MostWaiting = 24;

    int picture, lastTranslation;

    public void BeginPicture()
    {
        picture++;
        if (picture == lastTranslation + Translation)
            SystemMemory.TakeOnlyWhatIsFilled(false);
        if (picture % GapsStay != 0)
            return;
        DropOldPictures();
        // The next shader needs it again, and others often follow the first.
        if (picture - lastTranslation > GapsStay && device.ForgetsShaders)
            device.Gl.ReleaseShaderCompiler();
        Task.Run(SystemMemory.Tidy);
    }

    /// <summary>A new shader comes. Drivers keep all their notes about it.</summary>
    public void ExpectTranslation()
    {
        lastTranslation = picture;
        SystemMemory.TakeOnlyWhatIsFilled(true);
    }

    /// <summary>
    /// Pictures that wait to be drawn have several places, and each place holds on to the images of its last one, also
    /// to those that were deleted since. Most places are seldom needed; with so many pictures at once all of them are.
    /// </summary>
    public void DropOldPictures()
    {
        if (!device.IsSoftware)
            return;
        const int size = 1024;
        var empty = new RenderTexture(size, size, PixelFormat.Mask, depth: false) { Name = "Empty" };
        device.SetTarget(empty);
        for (var i = 0; i < MostWaiting; i++)
        {
            device.Clear(new Color(i / (float)MostWaiting, 0f, 0f), depth: false);
            device.Gl.Flush();
        }
        empty.Destroy();
    }
}

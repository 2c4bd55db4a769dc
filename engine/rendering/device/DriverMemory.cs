using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>What the driver keeps for itself. Without a graphics card it takes that from the game's own memory.</summary>
sealed class DriverMemory(GraphicsDevice device)
{
    /// <summary>After so many seconds what drawing and loading have left in memory goes back to the system.</summary>
    const double GapsStay = 5;

    /// <summary>Over so many pictures that show a new shader, drivers translate it.</summary>
    const int Translation = 12;

    /// <summary>More pictures than ever wait to be drawn.</summary>
    const int MostWaiting = 40;

    /// <summary>These take longer to draw than all the others take to queue up.</summary>
    const int SlowPictures = 6;

    /// <summary>Deleted images of so many bytes are worth the few milliseconds that it takes to get rid of them.</summary>
    const int MostDeleted = 6 << 20;

    int picture, lastTranslation;
    long deleted;
    double tidiedAt;
    bool hasTranslated;

    public void BeginPicture()
    {
        picture++;
        if (picture == lastTranslation + Translation)
            SystemMemory.TakeOnlyWhatIsFilled(false);
        if (deleted > MostDeleted && device.IsSoftware)
            DropOldPictures();
        if (!Clock.IsLongAgo(tidiedAt, GapsStay))
            return;
        tidiedAt = Clock.UnscaledNow;
        // The next shader needs it again, and others often follow the first.
        if (!hasTranslated && device.ForgetsShaders)
            device.Gl.ReleaseShaderCompiler();
        hasTranslated = false;
        Task.Run(SystemMemory.Tidy);
    }

    /// <summary>A new shader comes. Drivers keep all their notes about it.</summary>
    public void ExpectTranslation()
    {
        (lastTranslation, hasTranslated) = (picture, true);
        SystemMemory.TakeOnlyWhatIsFilled(true);
    }

    /// <summary>An image of this size was deleted, which doesn't mean that it is gone.</summary>
    public void CountDeleted(long bytes) => deleted += bytes;

    /// <summary>
    /// Pictures that wait to be drawn have several places, and each place holds on to the images of its last one, also
    /// to those that were deleted since. Most places are seldom needed: only a queue behind a slow picture fills them all.
    /// </summary>
    void DropOldPictures()
    {
        var slow = new RenderTexture(1024, 1024, PixelFormat.Mask, depth: false) { Name = "Head of the queue" };
        var quick = new RenderTexture(1, 1, PixelFormat.Mask, depth: false) { Name = "In the queue" };
        for (var i = 0; i < SlowPictures; i++)
        {
            device.Copy(Texture.White, slow);
            device.Gl.Flush();
        }
        device.SetTarget(quick);
        for (var i = 0; i < MostWaiting; i++)
        {
            device.Clear(new Color(i / (float)MostWaiting, 0f, 0f), depth: false);
            device.Gl.Flush();
        }
        slow.Destroy();
        quick.Destroy();
        // These two included.
        deleted = 0;
    }
}

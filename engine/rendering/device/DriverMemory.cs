namespace Engine.Rendering;

/// <summary>What the driver keeps for itself. Without a graphics card it takes that from the game's own memory.</summary>
sealed class DriverMemory(GraphicsDevice device)
{
    /// <summary>After so many seconds what drawing and loading have left in memory goes back to the system.</summary>
    const double GapsStay = 5;

    /// <summary>Over so many pictures that show a new shader, drivers translate it.</summary>
    const int Translation = 12;

    static readonly TidyingWork Tidying = new();

    int picture, lastTranslation;
    double tidiedAt;
    bool hasTranslated;

    public OldPictures OldPictures { get; } = new(device);

    public void BeginPicture()
    {
        picture++;
        if (picture == lastTranslation + Translation)
        {
            SystemMemory.TakeOnlyWhatIsFilled(false);
            IdleCode.Leave();
        }
        OldPictures.Drop();
        if (!Clock.IsLongAgo(tidiedAt, GapsStay))
            return;
        tidiedAt = Clock.UnscaledNow;
        // The next shader needs it again, and others often follow the first.
        if (!hasTranslated && device.ForgetsShaders)
            device.Gl.ReleaseShaderCompiler();
        hasTranslated = false;
        ThreadPool.UnsafeQueueUserWorkItem(Tidying, preferLocal: false);
    }

    /// <summary>Makes a new shader. Drivers keep all their notes about it.</summary>
    public ShaderProgram Translate(Func<ShaderProgram> make)
    {
        ExpectTranslation();
        return SystemMemory.WithoutGaps(make);
    }

    /// <summary>Something is drawn with a shader for the first time: drivers put off most of the work until then.</summary>
    public void ExpectTranslation()
    {
        // What has run since the last one makes room.
        if (picture > lastTranslation + Translation)
            IdleCode.Leave();
        (lastTranslation, hasTranslated) = (picture, true);
        SystemMemory.TakeOnlyWhatIsFilled(true);
    }

    /// <summary>Is queued again and again, and leaves no litter of its own.</summary>
    sealed class TidyingWork : IThreadPoolWorkItem
    {
        void IThreadPoolWorkItem.Execute() => SystemMemory.Tidy();
    }
}

namespace Mewkin2;

/// <summary>Plays sound effects by their numbers.</summary>
public interface ISoundEffects
{
    bool IsLoaded(int id);
    void Play(int id, float delay = 0f);
    Task Preload(int id);
    void Unload(int id);
}

public static class SoundEffects
{
    /// <summary>Silent while the sound, or all sound, is not loaded.</summary>
    public static void Play(int id, float delay = 0f) => ServiceLocator<ISoundEffects>.Instance?.Play(id, delay);

    public static bool IsLoaded(int id) => ServiceLocator<ISoundEffects>.Instance?.IsLoaded(id) ?? false;

    /// <summary>Loads a sound in the background, unless it is there.</summary>
    public static void Prepare(int id)
    {
        if (ServiceLocator<ISoundEffects>.Instance is { } sounds && !sounds.IsLoaded(id))
            sounds.Preload(id).Forget();
    }

    public static void Unload(int id) => ServiceLocator<ISoundEffects>.Instance?.Unload(id);
}

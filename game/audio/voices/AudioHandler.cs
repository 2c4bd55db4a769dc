namespace Mewkin2;

/// <summary>
/// What callers hold of a playing sound. Empties itself when the voice is free again; then nothing it does has an effect.
/// </summary>
public sealed class AudioHandler
{
    AudioObject? m_AudioObject;

    public AudioHandler(AudioObject voice)
    {
        m_AudioObject = voice;
        voice.AddListener(OnReturned);
    }

    public bool IsValid => m_AudioObject is not null;

    /// <summary>-1 when there is no voice.</summary>
    public int Id => (int?)m_AudioObject?.audioData?.id ?? -1;

    public float Length => m_AudioObject?.Length ?? 0f;
    public float PlayingTime => m_AudioObject?.PlayingTime ?? 0f;
    public float MasterVolume => m_AudioObject?.MasterVolume ?? 0f;
    public float MasterMaxDistance => m_AudioObject?.MasterMaxDistance ?? 0f;
    public float AttackDuration => m_AudioObject?.AttackDuration ?? 0f;
    public float ReleaseDuration => m_AudioObject?.ReleaseDuration ?? 0f;
    public bool IsCheckPlaying => m_AudioObject?.CheckPlaying() ?? false;
    public bool IsPlaying => m_AudioObject?.IsPlaying() ?? false;
    public bool IsPaused => m_AudioObject?.IsPause ?? false;
    public bool IsRegist => m_AudioObject?.IsRegist ?? false;
    /// <summary>Silent between two rounds, or without any silence to wait for.</summary>
    public bool IsResting => m_AudioObject?.audioData is not { restFrom: > 0f } data || PlayingTime >= data.restFrom;

    public bool IsFading => m_AudioObject?.IsFading ?? false;

    public float Volume
    {
        get => m_AudioObject?.volume ?? 0f;
        set => m_AudioObject?.ChangeVolume(value);
    }

    /// <summary>Against the pitch at which it began.</summary>
    public float Pitch
    {
        set => m_AudioObject?.ChangePitch(value);
    }

    public float MaxDistance
    {
        get => m_AudioObject?.MaxDistance ?? 0f;
        set => m_AudioObject?.MaxDistance = value;
    }

    public bool IsLoop
    {
        get => m_AudioObject?.loop ?? false;
        set => m_AudioObject?.SetLoop(value);
    }

    public bool IsIntervalPlaying
    {
        get => m_AudioObject?.IsIntervalPlaying ?? false;
        set => m_AudioObject?.IsIntervalPlaying = value;
    }

    public void Play() => m_AudioObject?.Play();
    public void Stop(bool isImmidiate) => m_AudioObject?.Stop(isImmidiate);
    public void Pause(bool isImmidiate) => m_AudioObject?.Pause(isImmidiate, 0f);
    public void UnPause(float forceTime, bool isImmidiate) => m_AudioObject?.UnPause(forceTime, isImmidiate);
    public void AddListener(AudioObject.OnReturned listener) => m_AudioObject?.AddListener(listener);

    /// <summary>Ends a loop, or a sound that repeats at intervals, for good.</summary>
    public void Release(bool isImmidiate)
    {
        if (m_AudioObject is not { } voice)
            return;
        voice.SetLoop(false);
        voice.IsIntervalPlaying = false;
        voice.Stop(isImmidiate);
    }

    void OnReturned() => m_AudioObject = null;
}

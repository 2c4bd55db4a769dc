/*
 * Drives one SoundSource from set-up through playing, pausing and fading until it is free. The
 * caller fills in audioData and the master level first; then PlayWithInitialize or
 * RegistWithInitialize runs SetUp, which loads the source, and UnPause starts a voice that was
 * only prepared. Levels reach the source through ChangeVolume, either at once or step by step from
 * a routine of the SoundManager, one fade at a time. The pool asks CheckPlaying once a frame and,
 * when the voice is done, calls Stop, Returned and Init in that order.
 */
using System.Collections;
using Engine.Sound;

namespace Mewkin2;

/// <summary>
/// A voice: one sound source with its fades. Voices of the pool are free, prepared, playing, paused, fading or stopped;
/// callers hold an <see cref="AudioHandler"/>, which empties itself when the voice is free again.
/// </summary>
public sealed class AudioObject
{
    public delegate void OnReturned();

    public const float MinimumMaxDistance = 0.01f;
    const float FreeMaxDistance = 999f;

    SoundSource? audioSource;
    OnReturned? m_OnReturned;
    Routine? m_FadeRoutine;
    float m_Volume;
    /// <summary>
    /// The reach without the camera's share. OnExcute adds that share anew each frame and writes
    /// only the sum to the source.
    /// </summary>
    float m_MaxDistance;
    bool m_IsLoop;
    bool m_isStoped;

    AudioObject(SoundSource source) => audioSource = source;

    public AudioData? audioData { get; set; }

    /// <summary>The voices of the same sound, which it leaves when it is free again.</summary>
    public PlayingAudioList? Among { get; set; }

    public float InitialMasterVolume { get; set; }
    public float MasterVolume { get; set; } = 1f;
    public float MasterMaxDistance { get; set; }

    /// <summary>Held by an interval player: silent in between, yet not free.</summary>
    public bool IsIntervalPlaying { get; set; }

    /// <summary>Prepared and not yet started.</summary>
    public bool IsRegist { get; set; }

    public bool IsPause { get; set; }
    public bool IsOutSide { get; set; }

    public bool IsStoped => m_isStoped;
    /// <summary>
    /// A routine that is done counts as no fade, even if the field still holds it.
    /// </summary>
    public bool IsFading => m_FadeRoutine is { Done: false };
    public float AttackDuration => audioData?.attackDuration ?? 0f;
    public float ReleaseDuration => audioData?.releaseDuration ?? 0f;
    public float Length => audioSource?.Clip?.Length ?? 0f;
    public float PlayingTime => audioSource?.Time ?? 0f;
    public SceneObject? SceneObject => audioSource.OrNull()?.Owner;

    public float volume
    {
        get => m_Volume;
        set => ChangeVolume(value);
    }

    public bool loop
    {
        get => m_IsLoop;
        set => SetLoop(value);
    }

    /// <summary>
    /// The two accessors don't mirror each other: reading gives the source's reach, camera share
    /// included, while writing changes only the base, which gets to the source with the next
    /// OnExcute. Values below 0.01 are raised to 0.01.
    /// </summary>
    public float MaxDistance
    {
        get => audioSource?.MaxDistance ?? 0f;
        set => m_MaxDistance = Math.Max(value, MinimumMaxDistance);
    }

    /// <summary>
    /// Without isInitialize the source keeps the settings it came with, for sources that were set
    /// up elsewhere.
    /// </summary>
    public static AudioObject Create(SoundSource source, bool isInitialize)
    {
        var voice = new AudioObject(source);
        if (isInitialize)
        {
            source.PlayOnEnable = false;
            voice.Init();
        }
        return voice;
    }

    /// <summary>
    /// Cancels no fade and doesn't stop the source, so Stop has to come first, as in the pool's
    /// Return. The fields are reset even if the source is gone; only what follows the check needs
    /// it alive.
    /// </summary>
    public void Init()
    {
        audioData = null;
        m_OnReturned = null;
        MasterVolume = 1f;
        m_Volume = 0f;
        SetLoop(false);
        (IsRegist, IsPause, IsOutSide) = (false, false, false);
        m_MaxDistance = FreeMaxDistance;
        if (!audioSource.IsAlive())
            return;
        audioSource.Transform.LocalPosition = Vector3.Zero;
        audioSource.Clip = null;
        audioSource.Group = null;
        audioSource.Volume = 0f;
        audioSource.SpatialBlend = 0f;
        (audioSource.MinDistance, audioSource.MaxDistance, audioSource.Enabled) = (0f, FreeMaxDistance, false);
    }

    /// <summary>
    /// The immediate stop ends the fade before its source goes. With the field null, later calls
    /// end at their IsAlive checks.
    /// </summary>
    public void Destroy()
    {
        Stop(isImmidiate: true);
        if (audioSource.IsAlive())
            audioSource.Owner.DestroyNow();
        audioSource = null;
    }

    public void AddListener(OnReturned listener) => m_OnReturned += listener;

    /// <summary>Tells those who waited for the voice to be free, once.</summary>
    public void Returned()
    {
        Among?.Remove(this);
        Among = null;
        // The listeners are taken out before they are called, so one that registers again from
        // inside its call is kept for the next return.
        var listeners = m_OnReturned;
        m_OnReturned = null;
        listeners?.Invoke();
    }

    public void PlayWithInitialize(SoundGroup? group, bool ownSource, bool isImmidiate)
    {
        if (!SetUp(group, ownSource))
            return;
        if (isImmidiate)
            ChangeVolume(MasterVolume);
        else
        {
            // StartFade takes its start from m_Volume, so the zero must be set first; it also
            // keeps the old level from being heard when Play follows.
            ChangeVolume(0f);
            StartFade(AttackDuration, MasterVolume, null);
        }
        audioSource!.Play();
    }

    /// <summary>
    /// Loads the sound without starting it. The flags are set after SetUp because SetUp clears
    /// them; with IsPause true, Pause leaves the voice alone until UnPause starts it.
    /// </summary>
    public void RegistWithInitialize(SoundGroup? group, bool ownSource)
    {
        if (!SetUp(group, ownSource))
            return;
        (IsRegist, IsPause) = (true, true);
        ChangeVolume(MasterVolume);
    }

    /// <summary>
    /// Gives false and changes nothing when the source is gone or no audioData was set; both
    /// callers then leave the voice silent.
    /// </summary>
    bool SetUp(SoundGroup? group, bool ownSource)
    {
        if (!audioSource.IsAlive() || audioData is not { } data)
            return false;
        if (ownSource)
            MasterMaxDistance = m_MaxDistance = audioSource.MaxDistance;
        else
        {
            audioSource.SpatialBlend = data.isSpatial ? 1f : 0f;
            audioSource.MaxDistance = MasterMaxDistance = m_MaxDistance = data.maxDistance;
        }
        audioSource.Enabled = true;
        (audioSource.Clip, audioSource.Group, audioSource.Time) = (data.clip, group, 0f);
        // NextSingle lies from 0 up to but not including 1, so a pitchRange of 0.1 gives a factor
        // from 0.9 to just under 1.1, on top of the step.
        audioSource.Pitch = data.NextStep() * (1f + data.pitchRange * (Random.Shared.NextSingle() * 2f - 1f));
        (IsRegist, IsPause, m_isStoped) = (false, false, false);
        SetLoop(m_IsLoop);
        // Length reads the clip that was assigned above, so this can't move up. For a clip of 3
        // seconds a limit of 5 becomes 3, and a negative one becomes 0.
        data.intervalLimit = Math.Clamp(data.intervalLimit, 0f, Length);
        InitialMasterVolume = MasterVolume;
        return true;
    }

    public void Play()
    {
        if (!audioSource.IsAlive())
            return;
        m_isStoped = false;
        audioSource.Play();
    }

    public void Stop(bool isImmidiate)
    {
        (IsRegist, IsPause, m_isStoped) = (false, false, true);
        if (!audioSource.IsAlive())
            return;
        if (isImmidiate)
        {
            StopFade();
            audioSource.Stop();
        }
        else
            StartFade(ReleaseDuration, 0f, () => audioSource?.Stop());
    }

    /// <summary>
    /// With a fade, IsPause turns true only in Hold, once the fade is through; until then IsFading
    /// keeps the voice busy.
    /// </summary>
    public void Pause(bool isImmidiate, float pauseVolume)
    {
        if (!audioSource.IsAlive() || IsPause)
            return;
        if (isImmidiate)
        {
            StopFade();
            ChangeVolume(pauseVolume);
            Hold();
        }
        else
            StartFade(ReleaseDuration, pauseVolume, Hold);
    }

    void Hold()
    {
        IsPause = true;
        audioSource?.Pause();
    }

    /// <param name="forceTime">Where to go on, in seconds; below 0 where it stopped.</param>
    /// <param name="isImmidiate">At full level at once.</param>
    public void UnPause(float forceTime, bool isImmidiate)
    {
        // Fading is enough to get in, so a pause that is still fading out can be taken back;
        // StopFade then keeps its Hold from coming later.
        if (!audioSource.IsAlive() || !(IsFading || IsPause || IsRegist))
            return;
        StopFade();
        if (forceTime >= 0f)
            audioSource.Time = forceTime;
        // A prepared voice has not been started, so there is nothing to resume and it needs Play.
        if (IsRegist)
            audioSource.Play();
        else
            audioSource.Resume();
        (IsRegist, IsPause) = (false, false);
        if (isImmidiate)
            ChangeVolume(MasterVolume);
        else
            StartFade(AttackDuration, MasterVolume, null);
    }

    /// <summary>Busy: prepared, paused, fading or playing.</summary>
    public bool CheckPlaying() => IsRegist || IsPause || IsFading || audioSource.IsAlive() && audioSource.IsPlaying;

    /// <summary>
    /// Turns false as soon as Stop is called, even while the release fade is still heard;
    /// CheckPlaying stays true until that fade ends.
    /// </summary>
    public bool IsPlaying() => !m_isStoped && audioSource.IsAlive() && audioSource.IsPlaying;

    public void StartFade(float duration, float toVolume, Action? onComplete)
    {
        if (!SoundManager.IsValid)
            return;
        // The old fade's onComplete goes with it: a new fade begun during a release also cancels
        // the source's stop that was to follow.
        StopFade();
        m_FadeRoutine = SoundManager.I.StartRoutine(FadeProcess(duration, toVolume, onComplete));
    }

    public void StopFade()
    {
        m_FadeRoutine?.Stop();
        m_FadeRoutine = null;
    }

    IEnumerator FadeProcess(float duration, float toVolume, Action? onComplete)
    {
        var from = m_Volume;
        // Counting starts at one frame's time, so the first step already moves. From 0.2 to 1.0 in
        // 1 second, the level at 0.25 is 0.4. A duration of 0 skips the loop, and with it the
        // division, and jumps to the end level.
        for (var elapsed = Time.deltaTime; elapsed < duration; elapsed += Time.deltaTime)
        {
            ChangeVolume(from + elapsed / duration * (toVolume - from));
            yield return null;
        }
        ChangeVolume(toVolume);
        // Cleared before the callback, so that a fade which the callback starts stays recorded
        // here.
        m_FadeRoutine = null;
        onComplete?.Invoke();
    }

    /// <summary>
    /// Keeps the level before the sound's own scale, since fades and later changes start from it. A
    /// volume of 0.8 with a volumeScale of 0.5 reaches the source as 0.4.
    /// </summary>
    public void ChangeVolume(float volume)
    {
        m_Volume = volume;
        if (audioSource.IsAlive())
            audioSource.Volume = (audioData?.volumeScale ?? 1f) * volume;
    }

    /// <summary>
    /// Multiplies the present pitch, so calls add up: 1.2 twice gives 1.44. The next SetUp sets it
    /// afresh.
    /// </summary>
    public void ChangePitch(float times)
    {
        if (audioSource.IsAlive())
            audioSource.Pitch *= times;
    }

    public void SetLoop(bool isLoop)
    {
        m_IsLoop = isLoop;
        if (audioSource.IsAlive())
            audioSource.Loop = isLoop;
    }

    /// <summary>Once a frame: the reach grows with the camera's distance.</summary>
    public void OnExcute()
    {
        if (audioSource.IsAlive() && SoundManager.IsValid)
            audioSource.MaxDistance = m_MaxDistance + SoundManager.I.MaxDistanceAddValueDependingOnCameraDistance;
    }
}

/*
 * Starts sounds through four players, one each for plain effects, effects in the world, jingles
 * and ambience, all set up by Initialize. A play call by number takes its record from the shared
 * cache without loading it, so an absent one gives null and silence. Plain calls choose between
 * the effect and the jingle player, while calls with a target go to the world or the ambience
 * player and hand back a binder. A jingle also undoes an earlier jingle fade and makes the music
 * step back.
 */
namespace Mewkin2;

/// <summary>
/// Plays sound effects: plain ones and jingles, ones that follow an object, and
/// the surroundings. Only what was loaded is heard.
/// </summary>
public sealed class AudioSEController : Component, ISoundEffects
{
    public sealed class SECacheController() : AudioCacheController("sound")
    {
        protected override string CreateAssetPath(int id) => PathOf(id);
    }

    /// <summary>
    /// The number is padded to eight digits, so 42 gives se/se_00000042.
    /// </summary>
    public static string PathOf(int id) => $"se/se_{id:00000000}";

    /// <summary>
    /// Once, at full volume and without the attack, started at once on a pooled voice.
    /// </summary>
    public static readonly AudioControlGroup.Option DefaultOption = new(false, 1f, true, false, false, null);

    readonly SECacheController m_CacheController = new();
    AudioMixerControl mixer = null!;
    AudioPlayer m_SEPlayer = null!, m_SpatialSEPlayer = null!, m_JinglePlayer = null!, m_AmbiencePlayer = null!;
    /// <summary>
    /// The jingle level from before the first fade, in decibels; null while no fade waits to be
    /// undone.
    /// </summary>
    float? prevFadeJingleVolume;
    Tween? jingleFade;

    /// <summary>
    /// Comes before any volume or play call, as the players are null until then. The mix must have
    /// found its groups already, because each player takes its group here and keeps it.
    /// </summary>
    public void Initialize(AudioMixerControl control)
    {
        mixer = control;
        m_SEPlayer = new AudioPlayer(mixer, mixer.SeGroup, AudioMixerControl.ParamLabelConfigSEVolume);
        m_SpatialSEPlayer = new AudioPlayer(mixer, mixer.SpatialSeGroup, AudioMixerControl.ParamLabelSpatialSEVolume);
        m_JinglePlayer = new AudioPlayer(mixer, mixer.JingleGroup, AudioMixerControl.ParamLabelJingleVolume);
        m_AmbiencePlayer = new AudioPlayer(mixer, mixer.AmbienceGroup, AudioMixerControl.ParamLabelAmbienceVolume);
    }

    public float Volume => m_SEPlayer.Volume;
    public float JingleVolume => m_JinglePlayer.Volume;
    public void SetVolume(float volume) => m_SEPlayer.SetVolume(volume);

    /// <summary>Quiets the jingles that play; the next one is heard as before.</summary>
    public void FadeJingleVolume(float targetVolume, float duration)
    {
        // Only the first fade stores the level. A second one before the next jingle would
        // otherwise store the lowered level, and the jingle would come back too quiet.
        prevFadeJingleVolume ??= mixer.GetLevel(AudioMixerControl.ParamLabelJingleVolume);
        jingleFade?.Kill();
        // The mix holds decibels but SetVolume takes a plain volume, so the start value is
        // converted to let both ends of the tween share one scale.
        jingleFade = Tweens.To(
            () => SoundManager.DecibelToVolume(mixer.GetLevel(AudioMixerControl.ParamLabelJingleVolume)),
            m_JinglePlayer.SetVolume, targetVolume, duration).EndWith(this);
    }

    public void SEPolyphonyControl() => m_SEPlayer.PolyphonyControl();
    public void SpatialSEPolyphonyControl() => m_SpatialSEPlayer.PolyphonyControl();
    public void JinglePolyphonyControl() => m_JinglePlayer.PolyphonyControl();

    public bool IsLoaded(int id) => m_CacheController.IsLoaded(id);

    /// <inheritdoc cref="AskedLoads.Watch"/>
    public void Watch() => m_CacheController.Watch();

    public void Preload(AudioData?[] datas)
    {
        foreach (var data in datas)
            m_CacheController.Add(data);
    }

    /// <summary>Ends when each sound is there or has failed; a missing one is silent later on.</summary>
    public async Task Preload(int[] ids, CancellationToken cancellationToken)
    {
        // All loads are started before the wait begins, so they run side by side. A failure is
        // only logged and doesn't end the task with an error.
        foreach (var id in ids)
            m_CacheController.LoadASync(id, null, error => Faults.Warn($"sound {id} can't be loaded: {error.Message}"));
        // One that is unloaded on its way tells nobody.
        await Wait.Until(() => !Array.Exists(ids, m_CacheController.IsLoading), cancellationToken);
    }

    Task ISoundEffects.Preload(int id) => Preload([id], DestroyToken);

    void ISoundEffects.Play(int id, float delay)
    {
        // A delayed call is tied to this component's life and is dropped if that ends first; zero
        // or less plays within this very call.
        if (delay > 0f)
            Play(id, delay, DestroyToken).Forget();
        else
            Play(id);
    }

    public void Unload(int id) => m_CacheController.Unload(id);

    public void Unload(int[] ids)
    {
        foreach (var id in ids)
            Unload(id);
    }

    public void UnloadAll() => m_CacheController.UnloadAll();

    public AudioHandler? Play(int id) => Play(id, DefaultOption);
    public AudioHandler? Play(int id, in AudioControlGroup.Option option) => Play(m_CacheController.LoadFromCache(id), option);
    public AudioHandler? Play(AudioData? data) => Play(data, DefaultOption);

    public AudioHandler? Play(AudioData? data, in AudioControlGroup.Option option)
    {
        // The record is null when the number isn't in the cache.
        if (data is null)
            return null;
        // Played on its own, even a sound of the world is heard as if it were at the ear.
        var isSpatial = data.isSpatial;
        // The record is shared with later calls, so the flag is put back as soon as the voice has
        // started.
        data.isSpatial = false;
        if (data.isJingle && prevFadeJingleVolume is { } level)
        {
            // The fade is stopped before the level is set, or its next step would lower the jingle
            // again. Clearing the stored level lets the next fade remember afresh.
            jingleFade?.Kill();
            mixer.SetLevel(AudioMixerControl.ParamLabelJingleVolume, level);
            prevFadeJingleVolume = null;
        }
        var handler = (data.isJingle ? m_JinglePlayer : m_SEPlayer).Play(data, option);
        data.isSpatial = isSpatial;
        // The music stays low for the length of the clip; without a clip there is nothing to make
        // room for.
        if (data.isJingle && Volume > 0f && data.clip is { } clip)
            SoundManager.GetInstance()?.BGM.StepBack(clip.Length);
        return handler;
    }

    public AudioObjectBinder? Play(int id, SceneObject? target) => Play(id, target, DefaultOption);
    public AudioObjectBinder? Play(int id, SceneObject? target, in AudioControlGroup.Option option)
        => Play(m_CacheController.LoadFromCache(id), target, option);
    public AudioObjectBinder? Play(AudioData? data, SceneObject? target) => Play(data, target, DefaultOption);

    public AudioObjectBinder? Play(AudioData? data, SceneObject? target, in AudioControlGroup.Option option)
    {
        if (data is null || !target.IsAlive())
            return null;
        var binder = (option.isAmbience ? m_AmbiencePlayer : m_SpatialSEPlayer).PlayWithTarget(target, data, option);
        // A record that isn't marked spatial is stopped at once, yet the caller still gets the
        // binder.
        if (!data.isSpatial)
            binder.LatestAudioHandler?.Stop(isImmidiate: true);
        return binder;
    }

    public async Task<AudioHandler?> Play(int id, float delay, CancellationToken cancellationToken)
    {
        // The cache is asked only after the wait, so a sound loaded meanwhile is heard and one
        // unloaded meanwhile is not.
        await Wait.Seconds(delay, cancellationToken);
        return Play(id);
    }

    public Task PlayPosition(int id, Vector3 position, CancellationToken cancellationToken)
        => PlayPosition(m_CacheController.LoadFromCache(id), position, cancellationToken);

    /// <summary>Heard from a place in the world; ends with the clip.</summary>
    public async Task PlayPosition(AudioData? data, Vector3 position, CancellationToken cancellationToken)
    {
        if (data is null)
            return;
        // The sound needs an object to follow, so a temporary one stands at the place. It is
        // destroyed in the finally block, which also covers a cancelled wait.
        var dummy = new SceneObject("AudioDummy", Transform);
        dummy.Transform.Position = position;
        try
        {
            Play(data, dummy);
            await Wait.Seconds(data.clip?.Length ?? 0f, cancellationToken);
        }
        finally
        {
            dummy.DestroyNow();
        }
    }
}

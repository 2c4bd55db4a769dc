using Engine.Sound;

namespace Mewkin2;

/// <summary>All that is heard goes through here: music, effects, the surroundings, and the levels that the player chose.</summary>
[FrameOrder(0, Late = -1000)]
public sealed class SoundManager : Singleton<SoundManager>
{
    public enum VolumeType { BGM, SE }

    public const string ResidentCommonSoundPath = "sound/set/residentcommonse";

    /// <summary>Comes with the program: for whoever returns, clouds close before anything else has arrived.</summary>
    public const string CloudSoundPath = "Audio/Clouds";

    public const float MinVolumeRate = 0f;
    public const float DefaultVolumeRate = 1f;
    const float DecibelMin = -80f;
    const float DecibelMax = 20f;
    const int SESetsCapacity = 1;
    const string Key_Volume_BGM = "Volume_BGM";
    const string Key_Volume_SE = "Volume_SE";

    public float minAudioListenerRatioDependingOnFOV = 10f;
    public float maxAudioListenerRatioDependingOnFOV = 30f;
    public Curve AudioListenerRatioCurve = Curve.Linear(0f, 0.8f, 1f, 0.6f);
    public float minAudioDistanceDependingOnCameraDistance;
    public float maxAudioDistanceDependingOnCameraDistance = 20f;
    public Curve AudioDistanceAddCurve = Curve.Linear(0f, 0f, 1f, 20f);

    readonly List<SESet> loadedSESets = new(SESetsCapacity);
    SoundListener m_Listener = null!;

    public SoundListener Listener => m_Listener;
    public AudioMixerControl MixerControl { get; private set; } = null!;
    public AudioBGMController BGM { get; private set; } = null!;
    public AudioSEController SE { get; private set; } = null!;
    public AmbienceList AmbienceList { get; private set; } = null!;

    /// <summary>From afar, sounds reach further.</summary>
    public float MaxDistanceAddValueDependingOnCameraDistance { get; private set; }

    protected override void Init()
    {
        AudioObjectPool.Init(Transform);
        m_Listener = new SceneObject("Listener", Transform).Add<SoundListener>();
        MixerControl = new AudioMixerControl();
        MixerControl.Initalize();
        MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 1f);
        BGM = Owner.Add<AudioBGMController>();
        BGM.Initialize(MixerControl);
        SE = Owner.Add<AudioSEController>();
        SE.Initialize(MixerControl);
        SE.Preload([Assets.Find<AudioData>(CloudSoundPath)]);
        ServiceLocator<ISoundEffects>.Provide(SE);
        AmbienceList = new AmbienceList();
        InitVolume();
    }

    /// <summary>Loads a set of effects, which are heard from then on.</summary>
    public async Task Prepare(string seSetPath, CancellationToken cancellationToken)
    {
        var set = await ServiceLocator<IContentLoader>.Instance!.LoadAsync<SESet>(seSetPath);
        cancellationToken.ThrowIfCancellationRequested();
        loadedSESets.Add(set);
        SE.Preload(set.AudioDatas);
        SE.Watch();
    }

    public void InitVolume()
    {
        BGM.SetVolume(Preferences.GetFloat(Key_Volume_BGM, DefaultVolumeRate));
        SE.SetVolume(Preferences.GetFloat(Key_Volume_SE, DefaultVolumeRate));
    }

    public float GetVolume(VolumeType type) => type switch
    {
        VolumeType.BGM => BGM.Volume,
        VolumeType.SE => SE.Volume,
        _ => 0f,
    };

    public void SetVolume(VolumeType type, float volume)
    {
        if (type == VolumeType.BGM)
            BGM.SetVolume(volume);
        else if (type == VolumeType.SE)
            SE.SetVolume(volume);
    }

    public void SaveVolume()
    {
        Preferences.SetFloat(Key_Volume_BGM, BGM.Volume);
        Preferences.SetFloat(Key_Volume_SE, SE.Volume);
        Preferences.Flush();
    }

    public static float VolumeToDecibel(float volume) => volume > 0f ? 20f * MathF.Log10(volume) : DecibelMin;

    public static float DecibelToVolume(float dB) => Math.Clamp(MathF.Pow(10f, Math.Clamp(dB, DecibelMin, DecibelMax) / 20f), 0f, 1f);

    /// <summary>The listener goes along with the object until that is destroyed.</summary>
    public void BindListener(SceneObject target) => target.Add<AudioListenerBinder>().Initialize(m_Listener.Transform, OnReturnListener);

    void OnReturnListener()
    {
        if (m_Listener.IsAlive())
            (m_Listener.Transform.Position, m_Listener.Transform.Rotation) = (Transform.Position, Transform.Rotation);
    }

    /// <summary>Where between the camera and what it looks at the ears are, for a field of view in degrees.</summary>
    public float AudioListenerRatio(float fieldOfView)
        => AudioListenerRatioCurve.Evaluate(Part(minAudioListenerRatioDependingOnFOV, maxAudioListenerRatioDependingOnFOV, fieldOfView));

    /// <param name="distance">From the ears to what the camera looks at.</param>
    public void ApplyAudioMaxDistanceAddValue(float distance)
        => MaxDistanceAddValueDependingOnCameraDistance = AudioDistanceAddCurve.Evaluate(
            Part(minAudioDistanceDependingOnCameraDistance, maxAudioDistanceDependingOnCameraDistance, distance));

    static float Part(float from, float to, float value) => from == to ? 0f : Math.Clamp((value - from) / (to - from), 0f, 1f);

    protected override void OnUpdate() => AudioObjectPool.Update();

    // After everybody has started their sounds, before anybody moves them.
    protected override void OnLateUpdate()
    {
        SE.SEPolyphonyControl();
        SE.SpatialSEPolyphonyControl();
        SE.JinglePolyphonyControl();
    }

    protected override void OnRelease()
    {
        BGM?.UnloadAll();
        SE?.UnloadAll();
        loadedSESets.Clear();
    }
}

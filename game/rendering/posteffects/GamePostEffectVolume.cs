using Engine.Rendering;

namespace Mewkin2;

/// <summary>The looks that features lay over the field, each by its own weight.</summary>
public sealed class GamePostEffectVolume : Component
{
    public VolumeGradient talkModeBokehGradient = new();
    public VolumeGradient editModeBokehGradient = new();
    public EffectVolume? focusModeVolume,
        buildingSceneVolume,
        facilityVolume,
        storeSceneVolume,
        mewkinDetailSceneVolume,
        shopVolume,
        missionVolume,
        lotteryVolume,
        spotLightVolume;

    float m_TalkModeWeight, m_EditModeWeight, m_TalkModeDistanceRate;

    public float TalkModeWeight
    {
        get => m_TalkModeWeight;
        set => talkModeBokehGradient.ApplyWeight(m_TalkModeDistanceRate, m_TalkModeWeight = value);
    }

    public float TalkModeDistanceRate
    {
        get => m_TalkModeDistanceRate;
        set => talkModeBokehGradient.ApplyWeight(m_TalkModeDistanceRate = value, m_TalkModeWeight);
    }

    public float EditModeWeight
    {
        get => m_EditModeWeight;
        set => editModeBokehGradient.ApplyWeight(ServiceLocator<IPostEffectManager>.Instance?.DistanceRate ?? 0, m_EditModeWeight = value);
    }

    public float FocusModeWeight { get => Get(focusModeVolume); set => Set(focusModeVolume, value); }
    public float BuildingSceneWeight { get => Get(buildingSceneVolume); set => Set(buildingSceneVolume, value); }
    public float FacilityFocusModeWeight { get => Get(facilityVolume); set => Set(facilityVolume, value); }
    public float StoreSceneWeight { get => Get(storeSceneVolume); set => Set(storeSceneVolume, value); }
    public float MewkinDetailSceneWeight { get => Get(mewkinDetailSceneVolume); set => Set(mewkinDetailSceneVolume, value); }
    public float ShopSceneWeight { get => Get(shopVolume); set => Set(shopVolume, value); }
    public float MissionSceneWeight { get => Get(missionVolume); set => Set(missionVolume, value); }
    public float LotterySceneWeight { get => Get(lotteryVolume); set => Set(lotteryVolume, value); }
    public float SpotLightWeight { get => Get(spotLightVolume); set => Set(spotLightVolume, value); }

    /// <summary>Makes what is bright on the screens glow, as long as there are any: a glow may outlast them when the game ends.</summary>
    public float BloomWeight
    {
        get => MWCamera_App.TryFind(MWCameraType.UI)?.Bloom.Weight ?? 0;
        set
        {
            if (MWCamera_App.TryFind(MWCameraType.UI) is { } camera)
                camera.Bloom.Weight = value;
        }
    }

    static float Get(EffectVolume? volume) => volume.OrNull()?.Weight ?? 0;

    static void Set(EffectVolume? volume, float weight)
    {
        if (volume.IsAlive())
            volume.Weight = weight;
    }

    protected override void OnCreate()
    {
        talkModeBokehGradient.Initialize(0);
        editModeBokehGradient.Initialize(0);
        SpotLightWeight = 0;
    }
}

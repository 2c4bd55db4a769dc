/*
 * Looks up the mix with its groups and snapshots, sets levels by label, and blends between
 * snapshots while remembering the way back. Initalize comes first; until then, or if the mix isn't
 * found, the groups are null and level changes do nothing. Callers pass plain volumes to
 * ApplyVolume, which converts them to the decibels that SetLevel and GetLevel use.
 */
using Engine.Sound;

namespace Mewkin2;

/// <summary>The mix that is heard: its groups, the levels that the player sets, and a snapshot for each kind of place.</summary>
public sealed class AudioMixerControl
{
    /// <summary>
    /// The values index the snapshots, so their order must match SnapShotNames; Max has no
    /// snapshot.
    /// </summary>
    public enum MixerType { InGame, FullScreenUI, Talk, FacilityView, Movie, Max }

    public const string MixerPath = "Audio/Mixer";
    public const string ParamLabelConfigBGMVolume = "ConfigBGMVolume";
    public const string ParamLabelAmbienceVolume = "AmbienceVolume";
    public const string ParamLabelConfigSEVolume = "ConfigSEVolume";
    public const string ParamLabelSpatialSEVolume = "SpatialSEVolume";
    public const string ParamLabelJingleVolume = "JingleVolume";

    static readonly string[] SnapShotNames = ["InGame", "FullScreenUI", "Talk", "FacilityView", "Movie"];

    SoundMix? mixer;
    SoundSnapshot?[] snapShots = new SoundSnapshot?[SnapShotNames.Length];
    MixerType snapShotType;

    /// <summary>To which the ways back lead.</summary>
    readonly Stack<MixerType> snapShotTypePrev = [];

    public SoundGroup? MasterGroup { get; private set; }
    public SoundGroup? BgmGroup { get; private set; }
    public SoundGroup? AmbienceGroup { get; private set; }
    public SoundGroup? SeGroup { get; private set; }
    public SoundGroup? SpatialSeGroup { get; private set; }
    public SoundGroup? JingleGroup { get; private set; }

    public void Initalize()
    {
        SoundMix.Current = mixer = Assets.Find<SoundMix>(MixerPath);
        MasterGroup = GetAudioMixerGroup("Master");
        BgmGroup = GetAudioMixerGroup("Master/CONFIG_BGM/BGM");
        AmbienceGroup = GetAudioMixerGroup("Master/CONFIG_SE/AMBIENCE");
        SeGroup = GetAudioMixerGroup("Master/CONFIG_SE/SE");
        SpatialSeGroup = GetAudioMixerGroup("Master/CONFIG_SE/SPATIAL_SE");
        JingleGroup = GetAudioMixerGroup("Master/CONFIG_SE/JINGLE");
        snapShots = [.. SnapShotNames.Select(name => mixer?.FindSnapshot(name))];
    }

    public SoundGroup? GetAudioMixerGroup(string path) => mixer?.FindGroup(path);

    public void ApplyVolume(string volumeLabel, float configValue) => SetLevel(volumeLabel, SoundManager.VolumeToDecibel(configValue));

    internal void SetLevel(string label, float decibels) => mixer?.SetLevel(label, decibels);

    /// <summary>
    /// Without a mix this gives 0 decibels, which is unchanged level and not silence.
    /// </summary>
    internal float GetLevel(string label) => mixer?.GetLevel(label) ?? 0f;

    /// <summary>The island is where all ways back end.</summary>
    public void TransitionTo(MixerType type, float duration)
    {
        // From InGame to Talk to Movie the stack holds InGame, then Talk. Two steps back lead to
        // Talk and InGame, and a third finds the stack empty and stays there.
        if (type == MixerType.InGame)
            snapShotTypePrev.Clear();
        else
            snapShotTypePrev.Push(snapShotType);
        Blend(type, duration);
    }

    /// <summary>Back to what was heard before the latest change, however many there were.</summary>
    public void TransitionToPrev(float duration) => Blend(snapShotTypePrev.TryPop(out var before) ? before : snapShotType, duration);

    void Blend(MixerType type, float duration)
    {
        // Noted even if the snapshot is missing, so the ways back stay right.
        snapShotType = type;
        if (snapShots[(int)type] is { } snapshot)
            mixer?.TransitionTo(snapshot, duration);
    }
}

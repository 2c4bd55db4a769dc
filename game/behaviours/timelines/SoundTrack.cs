using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>Sounds of a little scene, each at the beginning of its clip.</summary>
[Serializable]
public sealed class SoundTrack : TimelineTrack
{
    public override Type BindingType => typeof(TimelinePlayer);

    public override TrackMixer CreateMixer() => new SoundClip.Mixer();
}

[Serializable]
public sealed class SoundClip : TimelineClip
{
    [field: Saved] public int SoundId { get; set; }

    public sealed class Mixer : BeginningMixer<SoundClip>
    {
        protected override void Begin(SoundClip clip) => SoundEffects.Play(clip.SoundId);
    }
}

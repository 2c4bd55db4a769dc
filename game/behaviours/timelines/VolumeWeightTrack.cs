/*
 * Lets a timeline drive the Weight of an EffectVolume: the mixer hands each clip's Weight to its
 * base class as a float, and reads and writes the volume's own Weight for it.
 */
using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2.Timeline;

/// <summary>How much of a look lies over the picture.</summary>
[Serializable]
public sealed class VolumeWeightTrack : TimelineTrack
{
    public override Type BindingType => typeof(EffectVolume);

    public override TrackMixer CreateMixer() => VolumeWeightClip.Mixer.Label(new VolumeWeightClip.Mixer(), Clips);
}

[Serializable]
public sealed class VolumeWeightClip : TimelineClip
{
    [field: Saved] public float Weight { get; set; }

    public sealed class Mixer : BlendMixer<EffectVolume, float>
    {
        protected override float ValueOf(TimelineClip clip) => ((VolumeWeightClip)clip).Weight;
        protected override float Read(EffectVolume target) => target.Weight;
        protected override void Write(EffectVolume target, float value) => target.Weight = value;
        /// <summary>
        /// Passed on without bounds, so that a sum of 1.2 is written as 1.2.
        /// </summary>
        protected override float Blend(float sum) => sum;
    }
}

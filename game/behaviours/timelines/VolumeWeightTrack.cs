using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2.Timeline;

/// <summary>How much of a look lies over the picture.</summary>
[Serializable]
public sealed class VolumeWeightTrack : TimelineTrack
{
    public override Type BindingType => typeof(EffectVolume);

    public override TrackMixer CreateMixer()
    {
        foreach (var clip in Clips)
            if (clip is VolumeWeightClip { Weight: var weight })
                clip.DisplayName = $"{weight:0.00}";
        return new VolumeWeightClip.Mixer();
    }
}

[Serializable]
public sealed class VolumeWeightClip : TimelineClip
{
    [field: Saved] public float Weight { get; set; }

    /// <inheritdoc cref="ScaleClip.Mixer"/>
    public sealed class Mixer : TrackMixer
    {
        EffectVolume? volume;
        float defaultWeight;

        protected override void OnFrame(float from, float time)
        {
            if (volume is null)
            {
                if (Bound is not EffectVolume bound)
                    return;
                (volume, defaultWeight) = (bound, bound.Weight);
            }
            var sum = 0f;
            foreach (var input in Inputs)
                sum += input.Weight * ((VolumeWeightClip)input.Clip).Weight;
            if (volume.IsAlive())
                volume.Weight = sum;
        }

        protected override void OnStop()
        {
            if (volume.IsAlive())
                volume.Weight = defaultWeight;
            volume = null;
        }
    }
}

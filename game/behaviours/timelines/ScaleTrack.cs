using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>Sizes that the bound object goes through, the same along all axes.</summary>
[Serializable]
public sealed class ScaleTrack : TimelineTrack
{
    public override Type BindingType => typeof(Transform);

    public override TrackMixer CreateMixer()
    {
        foreach (var clip in Clips)
            if (clip is ScaleClip { Scale: var scale })
                clip.DisplayName = $"{scale:0.00}";
        return new ScaleClip.Mixer();
    }
}

[Serializable]
public sealed class ScaleClip : TimelineClip
{
    [field: Saved] public float Scale { get; set; }

    /// <summary>What it changed is as before once the timeline has stopped.</summary>
    public sealed class Mixer : TrackMixer
    {
        const float Least = 0.001f;

        Transform? transform;
        Vector3 defaultScale;

        protected override void OnFrame(float from, float time)
        {
            if (transform is null)
            {
                if (Bound is not Transform bound)
                    return;
                (transform, defaultScale) = (bound, bound.LocalScale);
            }
            var sum = 0f;
            foreach (var input in Inputs)
                sum += input.Weight * ((ScaleClip)input.Clip).Scale;
            if (transform.IsAlive())
                transform.LocalScale = new Vector3(Math.Max(sum, Least));
        }

        protected override void OnStop()
        {
            if (transform.IsAlive())
                transform.LocalScale = defaultScale;
            transform = null;
        }
    }
}

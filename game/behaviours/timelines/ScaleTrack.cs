using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>Sizes that the bound object goes through, the same along all axes.</summary>
[Serializable]
public sealed class ScaleTrack : TimelineTrack
{
    public override Type BindingType => typeof(Transform);

    public override TrackMixer CreateMixer() => ScaleClip.Mixer.Label(new ScaleClip.Mixer(), Clips);
}

[Serializable]
public sealed class ScaleClip : TimelineClip
{
    [field: Saved] public float Scale { get; set; }

    public sealed class Mixer : BlendMixer<Transform, Vector3>
    {
        /// <summary>Nothing may be of no size at all.</summary>
        const float Least = 0.001f;

        protected override float ValueOf(TimelineClip clip) => ((ScaleClip)clip).Scale;
        protected override Vector3 Read(Transform target) => target.LocalScale;
        protected override void Write(Transform target, Vector3 value) => target.LocalScale = value;
        protected override Vector3 Blend(float sum) => new(Math.Max(sum, Least));
    }
}

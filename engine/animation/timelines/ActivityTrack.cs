/*
 * Switches the bound object on while any input has weight and off otherwise. The mixer notes the
 * active state in OnStart, sets it anew on each frame and puts the noted state back in OnStop.
 */
namespace Engine.Animation;

/// <summary>The bound object is active during the clips only; afterwards it is again as it was.</summary>
[Serializable]
public sealed class ActivityTrack : TimelineTrack
{
    public override Type BindingType => typeof(SceneObject);

    public override TrackMixer CreateMixer() => new Mixer();

    sealed class Mixer : TrackMixer
    {
        bool before;

        protected override void OnStart() => before = Bound is SceneObject { ActiveSelf: true };

        protected override void OnFrame(float from, float time)
        {
            var shown = false;
            foreach (var input in Inputs)
                shown |= input.Weight > 0f;
            (Bound as SceneObject)?.SetActive(shown);
        }

        protected override void OnStop() => (Bound as SceneObject)?.SetActive(before);
    }
}

[Serializable]
public sealed class ActivityPart : TimelineClip;

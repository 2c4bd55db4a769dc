using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>For clips that do something once, when they begin.</summary>
public abstract class BeginningMixer<TClip> : TrackMixer where TClip : TimelineClip
{
    protected abstract void Begin(TClip clip);

    protected override void OnFrame(float from, float time)
    {
        foreach (var input in Inputs)
            if (input.Clip.Start > from && input.Clip.Start <= time)
                Begin((TClip)input.Clip);
    }
}

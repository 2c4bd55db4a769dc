using Engine.Animation;

namespace Mewkin2.Timeline;

/// <summary>
/// Blends what the clips of a track say about one value of the bound object,
/// which is as before once the timeline has stopped.
/// </summary>
public abstract class BlendMixer<TTarget, TValue> : TrackMixer where TTarget : class, IMortal where TValue : struct
{
    TTarget? target;
    TValue before;

    protected abstract float ValueOf(TimelineClip clip);
    protected abstract TValue Read(TTarget target);
    protected abstract void Write(TTarget target, TValue value);

    /// <param name="sum">Of all clips by their weights.</param>
    protected abstract TValue Blend(float sum);

    protected sealed override void OnFrame(float from, float time)
    {
        if (target is null)
        {
            if (Bound is not TTarget bound)
                return;
            (target, before) = (bound, Read(bound));
        }
        var sum = 0f;
        foreach (var input in Inputs)
            sum += input.Weight * ValueOf(input.Clip);
        if (target.IsAlive())
            Write(target, Blend(sum));
    }

    protected sealed override void OnStop()
    {
        if (target.IsAlive())
            Write(target, before);
        target = null;
    }

    /// <summary>Its clips are called by their values.</summary>
    public static BlendMixer<TTarget, TValue> Label(BlendMixer<TTarget, TValue> mixer, List<TimelineClip> clips)
    {
        foreach (var clip in clips)
            clip.DisplayName = $"{mixer.ValueOf(clip):0.00}";
        return mixer;
    }
}

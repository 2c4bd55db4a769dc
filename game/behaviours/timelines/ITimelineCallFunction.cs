using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A show's own object, which timelines call by the names that the two agreed on.</summary>
public interface ITimelineCallFunction
{
    /// <summary>Where effects and sounds of the show are.</summary>
    SceneObject gameObject { get; }

    void CallFunctionFromTimeline(string key, int value, int subValue);
}

/// <summary>Hands the calls on to another object.</summary>
public sealed class TimelineCallFunctionSender : Component, ITimelineCallFunction
{
    public SceneObject? targetObj;

    ITimelineCallFunction? target;

    SceneObject ITimelineCallFunction.gameObject => Owner;

    protected override void OnCreate() => target = targetObj?.Get<ITimelineCallFunction>();

    public void SetTarget(ITimelineCallFunction? receiver) => target = receiver;
    public void CallFunctionFromTimeline(string key, int value, int subValue) => target?.CallFunctionFromTimeline(key, value, subValue);
}

/// <summary>Plays a sequence that plays sounds.</summary>
public sealed class SequenceSEDirector : Component, ITimelineCallFunction
{
    const string SoundKey = "SE";

    public Director director = null!;

    SceneObject ITimelineCallFunction.gameObject => Owner;

    public void Play()
    {
        if (director.Sequence is not { } sequence)
            return;
        director.Prepare(sequence, false);
        director.Stop();
        director.Play(sequence, PlayerMode.None);
    }

    public void CallFunctionFromTimeline(string key, int value, int subValue)
    {
        if (key == SoundKey && SoundManager.IsValid)
            SoundManager.I.SE.Play(value);
    }
}

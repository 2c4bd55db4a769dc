/*
 * Runs script steps from the keys of a sequence. Each key derives its action once in OnMake, and
 * when it fires, Run takes that action through OnInitialize, the firing and OnTerminate within one
 * call, in the track's context. Keys whose action is an ISequenceStopExecutable also register with
 * their track, which resets them on play and on stop runs those that haven't run yet.
 */
using Mewkin2.Sequences.Timeline;
using Mewkin2.VisualScripting;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using ScriptContext = Vorneth.VisualScripting.Context;

namespace Mewkin2.Sequences;

/// <summary>Runs a step of the scripts at its frame, from its start to its end.</summary>
[Name("ActionKey"), ParentBehaviour(typeof(UniversalActionTrackBase))]
public sealed class UniversalActionKey : KeyBehaviour
{
    [Saved] UniversalActionParam m_Inner = null!;
    UniversalActionTrackBase? m_Track;
    IUniversalAction m_Action = null!;
    bool m_Executed;

    public UniversalActionKey() { }

    public UniversalActionKey(UniversalActionParam inner) => m_Inner = inner;

    public UniversalActionParam Inner => m_Inner;
    public float ExecuteTime => Time;

    public override void OnMake(SequenceBehaviour? sequence) => m_Action = m_Inner.CallDerive();

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
    {
        m_Track = track as UniversalActionTrackBase;
        if (m_Action is ISequenceStopExecutable)
            m_Track?.RegistStopExecutableKey(this);
    }

    public override void OnFire()
    {
        // Actions on a timeline track are fired with the track's TargetObject; on other tracks
        // they fire without an argument.
        if (m_Track is UniversalTimelineActionTrack timeline)
            Run(((ITimelineAction)m_Action).OnFire, timeline.TargetObject);
        else
            Run(static action => action.OnFire(), (ISequenceAction)m_Action);
    }

    public void OnPlay() => m_Executed = false;

    /// <summary>What its frame would have done happens now, unless it has.</summary>
    public void OnStop()
    {
        if (!m_Executed)
            Run(static action => action.OnFire(), (ISequenceAction)m_Action);
    }

    void Run<T>(Action<T> fire, T argument)
    {
        if (m_Track is null)
            throw new InvalidOperationException($"the step {m_Inner} stands on a track that runs none");
        // Without a context this kind of track skips the step quietly, and m_Executed stays false.
        if (m_Track is Chara.OtherCharaActionTrack { Context: null })
            return;
        using var run = ScriptContext.Begin(m_Track.Context);
        m_Action.OnInitialize();
        try
        {
            fire(argument);
        }
        finally
        {
            // Runs even if firing throws, so the action is closed in the same context. An
            // exception passes by the line that sets m_Executed, so the step doesn't count as
            // done.
            m_Action.OnTerminate();
        }
        m_Executed = true;
    }
}

/// <summary>Its keys run steps. The kinds of tracks differ in whose context that happens in.</summary>
public abstract class UniversalActionTrackBase : TrackBehaviour
{
    readonly List<UniversalActionKey> stopExecutableKeys = [];

    /// <summary>What its steps run in.</summary>
    [field: NotSaved] public new Context? Context { get; set; }

    /// <summary>A key that runs at the latest when the sequence stops.</summary>
    public void RegistStopExecutableKey(UniversalActionKey key) => stopExecutableKeys.Add(key);

    /// <summary>
    /// Reads the sequence's context once, so the sequence must have its own by now. One that isn't
    /// IVisualScriptable, such as TimelineSequence, gives null.
    /// </summary>
    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
        => Context = (sequence as IVisualScriptable)?.Context;

    public override void OnRest()
    {
        Context = null;
        // Keys register again in their OnCreate; without this they would be listed twice after a
        // rest.
        stopExecutableKeys.Clear();
    }

    public override void OnPlay()
    {
        // OnStop walks the list in this order, so steps that are caught up run in the order of
        // their frames. The sort isn't stable: keys at the same time may run in either order.
        stopExecutableKeys.Sort(static (a, b) => a.ExecuteTime.CompareTo(b.ExecuteTime));
        foreach (var key in stopExecutableKeys)
            key.OnPlay();
    }

    public override void OnStop()
    {
        foreach (var key in stopExecutableKeys)
            key.OnStop();
    }
}

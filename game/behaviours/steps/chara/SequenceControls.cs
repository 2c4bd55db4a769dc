/*
 * Pauses, resumes and stops a character's sequence, and plays chains of two or three sequences as
 * one step. A param class holds the slots and derives the Impl that runs, and the Impl reads a
 * slot through a ParameterBinding with the slot's name. The pause, resume and stop steps act and
 * terminate within one update. StartAndLoopSequenceImpl hands its chain to the Mewkin, while
 * StartLoopEndSequenceImpl keeps a state of its own, which OnPlayEnd moves on as each sequence
 * ends.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "シーケンス/一時停止"), Desc("シーケンスを一時停止します。")]
public sealed class PauseSequence : CharaActionParam
{
    public override IUniversalAction Derive() => new PauseSequenceImpl();
}

public sealed class PauseSequenceImpl : CharaAction<PauseSequence>
{
    protected override void OnUpdate()
    {
        // Without a Self or a Director nothing is paused, but the step still terminates, so it
        // can't hold up what follows.
        Self?.Director?.Pause();
        Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/再開"), Desc("一時停止したシーケンスを再開します。")]
public sealed class ResumeSequence : CharaActionParam
{
    public override IUniversalAction Derive() => new ResumeSequenceImpl();
}

public sealed class ResumeSequenceImpl : CharaAction<ResumeSequence>
{
    protected override void OnUpdate()
    {
        Self?.Director?.Resume();
        Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/停止"), Desc("シーケンスを停止します。")]
public sealed class StopSequence : CharaActionParam
{
    public override IUniversalAction Derive() => new StopSequenceImpl();
}

public sealed class StopSequenceImpl : CharaAction<StopSequence>
{
    protected override void OnUpdate()
    {
        Self?.StopSequence();
        Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/開始とループ"), Desc("開始シーケンスの後、ループ再生を始めます。")]
public sealed class StartAndLoopSequence : CharaActionParam
{
    [Slot("Start"), Desc("開始")] public Sequence? Start;
    [Slot("Loop"), Desc("ループ")] public Sequence? Loop;

    public override IUniversalAction Derive() => new StartAndLoopSequenceImpl();
}

public sealed class StartAndLoopSequenceImpl : LastingMewkinAction<StartAndLoopSequence>
{
    ParameterBinding<Sequence> m_Start = "Start";
    ParameterBinding<Sequence> m_Loop = "Loop";
    readonly Action terminate;

    public StartAndLoopSequenceImpl() => terminate = Terminate;

    protected override void OnBegin(MewkinBase mewkin)
    {
        // Both sequences are needed: if either slot resolves to null, neither is played and the
        // step ends at once.
        if (m_Start.Resolve(this) is { } start && m_Loop.Resolve(this) is { } loop)
        {
            // Only the first Prepare asks to clear, so the loop has to come second to stay
            // prepared beside the start.
            mewkin.Director?.Prepare(start, clear: true);
            mewkin.Director?.Prepare(loop);
            mewkin.StartAndLoopSequence(start, loop, WhileRunning(terminate));
        }
        else
        {
            Terminate();
        }
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/開始とループと終了"), Desc("開始・ループ・終了の順に再生します。")]
public sealed class StartLoopEndSequence : CharaActionParam
{
    [Slot("Start"), Desc("開始")] public Sequence? Start;
    [Slot("Loop"), Desc("ループ")] public Sequence? Loop;
    [Slot("LoopCount"), Desc("ループ回数")] public int LoopCount = 1;
    [Slot("End"), Desc("終了")] public Sequence? End;

    public override IUniversalAction Derive() => new StartLoopEndSequenceImpl();
}

/// <summary>Stops, and never ends by itself, when its Mewkin has become busy with something else.</summary>
public sealed class StartLoopEndSequenceImpl : SequenceAction<StartLoopEndSequence>
{
    enum State
    {
        Init = 0,
        Start = 1,
        Loop = 2,
        End = 3,
    }

    ParameterBinding<Sequence> m_Start = "Start";
    ParameterBinding<Sequence> m_Loop = "Loop";
    ParameterBinding<int> m_LoopCount = "LoopCount";
    ParameterBinding<Sequence> m_End = "End";
    Sequence? start, loop, end;
    /// <summary>
    /// The Mewkin's state as OnPrepare found it. It is compared by reference, and any other object
    /// there means that the Mewkin has turned to something else.
    /// </summary>
    object? prevMewkinState;
    State currentState;
    /// <summary>
    /// Loop runs still to come. It drops below zero on the way to End, so OnPrepare must set it
    /// afresh for a new run.
    /// </summary>
    int currentCount;

    protected override void OnPrepare(MewkinBase mewkin)
        => (currentState, currentCount, prevMewkinState) = (State.Init, m_LoopCount.Resolve(this), mewkin.CurrentState);

    protected override void OnBegin(MewkinBase mewkin)
    {
        (start, loop, end) = (m_Start.Resolve(this), m_Loop.Resolve(this), m_End.Resolve(this));
        foreach (var sequence in (ReadOnlySpan<Sequence?>)[start, loop, end])
            if (sequence is not null)
                mewkin.Director?.Prepare(sequence);
        // Moves from Init to Start, so the first sequence takes the same path as the later ones.
        OnPlayEnd();
    }

    protected override void OnContinue(MewkinBase mewkin)
    {
        if (mewkin.CurrentState != prevMewkinState)
            mewkin.Director?.Stop();
    }

    protected override void OnPlayEnd()
    {
        if (cachedSelf?.CurrentState != prevMewkinState)
            return;
        // The guard counts down only when leaving Start or Loop. With LoopCount 2 the order is
        // Start, Loop (1 left), Loop (0 left), End, then Init, which means done. With 0 it goes
        // from Start straight to End.
        currentState = currentState switch
        {
            State.Init => State.Start,
            State.Start or State.Loop when currentCount-- > 0 => State.Loop,
            State.Start or State.Loop => State.End,
            _ => State.Init,
        };
        var next = currentState switch
        {
            State.Start => start,
            State.Loop => loop,
            State.End => end,
            _ => null,
        };
        // A sequence that can't be played is skipped by moving on at once. The recursion stops
        // because the count runs out and End leads back to Init.
        if (currentState == State.Init)
            Terminate();
        else if (Play(next, isLoop: false))
            WaitForEnd();
        else
            OnPlayEnd();
    }
}

/*
 * Tasks that play, loop and stop a character's sequences. Those that play get theirs from Select,
 * which has already set the failure when it returns null, so that callers need only leave. They
 * differ in when they succeed: PlaySequence watches the director with every tick,
 * StartAndLoopSequence waits for a callback, and the others are done as soon as they have given
 * their order.
 */
using Vorneth.BT;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.BT.Chara;

/// <summary>Something with a character's shows. Where no show is given, the tree has a list of them.</summary>
public abstract class SequenceTask<T> : CharaTask<T> where T : CharaTaskParam
{
    /// <summary>Null when there is none, and the task has failed.</summary>
    protected Sequence? Select(Sequence? sequence, int index)
    {
        // A sequence given directly wins over the index, and is prepared with the director before
        // the caller plays it.
        if (sequence.IsAlive())
        {
            Self?.Director?.Prepare(sequence, false);
            return sequence;
        }
        // A root that is no IRootAI counts as one with an empty list, so every index fails there.
        var list = (RootTree as IRootAI)?.SequenceList ?? [];
        // A list of 3 takes 0 to 2; a negative index, such as -1, fails rather than throws.
        if (index >= 0 && index < list.Length)
            return list[index];
        Failure();
        return null;
    }
}

[Behaviour(PathPrefix.Chara + "シーケンス再生"), Desc("シーケンスを再生し、終わるまで待ちます。")]
public sealed class PlaySequence : CharaTaskParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("SequenceIndex"), Desc("ルートのシーケンス番号"), Advanced] public int SequenceIndex;
    [Slot("IsLoop"), Desc("ループ再生")] public bool IsLoop;

    public override BehaviourInstance Derive() => new PlaySequenceImpl();
}

/// <summary>A loop lasts until its tree leaves it.</summary>
public sealed class PlaySequenceImpl : SequenceTask<PlaySequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<int> m_SequenceIndex = "SequenceIndex";
    ParameterBinding<bool> m_IsLoop = "IsLoop";
    Director? director;
    bool isLoop;

    protected override void OnStart()
    {
        (director, isLoop) = (Self?.Director, m_IsLoop.Resolve(this));
        // When nothing is selected, nothing is played and the failure set by Select stands.
        if (Select(m_Sequence.Resolve(this), m_SequenceIndex.Resolve(this)) is { } sequence)
            director?.Play(sequence, isLoop ? PlayerMode.Loop : PlayerMode.None);
    }

    protected override void OnTick()
    {
        // The base class calls OnTick even when OnStart has failed, so without the look at
        // CurrentState a failure would turn into a success. A director that is missing, gone or no
        // longer playing counts as the end.
        if (!isLoop && CurrentState == State.Continue && director is not { IsGone: false, IsPlaying: true })
            Terminate();
    }
}

[Behaviour(PathPrefix.Chara + "シーケンスループ再生"), Desc("シーケンスのループ再生を始めます。")]
public sealed class LoopSequence : CharaTaskParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("SequenceIndex"), Desc("ルートのシーケンス番号"), Advanced] public int SequenceIndex;

    public override BehaviourInstance Derive() => new LoopSequenceImpl();
}

public sealed class LoopSequenceImpl : SequenceTask<LoopSequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<int> m_SequenceIndex = "SequenceIndex";

    protected override void OnStart()
    {
        // No Terminate here, as it would overwrite the failure that Select has set.
        if (Select(m_Sequence.Resolve(this), m_SequenceIndex.Resolve(this)) is not { } sequence)
            return;
        Self?.Director?.Play(sequence, PlayerMode.Loop);
        Terminate();
    }
}

[Behaviour(PathPrefix.Chara + "開始とループ再生"), Desc("開始シーケンスに続けてループ再生を始めます。")]
public sealed class StartAndLoopSequence : CharaTaskParam
{
    [Slot("Start"), Desc("開始シーケンス")] public Sequence? Start;
    [Slot("Loop"), Desc("ループシーケンス")] public Sequence? Loop;
    /// <summary>
    /// Counts only where Start gives no living sequence; LoopSequence serves Loop in the same way.
    /// </summary>
    [Slot("StartSequence"), Desc("ルートの開始シーケンス番号"), Advanced] public int StartSequence;
    [Slot("LoopSequence"), Desc("ルートのループシーケンス番号"), Advanced] public int LoopSequence;

    public override BehaviourInstance Derive() => new StartAndLoopSequenceImpl();
}

public sealed class StartAndLoopSequenceImpl : SequenceTask<StartAndLoopSequence>
{
    ParameterBinding<Sequence> m_Start = "Start";
    ParameterBinding<Sequence> m_Loop = "Loop";
    ParameterBinding<int> m_StartSequence = "StartSequence";
    ParameterBinding<int> m_LoopSequence = "LoopSequence";

    protected override void OnStart()
    {
        // Both must be found before anything plays: a missing loop fails the task without its
        // start being shown. The loop isn't looked for when the start is missing.
        if (Select(m_Start.Resolve(this), m_StartSequence.Resolve(this)) is { } start
            && Select(m_Loop.Resolve(this), m_LoopSequence.Resolve(this)) is { } loop)
            Self?.StartAndLoopSequence(start, loop, TerminateLater());
    }
}

[Behaviour(PathPrefix.Chara + "シーケンス停止"), Desc("シーケンスを停止します。")]
public sealed class StopSequence : CharaTaskParam
{
    public override BehaviourInstance Derive() => new StopSequenceImpl();
}

public sealed class StopSequenceImpl : CharaTask<StopSequence>
{
    protected override void OnStart()
    {
        // Succeeds even where there is no character to stop.
        Self?.StopSequence();
        Terminate();
    }
}

/*
 * Starts and stops random walks of a Mewkin, with its usual walking motion, without it, or with a
 * sequence in its place. These steps share the Mewkin's walk and its IgnoreMoveAnimation flag, so
 * one step can end what another began. RandomWalkImpl cleans up both in OnEnd unless it was told
 * not to wait, and RandomWalkWhileSequenceImpl leaves both as they are. AbortRandomWalkImpl stops
 * the walk and clears the flag for either of them.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "移動/ランダムウォーク"), Desc("指定歩数だけ気ままに歩きます。")]
public sealed class RandomWalk : CharaActionParam
{
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("PathMin"), Desc("最小歩数")] public int PathMin;
    [Slot("PathMax"), Desc("最大歩数")] public int PathMax;
    [Slot("IgnoreWalkAnim"), Desc("歩きモーションを再生しない"), Advanced] public bool IgnoreWalkAnim;
    [Slot("IsFacingMewkinOrientation"), Desc("向いている方向に歩き始める"), Advanced] public bool IsFacingMewkinOrientation;
    [Slot("IsImmediate"), Desc("歩き終わるのを待たない"), Advanced] public bool IsImmediate;

    public override string GetReadableString() => $"{PathMin}–{PathMax}, {Speed}";
    public override IUniversalAction Derive() => new RandomWalkImpl();
}

public sealed class RandomWalkImpl : LastingMewkinAction<RandomWalk>, ISequenceAction
{
    readonly Action terminate;
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<int> m_PathMin = "PathMin";
    ParameterBinding<int> m_PathMax = "PathMax";
    ParameterBinding<bool> m_IgnoreWalkAnim = "IgnoreWalkAnim";
    ParameterBinding<bool> m_IsFacingMewkinOrientation = "IsFacingMewkinOrientation";
    ParameterBinding<bool> m_IsImmediate = "IsImmediate";
    /// <summary>
    /// Read once in OnPrepare, so that OnBegin and OnEnd can't disagree on whether the walk is to
    /// outlive the step.
    /// </summary>
    bool isImmediate;

    public RandomWalkImpl() => terminate = Terminate;

    /// <summary>
    /// Fired from a sequence, the step runs its ordinary update.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnPrepare(MewkinBase mewkin)
    {
        isImmediate = m_IsImmediate.Resolve(this);
        // Has to be set before OnBegin starts the walk.
        mewkin.MoveControl.IgnoreMoveAnimation = m_IgnoreWalkAnim.Resolve(this);
    }

    protected override void OnBegin(MewkinBase mewkin)
    {
        // PathMax is included through the + 1: from 2 to 4 the walk has 2, 3 or 4 steps. An
        // immediate walk gets no callback, as its step will be over by then.
        mewkin.StartRandomWalk(new RandomWalkBase.Param
        {
            MoveSpeed = m_Speed.Resolve(this), PathCount = GlobalRandom.Range(m_PathMin.Resolve(this), m_PathMax.Resolve(this) + 1),
            IsFacingMewkinOrientation = m_IsFacingMewkinOrientation.Resolve(this),
            OnComplete = isImmediate ? null : WhileRunning(terminate),
        });
        if (isImmediate)
            Terminate();
    }

    protected override void OnContinue(MewkinBase mewkin)
    {
        // Somebody else may have stopped it between two steps.
        if (!mewkin.IsRandomWalk || !mewkin.MoveControl.IsMove)
            Terminate();
    }

    protected override void OnEnd(MewkinBase mewkin)
    {
        // An immediate step ends right after the start, and stopping here would end the walk with
        // it. The flag is left alone too, since the walk still needs it.
        if (isImmediate)
            return;
        mewkin.StopRandomWalk();
        mewkin.MoveControl.IgnoreMoveAnimation = false;
    }
}

[UniversalAction(PathPrefix.Chara + "移動/ランダムウォークの中断"), Desc("ランダムウォークを終わらせます。")]
public sealed class AbortRandomWalk : CharaActionParam
{
    [Slot("WaitPrevPlaying"), Desc("再生中のシーケンスの終了を待つ")] public bool WaitPrevPlaying;

    public override IUniversalAction Derive() => new AbortRandomWalkImpl();
}

public sealed class AbortRandomWalkImpl : LastingMewkinAction<AbortRandomWalk>, ISequenceAction
{
    readonly Action stop;
    ParameterBinding<bool> m_WaitPrevPlaying = "WaitPrevPlaying";

    public AbortRandomWalkImpl() => stop = Stop;

    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// The stop may be put off until the playing sequence has ended, and the walk goes on until
    /// then.
    /// </summary>
    protected override void OnBegin(MewkinBase mewkin) => RunAfterSequence(mewkin, m_WaitPrevPlaying.Resolve(this), stop);

    void Stop()
    {
        cachedSelf!.StopRandomWalk();
        // It may have marched, with a motion of its own in place of walking.
        cachedSelf.MoveControl.IgnoreMoveAnimation = false;
        Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "移動/シーケンス再生中ランダムウォーク"), Desc("シーケンスを指定回数再生する間、歩き続けます。")]
public sealed class RandomWalkWhileSequence : CharaActionParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("LoopCount"), Desc("再生回数")] public int LoopCount;
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("IsFacingMewkinOrientation"), Desc("向いている方向に歩き始める"), Advanced] public bool IsFacingMewkinOrientation;
    [Slot("WaitPrevPlaying"), Desc("再生中のシーケンスの終了を待つ"), Advanced] public bool WaitPrevPlaying;

    public override IUniversalAction Derive() => new RandomWalkWhileSequenceImpl();
}

/// <summary>The walk goes on to its own end; whoever comes next stops it.</summary>
public sealed class RandomWalkWhileSequenceImpl : LastingMewkinAction<RandomWalkWhileSequence>
{
    /// <summary>
    /// The number of steps asked for, high so that the walk is not what ends first while the
    /// sequence is playing.
    /// </summary>
    const int ManySteps = 100;

    readonly Action begin, playLoop, terminate;
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<int> m_LoopCount = "LoopCount";
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<bool> m_IsFacingMewkinOrientation = "IsFacingMewkinOrientation";
    ParameterBinding<bool> m_WaitPrevPlaying = "WaitPrevPlaying";
    /// <summary>
    /// This and the fields below are filled in OnPrepare, as Begin may run later than OnBegin, when
    /// an earlier sequence is waited for.
    /// </summary>
    Sequence? sequence;
    /// <summary>
    /// Runs left, counted down by PlayLoop.
    /// </summary>
    int loopCount;
    float speed;
    bool isFacingMewkinOrientation, waitPrevPlaying;

    public RandomWalkWhileSequenceImpl() => (begin, playLoop, terminate) = (Begin, PlayLoop, Terminate);

    protected override void OnPrepare(MewkinBase mewkin)
    {
        (sequence, loopCount, speed) = (m_Sequence.Resolve(this), m_LoopCount.Resolve(this), m_Speed.Resolve(this));
        (isFacingMewkinOrientation, waitPrevPlaying) = (m_IsFacingMewkinOrientation.Resolve(this), m_WaitPrevPlaying.Resolve(this));
        if (sequence is not null)
            mewkin.Director?.Prepare(sequence);
    }

    protected override void OnBegin(MewkinBase mewkin) => RunAfterSequence(mewkin, waitPrevPlaying, begin);

    void Begin()
    {
        var mewkin = cachedSelf!;
        // The sequence supplies the motion, so the walking animation must not play over it. The
        // flag stays set when the step ends, because the walk goes on.
        mewkin.MoveControl.IgnoreMoveAnimation = true;
        // May already terminate the step, as with a LoopCount of 1. The walk below is started all
        // the same.
        PlayLoop();
        // The walk may end within a later run.
        var end = WhileRunning(terminate);
        mewkin.StartRandomWalk(new RandomWalkBase.Param
        {
            MoveSpeed = speed,
            PathCount = ManySteps,
            IsFacingMewkinOrientation = isFacingMewkinOrientation,
            OnComplete = end,
        });
    }

    void PlayLoop()
    {
        // Checked on each run, since the Mewkin or its director may be gone by the time a sequence
        // ends.
        if (sequence is null || cachedSelf?.Director is not Sequences.CharaDirector director)
        {
            Terminate();
            return;
        }
        director.Play(sequence);
        // With LoopCount 3 the first two runs leave 2 and 1 and wait for their end; the third
        // leaves 0 and ends the step as that run begins. A count of 0 or less still plays once.
        if (--loopCount <= 0)
            Terminate();
        else
            director.AddListnerOnEndSequence(WhileRunning(playLoop));
    }
}

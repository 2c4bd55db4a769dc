/*
 * Plays sequences on a character's director: once, looped, a number of times, by personality or
 * picked at random. An Impl chooses its sequence in OnBegin and calls Play of SequenceAction,
 * which reports whether anything started. If so, WaitForEnd has the director call OnPlayEnd, which
 * terminates the step unless a subclass overrides it to play on. PlaySequenceImpl and
 * LoopSequenceImpl go through RunAfterSequence first, so their start may come later than OnBegin.
 * OnEnd takes the callback back from the director.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Something with a character's shows. What follows the end of one is prepared once, and reused.</summary>
public abstract class SequenceAction<T> : LastingMewkinAction<T> where T : CharaActionParam
{
    /// <summary>
    /// One delegate serves both Follow and Unfollow, so that the director is given back the very
    /// callback it got.
    /// </summary>
    readonly Action onPlayEnd;

    /// <summary>
    /// OnPlayEnd is virtual, so the delegate made here already runs the subclass's override.
    /// </summary>
    protected SequenceAction() => onPlayEnd = OnPlayEnd;

    /// <summary>
    /// Null for a missing Mewkin and also for a director of another type, which Play then treats as
    /// nobody to play it.
    /// </summary>
    static Sequences.CharaDirector? DirectorOf(MewkinBase? mewkin) => mewkin?.Director as Sequences.CharaDirector;

    protected virtual void OnPlayEnd() => Terminate();

    /// <summary>From its start; false when there is nothing to play, or nobody to do it.</summary>
    protected bool Play(Sequence? sequence, bool isLoop, bool clear = false)
    {
        // Turns away a null sequence as well as one that is gone.
        if (sequence is not { IsGone: false } || DirectorOf(cachedSelf) is not { } director)
            return false;
        director.Prepare(sequence, clear);
        director.Play(sequence, isLoop ? PlayerMode.Loop : PlayerMode.None);
        return true;
    }

    /// <summary>
    /// Call it only after Play has returned true, since that is what proves there is a director;
    /// the null check is waived here.
    /// </summary>
    protected void WaitForEnd() => DirectorOf(cachedSelf)!.Follow(onPlayEnd);

    /// <summary>Whoever ends the step early hears nothing of the show's end any more.</summary>
    protected override void OnEnd(MewkinBase mewkin) => DirectorOf(mewkin)?.Unfollow(onPlayEnd);
}

[UniversalAction(PathPrefix.Chara + "シーケンス/再生"), Desc("シーケンスを再生します。")]
public sealed class PlaySequence : CharaActionParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("IsLoop"), Desc("ループ再生")] public bool IsLoop;
    [Slot("IsImmidiate"), Desc("終了を待たない")] public bool IsImmidiate;
    [Slot("WaitPrevPlaying"), Desc("再生中のシーケンスの終了を待つ"), Advanced] public bool WaitPrevPlaying;

    public override string GetReadableString() => Sequence?.Name ?? "";
    public override IUniversalAction Derive() => new PlaySequenceImpl();
}

/// <summary>A loop that isn't immediate lasts until whoever began it ends it.</summary>
public sealed class PlaySequenceImpl : SequenceAction<PlaySequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<bool> m_IsLoop = "IsLoop";
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";
    ParameterBinding<bool> m_WaitPrevPlaying = "WaitPrevPlaying";
    /// <summary>
    /// Bound to the Play without arguments, the only overload that fits an Action.
    /// </summary>
    readonly Action play;
    /// <summary>
    /// Kept in fields because Play may run after OnBegin has returned, when the step waits for an
    /// earlier sequence.
    /// </summary>
    Sequence? sequence;
    bool isLoop, isImmidiate;

    public PlaySequenceImpl() => play = Play;

    protected override void OnBegin(MewkinBase mewkin)
    {
        (sequence, isLoop, isImmidiate) = (m_Sequence.Resolve(this), m_IsLoop.Resolve(this), m_IsImmidiate.Resolve(this));
        RunAfterSequence(mewkin, m_WaitPrevPlaying.Resolve(this), play);
    }

    void Play()
    {
        // Play comes first in the condition, so an immediate step still starts its sequence before
        // it ends. A loop that started and isn't immediate takes neither branch and leaves the
        // step running.
        if (!Play(sequence, isLoop, clear: true) || isImmidiate)
            Terminate();
        else if (!isLoop)
            WaitForEnd();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/ループ再生"), Desc("シーケンスのループ再生を始めます。")]
public sealed class LoopSequence : CharaActionParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("WaitPrevPlaying"), Desc("再生中のシーケンスの終了を待つ"), Advanced] public bool WaitPrevPlaying;

    public override IUniversalAction Derive() => new LoopSequenceImpl();
}

public sealed class LoopSequenceImpl : SequenceAction<LoopSequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<bool> m_WaitPrevPlaying = "WaitPrevPlaying";
    readonly Action play;
    Sequence? sequence;

    public LoopSequenceImpl() => play = Play;

    protected override void OnBegin(MewkinBase mewkin)
    {
        sequence = m_Sequence.Resolve(this);
        RunAfterSequence(mewkin, m_WaitPrevPlaying.Resolve(this), play);
    }

    void Play()
    {
        // The result is ignored on purpose of ending either way: the loop, if it started, is left
        // to run on after the step.
        Play(sequence, isLoop: true);
        Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/回数再生"), Desc("シーケンスを指定回数再生します。")]
public sealed class PlayCountSequence : CharaActionParam
{
    [Slot("Sequence"), Desc("シーケンス")] public Sequence? Sequence;
    [Slot("Count"), Desc("回数")] public int Count;

    public override IUniversalAction Derive() => new PlayCountSequenceImpl();
}

public sealed class PlayCountSequenceImpl : SequenceAction<PlayCountSequence>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<int> m_Count = "Count";
    Sequence? sequence;
    /// <summary>
    /// Runs left. OnPrepare sets it and OnPlayEnd counts it down before each play, so the field is
    /// used up by a run.
    /// </summary>
    int currentCount;

    protected override void OnPrepare(MewkinBase mewkin) => currentCount = m_Count.Resolve(this);

    protected override void OnBegin(MewkinBase mewkin)
    {
        sequence = m_Sequence.Resolve(this);
        OnPlayEnd();
    }

    /// <summary>
    /// With Count 2, the call from OnBegin leaves 1 and plays, the first end leaves 0 and plays
    /// again, and the second end leaves -1 and terminates. A Count of 0 or less plays nothing. A
    /// sequence that can't be played ends the step whatever the count.
    /// </summary>
    protected override void OnPlayEnd()
    {
        if (--currentCount < 0 || !Play(sequence, isLoop: false))
            Terminate();
        else
            WaitForEnd();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/性格シーケンス"), Desc("性格ごとの待機シーケンスを再生します。")]
public sealed class PlayPersonalitySequence : CharaActionParam
{
    [Slot("PersonalityId"), Desc("性格(0:本人の性格)")] public int PersonalityId;
    [Slot("IsLoop"), Desc("ループ再生")] public bool IsLoop;

    public override IUniversalAction Derive() => new PlayPersonalitySequenceImpl();
}

public sealed class PlayPersonalitySequenceImpl : SequenceAction<PlayPersonalitySequence>
{
    ParameterBinding<int> m_PersonalityId = "PersonalityId";
    ParameterBinding<bool> m_IsLoop = "IsLoop";

    protected override void OnBegin(MewkinBase mewkin)
    {
        var id = m_PersonalityId.Resolve(this);
        // An id below 1 asks for the character's own personality, which only a PlayerMewkin with a
        // profile can supply. Anyone else keeps the id as given.
        if (id < 1 && mewkin is PlayerMewkin player)
            id = player.Data.CharaUniqueProfile?.PersonalityId ?? id;
        var isLoop = m_IsLoop.Resolve(this);
        // A missing manager, resource or idle sequence arrives as null, so Play returns false and
        // the step ends. A loop also ends the step, but goes on playing, unlike in
        // PlaySequenceImpl.
        if (Play(ServiceLocator<ICharaManager>.Instance?.Resource?.ProfileData.GetIdleSequence(id), isLoop) && !isLoop)
            WaitForEnd();
        else
            Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "シーケンス/ランダム再生"), Desc("グループから一つ選んで再生します。")]
public sealed class PlayRandomSequence : CharaActionParam
{
    [Slot("SequenceGroup"), Desc("グループ")] public SequenceGroup? SequenceGroup;
    [Slot("UsePersonality"), Desc("性格シーケンスも使う")] public bool UsePersonality;
    [Slot("Personality"), Desc("性格シーケンスの確率(%)")] public float Personality = 50f;
    [Slot("PersonalityId"), Desc("性格")] public int PersonalityId;
    [Slot("LoopTaskComplete"), Desc("ループなら待たない"), Advanced] public bool LoopTaskComplete;

    public override IUniversalAction Derive() => new PlayRandomSequenceImpl();
}

public sealed class PlayRandomSequenceImpl : SequenceAction<PlayRandomSequence>
{
    ParameterBinding<SequenceGroup> m_SequenceGroup = "SequenceGroup";
    ParameterBinding<bool> m_UsePersonality = "UsePersonality";
    ParameterBinding<float> m_Personality = "Personality";
    ParameterBinding<int> m_PersonalityId = "PersonalityId";
    ParameterBinding<bool> m_LoopTaskComplete = "LoopTaskComplete";

    protected override void OnBegin(MewkinBase mewkin)
    {
        var (sequence, isLoop) = Choose();
        // A loop ends the step only if LoopTaskComplete is set; otherwise it lasts until something
        // else ends it.
        if (!Play(sequence, isLoop, clear: true))
            Terminate();
        else if (!isLoop)
            WaitForEnd();
        else if (m_LoopTaskComplete.Resolve(this))
            Terminate();
    }

    (Sequence?, bool) Choose()
    {
        // The roll is made only when personalities are in use. With Personality at 50 about half
        // of the rolls pass, and with 100 all do. If the character manager has no sequence for the
        // id, the choice falls through to the group.
        if (m_UsePersonality.Resolve(this) && GlobalRandom.Range(0f, 100f) <= m_Personality.Resolve(this)
            && ServiceLocator<ICharaManager>.Instance?.Resource?.ProfileData.GetIdleSequence(m_PersonalityId.Resolve(this)) is { } own)
            return (own, false);
        // No group gives the default pair, a null sequence, which makes Play return false and the
        // step end.
        return m_SequenceGroup.Resolve(this)?.GetRandom() ?? default;
    }
}

using Vorneth.Sequences;
using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>How somebody waits in a talk.</summary>
public enum TalkWaitSequenceId
{
    Call = 0,
    Happy = 1,
    Shy = 2,
    Wait = 3,
}

/// <summary>It takes part in a talk on the field, and waits for its turn there.</summary>
public sealed class StateTalk : MewkinStateBase<MewkinBase>, IRequireParameter<StateTalk.Param>
{
    public sealed class Param
    {
        /// <summary>Any of them, if there is no such one.</summary>
        public TalkWaitSequenceId SequenceIndex;

        /// <summary>The lesson that it goes back to.</summary>
        public StateTutorial.Param? TutorialParam;
    }

    CharaResourceHolder.SequenceSet? sequenceSet;

    public Param? Parameter { get; set; }

    public override void Start()
    {
        if (Owner.IsRandomAction)
        {
            Owner.TappedWhileRandomAction();
            return;
        }
        Owner.Pause();
        sequenceSet = Choose(
            ServiceLocator<ICharaManager>.Instance?.Resource?.SequenceTalkWaitSet ?? [], (int)(Parameter?.SequenceIndex ?? 0));
        if (sequenceSet?.LoopSequence is not { } loop || Owner.Director is not { } director)
            return;
        director.Prepare(loop, false);
        if (sequenceSet.StartSequence is { } start)
        {
            director.Prepare(start, false);
            Owner.StartAndLoopSequence(start, loop, null);
        }
        else
            director.Play(loop, PlayerMode.Loop);
    }

    static CharaResourceHolder.SequenceSet? Choose(CharaResourceHolder.SequenceSet[] sets, int index)
        => sets is [] ? null : sets[index >= 0 && index < sets.Length ? index : GlobalRandom.Range(0, sets.Length)];

    /// <summary>Comes to rest before the talk is over.</summary>
    public void EndWaitAnimation(Action? onComplete)
    {
        if (sequenceSet?.EndSequence is { } end && Owner.Director is { } director)
        {
            EndWaitAnimationImpl(director, end, onComplete).Forget();
            return;
        }
        if (sequenceSet is not null)
            Owner.Director?.Stop();
        onComplete?.Invoke();
    }

    /// <summary>The end begins where the waiting has come to.</summary>
    async Task EndWaitAnimationImpl(Director director, Sequence end, Action? onComplete)
    {
        var time = director.Time;
        Owner.StopSequence();
        director.Prepare(end, false);
        director.Play(end);
        director.Time = time;
        await Wait.Until(() => !director.IsAlive() || !director.IsPlaying);
        onComplete?.Invoke();
    }

    public override void Finish()
    {
        Owner.StopSequence();
        Owner.Resume();
    }
}

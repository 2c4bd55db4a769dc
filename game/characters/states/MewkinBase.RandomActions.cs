using Mewkin2.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

// Small performances, one upon another over whatever behaviour the state runs.
public abstract partial class MewkinBase
{
    readonly AIPlace fancies = new();

    // Made once: somebody has a fancy all the time.
    readonly Func<CancellationToken, FrameTask> playCommon;
    readonly Action<Exception> failRandomAction;
    readonly Action endLastSequence, changeSeries;

    readonly RandomActionData?[] alone = new RandomActionData?[1];
    readonly Stack<CancellationTokenSource> cancellations = new(2);
    readonly List<CancellationTokenSource> lent = new(4);

    RandomActionData? currentRandomActionData;
    AIRunner.IEvaluatorHandler? randomActionHandler;
    CancellationTokenSource? randomCancellation;
    Action? randomActionOnComplete;
    int performances;

    protected MewkinBase()
    {
        playCommon = token => PlayAlone(DrawCommonAction(), token);
        failRandomAction = FailRandomAction;
        endLastSequence = OnEndLastRandomActionSequence;
        changeSeries = OnChangedUniqueActionSeries;
        Words = new UITextBalloon.Data(this, "", null);
    }

    public bool IsRandomAction => currentRandomActionData is not null;
    public RandomActionData? CurrentRandomActionData => currentRandomActionData;
    public string CurrentRandomActionType => currentRandomActionData?.ActionName ?? "";

    /// <summary>It is free, and has nothing of its own in mind.</summary>
    [Vorneth.BT.ScriptCallable] public bool HasTime() => IsFree && !IsRandomAction;

    /// <summary>Does something that everybody does now and then.</summary>
    /// <param name="uniqueActionProbability">For those who have clothes with an action of their own.</param>
    /// <param name="personalityActionProbability">For those with a personality.</param>
    public virtual void StartRandomAction(float uniqueActionProbability, float personalityActionProbability, Action? onComplete)
        => BeginCommonRandomAction(onComplete);

    protected void BeginCommonRandomAction(Action? onComplete) => BeginRandomAction(onComplete, playCommon);

    /// <summary>While one is on, another one is over at once.</summary>
    protected void BeginRandomAction(Action? onComplete, Func<CancellationToken, FrameTask> play)
    {
        if (IsRandomAction || randomCancellation is not null)
        {
            onComplete?.Invoke();
            return;
        }
        randomActionOnComplete = onComplete;
        randomCancellation = TakeCancellation();
        PlayGuarded(play, randomCancellation, failRandomAction).Forget();
    }

    /// <summary>One that fails is over, and leaves nothing behind.</summary>
    void FailRandomAction(Exception error)
    {
        Faults.Report(error, this, CurrentRandomActionType);
        EndRandomAction();
    }

    /// <summary>It is cancelled with the Mewkin at the latest. The first one is there from the beginning.</summary>
    internal CancellationTokenSource TakeCancellation()
    {
        var taken = cancellations.TryPop(out var unused) ? unused : new CancellationTokenSource();
        lent.Add(taken);
        if (IsGone)
            taken.Cancel();
        return taken;
    }

    /// <summary>It leaves, or is no more.</summary>
    void CancelAll()
    {
        foreach (var cancellation in lent.ToArray())
            cancellation.Cancel();
    }

    /// <summary>Takes the source back once the play is over. Whoever cancels it cleans up; a failure is handed on.</summary>
    internal async FrameTask PlayGuarded(
        Func<CancellationToken, FrameTask> play, CancellationTokenSource cancellation, Action<Exception> fail)
    {
        var token = cancellation.Token;
        try
        {
            await play(token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
        }
        catch (Exception error)
        {
            fail(error);
        }
        TakeBack(cancellation);
    }

    /// <summary>For the next time, unless it was cancelled.</summary>
    internal void TakeBack(CancellationTokenSource cancellation)
    {
        lent.Remove(cancellation);
        if (cancellation.TryReset())
            cancellations.Push(cancellation);
        else
            cancellation.Dispose();
    }

    public async Task<RandomActionData?> PlayCommonRandomAction(CancellationToken token)
    {
        var action = DrawCommonAction();
        await PlayRandomActionData([action], null, token);
        return action;
    }

    static RandomActionData? DrawCommonAction()
        => ServiceLocator<ICharaManager>.Instance?.Resource is { RandomActionCount: > 0 } resource ? resource.GetRandomActionData() : null;

    async FrameTask PlayAlone(RandomActionData? action, CancellationToken token)
    {
        alone[0] = action;
        await PlayRandomActionData(alone, null, token);
        EndRandomAction(token);
    }

    /// <summary>
    /// Plays them in order, each with a blackboard of its own. Whoever cancels it
    /// cleans up; it returns then, without a failure.
    /// </summary>
    /// <param name="prepare">May add to a blackboard, or put another one in its place.</param>
    public async FrameTask PlayRandomActionData(
        IReadOnlyList<RandomActionData?>? actions, Func<Blackboard, Blackboard>? prepare, CancellationToken token)
    {
        if (!CanPlay(actions))
            return;
        MoveControl.MoveStop(false);
        var isAutoRun = AIRunner.IsAutoRun;
        AIRunner.IsAutoRun = false;
        var series = -1;
        try
        {
            for (var i = 0; i < actions.Count; i++)
            {
                fancies.Clear();
                var blackboard = fancies.Blackboard;
                blackboard.Set<CharaBase>(BlackboardKey.Self, this);
                blackboard.Set(BlackboardKey.UniqueClothesStart, i == 0);
                blackboard.Set(BlackboardKey.UniqueClothesEnd, i == actions.Count - 1);
                currentRandomActionData = actions[i]!;
                SetupRandomActionHoldObject(currentRandomActionData);
                if (currentRandomActionData is UniqueClothesActionData { SeriesId: var next } && next != series)
                {
                    AfterSequence(changeSeries);
                    series = next;
                }
                if (Director is CharaDirector { IsPlaying: true } director)
                    director.AddListnerOnEndSequence(endLastSequence);
                blackboard = prepare?.Invoke(blackboard) ?? blackboard;
                var performance = ++performances;
                await Perform(currentRandomActionData.MainAI!, blackboard, performance, token);
                if (token.IsCancellationRequested || performance != performances)
                    return;
                // Who was brought to an end by a tap begins nothing else.
                if (blackboard.Get<bool>(BlackboardKey.IsTapped))
                    break;
            }
        }
        finally
        {
            if (AIRunner.IsAlive())
                AIRunner.IsAutoRun = isAutoRun;
        }
        ResetRandomAction();
    }

    static bool CanPlay([NotNullWhen(true)] IReadOnlyList<RandomActionData?>? actions)
    {
        for (var i = 0; i < actions?.Count; i++)
            if (actions[i] is not { IsGone: false, MainAI: not null })
                return false;
        return actions is { Count: > 0 };
    }

    /// <summary>Runs the behaviour to its end; one that ends at once takes no frame.</summary>
    async FrameTask Perform(CharaActionStateMachine behaviour, Blackboard blackboard, int performance, CancellationToken token)
    {
        var handler = randomActionHandler = blackboard == fancies.Blackboard
            ? fancies.Push(AIRunner, behaviour)
            : AIRunner.Push(behaviour, blackboard);
        PrepareSequences(handler.Context, behaviour);
        while (!AIRunner.Tick())
        {
            // A failure has ended it already, within the tick.
            if (!token.IsCancellationRequested && performance == performances)
                await Wait.NextFrame();
            // Whoever has called it away may have begun another one.
            if (token.IsCancellationRequested || performance != performances)
                return;
        }
        AIRunner.Pop(handler);
    }

    void AfterSequence(Action step)
    {
        if (Director is CharaDirector { IsPlaying: true } director)
            director.AddListnerOnEndSequence(step);
        else
            step();
    }

    /// <summary>Other clothes, other things in hand.</summary>
    void OnChangedUniqueActionSeries()
    {
        if (IsRandomAction)
            RestoreAllHoldingObject(byPause: false);
    }

    void OnEndLastRandomActionSequence()
    {
        if (IsRandomWalk)
            StopRandomWalk();
    }

    public void ForceEndRandomAction()
    {
        if (!IsRandomAction && randomCancellation is null)
            return;
        MoveControl.MoveStop(false);
        StopSequence();
        PlayAnimation(ASH_Idle, 0f, false);
        if (AIRunner.Pop(randomActionHandler))
        {
            performances++;
            ResetStateSituation();
            ResetAnimatorController();
        }
        else
        {
            // It has yet to begin, and waits for something.
            randomCancellation?.Cancel();
        }
        EndRandomAction();
    }

    /// <summary>The behaviour reacts to it as it likes.</summary>
    public void TappedWhileRandomAction()
    {
        if (IsRandomAction)
            randomActionHandler?.Blackboard.Set(BlackboardKey.IsTapped, true);
        else
            ResetRandomAction();
    }

    /// <summary>After a play, unless it was called away and does something else by now.</summary>
    protected void EndRandomAction(CancellationToken token)
    {
        if (!token.IsCancellationRequested && (randomCancellation is null ? !IsRandomAction : randomCancellation.Token == token))
            EndRandomAction();
    }

    void EndRandomAction()
    {
        ResetRandomAction();
        var onComplete = randomActionOnComplete;
        randomActionOnComplete = null;
        onComplete?.Invoke();
    }

    void ResetRandomAction()
    {
        randomCancellation = null;
        currentRandomActionData?.CleanParticleEffect();
        CleanPrevRandomActionHoldObjects();
        (currentRandomActionData, randomActionHandler) = (null, null);
    }
}

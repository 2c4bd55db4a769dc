using Mewkin2.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Small performances of a Mewkin, one upon another over whatever behaviour its state runs.</summary>
sealed class RandomActions
{
    readonly MewkinBase mewkin;
    readonly AIPlace fancies = new();

    // Made once: somebody has a fancy all the time.
    readonly Func<CancellationToken, FrameTask> playCommon;
    readonly Action<Exception> failRandomAction;
    readonly Action endLastSequence, changeSeries;

    readonly RandomActionData?[] alone = new RandomActionData?[1];

    /// <summary>What it takes up for a performance. The things come and go with it.</summary>
    readonly Dictionary<string, HoldObjectGroup> randomActionHoldObjectGroups = new(4);

    AIRunner.IEvaluatorHandler? randomActionHandler;
    CancellationTokenSource? randomCancellation;
    Action? randomActionOnComplete;
    int performances;

    /// <summary>Whether its behaviours lived by themselves before; null while nothing is performed.</summary>
    bool? wasAutoRun;

    public RandomActions(MewkinBase mewkin)
    {
        this.mewkin = mewkin;
        playCommon = token => PlayAlone(DrawCommonAction(), token);
        failRandomAction = FailRandomAction;
        endLastSequence = OnEndLastRandomActionSequence;
        changeSeries = OnChangedUniqueActionSeries;
    }

    public RandomActionData? Current { get; private set; }

    bool IsOn => Current is not null;

    public void BeginCommon(Action? onComplete) => Begin(onComplete, playCommon);

    /// <summary>While one is on, another one is over at once.</summary>
    public void Begin(Action? onComplete, Func<CancellationToken, FrameTask> play)
    {
        if (IsOn || randomCancellation is not null)
        {
            onComplete?.Invoke();
            return;
        }
        randomActionOnComplete = onComplete;
        randomCancellation = mewkin.Cancellations.Take();
        mewkin.Cancellations.PlayGuarded(play, randomCancellation, failRandomAction).Forget();
    }

    /// <summary>One that fails is over, and leaves nothing behind.</summary>
    void FailRandomAction(Exception error)
    {
        Faults.Report(error, mewkin, mewkin.CurrentRandomActionType);
        End();
    }

    public async Task<RandomActionData?> PlayCommon(CancellationToken token)
    {
        var action = DrawCommonAction();
        await Play([action], null, token);
        return action;
    }

    static RandomActionData? DrawCommonAction()
        => ServiceLocator<ICharaManager>.Instance?.Resource is { RandomActionCount: > 0 } resource ? resource.GetRandomActionData() : null;

    async FrameTask PlayAlone(RandomActionData? action, CancellationToken token)
    {
        alone[0] = action;
        await Play(alone, null, token);
        End(token);
    }

    /// <summary>
    /// Plays them in order, each with a blackboard of its own. Whoever cancels it
    /// cleans up; it returns then, without a failure.
    /// </summary>
    /// <param name="prepare">May add to a blackboard, or put another one in its place.</param>
    public async FrameTask Play(
        IReadOnlyList<RandomActionData?>? actions, Func<Blackboard, Blackboard>? prepare, CancellationToken token)
    {
        if (!CanPlay(actions))
            return;
        var runner = mewkin.AIRunner;
        mewkin.MoveControl.MoveStop(false);
        wasAutoRun ??= runner.IsAutoRun;
        runner.IsAutoRun = false;
        var series = -1;
        for (var i = 0; i < actions.Count; i++)
        {
            fancies.Clear();
            var blackboard = fancies.Blackboard;
            blackboard.Set<CharaBase>(BlackboardKey.Self, mewkin);
            blackboard.Set(BlackboardKey.UniqueClothesStart, i == 0);
            blackboard.Set(BlackboardKey.UniqueClothesEnd, i == actions.Count - 1);
            Current = actions[i]!;
            SetupRandomActionHoldObject(Current);
            if (Current is UniqueClothesActionData { SeriesId: var next } && next != series)
            {
                AfterSequence(changeSeries);
                series = next;
            }
            if (mewkin.Director is CharaDirector { IsPlaying: true } director)
                director.AddListnerOnEndSequence(endLastSequence);
            blackboard = prepare?.Invoke(blackboard) ?? blackboard;
            var performance = ++performances;
            await Perform(Current.MainAI!, blackboard, performance, token);
            if (token.IsCancellationRequested || performance != performances)
                return;
            // Who was brought to an end by a tap begins nothing else.
            if (blackboard.Get<bool>(BlackboardKey.IsTapped))
                break;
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
        var runner = mewkin.AIRunner;
        var handler = randomActionHandler = blackboard == fancies.Blackboard
            ? fancies.Push(runner, behaviour)
            : runner.Push(behaviour, blackboard);
        mewkin.PrepareSequences(handler.Context, behaviour);
        while (!runner.Tick())
        {
            // A failure has ended it already, within the tick.
            if (!token.IsCancellationRequested && performance == performances)
                await Wait.NextFrame();
            // Whoever has called it away may have begun another one.
            if (token.IsCancellationRequested || performance != performances)
                return;
        }
        runner.Pop(handler);
    }

    void AfterSequence(Action step)
    {
        if (mewkin.Director is CharaDirector { IsPlaying: true } director)
            director.AddListnerOnEndSequence(step);
        else
            step();
    }

    /// <summary>Other clothes, other things in hand.</summary>
    void OnChangedUniqueActionSeries()
    {
        if (IsOn)
            mewkin.RestoreAllHoldingObject(byPause: false);
    }

    void OnEndLastRandomActionSequence()
    {
        if (mewkin.IsRandomWalk)
            mewkin.StopRandomWalk();
    }

    public void ForceEnd()
    {
        if (!IsOn && randomCancellation is null)
            return;
        mewkin.MoveControl.MoveStop(false);
        mewkin.StopSequence();
        mewkin.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
        if (mewkin.AIRunner.Pop(randomActionHandler))
        {
            performances++;
            mewkin.ResetStateSituation();
            mewkin.ResetAnimatorController();
        }
        else
        {
            // It has yet to begin, and waits for something.
            randomCancellation?.Cancel();
        }
        End();
    }

    /// <summary>The one that is on lives by this behaviour.</summary>
    public bool IsPlayedBy(AIRunner.IEvaluatorHandler behaviour) => behaviour == randomActionHandler;

    public void TakeTap()
    {
        if (IsOn)
            randomActionHandler?.Blackboard.Set(BlackboardKey.IsTapped, true);
        else
            ResetRandomAction();
    }

    /// <summary>After a play, unless it was called away and does something else by now.</summary>
    public void End(CancellationToken token)
    {
        if (!token.IsCancellationRequested && (randomCancellation is null ? !IsOn : randomCancellation.Token == token))
            End();
    }

    void End()
    {
        ResetRandomAction();
        var onComplete = randomActionOnComplete;
        randomActionOnComplete = null;
        onComplete?.Invoke();
    }

    void ResetRandomAction()
    {
        randomCancellation = null;
        Current?.CleanParticleEffect();
        PutThingsAway();
        (Current, randomActionHandler) = (null, null);
        // Not later: whoever has called it away may have something else live by itself at once.
        if (wasAutoRun is { } before && mewkin.AIRunner.IsAlive())
            mewkin.AIRunner.IsAutoRun = before;
        wasAutoRun = null;
    }

    /// <summary>What its behaviours knew.</summary>
    public void Forget() => fancies.Clear();

    void SetupRandomActionHoldObject(RandomActionData action)
    {
        foreach (var template in action.HoldObjectGroups)
        {
            if (randomActionHoldObjectGroups.ContainsKey(template.Label))
                continue;
            randomActionHoldObjectGroups.Add(template.Label, MewkinBase.Field!.TakeThings(template, mewkin.CachedTransform));
        }
    }

    public void PutThingsAway()
    {
        foreach (var (_, group) in randomActionHoldObjectGroups)
        {
            // Also what has changed paws meanwhile.
            group.RestoreHoldObjectAll();
            MewkinBase.Field?.PutAway(group);
        }
        randomActionHoldObjectGroups.Clear();
    }

    public HoldObject? FindThing(string label, string key)
        => randomActionHoldObjectGroups.TryGetValue(label, out var group) ? group.GetHoldObject(key) : null;
}

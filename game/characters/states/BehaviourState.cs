using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// A state that an AI carries. Whatever it began ends with it: the AI, and everything that waits for <see cref="Ended"/>.
/// </summary>
public abstract class BehaviourState<TMewkin> : MewkinStateBase<TMewkin> where TMewkin : MewkinBase
{
    readonly AIPlace place = new();
    CancellationTokenSource? life;
    bool isOn, isEndAwaited;
    int waiting;

    /// <summary>What its AI and this code tell each other. It can still be read when the state is over, until it begins again.</summary>
    protected Blackboard Blackboard => place.Blackboard;

    protected AIRunner.IEvaluatorHandler? Behaviour { get; private set; }

    protected CancellationToken Ended
    {
        get
        {
            isEndAwaited = true;
            return Life;
        }
    }

    CancellationToken Life
    {
        get
        {
            if (!isOn)
                return new CancellationToken(canceled: true);
            if (life is not { IsCancellationRequested: false })
                life = Owner.Cancellations.Take();
            return life.Token;
        }
    }

    public sealed override void Start()
    {
        isOn = true;
        place.Clear();
        Blackboard.Set<CharaBase>(BlackboardKey.Self, Owner);
        OnBegin();
    }

    public sealed override void Finish()
    {
        isOn = false;
        EndLife();
        try
        {
            OnEnd();
        }
        finally
        {
            Live(null);
            TerminateAI();
        }
    }

    void EndLife()
    {
        if (life is null)
            return;
        if (isEndAwaited || waiting > 0)
            life.Cancel();
        Owner.Cancellations.TakeBack(life);
        (life, isEndAwaited) = (null, false);
    }

    protected abstract void OnBegin();

    /// <summary>The AI is still there; what waited for the end has heard of it.</summary>
    protected abstract void OnEnd();

    /// <summary>Lives by this AI from now on, in place of the one before; by none, if it is null.</summary>
    protected void Live(IRootAI? ai, float interval = 0f, bool randomizeInterval = false)
    {
        Runner.Pop(Behaviour);
        Behaviour = ai is null ? null : place.Push(Runner, ai, interval, randomizeInterval);
    }

    /// <summary>Runs the steps for as long as the state lasts.</summary>
    protected async FrameTask While(Func<CancellationToken, FrameTask> steps)
    {
        var ended = Life;
        waiting++;
        try
        {
            await steps(ended);
        }
        catch (OperationCanceledException) when (ended.IsCancellationRequested)
        {
            // It does something else now.
        }
        finally
        {
            waiting--;
        }
    }
}

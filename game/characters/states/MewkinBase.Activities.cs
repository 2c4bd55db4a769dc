namespace Mewkin2;

// How others put it into a state, or get it out of one.
public abstract partial class MewkinBase : IWaitingMewkin
{
    const string BlackboardKey_MoveImmediate = "MoveImmediate";

    // Nobody shops, works in the store or takes part in lessons before those features exist.
    public bool IsShopping => false;
    public bool IsStateTutorial => false;
    public bool IsStateStore => false;
    public bool IsCommunication => false;

    /// <summary>It has a place in a waiting line.</summary>
    public bool IsExistLocator => false;

    public void ForceEndShopping() { }

    public bool IsPlayingDecoParts => IsState<StatePlayDeco>();

    /// <returns>False when it has something else to do.</returns>
    public bool StartPlayDecoParts(StatePlayDeco.Param param)
    {
        if (IsFree)
            Dispatch(Event.ToPlayDecoParts, param);
        return IsPlayingDecoParts;
    }

    public void ForceEndPlayDecoParts() => (CurrentState as StatePlayDeco)?.Abort();

    public ObjectBase? WaitsFor => StateFree?.WaitPointInfo.Object;

    /// <summary>Leaves whatever it does.</summary>
    public void ForceFree()
    {
        StopWaitingToBeFree();
        ForceEndRandomAction();
        if (!IsState<StateFree>())
            Dispatch(Event.ToFree);
    }

    /// <summary>Sends the event as soon as the Mewkin is free. A later call takes the place of one that still waits.</summary>
    public void WaitFreeDispatch(Event message, object? argument)
    {
        StopWaitingToBeFree();
        waitingToBeFree = this.CallWaitForUntil(new WaitUntil(IsState<StateFree>), () =>
        {
            waitingToBeFree = null;
            Dispatch(message, argument);
        });
    }

    protected void StopWaitingToBeFree()
    {
        StopRoutine(waitingToBeFree);
        waitingToBeFree = null;
    }

    /// <summary>Null when it has something else to do, or when the newcomer has landed already.</summary>
    public StateWelcome? StartWelcome(MewkinBase newcomer, Vector3 goalPosition)
    {
        if (!IsFree || !newcomer.IsStateJoin)
            return null;
        Dispatch(Event.ToWelcome, new StateWelcome.Param { JoinMewkin = newcomer, GoalPosition = goalPosition });
        return CurrentState as StateWelcome;
    }

    public void ForceEndWelcome() => (CurrentState as StateWelcome)?.ForceEnd();
    public void ForceEndJoin() => (CurrentState as StateJoin)?.ForceEnd();

    /// <summary>Something big is coming: all its behaviours let it step aside at once.</summary>
    public void HitOtherObject(SceneObject other)
    {
        foreach (var handler in AIRunner.StackedHandler)
            handler.Blackboard.Set(BlackboardKey_MoveImmediate, true);
    }
}

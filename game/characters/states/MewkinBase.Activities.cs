namespace Mewkin2;

// How others put it into a state, or get it out of one.
public abstract partial class MewkinBase : IWaitingMewkin
{
    const string BlackboardKey_MoveImmediate = "MoveImmediate";

    /// <summary>How fast it runs when it is in a hurry.</summary>
    public const float DashSpeed = 2f;

    /// <summary>The queues in which it stands, at a shop's counter and outside.</summary>
    public ILocatorControl? joinedLineControl, joinedOutLineControl;

    /// <summary>What it rides on; the vehicle sets it.</summary>
    public ObjectBase? RidingVehicle { get; set; }

    public bool IsShopping => IsBusy(Event.ToShopping);
    public bool IsStateTutorial => IsBusy(Event.ToTutorial);
    public bool IsStateStore => IsBusy(Event.ToStore);
    public bool IsCommunication => IsBusy(Event.ToCommunication);

    /// <summary>It has a place in a queue.</summary>
    public bool IsExistLocator => joinedLineControl is not null || joinedOutLineControl is not null;

    /// <summary>Everybody moves up.</summary>
    public void LeaveAllLineControl()
    {
        var (outside, line) = (joinedOutLineControl, joinedLineControl);
        joinedOutLineControl = joinedLineControl = null;
        outside?.EndService(this);
        line?.EndService(this);
        outside?.Leave(this);
        line?.Leave(this);
    }

    /// <summary>Leaves everything for a trip with the ship; on a trip already, it goes on.</summary>
    public void StartShipping(StateTrip.Param param) => StartTrip(Event.ToShipping, param);

    /// <summary>The same with friends.</summary>
    public void StartExpedition(StateTrip.Param param) => StartTrip(Event.ToExpedition, param);

    void StartTrip(Event way, StateTrip.Param param)
    {
        if (IsBusy(way) && CurrentState is StateTrip { IsOver: false })
            return;
        ForceFree();
        Dispatch(way, param);
    }

    public void EndShipping()
    {
        if (IsState<StateShipping>())
            Dispatch(Event.ToFree);
    }

    public void EndExpedition() => (CurrentState as StateExpedition)?.Dissolution();

    public virtual void Pause() { }
    public virtual void Resume() { }

    /// <summary>It comes back into sight, unless the field is kept clear for something else.</summary>
    public void ShowOnField()
    {
        if (!IsShow && ServiceLocator<ICharaManager>.Instance is not { ShowMode: false })
            Show();
    }

    public bool IsPlayingDecoParts => IsState<StatePlayDeco>();
    public DecoControl? PlayingDeco => StatePlayDeco?.Deco;

    /// <summary>There it finds something for the player.</summary>
    public bool IsPlayingDecoBonus => StatePlayDeco is { IsExistDecoReward: true };

    /// <returns>False when it has something else to do.</returns>
    public bool StartPlayDecoParts(StatePlayDeco.Param param)
    {
        if (!IsFree)
            return false;
        Dispatch(Event.ToPlayDecoParts, param);
        return IsPlayingDecoParts;
    }

    public void ForceEndPlayDecoParts() => StatePlayDeco?.ForceEnd();

    /// <summary>Those who play with it stop as well.</summary>
    public void ForceAllMewkinEndPlayDecoParts() => StatePlayDeco?.Playable.ReleaseAllPlayingMewkin();

    /// <summary>Where it has room, or where somebody else makes room for it.</summary>
    internal MovePoint? FindPointNear()
    {
        var path = FieldManager.I.Path;
        if (path.GetNearPointFor(this, CachedTransform.Position) is { } free)
            return free;
        var point = path.GetNearWalkablePoint(CachedTransform.Position, false, 0f);
        SendAway(point);
        return point;
    }

    /// <summary>
    /// Whoever idles where this one has to go is somewhere else at once, and begins anew
    /// there. Others, such as those in a talk, find another place when they have time.
    /// </summary>
    public void SendAway(MovePoint? point)
    {
        if (point?.Chara is not CharaBase other || other == this)
            return;
        if (other is MewkinBase { IsUpdate: true, StopFreeAction: false, StateFree: { } free } and not UniqueNPC { isFreeAction: false }
            && !other.MoveControl.IsPassing(point)
            && FieldManager.I.Path.GetRandomFreePoint() is { } aside)
        {
            ((MewkinBase)other).ForceEndRandomAction();
            free.StartOver(pause: 0f);
            other.MoveControl.Warp(aside, true, false);
        }
        if (point.IsOn(other))
            point.Release();
    }

    public ObjectBase? WaitsFor => StateFree?.WaitPointInfo.Object;

    /// <summary>Leaves whatever it does; those who play with it stop too.</summary>
    public void ForceFree()
    {
        DropEverything();
        if (!IsState<StateFree>())
            Dispatch(Event.ToFree);
    }

    void DropEverything()
    {
        StopWaitingToBeFree();
        LeaveAllLineControl();
        ForceAllMewkinEndPlayDecoParts();
        ForceEndRandomAction();
    }

    /// <summary>Sends the event as soon as the Mewkin is free. A later call takes the place of one that still waits.</summary>
    public void WaitFreeDispatch(Event message, object? argument)
    {
        StopWaitingToBeFree();
        if (IsState<StateFree>())
            Dispatch(message, argument);
        else
            DispatchLater(message, argument);
    }

    void DispatchLater(Event message, object? argument)
        => waitingToBeFree = this.CallWaitForUntil(new WaitUntil(IsState<StateFree>), () =>
        {
            waitingToBeFree = null;
            Dispatch(message, argument);
        });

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
        // It may not have been set up yet.
        if (!AIRunner.IsAlive())
            return;
        AIRunner.SetForAll(BlackboardKey.Passer, other.Transform);
        AIRunner.SetForAll(BlackboardKey_MoveImmediate, true);
    }
}

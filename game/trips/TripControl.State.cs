namespace Mewkin2;

// How far the trip is: what the record says, and what the clock makes of it.
public abstract partial class TripControl
{
    const string BlackboardKey_StartExpedition = "StartExpedition",
        BlackboardKey_SkipReturn = "SkipReturn",
        BlackboardKey_RemainingTime = "RemainingTime",
        BlackboardKey_StartResult = "StartResult";

    bool isSetupState;

    /// <summary>The scripts of the place know its state by this key.</summary>
    protected abstract string BlackboardKey_State { get; }

    /// <summary>Who went, by the player's record; none without a trip.</summary>
    protected abstract string[]? TravellerIds { get; }

    /// <summary>When everybody is back, and when the next trip may begin.</summary>
    protected abstract DateTime? FinishAt { get; }
    protected abstract DateTime? RestedAt { get; }

    /// <summary>Seconds that the trip takes, and the rest after it.</summary>
    public abstract int TripTime { get; }
    protected abstract int RestTime { get; }

    /// <summary>Nothing waits for the player.</summary>
    protected abstract bool IsReceivedReward { get; }

    [field: NotSaved] public ITripBase.TripState Trip { get; private set; }
    ITripBase.TripState ITripBase.State => Trip;

    /// <summary>Also raised when the state has been worked out for the first time.</summary>
    public event Action<ITripBase.TripState>? OnChangeTrip;

    public int LeftTimeSecond => SecondsUntil(FinishAt);
    public int LeftCoolTimeSecond => SecondsUntil(RestedAt);
    public float ProgressRate => RateOf(LeftTimeSecond, TripTime);
    public float CoolTimeProgressRate => RateOf(LeftCoolTimeSecond, RestTime);

    static int SecondsUntil(DateTime? date)
        => date is { } end ? (int)MathF.Ceiling((float)ServerDataManager.I.Time.GetRemainingTime(end).TotalSeconds) : 0;
    static float RateOf(int left, int whole) => left < 0 || whole <= 0 ? 1f : 1f - Math.Min((float)left / whole, 1f);

    /// <summary>Once the area's Mewkins are there.</summary>
    public void SetupState()
    {
        if (TravellerIds is { } ids)
        {
            Travellers =
            [
                .. ids.Select(static id => ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(id)).OfType<PlayerMewkin>(),
            ];
            StartTravellers();
            var now = ServerDataManager.I.Time.Now;
            Trip = now <= FinishAt
                ? ITripBase.TripState.Running
                : !IsReceivedReward
                ? ITripBase.TripState.Result
                : now <= RestedAt ? ITripBase.TripState.CoolTime : ITripBase.TripState.Preparation;
            if (Trip is ITripBase.TripState.Preparation or ITripBase.TripState.CoolTime)
                EndTravellers();
            if (Trip == ITripBase.TripState.Preparation)
                OnRested();
        }
        if (Trip == ITripBase.TripState.Running)
            vehicleObject.OrNull()?.StayAway();
        isSetupState = true;
        OnChangeTrip?.Invoke(Trip);
    }

    /// <summary>The last trip is history.</summary>
    protected virtual void OnRested() { }

    void UpdateState()
    {
        if (!isSetupState)
            return;
        Playable?.PublicBlackboard?.Set(BlackboardKey_State, (int)Trip);
        UpdateRunningTime();
    }

    public void UpdateRunningTime()
    {
        if (Trip == ITripBase.TripState.Running)
        {
            Playable?.PublicBlackboard?.Set(BlackboardKey_RemainingTime, LeftTimeSecond);
            if (LeftTimeSecond > 0)
                return;
            Playable?.PublicBlackboard?.Set(BlackboardKey_StartExpedition, false);
            ChangeTrip(ITripBase.TripState.Result);
        }
        else if (Trip == ITripBase.TripState.CoolTime && LeftCoolTimeSecond <= 0)
            ChangeTrip(ITripBase.TripState.Preparation);
    }

    void ChangeTrip(ITripBase.TripState next)
    {
        if (next == Trip)
            return;
        if (Trip == ITripBase.TripState.Result)
        {
            EndTravellers();
            Travellers = [];
        }
        if (next == ITripBase.TripState.Preparation)
            OnRested();
        Trip = next;
        OnChangeTrip?.Invoke(next);
    }

    /// <summary>The server has let them go.</summary>
    protected void StartTrip()
    {
        if (Playable?.PublicBlackboard is { } shared)
        {
            shared.Set(BlackboardKey_StartExpedition, true);
            // A hurried trip says nothing about the next one.
            shared.Set(BlackboardKey_SkipReturn, false);
        }
        ChangeTrip(ITripBase.TripState.Running);
    }

    /// <summary>The player has paid to have them back now.</summary>
    /// <param name="isSkipReturnAnimation">They are there at once.</param>
    protected void SkipTrip(bool isSkipReturnAnimation) => Playable?.PublicBlackboard?.Set(BlackboardKey_SkipReturn, isSkipReturnAnimation);

    /// <summary>The player has everything.</summary>
    public void FinishResult()
    {
        ChangeTrip(LeftCoolTimeSecond > 0 ? ITripBase.TripState.CoolTime : ITripBase.TripState.Preparation);
        Playable?.PublicBlackboard?.Set(BlackboardKey_StartResult, false);
    }
}

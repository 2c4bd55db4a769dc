using Mewkin2.Net;

namespace Mewkin2;

// How far the trip is: what the record says, and what the clock makes of it.
public sealed partial class ShippingControl
{
    public enum ShippingState
    {
        Preparation = 0,
        Running = 1,

        /// <summary>The ship is back, and its cargo waits for the player.</summary>
        Result = 2,

        /// <summary>The next departure is not allowed yet.</summary>
        CoolTime = 3,
    }

    const string BlackboardKey_StartExpedition = "StartExpedition", BlackboardKey_SkipReturn = "SkipReturn", BlackboardKey_State = "state";

    bool isSetupState;

    public ShippingState State { get; private set; }
    ITripBase.TripState ITripBase.State => (ITripBase.TripState)State;

    /// <summary>Also raised when the state has been worked out for the first time.</summary>
    public event Action<ShippingState>? OnChangeState;

    public int LeftTimeSecond => UserShipping is { } trip ? SecondsUntil(trip.FinishAt) : 0;
    public int LeftCoolTimeSecond => UserShipping is { } trip ? SecondsUntil(trip.NextDepartureAt) : 0;
    public float ProgressRate => RateOf(LeftTimeSecond, UserShipping?.UseTime ?? 0);
    public float CoolTimeProgressRate => RateOf(LeftCoolTimeSecond, UserShipping?.ShippingDestination?.DepartureInterval ?? 0);

    static int SecondsUntil(DateTime date) => (int)MathF.Ceiling((float)ServerDataManager.I.Time.GetRemainingTime(date).TotalSeconds);
    static float RateOf(int left, int whole) => left < 0 || whole <= 0 ? 1f : 1f - Math.Min((float)left / whole, 1f);

    /// <summary>Once the area's Mewkins are there.</summary>
    public void SetupState()
    {
        if (UserShipping is { } trip)
        {
            AssignMewkin = trip.UserCharaIds is [var id, ..] ? ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(id) : null;
            StartShippingMewkinAI();
            State = LeftTimeSecond >= 0 && ServerDataManager.I.Time.Now <= trip.FinishAt ? ShippingState.Running
                : !trip.IsReceivedReward ? ShippingState.Result
                : ServerDataManager.I.Time.Now <= trip.NextDepartureAt ? ShippingState.CoolTime
                : ShippingState.Preparation;
            if (State == ShippingState.Preparation)
                EndShippingMewkinAI();
        }
        isSetupState = true;
        OnChangeState?.Invoke(State);
    }

    void UpdateState()
    {
        if (!isSetupState)
            return;
        Playable?.PublicBlackboard?.Set(BlackboardKey_State, (int)State);
        UpdateRunningTime();
    }

    public void UpdateRunningTime()
    {
        if (State == ShippingState.Running && LeftTimeSecond <= 0)
        {
            Playable?.PublicBlackboard?.Set(BlackboardKey_StartExpedition, false);
            ChangeState(ShippingState.Result);
        }
        else if (State == ShippingState.CoolTime && LeftCoolTimeSecond <= 0)
            ChangeState(ShippingState.Preparation);
    }

    public void ChangeState(ShippingState next)
    {
        if (next == State)
            return;
        if (State == ShippingState.Result)
        {
            EndShippingMewkinAI();
            AssignMewkin = null;
        }
        State = next;
        OnChangeState?.Invoke(next);
    }

    /// <summary>The server has let the ship go.</summary>
    public void StartShipping()
    {
        UserShipping = ServerDataManager.I.UserShipping.Get(Shipping!.ShippingId);
        if (Playable?.PublicBlackboard is { } shared)
        {
            shared.Set(BlackboardKey_StartExpedition, true);
            // A hurried trip says nothing about the next one.
            shared.Set(BlackboardKey_SkipReturn, false);
        }
        ChangeState(ShippingState.Running);
    }

    /// <summary>The player has paid to have the ship back now.</summary>
    public void SkipShipping(bool isSkipReturnAnimation)
    {
        UserShipping?.FinishAt = ServerDataManager.I.Time.Now;
        Playable?.PublicBlackboard?.Set(BlackboardKey_SkipReturn, isSkipReturnAnimation);
    }

    /// <summary>The player has everything.</summary>
    public void FinishResult() => ChangeState(LeftCoolTimeSecond > 0 ? ShippingState.CoolTime : ShippingState.Preparation);
}

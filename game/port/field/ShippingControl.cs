using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The port of an area. Its ship takes a Mewkin and some cargo to other islands, and is back after a while.</summary>
public sealed partial class ShippingControl : TripControl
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

    /// <summary>While a trip is prepared, and when its cargo is unloaded.</summary>
    public CameraControlProfileShippingView profileTopView = null!, profileResultView = null!;

    public override FacilityType Type => FacilityType.Shipping;
    [field: NotSaved] public UserShipping? UserShipping { get; private set; }
    [field: NotSaved] public Shipping? Shipping { get; private set; }

    public ShippingLevel? CurrentLevel => UserShipping?.ShippingLevel;
    public ShippingState State => (ShippingState)Trip;
    public override int MostTravellers => Shipping?.RequiredCharaCount ?? 1;

    /// <summary>The one who makes the trip.</summary>
    public PlayerMewkin? AssignMewkin => Travellers.FirstOrDefault().OrNull();

    protected override int NpcId => 15;
    protected override bool IsVanish => false;
    protected override FixedAreaFacilityType PlaceType => FixedAreaFacilityType.Shipping;
    protected override WorldSpaceUIType StatusIcon => WorldSpaceUIType.ShippingStatus;
    protected override string BlackboardKey_State => "state";
    protected override bool IsSceneOpen => GameManager.IsCurrentScene(typeof(ShippingScene), isContainBase: true);

    protected override string[]? TravellerIds => UserShipping is null ? null : UserShipping.UserCharaIds ?? [];
    protected override DateTime? FinishAt => UserShipping?.FinishAt;
    protected override DateTime? RestedAt => UserShipping?.NextDepartureAt;
    public override int TripTime => UserShipping?.UseTime ?? 0;
    protected override int RestTime => UserShipping?.ShippingDestination?.DepartureInterval ?? 0;
    protected override bool IsReceivedReward => UserShipping is not { IsReceivedReward: false };

    protected override void TakeRecords(int id)
        => (UserShipping, Shipping) = (ServerDataManager.I.UserShipping.Get(id), ServerDataManager.I.Shipping.Get(id));
    protected override void OpenScene() => GameManager.StartShipping(this);
    protected override void Send(MewkinBase mewkin, StateTrip.Param param) => mewkin.StartShipping(param);
    protected override void Release(MewkinBase mewkin) => mewkin.EndShipping();

    /// <summary>The server has let the ship go.</summary>
    public void StartShipping()
    {
        UserShipping = ServerDataManager.I.UserShipping.Get(Shipping!.ShippingId);
        StartTrip();
    }

    /// <summary>The player has paid to have the ship back now.</summary>
    public void SkipShipping(bool isSkipReturnAnimation)
    {
        UserShipping?.FinishAt = ServerDataManager.I.Time.Now;
        SkipTrip(isSkipReturnAnimation);
    }

    public override void OnOpenRunningInfo()
    {
        if (State == ShippingState.Running)
            GameUI.I.Stacker.Push<UIShippingTimeSaving>(UIShippingTimeSaving.AssetPath, new UIShippingTimeSaving.Param
            {
                isForegroundTopUI = true, ShippingControl = this,
            });
    }
}

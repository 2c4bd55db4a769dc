using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>From here friends set out together, and come back with what they found.</summary>
public sealed class ExpeditionControl : TripControl
{
    public enum ExpeditionState
    {
        Preparation = 0,
        Running = 1,

        /// <summary>Everybody is back, and what they found waits for the player.</summary>
        Result = 2,

        /// <summary>They want to tell of it first.</summary>
        CoolTime = 3,
    }

    const string BlackboardKey_SelectedExpeditionId = "SelectedExpeditionId";

    /// <summary>While the trip is prepared, and when its finds are unpacked.</summary>
    public CameraControlProfileExpeditionView profileTopView = null!, profileResultView = null!;

    public ExpeditionMap? map;

    /// <summary>Here they go their own ways again.</summary>
    public Collider? dissolutionArea;

    List<MovePoint>? dissolutionAreaMovePoints;

    public override FacilityType Type => FacilityType.Expedition;
    [field: NotSaved] public UserExpeditionGroup? UserExpedition { get; private set; }
    [field: NotSaved] public ExpeditionGroup? ExpeditionGroup { get; private set; }

    public ExpeditionState State => (ExpeditionState)Trip;
    public List<PlayerMewkin> ExpeditionMewkins => Travellers;
    public int ExpeditionId => FixedAreaFacilityData?.AfterObjects[afterObjectIndex].AfterObjectId ?? 0;
    public int AssetPrefixId => int.TryParse(FixedAreaFacilityData?.BeforeAssetName, out var id) ? id : 0;
    public override int MostTravellers => ExpeditionGroup?.MaxCharaCount ?? 0;

    protected override int NpcId => 19;
    protected override FixedAreaFacilityType PlaceType => FixedAreaFacilityType.Expedition;
    protected override WorldSpaceUIType StatusIcon => WorldSpaceUIType.ExpeditionStatus;
    protected override string BlackboardKey_State => "State";
    protected override bool IsSceneOpen => GameManager.IsExpeditionUIScene;

    protected override string[]? TravellerIds => UserExpedition is null ? null : UserExpedition.UserCharaIds ?? [];
    protected override DateTime? FinishAt => UserExpedition?.FinishAt;
    protected override DateTime? RestedAt => UserExpedition?.CoolTimeFinishAt;
    public override int TripTime => UserExpedition?.Expedition?.Seconds ?? 0;
    protected override int RestTime => UserExpedition?.Expedition?.IntervalSeconds ?? 0;
    protected override bool IsReceivedReward => UserExpedition is not { IsReceivedReward: false };

    protected override void TakeRecords(int id)
    {
        (UserExpedition, ExpeditionGroup) = (ServerDataManager.I.UserExpedition.Get(), ServerDataManager.I.ExpeditionGroup.Get(id));
        map?.Unfold(UserExpedition?.Expedition);
    }

    protected override void OpenScene() => UIOpen.OpenExpedition();
    protected override void Send(MewkinBase mewkin, StateTrip.Param param) => mewkin.StartExpedition(param);
    protected override void Release(MewkinBase mewkin) => mewkin.EndExpedition();

    /// <summary>The record of a trip that is over says nothing any more.</summary>
    protected override void OnRested()
    {
        map?.Unfold(null);
        if (UserExpedition is null)
            return;
        ServerDataManager.I.UserExpedition.Remove();
        UserExpedition = null;
    }

    /// <summary>The server has let them go.</summary>
    public void StartExpedition()
    {
        UserExpedition = ServerDataManager.I.UserExpedition.Get();
        StartTrip();
    }

    /// <summary>The player has paid to have everybody back now, and rested.</summary>
    /// <param name="isSkipReturnAnimation">They are there at once.</param>
    public void SkipExpedition(bool isSkipReturnAnimation)
    {
        UserExpedition?.FinishAt = ServerDataManager.I.Time.Now.AddSeconds(-RestTime);
        SkipTrip(isSkipReturnAnimation);
    }

    /// <summary>The guide unfolds the right map.</summary>
    public void Select(Expedition? destination)
    {
        Playable?.PublicBlackboard?.Set(BlackboardKey_SelectedExpeditionId, destination?.ExpeditionId ?? 0);
        map?.Unfold(destination);
    }

    public override void OnOpenRunningInfo()
    {
        if (State == ExpeditionState.Running)
            GameUI.I.Stacker.Push<UIExpeditionTimeSaving>(UIExpeditionTimeSaving.AssetPath, new UIExpeditionTimeSaving.Param
            {
                ExpeditionControl = this, IsDialog = true, isForegroundTopUI = true,
            });
    }

    /// <summary>Some things can be found only so often. What counts by the day begins anew with the next one.</summary>
    public static bool CanGetMore(ExpeditionReward reward)
        => ServerDataManager.I.UserExpeditionReward.Get(reward.ExpeditionRewardId) is not { } found || reward.LimitationType switch
        {
            LimitationType.TotalCount => found.Count < reward.LimitationCount,
            LimitationType.CountPerDay => found.Count < reward.LimitationCount || ServerDataManager.I.Time.Now >= found.NextResetdAt,
            _ => true,
        };

    public IReadOnlyList<MovePoint> GetDissolutionMovePoints()
        => dissolutionArea.OrNull() is { } area && Path is { } path ? dissolutionAreaMovePoints ??= path.GetInColliderPath([area]) : [];

    protected override void OnEndViewMode()
    {
        base.OnEndViewMode();
        if (State == ExpeditionState.Preparation)
            Select(null);
    }
}

/// <summary>The balloon before somebody has mended it.</summary>
public sealed class ExpeditionBroken : FixedAreaFacilityPlaningBase
{
    public override FacilityType Type => FacilityType.Expedition;
}

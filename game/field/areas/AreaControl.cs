using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The root of one area's scene. It knows how the area is to be seen and heard, and owns and ticks what stands there:
/// first the objects of the scene, then the parks.
/// </summary>
[FrameOrder(ManagerOrder.Field)]
public sealed partial class AreaControl : Component
{
    /// <summary>A place where new Mewkins fall from the sky, and how the camera watches it.</summary>
    [Serializable]
    public sealed class RecruitFallData
    {
        public Transform Point = null!;
        public float CameraDistance;
        public float fallStartY;
        public float fallStartRotationY;
    }

    /// <summary>Where Mewkins thank the player for a finished mission.</summary>
    [Serializable]
    public sealed class MissionTalkData
    {
        public Transform Point = null!;
    }

    /// <summary>Holds what has to be cleared away.</summary>
    const string WastelandRootName = "WastelandRoot";

    [Saved] MovePointAsset? movePointAsset;
    [Saved] int daytimeBGMID;
    [Saved] RecruitFallData[] recruitFallDatas = [];
    [Saved] MissionTalkData? missionAchievedTalkData;
    [Saved] ProjectorCloudProfile? cloudProfile;

    // The scene's own things, in the order of the hierarchy.
    readonly List<ObjectBase> objects = [];

    /// <summary>When to see again whether another part of the day has begun.</summary>
    double nextHourCheck;

    public int AreaId { get; private set; }
    public Transform CachedTransform => Transform;

    /// <summary>The area is ready, and its things are ticked.</summary>
    public bool IsSetUp { get; private set; }

    /// <summary>Empty until it is loaded, which nobody waits for.</summary>
    public AreaImageResourceHolder? ImageHolder { get; private set; }

    /// <summary>The area's own light.</summary>
    public AreaLightControl? LightControl { get; private set; }

    public Transform WastelandRoot { get; private set; } = null!;

    /// <summary>Whether the farms here have a curb.</summary>
    [field: Saved] public bool IsShowCurb { get; set; }

    [field: Saved] public Transform? LotteryDirectingPoint { get; set; }

    /// <summary>From two in the afternoon till eight; 0 for the same as in the morning.</summary>
    [field: Saved] public int AfternoonBGMID { get; set; }

    /// <summary>From eight in the evening till five in the morning; 0 for the same as by day.</summary>
    [field: Saved] public int NightBGMID { get; set; }

    // Behind the icons of what is collected here.
    [field: Saved] public Color CollectItemIconColor { get; set; } = Color.White;
    [field: Saved] public Color CollectItemIconAddColor { get; set; } = Color.Black;

    // Where new things face.
    [field: Saved] public DecoManager.DirectionType DefaultFacilityDirectionType { get; set; }
    [field: Saved] public DecoManager.DirectionType DefaultDecoDirectionType { get; set; }

    public RecruitFallData[] RecruitFallDatas { get => recruitFallDatas; set => recruitFallDatas = value; }
    public MissionTalkData? MissionAchievedTalkData { get => missionAchievedTalkData; set => missionAchievedTalkData = value; }

    /// <summary>None when the area isn't in the game's tables.</summary>
    public Area? Area => ServerDataManager.I.Area.Get(AreaId);

    public MovePointAsset? GetMovePointAsset() => movePointAsset;
    public void SetMovePointAsset(MovePointAsset asset) => movePointAsset = asset;

    public int GetBGMId() => DateTime.Now.Hour switch
    {
        >= 20 or < 5 when NightBGMID != 0 => NightBGMID,
        >= 14 and < 20 when AfternoonBGMID != 0 => AfternoonBGMID,
        _ => daytimeBGMID,
    };

    public void SetDaytimeBGM(int id) => daytimeBGMID = id;

    /// <summary>The day has gone on, and the area still plays an earlier piece.</summary>
    bool IsMusicOfAnotherHour => SoundManager.IsValid && SoundManager.I.BGM.GetCurrentID() is var playing && playing != GetBGMId() && (playing == daytimeBGMID || playing == AfternoonBGMID || playing == NightBGMID);

    public void SetClouds(ProjectorCloudProfile profile) => cloudProfile = profile;
    public void InitProjector() => cloudProfile?.Apply();

    protected override void OnCreate()
    {
        areaCameraSubSetting = Get<AreaCameraSubSetting>();
        UpdateAllCameraMovementRange();
        currentCameraBounds = nearCameraMovementRange.Bounds;
        InitProjector();
        WastelandRoot = Owner.FindPath(WastelandRootName)?.Transform ?? new SceneObject(WastelandRootName, Transform).Transform;
        FindParks();
    }

    protected override void OnUpdate()
    {
        if (!IsSetUp || ServiceLocator<IGameSession>.Instance is not { IsPause: false })
            return;
        ChangeMusicWithTheHour();
        foreach (var placed in objects)
            if (placed.IsAlive() && placed is not IAreaPart { IsTickedByArea: false })
                placed.Execute();
        foreach (var park in parks)
            park.Execute();
        if (ServiceLocator<IGameSession>.Instance.IsGameStart)
            ExecuteWastelands();
    }

    /// <summary>Once a minute is soon enough.</summary>
    void ChangeMusicWithTheHour()
    {
        if (Clock.UnscaledNow < nextHourCheck)
            return;
        nextHourCheck = Clock.UnscaledNow + 60;
        if (IsMusicOfAnotherHour)
            StartRoutine(ChangeBGM(false));
    }

    /// <summary>The player is here now.</summary>
    public void OnMovedArea()
    {
        ServiceLocator<IFacilityManager>.Instance?.OnMovedArea();
        if (FieldManager.I.IsNewOpenArea(AreaId))
            FieldManager.I.ResetNewOpenAreaId();
        if (ServiceLocator<IGameHud>.Instance?.IfNeedPlayAreaTutorial(AreaId) != true)
            ServiceLocator<IGameSession>.Instance?.TryShowFieldPopup().Forget();
        ServiceLocator<ICharaManager>.Instance?.ShowAllMewkin();
    }
}

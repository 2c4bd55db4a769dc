using System.Collections;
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

    /// <summary>A place that suits some stories better than where the others are told.</summary>
    [Serializable]
    public sealed class StoryStage
    {
        public Transform Point = null!;

        /// <summary>The numbers of their conversations.</summary>
        public int[] Stories = [];
    }

    /// <summary>What the area plays from an hour on, until the next of them begins. Several pieces take turns.</summary>
    [Serializable]
    public sealed class MusicOfHours
    {
        public int From;
        public int[] Pieces = [];
    }

    /// <summary>Minutes until the next piece's turn.</summary>
    const int TurnOfMusic = 20;

    /// <summary>Holds what has to be cleared away.</summary>
    const string WastelandRootName = "WastelandRoot";

    [Saved] MovePointAsset? movePointAsset;
    [Saved] int daytimeBGMID;
    [Saved] RecruitFallData[] recruitFallDatas = [];
    [Saved] MissionTalkData? missionAchievedTalkData;
    [Saved] ProjectorCloudProfile? cloudProfile;

    // The scene's own things, in the order of the hierarchy.
    readonly List<ObjectBase> objects = [];

    /// <summary>When to see again whether another piece is due.</summary>
    double nextMusicCheck;

    public int AreaId { get; private set; }
    public Transform CachedTransform => Transform;

    /// <summary>The area is ready, and its things are ticked.</summary>
    public bool IsSetUp { get; private set; }

    /// <summary>Empty until it is loaded, which nobody waits for.</summary>
    public AreaImageResourceHolder? ImageHolder { get; private set; }

    /// <summary>The area's own light.</summary>
    public AreaLightControl? LightControl { get; private set; }

    public Transform WastelandRoot { get; private set; } = null!;

    [field: Saved] public Transform? LotteryDirectingPoint { get; set; }

    /// <summary>By hour; the last one goes on past midnight. Empty for the daytime's piece all day.</summary>
    [field: Saved] public MusicOfHours[] Music { get; set; } = [];

    // Behind the icons of what is collected here.
    [field: Saved] public Color CollectItemIconColor { get; set; } = Color.White;
    [field: Saved] public Color CollectItemIconAddColor { get; set; } = Color.Black;

    /// <summary>Pens have a border of stones here.</summary>
    [field: Saved] public bool IsShowCurb { get; set; }

    // Where new things face.
    [field: Saved] public DecoManager.DirectionType DefaultFacilityDirectionType { get; set; }
    [field: Saved] public DecoManager.DirectionType DefaultDecoDirectionType { get; set; }

    public RecruitFallData[] RecruitFallDatas { get => recruitFallDatas; set => recruitFallDatas = value; }
    public MissionTalkData? MissionAchievedTalkData { get => missionAchievedTalkData; set => missionAchievedTalkData = value; }

    [field: Saved] public StoryStage[] StoryStages { get; set; } = [];

    /// <summary>None when the area isn't in the game's tables.</summary>
    public Area? Area => ServerDataManager.I.Area.Get(AreaId);

    public MovePointAsset? GetMovePointAsset() => movePointAsset;
    public void SetMovePointAsset(MovePointAsset asset) => movePointAsset = asset;

    public int GetBGMId() => GetBGMId(DateTime.Now);

    public int GetBGMId(DateTime now)
    {
        if (Music.Length == 0)
            return daytimeBGMID;
        var pieces = Music[^1].Pieces;
        foreach (var hours in Music)
            if (hours.From <= now.Hour)
                pieces = hours.Pieces;
        return pieces[(int)now.TimeOfDay.TotalMinutes / TurnOfMusic % pieces.Length];
    }

    public void SetDaytimeBGM(int id) => daytimeBGMID = id;

    /// <summary>The area plays an earlier piece, which has just ended. No phrase is cut.</summary>
    bool IsMusicOver => SoundManager.IsValid && SoundManager.I.BGM is { IsResting: true } music
        && music.GetCurrentID() is var playing && playing != GetBGMId()
        && (playing == daytimeBGMID || HasPiece(playing));

    bool HasPiece(int id) => Array.Exists(Music, hours => hours.Pieces.Contains(id));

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
        cloudProfile?.Follow(AreaLightProfile.CameraRate);
        if (!IsSetUp || ServiceLocator<IGameSession>.Instance is not { IsPause: false })
            return;
        ChangeMusicWithTheHours();
        foreach (var placed in objects)
            if (placed.IsAlive() && placed is not IAreaPart { IsTickedByArea: false })
                placed.Execute();
        foreach (var park in parks)
            park.Execute();
        if (ServiceLocator<IGameSession>.Instance.IsGameStart)
            ExecuteWastelands();
    }

    /// <summary>Pieces rest for half a minute.</summary>
    void ChangeMusicWithTheHours()
    {
        if (Clock.UnscaledNow < nextMusicCheck)
            return;
        nextMusicCheck = Clock.UnscaledNow + 5;
        if (IsMusicOver)
            StartRoutine(GoOnWithMusic());
    }

    /// <summary>Whoever has opened a house while the next piece was on its way hears that of the house.</summary>
    IEnumerator GoOnWithMusic()
    {
        yield return SoundManager.I.BGM.LoadWait(GetBGMId());
        if (IsMusicOver)
            yield return ChangeBGM(false);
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

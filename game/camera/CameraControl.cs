using System.Runtime.CompilerServices;

namespace Mewkin2;

/// <summary>
/// Holds the view of the field: which point the camera looks at, from how far and from where. One mode at a time says what
/// the player may do with it; features ask for theirs and give it back.
/// </summary>
[Serializable]
public sealed partial class CameraControl : IFieldCamera
{
    /// <summary>The modes, each by the event that leads to it. Those above <see cref="ToFar"/> belong to a feature.</summary>
    public enum Event
    {
        ToMain,
        ToFar,
        ToFacilityView,
        ToCharaView,
        ToTalkFieldView,
        ToParkView,
        ToMissionListView,
        ToEditMode,
        ToAnimalFarmView,
        ToShopView,
        ToLotteryView,
        ToBuildView,
        ToFacilityProductionView,
        ToAssignMap,
        ToStore,
        ToExpeditionView,
        ToMultipleEditMode,
        ToShippingView,
        ToPhotoModeView,
    }

    [Flags]
    public enum LockState { None = 0, Rotate = 2, Move = 4, Zoom = 8 }

    /// <summary>The fastest that the view glides on after a flick, in units a second.</summary>
    public float MaxSpeed = 60;

    /// <summary>The field as the player usually sees it; each area brings its own.</summary>
    public CameraControlProfile? MainProfile;
    public CameraControlProfile? EditModeProfile;
    public CameraControlProfile? MultipleEditModeProfile;
    public CameraControlProfileFacilityView? facilityViewProfile;
    public CameraControlProfileFacilityView? farmlandViewProfile;
    public CameraControlProfileFacilityView? animalFarmViewProfile;
    public CameraControlProfileFacilityView? fishingViewProfile;
    public CameraControlProfile? charaViewProfile;
    public CameraControlProfile? missionListViewProfile;
    public CameraControlProfile? shopViewProfile;
    public CameraControlProfile? lotteryViewProfile;
    public CameraControlProfile? buildViewProfile;
    public CameraControlProfile? assignMapViewProfile;
    public CameraControlProfileStore? storeProfile;

    /// <summary>Where between near and far the far view begins.</summary>
    public float farModeThreshold;

    /// <summary>What stands nearer to the camera than this vanishes, up close and from afar.</summary>
    public float vanishStartMinDistance = 10;
    public float vanishStartMaxDistance = 20;
    public float facilityViewVanishDistance = 60;
    public float talkModeVanishDistance = 4;
    public float vanishDuration = 0.25f;

    /// <summary>Seen from this steep, what is farther away than this never vanishes.</summary>
    public float notVanishDistance = 20;
    public float notVanishAngleX = 30;

    LockState currentLockState;

    public float FarModeThreshold => farModeThreshold;
    public float VanishDuration => vanishDuration;
    public float NotVanishDistance => notVanishDistance;
    public float NotVanishAngleX => notVanishAngleX;
    public float VanishStartDistance => CurrentState?.VanishStartDistance ?? 0;
    public float MainMaxDistance => MainProfile?.MaxDistance ?? 0;
    public float MainMinDistance => MainProfile?.MinDistance ?? 0;
    public float FacilityViewMinRotationX => facilityViewProfile?.MinRotationX ?? 0;
    public float FacilityViewMaxRotationX => facilityViewProfile?.MaxRotationX ?? 0;

    /// <summary>How far the camera steps aside where workers are sent home.</summary>
    public Vector3 FacilityViewRemovelOffset => facilityViewProfile?.RemovelOffset ?? default;
    public Vector3 FarmlandViewRemovelOffset => farmlandViewProfile?.RemovelOffset ?? default;
    public Vector3 AnimalFarmViewRemovelOffset => animalFarmViewProfile?.RemovelOffset ?? default;
    public CameraControlProfile? MissionListViewProfile => missionListViewProfile;

    public static float PosOffsetY(CameraControlProfile profile, float rate) => profile.EvaluatePosOffsetY(rate);

    /// <summary>The rig that carries the camera.</summary>
    public Transform CachedTransform { get; set; } = null!;

    /// <summary>The area on show; it may hold the camera nearer than the profile does.</summary>
    public AreaControl? Area { get; set; }

    float? AreaMaxDistance => Area.OrNull()?.CurrentCameraSubSetting?.maxDistance;

    /// <summary>The stretch of this edge that the view has reached, if another area lies behind it.</summary>
    internal EdgeLineSegment? FindEdge(EdgeLineSegment.Anchor anchor)
    {
        foreach (var edge in Area.OrNull()?.EdgeLineSegments ?? [])
            if (edge.anchor == anchor && edge.IsTouchedEdge(Area!.CameraBounds, LookAtPosition))
                return edge;
        return null;
    }

    public LockState CurrentLockState => currentLockState;

    public void Lock(LockState state) => currentLockState = state;
    public void UnLock() => currentLockState = LockState.None;
    public bool IsLocked(LockState state) => (currentLockState & state) == state;

    readonly Holds stops = new();

    /// <summary>Those that setting <see cref="IsControlStop"/> has counted.</summary>
    readonly Stack<Holds.Hold> countedStops = new();

    /// <summary>How many need the camera to themselves.</summary>
    public int ControlStopCount => stops.Count;

    /// <summary>
    /// Whether somebody keeps the player from moving the camera. Setting it counts: each true needs one false. While a
    /// tutorial leads the player, the camera is its own from the game's start on, whatever the count.
    /// </summary>
    public bool IsControlStop
    {
        get => IsLesson ? GameManager.IsValid && GameManager.I.IsGameStart : stops.Any;
        set
        {
            if (value)
                countedStops.Push(StopControl().Lasting());
            else if (countedStops.TryPop(out var last))
                last.Dispose();
        }
    }

    static bool IsLesson => ServiceLocator<ITutorials>.Instance is { } tutorials && (tutorials.IsTutorial || tutorials.IsFeatureTutorial);

    public Holds.Hold StopControl([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        var hold = stops.Take(file, member);
        StopMove();
        return hold;
    }

    public void Init(Transform target)
    {
        CachedTransform = target;
        StopMove();
        InputManager.OnTapDownGlobal += OnTapDown;
        InputManager.OnTapUpGlobal += OnTapUp;
        InputManager.OnBeginDragGlobal += OnBeginDrag;
        InputManager.OnDragGlobal += OnDrag;
        InputManager.OnEndDragGlobal += OnEndDrag;
        InputManager.OnChangeDragTouchCountGlobal += OnChangeDragTouchCount;
        InputManager.OnPinchGlobal += OnPinch;
        InputManager.OnMultiTouchRotationGlobal += OnMultiTouchRotation;
        SetUpState();
        if (CommonUI.IsValid)
            CommonUI.I.Shield.OnUpdateFaderCount += OnShield;
    }

    public void Clean()
    {
        InputManager.OnTapDownGlobal -= OnTapDown;
        InputManager.OnTapUpGlobal -= OnTapUp;
        InputManager.OnBeginDragGlobal -= OnBeginDrag;
        InputManager.OnDragGlobal -= OnDrag;
        InputManager.OnEndDragGlobal -= OnEndDrag;
        InputManager.OnChangeDragTouchCountGlobal -= OnChangeDragTouchCount;
        InputManager.OnPinchGlobal -= OnPinch;
        InputManager.OnMultiTouchRotationGlobal -= OnMultiTouchRotation;
        if (CommonUI.IsValid)
            CommonUI.I.Shield.OnUpdateFaderCount -= OnShield;
    }

    void OnShield(bool isFilled, int count)
    {
        if (isFilled)
            DisableTouching();
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (!InputManager.IsValid)
            return;
        stops.EndForgotten(isAnswering: IsLesson || GameManager.GetInstance() is not { IsOnlyIsland: true });
        Pull.Update();
        var stopped = IsControlStop;
        if (!InputManager.IsTouching && !stopped)
        {
            Bounce *= PhoneFrames.Kept(BounceAtten);
            CameraAreaBounce = CameraAreaBounce > LeastBounce ? CameraAreaBounce * PhoneFrames.Kept(BounceAtten) : 0;
        }
        if (!(IsDragToRotation && isDrag) && !InputManager.IsMultiTouching && RotationBounce.LengthSquared() > 0.00001f)
        {
            RotationBounce *= PhoneFrames.Kept(BounceAtten);
            AddRotation(Vector2.Zero, isClamp: true);
        }
        if (!stopped)
        {
            CurrentState?.Update();
            Glide();
            CurrentState?.LateUpdate();
            FollowView();
        }
        else if (CurrentState is { IsUpdatedWhileStopped: true } state)
            state.Update();
    }

    /// <summary>The camera reaches its place softly.</summary>
    void FollowView()
    {
        const float partEachFrame = LerpSpeed * Constant.GameFramePerSecond;
        CachedTransform.LocalPosition = Vector3.Lerp(
            CachedTransform.LocalPosition, CalcPosition(false, false), 1 - PhoneFrames.Kept(1 - partEachFrame));
    }
}

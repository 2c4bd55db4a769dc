using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// The map of all islands: each floats on one ocean, and dotted routes lead from one to the
/// next. It lives beside the field and has a camera of its own.
/// </summary>
[FrameOrder(ManagerOrder.Camera + 1)]
public sealed partial class MapViewUIManager : Singleton<MapViewUIManager>, IMapView
{
    /// <summary>One marker for each island, in the order of <see cref="AreaObjects"/>.</summary>
    public sealed record SetupParam(UIMapViewAreaObject[] AreaObjectList);

    static readonly int[] loadSEIDs =
        [
            SE_ID.OCEANMAP_TAP_ISLAND, SE_ID.OCEANMAP_TAP_WATER_SURFACE, SE_ID.OCEANMAP_OPEN_LOCK, SE_ID.OCEANMAP_OPEN_TAP_AREA,
            SE_ID.OCEANMAP_MOVE_SHIP, SE_ID.OCEANMAP_CLEAR,
        ];

    public Camera oceanCamera = null!;

    /// <summary>All that the map shows.</summary>
    public SceneObject contentsRoot = null!;
    public Transform oceanRoot = null!, areaObjectRoot = null!;

    /// <summary>Copied for each island, and for each dot of a route.</summary>
    public MapViewAreaObject areaObjectTemplate = null!;
    public Billboard dotTemplate = null!;

    /// <summary>Of the water, from here.</summary>
    public float waveHeight = 0.1f;

    MapViewProfile? profile;

    /// <summary>The player has tapped the island that was just opened.</summary>
    public event Action? OnStartOpenNewArea;

    public MapViewCameraControl CameraControl => field ??= new MapViewCameraControl(oceanCamera);
    public Camera Camera => oceanCamera;
    public List<MapViewAreaObject> AreaObjects { get; } = [];
    public int AreaObjectCount => AreaObjects.Count;

    /// <summary>Where the player is.</summary>
    [field: NotSaved] public MapViewAreaObject? CurrentAreaObject { get; set; }

    /// <summary>A show runs, and the next one waits for it.</summary>
    [field: NotSaved] public bool IsPlayDirection { get; set; }

    /// <summary>All that could be loaded is there.</summary>
    [field: NotSaved] public bool IsPrepareComplete { get; private set; }

    public float MoveShipTime => profile?.MoveShipTime ?? 0.5f;
    public Ease MoveShipEase => profile?.MoveShipEase ?? Ease.Linear;

    Camera? IMapView.OceanCamera => oceanCamera;
    bool IMapView.IsPlayingMapAnimation => GameUI.IsValid && GameUI.I.MapViewTransition.IsPlayingMapAnimation;
    bool IMapView.IsMovingClouds => GameUI.IsValid && GameUI.I.MapViewTransition.IsEndTransitionCloud;
    void IMapView.Open() => GameUI.I.MapViewTransition.StartMapView(skipCloud: true);
    void IMapView.StartMapView(int? fromMoveAreaFacilityId, bool skipCloud)
        => GameUI.I.MapViewTransition.StartMapView(fromMoveAreaFacilityId, skipCloud);
    Task IMapView.TravelTo(int areaId) => GameUI.I.MapViewTransition.TravelTo(areaId);
    void IMapView.ShowCloudByPinchIn() => GameUI.I.MapViewTransition.ShowCloudByPinchIn();
    void IMapView.HideCloudByQuitPinchIn() => GameUI.I.MapViewTransition.HideCloudByQuitPinchIn();

    protected override void Init()
    {
        ServiceLocator<IMapView>.Provide(this);
        oceanCamera.Enabled = false;
        contentsRoot.SetActive(false);
        InputManager.OnTapDownGlobal += OnTapDownScreen;
        InputManager.OnTapUpGlobal += OnTapUpScreen;
        InputManager.OnDragGlobal += OnDragScreen;
        InputManager.OnEndDragGlobal += OnEndDragScreen;
    }

    protected override void OnRelease()
    {
        CameraControl.Clean();
        foreach (var sound in loadSEIDs)
            SoundEffects.Unload(sound);
        InputManager.OnTapDownGlobal -= OnTapDownScreen;
        InputManager.OnTapUpGlobal -= OnTapUpScreen;
        InputManager.OnDragGlobal -= OnDragScreen;
        InputManager.OnEndDragGlobal -= OnEndDragScreen;
    }

    /// <summary>Shows the ocean in place of the field, or the field again.</summary>
    public void ChangeActiveCamera()
    {
        CameraControl.Reset();
        var isMap = oceanCamera.Enabled = !oceanCamera.Enabled;
        contentsRoot.SetActive(isMap);
        CameraManager.I.MainEnabled = !isMap;
        InputManager.I.TapTargetLayer = isMap ? 1 << LayerDefine.MapView : InputManager.DefaultTapTargetLayer;
        if (!isMap)
            EndRipples();
    }

    /// <summary>The map opens: every island gets its marker, and what is new is shown.</summary>
    public void Setup(SetupParam param)
    {
        CurrentAreaObject = AreaObjects.Find(static area => area.AreaId == FieldManager.I.CurrentArea?.AreaId);
        for (var i = 0; i < AreaObjects.Count; i++)
            AreaObjects[i].Setup(param.AreaObjectList[i]);
        IsPlayDirection = false;
        if (IsClearArea())
            StartClearDirection();
        if (IsNewOpenArea())
            StartLockOpen().Forget();
    }

    public bool IsClearArea() => AreaObjects.Exists(static area => FieldManager.I.IsClearArea(area.AreaId));
    public bool IsNewOpenArea() => AreaObjects.Exists(static area => FieldManager.I.IsNewOpenArea(area.AreaId));
    public bool IsCompleteClearDirectorArea(int areaId) => AreaObjects.Find(area => area.AreaId == areaId) is { IsClear: true };
    public RectTransform? GetPinParent() => CurrentAreaObject?.PinRoot;

    /// <summary>The ship as it looks here, or as it looks where it is about to go.</summary>
    public Sprite[] GetPinImages()
    {
        var ship = profile?.ShipSprites ?? [];
        if (CurrentAreaObject is { UserAreaData.Cleared: false, Profile.NotClearShipSprites: { Length: > 0 } own })
            ship = own;
        if (!IsClearArea() && !IsNewOpenArea() || CurrentAreaObject?.AreaData is not { } area)
            return ship;
        return AreaObjects.Find(other => other.AreaId == area.NextAreaId) is { Profile.ShipSprites: { Length: > 0 } next } ? next : ship;
    }

    protected override void OnUpdate()
    {
        if (!oceanCamera.Enabled)
            return;
        CameraControl.Update();
        // Markers of nearer islands lie on top.
        AreaObjects.Sort(static (one, other) => one.DistanceToCamera.CompareTo(other.DistanceToCamera));
        foreach (var area in AreaObjects)
            area.Tick();
    }

    protected override void OnLateUpdate()
    {
        if (!oceanCamera.Enabled)
            return;
        CameraControl.LateUpdate();
        foreach (var area in AreaObjects)
            area.LateTick();
    }
}

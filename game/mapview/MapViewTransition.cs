namespace Mewkin2;

/// <summary>
/// Takes the player from an island up to the map, and down again to this island or another
/// one. Whatever happens behind the clouds, they part in the end.
/// </summary>
public sealed partial class MapViewTransition : Component
{
    // Afterwards the field's news may show again.
    const float SettleTime = 1.5f;
    const float SoundFade = 1f;

    public float zoomOutAnimationDelay, zoomOutAnimationDuration = 0.7f, zoomInAnimationDelay, zoomInAnimationDuration = 0.5f;
    public Ease zoomOutAnimationEase = Ease.InCubic, zoomInAnimationEase = Ease.OutCubic;

    /// <summary>From the way up to the way down, the field's camera belongs to the map.</summary>
    IDisposable? cameraHold;

    bool isAwaited;

    /// <summary>The map is on show.</summary>
    [field: NotSaved] public bool IsMapView { get; private set; }

    /// <summary>On the way down.</summary>
    [field: NotSaved] public bool IsEndTransitionCloud { get; private set; }

    /// <summary>On the way up, and on the way back to the same island.</summary>
    [field: NotSaved] public bool IsPlayingMapAnimation { get; private set; }

    /// <summary>What the player travels with; on the other island the camera looks at its counterpart.</summary>
    [field: NotSaved] public int? FromMoveAreaFacilityId { get; set; }

    static TransitionCloud Cloud => CommonUI.I.TransitionCloud;
    static CameraControl Camera => CameraManager.I.Control;
    static UIGameTop Top => GameUI.I.Top;

    public void StartMapView(int? fromMoveAreaFacilityId = null, bool skipCloud = false)
        => StartImpl(fromMoveAreaFacilityId, skipCloud, DestroyToken).Forget();

    /// <summary>Waits until nothing covers the island, or is about to. One way up is enough, however often it was asked for.</summary>
    public async Task StartImpl(int? fromMoveAreaFacilityId, bool skipCloud, CancellationToken token = default)
    {
        FromMoveAreaFacilityId = fromMoveAreaFacilityId;
        if (isAwaited || IsMapView)
            return;
        isAwaited = true;
        try
        {
            // Clouds that lie there already are no reason to wait. A feature that is being left still brings back the main screen.
            await Wait.Until(() => AppGameSceneManager.Instance is not { IsExiting: true } && !GameManager.I.IsPlayingLoginBonus
                && (skipCloud ? GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty : GameManager.I.IsGameTop), token);
            await GoUp(skipCloud, token);
        }
        finally
        {
            isAwaited = false;
        }
    }

    async Task GoUp(bool skipCloud, CancellationToken token)
    {
        var touches = CommonUI.KeepTouchesOff();
        IsPlayingMapAnimation = true;
        try
        {
            LeaveField();
            await Task.WhenAll(
                FromMoveAreaFacilityId is null
                    ? Camera.ZoomOutAnimation(
                        skipCloud ? 0f : zoomOutAnimationDuration, skipCloud ? 0f : zoomOutAnimationDelay, zoomOutAnimationEase)
                    : Task.CompletedTask,
                skipCloud ? Task.CompletedTask : Cloud.ShowCloud(token));
            FindNewArea();
            await OpenMap(token);
            if (!skipCloud)
                await Cloud.HideCloud(token);
            IsMapView = true;
            touches?.Dispose();
            InputManager.I.HandlerCanvasEnabled = true;
            if (!skipCloud)
                await Wait.Seconds(SettleTime, token);
        }
        catch
        {
            if (!IsMapView)
                await GoBack();
            throw;
        }
        finally
        {
            touches?.Dispose();
            IsPlayingMapAnimation = false;
            OpenFirstClouds();
        }
    }

    void LeaveField()
    {
        Top.ChangeVisible(TransitionAnchor.None);
        Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        Top.ItemInventory.SetVisibleAll(false);
        InputManager.I.HandlerCanvasEnabled = false;
        GameUI.I.WorldSpaceUI.ChangeVisibleAll();
        if (cameraHold is null)
            SoundManager.GetInstance()?.MixerControl.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, SoundFade);
        cameraHold ??= Camera.StopControl();
    }

    /// <summary>The player may go to an island without having seen on the map that it is open.</summary>
    static void FindNewArea()
    {
        foreach (var area in ServerDataManager.I.Area.GetAll())
            if (ServerDataManager.I.UserArea.GetByAreaId(area.AreaId) is not null && !FieldManager.I.IsArrivedArea(area.AreaId))
                FieldManager.I.SetNewOpenAreaID(area.AreaId);
    }

    static async Task OpenMap(CancellationToken token)
    {
        var screen = GameUI.I.Stacker.Open<UIMapViewTop>(UIMapViewTop.AssetPath, new AppUIStackerDefaultParam());
        Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        UIOpen.AreaSetup();
        await Wait.Until(() => screen.Failed || MapViewUIManager.I.Camera.Enabled, token);
        if (screen.Failed)
            throw new InvalidOperationException("the map can't be shown", screen.Error);
    }

    /// <summary>The very first play begins on the map, below the clouds of the start.</summary>
    static void OpenFirstClouds()
    {
        if (GameManager.GetInstance() is not { IsFirstLaunch: true })
            return;
        Cloud.IgnoreAutoClose = false;
        Cloud.HideCloud().Forget();
        CommonUI.I.Tips.SetFade(isIn: false, enableShadow: true).Forget();
    }
}

namespace Mewkin2;

// The way down.
public sealed partial class MapViewTransition
{
    public void EndMapView() => EndImpl().Forget();

    /// <summary>To the island where the player is.</summary>
    public async Task EndImpl()
    {
        if (IsEndTransitionCloud)
            return;
        using var touches = CommonUI.KeepTouchesOff();
        IsEndTransitionCloud = IsPlayingMapAnimation = true;
        try
        {
            await Cloud.ShowCloud();
        }
        finally
        {
            await GoBack();
        }
        ShowNews();
    }

    async Task GoBack()
    {
        if (InGameScene.IsLeft)
            return;
        try
        {
            await CloseMap();
        }
        finally
        {
            await Land();
        }
    }

    /// <summary>To an island that is open to the player. Where nobody can land, the player is back at home.</summary>
    public async Task MoveEndMapView(int areaId, CancellationToken token = default)
    {
        if (IsEndTransitionCloud)
            return;
        using var touches = CommonUI.KeepTouchesOff();
        IsEndTransitionCloud = true;
        var loading = CommonUI.I.Loading;
        loading.AddShowCount();
        try
        {
            // The title may have been called during either.
            await Cloud.ShowCloud(token);
            DestroyToken.ThrowIfCancellationRequested();
            await CommonUI.I.Tips.SetFade(isIn: true, enableShadow: true);
            DestroyToken.ThrowIfCancellationRequested();
            await CloseMap();
            await FieldManager.I.MoveArea(areaId, token);
            LookAtLanding();
        }
        finally
        {
            loading.SubShowCount();
            FromMoveAreaFacilityId = null;
            if (!InGameScene.IsLeft)
            {
                await CommonUI.I.Tips.SetFade(isIn: false, enableShadow: true);
                await Land();
            }
        }
        ShowNews();
    }

    /// <summary>The same from the field.</summary>
    public Task TravelTo(int areaId)
    {
        LeaveField();
        return MoveEndMapView(areaId);
    }

    async Task CloseMap()
    {
        Top.Header.ChangeVisible(UIGameTopHeader.ViewType.None);
        if (GameUI.I.Stacker.Peek is UIMapViewTop)
            await GameUI.I.Stacker.Pop();
        IsMapView = false;
    }

    void LookAtLanding()
    {
        if (FieldManager.I.CurrentArea is not { IsWelcoming: true } && FromMoveAreaFacilityId is { } way
            && FacilityManager.I.GetFixedAreaFacilities(way) is [var landing, ..])
            Camera.LookAtPosition = landing.CachedTransform.Position;
    }

    /// <summary>The clouds part above the island, and the player is in control again.</summary>
    async Task Land()
    {
        // So far out at sea nobody has heard the village.
        SoundManager.GetInstance()?.MixerControl.TransitionTo(AudioMixerControl.MixerType.InGame, SoundFade);
        InputManager.I.HandlerCanvasEnabled = true;
        Top.ItemInventory.SetVisibleAll(true);
        Camera.SetMaxBounce();
        Camera.SetMaxDistance();
        Camera.ForceCalcPositionRotation();
        try
        {
            await Task.WhenAll(
                Camera.ZoomInToDefaultDistanceAnimation(zoomInAnimationDuration, zoomInAnimationDelay, zoomInAnimationEase),
                Cloud.HideCloud());
        }
        finally
        {
            if (!InGameScene.IsLeft)
                GiveControl();
        }
    }

    void GiveControl()
    {
        if (ServiceLocator<ITutorials>.Instance is not { IsFeatureTutorial: true })
        {
            Top.ChangeVisible(TransitionAnchor.All);
            Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        }
        IsEndTransitionCloud = IsPlayingMapAnimation = false;
        Camera.ResetOverPinchIn();
        cameraHold?.Dispose();
        cameraHold = null;
    }

    static void ShowNews() => GameManager.GetInstance()?.TryShowFieldPopup().Forget();
}

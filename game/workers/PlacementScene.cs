/*
 * Opens the worker menu over the current area without a chosen house, so a dropped Mewkin goes to
 * the house under the finger. Creation limits taps, marks facility receivers as targets, hides the
 * HUD and starts the zoom, which runs alongside the opening menu. Destruction undoes the tap
 * limit, the marks and the HUD change from what the fields remember.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Gives Mewkins their places of work. Every facility can be tapped meanwhile, and nothing else.</summary>
public sealed class PlacementScene : FeatureScene
{
    const float DistancePerSecond = 5, DegreesPerSecond = 5;

    /// <param name="AreaId">0 stands for all others.</param>
    /// <param name="Distance">From how far the player sees all facilities.</param>
    readonly record struct PlacementCameraParam(int AreaId, float Distance);

    static readonly PlacementCameraParam[] cameraParam = [new(0, 30), new(PlayerArea.Home, 32)];

    /// <summary>
    /// An area without its own entry gets the first one, so that entry must stay the fallback.
    /// </summary>
    static PlacementCameraParam GetCameraParam(int areaId) => cameraParam.FirstOrDefault(param => param.AreaId == areaId, cameraParam[0]);

    readonly List<TapEventReceiver> setActiveHandlers = [];
    Holds.Hold? tapLimit;

    /// <summary>Until the menu has slid in.</summary>
    Holds.Hold? menuHold;

    protected override async Task OnCreateSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        AddEvent();
        Hud?.ChangeVisible(TransitionAnchor.None);
        ZoomOut().Forget();
        menuHold = CommonUI.KeepTouchesOff();
        await OpenScreen<UIPlacement>(UIPlacement.AssetPath, new UIPlacement.Param
        {
            OnOpenComplete = () => menuHold?.Dispose(), CloseAssignUI = static next => GameUI.I.Stacker.Get<UIPlacement>()?.OnEscape(next),
            RequestOpenAlertDialog = static (alert, onClose) => UIAssignAlertDialog.Open(alert, onClose),
        });
    }

    static async Task ZoomOut()
    {
        using var hold = CommonUI.KeepTouchesOff();
        var camera = CameraManager.I.Control;
        var distance = GetCameraParam(FieldManager.I.CurrentArea!.AreaId).Distance;
        // The slower of zoom and turn sets the time, capped at one second: 2 units and 3 degrees
        // give max(0.4, 0.6) = 0.6, while 10 units would need 2 and get 1.
        var duration = Math.Min(1, Math.Max(
            Math.Abs(distance - camera.Distance) / DistancePerSecond,
            Math.Abs(camera.RotationEulerY - camera.DefaultRotationEulerY) / DegreesPerSecond));
        await camera.MoveDistance(distance, duration, Ease.InOutQuart, autoXRoattion: true);
    }

    void AddEvent()
    {
        // A facility without data passes too, since null is not true.
        foreach (var facility in FieldManager.I.CurrentArea!.GetFacilityAll().Where(
            static facility => facility.Data?.Facility.IsWasteland != true))
            foreach (var collider in facility.Colliders)
                if (collider.Owner.Get<TapEventReceiver>() is { IsTarget: false } receiver)
                {
                    receiver.IsTarget = true;
                    // Only receivers switched on here are remembered, so RemoveEvent leaves alone
                    // those that were targets before.
                    setActiveHandlers.Add(receiver);
                }
    }

    void RemoveEvent()
    {
        foreach (var receiver in setActiveHandlers)
            if (receiver.IsAlive())
                receiver.IsTarget = false;
        setActiveHandlers.Clear();
    }

    protected override Task OnDestroySceneImpl()
    {
        // Needed when the scene ends before the menu has finished opening.
        menuHold?.Dispose();
        RemoveEvent();
        tapLimit?.Dispose();
        Hud?.ChangeVisible(TransitionAnchor.All);
        return Task.CompletedTask;
    }
}

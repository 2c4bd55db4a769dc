/*
 * Runs the port's screen for the ShippingControl given in its parameter. The overrides supply
 * TripScene with the place, the camera profile, the screen to open, the rewards and the request
 * that receives them. Screens move the camera by events: StartViewMode remembers the wanted view
 * in shown and hands GetFraming to View, which works out the framing from it, and EndViewMode
 * frames once more.
 */
using Mewkin2.Net;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The port: a trip is prepared, or what the ship has brought back is unloaded.</summary>
public sealed class ShippingScene : TripScene<ShippingScene.ShippingParam>
{
    public sealed class ShippingParam
    {
        public required ShippingControl Target { get; init; }
    }

    public enum Event { StartViewMode = 0, EndViewMode = 1 }

    /// <summary>What the screen is about to show.</summary>
    public enum ViewModeType { Shipping = 0, Assign = 1, LevelUp = 2, LevelupDirector = 3, ViewMode = 4, Max = 5 }

    /// <param name="nextType">What.</param>
    /// <param name="onComplete">Called once, when the camera is there.</param>
    public sealed class ViewParam(ViewModeType nextType, Action? onComplete)
    {
        public readonly ViewModeType nextType = nextType;
        public readonly Action? onComplete = onComplete;
    }

    ShippingControl shippingControl => Param!.Target;
    protected override TripControl Place => shippingControl;
    /// <summary>
    /// Follows State on each read: the result view while cargo waits, the top view otherwise.
    /// </summary>
    protected override CameraControlProfileTripView Profile => shippingControl.State == ShippingControl.ShippingState.Result
        ? shippingControl.profileResultView
        : shippingControl.profileTopView;
    protected override CameraControl.Event CameraMode => CameraControl.Event.ToShippingView;

    protected override async Task OpenScreen()
        => await GameUI.I.Stacker.Open<UIShippingTop>(UIShippingTop.AssetPath, new UIShippingTop.Param
        {
            Target = shippingControl, enableFader = false, isForegroundTopUI = true, canHideAnimation = false,
        });

    /// <summary>
    /// Needs a UserShipping; a trip without rewards gives an empty array, and each reward is paired
    /// with false.
    /// </summary>
    protected override (Reward, bool)[] GetRewards()
        => Array.ConvertAll(shippingControl.UserShipping!.Rewards ?? [], static reward => (reward, false));

    protected override async Task Receive()
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new ShippingReceiveRewardsApi { Param = { UserShippingId = shippingControl.UserShipping!.UserShippingId } },
            isSheild: true);

    ViewModeType shown;

    [SceneEventHandler(Event.StartViewMode)]
    public bool StartViewMode(ViewParam viewParam)
    {
        // Must be set before Frame, because GetFraming reads it.
        shown = viewParam.nextType;
        // ViewMode asks for no framing and doesn't use onComplete; control is given away instead.
        if (shown == ViewModeType.ViewMode)
            View?.GiveControl();
        else
            View?.Frame(GetFraming, viewParam.onComplete);
        // False means there was no View, so the camera was not moved.
        return View is not null;
    }

    /// <summary>The builder is seen from in front, and so is what has been built.</summary>
    CameraControlStateTripView.Framing GetFraming(CameraControlStateTripView view)
    {
        // Takes the offsets from the top view's profile, whichever one Profile gives. Without a
        // build position, LevelBuildRoot is the port itself.
        var (profile, site) = (shippingControl.profileTopView, shippingControl.LevelBuildRoot.Transform);
        // Half a turn makes the camera face the site's front: a site turned to 30 degrees is seen
        // with a yaw of 210.
        var (pitch, yaw) = (Angles.ToEuler(site.Rotation).X, Angles.ToEuler(site.Rotation).Y + 180f);
        // For LevelupDirector the camera looks a third of the way from the ship's centre to the
        // site: with 9 units between them, about 3 from the centre.
        return shown switch
        {
            // No screen covers anything then: ship, builder and captain are in the middle.
            ViewModeType.LevelupDirector => view.GetFraming(profile.LevelupDirectorDistanceOffset) with
            {
                LookAt = Vector3.Lerp(shippingControl.CameraCenterObject.Position, site.Position, 0.33f), Pitch = pitch,
                Yaw = yaw,
            },
            ViewModeType.LevelUp => view.GetFraming(profile.LevelDistanceOffset) with { LookAt = site.Position, Pitch = pitch, Yaw = yaw },
            ViewModeType.Assign => view.GetFraming(profile.AssignDistanceOffset),
            _ => view.GetFraming(),
        };
    }

    [SceneEventHandler(Event.EndViewMode)]
    public bool EndViewMode()
    {
        // shown isn't reset, so this frames the last view asked for; after ViewMode that is the
        // plain framing.
        View?.Frame(GetFraming, null);
        return View is not null;
    }
}

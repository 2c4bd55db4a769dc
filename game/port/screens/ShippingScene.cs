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

    ShippingControl Port => Param!.Target;
    protected override TripControl Place => Port;
    protected override CameraControlProfileTripView Profile => Port.State == ShippingControl.ShippingState.Result ? Port.profileResultView : Port.profileTopView;
    protected override CameraControl.Event CameraMode => CameraControl.Event.ToShippingView;

    protected override async Task OpenScreen()
        => await GameUI.I.Stacker.Open<UIShippingTop>(UIShippingTop.AssetPath, new UIShippingTop.Param { Target = Port, enableFader = false, isForegroundTopUI = true, canHideAnimation = false });

    protected override (Reward, bool)[] GetRewards() => Array.ConvertAll(Port.UserShipping!.Rewards ?? [], static reward => (reward, false));

    protected override async Task Receive()
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ShippingReceiveRewardsApi { Param = { UserShippingId = Port.UserShipping!.UserShippingId } }, isSheild: true);

    [SceneEventHandler(Event.StartViewMode)]
    public bool StartViewMode(ViewParam param)
    {
        if (param.nextType == ViewModeType.ViewMode)
            View?.LookAround();
        else
            View?.Frame(GetDistance(param.nextType), param.onComplete);
        return View is not null;
    }

    float GetDistance(ViewModeType view) => view switch
    {
        ViewModeType.LevelupDirector => Port.profileTopView.LevelupDirectorDistanceOffset,
        ViewModeType.LevelUp => Port.profileTopView.LevelDistanceOffset,
        ViewModeType.Assign => Port.profileTopView.AssignDistanceOffset,
        _ => 0f,
    };

    [SceneEventHandler(Event.EndViewMode)]
    public bool EndViewMode()
    {
        View?.Frame(0f, null);
        return View is not null;
    }
}

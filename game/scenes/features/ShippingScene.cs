/*
 * Runs a visit to the port, along one of three ways that OnCreateSceneImpl chooses by the state of
 * the ShippingControl. With no mewkin assigned and no result waiting, a dialog opens and its
 * closing ends the scene. In preparation the trip's screen opens. With a result, DoResult asks the
 * server for the cargo, plays the animation, shows the rewards, completes the scene and lets them
 * fly to their counters. Destruction gives camera, facilities, mewkin and taps back on each of
 * these ways.
 */
using Mewkin2.Net;
using Multilingual;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The port: a trip is prepared, or what the ship has brought back is unloaded.</summary>
public sealed class ShippingScene : AppGameScene<ShippingScene.ShippingParam>
{
    public sealed class ShippingParam
    {
        public required ShippingControl Target { get; init; }
    }

    public enum Event { StartViewMode = 0, EndViewMode = 1 }

    /// <summary>What the screen is about to show.</summary>
    public enum ViewModeType { Shipping = 0, Assign = 1, LevelUp = 2, LevelupDirector = 3, ViewMode = 4, Max = 5 }

    public sealed class ViewParam(ViewModeType nextType, Action? onComplete)
    {
        public readonly ViewModeType nextType = nextType;

        /// <summary>Called once, when the camera is there.</summary>
        public Action? onComplete = onComplete;
    }

    const float CoinCountTime = 1f;

    /// <summary>
    /// Set first thing in OnCreateSceneImpl; the other methods rely on it.
    /// </summary>
    ShippingControl shippingControl = null!;

    /// <summary>
    /// Looked up anew at each use, and null while the camera is in another state.
    /// </summary>
    static CameraControlStateShippingView? View => CameraManager.I.Control.CurrentState as CameraControlStateShippingView;
    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
    static ICharaManager? Charas => ServiceLocator<ICharaManager>.Instance;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

    protected override async Task OnCreateSceneImpl()
    {
        shippingControl = Param!.Target;
        var isResult = shippingControl.State == ShippingControl.ShippingState.Result;
        if (!isResult && shippingControl.AssignMewkin is null)
        {
            // The camera goes first, because StartViewMode speaks to its current state and does
            // nothing if that isn't the shipping view.
            StartCamera(shippingControl.profileTopView);
            StartViewMode(new ViewParam(ViewModeType.Shipping, null));
            await AskForMewkin();
            return;
        }
        shippingControl.StartViewMode();
        InputManager.I.IsLimitTapObject = true;
        FacilityManager.I.HideAll();
        // The condition holds for everyone but the assigned mewkin and the NpcMewkin, who stay for
        // the scene.
        Charas?.HideAllMewkin(mewkin => mewkin != shippingControl.AssignMewkin && mewkin != shippingControl.NpcMewkin, isImmediate: true);
        StartCamera(isResult ? shippingControl.profileResultView : shippingControl.profileTopView);
        if (isResult)
            StartViewMode(new ViewParam(ViewModeType.Shipping, null));
        await TextHolder.I.LoadAwaitable([Category.Shipping]);
        // Not awaited, since DoResult itself completes the scene and creation would otherwise last
        // until then. In a state other than Result or Preparation no screen opens here.
        if (isResult)
            DoResult().Forget();
        else if (shippingControl.State == ShippingControl.ShippingState.Preparation)
            await GameUI.I.Stacker.Open<UIShippingTop>(UIShippingTop.AssetPath, new UIShippingTop.Param { Target = shippingControl, enableFader = false, isForegroundTopUI = true, canHideAnimation = false });
    }

    void StartCamera(CameraControlProfileShippingView profile)
        => CameraManager.I.Control.StartUniqueView(new CameraControlStateShippingView.Param { Target = shippingControl, Profile = profile }, CameraControl.Event.ToShippingView);

    /// <summary>Nobody has time for a trip.</summary>
    async Task AskForMewkin() => await CommonUI.I.Stacker.Open<UIAssignAlertDialog>(UIAssignAlertDialog.AssetPath, new UIAssignAlertDialog.Param
    {
        Type = UIAssignAlertDialog.Type.MewkinNeed, OnClickClose = () => WaitScene(null).Forget(), CloseUIAction = next => WaitScene(next).Forget(), enableFader = true, canHideAnimation = false,
    });

    async Task WaitScene(Action? next)
    {
        // The block ends before next is invoked, so what follows starts with the scene completed
        // and touches allowed again.
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.Until(() => !Manager.IsBusy);
            await Complete();
        }
        next?.Invoke();
    }

    [SceneEventHandler(Event.StartViewMode)]
    public bool StartViewMode(ViewParam param)
    {
        // View is read again for the answer, which therefore tells whether the shipping view is
        // current after the call; false means that it isn't.
        View?.StartViewMode(param);
        return View is not null;
    }

    [SceneEventHandler(Event.EndViewMode)]
    public bool EndViewMode()
    {
        View?.EndViewMode();
        return View is not null;
    }

    /// <summary>The island is the player's again, also when the server doesn't hand over the cargo.</summary>
    async Task DoResult()
    {
        // The answer empties the record.
        var (trip, rewards) = (shippingControl.UserShipping!, shippingControl.UserShipping!.Rewards ?? []);
        // Hidden until the finally below, whichever way the result ends.
        Hud?.ChangeVisible(TransitionAnchor.None);
        try
        {
            using (CommonUI.KeepTouchesOff())
            {
                // Comes before the animation, so that no unloading is seen when the server
                // refuses.
                await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ShippingReceiveRewardsApi { Param = { UserShippingId = trip.UserShippingId } }, isSheild: true);
                await shippingControl.Playable!.PlayResultAnimation(shippingControl.DestroyToken);
            }
            // Outside the block above, because the player needs touches to close the dialog.
            await ShowRewards(rewards);
        }
        catch (NetworkManager.NotifyException)
        {
            // The finally still runs after this return, so the HUD comes back, but FinishResult is
            // skipped.
            await Complete();
            return;
        }
        finally
        {
            Hud?.ChangeVisible(TransitionAnchor.All);
        }
        shippingControl.FinishResult();
    }

    async Task ShowRewards(Reward[] rewards)
    {
        // Makes the dialog's callback something to wait for. SetResult throws on a second call, so
        // onClose may come only once.
        var closed = new TaskCompletionSource();
        await CommonUI.I.Stacker.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.ExpeditionAssetPath, new UITreasureBoxRewardDialog.Param
        {
            rewards = rewards, isShowEffect = false, enableFader = true, canHideAnimation = false, canHideCallback = false, onClose = closed.SetResult,
        });
        await closed.Task;
        await Wait.Until(() => !Manager.IsBusy);
        await Complete();
        // Follows Complete, so that the icons fly once the scene is over.
        ThrowRewardItem(rewards);
    }

    /// <summary>Everything flies from the port to where it is counted.</summary>
    void ThrowRewardItem(Reward[] rewards)
    {
        // Without the top UI there is nowhere to fly to, and only the display is skipped.
        if (GameUI.I.Top.OrNull() is not { } top)
            return;
        var from = shippingControl.CameraCenterObject.Position;
        // Each runs by itself, so an icon that loads slowly doesn't hold up the others.
        foreach (var reward in rewards)
            Throw(reward).Forget();
        top.ItemInventory.ShowExp(new UIItemInventory.ShowExpParam(from, rewards.Length) { IsForce = true }).Forget();
        top.Header.UpdateCoinNum(isAnimation: true, CoinCountTime);

        async Task Throw(Reward reward) => top.ItemInventory.Show(new UIItemCollectIcon.ShowParam(reward.Type)
        {
            IconSprite = await reward.LoadIconAsync(), WorldPosition = from, IsForceShow = true, Target = reward.GetThrowTarget(), TrailType = reward.GetTrailType(),
        });
    }

    protected override Task OnPauseSceneImpl()
    {
        // The limit belongs to this scene alone; whatever lies above it starts without, and
        // resuming sets it again.
        InputManager.I.IsLimitTapObject = false;
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        InputManager.I.IsLimitTapObject = true;
        // Another scene may have shown the HUD in the meantime.
        Hud?.ChangeVisible(TransitionAnchor.None);
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        InputManager.I.IsLimitTapObject = false;
        CameraManager.I.Control.SetDefaultState();
        // Asks for the instance with a null check, as the manager can already be gone when the
        // scene is torn down.
        FacilityManager.GetInstance()?.ShowAll();
        Charas?.ShowAllMewkin();
        // The port may have been destroyed before the scene; then there is no view mode to end.
        if (shippingControl.IsAlive())
            shippingControl.EndViewMode();
        return Task.CompletedTask;
    }
}

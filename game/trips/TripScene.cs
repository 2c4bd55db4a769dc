using Mewkin2.Net;
using Multilingual;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>A place from which trips start, seen from near: a trip is prepared, or what it brought home is unpacked.</summary>
public abstract class TripScene<TParam> : AppGameScene<TParam> where TParam : class
{
    const float CoinCountTime = 1f;

    Holds.Hold? tapLimit;

    protected abstract TripControl Place { get; }
    protected abstract CameraControlProfileTripView Profile { get; }
    protected abstract CameraControl.Event CameraMode { get; }
    protected static CameraControlStateTripView? View => CameraManager.I.Control.CurrentState as CameraControlStateTripView;
    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
    static ICharaManager? Charas => ServiceLocator<ICharaManager>.Instance;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;
    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

    /// <summary>The screen on which the trip is prepared.</summary>
    protected abstract Task OpenScreen();

    /// <summary>Everything that waits for the player.</summary>
    protected abstract (Reward Reward, bool IsRare)[] GetRewards();

    /// <summary>The server hands it over.</summary>
    protected abstract Task Receive();

    /// <summary>What is seen of it.</summary>
    protected virtual Task Unpack(Reward[] found) => Place.Playable!.PlayResultAnimation(Place.DestroyToken);

    protected override async Task OnCreateSceneImpl()
    {
        if (Place.Trip != ITripBase.TripState.Result && Place.Travellers.Count == 0)
        {
            StartCamera();
            await AskForMewkin();
            return;
        }
        Place.StartViewMode();
        tapLimit = InputManager.I.LimitTaps();
        FacilityManager.I.HideAll();
        Charas?.HideAllMewkin(mewkin => !Place.Travellers.Contains(mewkin) && mewkin != Place.NpcMewkin, isImmediate: true);
        StartCamera();
        await TextHolder.I.LoadAwaitable([Category.Shipping]);
        await DoSceneAction();
    }

    async Task DoSceneAction()
    {
        if (Place.Trip == ITripBase.TripState.Result)
            DoResult().Forget();
        else if (Place.Trip == ITripBase.TripState.Preparation)
            await OpenScreen();
        else
            // Everybody is away: there is nothing to do here.
            WaitScene(null).Forget();
    }

    void StartCamera()
    {
        CameraManager.I.Control.StartUniqueView(new CameraControlStateTripView.Param { Target = Place, Profile = Profile }, CameraMode);
        View?.Frame(static view => view.GetFraming(), null);
    }

    /// <summary>Nobody has time for a trip.</summary>
    async Task AskForMewkin()
        => await CommonUI.I.Stacker.Open<UIAssignAlertDialog>(UIAssignAlertDialog.AssetPath, new UIAssignAlertDialog.Param
        {
            Type = UIAssignAlertDialog.Type.MewkinNeed, OnClickClose = () => WaitScene(null).Forget(),
            CloseUIAction = next => WaitScene(next).Forget(), enableFader = true, canHideAnimation = false,
        });

    async Task WaitScene(Action? next)
    {
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.Until(() => !Manager.IsBusy);
            await Complete();
        }
        next?.Invoke();
    }

    /// <summary>The island is the player's again, also when the server doesn't hand anything over.</summary>
    async Task DoResult()
    {
        // The answer empties the record.
        var rewards = GetRewards();
        var isNew = rewards.Where(static found => !found.Reward.IsObtained).Select(static found => found.Reward.Id).ToHashSet();
        Hud?.ChangeVisible(TransitionAnchor.None);
        try
        {
            using (CommonUI.KeepTouchesOff())
            {
                await Receive();
                await Unpack(Array.ConvertAll(rewards, static found => found.Reward));
            }
            await ShowRewards(rewards, isNew);
        }
        catch (NetworkManager.NotifyException)
        {
            await Complete();
            return;
        }
        finally
        {
            Hud?.ChangeVisible(TransitionAnchor.All);
        }
        Place.FinishResult();
    }

    async Task ShowRewards((Reward Reward, bool IsRare)[] found, HashSet<int> isNew)
    {
        Reward[] rewards = Array.ConvertAll(found, static thing => thing.Reward);
        await CommonUI.I.Stacker.Show<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.ExpeditionAssetPath, new UITreasureBoxRewardDialog.Param
        {
            rewards = rewards, isRareRewards = Array.ConvertAll(found, static thing => thing.IsRare), newRewardIdSet = isNew,
            isShowEffect = false, IsDialog = true,
        });
        await Wait.Until(() => !Manager.IsBusy, Place.DestroyToken);
        await Complete();
        ThrowRewardItem(rewards);
    }

    /// <summary>Everything flies from whoever brought it to where it is counted.</summary>
    void ThrowRewardItem(Reward[] rewards)
    {
        if (GameUI.I.Top.OrNull() is not { } top)
            return;
        var bearers = Place.GetBearers();
        for (var i = 0; i < rewards.Length; i++)
            Throw(rewards[i], (bearers.Count > 0 ? bearers[i % bearers.Count].CachedTransform : Place.CameraCenterObject).Position)
                .Forget();
        top.ItemInventory.ShowExp(
            new UIItemInventory.ShowExpParam(Place.CameraCenterObject.Position, rewards.Length) { IsForce = true }).Forget();
        top.Header.UpdateCoinNum(isAnimation: true, CoinCountTime);

        async Task Throw(Reward reward, Vector3 from) => await top.Header.ShowArrival(reward, await reward.LoadIconAsync(), from);
    }

    protected override Task OnPauseSceneImpl()
    {
        tapLimit?.Dispose();
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        tapLimit = InputManager.I.LimitTaps();
        Hud?.ChangeVisible(TransitionAnchor.None);
        return Task.CompletedTask;
    }

    protected override Task OnDestroySceneImpl()
    {
        tapLimit?.Dispose();
        CameraManager.I.Control.SetDefaultState();
        FacilityManager.GetInstance()?.ShowAll();
        Charas?.ShowAllMewkin();
        if (Place.IsAlive())
            Place.EndViewMode();
        return Task.CompletedTask;
    }
}

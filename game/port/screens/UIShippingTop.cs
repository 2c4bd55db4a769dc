using System.Collections;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.SimpleEvent;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A trip of the ship is prepared: what it takes along, what that brings, and who goes.</summary>
public sealed partial class UIShippingTop : AppStackableUIBase<UIShippingTop.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ShippingControl Target;
        public Action? onClose;
    }

    public enum Event { CancelReward = 0, AddReward = 1, SubReward = 2, TryReserveCreatin = 3, TransitionAssign = 4 }

    public const string AssetPath = "UI/Shipping/Shipping_Top";
    const int AnimIndex_In = 0, AnimIndex_Out = 1;
    const float CoinPulseTime = 0.3f;

    public UIHeaderFooter headerFooter = null!;
    public UIShippingTradeInfo shippingTradeInfo = null!;
    public UIShippingRewardList shippingRewardList = null!;
    public SimpleTweenSequencePlayer transition = null!;
    public UIFacilityLevelGauge levelGauge = null!;

    Param param = null!;
    ShippingDestination? selectedShippingDestination;
    ReserveData reserveData = new();
    bool isClosing, isView;
    int currentTransitionIndex = -1;

    ShippingControl Port => param.Target;
    static UIGameTop? Hud => GameUI.IsValid ? GameUI.I.Top.OrNull() : null;
    static string Text(TextIdShipping id) => TextHolder.I.Get(Category.Shipping, id) ?? "";

    /// <summary>A port without a record is as good as new.</summary>
    int CargoCount => Port.UserShipping?.CargoCount ?? Port.Shipping!.CargoCount;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        selectedShippingDestination = ServerDataManager.I.ShippingDestination.Find(destination => destination.ShippingId == Port.Shipping!.ShippingId);
        reserveData = new ReserveData();
        InputManager.OnTapUpGlobal += OnTapUp;
        Hud?.ChangeVisible(TransitionAnchor.Header);
        headerFooter.ChangeTitleImmidiate(Port.Shipping!.Name);
        headerFooter.Show();
        shippingTradeInfo.Setup(new UIShippingTradeInfo.Param(Port.Shipping, selectedShippingDestination!, Port.UserShipping, reserveData));
        shippingRewardList.Setup(new UIShippingRewardList.Param { Destination = selectedShippingDestination!, CargoCount = CargoCount, ReserveData = reserveData });
        levelGauge.Init();
        levelGauge.Setup(Port.UserShipping?.Level ?? 1);
        EmitCollectEvent();
        Transition(AnimIndex_In, null);
        AppGameSceneManager.Dispatch(ShippingScene.Event.StartViewMode, new ShippingScene.ViewParam(ShippingScene.ViewModeType.Shipping, null));
        return null;
    }

    public override IEnumerator? OnClose()
    {
        InputManager.OnTapUpGlobal -= OnTapUp;
        param.onClose?.Invoke();
        return null;
    }

    /// <summary>Both who are at the port hear that it begins.</summary>
    void EmitCollectEvent()
    {
        Port.AssignMewkin?.AIRunner.OrNull()?.Peek()?.Context.Events.Emit("Collect");
        Port.NpcMewkin?.Blackboard?.Set("Collect", true);
    }

    void Transition(int index, Action? onComplete)
    {
        if (index == currentTransitionIndex)
        {
            onComplete?.Invoke();
            return;
        }
        transition.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = index, onEnd = () =>
            {
                currentTransitionIndex = index;
                onComplete?.Invoke();
            },
        });
    }

    [EventHandler(Event.AddReward)]
    public void OnAddReward(ShippingReward reward)
    {
        if (reserveData.List.Count >= CargoCount)
            shippingTradeInfo.ShowAlert(Text(TextIdShipping.FullReserveAlertMessage));
        else if (!reserveData.IsCovered(reward))
            shippingTradeInfo.ShowAlert(Text(TextIdShipping.LessMaterialAlertMessage));
        else if (ServerDataManager.I.UserArea.Level >= reward.RequiredUserLevel)
            reserveData.Add(reward);
    }

    [EventHandler(Event.SubReward)]
    public void OnSubReward(ShippingReward reward) => reserveData.Cancel(reward);

    [EventHandler(Event.CancelReward)]
    public void OnCacnelReward(int index) => reserveData.Cancel(index);

    public void OnClickStartAdventure()
    {
        if (!isClosing && TryStart())
            SendStartApi().Forget();
    }

    bool TryStart()
    {
        if (Port.AssignMewkin is null)
            return ShowItemLackDialog(ItemCategory.Chara, 1);
        if (ServerDataManager.I.User?.Coin < selectedShippingDestination!.RequiredCoin)
            return ShowItemLackDialog(ItemCategory.Coin, selectedShippingDestination.RequiredCoin);
        if (reserveData.List.Count > 0)
            return true;
        shippingTradeInfo.ShowAlert(Text(TextIdShipping.NoSelectStartAlertMessage));
        return false;
    }

    /// <summary>If the server doesn't agree, everything is as before.</summary>
    async Task SendStartApi()
    {
        var header = Hud?.Header;
        header?.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.Coin, true);
        try
        {
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ShippingStartApi
            {
                Param =
                {
                    ShippingDestinationId = selectedShippingDestination!.ShippingDestinationId, ShippingRewardIds = [.. reserveData.List.Select(static load => load.ShippingRewardId)],
                    UserCharaIds = [Port.AssignMewkin!.Data.UserCharaId],
                },
            }, isSheild: true);
        }
        catch (NetworkManager.NotifyException)
        {
            return;
        }
        finally
        {
            header?.SetDisableUpdateCurrencyAmount(UIGameTopHeader.ViewType.Coin, false);
        }
        reserveData.Clear();
        Port.StartShipping();
        header?.CoinUIUpdateAnim(CoinPulseTime, 0f, DestroyToken).Forget();
        Hud?.UpdateMewkinAmount();
        OnCloseButton();
    }

    /// <returns>Never true: the trip can't begin.</returns>
    bool ShowItemLackDialog(ItemCategory category, int count)
    {
        Stacker?.Push<UIItemLackDialog>(UIItemLackDialog.AssetPath, new UIItemLackDialog.Param { ItemCategory = category, NeedCount = count, OnClickOK = way => GoTo(way).Forget() });
        return false;
    }

    async Task GoTo(UIItemLackDialog.TransitionParam way)
    {
        using (CommonUI.KeepTouchesOff())
            await GameManager.I.ForceBackToGameTop();
        UIOpen.OpenUIFromLackDialog(way);
    }

    public void OnCloseButton()
    {
        if (isClosing)
            return;
        isClosing = true;
        OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        isClosing = true;
        PlayCancelSE();
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        try
        {
            if (Stacker is { } stacker && stacker.Holds(this))
                await stacker.Pop();
        }
        finally
        {
            AppGameScene.PopScene();
            reserveData.Clear();
            Hud?.ChangeVisible(TransitionAnchor.All);
            onComplete?.Invoke();
        }
    }

    void OnTapUp(Vector2 position, SceneObject? tapped)
    {
        if (isView)
            EndViewMode();
    }

    /// <summary>The player looks around without the screen.</summary>
    public void OnClickViewMode()
    {
        isView = true;
        Hud?.ChangeVisible(TransitionAnchor.None);
        Transition(AnimIndex_Out, null);
        headerFooter.Hide();
        AppGameSceneManager.Dispatch(ShippingScene.Event.StartViewMode, new ShippingScene.ViewParam(ShippingScene.ViewModeType.ViewMode, null));
    }

    void EndViewMode()
    {
        isView = false;
        Hud?.ChangeVisible(TransitionAnchor.Header);
        Transition(AnimIndex_In, null);
        headerFooter.Show();
        AppGameSceneManager.Dispatch(ShippingScene.Event.EndViewMode);
    }
}

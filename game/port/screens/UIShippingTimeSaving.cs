using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The ship comes back at once, for rubies.</summary>
public sealed class UIShippingTimeSaving : AppStackableUIBase<UIShippingTimeSaving.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ShippingControl ShippingControl;
        public Action? OnReduceTime;
    }

    public const string AssetPath = "UI/Shipping/Shipping_TimeSaving_Dialog";
    const float PurchaseRubyAnimTime = 0.4f;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label priceSingleText = null!, timeText = null!;
    public UISlider timeSlider = null!;

    /// <summary>What it brings.</summary>
    public UIItemAmountListItem[] rewardItemList = [];

    Param param = null!;
    bool isEscaping, isSendingApi;

    ShippingControl Port => param.ShippingControl;
    int Cost => ServerDataManager.I.ReduceTimeCost.GetCost(Port.LeftTimeSecond);
    static UIGameTop? Hud => GameUI.I.Top.OrNull();

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, () => OnEscape(null));
        var rewards = Port.UserShipping?.Rewards ?? [];
        for (var i = 0; i < rewardItemList.Length; i++)
        {
            rewardItemList[i].Owner.SetActive(i < rewards.Length);
            if (i < rewards.Length)
                rewardItemList[i].Setup(new ItemAmount { ItemId = rewards[i].Id, Amount = rewards[i].Amount });
        }
        Hud?.ChangeVisible(TransitionAnchor.Header);
        Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Gold, isImmediate: false);
        return null;
    }

    protected override void OnUpdate()
    {
        if (param is null || isEscaping || isSendingApi)
            return;
        if (Port.LeftTimeSecond < 1)
        {
            OnEscape(null);
            return;
        }
        timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon(Port.LeftTimeSecond);
        timeSlider.SetFillRate(Port.ProgressRate, isImmediate: true);
        priceSingleText.Text = $"{Cost}";
    }

    public void OnClickReduceTime()
    {
        if (isSendingApi || isEscaping)
            return;
        var cost = Cost;
        if (ServerDataManager.I.UserGold?.Sum >= cost)
            CommonUI.I.OpenUseGoldConfirmDialog(new UIGoldUseConfirmDialog.Param
            {
                Amount = cost, OnClickOk = () => RequestReduceTime().Forget(), Name = TextHolder.I.Get(Category.Game, TextIdGame.Shipping) ?? "",
                NameSuffix = TextHolder.I.Get(Category.Game, TextIdGame.ReduceSuffix_2), enableFader = true, canHideAnimation = false, canHideCallback = false,
            });
        else
            OfferRubies(cost);
    }

    void OfferRubies(int cost)
    {
        var dialog = new UIItemLackDialog.Param { ItemCategory = ItemCategory.AnyStarRuby, ButtonType = UIItemLackDialog.ButtonType.Ruby, NeedCount = cost };
        dialog.OnClickOK = way => Stacker!.Pop().ObserveComplete(() => UIOpen.OpenUIFromLackDialog(way));
        Stacker!.Push<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), dialog);
    }

    async Task RequestReduceTime()
    {
        if (Port.LeftTimeSecond < 1)
            return;
        isSendingApi = true;
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ShippingReduceTimeApi { Param = { UserShippingId = Port.UserShipping!.UserShippingId, GoldAmount = Cost } }, isSheild: true);
            Port.SkipShipping(isSkipReturnAnimation: true);
            if (Hud is { } hud)
                await hud.Header.GoldUIUpdateAnim(PurchaseRubyAnimTime, 0f, DestroyToken);
            param.OnReduceTime?.Invoke();
        }
        catch (NetworkManager.NotifyException) { }
        finally
        {
            isSendingApi = false;
        }
        OnEscape(null);
    }

    /// <summary>Once this one is on top: something may have been opened over it.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (isEscaping || Stacker is null)
        {
            onComplete?.Invoke();
            return;
        }
        isEscaping = true;
        Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        try
        {
            while (Stacker!.Holds(this))
                if (Stacker.Peek == this)
                    await Stacker.Pop();
                else
                    await Wait.NextFrame();
        }
        finally
        {
            Hud?.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin, isImmediate: true);
            Hud?.ChangeVisible(TransitionAnchor.All);
            onComplete?.Invoke();
        }
    }
}

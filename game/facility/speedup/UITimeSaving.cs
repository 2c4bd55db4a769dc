using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Ends orders at once for rubies: the one that is being made, or all of them.</summary>
public sealed class UITimeSaving : AppStackableUIBase<UITimeSaving.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public string userFacilityId = "";

        /// <summary>The first one is what the single price is for.</summary>
        public List<IUserFacilityCreation> creationList = [];

        public Action? onReduceTime;
        public Action? onAutoClosed;
    }

    public const string AssetPath = "UI/TimeSaving/TimeSaving";
    const float PurchaseRubyAnimTime = 0.4f;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UICreateReserveItem reserveSingleItem = null!;

    /// <summary>What all of them are.</summary>
    public UICreateReserveItem[] createReserveItems = [];

    /// <summary>Takes the last place when there are more orders than places.</summary>
    public SceneObject dotLine = null!;

    public Label priceSingleText = null!, priceAllText = null!;
    public Button singleButton = null!, allButton = null!;
    public CanvasGroup cellAllRoot = null!;

    Param param = null!;
    bool isLeaving, isSendingApi;
    (int Single, int All) shownPrice;

    List<IUserFacilityCreation> Orders => param.creationList;
    bool IsSeveral => Orders.Count > 1;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, () => OnEscape(null));
        ShowRubies(true);
        reserveSingleItem.Init(null, 1);
        for (var i = 0; i < createReserveItems.Length; i++)
            createReserveItems[i].Init(null, i + 1);
        ShowOrders();
        return null;
    }

    void ShowRubies(bool on)
    {
        if (GameUI.I.Top is not { } top)
            return;
        top.ChangeVisible(on ? TransitionAnchor.Header : TransitionAnchor.None);
        top.Header.ChangeVisible(on ? UIGameTopHeader.ViewType.Gold : UIGameTopHeader.ViewType.Coin, isImmediate: true);
    }

    void ShowOrders()
    {
        SetupReserveItems();
        GrayOutCellAll(!IsSeveral);
        UpdatePrice();
    }

    void SetupReserveItems()
    {
        var isMore = Orders.Count > createReserveItems.Length;
        dotLine.SetActive(isMore);
        reserveSingleItem.Setup(Orders.FirstOrDefault());
        for (var i = 0; i < createReserveItems.Length; i++)
        {
            createReserveItems[i].Owner.SetActive(IsSeveral && i < Orders.Count && (!isMore || i < createReserveItems.Length - 1));
            createReserveItems[i].Setup(Orders.ElementAtOrDefault(i));
        }
    }

    void GrayOutCellAll(bool isGrayOut)
    {
        allButton.Interactable = !isGrayOut;
        cellAllRoot.Alpha = isGrayOut ? 0.5f : 1f;
    }

    /// <summary>It falls with the time that is left.</summary>
    void UpdatePrice()
    {
        var price = (GetCost(isAll: false), IsSeveral ? GetCost(isAll: true) : 0);
        if (price == shownPrice)
            return;
        shownPrice = price;
        priceSingleText.Text = $"{shownPrice.Single}";
        priceAllText.Text = IsSeveral ? $"{shownPrice.All}" : "-";
    }

    int GetCost(bool isAll)
        => (isAll ? Orders : Orders.Take(1)).Sum(static order => ServerDataManager.I.ReduceTimeCost.GetCost(order.RemainTime));

    protected override void OnUpdate()
    {
        if (param is null || isLeaving || isSendingApi)
            return;
        if (Orders is not [{ RemainTime: > 0 }, ..])
        {
            AutoClose().Forget();
            return;
        }
        UpdatePrice();
        if (Orders.RemoveAll(static order => order.RemainTime < 1) == 0)
            return;
        ShowOrders();
        // The price that the player is asked for has changed.
        (Stacker!.Peek as UIGoldUseConfirmDialog)?.AutoClose();
    }

    public void OnClickReduceSingle() => OnClickReduceTime(isAll: false);
    public void OnClickReduceAll() => OnClickReduceTime(isAll: true);

    void OnClickReduceTime(bool isAll)
    {
        if (isSendingApi || isLeaving || Stacker is null)
            return;
        var cost = GetCost(isAll);
        if (ServerDataManager.I.UserGold?.Sum >= cost)
            AskForRubies(cost, isAll);
        else
            UIOpen.OfferRubies(Stacker, cost);
    }

    void AskForRubies(int cost, bool isAll)
        => Stacker!.Push<UIGoldUseConfirmDialog>(UIGoldUseConfirmDialog.AssetPath, new UIGoldUseConfirmDialog.Param
        {
            Amount = cost, OnClickOk = () => RequestReduceTime(isAll).Forget(),
            Name = Text(isAll ? TextIdGame.Farm_All : TextIdGame.Farm_One),
            NameSuffix = Text(TextIdGame.ReduceSuffix_1),
            IsDialog = true,
        });

    async Task RequestReduceTime(bool isAll)
    {
        if (Orders is not [{ RemainTime: > 1 }, ..])
            return;
        isSendingApi = true;
        var isPaid = false;
        using (CommonUI.KeepTouchesOff())
        {
            var header = GameUI.I.Top?.Header;
            header?.IsDisableUpdateGoldAmount = true;
            try
            {
                var (hurried, rubies) = ((isAll ? Orders : Orders.Take(1)).ToArray(), ServerDataManager.I.UserGold?.Sum ?? 0);
                await (hurried[0] is UserFishingActivity
                    ? RequestFishingReduceTime(hurried, rubies)
                    : RequestFacilityReduceTime(hurried, rubies));
                isPaid = true;
            }
            finally
            {
                header?.IsDisableUpdateGoldAmount = false;
                if (!isPaid)
                    Leave(null);
            }
            if (header is not null)
                await header.GoldUIUpdateAnim(PurchaseRubyAnimTime, 0f, DestroyToken);
        }
        Leave(param.onReduceTime);
    }

    async Task RequestFacilityReduceTime(IUserFacilityCreation[] hurried, int rubies)
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new FacilityReduceTimeApi
        {
            Param =
            {
                UserFacilityId = param.userFacilityId,
                UserFacilityCreationIds = Array.ConvertAll(hurried, static order => order.UserFacilityCreationId),
                GoldAmount = rubies,
            },
        }, isSheild: true);

    async Task RequestFishingReduceTime(IUserFacilityCreation[] hurried, int rubies)
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new FishingReduceTimeApi
        {
            Param =
            {
                UserFishingId = param.userFacilityId,
                SpotNo = Array.ConvertAll(hurried, static line => line.GridNo),
                GoldAmount = rubies,
            },
        }, isSheild: true);

    /// <summary>What was to be hurried is done by itself.</summary>
    async Task AutoClose()
    {
        isLeaving = true;
        if (Stacker!.Peek is UIGoldUseConfirmDialog goldUseConfirmDialog)
            goldUseConfirmDialog.AutoClose();
        else if (Stacker.Peek is UIItemLackDialogHint shortage)
            shortage.OnEscape(null);
        await Wait.Until(() => Stacker.Peek == this && !Stacker.IsProcessing, DestroyToken);
        isLeaving = false;
        Leave(param.onAutoClosed);
    }

    public override void OnEscape(Action? onComplete) => Leave(onComplete);

    void Leave(Action? onComplete)
    {
        if (isLeaving)
        {
            onComplete?.Invoke();
            return;
        }
        isLeaving = true;
        ShowRubies(false);
        base.OnEscape(onComplete);
    }
}

using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Packages that are sold for star rubies.</summary>
public sealed class RubyItemShop : AppStackableUIBase<RubyItemShop.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>The tab that is open first.</summary>
        public PremiumShopPackageCategory firstOpenType = PremiumShopPackageCategory.Bundle;

        public Action? OnClose;
    }

    public const string AssetPath = "UI/RubyItemShop/RubyItemShop";

    /// <summary>Whether a pass waits to be used, for the main screen.</summary>
    public const string SUBSCRIPTION_BADGE_SAVE_KEY = "SubscriptionBadgeSaveKey";

    const int CellCount = 6;
    const float PauseAfterLesson = 0.2f;

    /// <summary>What the tabs stand for. That of the passes is there while there are any.</summary>
    static readonly (PremiumShopPackageCategory Category, TextIdRubyItemShop Name)[] tabs =
    [
        (PremiumShopPackageCategory.Bundle, TextIdRubyItemShop.Title_ValuePackTab),
        (PremiumShopPackageCategory.PuzzleSkill, TextIdRubyItemShop.Title_PazzleSkillTab),
        (PremiumShopPackageCategory.Token, TextIdRubyItemShop.Title_TokenTab),
        (PremiumShopPackageCategory.SubscriptionPass, TextIdRubyItemShop.Title_SubscriptionTab),
    ];

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UITabRoot tabRoot = null!;
    public Label rubyAmountText = null!;
    public ScrollView scrollView = null!;
    public SceneObject cellTemplate = null!;
    public SceneObject emptyObj = null!;

    /// <summary>In place of the other list.</summary>
    public ScrollView passScrollView = null!;

    public SceneObject passTemplate = null!;

    /// <summary>A pass waits to be used.</summary>
    public SceneObject passActivatableBadge = null!;

    PremiumShopPackageCategory currentViewType;
    PremiumShopPackage[] packages = [];
    Param? param;

    public override UITransitionBase GetTransition() => transition;

    public static void Open(PremiumShopPackageCategory openType, Action? onClose = null)
        => GameUI.I.Stacker.Push<RubyItemShop>(AssetPath, new Param { firstOpenType = openType, OnClose = onClose, enableFader = true, canHideAnimation = false });

    public override IEnumerator OnOpen(Param? param)
    {
        this.param = param;
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.RubyItemShop]));
        window.Setup(Text(TextIdRubyItemShop.Title), null, null, () => OnEscape(null));
        for (var i = 0; i < tabs.Length; i++)
            tabRoot.tabs[i].SetText(Text(tabs[i].Name));
        var first = Math.Max(0, Array.FindIndex(tabs, tab => tab.Category == param?.firstOpenType));
        currentViewType = tabs[first].Category;
        tabRoot.ChangeTab(first);
        tabRoot.OnClick.Add(OnClickTab);
        emptyObj.SetActiveCheck(false);
        scrollView.Build(Array.Empty<RIS_CellBase.Data>(), cellTemplate, CellCount);
        passScrollView.Build(Array.Empty<RIS_CellBase.Data>(), passTemplate, CellCount);
        SpreadTabs();
        UpdateRubyAmount();
        RequestShopListApi().Forget();
    }

    async Task RequestShopListApi()
    {
        if (await NetworkManager.Ask(new PremiumShopListApi()) is { PremiumShopPackages: { } list } && this.IsAlive())
            Show(list);
    }

    public void Show(PremiumShopPackage[] list)
    {
        packages = list;
        SpreadTabs();
        UpdatePassActivatableBadge();
        ChangeView();
    }

    PremiumShopPackage[] Passes => Array.FindAll(packages, static package => package.Category == PremiumShopPackageCategory.SubscriptionPass);

    /// <summary>They share the whole width.</summary>
    void SpreadTabs()
    {
        var count = Passes.Length > 0 ? tabs.Length : tabs.Length - 1;
        foreach (var (i, tab) in tabRoot.tabs.Index())
        {
            var rect = tab.Owner.RectTransform;
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = (float)i / count }, rect.AnchorMax with { X = (i + 1f) / count });
            tab.Owner.SetActiveCheck(i < count);
        }
    }

    void UpdatePassActivatableBadge()
    {
        var isWaiting = Array.Exists(Passes, static pass => pass.IsActivatable);
        passActivatableBadge.SetActiveCheck(isWaiting);
        SaveData.Save(SUBSCRIPTION_BADGE_SAVE_KEY, isWaiting);
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.RubyItemShop, isWaiting);
    }

    void OnClickTab(int tab)
    {
        currentViewType = tabs[tab].Category;
        ChangeView();
    }

    void ChangeView()
    {
        var isPass = currentViewType == PremiumShopPackageCategory.SubscriptionPass;
        RIS_CellBase.Data[] shown = [.. packages.Where(package => package.Category == currentViewType).Select(package => new RIS_CellBase.Data(package, wanted => Take(wanted).Forget()))];
        scrollView.Owner.SetActiveCheck(!isPass);
        passScrollView.Owner.SetActiveCheck(isPass);
        emptyObj.SetActiveCheck(shown.Length == 0);
        (isPass ? passScrollView : scrollView).Rebuild(shown);
    }

    Task Take(PremiumShopPackage package) => package.IsActivatable ? Use(package) : Buy(package);

    /// <summary>The days of a pass are counted from now on. The main screen shows it.</summary>
    async Task Use(PremiumShopPackage package)
    {
        if (await NetworkManager.Ask(new PremiumShopUseApi { Param = { PremiumShopPackageId = package.PremiumShopPackageId } }) is not { } answer)
            return;
        ServiceLocator<IGameHud>.Instance?.UpdateSubscription();
        SoundEffects.Play(SE_ID.UI_Stamp);
        if (this.IsAlive())
            Show(answer.PremiumShopPackages ?? []);
    }

    async Task Buy(PremiumShopPackage package)
    {
        var cost = package.Costs[0];
        var price = new ShopCounter.Price(cost.ObjectType, cost.Amount, package.Name, package.StartAt, package.EndAt) { Bundle = package.Category == PremiumShopPackageCategory.Bundle ? package : null };
        // Where rubies come from is told above the shop.
        if (!await ShopCounter.Agree(price, static () => Task.CompletedTask))
            return;
        var request = new PremiumShopBuyRequest { PremiumShopPackageId = package.PremiumShopPackageId, Amount = 1, GoldAmount = ServerDataManager.I.UserGold?.Sum ?? 0 };
        if (await NetworkManager.Ask(new PremiumShopBuyApi { Param = request }) is not { } answer || !this.IsAlive())
            return;
        Show(answer.PremiumShopPackages ?? []);
        UpdateRubyAmount();
        if (package.Contents.Any(static content => content.ObjectType == ItemCategory.LotteryTicket))
            await HearOfTickets();
        await Thank(package);
    }

    /// <summary>The first ones bring their lesson, which has the first word.</summary>
    async Task HearOfTickets()
    {
        await Wait.Until(static () => ServiceLocator<ITutorials>.Instance is not { IsFeatureTutorial: true } lessons || lessons.IsReadFeatureTutorial(FeatureTutorialType.LotteryTicket), DestroyToken);
        using var hold = CommonUI.KeepTouchesOff();
        await Wait.Seconds(PauseAfterLesson, DestroyToken);
    }

    async Task Thank(PremiumShopPackage package)
    {
        var thanks = UIDialog.Param.Create(UIDialog.Type.OK, Text(TextIdRubyItemShop.ConfirmTitle), Text(TextIdRubyItemShop.BuySuccessMessage, package.Name));
        thanks.OpenSE = package.Category == PremiumShopPackageCategory.Token ? UIDialog.OpenSE.BuyGem : UIDialog.OpenSE.Default;
        if (await package.LoadIconOrNone(cache: true) is { } picture)
            OpenDialog(picture, thanks);
        else
            OpenDialog(thanks);
    }

    void UpdateRubyAmount() => rubyAmountText.Text = $"{ServerDataManager.I.UserGold?.Sum ?? 0}";

    public void OnClickAddRuby() => UIOpen.OpenRubyShop(UpdateRubyAmount).Forget();

    public override IEnumerator? OnClose()
    {
        TextHolder.I.Unload([Category.RubyItemShop]);
        param?.OnClose?.Invoke();
        return null;
    }
}

/*
 * Runs the ruby shop's screen: tabs, one view per category, the ruby count and the badge for a
 * waiting pass. OnOpen prepares the texts and tabs, then asks the server for the list; Show takes
 * each new list, whether from that request or from a purchase, and redraws from it. The fields
 * packages and currentViewType are the shared state, and ChangeView draws the one from the other.
 * A cell calls back through OnBought and then Thank once its purchase went through.
 */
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

    const float PauseAfterLesson = 0.2f;

    /// <summary>What the tabs stand for. That of the passes is there while there are any.</summary>
    static readonly PremiumShopPackageCategory[] tabIndexToCategory =
    [
        PremiumShopPackageCategory.Bundle, PremiumShopPackageCategory.PuzzleSkill, PremiumShopPackageCategory.Token,
        PremiumShopPackageCategory.SubscriptionPass,
    ];

    /// <summary>
    /// Runs parallel to tabIndexToCategory: an entry added or moved in one must be added or moved
    /// in the other.
    /// </summary>
    static readonly TextIdRubyItemShop[] tabNames =
    [
        TextIdRubyItemShop.Title_ValuePackTab, TextIdRubyItemShop.Title_PazzleSkillTab, TextIdRubyItemShop.Title_TokenTab,
        TextIdRubyItemShop.Title_SubscriptionTab,
    ];

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UITabRoot tabRoot = null!;
    public Label rubyAmountText = null!;
    public RIS_ViewBase[] views = [];

    /// <summary>A pass waits to be used.</summary>
    public SceneObject passActivatableBadge = null!;

    /// <summary>
    /// Kept when a new list arrives, so the player stays on the same tab after buying.
    /// </summary>
    PremiumShopPackageCategory currentViewType;
    /// <summary>
    /// Empty until the first answer, which makes Passes empty as well.
    /// </summary>
    PremiumShopPackage[] packages = [];
    Param? param;

    public override UITransitionBase GetTransition() => transition;

    public static void Open(PremiumShopPackageCategory openType, Action? onClose = null)
        => GameUI.I.Stacker.Push<RubyItemShop>(AssetPath, new Param
        {
            firstOpenType = openType, OnClose = onClose, enableFader = true, canHideAnimation = false,
        });

    public override IEnumerator OnOpen(Param? param)
    {
        this.param = param;
        // Must end before the first Text call below. OnClose unloads the same category.
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable([Category.RubyItemShop]));
        window.Setup(Text(TextIdRubyItemShop.Title), null, null, () => OnEscape(null));
        tabRoot.SetupText([.. tabNames.Select(static name => Text(name))]);
        var first = GetTabIndexByCategory(param?.firstOpenType);
        currentViewType = tabIndexToCategory[first];
        tabRoot.ChangeTab(first);
        // Added after ChangeTab, so nothing raised by choosing the first tab can reach OnClickTab.
        tabRoot.OnClick.Add(OnClickTab);
        // No view is shown before the list is there; otherwise an empty shop would be seen while
        // the request runs.
        foreach (var view in views)
            view.DisplaySwitching(false);
        SpreadTabs();
        UpdateRubyAmount();
        RequestShopListApi().Forget();
    }

    /// <summary>
    /// FindIndex gives -1 for null or a category without a tab, and Max turns that into 0, the
    /// Bundle tab. Token gives 2.
    /// </summary>
    static int GetTabIndexByCategory(PremiumShopPackageCategory? category)
        => Math.Max(0, Array.FindIndex(tabIndexToCategory, other => other == category));

    /// <summary>
    /// Also called by a cell when a new day has begun. Without an answer the old list stays, and
    /// after the wait the screen may be gone, hence IsAlive.
    /// </summary>
    internal async Task RequestShopListApi()
    {
        if (await NetworkManager.Ask(new PremiumShopListApi()) is { PremiumShopPackages: { } list } && this.IsAlive())
            Show(list);
    }

    /// <summary>
    /// The list is stored first, because the tabs, the badge and the view all read it from the
    /// field.
    /// </summary>
    public void Show(PremiumShopPackage[] list)
    {
        packages = list;
        SpreadTabs();
        UpdatePassActivatableBadge();
        ChangeView();
    }

    PremiumShopPackage[] Passes
        => Array.FindAll(packages, static package => package.Category == PremiumShopPackageCategory.SubscriptionPass);

    /// <summary>They share the whole width.</summary>
    void SpreadTabs()
    {
        // Leaving out the passes just shortens the row by one, which works only while
        // SubscriptionPass stands last in tabIndexToCategory.
        var count = Passes.Length > 0 ? tabIndexToCategory.Length : tabIndexToCategory.Length - 1;
        foreach (var (i, tab) in tabRoot.tabs.Index())
        {
            // Tab 1 of 4 reaches from 0.25 to 0.5 of the width, and tab 1 of 3 from about 0.33 to
            // 0.67. The cast keeps the division from being done in whole numbers.
            var rect = tab.Owner.RectTransform;
            (rect.AnchorMin, rect.AnchorMax) = (rect.AnchorMin with { X = (float)i / count }, rect.AnchorMax with { X = (i + 1f) / count });
            tab.Owner.SetActiveCheck(i < count);
        }
    }

    void UpdatePassActivatableBadge()
    {
        // One result feeds three places: the badge in this screen, the saved flag and the badge of
        // the top screen. They must change together.
        var isWaiting = Array.Exists(Passes, static pass => pass.IsActivatable);
        passActivatableBadge.SetActiveCheck(isWaiting);
        SaveData.Save(SUBSCRIPTION_BADGE_SAVE_KEY, isWaiting);
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.RubyItemShop, isWaiting);
    }

    void OnClickTab(int tab)
    {
        currentViewType = tabIndexToCategory[tab];
        ChangeView();
    }

    void ChangeView()
    {
        // Only the view of the open tab is built. The others are hidden and get the current list
        // when their tab is chosen.
        foreach (var view in views)
        {
            view.DisplaySwitching(view.PackageCategory == currentViewType);
            if (view.PackageCategory == currentViewType)
                view.UpdateScrollView(packages, OnBought);
        }
    }

    void OnBought(PremiumShopPackage[] packages)
    {
        Show(packages);
        UpdateRubyAmount();
    }

    /// <summary>The first ones bring their lesson, which has the first word.</summary>
    async Task HearOfTickets()
    {
        // Goes on at once when there is no tutorial service or it has no feature tutorials;
        // otherwise waits until the LotteryTicket lesson was read.
        await Wait.Until(static () => ServiceLocator<ITutorials>.Instance is not { IsFeatureTutorial: true } lessons
            || lessons.IsReadFeatureTutorial(FeatureTutorialType.LotteryTicket), DestroyToken);
        // Held until the method ends, so touches stay off during the pause before the thanks
        // appear.
        using var hold = CommonUI.KeepTouchesOff();
        await Wait.Seconds(PauseAfterLesson, DestroyToken);
    }

    internal async Task Thank(PremiumShopPackage package)
    {
        // The wait comes before the dialog is made, so that the thanks do not cover the lesson.
        if (package.Contents.Any(static content => content.ObjectType == ItemCategory.LotteryTicket))
            await HearOfTickets();
        var thanks = UIDialog.Param.Create(
            UIDialog.Type.OK, Text(TextIdRubyItemShop.ConfirmTitle), Text(TextIdRubyItemShop.BuySuccessMessage, package.Name));
        thanks.OpenSE = package.Category == PremiumShopPackageCategory.Token ? UIDialog.OpenSE.BuyGem : UIDialog.OpenSE.Default;
        // Without a picture the thanks still appear, in the plain dialog.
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
        // Comes after the unloading, so the callback can't count on this shop's texts.
        param?.OnClose?.Invoke();
        return null;
    }
}

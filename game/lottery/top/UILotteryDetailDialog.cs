/*
 * Lists the prizes of a lottery, one tab for each ball colour. OnOpen matches tabs to groups by
 * position, registers OnClickTab and chooses the first tab. OnClickTab fetches the prizes of that
 * group and fills the one scroll view that all tabs share. Ball pictures arrive on their own and
 * don't hold up the opening.
 */
using System.Collections;
using Engine.Rendering;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All the prizes of a lottery, by the colours of their balls.</summary>
public sealed class UILotteryDetailDialog : AppStackableUIBase<UILotteryDetailDialog.Param>
{
    public const string AssetPath = "UI/Lottery/LotteryDetail";

    const int CellCount = 10;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public ILotteryDetail LotteryDetail = null!;

        /// <summary>The colour that is open first.</summary>
        public int DefaultGroupId;

        public string RateUrl = "";
    }

    public UIWindow uiWindow = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public SceneObject cellTemplate = null!;
    public UITabRoot tabRoot = null!;
    public SceneObject rateButtonObj = null!;

    Param param = new();
    /// <summary>
    /// False until the scroll view has been built once; it decides between Build and Rebuild.
    /// </summary>
    bool isInitCell;

    public override UITransitionBase GetTransition() => transition;

    LotteryAppearanceGroup[] Groups => param.LotteryDetail.ItemGroups;

    public override IEnumerator? OnOpen(Param? param)
    {
        // Must come first, since Groups reads the lottery from this field.
        this.param = param!;
        uiWindow.Setup(Text(TextIdLotteryUI.DetailDialog_Title), null, null, () => OnEscape(null));
        rateButtonObj.SetActive(!string.IsNullOrEmpty(param!.RateUrl));
        for (var i = 0; i < tabRoot.tabs.Length; i++)
        {
            // Tabs beyond the number of groups are hidden: with 5 tabs and 3 groups, indexes 3 and
            // 4 go.
            tabRoot.tabs[i].Owner.SetActive(i < Groups.Length);
            if (i < Groups.Length)
                ShowBall(tabRoot.tabs[i], Groups[i]).Forget();
        }
        tabRoot.OnClick.Add(OnClickTab);
        // An unknown colour gives -1, which Max turns into the first tab. For ids 3, 7, 9, a
        // default of 7 opens index 1 and a default of 5 opens index 0. Without groups no tab is
        // chosen, as OnClickTab would index an empty array.
        if (Groups.Length > 0)
            tabRoot.ChangeTab(Math.Max(0, Array.FindIndex(Groups, group => group.LotteryAppearanceGroupId == param.DefaultGroupId)));
        return null;
    }

    static async Task ShowBall(UITabItem tab, LotteryAppearanceGroup group)
    {
        // The tab may be gone by the time its picture has loaded.
        if (await ServiceLocator<IContentLoader>.Instance.FindAsync<Sprite>(group.GetBallIconPath()) is { } ball && tab.IsAlive())
            tab.SetIcon(ball);
    }

    public void OnClickTab(int index)
    {
        var prizes = param.LotteryDetail.GetGroupItems(Groups[index].LotteryAppearanceGroupId)
            .Select(prize => new UILotteryDetailDialogCell.Data(prize, param.LotteryDetail.IsShowRemaining));
        if (isInitCell)
            scrollView.Rebuild(prizes);
        else
            scrollView.Build(prizes, cellTemplate, CellCount);
        isInitCell = true;
    }

    /// <summary>The odds lie above the prizes, which stay as they are.</summary>
    public void OnClickRate()
        => Stacker!.Push<UIDialogWebView>(
            UIDialogWebView.AssetPath,
            new UIDialogWebView.Param(param.RateUrl, "提供割合", UIDialogWebView.ButtonType.Close) { IsDialog = true });
}

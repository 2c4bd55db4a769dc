/*
 * Lists the rewards handed over in Param, which UIExpeditionTop has already cleared of secret
 * ones. OnOpen works out once for each reward whether its limit is reached, puts those last and
 * gives the cells to the scroll view. Each cell then draws itself from its Param in UpdateData.
 */
using System.Collections;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Everything that may be found at a destination, except for what is a secret.</summary>
public sealed class UIExpeditionRewardInfo : AppStackableUIBase<UIExpeditionRewardInfo.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public ExpeditionReward[] RewardItems = [];
    }

    public const string AssetPath = "UI/Expedition/Expedition_RewardInfo_Dialog";
    const int Cells = 8;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public UIExpeditionRewardInfoListItem itemOriginal = null!;

    public override UITransitionBase GetTransition() => transition;

    /// <summary>What can't be had again today comes last.</summary>
    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(null, OnClickClose);
        // Nothing is worked out yet: the selection runs when ToList below asks for it, and only
        // that once.
        var rewards = param!.RewardItems.Select(
            static reward => new UIExpeditionRewardInfoListItem.Param(reward, !ExpeditionControl.CanGetMore(reward)));
        // False sorts before true, and OrderBy keeps the order among equals. If A and C of A, B,
        // C, D have reached their limit, the list reads B, D, A, C.
        scrollView.Build(
            rewards.OrderBy(static cell => cell.isGrayout).ToList(), itemOriginal.Owner, Cells, ScrollView.DefaultScrollPosition);
        return null;
    }

    public void OnClickClose() => OnEscape(null);
}

public sealed class UIExpeditionRewardInfoListItem : ScrollViewItemBase<UIExpeditionRewardInfoListItem.Param>
{
    /// <summary>
    /// The shade is settled when the dialog opens. A limit that ends while it is open shows only
    /// after opening it again.
    /// </summary>
    public sealed record Param(ExpeditionReward reward, bool isGrayout);

    public UIThumbnailReward icon = null!;
    public UIItemInfoAttach? iconAttach;

    /// <summary>The card of usual things, that of rare ones, and the shade over what can't be had today.</summary>
    public SceneObject bgNormal = null!, bgRare = null!, shadowObj = null!;

    /// <summary>
    /// A cell without data hides and answers false; with data it shows again, so the same cell can
    /// go from one to the other.
    /// </summary>
    public override bool UpdateData(Param? data)
    {
        Owner.SetActive(data is not null);
        if (data is null)
            return false;
        Setup(data);
        return true;
    }

    void Setup(Param data)
    {
        var (reward, isRare) = (data.reward.GetReward(), data.reward.Rarity == ExpeditionRewardRarity.Rare);
        // Both cards are set each time, so nothing is left over from a reward that the cell showed
        // before.
        bgRare.SetActive(isRare);
        bgNormal.SetActive(!isRare);
        shadowObj.SetActive(data.isGrayout);
        icon.Setup(reward);
        var isUnknown = UIExpeditionListItem.IsUnknown(reward);
        icon.SetSilhouette(isUnknown);
        iconAttach?.ChangeNeedUnknown(isUnknown);
    }
}

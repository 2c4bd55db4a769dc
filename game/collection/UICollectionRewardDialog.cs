using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What each step of a page brings.</summary>
public sealed class UICollectionRewardDialog : AppStackableUIBase<UICollectionRewardDialog.Param>
{
    public const string AssetPath = "UI/Collection/CollectionRewardList";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserResearch UserResearch = null!;

        public static Param Create(UserResearch research) => new() { UserResearch = research, enableFader = true, changeBGSibling = true, canHideAnimation = false, canHideCallback = false };
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(TextHolder.I.Get(Category.CollectionUI, TextIdCollectionUI.Reward_Title), null, null, () => OnEscape(null));
        var research = param!.UserResearch;
        var received = research.GetStepCompleteCount();
        scrollView.Build(research.Research!.Steps.Select((step, i) => new UICollectionRewardListCell.Param(step, i < received)), listItem.Root);
        return null;
    }
}

public sealed class UICollectionRewardListCell : ScrollViewItemBase<UICollectionRewardListCell.Param>
{
    public sealed record Param(ResearchStep Step, bool IsComplete);

    public Label recordCount = null!;
    public UIThumbnailReward rewardIcon = null!;
    public Label rewardCount = null!;
    public SceneObject completeIcon = null!;

    public override bool UpdateData(Param? data)
    {
        if (data is null)
            return false;
        recordCount.Text = data.Step.Count.ToString();
        rewardIcon.Setup(data.Step.Rewards[0]);
        rewardCount.Text = $"×{data.Step.Rewards[0].Amount}";
        completeIcon.SetActive(data.IsComplete);
        return false;
    }
}

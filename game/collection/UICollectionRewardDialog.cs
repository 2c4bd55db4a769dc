using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What each step of a page brings.</summary>
public sealed class UICollectionRewardDialog : AppStackableUIBase<UICollectionRewardDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/Collection/CollectionRewardList";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserResearch UserResearch = null!;

        public static Param Create(UserResearch research) => new() { UserResearch = research, IsDialog = true };
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;

    /// <summary>What the steps count, and what they bring.</summary>
    public Label recordInfoText = null!, rewardInfoText = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(TextIdCollectionUI.Reward_Title), null, null, () => OnEscape(null));
        var research = param!.UserResearch;
        recordInfoText.Text = Text(research.Research!.Category switch
        {
            ResearchCategory.Fish => TextIdCollectionUI.Reward_Record_Fish,
            ResearchCategory.Treasure => TextIdCollectionUI.Reward_Record_Treasure,
            ResearchCategory.Facility => TextIdCollectionUI.Reward_Record_Facility,
            _ => TextIdCollectionUI.Reward_Record_Collection,
        });
        rewardInfoText.Text = Text(TextIdCollectionUI.Reward_Reward);
        var received = research.GetStepCompleteCount();
        scrollView.Build(
            research.Research.Steps.Select((step, i) => new UICollectionRewardListCell.Param(i + 1, research.Research, step, i < received)),
            listItem.Root);
        return null;
    }
}

public sealed class UICollectionRewardListCell : ScrollViewItemBase<UICollectionRewardListCell.Param>
{
    public sealed record Param(int Index, Research Research, ResearchStep Step, bool IsComplete);

    /// <summary>As many stars are lit as the step's number says.</summary>
    public UIFacilityLevelGauge recordCrown = null!;

    public Label recordCount = null!;
    public UIThumbnailReward rewardIcon = null!;
    public Label rewardCount = null!;
    public SceneObject completeIcon = null!;

    public override bool UpdateData(Param? data)
    {
        if (data is null)
            return false;
        recordCrown.Setup(data.Index);
        recordCount.Text = data.Research.LabelOf(data.Step);
        rewardIcon.Setup(data.Step.Rewards[0]);
        rewardCount.Text = $"×{data.Step.Rewards[0].Amount}";
        completeIcon.SetActive(data.IsComplete);
        return false;
    }
}

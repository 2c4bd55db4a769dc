using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a treasure brings.</summary>
public sealed class UICollectionRewardTreasureDialog : AppStackableUIBase<UICollectionRewardTreasureDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/Collection/CollectionRewardTreasure";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Reward Reward = null!;

        public static Param Create(Reward reward) => new() { Reward = reward, IsDialog = true };
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UITreasureBoxRewardItem rewardItem = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        window.Setup(Text(TextIdCollectionUI.Reward_Treasure_Title), null, null, () => OnEscape(null));
        rewardItem.UpdateData(new UITreasureBoxRewardItem.Param { reward = param!.Reward });
        return null;
    }
}

using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A balloon over a reward with its name, and the room that a decoration takes.</summary>
public class UIRewardItemInfo : Component
{
    public UITransitionTweenAnimation? transAnimation;
    public UIObjectSizeInfo? objectSizeInfo;
    public Label nameText = null!;

    /// <summary>How far above the reward it stands.</summary>
    public float offsetY = 80f;

    public void Show(Reward reward, Vector3 position) => Show(GetNameFromReward(reward), position, reward.Id, reward.Type);

    public virtual void Show(string name, Vector3 position, int id, ItemCategory itemCategory)
    {
        Owner.SetActive(true);
        Transform.Position = position + new Vector3(0f, offsetY * (Transform.Parent?.LossyScale.Y ?? 1f), 0f);
        nameText.Text = name;
        ShowObjectSizeInfo(id, itemCategory);
        if (transAnimation is { CanShow: true })
            transAnimation.Show();
    }

    public void Hide()
    {
        if (transAnimation is { CanHide: true })
            transAnimation.Hide();
    }

    /// <summary>Empty for kinds that need no name, and for missing records.</summary>
    public static string GetNameFromReward(Reward reward) => reward.Type switch
    {
        ItemCategory.StarRuby => "",
        ItemCategory.FreeStarRuby => "ルビー",
        _ => reward.GetName() ?? "",
    };

    public void ShowObjectSizeInfo(int id, ItemCategory itemCategory)
    {
        objectSizeInfo?.Owner.SetActive(false);
        if (objectSizeInfo is null || itemCategory != ItemCategory.Deco || ServerDataManager.I.Deco.Get(id) is not { } deco)
            return;
        objectSizeInfo.Owner.SetActive(true);
        objectSizeInfo.Setup(deco);
    }
}

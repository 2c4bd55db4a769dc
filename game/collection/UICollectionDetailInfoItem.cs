using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>Who makes a thing, or what catches a fish.</summary>
public sealed class UICollectionDetailInfoItem : Component
{
    public Label creationTitle = null!;

    /// <summary>The house or lure from which it comes.</summary>
    public SceneObject creationRoot = null!;

    public UIThumbnailBase creationIcon = null!;
    public Label creationName = null!;

    /// <summary>For what comes from neither.</summary>
    public Label creationInfo = null!;

    public void Setup(Research page)
    {
        creationTitle.Text = Text(page.Category == ResearchCategory.Fish
            ? TextIdCollectionUI.Detail_Place_Title_Fish
            : TextIdCollectionUI.Detail_Place_Title_Creation);
        var (name, icon) = FindMaker(page);
        creationRoot.SetActive(icon is not null);
        creationIcon.SetIcon(icon);
        creationName.Text = name ?? "";
        creationInfo.Text = icon is null ? page.Description : "";
    }

    static (string? Name, IIconRecord? Icon) FindMaker(Research page)
    {
        if (ItemSources.FindHouse(page.ObjectId) is { } house)
            return (house.Name, house);
        return ServerDataManager.I.Lure.GetListByItemId(page.ObjectId).FirstOrDefault() is { } lure ? (lure.Name, lure.Item) : default;
    }
}

/// <summary>What a house makes.</summary>
public sealed class UICollectionDetailInfoFacility : Component
{
    /// <summary>Holds a cell for each recipe.</summary>
    public SceneObject createItemRoot = null!;

    public void Setup(Research page) => UIFacilityDetail_ListItem.MakeRecipeList(
        [.. createItemRoot.FindAll<UIFacilityDetail_ListItem>(inactive: true)], page.GetFacility()?.Recipes ?? []);
}

/// <summary>Where treasures lie, and what this one brings, for as long as nobody has found it; then it has words of its own.</summary>
public sealed class UICollectionDetailInfoTreasure : Component
{
    public SceneObject infoRewardRoot = null!;
    public UIThumbnailReward infoRewardItem = null!;
    public Label infoRewardAmount = null!;

    /// <param name="isSought">Nobody has found it.</param>
    public void Setup(Research page, bool isSought)
    {
        infoRewardRoot.SetActive(isSought);
        if (!isSought)
            return;
        var reward = page.Steps[0].Rewards[0];
        infoRewardItem.Setup(reward);
        infoRewardAmount.Text = $"×{reward.Amount}";
    }
}

namespace Mewkin2;

/// <summary>A treasure keeps its looks to itself until the player holds one.</summary>
public sealed class UIThumbnailTreasure : UIThumbnailBase
{
    public SceneObject unknownRoot = null!;

    public void Setup(int itemId)
    {
        var isKnown = ServerDataManager.I.UserItem.Get(itemId) is { Amount: > 0 };
        unknownRoot.SetActiveCheck(!isKnown);
        iconImage.Owner.SetActiveCheck(isKnown);
        if (isKnown)
            SetIconByItemID(itemId);
    }
}

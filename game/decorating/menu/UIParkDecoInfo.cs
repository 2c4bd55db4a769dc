using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The name of whatever the player's finger rests on, and the room that it takes.</summary>
public sealed class UIParkDecoInfo : UIRewardItemInfo
{
    string? itemName;

    /// <summary>There is something to read.</summary>
    public bool IsShown => itemName is not null;

    public override void Show(string name, Vector3 position, int id, ItemCategory itemCategory)
    {
        itemName = name;
        base.Show(name, position, id, itemCategory);
    }

    public void Hide(bool isSkip)
    {
        itemName = null;
        Hide();
        if (isSkip)
            transAnimation?.Skip();
    }
}

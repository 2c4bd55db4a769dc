namespace Mewkin2;

/// <summary>The name of whatever the player's finger rests on, and the room that it takes.</summary>
public sealed class UIParkDecoInfo : UIRewardItemInfo
{
    public void Hide(bool isSkip)
    {
        Hide();
        if (isSkip)
            transAnimation?.Skip();
    }
}

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The decorations in storage.</summary>
public sealed class UIMultipleEditModeShelf_Deco : UIDecoShelf
{
    protected override bool IsListed(UserDeco owned) => owned.UsableAmount > 0;

    /// <summary>The player may have come for the houses beside them.</summary>
    protected override bool KnowsNews => ServerDataManager.IsValid && !DecoUtil.NeedNoticeTabBadge(DecoTab.All);

    public void PlayDecoBonusAnimation(bool isShown)
    {
        foreach (var cell in scrollView.Content!.Owner.FindAll<UIParkDecoMenuItem>())
            cell.PlayDecoBonusAnimation(isShown);
    }

    public void ClickFloorTab() => tabRoot.OnClickTab((int)DecoTab.Floor);
}

using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The buttons at the left thumb: the island, its shop, and the puzzle.</summary>
public sealed class UIHomeLeft : GameTopTransitionalUI
{
    public HudButton shopButton = null!;
    public HudButton puzzleButton = null!;

    /// <summary>The puzzle waits to be played on.</summary>
    public UIHomePuzzleButton homePuzzleButton = null!;

    /// <summary>The player's things, behind a handle at the edge; it comes and goes with this part.</summary>
    public UITransitionTweenAnimation UIAssignItemListRoot = null!;

    public UIAssignItemInventory itemInventory = null!;

    protected override void OnStartShow()
    {
        LetThingsBeTouched(true);
        UIAssignItemListRoot.Show();
    }

    protected override void OnStartHide()
    {
        itemInventory.Close();
        LetThingsBeTouched(false);
        UIAssignItemListRoot.Hide();
    }

    /// <summary>The handle only fades: unseen, it would still lie over other screens.</summary>
    void LetThingsBeTouched(bool isOn) => UIAssignItemListRoot.Owner.GetOrAdd<CanvasGroup>().BlocksTouches = isOn;

    public void CloseItemInventory() => itemInventory.Close(isPlayCloseSE: true);

    public void ChangeVisiblePuzzleButton() => homePuzzleButton.SetPuaseIcon();

    /// <summary>The island's own picture of itself.</summary>
    public AreaImageResourceAdjuster islandMenuBtnImageAdjuster = null!;

    public void UpdateArea()
    {
        islandMenuBtnImageAdjuster.Attach().Forget();
        ChangeVisiblePuzzleButton();
    }
}

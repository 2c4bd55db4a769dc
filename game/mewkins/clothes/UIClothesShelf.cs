using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All that the player's Mewkins could wear, and what they do wear.</summary>
public sealed class UIClothesShelf : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/ClothesShelf/ClothesShelf";

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public UIMewkinDetailClothesList clothesShelfView = null!;

    readonly HiddenHud hud = new();

    public override UITransitionBase? GetTransition() => transition;

    public static void Open() => UIOpen.Push<UIClothesShelf>(AssetPath);

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        hud.Hide();
        headerFooter.Show();
        return null;
    }

    /// <summary>Somebody may have put something on meanwhile.</summary>
    public override IEnumerator? OnShow()
    {
        clothesShelfView.Browse(OnPushedCell);
        return null;
    }

    void OnPushedCell(CostumeCopy copy) => UIClothDetailDialog.Open(Stacker!, copy, () => OnChangeClothes(copy));

    void OnChangeClothes(CostumeCopy copy)
        => Stacker!.Push<UIClothesChangeMewkinDialog>(UIClothesChangeMewkinDialog.AssetPath, new UIClothesChangeMewkinDialog.Param
        {
            Copy = copy, IsDialog = true,
        });

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        return null;
    }
}

using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What stands on the shelf. Each kind of goods has its own way to be looked at.</summary>
public abstract class UIShopTopCellParts_Base : Component
{
    /// <summary>Of goods that aren't there themselves.</summary>
    public UIThumbnailBase? iconImage;

    /// <param name="package">What is sold.</param>
    /// <param name="canBuy">Neither sold out nor too early for the player, nor for another island.</param>
    public abstract void Setup(ShopItemPackage package, bool canBuy);
}

/// <summary>Whatever a picture is enough for. A ticket of the puzzle is one itself.</summary>
public sealed class UIShopTopCellParts_Item : UIShopTopCellParts_Base
{
    static readonly Color Away = new(1f, 1f, 1f, 0.45f);

    public UIPuzzleTicket puzzleTicket = null!;

    public override void Setup(ShopItemPackage package, bool canBuy)
    {
        puzzleTicket.Owner.SetActiveCheck(package.IsPuzzlePass);
        iconImage!.Owner.SetActiveCheck(!package.IsPuzzlePass);
        if (package.IsPuzzlePass)
        {
            puzzleTicket.Setup(ServerDataManager.I.PuzzlePass.Get(package.GetContentId()));
            return;
        }
        iconImage.SetIcon(package.IconRecord);
        iconImage.IconImage.Color = canBuy ? Color.White : Away;
    }
}

/// <summary>Those who would like to move here stand on the shelf themselves.</summary>
public sealed class UIShopTopCellParts_Mewkin : UIShopTopCellParts_Base
{
    public UIMewkinManekin mewkinManekin = null!;

    /// <summary>Whoever comes with a later level isn't to be seen yet.</summary>
    public SceneObject unknownMewkin = null!;

    public override void Setup(ShopItemPackage package, bool canBuy)
    {
        mewkinManekin.Owner.SetActiveCheck(canBuy);
        unknownMewkin.SetActiveCheck(!canBuy);
        if (canBuy)
            mewkinManekin.Setup(package);
    }
}

/// <summary>Decorations that belong together, in one picture, with their name: the way to the series.</summary>
public class UIShopTopCellParts_DecoSeries : UIShopTopCellParts_Base
{
    public Label packageName = null!;

    protected virtual ShopItemPackage.SeriesIconType IconType => ShopItemPackage.SeriesIconType.Default;

    public override void Setup(ShopItemPackage package, bool canBuy)
    {
        iconImage!.SetIcon(package.SeriesPicture(IconType));
        packageName.Text = package.PackageName;
    }
}

/// <summary>Within a series, all of it at once.</summary>
public sealed class UIShopTopCellParts_DecoSet : UIShopTopCellParts_DecoSeries
{
    /// <summary>What the parts cost one by one.</summary>
    public Label beforeDiscountItemPrice = null!;

    protected override ShopItemPackage.SeriesIconType IconType => ShopItemPackage.SeriesIconType.SetItem;

    public override void Setup(ShopItemPackage package, bool canBuy)
    {
        base.Setup(package, canBuy);
        beforeDiscountItemPrice.Text = Utility.FormatNumber(UIShopTopInlineDecoSeries.GetBeforeDiscountPrice(package));
    }
}

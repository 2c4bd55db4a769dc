/*
 * Shows a set of decorations on the counter: one picture for the whole, the summed price of its
 * parts, and a scroll list of them. Setup pairs each content with its Deco record and gives the
 * pairs to the scroll view, whose cells take them in UpdateData. GetBeforeDiscountPrice keeps no
 * state, and UIShopTopSeriesParts uses it too, so both places show the same sum.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Decorations that belong together, side by side, and what they would cost one by one.</summary>
public sealed class UIShopTopInlineDecoSeries : UIShopTopInlineBase
{
    const int DefaultListPool = 20;

    public ScrollView scrollView = null!;
    public SceneObject scrollItemTemplate = null!;
    public Label beforeDiscountItemPriceText = null!;

    /// <summary>All of it in one picture.</summary>
    public UIThumbnailBase iconImage = null!;

    public override void Setup(ShopItemPackage package)
    {
        base.Setup(package);
        iconImage.SetIcon(package.SeriesPicture(ShopItemPackage.SeriesIconType.SetItem));
        beforeDiscountItemPriceText.Text = Utility.FormatNumber(GetBeforeDiscountPrice(package));
        // A content without a Deco record is dropped here, so cells can rely on Deco. The
        // null-forgiving mark holds only until the Where behind it.
        UIShopDecoSeriesCell.Data[] parts =
        [
            .. package.Content
                .Select(static content => new UIShopDecoSeriesCell.Data(content, ServerDataManager.I.Deco.Get(content.ContentId)!))
                .Where(static part => part.Deco is not null),
        ];
        // Build takes the template and pool size and is for the first Setup; later ones refill the
        // same view.
        if (scrollView.IsInitialized)
            scrollView.Rebuild(parts, default(Vector2));
        else
            scrollView.Build(parts, scrollItemTemplate, DefaultListPool);
    }

    /// <summary>What the parts cost alone.</summary>
    internal static int GetBeforeDiscountPrice(ShopItemPackage set)
    {
        // Looks only among goods of the set's own category. If there are none, the sum is 0.
        var goods = ServerDataManager.I.UserShopItemPackages.Get((int)set.Category)?.ShopItemPackageStructs ?? [];
        // Takes the first other package with the same content id that is no set itself. Two of a
        // part at 100, one at 50 and one not sold alone make 250, as the last counts 0.
        return set.Content.Sum(content => (Array.Find(
            goods, package => package != set && !package.IsSetBuy && package.GetContentId() == content.ContentId)?.price
            ?? 0)
            * content.ContentAmount);
    }
}

/// <summary>A decoration of a set, and how many of it belong to that.</summary>
public sealed class UIShopDecoSeriesCell : ScrollViewItemBase<UIShopDecoSeriesCell.Data>
{
    public sealed record Data(ShopItem Content, Deco Deco);

    public UIThumbnailBase iconImage = null!;
    public Label amountText = null!;

    /// <summary>Mewkins play with it.</summary>
    public SceneObject motionRoot = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        // Stored before the test, so an emptied cell also forgets its old part and OnClick does
        // nothing.
        if ((this.data = data) is not { Deco: var deco, Content.ContentAmount: var amount })
            return false;
        iconImage.SetIcon(deco);
        amountText.Text = amount > 1 ? $"×{amount}" : "";
        motionRoot.SetActiveCheck(deco.HasMotion);
        return true;
    }

    public void OnClick()
    {
        if (data?.Content is { } content)
            CommonUI.I.OpenItemDetailDialog(
                new Reward((ItemCategory)content.ItemCategory, content.ContentId, content.ContentAmount), isShowCaseMode: true);
    }
}

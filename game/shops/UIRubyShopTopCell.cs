/*
 * UpdateData keeps the product and writes its name, price and description, and OnClick hands that
 * product to the UIRubyShopTop found among the parents. A tap does nothing while the cell has no
 * product or no such parent.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Some star rubies, and their price in money.</summary>
public sealed class UIRubyShopTopCell : ScrollViewItemBase<IapProduct>
{
    public Label textProductName = null!;
    public Label textPrice = null!;
    public Label textCount = null!;

    IapProduct? product;

    public override bool UpdateData(IapProduct? data)
    {
        product = data;
        if (data is not null)
        {
            textProductName.Text = data.ProductName;
            textPrice.Text = $"￥{Utility.FormatNumber((int)data.Price)}";
            textCount.Text = data.Description;
        }
        return false;
    }

    public void OnClick()
    {
        if (product is { } wanted)
            Owner.FindInParents<UIRubyShopTop>()?.OnClickProduct(wanted);
    }
}

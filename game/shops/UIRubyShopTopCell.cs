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

    public override bool UpdateData(IapProduct? data)
    {
        if (data is not null)
            (textProductName.Text, textPrice.Text, textCount.Text) = (data.ProductName, $"￥{Utility.FormatNumber((int)data.Price)}", data.Description);
        return false;
    }
}

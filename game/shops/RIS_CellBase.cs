using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Something that is sold for star rubies.</summary>
public abstract class RIS_CellBase : ScrollViewItemBase<RIS_CellBase.Data>
{
    public sealed record Data(PremiumShopPackage Package, Action<PremiumShopPackage> OnBuy);

    public Label titleText = null!, infoText = null!, priceText = null!;
    public Button purchasesBtn = null!;

    protected Data? data;

    public override bool UpdateData(Data? data)
    {
        if ((this.data = data) is not { Package: var package })
            return false;
        (titleText.Text, infoText.Text, priceText.Text) = (package.Name, package.Description, Utility.FormatNumber(package.Costs[0].Amount));
        UpdateUI(package);
        return false;
    }

    protected abstract void UpdateUI(PremiumShopPackage package);

    public virtual void OnClick()
    {
        if (data is { } wanted)
            wanted.OnBuy(wanted.Package);
    }
}

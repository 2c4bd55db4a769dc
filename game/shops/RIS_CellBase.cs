using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Something that is sold for star rubies.</summary>
public abstract class RIS_CellBase : ScrollViewItemBase<RIS_CellBase.Data>
{
    /// <param name="onBought">Told how all packages are after the player took this one.</param>
    public sealed record Data(PremiumShopPackage package, Action<PremiumShopPackage[]> onBought);

    public Label titleText = null!, infoText = null!, priceText = null!;
    public Button purchasesBtn = null!;

    /// <summary>Leads to the page of the package, where there is one.</summary>
    public Button infoButton = null!;

    protected Data? data;

    public override bool UpdateData(Data? data)
    {
        if ((this.data = data) is not { package: var package })
            return false;
        titleText.Text = package.Name;
        infoText.Text = package.Description;
        priceText.Text = Utility.FormatNumber(package.Costs[0].Amount);
        infoButton.Owner.SetActiveCheck(!string.IsNullOrEmpty(package.WebViewUrl));
        UpdateUI(package);
        return false;
    }

    protected abstract void UpdateUI(PremiumShopPackage package);

    public void OnClickInfo()
    {
        if (data?.package.WebViewUrl is { Length: > 0 } page)
            GameUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(
                page, Text(TextIdRubyItemShop.Info_Dialog_Title),
                UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false });
    }

    public virtual void OnClick()
    {
        if (data is { } wanted)
            Buy(wanted).Forget();
    }

    /// <summary>The cell may show something else by the time the answer comes.</summary>
    async Task Buy(Data wanted)
    {
        var package = wanted.package;
        if (await ShopCounter.BeginsAnew())
        {
            Owner.FindInParents<RubyItemShop>()?.RequestShopListApi().Forget();
            return;
        }
        if (!await OpenConfirmDialog(package))
            return;
        var request = new PremiumShopBuyRequest
        {
            PremiumShopPackageId = package.PremiumShopPackageId,
            Amount = 1,
            GoldAmount = ServerDataManager.I.UserGold?.Sum ?? 0,
        };
        if (await NetworkManager.Ask(new PremiumShopBuyApi { Param = request }) is not { } response
            || Owner.FindInParents<RubyItemShop>() is not { } shop)
            return;
        wanted.onBought(response.PremiumShopPackages ?? []);
        await shop.Thank(package);
    }

    /// <returns>The player can pay, and wants to. Where rubies come from is told above the shop.</returns>
    protected virtual Task<bool> OpenConfirmDialog(PremiumShopPackage package)
        => ShopCounter.Agree(PriceOf(package), static () => Task.CompletedTask);

    private protected static ShopCounter.Price PriceOf(PremiumShopPackage package)
        => new(package.Costs[0].ObjectType, package.Costs[0].Amount, package.Name, package.StartAt, package.EndAt);
}

using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A pass, which goes on for some weeks: what it brings, and whether the player has it already.</summary>
public sealed class RIS_SubscriptionCell : ScrollViewItemBase<PremiumShopPackage>
{
    public UIGameTopMenu.SubscriptionIconSetting[] icons = [];
    public Label titleText = null!, infoText = null!, cautionText = null!;

    // One of them at a time: it can be bought, it waits to be used, or it is in use.
    public Button purchasesBtn = null!;
    public SceneObject useButtonObj = null!, purchasedRemainingTimeObj = null!;

    public Label priceText = null!, purchasedRemainingTimeText = null!;

    /// <summary>Stands over a price that has come down.</summary>
    public SceneObject discountRoot = null!;

    public Label discountLabelTxt = null!, discountBeforeCostsTxt = null!;

    /// <summary>Why it can't be bought now.</summary>
    public Label hintText = null!;

    public SimpleTweenSequencePlayer hintTweenPlayer = null!;

    PremiumShopPackage? package;

    SubscriptionPass? Pass => ServerDataManager.I.SubscriptionPass.Get(Array.Find(package?.Contents ?? [], static content => content.ObjectType == ItemCategory.SubscriptionPass)?.ObjectId ?? 0);

    public override bool UpdateData(PremiumShopPackage? data)
    {
        if ((package = data) is null)
            return false;
        foreach (var icon in icons)
            icon.root.SetActive(icon.PassType == Pass?.Type);
        (titleText.Text, infoText.Text, cautionText.Text) = (package.Name, package.Description, package.ExtraDescription);
        var isForSale = !package.IsActivated && !package.IsActivatable;
        purchasesBtn.Owner.SetActiveCheck(isForSale);
        useButtonObj.SetActiveCheck(package.IsActivatable);
        purchasedRemainingTimeObj.SetActiveCheck(package.IsActivated);
        purchasedRemainingTimeText.Text = package.ActivatedButtonMessage ?? "";
        var cost = package.Costs[0];
        priceText.Text = Utility.FormatNumber(cost.Amount);
        discountRoot.SetActiveCheck(isForSale && package.HasDiscount);
        (discountLabelTxt.Text, discountBeforeCostsTxt.Text) = (package.CostDescription, $"{cost.OriginalAmount}");
        hintTweenPlayer.Owner.SetActiveCheck(false);
        return false;
    }

    /// <summary>Nobody can pay for one here.</summary>
    public void OnClick()
    {
        if (package is { IsUnavailable: true })
            ShowHint().Forget();
        else
            CommonUI.I.TellComingSoon().Forget();
    }

    async Task ShowHint()
    {
        if (hintTweenPlayer.Owner.ActiveSelf || Pass is not { } pass)
            return;
        hintText.Text = string.Format(RubyItemShop.Text(TextIdRubyItemShop.Subscription_Unavairable_Hint), pass.Name);
        hintTweenPlayer.Owner.SetActive(true);
        await hintTweenPlayer.PlayAsync();
        hintTweenPlayer.Owner.SetActive(false);
    }
}

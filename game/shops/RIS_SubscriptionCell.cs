using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A pass, which goes on for some weeks: what it brings, and whether the player has it already.</summary>
public sealed class RIS_SubscriptionCell : ScrollViewItemBase<RIS_Cell.Data>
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

    static readonly Color Unavailable = new(0.7f, 0.7f, 0.7f, 1f);

    RIS_Cell.Data? data;

    PremiumShopPackage? package => data?.Package;

    SubscriptionPass? Pass => ServerDataManager.I.SubscriptionPass.Get(Array.Find(package?.Contents ?? [], static content => content.ObjectType == ItemCategory.SubscriptionPass)?.ObjectId ?? 0);

    public override bool UpdateData(RIS_Cell.Data? data)
    {
        if ((this.data = data) is not { Package: var package })
            return false;
        foreach (var icon in icons)
            icon.root.SetActive(icon.PassType == Pass?.Type);
        (titleText.Text, infoText.Text, cautionText.Text) = (package.Name, package.Description, package.ExtraDescription);
        var isForSale = !package.IsActivated && !package.IsActivatable;
        purchasesBtn.Owner.SetActiveCheck(isForSale);
        foreach (var graphic in purchasesBtn.Owner.FindAll<Graphic>(inactive: true))
            graphic.TintOverride = package.IsUnavailable ? Unavailable : null;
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

    public void OnClick()
    {
        if (data is { Package.IsUnavailable: true })
            ShowHint().Forget();
        else if (data is { } wanted)
            wanted.OnBuy(wanted.Package);
    }

    async Task ShowHint()
    {
        if (hintTweenPlayer.Owner.ActiveSelf || Pass is not { } pass)
            return;
        hintText.Text = Text(TextIdRubyItemShop.Subscription_Unavairable_Hint, pass.Name);
        hintTweenPlayer.Owner.SetActive(true);
        await hintTweenPlayer.PlayAsync();
        hintTweenPlayer.Owner.SetActive(false);
    }
}

using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A pass, which goes on for some weeks: what it brings, and whether the player has it already.</summary>
public sealed class RIS_SubscriptionCell : RIS_CellBase
{
    public UIGameTopMenu.SubscriptionIconSetting[] icons = [];
    public Label cautionText = null!;

    // In place of the button that buys it: it waits to be used, or is in use.
    public SceneObject useButtonObj = null!, purchasedRemainingTimeObj = null!;

    public Label purchasedRemainingTimeText = null!;

    /// <summary>Stands over a price that has come down.</summary>
    public SceneObject discountRoot = null!;

    public Label discountLabelTxt = null!, discountBeforeCostsTxt = null!;

    /// <summary>Why it can't be bought now.</summary>
    public Label hintText = null!;

    public SimpleTweenSequencePlayer hintTweenPlayer = null!;

    /// <summary>While it can't be bought.</summary>
    public Color bottomBUttonDisabledColor = new(0.7f, 0.7f, 0.7f, 1f);

    SubscriptionPass? Pass => ServerDataManager.I.SubscriptionPass.Get(
        Array.Find(data?.package.Contents ?? [], static content => content.ObjectType == ItemCategory.SubscriptionPass)?.ObjectId ?? 0);

    protected override void UpdateUI(PremiumShopPackage package)
    {
        foreach (var icon in icons)
            icon.root.SetActive(icon.PassType == Pass?.Type);
        cautionText.Text = package.ExtraDescription;
        var isForSale = !package.IsActivated && !package.IsActivatable;
        purchasesBtn.Owner.SetActiveCheck(isForSale);
        ChangeBottomButtonColor(package.IsUnavailable);
        useButtonObj.SetActiveCheck(package.IsActivatable);
        purchasedRemainingTimeObj.SetActiveCheck(package.IsActivated);
        purchasedRemainingTimeText.Text = package.ActivatedButtonMessage ?? "";
        var cost = package.Costs[0];
        discountRoot.SetActiveCheck(isForSale && package.HasDiscount);
        (discountLabelTxt.Text, discountBeforeCostsTxt.Text) = (package.CostDescription, $"{cost.OriginalAmount}");
        hintTweenPlayer.Owner.SetActiveCheck(false);
    }

    void ChangeBottomButtonColor(bool isUnavailable)
    {
        foreach (var graphic in purchasesBtn.Owner.FindAll<Graphic>(inactive: true))
            graphic.TintOverride = isUnavailable ? bottomBUttonDisabledColor : null;
    }

    public override void OnClick()
    {
        if (data is { package.IsUnavailable: true })
            ShowHint().Forget();
        else if (data is { package.IsActivatable: true } waiting)
            Use(waiting).Forget();
        else
            base.OnClick();
    }

    /// <summary>The days of a pass are counted from now on. The main screen shows it.</summary>
    async Task Use(Data waiting)
    {
        if (await NetworkManager.Ask(
            new PremiumShopUseApi { Param = { PremiumShopPackageId = waiting.package.PremiumShopPackageId } }) is not { } answer)
            return;
        ServiceLocator<IGameHud>.Instance?.UpdateSubscription();
        SoundEffects.Play(SE_ID.UI_Stamp);
        if (this.IsAlive())
            waiting.onBought(answer.PremiumShopPackages ?? []);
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

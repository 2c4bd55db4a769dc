using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The player has taken something off the shelf and looks at it closely.</summary>
public sealed class UIShopPopup : Component
{
    const int SequenceIndex_In = 0, SequenceIndex_Out = 1;

    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public Label titleText = null!;
    public Label nameText = null!;
    public Label descriptionText = null!;
    public UIThumbnailBase image = null!;
    public UIMewkinManekin mewkinManekin = null!;
    public Label possessionText = null!;

    /// <summary>For things that one buys by the basket.</summary>
    public UIQuantity uiQuantity = null!;

    public Button buyButton = null!;
    public Label buyLabel = null!;
    public UIItemPrice itemPrice = null!;

    /// <summary>From which level on it is sold.</summary>
    public Label disableBuyLvText = null!;

    Action<ShopItemPackage, int> onBuy = null!;

    public ShopItemPackage? Package { get; private set; }
    public bool IsOpen { get; private set; }

    /// <summary>How many the player wants.</summary>
    public int BuyAmount => uiQuantity.Owner.ActiveSelf ? uiQuantity.Count : 1;

    /// <param name="onBuy">Told what the player takes, and how many.</param>
    public void Init(Action<ShopItemPackage, int> onBuy)
    {
        this.onBuy = onBuy;
        Owner.SetActiveCheck(false);
    }

    public void Open(ShopItemPackage package)
    {
        Owner.SetActiveCheck(true);
        IsOpen = true;
        Setup(package);
        sequencePlayer.Play(SequenceIndex_In);
    }

    void Setup(ShopItemPackage package)
    {
        Package = package;
        var isMewkin = package.Category == ShopItemCategory.Chara;
        titleText.Text = Text(isMewkin ? TextIdShopUI.Popup_MewkinTitle : TextIdShopUI.Popup_Title);
        (nameText.Text, descriptionText.Text) = (package.PackageName, Describe(package));
        image.Owner.SetActiveCheck(!isMewkin);
        mewkinManekin.Owner.SetActiveCheck(isMewkin);
        if (isMewkin)
            mewkinManekin.Setup(UIMewkinManekin.Param.Of(package.GetContentId()));
        else
            image.SetIcon(package.IconRecord);
        possessionText.Transform.Parent!.Owner.SetActiveCheck(!isMewkin && !package.IsSetBuy);
        possessionText.Text = $"{package.GetPossessionCount()}";
        buyLabel.Text = Text(isMewkin ? TextIdShopUI.Popup_Button_Call : TextIdShopUI.Popup_Button_Buy);
        buyButton.Owner.SetActiveCheck(!package.IsLevelLocked);
        itemPrice.Owner.SetActiveCheck(!package.IsLevelLocked);
        disableBuyLvText.Owner.SetActiveCheck(package.IsLevelLocked);
        disableBuyLvText.Text = string.Format(Text(TextIdShopUI.DialogBody3_0), package.PurchaseLimitLevel);
        uiQuantity.Owner.SetActiveCheck(package.BulkBuyEnabled && !package.IsLevelLocked);
        uiQuantity.Setup(new UIQuantity.Param { MaxCount = Math.Clamp(package.GetCurrentCurrencyAmount() / Math.Max(1, package.price), 1, 99), Format = "", OnCountChanged = _ => UpdatePrice() });
        UpdatePrice();
    }

    /// <summary>The player may have more or less by now.</summary>
    public void UpdatePrice() => itemPrice.Setup(Package!, BuyAmount);

    static string Text(TextIdShopUI id) => TextHolder.I.Get(Category.ShopUI, id) ?? "";

    static string Describe(ShopItemPackage package)
    {
        var (data, id) = (ServerDataManager.I, package.GetContentId());
        if (package.IsSetBuy)
            return string.Join("、", package.Content.Select(content => $"{data.Deco.Get(content.ContentId)?.Name}{(content.ContentAmount > 1 ? $"×{content.ContentAmount}" : "")}"));
        return package.Category switch
        {
            ShopItemCategory.Material => data.Item.Get(id)?.Description,
            ShopItemCategory.Deco => data.Deco.Get(id)?.PlayDescription,
            ShopItemCategory.Facility => data.Facility.Get((TypeOfIFacility.Facility, id))?.Description,
            ShopItemCategory.Chara => Text(TextIdShopUI.Popup_Mewkin_Message),
            _ => null,
        } ?? "";
    }

    public void Buy() => onBuy(Package!, BuyAmount);

    public void Close()
    {
        if (IsOpen)
            Leave().Forget();
    }

    async Task Leave()
    {
        IsOpen = false;
        await sequencePlayer.PlayAsync(SequenceIndex_Out);
        if (!IsOpen)
            Owner.SetActiveCheck(false);
    }
}

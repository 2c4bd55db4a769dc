using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The player has taken something off the shelf, looks at it closely, and may buy it.</summary>
public sealed class UIShopPopup : Component
{
    const int SequenceIndex_In = 0, SequenceIndex_Out = 1;

    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public Label titleText = null!;

    /// <summary>The sign with the question, which nobody is asked too early.</summary>
    public SceneObject canBuyText = null!;

    public RectTransform window = null!;

    /// <summary>Of the window; whoever is alive isn't counted, and needs no room for that.</summary>
    public float fullHeight, shortHeight;

    // What shows the goods, by their kind.
    public UIShopTopInline inlineOther = null!;
    public UIShopTopInlineBulkBuy inlineBulkBuy = null!;
    public UIShopTopInlineChara inlineChara = null!;
    public UIShopTopInlineDecoSeries inlineDecoSeries = null!;
    public UIShopTopInlineMovie inlineMovie = null!;
    public UIShopTopInlinePuzzlePass inlinePuzzlePass = null!;

    public UIBtnPurchase uiBtnPurchase = null!;

    /// <summary>For whole sets, which cost less than their parts.</summary>
    public UIBtnPurchase uiBtnPurchaseDisCount = null!;

    /// <summary>From which level on it is sold.</summary>
    public Label disableBuyLvText = null!;

    /// <summary>Until when it is sold.</summary>
    public UIRemainingPeriod remainingPeriod = null!;

    Action<ShopItemPackage, int> onBuy = null!;
    UIShopTopInlineBase? currentInline;

    public ShopItemPackage? Package { get; private set; }
    public bool IsOpen { get; private set; }

    /// <summary>How many the player wants.</summary>
    int buyAmount = 1;

    UIBtnPurchase Button => Package!.IsSetBuy ? uiBtnPurchaseDisCount : uiBtnPurchase;

    /// <param name="onBuy">Told what the player takes, and how many.</param>
    public void Init(Action<ShopItemPackage, int> onBuy)
    {
        this.onBuy = onBuy;
        inlineBulkBuy.OnCountChanged = OnBulkBuyCountChanged;
        Owner.SetActiveCheck(false);
    }

    public void Open(ShopItemPackage package)
    {
        Owner.SetActiveCheck(true);
        IsOpen = true;
        (Package, buyAmount) = (package, 1);
        Show(Choose(package));
        var isAlive = package.Category == ShopItemCategory.Chara || (ItemCategory)package.itemCategory == ItemCategory.FacilityAnimal;
        window.SizeDelta = window.SizeDelta with { Y = isAlive ? shortHeight : fullHeight };
        UpdatePopupData();
        Appear().Forget();
    }

    /// <summary>The second of two quick taps must not buy what nobody has looked at yet.</summary>
    async Task Appear()
    {
        using var hold = CommonUI.KeepTouchesOff();
        await sequencePlayer.PlayAsync(SequenceIndex_In);
    }

    UIShopTopInlineBase Choose(ShopItemPackage package) => package.Category switch
    {
        ShopItemCategory.Deco when package.IsSetBuy => inlineDecoSeries,
        ShopItemCategory.Deco when ServerDataManager.I.Deco.Get(package.GetContentId()) is { HasMotion: true } => inlineMovie,
        ShopItemCategory.Facility => inlineMovie,
        ShopItemCategory.Chara => inlineChara,
        _ when package.IsPuzzlePass => inlinePuzzlePass,
        _ => package.BulkBuyEnabled ? inlineBulkBuy : inlineOther,
    };

    void Show(UIShopTopInlineBase panel)
    {
        foreach (var other in (ReadOnlySpan<UIShopTopInlineBase>)[
            inlineOther, inlineBulkBuy, inlineChara, inlineDecoSeries, inlineMovie, inlinePuzzlePass,
        ])
            other.Owner.SetActiveCheck(other == panel);
        currentInline = panel;
        panel.Setup(Package!);
    }

    /// <summary>The player may have more or less by now.</summary>
    public void UpdatePopupData()
    {
        var (package, canBuy) = (Package!, CanBuy);
        SetupTitle(!package.IsLevelLocked);
        uiBtnPurchase.Owner.SetActiveCheck(false);
        uiBtnPurchaseDisCount.Owner.SetActiveCheck(false);
        Button.Setup(
            Text(package.Category == ShopItemCategory.Chara ? TextIdShopUI.Popup_Button_Call : TextIdShopUI.Popup_Button_Buy),
            canBuy);
        disableBuyLvText.Owner.SetActiveCheck(package.IsLevelLocked);
        disableBuyLvText.Text = Text(TextIdShopUI.DialogBody3_0, package.PurchaseLimitLevel);
        remainingPeriod.Owner.SetActiveCheck(canBuy && package.EndAt is not null);
        remainingPeriod.Setup(package.EndAt);
        UpdatePrice();
        ShopCounter.ShowPurse(package);
    }

    /// <param name="canBuy">Nobody is asked too early.</param>
    void SetupTitle(bool canBuy)
    {
        canBuyText.SetActiveCheck(canBuy);
        titleText.Text = Package!.OtherArea is { } area ? Text(TextIdShopUI.Popup_Title_OtherArea, area.Name)
            : Text(Package.Category == ShopItemCategory.Chara ? TextIdShopUI.Popup_MewkinTitle : TextIdShopUI.Popup_Title);
    }

    /// <summary>Whoever can pay can have it.</summary>
    public bool CanBuy => Package is { IsLevelLocked: false, OtherArea: null };

    void UpdatePrice() => Button.UpdatePriceText(Package!, buyAmount);

    void OnBulkBuyCountChanged(int count)
    {
        buyAmount = count;
        UpdatePrice();
    }

    /// <summary>The counter is as it always is.</summary>
    public void ForgetShortage()
    {
        if (Package is { } package)
            ShopCounter.ForgetShortage(package);
    }

    public void Buy()
    {
        if (IsOpen)
            onBuy(Package!, buyAmount);
    }

    public void Close()
    {
        if (IsOpen)
            Leave().Forget();
    }

    async Task Leave()
    {
        IsOpen = false;
        ShopCounter.PutPurseAway(Package!);
        await sequencePlayer.PlayAsync(SequenceIndex_Out);
        if (IsOpen)
            return;
        currentInline?.OnClose();
        Owner.SetActiveCheck(false);
    }
}

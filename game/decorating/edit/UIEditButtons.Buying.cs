using Mewkin2.Net;

namespace Mewkin2;

// What comes from the shop is paid for when it is put down, and not before.
public sealed partial class UIEditButtons
{
    /// <summary>Shown in place of the number that is left in storage.</summary>
    public UIItemPrice itemPrice = null!;

    /// <summary>No payment is on its way.</summary>
    public bool IsCompleteBuy { get; private set; } = true;

    ShopItemPackage? Package => EditModeParam is { } param && param.Flag.IsBuy() ? param.ShopItemPackage : null;

    void ShowPrice()
    {
        itemPrice.Owner.SetActiveCheck(Package is not null);
        if (Package is not { } package)
            return;
        // The copy before may have brought experience, which is on its way to the gauge.
        if (ServiceLocator<IGameHud>.Instance is { } hud)
            hud.ChangeVisible(TransitionAnchor.Header | hud.VisibleAnchor & TransitionAnchor.Exp);
        ShopCounter.ShowPurse(package);
        itemPrice.Setup(package);
    }

    /// <summary>Something else had the counters for a moment.</summary>
    public void ShowPurseAgain()
    {
        if (Package is not null)
            ShowPrice();
    }

    /// <summary>The player first sees what is left in it.</summary>
    async Task PutPurseAway(ShopItemPackage package)
    {
        await ShopCounter.Counting;
        if (this.IsAlive() && !HasTargettingObj && GameUI.I.Stacker.IsEmpty)
            ShopCounter.PutPurseAway(package);
    }

    /// <summary>Who can't pay is back in the shop, unless they go to find what is missing.</summary>
    async Task<bool> AgreeToPay(ShopItemPackage package)
    {
        var price = ShopCounter.PriceOf(package);
        var (isEnough, isLeaving) = (price.IsEnough, false);
        if (await ShopCounter.Agree(price, Leave, ShowAgain))
            return true;
        if (!isEnough && !isLeaving)
            Cancel(ignorePrevState: false);
        return false;

        // Rubies are looked for on a screen above the island: the thing waits at its place.
        Task Leave()
        {
            isLeaving = true;
            if (price.IsCoin)
                Cancel(ignorePrevState: true);
            else
                Hide(false);
            return Task.CompletedTask;
        }
    }

    void ShowAgain()
    {
        if (!HasTargettingObj)
            return;
        ShowPrice();
        Show(false);
    }

    /// <returns>False when the server refused it.</returns>
    async Task<bool> Buy(IGridObject target, ShopItemPackage package)
    {
        var (free, hadNews) = (ServerDataManager.I.UserGold?.FreeGold ?? 0, UIGameTop.IsEnableDecoBadge);
        // Until the server knows where it stands, a long touch doesn't take it up again.
        (target as ObjectBase)?.IsBuildingByShop = true;
        if (await RequestShopBuyApi(package) is not { } answer)
        {
            (target as ObjectBase).OrNull()?.IsBuildingByShop = false;
            return false;
        }
        ShowConsumptionIcon(target, package, free);
        EditModeParam!.ShopItemPackage = answer.Items?.FirstOrDefault() ?? package;
        if (target is DecoControl deco && ServerDataManager.I.UserDeco.GetByDecoId(deco.Id) is { } owned)
        {
            deco.ReplaceData(owned);
            // What stands before the player is no news in storage.
            DecoUtil.SetRewardBadge(deco.Id, false);
            ServiceLocator<IGameHud>.Instance?.SetDecoBadge(hadNews);
        }
        return true;
    }

    async Task<ItemShopBuyResponse?> RequestShopBuyApi(ShopItemPackage package)
    {
        IsCompleteBuy = false;
        try
        {
            return await ShopCounter.Buy(package, 1);
        }
        finally
        {
            IsCompleteBuy = true;
        }
    }

    /// <summary>Rubies that were given go first, and are shown apart from those that were bought.</summary>
    static void ShowConsumptionIcon(IGridObject target, ShopItemPackage package, int freeRubies)
    {
        var free = package.IsStarRuby ? Math.Min(package.price, freeRubies) : package.price;
        var isBoth = free > 0 && free < package.price;
        Show(isBoth ? free : package.price, isBoth ? 1f : 0f);
        if (isBoth)
            Show(package.price - free, -1f);

        void Show(int count, float line) => GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.CoinConsumptionIcon, new UIItemConsumptionIcon.Data
        {
            Type = package.priceItemCategory, ConsumptionCount = count, WorldPos = target.CachedTransform.Position, LineHeightRate = line,
        });
    }

    /// <summary>Things that come in numbers follow each other until the player has enough.</summary>
    static bool IsMoreToBuy(ShopItemPackage package) => package is { ContinuousBuyEnabled: true, RemainPurchaseCount: > 0 };
}

using Mewkin2.Net;
using Multilingual;
using static Mewkin2.UIItemCollecting;

namespace Mewkin2;

/// <summary>Where everything is paid: it asks before rubies are spent, and says where the player finds what is missing.</summary>
static class ShopCounter
{
    const float PulseTime = 0.3f;

    /// <summary>Something was bought, here or on the island.</summary>
    public static event Action<ShopItemPackage>? Bought;

    static ShopCounter() => World.Ended += static () => Bought = null;

    /// <param name="Name">What it is the price of.</param>
    /// <param name="Package">What lies on the shelf, for the way back to it.</param>
    public sealed record Price(
        ItemCategory Currency, int Amount, string Name, DateTime? StartAt = null, DateTime? EndAt = null,
        ShopItemPackage? Package = null)
    {
        /// <summary>Several things at once: the player is reminded of them before paying.</summary>
        public PremiumShopPackage? Bundle { get; init; }

        public bool IsCoin => Currency == ItemCategory.Coin;

        /// <summary>Only rubies that were bought count.</summary>
        public bool IsPaidOnly => Currency == ItemCategory.StarRuby;

        public bool IsEnough => (IsCoin
            ? ServerDataManager.I.User?.Coin
            : IsPaidOnly ? ServerDataManager.I.UserGold?.PaidGold : ServerDataManager.I.UserGold?.Sum) >= Amount;
    }

    public static Price PriceOf(ShopItemPackage package, int amount = 1)
        => new(package.priceItemCategory, package.price * amount, package.PackageName, package.StartAt, package.EndAt, package);

    /// <summary>Ends when the counter shows what the last purchase has left.</summary>
    public static Task Counting { get; private set; } = Task.CompletedTask;

    /// <summary>The counter that it is paid from tells whether there is enough.</summary>
    public static void ShowPurse(ShopItemPackage package)
    {
        var (header, counter) = (GameUI.I.Top.Header, UIGameTopHeader.GetViewType(package.priceItemCategory));
        if (counter != UIGameTopHeader.ViewType.None)
            header.ChangeVisible(
                counter, isPaid: package.IsPaidStarRuby,
                onHideAnim: () => header.ChangeCurrencyEnoughState(counter, package.price, isShowBadge: false));
    }

    /// <summary>Coins are what most shops are about; nothing is short any more.</summary>
    public static void PutPurseAway(ShopItemPackage package, UIGameTopHeader.ViewType next = UIGameTopHeader.ViewType.Coin)
        => GameUI.I.Top.Header.ChangeVisible(next, onHideAnim: () => ForgetShortage(package));

    public static void ForgetShortage(ShopItemPackage package)
        => GameUI.I.Top.Header.ChangeCurrencyEnoughState(UIGameTopHeader.GetViewType(package.priceItemCategory), 0, isShowBadge: false);

    /// <param name="leave">The player goes to find what is missing: closes whatever is open.</param>
    /// <param name="comeBack">The player has looked for rubies.</param>
    /// <returns>The player can pay, and wants to.</returns>
    public static async Task<bool> Agree(Price price, Func<Task> leave, Action? comeBack = null)
    {
        if (price.IsEnough)
            return price.IsCoin || await AskForRubies(price);
        await TellShortage(price, leave, comeBack);
        return false;
    }

    /// <summary>Some offers end with the day, and some prices. Whoever has left the shop open sees the new ones before paying.</summary>
    /// <returns>There are new ones.</returns>
    public static async Task<bool> BeginsAnew()
    {
        if (GameManager.GetInstance()?.MissionController is not { IsDayOver: true } missions)
            return false;
        await missions.StartDay();
        return true;
    }

    /// <param name="package">What the player wants.</param>
    /// <param name="amount">How often.</param>
    /// <param name="coatId">What a Mewkin is to look like; 0 for its own coat.</param>
    /// <param name="name">What it is to be called.</param>
    /// <returns>None when the server refused it.</returns>
    public static async Task<ItemShopBuyResponse?> Buy(ShopItemPackage package, int amount, int coatId = 0, string? name = null)
    {
        var (user, gold) = (ServerDataManager.I.User, ServerDataManager.I.UserGold);
        var answer = await NetworkManager.Ask(new ItemShopBuyApi
        {
            Param = new ItemShopBuyRequest
            {
                Id = package.ShopItemPackageId, Amount = amount, CoinAmount = user?.Coin ?? 0, GoldAmount = gold?.Sum ?? 0,
                CharaSkinId = coatId, CharaName = name,
            },
        });
        if (answer is null)
            return null;
        answer.BuyAmount = amount;
        StoreShelf(package.Category, answer.Items ?? []);
        Counting = GameUI.I.Top.Header.CurrencyUIUpdateAnim(UIGameTopHeader.GetViewType(package.priceItemCategory), PulseTime, delay: 0f);
        Bought?.Invoke(package);
        return answer;
    }

    static void StoreShelf(ShopItemCategory category, ShopItemPackage[] packages)
        => ServerDataManager.I.UserShopItemPackages.Save([
            new ShopItemPackages { ShopItemCategory = (int)category, ShopItemPackageStructs = packages },
        ]);

    static Task<bool> AskForRubies(Price price)
    {
        var question = price.Bundle is { } bundle
            ? new RIS_PaidConfirmDialog.Param { Package = bundle }
            : new UIGoldUseConfirmDialog.Param();
        (question.Amount, question.IsPaidOnly, question.Name, question.StartAt, question.EndAt) =
            (price.Amount, price.IsPaidOnly, price.Name, price.StartAt, price.EndAt);
        // Friends come of their own accord.
        if (price.Package is { Category: ShopItemCategory.Chara })
            question.NameSuffix = Text(TextIdGame.PaidConfirmFriendSuffix);
        return CommonUI.I.AskForRubies(question);
    }

    /// <summary>Ends when the player has gone elsewhere, or is back.</summary>
    static async Task TellShortage(Price price, Func<Task> leave, Action? comeBack)
    {
        UIItemLackDialog.TransitionParam? chosen = null;
        var param = new UIItemLackDialog.Param
        {
            ItemCategory = price.Currency, NeedCount = price.Amount,
            ButtonType = price.IsCoin
                ? UIItemLackDialog.ButtonType.None
                : price.IsPaidOnly ? UIItemLackDialog.ButtonType.PaidRuby : UIItemLackDialog.ButtonType.Ruby,
            OnClickOK = way =>
            {
                chosen = way;
                GameUI.I.Stacker.Pop().Forget();
            },
        };
        if (price.IsCoin)
            await GameUI.I.Stacker.Show<UIItemLackDialog>(UIItemLackDialog.AssetPath, param);
        else
            await GameUI.I.Stacker.Show<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), param);
        if (chosen is null)
            return;
        chosen.OnCloseRubyShop = comeBack;
        chosen.ReturnTransitionParam = new ReturnTransitionParam(ReturnTransitionParam.TransitionType.Shop, price.Package);
        using var quiet = GameManager.KeepPopupsOff();
        await leave();
        UIOpen.OpenUIFromLackDialog(chosen);
    }
}

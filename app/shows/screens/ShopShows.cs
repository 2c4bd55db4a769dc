/*
 * Fills the shops with stock made from the game tables and opens them at a chosen shelf, item,
 * series or popup. The item shop goes through the private OpenShop with parameters, which returns
 * only when the shop is on top and at rest; shows that then reach into UIShopTop depend on that.
 * The ruby shops start from the sample player, wait in the same way and are then given their
 * offers directly. Crowd builds a shelf of its own and lets Wander scroll it without end.
 */
using Mewkin2.Net;
using Server;
using Vorneth.CanvasUIExtension;

namespace App.Shows;

/// <summary>What the player can buy.</summary>
static class ShopShows
{
    /// <summary>
    /// The null selects the overload with parameters; without an argument this method would call
    /// itself.
    /// </summary>
    [Show("shop")]
    static void OpenShop() => OpenShop(null);

    [Show("shop-houses")]
    static void OpenHouses() => OpenShop(ShopItemCategory.Facility);

    [Show("shop-friends")]
    static void OpenFriends() => OpenShop(ShopItemCategory.Chara);

    /// <summary>Most of them are still strangers.</summary>
    [Show("shop-friends-early")]
    static void OpenFriendsEarly() => OpenShop(ShopItemCategory.Chara, level: 5);

    [Show("shop-tickets")]
    static void OpenTickets() => OpenShop(ShopItemCategory.PuzzlePass);

    [Show("shop-materials")]
    static void OpenMaterials() => OpenShop(ShopItemCategory.Material);

    [Show("shop-clothes")]
    static void OpenClothes() => OpenShop(ShopItemCategory.CharaModel);

    /// <summary>What an animal costs, and where it will live.</summary>
    [Show("shop-animal")]
    static void ShowAnimal() => OpenShop(ShopItemCategory.Facility, 3);

    /// <summary>
    /// 1021 is the id of the wanted entry on the friends' shelf, where OpenFriends shows the shelf
    /// with none picked out.
    /// </summary>
    [Show("shop-friend")]
    static void ShowFriend() => OpenShop(ShopItemCategory.Chara, 1021);

    [Show("shop-decorations")]
    static void OpenDecorations() => OpenShop(ShopItemCategory.Deco);

    /// <summary>Decorations that belong together.</summary>
    [Show("shop-series")]
    static void OpenSeries() => OpenShop(ShopItemCategory.Deco, 5, isSeries: true);

    /// <summary>What one saves for.</summary>
    [Show("shop-series-grand")]
    static void OpenGrandSeries() => OpenShop(ShopItemCategory.Deco, 13, isSeries: true);

    /// <summary>
    /// A null category names no shelf. The number in wanted means an item, or a series when
    /// isSeries is true: 1021 is a friend, 5 a series of decorations.
    /// </summary>
    static void OpenShop(ShopItemCategory? category, int? wanted = null, bool isSeries = false, int level = 17)
    {
        var tables = new GameTables();
        HudShows.Open(() =>
        {
            SamplePlayer.FillTables(tables);
            SampleIsland.Invite(tables);
            ServerDataManager.I.PuzzlePass.Save(tables.Fixed.PuzzlePass);
            ServerDataManager.I.PuzzlePiece.Save(tables.Fixed.PuzzlePiece);
            // The item shop has to be marked as unlocked for this player before it is opened.
            ServerDataManager.I.UserUnlockedGameFeature.Save(
                new UserUnlockedGameFeature { GameFeature = (int)GameFeature.ItemShop }, single: true);
        });
        // The level isn't passed to Shelves. It reaches the shop only through the user, so it must
        // be set before the shop opens.
        ServerDataManager.I.User!.MaxAreaLevel = level;
        // The callback answers 0 to whatever it is asked. The stock is made for today's date, so
        // it can differ from one day to the next.
        ServerDataManager.I.UserShopItemPackages.Save(Shop.Shelves(tables, static _ => 0, areaId: 0, GameClock.DayOf(DateTime.UtcNow)));
        SampleIsland.AwaitKeeper(NPCID.SHOP_KEEPER_ID);
        UIOpen.OpenShop(category, wanted, isSeries);
        // OpenPopup, OpenLater and GetTicket look for UIShopTop with a ! as soon as this method
        // returns, and this wait is what makes that hold.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIShopTop, IsProcessing: false });
    }

    [Show("ruby-item-shop")]
    static void OpenRubyItemShop()
    {
        SamplePlayer.Open();
        RubyItemShop.Open(PremiumShopPackageCategory.Bundle);
    }

    [Show("ruby-item-shop-question")]
    static void AskForPackage()
    {
        OpenRubyItemShop();
        // The cells may not exist yet when the shop starts to open, so this waits for the first
        // one before clicking it.
        SampleIsland.WaitFor(static () => World.Current.Find<RIS_ValuePackCell>() is not null);
        World.Current.Find<RIS_ValuePackCell>()!.OnClick();
    }

    /// <summary>Passes in all their states, one of them in its cheap week.</summary>
    [Show("ruby-item-shop-passes")]
    static void ShowPasses()
    {
        OpenRubyItemShop();
        // Waits until the shop has finished opening, so that the offers given below aren't
        // replaced by its own.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: RubyItemShop, IsProcessing: false });
        // Must be saved before Offer is called, because each offer takes its name from the pass
        // stored here.
        ServerDataManager.I.SubscriptionPass.Save([
            Pass(1, SubscriptionPassType.TokenAmountUp, "おてつだい パス"),
            Pass(2, SubscriptionPassType.LoginBonus, "まいにち パス"),
        ]);
        var shop = World.Current.Find<RubyItemShop>()!;
        // Two passes cover four states, so each appears twice. Only the first has an earlier
        // price.
        shop.Show([
            Offer(1, PremiumShopPackageStatus.Available, 900),
            Offer(2, PremiumShopPackageStatus.Activatable),
            Offer(1, PremiumShopPackageStatus.Activated),
            Offer(2, PremiumShopPackageStatus.Unavailable),
        ]);
        // Counted from the length, so it stays the last tab if others are added before it.
        shop.tabRoot.ChangeTab(shop.tabRoot.tabs.Length - 1);

        static SubscriptionPass Pass(int id, SubscriptionPassType type, string name)
            => new() { SubscriptionPassId = id, Type = type, Name = name, ValidTerm = 14, Description = "", WebViewUrl = "" };

        // The price is 600 throughout. A value in before becomes the original amount, so 900 shows
        // a reduction; null leaves the offer without one.
        static PremiumShopPackage Offer(int pass, PremiumShopPackageStatus status, int? before = null) => new()
        {
            PremiumShopPackageId = pass, Category = PremiumShopPackageCategory.SubscriptionPass, Status = status,
            Name = ServerDataManager.I.SubscriptionPass.Get(pass)!.Name, Description = "14日のあいだ、島の くらしが すこし ゆたかに なります。",
            ExtraDescription = "とちゅうで やめても、さいごの 日まで つかえます。",
            Costs = [new PremiumShopPackageCost { ObjectType = ItemCategory.AnyStarRuby, Amount = 600, OriginalAmount = before }],
            CostDescription = "はじめての かた",
            Contents = [new ObjectAmount { ObjectType = ItemCategory.SubscriptionPass, ObjectId = pass, Amount = 1 }],
            IconAssetName = "", WebViewUrl = "shop/passes", ActivatedButtonMessage = "あと 8日 つかえます",
        };
    }

    /// <summary>How one comes by rubies where none are for sale.</summary>
    [Show("ruby-shop")]
    static void OpenRubyShop()
    {
        SamplePlayer.Open();
        UIOpen.OpenRubyShop();
    }

    /// <summary>Where the server sells some for money.</summary>
    [Show("ruby-shop-products")]
    static void ShowProducts()
    {
        OpenRubyShop();
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIRubyShopTop, IsProcessing: false });
        // The amount in each description is the price divided by 10: 120 gives 12, and 2900 gives
        // 290.
        World.Current.Find<UIRubyShopTop>()!.Show([.. new uint[] { 120, 480, 980, 2900 }.Select(
            static price => new IapProduct { ProductName = "スタールビー", Price = price, Description = $"{price / 10}こ", AssetName = "" })]);
    }

    /// <summary>Flour by the basket.</summary>
    [Show("shop-popup")]
    static void OpenPopup()
    {
        OpenShop();
        World.Current.Find<UIShopTop>()!.shopPopup.Open(
            ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Material)!.ShopItemPackageStructs[0]);
    }

    /// <summary>A house that comes with a later level.</summary>
    [Show("shop-popup-later")]
    static void OpenLater()
    {
        OpenShop();
        var house = ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Facility)!.ShopItemPackageStructs[0];
        // 99 lies above the level 17 that OpenShop gives the player. It has to be set before the
        // popup gets the house.
        house.PurchaseLimitLevel = 99;
        World.Current.Find<UIShopTop>()!.shopPopup.Open(house);
    }

    /// <summary>A puzzle ticket flies to where it belongs.</summary>
    [Show("shop-ticket")]
    static void GetTicket()
    {
        OpenShop();
        World.Current.Find<UIShopTop>()!.puzzlePassAnimation.Play(ServerDataManager.I.PuzzlePass.GetAll()[0]).Forget();
    }

    /// <summary>Forty Mewkins on ten boards, which go up and down without a rest.</summary>
    [Show("bench-shop")]
    static void Crowd()
    {
        HudShows.Open();
        var data = ServerDataManager.I;
        var newcomers = Array.Find(
            Shop.Shelves(new GameTables(), static _ => 0, areaId: 0, GameClock.DayOf(DateTime.UtcNow)),
            static shelf => shelf.ShopItemCategory == (int)ShopItemCategory.Chara)!.ShopItemPackageStructs;
        // Replaces all shelves with a single one of 40 entries. The remainder starts over when the
        // newcomers run out: with 15 of them, entry 15 is the first again. At least one is needed,
        // or the remainder divides by zero.
        data.UserShopItemPackages.Save([new ShopItemPackages
        {
            ShopItemCategory = (int)ShopItemCategory.Chara,
            ShopItemPackageStructs = [.. Enumerable.Range(0, 40).Select(i => newcomers[i % newcomers.Length])],
        }]);
        // Opened directly, because OpenShop would save the ordinary shelves over this one.
        GameUI.I.Stacker.Open<UIShopTop>(UIShopTop.AssetPath, new UIShopTop.Param());
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIShopTop, IsProcessing: false });
        // Added to the scroll view's own object, since Wander looks for the ScrollView there.
        World.Current.Find<UIShopTop>()!.scrollView.Owner.Add<Wander>();
    }

    /// <summary>A finger gives it all the time, back and forth.</summary>
    sealed class Wander : Component
    {
        /// <summary>
        /// The cosine is moved into the range 0 to 1: it starts at 1, reaches 0 after about 6.3 on
        /// the clock and is back at 1 after about 12.6.
        /// </summary>
        protected override void OnUpdate() => Get<ScrollView>()!.SetNormalized(1, 0.5f + 0.5f * MathF.Cos((float)Clock.Now * 0.5f));
    }
}

using Engine.Input;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

public sealed class ShopTests
{
    const int Bench = 101001, Flour = 10100001, Newcomer = 1017;

    static int Coins => ServerDataManager.I.User!.Coin;

    [Fact]
    public void A_bench_is_paid_when_it_stands_on_the_grass_flour_falls_into_the_basket_and_somebody_moves_in()
    {
        using var game = PlayedGame.OnIsland("shop");
        var (journey, coins) = (game.Journey, Coins);
        Clerk.Visit(game);
        game.TakePicture("shelf");

        // Whoever taps twice by mistake, or changes his mind, pays nothing.
        var benches = ServerDataManager.I.UserDeco.GetByDecoId(Bench)!.Amount;
        Clerk.Show(game, ShopItemCategory.Deco, Bench);
        journey.Play(journey.Hand.Tap(World.Current.Find<UIShopPopup>()!.uiBtnPurchase.Owner));
        Assert.False(GameUI.I.editButtons.HasTargettingObj);
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "it has been seen");
        game.TakePicture("looked-at");
        journey.Tap("Window/Buy");
        journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "it is in the player's hand");
        game.TakePicture("in-hand");
        journey.Tap("EditButtons/Ring/Buttons/Cancel");
        Clerk.Await(game);
        Assert.Equal((coins, benches), (Coins, ServerDataManager.I.UserDeco.GetByDecoId(Bench)!.Amount));

        // A new level has waited for the island: it is celebrated before the bench is in hand.
        ServerDataManager.I.LevelUpPopupDataManager.Save([
            new UserLevelUpPopup { AreaId = 101, Level = ServerDataManager.I.UserArea.Level, NextExp = 100 },
        ]);
        GameUI.I.Top.UIExp.OnLevelUp();
        Clerk.Show(game, ShopItemCategory.Deco, Bench);
        journey.Tap("Window/Buy");
        journey.Until(
            static () => GameUI.I.Stacker.Peek is UILevelUp { tapHint.Active: true } && PlayedGame.IsAtRest,
            "the new level can be tapped away");
        journey.Play(journey.Hand.Tap(Display.Size / 2));
        journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "the bench is in the player's hand");
        var price = Clerk.PriceOf(ShopItemCategory.Deco, Bench);
        journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(
            () => FieldManager.I.CurrentArea!.GetDecoAll().Count(
                static deco => deco is { Id: Bench, PositionInfo.UserAreaPositionId: not null }) == 2
                && !GameUI.I.editButtons.HasTargettingObj,
            "the bench stands there");
        Assert.Equal((coins - price, benches + 1), (Coins, ServerDataManager.I.UserDeco.GetByDecoId(Bench)!.Amount));
        game.TakePicture("put-down");

        var (flour, left) = (ServerDataManager.I.UserItem.Get(Flour)?.Amount ?? 0, Coins);
        Clerk.Visit(game);
        Clerk.Show(game, ShopItemCategory.Material, Flour);
        journey.Tap("Quantity/Plus");
        journey.Tap("Quantity/Plus");
        game.TakePicture("flour");
        journey.Tap("Window/Buy");
        journey.Until(
            () => ServerDataManager.I.UserItem.Get(Flour)?.Amount == flour + 3 && !CommonUI.I.Shield.IsFilled,
            "the flour is the player's");
        game.TakePicture("bought");
        Assert.True(Coins < left);

        var charas = ServiceLocator<ICharaManager>.Instance;
        NPCMewkin? visitor = null;
        charas.CreateNPCMewkin(null, isEnter: false, come => visitor = come, TestContext.Current.CancellationToken).Forget();
        journey.Until(() => visitor is not null, "somebody visits the island");
        visitor!.SetUp(visitor.MovePoint, exitLimitCount: 100, ServerDataManager.I.Chara.Get(Newcomer)!);
        var (friends, rubies) = (charas.GetAllPlayerMewkin().Length, ServerDataManager.I.UserGold!.Sum);
        Clerk.Show(game, ShopItemCategory.Chara, Newcomer);
        game.TakePicture("newcomer");
        journey.Tap("Window/Buy");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false },
            "rubies are spent with care");
        game.TakePicture("rubies");
        journey.Tap("Buttons/Ok");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIMewkinShopDirector, IsProcessing: false },
            "the newcomer introduces itself");
        game.TakePicture("joined");
        Assert.Equal(rubies - 30, ServerDataManager.I.UserGold.Sum);
        journey.Until(static () => Newcomers.IsAnybodyComing, "it comes to the island");
        journey.Until(static () => !Newcomers.IsAnybodyComing, "it has come down");
        Assert.Equal(friends + 1, charas.GetAllPlayerMewkin().Length);
        Assert.DoesNotContain(charas.GetAllNPCMewkin(), static other => other.CharaData!.CharaId == Newcomer);
        journey.Until(static () => GameManager.I.IsGameTop, "back on the island");
        game.TakePicture("back");
    }

    [Fact]
    public void Somebody_moves_in_with_the_coat_and_the_name_that_the_player_chose()
    {
        using var game = PlayedGame.OnIsland("adoption");
        var journey = game.Journey;
        journey.Until(static () => GameManager.I.IsGameTop && !CameraManager.I.Control.IsControlStop, "the island is free");
        UIOpen.OpenMewkinShopUI();
        game.Await<UIMewkinShopTop>("friends");
        journey.Until(static () => GameUI.I.Top.Header.IsShowGold, "the first one who can come asks for rubies, which are counted");
        journey.Tap(
            World.Current.FindAll<UIMewkinShopTopCell>().Last(static cell => cell is { Owner.Active: true, lockRoot.Active: false }).Owner);
        game.Await<UIMewkinShopSelect>("coats");
        var coat = World.Current.FindAll<UIMewkinShopSelectCell>().Where(static cell => cell.Owner.Active).Reverse().ElementAt(1);
        var name = coat.thumbnail.nameText!.Text;
        var known = ServerDataManager.I.UserChara.GetAllByList().Select(static mewkin => mewkin.UserCharaId).ToHashSet();
        journey.Tap(coat.Owner);
        journey.Tap("Window/Ok");
        game.Await<UIMewkinShopNotice>("look");
        journey.Tap("Window/Buy");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog or UIMewkinShopDirector, IsProcessing: false },
            "it comes, or asks for rubies");
        if (CommonUI.I.Stacker.Peek is UIGoldUseConfirmDialog)
            journey.Tap("Buttons/Ok");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIMewkinShopDirector, IsProcessing: false },
            "the newcomer introduces itself");
        game.TakePicture("joined");
        var newcomer = Assert.Single(ServerDataManager.I.UserChara.GetAllByList(), mewkin => !known.Contains(mewkin.UserCharaId));
        Assert.Equal(name, newcomer.Name);
        Assert.NotEqual(ServerDataManager.I.Chara.Get(newcomer.CharaId)!.UseSkinId, newcomer.SkinId);
        journey.Until(
            static () => GameManager.I.IsGameTop && GameUI.I.Top.Header is { IsShowCoin: true, IsShowGold: false },
            "back on the island, where coins are counted");
    }

    /// <summary>The shop was opened from the menu, which has no place between the player and the coins.</summary>
    [Fact]
    public void Whoever_lacks_the_coins_for_a_friend_is_led_on_to_where_they_are_earned()
    {
        using var game = PlayedGame.OnIsland("too-poor");
        game.Restart(() => game.Change(static player =>
        {
            new Belongings(player, 101).Learn(player.Tables.Levels.Where(static row => row.Level < 9).Sum(static row => row.NextExp));
            player.Areas.First().Coin = 0;
        }));
        FirstPlay.AwaitIsland(game, "poor");
        var journey = game.Journey;
        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open");
        journey.Tap("MenuWindow/Panel/Tiles/friends");
        game.Await<UIMewkinShopTop>("friends");
        var friend = ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Chara)!.ShopItemPackageStructs
            .First(static package => package is { priceItemCategory: ItemCategory.Coin, IsLevelLocked: false, IsSoldOut: false });
        journey.Tap(World.Current.FindAll<UIMewkinShopTopCell>().First(
            cell => cell.Owner.Active && cell.nameText.Text == friend.PackageName).Owner);
        game.Await<UIMewkinShopSelect>("coats");
        journey.Tap(World.Current.FindAll<UIMewkinShopSelectCell>().Where(static cell => cell.Owner.Active).Reverse().ElementAt(1).Owner);
        journey.Tap("Window/Ok");
        game.Await<UIMewkinShopNotice>("look");
        journey.Tap("Window/Buy");
        game.Await<UIItemLackDialog>("too-few-coins");
        journey.Tap("Ways/Store");
        game.Await<UIStoreTop>("customers");
        journey.Until(
            static () => GameUI.I.Top is { ItemCollecting.TransitionState: UITransitionState.Show, Visible: TransitionAnchor.None, Menu.IsOpen: false },
            "the missing coins are counted there");
        game.TakePicture("earning");
    }

    const int Barn = 1013, Cow = 3;

    [Fact]
    public void A_cow_hops_into_the_barn_and_grown_ups_agree_to_a_pass()
    {
        const string password = "1234";
        using var game = PlayedGame.OnIsland("cow-and-pass");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Server.Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 9).Sum(static level => level.NextExp));
            belongings.Give(ItemCategory.Coin, 0, 5000);
            belongings.Give(ItemCategory.StarRuby, 0, 100);
            var size = player.Tables.Facility(Barn).ObjectSize;
            new Server.Construction(player)
                .Build(Barn, 101, player.Tables.Parks.SelectMany(static park => Enumerable.Range(0, park.Columns * park.Rows)
                    .Select(cell => new PositionInfo { PosX = cell % park.Columns, PosY = cell / park.Columns, ParkId = park.ParkId }))
                    .First(place => new Server.Places(player).HasRoom(101, place, size)));
            player.FamilyLocks.Add(Server.FamilyLock.Of(password));
            player.Settings.First().IsParentPassword = true;
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;

        // Where the island is full, a bench waits in storage.
        Clerk.Visit(game);
        var (coins, benches) = (Coins, ServerDataManager.I.UserDeco.GetByDecoId(Bench)!.Amount);
        foreach (var park in FieldManager.I.CurrentArea!.GetParkAll())
            park.Grid.Close(new DummyGridObject(park, default, default), default, new(park.Grid.Width, park.Grid.Height));
        Clerk.Show(game, ShopItemCategory.Deco, Bench);
        journey.Tap("Window/Buy");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "the player reads where it is");
        game.TakePicture("stored");
        Assert.Equal(
            (coins - Clerk.PriceOf(ShopItemCategory.Deco, Bench), benches + 1),
            (Coins, ServerDataManager.I.UserDeco.GetByDecoId(Bench)!.Amount));
        journey.Tap("Dialog/Window/Buttons/Ok");
        Clerk.Await(game);

        Clerk.Show(game, ShopItemCategory.Facility, Cow);
        game.TakePicture("cow");
        journey.Tap("Window/Buy");
        journey.Until(static () => World.Current.Find<AnimalFarm>() is { Animals.Count: Cow }, "the cow has come");
        game.TakePicture("hops-in");

        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open");
        journey.Tap("MenuWindow/Panel/Packages");
        game.Await<RubyItemShop>("packages");
        var shop = GameUI.I.Stacker.Get<RubyItemShop>()!;
        journey.Tap(shop.tabRoot.tabs[1].Owner);
        journey.Until(() => shop.Owner.Find<UIPuzzleSkillItemThumbnail>() is not null, "helpers for the puzzle are sold");
        Assert.False(
            shop.Owner.Find<UIPuzzleSkillItemThumbnail>()!.amount.Owner.Active,
            "how many the player has stands over how many are sold");
        journey.Tap(shop.tabRoot.tabs[^1].Owner);
        var rubies = ServerDataManager.I.UserGold!.Sum;
        journey.Tap("Pass/Buy");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false },
            "rubies are spent with care");
        journey.Tap("Buttons/Ok");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UISettingDetailPassword, IsProcessing: false },
            "the family's password is asked for");
        // Whoever mistypes begins with an empty row.
        journey.Type("Row0/Password", "99");
        journey.Tap("SettingDetailPassword/Window/Ok");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "four letters are asked for");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UISettingDetailPassword, IsProcessing: false }, "there is another try");
        journey.Type("Row0/Password", password);
        game.TakePicture("password");
        journey.Tap("SettingDetailPassword/Window/Ok");
        journey.Until(
            () => ServerDataManager.I.UserGold!.Sum == rubies - 40 && GameUI.I.Stacker is { Peek: UIDialog, IsProcessing: false },
            "it is bought");
        game.TakePicture("thanks");
        game.Leave();
        journey.Tap("Pass/Use");
        journey.Until(
            static () => ServerDataManager.I.UserSubscriptionPass.GetAll().Any(static pass => pass.IsActive),
            "its days are counted");
        game.TakePicture("in-use");
    }
}

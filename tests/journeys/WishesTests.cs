using Engine.Input;
using Server;

namespace Journeys.Tests;

/// <summary>What somebody saves for, and what looks after it.</summary>
public sealed class WishesTests
{
    const int TeaParty = 5, Friend = 1019, TokenPass = 900031;

    static UIShopTop Shop => World.Current.Find<UIShopTop>()!;

    /// <summary>Old enough for all that the shop sells.</summary>
    static PlayedGame Rich(string name, Action<Player>? more = null, int level = 9)
    {
        var game = PlayedGame.OnIsland(name);
        game.Restart(() => game.Change(player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(row => row.Level < level).Sum(static row => row.NextExp));
            belongings.Give(ItemCategory.Coin, 0, 5000);
            more?.Invoke(player);
        }));
        FirstPlay.AwaitIsland(game, "older");
        return game;
    }

    [Fact]
    public void A_whole_set_flies_into_storage_and_whoever_went_to_look_for_rubies_is_back_at_the_shelf()
    {
        using var game = Rich("wishes", static player => player.Gold.FreeGold = 0);
        var journey = game.Journey;
        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        // As a banner does that tells of a series.
        UIOpen.GoTo(TransitionDestinationType.Shop, $"{TeaParty}").Forget();
        Clerk.Await(game);
        game.TakePicture("series");
        var set = ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Deco)!.ShopItemPackageStructs
            .First(static package => package is { IsSetBuy: true, SeriesId: TeaParty });
        journey.Tap(World.Current.FindAll<UIShopTopCellParts>().First(static part => part.Package is { IsSetBuy: true }).Owner);
        journey.Until(static () => Shop.shopPopup.IsOpen, "it is looked at");
        game.TakePicture("set");
        var coins = ServerDataManager.I.User!.Coin;
        journey.Tap("Window/BuySet");
        journey.Until(
            static () => GameUI.I.FacilityDecoStockDirection.storage.CurrentState == Vorneth.CanvasUIExtension.UITransitionState.Show,
            "it flies");
        game.TakePicture("flies");
        journey.Until(
            static () => PlayedGame.IsAtRest
                && GameUI.I.FacilityDecoStockDirection.storage.CurrentState == Vorneth.CanvasUIExtension.UITransitionState.Hide,
            "it is in storage");
        Assert.Equal(coins - set.price, ServerDataManager.I.User.Coin);
        Assert.All(
            set.Content,
            static part => Assert.True(ServerDataManager.I.UserDeco.GetByDecoId(part.ContentId)!.Amount >= part.ContentAmount));
        game.Leave();

        Clerk.Show(game, ShopItemCategory.Chara, Friend);
        journey.Tap("Window/Buy");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIItemLackDialogHint, IsProcessing: false }, "there are too few rubies");
        game.TakePicture("too-few");
        journey.Tap("Ways/RubyShop");
        game.Await<UIRubyShopTop>("where-rubies-are-found");
        game.Leave();
        Clerk.Await(game);
        game.TakePicture("back-at-the-shelf");
        Assert.Equal((true, Friend), (Shop.shopPopup.IsOpen, Shop.shopPopup.Package?.GetContentId()));
    }

    [Fact]
    public void Luck_comes_by_the_handful_for_whoever_has_coins_to_spare()
    {
        using var game = Rich("luck", level: 16);
        var journey = game.Journey;
        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        UIOpen.OpenShop(ShopItemCategory.Material, 1);
        Clerk.Await(game);
        static int Tickets() => ServerDataManager.I.UserLotteryTicket?.Sum(static held => held.Amount) ?? 0;
        var (coins, tickets) = (ServerDataManager.I.User!.Coin, Tickets());
        journey.Tap("Quantity/Plus");
        game.TakePicture("two");
        journey.Tap("Window/Buy");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "they are the player's");
        game.TakePicture("bought");
        Assert.Equal((coins - 1400, tickets + 2), (ServerDataManager.I.User.Coin, Tickets()));
    }

    [Fact]
    public void A_pass_tells_what_it_gives_a_friend_can_be_kept_for_good_and_the_birthday_is_told_once()
    {
        using var game = Rich("keepsakes", static player =>
        {
            new Belongings(player, 101).Give(ItemCategory.StarRuby, 0, 100);
            var shop = new PremiumShop(player);
            shop.Buy(TokenPass, 1);
            shop.Use(TokenPass);
        });
        var journey = game.Journey;
        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open");
        game.TakePicture("menu");
        journey.Tap("MenuWindow/Panel/pass-token");
        game.Await<UISubscriptionStoreBonus>("pass");
        game.Leave();
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open again");
        journey.Play(journey.Hand.Strike(Key.Escape));

        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        journey.Until(static () => GameUI.I.Top.Header.View == UIGameTopHeader.ViewType.Coin, "the coins are back in the header");
        var friend = PlayedGame.AwaitMewkin(journey, static mewkin => mewkin.IsFree).Data;
        UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = friend });
        game.Await<UIMewkinDetail>("room");
        journey.Play(journey.Hand.Tap(Hand.Find("Profile")));
        game.Await<UIMewkinDetailDialog>("card");
        journey.Tap("Window/Lock");
        journey.Until(() => PlayedGame.IsAtRest && ServerDataManager.I.UserChara.Get(friend.UserCharaId)!.IsLock, "it can't be sent away");
        game.TakePicture("locked");
        game.Leave();
        game.Leave();

        journey.Until(static () => PlayedGame.IsFree, "the island is free");
        UIOpen.OpenSetting();
        game.Await<UISettingTop>("settings");
        journey.Tap("SettingTop/Window/System");
        game.Await<UISettingDetail>("system");
        journey.Tap(GameUI.I.Stacker.Owner.FindAll<UISettingDetailCellNormalSwitch>().Where(static cell => cell.Owner.Active)
            .MinBy(static cell => cell.Transform.Position.Y)!.toggleSwitch.Owner);
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIAgeVerificationInputDialog, IsProcessing: false }, "when is it?");
        journey.Type("Window/Year", "1990");
        journey.Play(journey.Hand.Strike(Key.Enter));
        // Before January comes December.
        var birthday = (UIAgeVerificationInputDialog)CommonUI.I.Stacker.Peek!;
        journey.Play(journey.Hand.Press(birthday.monthWheel.Owner)
            .Move(new(0, -birthday.monthWheel.Owner.RectTransform.WorldRect.Height * 0.7f), 16)
            .Wait(12)
            .Lift().Wait(20));
        Assert.Equal(("1990", "11"), (birthday.yearInputText.InputText, birthday.monthInputText.InputText));
        InputFeed.Wheel(new(0, -1), Hand.CenterOf(birthday.monthWheel.Owner));
        journey.Play(journey.Hand.Wait(40));
        Assert.Equal("12", birthday.monthInputText.InputText);
        game.TakePicture("birthday");
        journey.Tap("Dialog_Ageverification/Window/Yes");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIAgeVerificationConfirmDialog, IsProcessing: false }, "is that right?");
        game.TakePicture("is-that-right");
        journey.Play(
            journey.Hand.Tap(CommonUI.I.Stacker.Owner.FindAll<UIAgeVerificationConfirmDialog>().Single().Owner.FindByName("Yes")!));
        journey.Until(
            static () => ServerDataManager.I.UserSetting is { IsBirthday: true } && !CommonUI.I.Stacker.IsProcessing,
            "the server knows it");
        game.TakePicture("known");
    }
}

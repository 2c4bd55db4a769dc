using Engine.Input;
using Server;
using static Journeys.Tests.PuzzlePlay;

namespace Journeys.Tests;

/// <summary>The player goes on while the server hasn't answered. At the end both know the same: see <see cref="Beliefs"/>.</summary>
public sealed class LateAnswerTests
{
    const int Bakery = 1001, Flour = 10100001, Loaf = 10100002, Bench = 101001, Wheat = 1, Wishes = 3;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static int Ordered => House.Data!.Creation.Length;
    static int Held(int item) => ServerDataManager.I.UserItem.Get(item)?.Amount ?? 0;

    [Fact]
    public void Nobody_who_is_faster_than_the_server_gets_out_of_step_with_it()
    {
        using var game = PlayedGame.OnIsland("late-answers");
        game.ReturnAfter(TimeSpan.FromMinutes(10), Prepare);
        FirstPlay.AwaitIsland(game, "back");
        FarServer.MoveAway();
        BakeryTests.GoThere(game);
        BakeryTests.Collect(game, Held(Loaf) + 1);
        TakeBackAtOnce(game);
        TakeBackWhenOneIsDone(game);
        ServeWithoutAnswer(game);
        Buy(game);
        Play(game);
        Rearrange(game);
        FarServer.AwaitSilence(game);
    }

    /// <summary>Some customers are there, and what they wish for lies in the basket.</summary>
    static void Prepare(Player player)
    {
        player.Area(101).NextExp = 1000;
        new Belongings(player).Give(ItemCategory.Item, Loaf, Wishes);
        new Belongings(player).Give(ItemCategory.Item, Flour, 9);
        var store = player.Stores.First();
        new Customers(player).LetIn(
            store.UserStoreId, [.. store.OrderReserves!.Select(static coming => coming.UserStoreOrderReserveId)]);
        foreach (var order in store.Orders!)
            order.DeliverItems = [new DeliverItem { Category = ItemCategory.Item, Id = Loaf, Amount = 1 }];
    }

    static void TakeBackAtOnce(PlayedGame game)
    {
        var flour = Held(Flour);
        BakeryTests.Order(game, 1);
        game.Journey.Until(static () => House.Data!.IsWorking && Ordered == 1, "the bakers begin");
        game.Journey.Tap("Make");
        game.Journey.Tap("CancelAll");
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(() => Ordered == 0 && Held(Flour) == flour && PlayedGame.IsAtRest, "nothing is ordered any more");
        game.TakePicture("taken-back");
    }

    /// <summary>What is done by the time that the server hears of it can't be taken back.</summary>
    static void TakeBackWhenOneIsDone(PlayedGame game)
    {
        var loaves = Held(Loaf);
        for (var i = 0; i < 3; i++)
            game.Journey.Tap("Make");
        game.Journey.Until(static () => Ordered == 3, "all is ordered");
        game.Journey.Tap("CancelAll");
        game.Await<UIDialog>("really");
        var first = House.Data!.Creation.MinBy(static run => run.CreationEndAt)!;
        game.Journey.Until(
            () => first.CreationEndAt - ServerDataManager.I.Time.Now.Subtract(DateTime.UnixEpoch).TotalSeconds < 0.2, "one is nearly done");
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(static () => Ordered == 1 && PlayedGame.IsAtRest, "the others are taken back");
        game.TakePicture("one-is-done");
        game.Leave();
        BakeryTests.Collect(game, loaves + 1);
    }

    /// <summary>The thanks get lost on the way. The player comes back to the store before the game asks what to do about it.</summary>
    static void ServeWithoutAnswer(PlayedGame game)
    {
        game.Journey.Tap("Left/Store");
        StoreTests.AwaitWishes(game, "first");
        var served = StoreTests.Screen.StoreOrderData!;
        FarServer.Loses = "/store/deliver";
        StoreTests.Deliver(game, served);
        game.Journey.Tap("Header/Back");
        game.Journey.Until(static () => PlayedGame.IsFree, "the island");
        game.Journey.Tap("Left/Store");
        StoreTests.AwaitWishes(game, "next");
        Assert.NotEqual(served.UserStoreOrderId, StoreTests.Screen.StoreOrderData!.UserStoreOrderId);
        FirstPlay.AwaitQuestion(game, "lost");
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(() => ServerDataManager.I.UserStore.GetOrder(served.UserStoreOrderId) is null, "the server has said it again");
        var loaves = Held(Loaf);
        StoreTests.Deliver(game, StoreTests.Screen.StoreOrderData);
        game.Journey.Until(() => Held(Loaf) == loaves - 1, "the next one is served");
        game.TakePicture("served");
        game.Journey.Tap("Header/Back");
    }

    static void Buy(PlayedGame game)
    {
        var flour = Held(Flour);
        Clerk.Visit(game);
        Clerk.Show(game, ShopItemCategory.Material, Flour);
        game.Journey.Tap("Window/Buy");
        game.Journey.Until(() => Held(Flour) == flour + 1 && !CommonUI.I.Shield.IsFilled, "the flour is the player's");
        game.Leave();
        game.Leave();
    }

    static void Play(PlayedGame game)
    {
        Visit(game);
        Open(game, Wheat);
        game.Journey.Tap("Around/Buttons/Auto");
        CloseResult(game, "result");
        game.Journey.Until(static () => PlayedGame.IsAtRest && CommonUI.I.Stacker.IsEmpty, "the curtain is open");
        game.Leave();
    }

    static void Rearrange(PlayedGame game)
    {
        var bench = FieldManager.I.CurrentArea!.GetDecoAll().Find(static deco => deco.Id == Bench)!;
        DecoratingTests.TakeUp(game, bench);
        game.Journey.Play(game.Journey.Hand.Move(new(200, 20), 20).Wait(20).Lift());
        game.Journey.Tap("EditButtons/Ring/Buttons/Apply");
    }
}

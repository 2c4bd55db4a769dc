using System.Numerics;
using Engine.Input;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>The player serves the first customers.</summary>
public sealed class StoreTests
{
    static StoreControl Store => FacilityManager.I.GetStoreControl()!;
    internal static UIStoreTop Screen => (UIStoreTop)GameUI.I.Stacker.Peek!;
    static int Coins => ServerDataManager.I.UserArea.Coin;

    static bool IsAnybodyHumming => Store.InStoreMewkins.Any(static customer => customer.Owner.Find<ParticleEffect>() is not null);

    [Fact]
    public void Customers_are_served_sent_away_and_asked_to_come_forward()
    {
        using var game = PlayedGame.OnIsland("store");
        BakeryTests.GoThere(game);
        BakeryTests.Collect(game, 1);
        BakeryTests.Order(game, 3);
        game.ReturnAfter(TimeSpan.FromMinutes(10));
        FirstPlay.AwaitIsland(game, "back");
        BakeryTests.GoThere(game);
        BakeryTests.Collect(game, 4);

        game.Journey.Until(static () => Store.InStoreMewkins.Count(
            static customer => customer.StateStore is { CurrentFieldState: StateStore.FieldState.Lined }) > 1, "two customers are there");
        game.Journey.Tap("Left/Store");
        AwaitWishes(game, "from-main-screen");
        LeaveByTwoTaps(game);
        GoThere(game);
        game.TakePicture("line");
        game.Tap(
            Store.CachedTransform.Position + new Vector3(0, 1f, 0), static () => GameUI.I.Stacker.Peek is UIStoreTop,
            "the store is open");
        AwaitWishes(game, "counter");
        AskForward(game);

        var (coins, first) = (Coins, Screen.StoreOrderData!);
        Deliver(game, first);
        game.Journey.Until(() => Screen.StoreOrderData != first, "the next customer comes forward");
        // A new level may have brought some as well.
        Assert.InRange(Coins, coins + first.OriginRewardCoin, int.MaxValue);
        game.TakePicture("paid");
        AwaitWishes(game, "next");

        var second = Screen.StoreOrderData!;
        game.Journey.Tap("Info/Remove");
        game.Journey.Until(() => ServerDataManager.I.UserStore.GetOrder(second.UserStoreOrderId) is null, "the customer leaves");
        game.TakePicture("sent-away");
        game.Journey.Tap("Header/Back");
        // What was sold may have been enough for a new level.
        game.Journey.Until(static () => GameManager.I.IsGameTop || GameUI.I.Stacker.Peek is UILevelUp, "back on the island");
        game.TakePicture("island-again");
    }

    [Fact]
    public void What_stands_close_behind_the_store_is_away_while_the_player_looks_at_the_customers()
    {
        using var game = PlayedGame.OnIsland("behind-the-store");
        var seat = FieldManager.I.CurrentArea!.GetDecoAll().Find(static deco => deco.Id == 101001)!;
        var eye = Store.Playable!.AreaData!.CameraPosotion.Position;
        var behind = SearchNearParkGrid.GetNearParkGridData(eye, seat.EditParam!.Size, ((IGridObject)seat).GridMoveValue)!.Value;
        seat.EditParam.Move(behind.Park, behind.Start);
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        game.Journey.Tap("Left/Store");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIStoreTop { CompleteStartDirector: true }, IsProcessing: false }, "the store is open");
        game.TakePicture("free-view");
        Assert.False(seat.IsShow);
        game.Journey.Tap("Header/Back");
        game.Journey.Until(() => PlayedGame.IsFree && seat.IsShow, "it is there again");
    }

    /// <summary>Lessons and news close all screens, at any moment of a frame: its picture shows the island already.</summary>
    [Fact]
    public void Whoever_is_called_away_from_the_counter_never_sees_the_house_from_inside()
    {
        using var game = PlayedGame.OnIsland("called-from-the-counter");
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        game.Journey.Tap("Left/Store");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIStoreTop { CompleteStartDirector: true }, IsProcessing: false }, "the store is open");
        var camera = CameraManager.I.Control;
        var inside = camera.CachedTransform.Position;
        GameManager.I.ForceBackToGameTop().Forget();
        Assert.Equal(CameraControl.Event.ToMain, camera.CurrentEvent);
        Assert.InRange(Vector3.Distance(inside, camera.CachedTransform.Position), 5, 100);
        game.Journey.Until(static () => PlayedGame.IsFree, "back on the island");
    }

    /// <summary>The second one finds the button gone, and must not open the house that stands behind it.</summary>
    static void LeaveByTwoTaps(PlayedGame game)
    {
        var (journey, back) = (game.Journey, Hand.CenterOf(Hand.Find("Header/Back")));
        journey.Tap("Header/Back");
        journey.Until(static () => GameUI.I.Stacker.IsEmpty, "the store's screen is gone");
        journey.Play(journey.Hand.Tap(back));
        journey.Until(static () => PlayedGame.IsFree, "the island again");
    }

    [Fact]
    public void Whoever_hums_in_the_line_is_quiet_at_the_counter()
    {
        using var game = PlayedGame.OnIsland("humming");
        game.ReturnAfter(TimeSpan.FromMinutes(10));
        FirstPlay.AwaitIsland(game, "back");
        game.Journey.Until(static () => IsAnybodyHumming, "a customer hums");
        game.Journey.Tap("Left/Store");
        AwaitWishes(game, "counter");
        Assert.False(IsAnybodyHumming);
    }

    [Fact]
    public void What_a_customer_lacks_is_found_and_the_way_leads_back()
    {
        const int Loaf = 10100002;
        using var game = PlayedGame.OnIsland("store-way");
        game.ReturnAfter(TimeSpan.FromMinutes(10));
        FirstPlay.AwaitIsland(game, "back");
        game.Journey.Until(static () => Store.InStoreMewkins.Length > 0, "somebody comes");
        game.Restart(() => game.Change(static player =>
        {
            foreach (var order in player.Stores.First().Orders!)
                order.DeliverItems = [new DeliverItem { Id = Loaf, Amount = 5 }];
        }));
        FirstPlay.AwaitIsland(game, "hungry");
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is free");
        game.Journey.Tap("Left/Store");
        AwaitWishes(game, "lacking");
        game.Journey.Tap("Cells/Missing0");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIItemLackDialogHint, IsProcessing: false },
            "the player hears where it is made");
        game.TakePicture("way");
        game.Journey.Tap("Ways/Make");
        game.Journey.Until(
            static () => GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show } && !CommonUI.I.Shield.IsFilled,
            "what is missing is counted");
        var until = Clock.Now + 1;
        game.Journey.Until(() => Clock.Now > until, "the camera rests");
        game.TakePicture("there");
        var view = CameraManager.I.Control.LookAtPosition;
        var bakery = FacilityManager.I.GetFacilityByFacilityId(1001)!.CachedTransform.Position;
        Assert.InRange(Vector2.Distance(new(view.X, view.Z), new(bakery.X, bakery.Z)), 0, 6);

        game.Journey.Tap("ItemCollecting");
        AwaitWishes(game, "at-the-counter-again");

        // Nothing is ready any more: the way ends in the house.
        game.Restart(() => game.Change(static player =>
        {
            foreach (var run in player.Runs.ToArray())
                player.Runs.Remove(run);
        }));
        FirstPlay.AwaitIsland(game, "empty");
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is free once more");
        game.Journey.Tap("Left/Store");
        AwaitWishes(game, "still-lacking");
        game.Journey.Tap("Cells/Missing0");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIItemLackDialogHint, IsProcessing: false },
            "the player hears again where it is made");
        game.Journey.Tap("Ways/Make");
        game.Await<UIAssign>("in-the-house");
        game.Journey.Until(
            static () => GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show } && !CommonUI.I.Shield.IsFilled,
            "what is missing is counted in the house, too");
        game.Journey.Tap("ItemCollecting");
        AwaitWishes(game, "back-from-the-house");

        // The other way round: a house sends the player to buy or to earn something while it still closes its doors.
        game.Leave();
        ComeFromHouse<UIStoreTop>(game, new()
        {
            Type = UIItemLackDialog.ButtonType.Store,
            ItemCategory = ItemCategory.Coin,
            NeedCount = 9999,
        });
        ComeFromHouse<UIShopTop>(game, new() { Type = UIItemLackDialog.ButtonType.Shop, ItemCategory = ItemCategory.Chara });
    }

    /// <summary>Afterwards the island is seen from as far as before the house was opened.</summary>
    static void ComeFromHouse<T>(PlayedGame game, UIItemLackDialog.TransitionParam way) where T : class
    {
        game.Journey.Until(static () => PlayedGame.IsFree, "the player is out of the store");
        var (distance, sight) = (CameraManager.I.Control.Distance, CameraManager.I.Main.fieldOfView);
        GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(1001)!);
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIAssign, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the bakery is open");
        GameUI.I.Stacker.Peek!.OnEscape(() => UIOpen.OpenUIFromLackDialog(way));
        game.Await<T>("from-the-house");
        game.Leave();
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is there again");
        Assert.Equal((distance, sight), (CameraManager.I.Control.Distance, CameraManager.I.Main.fieldOfView));
    }

    [Fact]
    public void What_is_in_the_air_stays_with_the_player_when_another_customer_is_asked()
    {
        int[] goods = [10100001, 10100002];
        const int Amount = 7;
        using var game = PlayedGame.OnIsland("store-air");
        game.ReturnAfter(TimeSpan.FromMinutes(10));
        FirstPlay.AwaitIsland(game, "back");
        game.Journey.Until(static () => Store.InStoreMewkins.Length > 1, "two customers are there");
        game.Restart(() => game.Change(player =>
        {
            foreach (var id in goods)
                new Belongings(player).Give(ItemCategory.Item, id, Amount);
            foreach (var order in player.Stores.First().Orders!)
                order.DeliverItems = [.. goods.Select(static id => new DeliverItem { Id = id, Amount = Amount })];
        }));
        FirstPlay.AwaitIsland(game, "wishes");
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is free");
        game.Journey.Tap("Left/Store");
        AwaitWishes(game, "counter");
        game.Journey.Until(static () => NextInLine is not null, "the next one tells their wishes, too");
        var (atCounter, next) = (Screen.StoreOrderData, NextInLine!);
        game.Journey.Tap("Cells/Material0");
        game.Journey.Until(static () => IsAnythingInTheAir, "the first icons fly");
        game.Journey.Tap(next.bgImage.Owner);
        game.Journey.Until(() => Screen.StoreOrderData != atCounter, "another one is asked to the counter");
        Assert.False(IsAnythingInTheAir);
        AwaitWishes(game, "next");
        Assert.False(IsAnythingInTheAir);
    }

    static bool IsAnythingInTheAir
        => Screen.dropItem.dropItemAnimRoot.FindAll<UIDropItemDirectorCell>(inactive: true).Any(static icon => icon.IsUse);

    static void AskForward(PlayedGame game)
    {
        game.Journey.Until(static () => NextInLine is not null, "the next one tells their wishes, too");
        var (atCounter, next) = (Screen.StoreOrderData, NextInLine!);
        game.Journey.Tap(next.bgImage.Owner);
        game.Journey.Until(() => Screen.StoreOrderData != atCounter && !Screen.storeInfo.IsShow, "they are asked to the counter");
        AwaitWishes(game, "changed-places");
    }

    static UIStoreOrderBalloon? NextInLine => World.Current.FindAll<UIStoreOrderBalloon>().FirstOrDefault(static balloon => balloon.IsShow);

    internal static void AwaitWishes(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => GameUI.I.Stacker.Peek is UIStoreTop { CompleteStartDirector: true, storeInfo.IsShow: true },
            "somebody tells their wishes");
        game.TakePicture(picture);
    }

    internal static void Deliver(PlayedGame game, UserStoreOrder order)
    {
        for (var i = 0; i < order.DeliverItems!.Length; i++)
        {
            Assert.True(
                ServerDataManager.I.UserItem.Get(order.DeliverItems[i].Id)?.Amount >= order.DeliverItems[i].Amount,
                "the customer wishes for what nobody can make yet");
            game.Journey.Tap($"Cells/Material{i}");
        }
    }

    static void GoThere(PlayedGame game) => game.LookAt(Store.CachedTransform.Position, 20f, "the store");
}

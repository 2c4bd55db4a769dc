using System.Numerics;
using Engine.Input;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>What a player holds is still there after every detour.</summary>
public sealed class PlacingTests
{
    const string Ring = "EditButtons/Ring/Buttons/";

    static UIEditButtons Buttons => GameUI.I.editButtons;

    [Fact]
    public void What_costs_one_ruby_too_many_waits_at_its_place_while_the_player_looks_for_it()
    {
        using var game = PlayedGame.OnIsland("last-ruby");
        var journey = game.Journey;
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Server.Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 20).Sum(static level => level.NextExp));
            belongings.Give(ItemCategory.Coin, 0, 5000);
            (player.Gold.PaidGold, player.Gold.FreeGold) = (0, 25);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        Clerk.Visit(game);
        var wanted = ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Deco)!.ShopItemPackageStructs
            .First(static package => package is { IsSetBuy: false, IsStarRuby: true, IsLevelLocked: false, SeriesId: > 0 });
        Assert.Equal(ServerDataManager.I.UserGold!.Sum, wanted.price);

        // One is gone while the player looks for a place. Whoever would rather do something for their rubies lets go of the thing.
        TakeFromSeries(game, wanted);
        ServerDataManager.I.UserGold!.FreeGold--;
        LookForRubies(game);
        journey.Play(journey.Hand.Tap(Find("Missions")));
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: not null and not UIRubyShopTop, IsProcessing: false } && !Buttons.HasTargettingObj,
            "the wishes are open, and nothing is in hand");
        game.TakePicture("wishes");
        game.Leave();

        // In the shop it is missed before the thing leaves the shelf.
        Clerk.Visit(game);
        LookAt(game, wanted);
        journey.Tap("Window/Buy");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIItemLackDialogHint, IsProcessing: false },
            "the shop says what is missing");
        game.Leave();
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIShopTop, IsProcessing: false } && !Buttons.HasTargettingObj,
            "the shop is still open");
        ServerDataManager.I.UserGold!.FreeGold++;
        TakeInHand(game);
        ServerDataManager.I.UserGold!.FreeGold--;
        var (thing, place) = (Buttons.TargetObj!, Buttons.TargetObj!.CachedTransform.Position);
        LookForRubies(game);
        ServerDataManager.I.UserGold!.FreeGold++;
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(() => Buttons.IsShow && Buttons.TargetObj == thing
            && GameUI.I.Stacker is { IsEmpty: true, IsProcessing: false }
            && !CommonUI.I.Shield.IsFilled, "the thing is still there");
        game.TakePicture("in-hand-again");
        Assert.Equal(place, thing.CachedTransform.Position);
        journey.Tap(Ring + "Apply");
        journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false },
            "rubies are spent with care");
        journey.Tap("Buttons/Ok");
        journey.Until(
            () => !Buttons.HasTargettingObj
                && FieldManager.I.CurrentArea!.GetDecoAll().Any(
                    deco => deco.Id == wanted.GetContentId() && deco.PositionInfo?.UserAreaPositionId is not null),
            "it stands there");
        Assert.Equal(0, ServerDataManager.I.UserGold.Sum);
        game.TakePicture("bought");

        // The way back of another part of the series leads to the series.
        Clerk.Visit(game);
        TakeFromSeries(game, ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Deco)!.ShopItemPackageStructs.First(
            package => package is { IsSetBuy: false, IsStarRuby: false, IsLevelLocked: false } && package.SeriesId == wanted.SeriesId));
        journey.Tap(Ring + "Cancel");
        Clerk.Await(game);
        game.TakePicture("series");
        Assert.All(OnShelf(), part => Assert.Equal(wanted.SeriesId, part.Package!.SeriesId));
    }

    static List<UIShopTopCellParts> OnShelf() => [.. World.Current.FindAll<UIShopTopCellParts>().Where(
        static part => part.Package is { Category: ShopItemCategory.Deco, IsSetBuy: false })];

    static void TakeFromSeries(PlayedGame game, ShopItemPackage wanted)
    {
        LookAt(game, wanted);
        TakeInHand(game);
    }

    static void TakeInHand(PlayedGame game)
    {
        game.Journey.Tap("Window/Buy");
        game.Journey.Until(
            static () => Buttons is { HasTargettingObj: true, IsShow: true } && PlayedGame.IsFree, "it is in the player's hand");
    }

    static void LookAt(PlayedGame game, ShopItemPackage wanted)
    {
        var (journey, shop) = (game.Journey, World.Current.Find<UIShopTop>()!);
        journey.Tap(shop.tabButtons.First(static tab => tab.ShopItemCategory == ShopItemCategory.Deco).Owner);
        journey.Until(() => !shop.scrollView.IsAutoScrolling, "the shelf has moved");
        Reach(game, () => World.Current.FindAll<UIShopTopCellParts>().FirstOrDefault(
            part => part.Package is { IsSetBuy: true } set && set.SeriesId == wanted.SeriesId)?.Owner);
        journey.Until(() => OnShelf().Any(part => part.Package!.SeriesId == wanted.SeriesId), "the series is there");
        Reach(game, () => OnShelf().FirstOrDefault(part => part.Package!.ShopItemPackageId == wanted.ShopItemPackageId)?.Owner);
        journey.Until(() => shop.shopPopup.IsOpen, "it is looked at");
    }

    /// <summary>Moves the shelf until the thing is on the screen, and taps it.</summary>
    static void Reach(PlayedGame game, Func<SceneObject?> find)
    {
        var journey = game.Journey;
        for (var tries = 0; tries < 30; tries++)
        {
            if (find() is { } found && Hand.CenterOf(found) is var at && at.Y > Display.Size.Y * 0.06f && at.Y < Display.Size.Y * 0.5f)
            {
                journey.Play(journey.Hand.Tap(found));
                return;
            }
            journey.Play(journey.Hand.Press(Display.Size * new Vector2(0.5f, 0.1f)).Move(new(0, Display.Size.Y * 0.25f), 12)
                .Wait(6).Lift().Wait(12));
        }
        game.TakePicture("not-found");
        Assert.Fail("the shelf doesn't have it");
    }

    static void LookForRubies(PlayedGame game)
    {
        var journey = game.Journey;
        journey.Tap(Ring + "Apply");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIItemLackDialogHint, IsProcessing: false }, "it says what is missing");
        game.TakePicture("short");
        journey.Tap(GameUI.I.Stacker.Get<UIItemLackDialogHint>()!.rubyShopButton!.Owner);
        game.Await<UIRubyShopTop>("ruby-shop");
    }

    static SceneObject Find(string name) => World.Current.Find<UIRubyShopTop>()!.Owner.FindByName(name)!;

    [Fact]
    public void Whoever_takes_each_place_that_is_suggested_has_room_for_every_house_and_field_of_the_first_island()
    {
        const int fishingHut = 1003, chair = 101005;
        int[] gifts = [];
        using var game = PlayedGame.OnIsland("roomy");
        game.Restart(() => game.Change(player =>
        {
            var tables = player.Tables;
            gifts =
            [
                .. from level in tables.Levels
                   from reward in level.Rewards
                   where reward.Type == ItemCategory.Facility
                   from copy in Enumerable.Repeat(reward.Id, reward.Amount)
                   select copy,
                .. from good in tables.Goods
                   where good.Type is ItemCategory.Facility or ItemCategory.FacilityPlan && tables.Facility(good.ContentId).AreaId == 101
                   from copy in Enumerable.Repeat(good.ContentId, good.Limit)
                   select copy,
            ];
            foreach (var house in gifts)
                new Server.Belongings(player, 101).Give(ItemCategory.Facility, house, 1);
        }));
        FirstPlay.AwaitIsland(game, "gifts");
        game.PutUp(fishingHut);
        DecoManager.I.PutOut(
            ServerDataManager.I.UserDeco.GetAll().First(static owned => owned.DecoId == chair),
            CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement)).Forget();
        game.Journey.Until(static () => Buttons.HasTargettingObj, "the chair wants a place");
        game.Journey.Tap(Ring + "Apply");
        foreach (var house in gifts)
            game.PutUp(house);
        CameraManager.I.Control.Distance = 90;
        game.Journey.Play(game.Journey.Hand.Wait(30));
        game.TakePicture("town");
    }

    [Fact]
    public void A_fence_goes_on_in_the_way_in_which_the_player_lays_it_and_whatever_is_let_go_holds_its_own_cells()
    {
        const int fence = 102407, bench = 101001;
        using var game = PlayedGame.OnIsland("fence");
        var journey = game.Journey;
        DecoManager.I.PutOut(ServerDataManager.I.UserDeco.GetByDecoId(fence)!, CameraManager.I.Control.LookAtPosition, new EditModeParam(
            EditModeFlag.NewPlacement | EditModeFlag.PlacedFromStock | EditModeFlag.ContinuousArrangement)).Forget();
        var first = InHand(null);
        var tick = Hand.CenterOf(Buttons.applyButton.Owner);
        journey.Play(journey.Hand.Tap(tick));
        var second = InHand(first);
        game.TakePicture("offered");
        Assert.InRange(Vector2.Distance(tick, Hand.CenterOf(Buttons.applyButton.Owner)), 0, 8);
        // The player wants it to the right of the first one.
        var way = PlayedGame.OnScreen(CornerAt(first, 2)) - PlayedGame.OnScreen(second.CachedTransform.Position);
        journey.Play(journey.Hand.Press(PlayedGame.OnScreen(second.CachedTransform.Position)).Wait(3).Move(way, 12).Wait(8));
        game.TakePicture("moved");
        journey.Play(journey.Hand.Lift().Wait(12));
        journey.Tap(Ring + "Apply");
        var third = InHand(second);
        game.TakePicture("goes-on");
        Assert.Equal(first.EditParam!.Point.Y, second.EditParam!.Point.Y);
        Assert.Equal(second.EditParam.Point + new Vector2Int(2, 0), third.EditParam!.Point);
        journey.Play(journey.Hand.Strike(Key.Escape));
        AwaitOwnCells("the last fence is back in storage");

        // Wherever a thing was held, and however the player lets go of it.
        var seat = FieldManager.I.CurrentArea!.GetDecoAll().Find(static deco => deco.Id == bench)!;
        foreach (var end in new[] { "Cancel", "Apply", "Store" })
        {
            game.LookAt(seat.CachedTransform.Position, 24f, "the bench");
            game.Press(seat.GetFullBounds().Center, () => Buttons.TargetObj == seat, "it is taken up");
            journey.Play(journey.Hand.Move(new(200, 20), 16).Wait(4).Lift().Wait(12));
            journey.Tap(Ring + "Turn");
            journey.Tap(Ring + end);
            AwaitOwnCells($"the bench is let go: {end}");
        }
        Assert.False(seat.IsAlive());

        DecoControl InHand(DecoControl? before)
        {
            journey.Until(
                () => Buttons is { IsShow: true, TargetObj: DecoControl held } && held != before && !CommonUI.I.Shield.IsFilled
                    && !CameraManager.I.Control.IsControlStop,
                "a fence is in hand");
            return (DecoControl)Buttons.TargetObj!;
        }

        static Vector3 CornerAt(DecoControl thing, int right) => thing.EditParam!.PlaceAt(
            thing.PlacementPark!, thing.EditParam.Point + new Vector2Int(right, 0));

        void AwaitOwnCells(string what)
        {
            journey.Until(static () => !Buttons.HasTargettingObj && PlayedGame.IsFree, what);
            foreach (var park in FieldManager.Here!.GetParkAll())
                foreach (var thing in park.GetObjectAll())
                    Assert.Equal(
                        thing.EditParam!.Size.X * thing.EditParam.Size.Y,
                        Enumerable.Range(0, park.Grid.Width * park.Grid.Height)
                            .Count(i => park.Grid[i % park.Grid.Width, i / park.Grid.Width]![thing.IsFloor] == thing));
        }
    }

    [Fact]
    public void A_house_says_why_it_can_not_be_put_away()
    {
        using var game = PlayedGame.OnIsland("stubborn-house");
        var (journey, bakery) = (game.Journey, FacilityManager.I.GetFacilityByFacilityId(1001)!);
        // The first loaf has been in the oven since the player arrived.
        Assert.False(bakery.CanStorage);
        game.LookAt(bakery.CachedTransform.Position, 24f, "the bakery");
        game.Press(bakery.GetFullBounds().Center, () => Buttons.TargetObj == bakery, "it is taken up");
        journey.Play(journey.Hand.Lift());
        journey.Until(static () => Buttons.IsShow && PlayedGame.IsFree, "the buttons are there");
        journey.Tap(Ring + "Store");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "it explains itself");
        game.TakePicture("why");
        journey.Tap("Dialog/Window/Buttons/Ok");
        journey.Until(static () => !Buttons.HasTargettingObj && PlayedGame.IsFree, "it is back in its place");
        Assert.True(bakery.IsAlive());
    }

    [Fact]
    public void Decorations_are_found_by_each_size_in_the_storage_and_on_the_shelf()
    {
        using var game = PlayedGame.OnIsland("sizes");
        var journey = game.Journey;
        game.Restart(() => game.Change(static player =>
        {
            foreach (var deco in player.Tables.Fixed.Deco!.Where(static deco => !deco.Internal))
                new Server.Belongings(player, 101).Give(ItemCategory.Deco, deco.DecoId, 1);
            new Server.Belongings(player, 101).Give(ItemCategory.Facility, 1001, 1);
        }));
        FirstPlay.AwaitIsland(game, "collector");
        OpenStorage(game);
        var shelf = World.Current.Find<UIDecoShelf>()!;
        var (all, found) = (Shown(shelf), 0);
        game.TakePicture("all");
        for (var i = 0; i < 6; i++)
        {
            Choose(game, shelf, i);
            game.TakePicture($"size-{i}");
            Assert.InRange(Shown(shelf), 1, all - 1);
            found += Shown(shelf);
            Choose(game, shelf, i);
        }
        Assert.Equal(all, found);

        // A filter that nobody remembers hides nothing the next day.
        Choose(game, shelf, 5);
        journey.Tap("Kinds/Tab2");
        game.TakePicture("no-seat-is-so-long");
        Assert.True(shelf.noMatch.Active);
        journey.Play(journey.Hand.Strike(Key.Escape));
        OpenStorage(game);
        Assert.Equal(all, Shown(World.Current.Find<UIDecoShelf>()!));
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => PlayedGame.IsFree, "back on the island");

        var gift = ServerDataManager.I.UserDeco.GetAllWithoutInternal().MaxBy(static owned => (owned.LastObtainedAt, owned.DecoId))!.DecoId;
        DecoUtil.SaveNew(gift);
        OpenHouses(game);
        game.Leave();
        journey.Tap("Right/Rearrange");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false } && !CameraManager.I.Control.IsControlStop,
            "the screen is open");
        // A gift is new until the player has seen it, and not only the houses beside it.
        var mark = GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.newDecoBadge[0];
        Assert.True(mark.Active);
        game.TakePicture("something-new");
        journey.Tap("Shelves/Deco");
        Assert.Contains(World.Current.FindAll<UIParkDecoMenuItem>(), cell => cell.newBadge.Active && cell.CurrentData?.Deco.DecoId == gift);
        journey.Tap("Shelves/Facility");
        Assert.False(mark.Active);
        journey.Tap("Shelves/Deco");
        game.TakePicture("shelf");
        Choose(game, GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.decoShelf, 3);
        game.TakePicture("shelf-filtered");
        var left = World.Current.FindAll<UIParkDecoMenuItem>().Where(
            static cell => cell is { Owner.Active: true, CurrentData: not null }).ToArray();
        Assert.NotEmpty(left);
        Assert.All(left, static cell => Assert.Equal((6, 2), (cell.CurrentData!.Deco.ObjectSize.X, cell.CurrentData.Deco.ObjectSize.Y)));
    }

    static int Shown(UIDecoShelf shelf) => ((ISearchableScrollView<int>)shelf).DataListCount;

    /// <summary>Chooses a size, or no longer.</summary>
    static void Choose(PlayedGame game, UIDecoShelf shelf, int number)
    {
        var journey = game.Journey;
        journey.Tap(shelf.sortFilterListManager!.Get<UISortFilterButton>()!.buttonLeft.Owner);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UISortFilterDialog, IsProcessing: false }, "the dialog is open");
        var choices = GameUI.I.Stacker.Get<UISortFilterDialog>()!.Owner.FindAll<UISortFilterDialogButtonBase>().Where(
            static button => button is { Owner.Active: true, FilterInfo: not null }).ToArray();
        Assert.Equal(6, choices.Length);
        journey.Tap(choices[number].Owner);
        if (number == 0)
            game.TakePicture("dialog");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => GameUI.I.Stacker is { Peek: not UISortFilterDialog, IsProcessing: false }, "the list is sorted");
    }

    static void OpenHouses(PlayedGame game)
    {
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        game.Journey.Tap("Right/Build");
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIFacilityDecoDialog, IsProcessing: false }, "the storage is open");
    }

    static void OpenStorage(PlayedGame game)
    {
        OpenHouses(game);
        game.Journey.Tap("Views/Tab0");
    }
}

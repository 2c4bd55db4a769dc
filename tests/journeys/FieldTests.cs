using System.Numerics;
using Engine.Input;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>Two plots are laid out, sown with one sweep of the finger, and harvested with another. A third one is bought.</summary>
public sealed class FieldTests
{
    const int Bakery = 1001, Field = 1012, Paving = 102007, Carrot = 10100101, NorthPark = 101005, LevelOfPlots = 10;

    /// <summary>
    /// Grows for a quarter of an hour. Somebody may stand before the plots for so long that carrots get ripe, and the farmer goes home.
    /// </summary>
    const int Pumpkin = 10100025;

    static FacilityGrid[] Plots => FacilityManager.I.GetFacilityByFacilityId(Field) is GridManager root ? [.. root.Grids] : [];
    static int Carrots => AmountOf(Carrot);
    static int AmountOf(int crop) => ServerDataManager.I.UserItem.Get(crop)!.Amount;

    [Fact]
    public void Plots_are_laid_out_sown_and_harvested()
    {
        using var game = GrownUp("field");
        var before = AmountOf(Pumpkin);
        // Far from the notice board, which has something to say as well.
        Look(game, FieldManager.I.CurrentArea!.GetPark(NorthPark)!.CachedTransform.Position);
        for (var i = 0; i < 2; i++)
            LayOut(game, i);
        game.TakePicture("laid-out");
        Pave(game);

        LookAtPlots(game);
        OpenTray(game);
        game.TakePicture("tray");
        GoOn(game);
        Sow(game, Pumpkin);
        Assert.Equal(before - 2, AmountOf(Pumpkin));
        // Whoever walks by and looks at a plot sees who works on the field.
        Assert.All(Plots, static plot => Assert.Same(FacilityManager.I.GetFacilityByFacilityId(Field)!.Data, plot.Data));
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing is left to sow, and the tray out of the way");
        Visit(game);
        Move(game);

        game.ReturnAfter(TimeSpan.FromMinutes(20));
        FirstPlay.AwaitIsland(game, "ripe");
        game.Journey.Until(
            static () => Plots is { Length: 2 } plots && plots.All(static plot => plot.ProductionCell.IsHervest),
            "both plots are ripe");
        LookAtPlots(game);
        game.TakePicture("before-harvest");
        game.AwaitView(Plots[0].CachedTransform.Position, "the finger begins there");
        game.Journey.Play(Sweep());
        game.TakePicture("harvest");
        game.Journey.Play(game.Journey.Hand.Lift());
        game.Journey.Until(
            () => AmountOf(Pumpkin) == before + 2 && Plots.All(static plot => plot.ProductionCell.IsWaiting),
            "the baskets are full, and the earth is free");
        game.TakePicture("harvested");
        Buy(game);
        PutAwayOldPlots(game);

        Hand Sweep() => game.Journey.Hand.Press(OnScreen(Plots[0])).Wait(4).Move(OnScreen(Plots[1]) - OnScreen(Plots[0]), 12).Wait(4);
    }

    [Fact]
    public void The_finger_that_has_harvested_goes_on_and_takes_a_loaf()
    {
        using var game = GrownUp("field-and-bakery");
        var bakery = FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CachedTransform.Position;
        Look(game, bakery);
        for (var i = 0; i < 2; i++)
            LayOut(game, i);
        LookAtPlots(game);
        OpenTray(game);
        Sow(game, Carrot);

        game.ReturnAfter(TimeSpan.FromMinutes(2));
        FirstPlay.AwaitIsland(game, "ripe");
        Rest(game);
        game.LookAt((bakery + Plots[0].CachedTransform.Position) / 2f, 45f, "field and bakery");
        var (house, carrots) = (FacilityManager.I.GetFacilityByFacilityId(Bakery)!, Carrots);
        game.Journey.Until(
            () => Plots[0].ProductionCell.IsHervest && house.CollectIcon is { Alpha: 1f, IsIconsActiveSelf: true },
            "both have something");
        game.TakePicture("both");
        game.AwaitView(Plots[0].CachedTransform.Position, "the finger begins there");
        game.Journey.Play(game.Journey.Hand.Press(OnScreen(Plots[0]))
            .Wait(4)
            .Move(house.CollectIcon!.items[0].Middle - OnScreen(Plots[0]), 12)
            .Wait(4));
        game.TakePicture("swept");
        game.Journey.Play(game.Journey.Hand.Lift());
        game.Journey.Until(
            () => Carrots > carrots && house.Data!.Creation.Length == 0 && !FacilityManager.I.IsCollectItemMode,
            "carrots and loaf are the player's, and the island can be moved again");
    }

    [Fact]
    public void What_is_ripe_beside_the_open_tray_is_taken_by_a_tap_and_sown_again_by_the_next()
    {
        using var game = GrownUp("field-tray");
        Look(game, FieldManager.I.CurrentArea!.GetPark(NorthPark)!.CachedTransform.Position);
        for (var i = 0; i < 2; i++)
            LayOut(game, i);
        LookAtPlots(game);
        OpenTray(game);
        // Near to the other plot, but not on it.
        var (card, own) = (Hand.CenterOf(CarrotCard), Vector2.Lerp(OnScreen(Plots[0]), OnScreen(Plots[1]), 0.42f));
        game.Journey.Play(game.Journey.Hand.Press(card).Wait(2).Move(own - card, 12).Wait(3));
        game.TakePicture("one-of-two");
        game.Journey.Play(game.Journey.Hand.Lift());
        game.Journey.Until(static () => Plots[0].ProductionCell is { IsGrowth: true, Creation: not null }, "it is sown");
        Assert.True(Plots[1].ProductionCell.IsWaiting);
        game.Leave();
        game.Journey.Until(static () => PlayedGame.IsFree && IsToldHowLong, "back on the island, the player reads how long it takes");
        game.TakePicture("how-long");

        game.ReturnAfter(TimeSpan.FromMinutes(2));
        FirstPlay.AwaitIsland(game, "ripe");
        game.Journey.Until(static () => Plots is { Length: 2 } plots && plots[0].ProductionCell.IsHervest, "it is ripe");
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        var house = FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CachedTransform;
        var (home, view) = (house.Position, CameraManager.I.Control.CachedTransform.Forward);
        house.Position = Plots[0].CachedTransform.Position - Vector3.Normalize(view with { Y = 0 }) * 4f;
        LookForCarrots("behind-house");
        Assert.True(IsTrayOpen);
        game.Leave();
        house.Position = home;
        LookForCarrots("ripe-ones");
        Assert.False(IsTrayOpen);
        LookAtPlots(game);
        game.Tap(Plots[1].CachedTransform.Position, static () => IsTrayOpen, "the tray is there");
        var before = Carrots;
        game.TapBeside(Plots[0].CachedTransform.Position);
        game.Journey.Until(() => Carrots > before && Plots[0].ProductionCell.IsWaiting, "the carrots are the player's");
        Assert.True(IsTrayOpen);
        game.Journey.Until(static () => !Engine.UI.QuickTaps.IsSecond(Hand.CenterOf(CarrotCard)), "a moment has passed");
        game.Journey.Play(game.Journey.Hand.Tap(CarrotCard));
        game.Journey.Until(static () => Plots[0].ProductionCell is { IsGrowth: true, Creation: not null }, "it is sown again");

        // Whoever has used up two crops gets a seed of each.
        int[] usedUp = [10100102, 10100103];
        game.ReturnAfter(TimeSpan.FromMinutes(2), player => Array.ForEach(usedUp, crop => player.Items.Find(crop)!.Amount = 0));
        FirstPlay.AwaitIsland(game, "used-up");
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        UIOpen.GoTo(TransitionDestinationType.Facility, $"{Field}").Forget();
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "seeds have come");
        game.TakePicture("seeds");
        game.Journey.Tap("Buttons/Ok");
        game.Journey.Until(
            () => IsTrayOpen && usedUp.All(static crop => ServerDataManager.I.UserItem.Get(crop)!.Amount == 1),
            "both can be sown again");

        void LookForCarrots(string picture)
        {
            game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
            UIOpen.OpenUIFromLackDialog(new()
            {
                Type = UIItemLackDialog.ButtonType.Facility, Id = Field, ItemCategory = ItemCategory.Item, ItemId = Carrot, NeedCount = 99,
            });
            game.Journey.Until(
                static () => GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show } && !CommonUI.I.Shield.IsFilled,
                "whoever lacks carrots sees where there are some");
            game.TakePicture(picture);
        }
    }

    static SceneObject CarrotCard => Engine.World.Current.FindAll<UIProductionPalletItem>()[0].Owner;

    /// <summary>A finger that stays where it is harvests as well, and the island can be moved afterwards.</summary>
    static void Rest(PlayedGame game)
    {
        game.Journey.Until(
            static () => Plots is { Length: 2 } plots && plots.All(static plot => plot.ProductionCell.IsHervest),
            "both plots are ripe");
        LookAtPlots(game);
        var carrots = Carrots;
        game.AwaitView(Plots[1].CachedTransform.Position, "the finger rests there");
        game.Journey.Play(game.Journey.Hand.Press(OnScreen(Plots[1])).Wait(60).Lift());
        game.Journey.Until(
            () => Carrots > carrots && Plots[1].ProductionCell.IsWaiting && CameraManager.I.Control.IsEnableDrag,
            "the carrots are the player's, and nobody harvests any more");
        Assert.True(Plots[0].ProductionCell.IsHervest);
    }

    static PlayedGame GrownUp(string name)
    {
        var game = PlayedGame.OnIsland(name);
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(Enumerable.Range(1, LevelOfPlots - 1).Sum(level => player.Tables.Level(level).NextExp));
            belongings.Give(ItemCategory.Deco, Paving, 1);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        return game;
    }

    static void OpenTray(PlayedGame game)
        => game.Tap(Plots[0].CachedTransform.Position, static () => IsTrayOpen, "the tray is there");

    static bool IsToldHowLong
        => Engine.World.Current.Find<UICreationGridProgress>() is { IsClose: false, transition.CurrentState: UITransitionState.Show };

    static bool IsTrayOpen => GameUI.I.Stacker is { Peek: UIAssign_Grid, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;

    static void Sow(PlayedGame game, int crop)
    {
        var card = Engine.World.Current.FindAll<UIProductionPalletItem>().First(card => card.CreationRecipe?.CreateItemId == crop);
        var hand = game.Journey.Hand.Press(Hand.CenterOf(card.Owner)).Wait(2);
        var at = Hand.CenterOf(card.Owner);
        foreach (var plot in Plots)
        {
            hand.Move(OnScreen(plot) - at, 12).Wait(3);
            at = OnScreen(plot);
        }
        game.Journey.Play(hand);
        game.TakePicture("sown");
        game.Journey.Play(game.Journey.Hand.Lift());
        game.Journey.Until(
            static () => Plots.All(static plot => plot.ProductionCell is { IsGrowth: true, Creation: not null }),
            "the server knows what grows");
    }

    /// <summary>A path would be lost below a plot.</summary>
    static void Pave(PlayedGame game)
    {
        var ring = GameUI.I.editButtons;
        LookAtPlots(game);
        DecoManager.I.PutOut(
            ServerDataManager.I.UserDeco.GetAll().First(static owned => owned.DecoId == Paving),
            CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement)).Forget();
        game.Journey.Until(() => ring is { HasTargettingObj: true, IsShow: true }, "the path wants a place");
        Assert.True(ring.IsAvailableMovePos);
        var from = PlayedGame.OnScreen(ring.TargetObj!.CachedTransform.Position);
        game.Journey.Play(game.Journey.Hand.Press(from).Wait(2).Move(OnScreen(Plots[0]) - from, 16).Wait(6).Lift());
        game.TakePicture("path-on-plot");
        Assert.False(ring.IsAvailableMovePos);
        game.Journey.Tap("EditButtons/Ring/Buttons/Cancel");
        game.Journey.Until(() => PlayedGame.IsFree && !ring.HasTargettingObj, "the path is put away");
    }

    /// <summary>Whoever looks at one free plot can go on to the other.</summary>
    static void GoOn(PlayedGame game)
    {
        var farmer = FacilityManager.I.GetFacilityByFacilityId(Field)!.MewkinWorks[0]!.Worker!;
        foreach (var plot in Plots.Reverse())
        {
            game.Journey.Play(game.Journey.Hand.Tap(OnScreen(plot)));
            game.Journey.Until(
                () => Plots.MinBy(plot => Vector3.Distance(plot.CachedTransform.Position, farmer.CachedTransform.Position)) == plot
                    && PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign_Grid,
                "the farmer has come along");
            game.TakePicture("next-plot");
        }
    }

    /// <summary>One tap is enough, whoever works there.</summary>
    static void Visit(PlayedGame game)
    {
        LookAtPlots(game);
        foreach (var plot in Plots)
        {
            game.Tap(
                plot.CachedTransform.Position,
                static () => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign_Grid && IsToldHowLong,
                "the player sees it grow, and how long it takes");
            game.TakePicture("growing");
            game.Leave();
            game.Journey.Until(static () => PlayedGame.IsFree, "the island again");
        }
    }

    /// <summary>Whoever waters a plot follows it.</summary>
    static void Move(PlayedGame game)
    {
        LookAtPlots(game);
        var farmer = FacilityManager.I.GetFacilityByFacilityId(Field)!.MewkinWorks[0]!.Worker!;
        var plot = Plots.MinBy(plot => Vector3.Distance(plot.CachedTransform.Position, farmer.CachedTransform.Position))!;
        var from = plot.CachedTransform.Position;
        var to = from + WayToFreePlace(plot);
        game.Press(plot.CachedTransform.Position, () => plot.IsEditMode, "it is taken up");
        game.Journey.Until(static () => !CameraManager.I.Control.IsControlStop, "the view is at rest");
        game.Journey.Play(game.Journey.Hand.Move(PlayedGame.OnScreen(to) - PlayedGame.OnScreen(from), 16).Wait(4).Lift());
        game.Journey.Tap("EditButtons/Ring/Buttons/Apply");
        game.Journey.Until(static () => !GameUI.I.editButtons.HasTargettingObj && PlayedGame.IsFree, "it lies elsewhere");
        game.TakePicture("moved");
        Assert.NotEqual(from, plot.CachedTransform.Position);
        Assert.InRange(
            Vector3.Distance(plot.CachedTransform.Position, farmer.CachedTransform.Position), 0f,
            Vector3.Distance(from, farmer.CachedTransform.Position));
    }

    static Vector3 WayToFreePlace(FacilityGrid plot)
    {
        var edit = plot.EditParam!;
        var (_, place) = ParkControl.FindFree(
            [edit.Park], plot.CachedTransform.Position,
            park => new DummyGridObject(park, edit.DefaultSize, edit.Direction))!.Value;
        return place.WorldPos - edit.StartDecoGrid!.WorldPos;
    }

    /// <summary>It is paid when it lies there, not before.</summary>
    static void Buy(PlayedGame game)
    {
        Clerk.Visit(game);
        var (coins, price) = (ServerDataManager.I.User!.Coin, Clerk.PriceOf(ShopItemCategory.Facility, Field));
        Clerk.Sell(game, ShopItemCategory.Facility, Field);
        Assert.Equal(coins, ServerDataManager.I.User!.Coin);
        game.Journey.Tap("EditButtons/Ring/Buttons/Apply");
        game.Journey.Until(
            static () => GameUI.I.editButtons.HasTargettingObj
                && Plots is { Length: 4 } plots && plots.Count(static plot => plot.ProductionCell.UserAreaPositionId != "") == 3,
            "it lies there, and the next one can be bought");
        Assert.Equal(coins - price, ServerDataManager.I.User!.Coin);
        Assert.Contains(
            Plots.SkipLast(1), static plot => Steps(plot.EditParam!.Point - Plots[^1].EditParam!.Point) == plot.EditParam.Size.X);
        game.TakePicture("bought");
        game.Journey.Tap("EditButtons/Ring/Buttons/Cancel");
        Clerk.Await(game);
        Assert.Equal(coins - price, ServerDataManager.I.User!.Coin);
    }

    /// <summary>They were there before the bought one, with which the field stays.</summary>
    static void PutAwayOldPlots(PlayedGame game)
    {
        game.Leave();
        for (var left = 2; left > 0; left--)
        {
            LookAtPlots(game);
            game.Press(Plots[0].CachedTransform.Position, static () => Plots[0].IsEditMode, "it is taken up");
            game.Journey.Play(game.Journey.Hand.Lift());
            game.Journey.Tap("EditButtons/Ring/Buttons/Store");
            game.Journey.Until(() => Plots.Length == left && PlayedGame.IsFree, "it is in storage");
        }
        Assert.NotNull(ServerDataManager.I.UserFacility.Find(static owned => owned.FacilityId == Field));
    }

    static int Steps(Engine.Vector2Int way) => Math.Abs(way.X) + Math.Abs(way.Y);

    static void LayOut(PlayedGame game, int number)
    {
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        FacilityManager.I.PutOut(Field, CameraManager.I.Control.LookAtPosition, new EditModeParam(EditModeFlag.NewPlacement)).Forget();
        game.Journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "a plot wants a place");
        game.Journey.Tap("EditButtons/Ring/Buttons/Apply");
        game.Journey.Until(() => !GameUI.I.editButtons.HasTargettingObj && Plots.Length == number + 1
            && Plots[number].ProductionCell.UserAreaPositionId != "", "the server knows it");
    }

    static void LookAtPlots(PlayedGame game) => Look(game, (Plots[0].CachedTransform.Position + Plots[1].CachedTransform.Position) / 2f);

    static void Look(PlayedGame game, Vector3 place) => game.LookAt(place, 22f, "the field");

    static Vector2 OnScreen(FacilityGrid plot) => plot.ProductionCell.ScreenPos;
}

using System.Numerics;
using System.Runtime.CompilerServices;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>The ferry is whole: out to the island of hot springs, and home again.</summary>
public sealed class VoyageTests(ITestOutputHelper output)
{
    const int Home = 101, Springs = 102, Ferry = 1, BunHouse = 1101, Bakery = 1001, Sandwich = 100103, Loaf = 10100002;

    /// <summary>Between the ferry and what the camera looks at, as far as the edge of the island lets it.</summary>
    const float Beside = 6f;

    /// <summary>In seconds; it usually takes little more than half of that.</summary>
    const double LongestVoyage = 4;

    /// <summary>
    /// What customers and visitors who happen to be there at the end consist of:
    /// two of them, with bubbles above their heads.
    /// </summary>
    const int Guests = 2 * 85;

    /// <summary>How often to sail to and fro, to see whether anything is left behind.</summary>
    static readonly int Voyages = int.Parse(Environment.GetEnvironmentVariable("MEWKIN_VOYAGES") ?? "1");

    static MoveAreaTargetControl Boat => (MoveAreaTargetControl)FacilityManager.I.GetFixedAreaFacilities(Ferry)[0];
    static IUserFacility WorkAtHome
        => ServerDataManager.I.UserFacility.GetFacilityByAreaId(Home).Single(static house => house.FacilityId == Bakery);
    static int Here => PlayedGame.Here;
    static bool IsFree => PlayedGame.IsAshore;

    [Fact]
    public void The_ship_sails_to_another_island_and_home_and_leaves_nothing_behind()
    {
        using var game = PlayedGame.OnIsland("voyage");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, Home);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 12).Sum(static level => level.NextExp));
            foreach (var item in player.Tables.Places.Single(static place => place.FixedAreaFacilityId == Ferry).RepairItemAmount)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
            var repairs = new Repairs(player);
            repairs.Unlock();
            repairs.Repair(player.Repairs.Find(Ferry)!.UserFixedAreaFacilityId);
            foreach (var material in player.Tables.Recipes.Single(static recipe => recipe.RecipeId == Sandwich).RecipeMaterial!)
                belongings.Give(ItemCategory.Item, material.ItemId, material.UseCount);
            player.LevelUps.Clear();
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        journey.Until(static () => IsFree, "nothing else goes on");
        List<WeakReference<AreaControl>> left = [Island()];
        List<WeakReference<MovePoint>[]> ways = [Ways()];

        FacilityManager.I.GetFacilityByFacilityId(Bakery)!.AddCreationReserve(new CreateData(Sandwich), []);
        journey.Until(static () => WorkAtHome.IsWorking && IsFree, "the bakery begins");
        UIOpen.OpenMapView();
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIShieldWithRectHole, IsProcessing: false }, "the lock springs");
        game.TakePicture("open");
        game.TapIsland(Springs);
        journey.Until(static () => !CommonUI.I.Stacker.IsProcessing && CommonUI.I.Stacker.IsEmpty, "the way is free");
        game.TakePicture("clouds");
        journey.Until(
            static () => Here == Springs && IsFree && GameUI.I.Top.Header.View == UIGameTopHeader.ViewType.Coin,
            "the new island is the player's, with its coins");
        game.TakePicture("springs");
        Assert.Equal(300, ServerDataManager.I.UserArea.GetByAreaId(Springs)!.Coin);
        Assert.NotNull(FacilityManager.I.GetFacilityByFacilityId(BunHouse));
        Assert.Equal(3, ServerDataManager.I.UserChara.GetAllCurrentArea().Length);

        journey.Until(static () => WorkAtHome.IsCollectable, "the bakery has gone on without the player");
        game.Sail(
            Home,
            () => game.Tap(Boat.CachedTransform, "ship", static () => !GameManager.I.IsGameTop, "the ship takes the player on"),
            "last-visit");
        Assert.InRange(Vector3.Distance(CameraManager.I.Control.LookAtPosition, Boat.CachedTransform.Position), 0f, Beside);
        game.TakePicture("home");
        Assert.True(FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CheckCollectMadeItem, "nothing waits at the bakery");

        // What is kept for the next time has been loaded then. The boat leads to the map too, and no island is new there.
        Sail(game, Springs, () => game.Tap(Boat.CachedTransform, "boat", static () => !GameManager.I.IsGameTop, "the boat answers"));
        PullHome(game);
        var (before, memory) = (Count(), Memory());
        for (var i = 0; i < Voyages; i++)
        {
            foreach (var island in (int[])[Springs, Home])
            {
                left.Add(Island());
                ways.Add(Ways());
                Sail(game, island);
            }
            output.WriteLine($"after {i + 1}: {Count()} objects, {Memory() / 1e6:0} MB");
        }
        Assert.InRange(Count(), 0, before * 1.03f + Guests);
        Assert.InRange(Memory(), 0, memory * 1.15f);
        Assert.DoesNotContain(left, static island => island.TryGetTarget(out _));
        Assert.All(ways, static points => Assert.InRange(points.Count(static point => point.TryGetTarget(out _)), 0, points.Length / 2));
    }

    /// <summary>Something else has failed meanwhile, and the player has enough of it.</summary>
    /// <param name="isAtSea">Or the clouds still close.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_returns_to_the_title_on_a_voyage_leaves_no_island_behind_and_sails_again(bool isAtSea)
    {
        using var game = PlayedGame.OnIsland("lost-at-sea");
        game.Restart(() => game.Change(static player => PlayedGame.Settle(player, reached: 1, coins: 0)));
        FirstPlay.AwaitIsland(game, "springs");
        GameUI.I.MapViewTransition.TravelTo(Home).Forget();
        if (isAtSea)
            game.Journey.Until(static () => FieldManager.I.IsMoveArea, "the ship is at sea");
        AppGameScene.ReturnTitle();
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UITitle { IsReady: true }, IsProcessing: false },
            "the title");
        Assert.Empty(World.Current.FindAll<AreaControl>());

        // The next game begins where the ship was going, if it had left, and it sails again.
        game.Tap("Start", "start");
        FirstPlay.AwaitIsland(game, "arrived");
        Assert.Equal(isAtSea ? Home : Springs, Here);
        game.Sail(isAtSea ? Springs : Home);
    }

    /// <summary>Some things are to be had on one island only.</summary>
    [Fact]
    public void Whoever_lacks_something_is_led_to_the_other_island_and_back()
    {
        using var game = PlayedGame.OnIsland("lack");
        game.Restart(() => game.Change(static player =>
        {
            ForgottenLessonTests.GrowUp(player);
            // The first visit brings the house of buns.
            player.Area(Springs).Visited = false;
            foreach (var island in (int[])[Springs, Home])
                new Server.Field(player).Enter(island);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;

        // Fish is caught at home only: a wish for it leads there, and so does a dialog that tells of its lack.
        foreach (var way in (Action[])[
            static () => UIOpen.GoTo(TransitionDestinationType.Fishing, null).Forget(),
            static () => UIOpen.OpenUIFromLackDialog(new() { Type = UIItemLackDialog.ButtonType.Fishing }),
        ])
        {
            game.Sail(Springs);
            way();
            journey.Until(
                static () => Here == Home && GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false },
                "the player stands before the bridge");
            game.TakePicture("bridge");
            GameUI.I.Stacker.Peek!.OnEscape(null);
            journey.Until(static () => IsFree, "the player is back on the island");
        }

        // What a house at home makes is wished for here as well: the way leads into that house.
        game.Sail(Springs);
        UIOpen.GoTo(TransitionDestinationType.Facility, $"{Bakery}").Forget();
        journey.Until(
            static () => Here == Home && GameUI.I.Stacker is { Peek: UIAssign, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the player is in the bakery");
        game.Leave();
        journey.Until(static () => IsFree, "the player is back on the island");

        // Whoever was sent home for what a house of the other island needs to rise stands before its carpenter again with a tap.
        game.Sail(Springs);
        UIOpen.OpenUIFromLackDialog(new()
        {
            Type = UIItemLackDialog.ButtonType.Facility, Id = Bakery, ItemCategory = ItemCategory.Item, ItemId = Loaf, NeedCount = 99,
            ReturnTransitionParam = new(
                UIItemCollecting.ReturnTransitionParam.TransitionType.FacilityLevelUp,
                FacilityManager.I.GetFacilityByFacilityId(BunHouse)),
        });
        journey.Until(static () => Here == Home && GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show }
            && !CommonUI.I.Shield.IsFilled, "what is missing is counted at home");
        journey.Tap("ItemCollecting");
        journey.Until(
            static () => Here == Springs
                && GameUI.I.Stacker.Peek is LevelUpMode.IStage { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp, Place: FacilityControl { Data.FacilityId: BunHouse } },
            "the way leads back");
        game.TakePicture("carpenter");
    }

    /// <summary>A drag against the edge only offers the way, and half a pull is none.</summary>
    static void PullHome(PlayedGame game)
    {
        var journey = game.Journey;
        var island = GameUI.I.ScreenPull!.icons[(int)EdgeLineSegment.Anchor.Bottom];
        var up = new Vector2(0, Display.Height);
        void Drag(float share) => journey.Play(journey.Hand.Press(Display.Size * new Vector2(0.5f, 0.35f)).Move(up * share).Wait(8));
        void Lift() => journey.Play(journey.Hand.Lift().Wait(10));
        void Push()
        {
            game.LookAt(FieldManager.I.CurrentArea!.CameraBounds.Center with { Y = 0 } - new Vector3(0, 0, 16), 28, "the southern shore");
            Drag(0.4f);
            Lift();
            Assert.True(island.Enabled && IsFree, "the way home is not on offer");
        }

        Push();
        game.TakePicture("offer");
        journey.Until(() => !island.Enabled && GameUI.I.Top.Visible == TransitionAnchor.All, "the offer is over, and the buttons are back");
        Push();
        Drag(0.18f);
        game.TakePicture("pull");
        Lift();
        Assert.True(Here == Springs && IsFree && GameUI.I.Top.Visible == TransitionAnchor.All, "half a pull has changed something");
        Push();
        Drag(0.4f);
        Lift();
        game.TakePicture("pulled");
        journey.Until(static () => Here == Home && IsFree && GameUI.I.Top.Visible == TransitionAnchor.All, "the player is at home");

        var north = GameUI.I.ScreenPull.icons[(int)EdgeLineSegment.Anchor.Top];
        game.LookAt(new Vector3(0, 0, 12), 28, "the northern shore");
        journey.Play(journey.Hand.Press(Display.Size * new Vector2(0.5f, 0.7f)).Move(-up * 0.4f).Wait(8));
        Lift();
        game.TakePicture("north");
        Assert.True(north.Enabled, "the way back is not on offer");
        journey.Tap(north.Owner);
        journey.Until(static () => Here == Springs && IsFree, "a tap on the island's picture leads there too");
        game.Sail(Home);
    }

    /// <summary>Out of line, so that nothing here holds it.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference<AreaControl> Island() => new(FieldManager.I.CurrentArea!);

    /// <summary>Somebody may remember a few of them.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference<MovePoint>[] Ways()
        => [.. FieldManager.I.Path.MovePoints.Select(static point => new WeakReference<MovePoint>(point))];

    static int Count()
    {
        var all = 0;
        foreach (var scene in World.Current.FindAll<Component>())
            all++;
        return all;
    }

    static long Memory()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    void Sail(PlayedGame game, int areaId, Action? openMap = null)
    {
        var seconds = game.Sail(areaId, openMap);
        output.WriteLine($"to {areaId} in {seconds:0.0} s");
        Assert.InRange(seconds, 0, LongestVoyage);
    }
}

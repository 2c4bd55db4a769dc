using System.Numerics;
using Engine.Input;
using Engine.Physics;
using Engine.UI;

namespace Journeys.Tests;

public sealed class DecoratingTests
{
    const int Bench = 101001, Tulips = 101024, Fence = 102407;

    static DecoControl Find(int decoId) => FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == decoId)!;

    [Fact]
    public void A_bench_that_was_dragged_and_turned_stands_there_after_a_restart()
    {
        using var game = PlayedGame.OnIsland("decorating");
        var (journey, ring) = (game.Journey, GameUI.I.editButtons);
        var before = Find(Bench).PositionInfo!;
        var talkative = PlayedGame.AwaitMewkin(journey, static mewkin => mewkin.IsFree);
        var wish = GameUI.I.WorldSpaceUI.OpenChatIcon(talkative, talkID: -1);
        journey.Until(() => wish.IsVisible, "somebody would like to talk");
        TakeUp(game, Find(Bench));
        game.TakePicture("taken-up");
        journey.Until(() => !wish.IsVisible, "no talk can begin now: it would never end");

        journey.Play(journey.Hand.Move(new(200, 20), 20).Wait(20));
        game.TakePicture("dragged");
        // A second finger stays on the screen for longer: the bench doesn't leap to it.
        var (second, place) = (new Hand(), Find(Bench).CachedTransform.Position);
        journey.Play(second.Press(new Vector2(60, 700)).Wait(3));
        journey.Play(journey.Hand.Lift().Wait(20));
        Assert.Equal(place, Find(Bench).CachedTransform.Position);
        journey.Play(second.Lift());
        Assert.True(ring.HasTargettingObj);
        journey.Tap("EditButtons/Ring/Buttons/Turn");
        game.TakePicture("turned");
        journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(() => !ring.HasTargettingObj && Find(Bench).PositionInfo != before, "the server knows");
        game.TakePicture("put-down");
        var after = Find(Bench).PositionInfo!;
        Assert.Equal((before.UserAreaPositionId, (before.Direction + 90) % 360), (after.UserAreaPositionId, after.Direction));
        Assert.NotEqual(before.Point, after.Point);

        game.Restart();
        FirstPlay.AwaitIsland(game, "again");
        Assert.True(Find(Bench).PositionInfo is { } there && there.IsEqualCompletely(after) && there.ParkId == after.ParkId);
    }

    [Fact]
    public void Five_things_are_swept_into_storage_and_tulips_are_dragged_off_the_shelf()
    {
        using var game = PlayedGame.OnIsland("rearranging");
        var journey = game.Journey;
        game.LookAt(new Vector3(1, 1, 0), 40f, "the row");
        journey.Tap("Right/Rearrange");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false } && !CameraManager.I.Control.IsControlStop,
            "the screen is open");
        CameraManager.I.Control.Distance = 60;
        journey.Tap("Modes/Tab0");
        game.TakePicture("storage");

        // They stand close together, on both sides of the way.
        var row = FieldManager.I.CurrentArea!
            .GetDecoAll().Where(static deco => deco.PositionInfo is { PosY: < 6, ParkId: 101001 or 101002 })
            .OrderBy(static deco => deco.CachedTransform.Position.X).ToArray();
        Assert.Equal(5, row.Length);
        var (places, bare) = (Array.ConvertAll(row, OnScreen), row[2].CachedTransform.Position);
        journey.Hand.Press(places[0]).Wait(2);
        for (var i = 1; i < places.Length; i++)
            journey.Hand.Move(places[i] - places[i - 1], 4);
        journey.Play(journey.Hand);
        game.TakePicture("swept");
        journey.Play(journey.Hand.Lift());
        Assert.All(row, static deco => Assert.True(deco.IsSelectStorage));
        // Where something has just flown away, a second tap meets bare ground.
        journey.Play(journey.Hand.Tap(OnScreen(row[2])).Wait(10));
        Assert.True(CommonUI.I.Stacker.IsEmpty && !CommonUI.I.Stacker.IsProcessing, "the player is asked whether to stop");
        journey.Tap("Storage/Store");
        journey.Until(() => row.All(static deco => !deco.IsAlive()), "they are in storage");

        journey.Tap("Modes/Tab1");
        journey.Tap("Shelves/Deco");
        game.TakePicture("shelf");
        journey.Play(journey.Hand.Press(OnShelf(static deco => deco.DecoId == Tulips).Owner).Move(new(0, 260), 12).Wait(4));
        journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "the finger holds the tulips themselves");
        journey.Play(journey.Hand.Move(new(20, 220), 10).Wait(4));
        game.TakePicture("tulips-held");
        var tulips = (DecoControl)GameUI.I.editButtons.TargetObj!;
        journey.Play(journey.Hand.Lift());
        journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(static () => Find(Tulips) is { PositionInfo.UserAreaPositionId: not null }, "the tulips stand there");
        game.TakePicture("tulips-placed");

        // Of what is there more than once the next copy follows. Whoever taps twice has put down one.
        var (fences, ring) = (CountFences(), GameUI.I.editButtons);
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "the shelf is back once more");
        journey.Tap(OnShelf(static deco => deco.DecoId == Fence).Owner);
        journey.Until(
            () => ring is { IsShow: true, HasTargettingObj: true } && !CameraManager.I.Control.IsControlStop,
            "a fence is in hand");
        var (first, apply) = (ring.TargetObj, Hand.CenterOf(ring.applyButton.Owner));
        journey.Play(journey.Hand.Tap(apply).Wait(3).Tap(apply));
        journey.Until(() => ring.IsShow && ring.TargetObj != first, "the next fence follows");
        game.TakePicture("next-fence");
        // Nobody has asked for that one: a tap on the grass doesn't put it down.
        journey.Play(journey.Hand.Tap(BareGround()));
        journey.Until(() => !ring.HasTargettingObj, "it is back on the shelf");
        Assert.Equal(fences + 1, CountFences());

        // While only floors count, or everything else is hidden, what the player takes up is there all the same.
        var screen = GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!;
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "the shelf is back");
        journey.Tap("Body/Floors");
        journey.Tap("Kinds/Tab0");
        journey.Play(journey.Hand.Wait(8));
        journey.Tap(OnShelf(static deco => DecoUtil.GetViewType(deco) != DecoTab.Floor).Owner);
        journey.Until(static () => GameUI.I.editButtons is { IsShow: true, HasTargettingObj: true }, "something else is in hand");
        Assert.False(screen.floorModeToggle.IsOn);
        game.TakePicture("no-floor");
        journey.Tap("EditButtons/Ring/Buttons/Cancel");
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "it is back on the shelf");
        journey.Tap("Body/Hide");
        Assert.False(tulips.IsShow);
        game.TapBeside(Middle(tulips));
        journey.Until(() => GameUI.I.editButtons.TargetObj == tulips, "they can be taken up");
        game.TakePicture("hidden-tulips");
        Assert.True(tulips.IsShow);
        journey.Tap("EditButtons/Ring/Buttons/Cancel");
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "all are hidden again");
        // The island's own benches step back, and say why when they are touched.
        var fixture = World.Current.FindAll<SkinObjectControl>().First(static thing => thing.IsPlayable && IsInSight(thing));
        game.TapBeside(fixture.GetFullBounds().Center);
        journey.Until(static () => World.Current.Find<UIHintWorldIcon>() is not null, "it can't be moved");
        game.TakePicture("fixture");
        Assert.True(fixture.IsChangeColor);
        // Where one of them stood there is only grass: whoever taps that is done.
        game.TapBeside(bare);
        journey.Until(static () => GameUI.I.Stacker is { IsEmpty: true, IsProcessing: false }, "back on the island");
        game.TakePicture("back");

        static bool IsInSight(SkinObjectControl thing)
            => PlayedGame.OnScreen(thing.GetFullBounds().Center) is var place && Touchables.At(place) is InputHandler
                && InputManager.I.ThingAt(place)?.FindInParents<SkinObjectControl>() == thing;

        static int CountFences() => FieldManager.I.CurrentArea!.GetDecoAll().Count(
            static deco => deco is { Id: Fence, PositionInfo.UserAreaPositionId: not null });

        static UIParkDecoMenuItem OnShelf(Func<Deco, bool> isWanted)
            => World.Current.FindAll<UIParkDecoMenuItem>().Where(
                cell => cell.Owner.Active && cell.CurrentData is { } data && isWanted(data.Deco)).MinBy(
                    static cell => cell.Transform.Position.X)!;
    }

    /// <summary>Neither who changes their mind nor who taps too often loses it, or gets it twice.</summary>
    [Fact]
    public void A_house_comes_in_a_parcel_that_may_be_put_back_and_opens_once()
    {
        using var game = PlayedGame.OnIsland("parcel");
        game.GrowUp(5, static _ => []);
        var (journey, ring) = (game.Journey, GameUI.I.editButtons);

        OpenStorage(game);
        var there = World.Current.FindAll<UIFacilityShelfItem>().First(
            static cell => cell is { Owner.Active: true, Stored: { CanBuild: false, Facility.IsGridFacility: false } });
        var home = FacilityManager.I.GetFacilityById(there.Stored!.Placed!.UserFacilityId)!;
        journey.Tap(there.Owner);
        game.Await<UIFacilityDetailDialog>("described");
        journey.Tap("Way/Look");
        journey.Until(
            () => PlayedGame.IsFree && Vector3.Distance(CameraManager.I.Control.LookAtPosition, home.CachedTransform.Position) < 2f,
            "the player sees where it stands");
        game.TakePicture("seen");

        OpenStorage(game);
        var house = Shelf(static () => GameUI.I.Stacker.Get<UIFacilityDecoDialog>()!.facilityShelf)[0];
        var id = house.Stored!.Facility.FacilityId;
        journey.Tap(house.Owner);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIFacilityDetailDialog, IsProcessing: false }, "the house is described");
        var build = GameUI.I.Stacker.Get<UIFacilityDetailDialog>()!.buildBtn.Owner;
        var land = FieldManager.Here!.GetParkAll().SelectMany(static park => Enumerable.Range(0, park.Grid.Width * park.Grid.Height)
            .Select(i => park.Grid[i % park.Grid.Width, i / park.Grid.Width]!)).Where(static place => place.IsPlacement).ToArray();
        Array.ForEach(land, static place => place.IsPlacement = false);
        journey.Play(journey.Hand.Tap(build));
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "there is no room for it");
        Array.ForEach(land, static place => place.IsPlacement = true);
        game.TakePicture("full");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(
            static () => CommonUI.I is { Stacker: { IsEmpty: true, IsProcessing: false }, Shield.IsFilled: false },
            "the player has read that");
        Assert.IsType<UIFacilityDetailDialog>(GameUI.I.Stacker.Peek);
        // The screen is dimmed a moment longer.
        journey.Play(journey.Hand.Wait(30).Tap(build));
        AwaitParcel();
        Assert.False(CameraControl.IsOverlooked(ring.TargetObj!));
        game.TakePicture("parcel");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(() => PlayedGame.IsFree && FacilityManager.I.GetFacilityByFacilityId(id) is null, "it is back in storage");

        journey.Tap("Right/Rearrange");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false } && !CameraManager.I.Control.IsControlStop,
            "the shelf is there");
        journey.Tap("Shelves/Facility");
        var cell = Shelf(static () => GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.facilityShelf)[0];
        id = cell.Stored!.Facility.FacilityId;
        journey.Play(journey.Hand.Press(cell.Owner).Wait(14));
        game.TakePicture("named");
        journey.Play(journey.Hand.Lift());
        journey.Until(static () => !CommonUI.I.Shield.IsFilled, "it is let go again");
        journey.Tap(cell.Owner);
        AwaitParcel();
        var apply = Hand.CenterOf(ring.applyButton.Owner);
        journey.Play(journey.Hand.Tap(apply).Tap(apply));
        game.TakePicture("opens");
        journey.Until(() => (!ring.HasTargettingObj || ring.IsShow) && !CommonUI.I.Shield.IsFilled
            && World.Current.Find<FacilityBuildDirection>() is null, "the parcel has opened");
        // The second tap may have found the buttons gone, and taken the house up again.
        if (ring.HasTargettingObj)
            journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(() => !ring.HasTargettingObj && !CommonUI.I.Shield.IsFilled, "the house is there");
        game.TakePicture("house");
        Assert.DoesNotContain(
            Shelf(static () => GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.facilityShelf),
            left => left.Stored!.Facility.FacilityId == id);
        Assert.Single(ServerDataManager.I.UserFacility.GetFacilityById(id));

        journey.Tap("Modes/Tab0");
        game.TapBeside(FacilityManager.I.GetFacilityByFacilityId(id)!.CachedTransform.Position + Vector3.UnitY);
        journey.Tap("Storage/Store");
        journey.Until(() => FacilityManager.I.GetFacilityByFacilityId(id) is null && !CommonUI.I.Shield.IsFilled, "it is in storage");
        Assert.Empty(ServerDataManager.I.UserFacility.GetFacilityById(id));
        journey.Tap("Modes/Tab1");
        game.TakePicture("stored");
        Assert.Contains(
            Shelf(static () => GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.facilityShelf),
            stored => stored.Stored!.Facility.FacilityId == id);

        Reports.Expect("UserFacilityPossession.Level");
        ServerDataManager.I.UserFacilityPossession.Get(id)!.Level = 3;
        journey.Play(journey.Hand.Tap(Shelf(static () => GameUI.I.Stacker.Get<UIMultipleEditModeTop>()!.shelfTop.facilityShelf)
            .First(stored => stored.Stored!.Facility.FacilityId == id).Owner));
        journey.Until(
            () => ring is { IsShow: true, TargetObj: { } held } && held.CachedTransform.Owner.FindByName("facility_level_3") is not null,
            "its sign tells the level that it had");
        game.TakePicture("level");

        void AwaitParcel() => journey.Until(() => ring is { HasTargettingObj: true, IsShow: true }
            && World.Current.Find<FacilityBuildDirection>() is not null && !CommonUI.I.Shield.IsFilled
            && !CameraManager.I.Control.IsControlStop, "it lies there in its parcel");
    }

    [Fact]
    public void What_Mewkins_meet_at_goes_with_them_when_the_player_rearranges()
    {
        using var game = PlayedGame.OnIsland("gathering");
        var journey = game.Journey;
        var host = PlayedGame.AwaitMewkin(journey, static mewkin => mewkin is { IsFree: true, IsShow: true });
        host.StartCommunication(new StateCommunication.Param { CommonActionPercent = 1 });
        journey.Until(() => host.StateCommunication?.Deco is not null, "it puts up what it wants to meet at");
        var rug = host.StateCommunication!.Deco!;
        journey.Tap("Right/Rearrange");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false }, "the screen is open");
        game.TakePicture("rearranging");
        Assert.False(rug.IsAlive());
    }

    static void OpenStorage(PlayedGame game)
    {
        game.Journey.Until(static () => PlayedGame.IsFree, "nothing else goes on");
        game.Journey.Tap("Right/Build");
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIFacilityDecoDialog, IsProcessing: false }, "the storage is open");
    }

    /// <summary>Houses that can be put up; a building site comes without a parcel.</summary>
    static List<UIFacilityShelfItem> Shelf(Func<UIFacilityShelf> shelf)
        => [
            .. shelf().scrollView.Content!.Owner
                .FindAll<UIFacilityShelfItem>().Where(static cell => cell is { Owner.Active: true, Stored: { CanBuild: true, Facility.FacilityType: (int)Mewkin2.Net.FacilityType.Default } })
                .OrderBy(static cell => cell.Transform.Position.X).ThenByDescending(static cell => cell.Transform.Position.Y)];

    [Fact]
    public void What_Mewkins_find_at_the_bench_and_what_is_sold_out_of_the_storage_brings_coins()
    {
        using var game = PlayedGame.OnIsland("finds-and-sales");
        var (journey, bench) = (game.Journey, Find(Bench));
        // Luck comes at once.
        ServerDataManager.I.DecoRewardRate.Save([
            .. new[] { 1, 2 }.Select(static count => new DecoRewardRate { CharaCount = count, RewardRate = 1 }),
        ]);
        LookAt(game, bench);
        journey.Until(() => !bench.Playable!.IsFull, "there is a free place");
        game.Tap(Middle(bench), () => bench.IsExistDecoReward, "somebody comes, and finds something");
        game.TakePicture("found");
        var coins = ServerDataManager.I.User!.Coin;
        // Other playthings are lucky, too.
        journey.Until(() => Balloon() is not null, "its balloon is there");
        journey.Tap(Balloon()!.Owner.Find<Button>()!.Owner);
        journey.Until(() => ServerDataManager.I.User!.Coin > coins, "the server has given them");
        // The balloon is on its way out when the player begins to rearrange things.
        journey.Play(journey.Hand.Wait(4));
        Assert.True(bench.IsExistDecoReward);
        var requests = 0;
        NetworkManager.LoadingScope.OnBeginRequest += (_, _) => requests++;
        bench.RequestReceiveDecoReward();
        Assert.Equal(0, requests);
        journey.Until(() => !bench.IsExistDecoReward, "the balloon is taken");
        journey.Until(static () => !GameUI.I.Top.Header.IsDisableUpdateCoinAmount, "the coins are counted");
        game.TakePicture("taken");

        var fences = ServerDataManager.I.UserDeco.GetByDecoId(Fence)!;
        var (before, price) = (fences.Amount, fences.Deco!.GetSellRewardCoins());
        coins = ServerDataManager.I.User!.Coin;
        // The menu brings other counters along.
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && !CommonUI.I.Shield.IsFilled, "the menu is open");
        journey.Tap("MenuWindow/Panel/Tiles/decorate");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIFacilityDecoDialog, IsProcessing: false }, "the storage is open");
        journey.Tap(World.Current.FindAll<UIParkDecoMenuItem>().First(
            static cell => cell.Owner.Active && cell.CurrentData?.Deco.IsDropReward == true).Owner);
        game.Await<UIDecoDetailDialog>("detail");
        journey.Tap("Picture/Finds");
        game.Await<UIDecoRewardRateDialog>("chances");
        Assert.Equal(
            ["100％", "100％", "50％", "70％"],
            World.Current.FindAll<UIScrollViewTableListItemContentPercentText>().OrderByDescending(static row => row.Transform.Position.Y)
                .Select(static row => row.numberText.Text));
        Assert.Equal(Color.Black, GameUI.I.Top.Header.Owner.Find<UICoinIcon>(inactive: true)!.Get<UIAddColor>()!.AddColor);
        game.Leave();
        game.Leave();
        journey.Tap("Resting/Sell");
        // A touch elsewhere means that the number is right; whoever comes back to it changes it.
        var cell = World.Current.FindAll<UIParkDecoMenuItem>().First(
            static cell => cell.Owner.Active && cell.CurrentData?.Deco.DecoId == Fence);
        journey.Play(journey.Hand.Tap(cell.Owner).Wait(4).Tap(World.Current.Find<UISaleItemSelect>()!.selectedCountText.Owner)
            .Wait(4).Tap(cell.Owner));
        journey.Tap("Quantity/Plus");
        game.TakePicture("chosen");
        journey.Tap("Choice/Ok");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UISaleConfirmDialog, IsProcessing: false }, "the question");
        game.TakePicture("question");
        journey.Tap("Buttons/Ok");
        journey.Until(
            () => fences.Amount == before - 2 && GameUI.I.Stacker is { Peek: UIFacilityDecoDialog, IsProcessing: false },
            "they are sold");
        Assert.Equal(coins + 2 * price, ServerDataManager.I.User!.Coin);
        game.TakePicture("sold");
        journey.Until(static () => GameUI.I.Top.Header.IsShowCoin, "their counter is there");
        journey.Until(static () => !GameUI.I.Top.Header.IsDisableUpdateCoinAmount, "the coins are counted");

        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(
            static () => GameUI.I.Stacker.Get<UIFacilityDecoDialog>()!.decoSale.CurrentViewMode == UIFacilityDeco_Deco.ViewMode.Detail
                && !CommonUI.I.Shield.IsFilled,
            "nothing more is for sale");
        var kept = World.Current.FindAll<UIParkDecoMenuItem>().First(
            static cell => cell.Owner.Active && cell.CurrentData?.UserDeco.UsableAmount > 0);
        var kind = kept.CurrentData!.Deco.DecoId;
        journey.Tap(kept.Owner);
        game.Await<UIDecoDetailDialog>("kept");
        journey.Tap(GameUI.I.Stacker.Get<UIDecoDetailDialog>()!.buildBtn.Owner);
        journey.Until(
            () => GameUI.I.editButtons is { IsShow: true, TargetObj: DecoControl deco } && deco.Id == kind,
            "it is in the player's hand");

        UIDecoRewardBalloon? Balloon()
            => World.Current.FindAll<UIDecoRewardBalloon>().FirstOrDefault(
                balloon => Vector2.Distance(Hand.CenterOf(balloon.icon.Owner), OnScreen(bench)) < Display.Size.X * 0.35f);
    }

    /// <summary>Somewhere on the screen, with nothing to touch around it.</summary>
    static Vector2 BareGround()
    {
        for (var y = Display.Size.Y * 0.35f; y < Display.Size.Y * 0.8f; y += 10f)
            for (var x = Display.Size.X * 0.1f; x < Display.Size.X * 0.8f; x += 10f)
                if (IsBare(new(x, y)) && IsBare(new(x - 12f, y)) && IsBare(new(x + 12f, y)) && IsBare(new(x, y - 12f))
                    && IsBare(new(x, y + 12f)))
                    return new(x, y);
        throw new InvalidOperationException("everything is built over");

        static bool IsBare(Vector2 point) => Touchables.At(point) is InputHandler && InputManager.I.ThingAt(point) is null;
    }

    static Vector3 Middle(DecoControl deco) => deco.Owner.Find<Collider>()!.Bounds.Center;
    static Vector2 OnScreen(DecoControl deco) => PlayedGame.OnScreen(Middle(deco));

    /// <summary>Rests a finger on it until it can be moved; the finger stays there.</summary>
    internal static void TakeUp(PlayedGame game, DecoControl deco)
    {
        var journey = game.Journey;
        LookAt(game, deco);
        SendAway(deco);
        game.Press(Middle(deco), () => GameUI.I.editButtons.TargetObj == deco, "it is taken up");
    }

    static void SendAway(DecoControl deco)
    {
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin())
        {
            if (!Utility.InDistance(mewkin.CachedTransform.Position, deco.CachedTransform.Position, 3f))
                continue;
            mewkin.ForceFree();
            mewkin.SetMovePoint(FieldManager.I.Path.GetNearFreePoint(deco.CachedTransform.Position + new Vector3(9, 0, 9), false), true);
            mewkin.ApplyPositionByMovePoint();
        }
    }

    static void LookAt(PlayedGame game, DecoControl deco) => game.LookAt(deco.CachedTransform.Position, 24f, "it");
}

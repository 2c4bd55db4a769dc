using System.Numerics;
using Engine.Input;

namespace Journeys.Tests;

/// <summary>The first loaf becomes the carpenter's lunch, and a house grows out of the smoke.</summary>
public sealed class SiteTests
{
    const int Bakery = 1001, Site = 2002, JamHouse = 1002, Loaf = 10100002, Nails = 10100026, Flour = 10100001;

    static FacilityControl? House(int id) => FacilityManager.I.GetFacilityByFacilityId(id);

    [Fact]
    public void The_player_hands_over_what_a_house_takes_and_it_is_built()
    {
        using var game = PlayedGame.OnIsland("site");
        var journey = game.Journey;
        journey.Until(static () => House(Bakery)!.ReceivableItemCount > 0, "the first loaf is done");
        TapHouse(
            game, Bakery, "loaf",
            static () => ServerDataManager.I.UserItem.Get(Loaf) is { Amount: > 0 } && House(Bakery)!.ReceivableItemCount == 0,
            "the player has it");
        HintMakesRoom(journey);
        HintsStayOnScreen(journey);

        TapHouse(game, Site, "ready", static () => GameUI.I.Stacker is { Peek: UIBuildTop, IsProcessing: false }
            && World.Current.FindAll<UIDropItemCell>().Count == 2, "the materials lie on the bar");
        var materials = game.AwaitMaterials("materials");
        // One is carried to the carpenter, as the lesson's paw shows it; the other one is thrown.
        var taken = Hand.CenterOf(materials[0].Owner);
        var carpenter = ((IPlanningControl)House(Site)!).Mewkin!.CachedCollider!.Bounds.Center;
        var receiver = CameraManager.I.Main.OnScreen(carpenter);
        journey.Play(journey.Hand.Drag(taken, receiver, 12));
        journey.Until(static () => World.Current.FindAll<UIDropItemCell>().Count == 1, "the carpenter takes it");
        var site = House(Site)!.Data!.UserFacilityId;
        game.HandOver("thrown");
        journey.Until(static () => PlayedGame.IsFree, "the player is back on the island");
        // Whoever sails away now would find a site in storage that has long become a house.
        Assert.Null(ServerDataManager.I.UserFacility.Get(site));
        Rise();
        journey.Until(static () => House(JamHouse) is { Transform.LocalScale.X: > 0.3f }, "the house grows");
        Assert.Null(GameUI.I.Stacker.Peek);
        Assert.All(((FacilityBuilding)House(Site)!).IconRenderer, static board => Assert.False(board.Enabled));
        game.TakePicture("grows");
        journey.Until(static () => House(Site) is null, "nothing is left of the site");
        game.TakePicture("built");
        var sign = House(JamHouse)!.Owner.FindByName("facility_level_1")!.Transform;
        var spot = House(JamHouse)!.Owner.FindByName(FacilityControl.Name_Position_FacilityLevel)!.Transform;
        Assert.InRange(Vector3.Distance(sign.Position, spot.Position), 0f, 0.2f);
        Assert.Equal(0, ServerDataManager.I.UserItem.Get(Loaf)!.Amount);
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UILevelUp, IsProcessing: false },
            "after the house the new level has its moment");
    }

    static void Rise()
    {
        ServerDataManager.I.LevelUpPopupDataManager.Save([
            new Mewkin2.Net.UserLevelUpPopup { AreaId = 101, Level = ServerDataManager.I.UserArea.Level, NextExp = 100 },
        ]);
        GameUI.I.Top.UIExp.OnLevelUp();
    }

    /// <summary>For whoever comes with a basket when there is much to carry, also when something new is to be told meanwhile.</summary>
    static void HintMakesRoom(Journey journey)
    {
        var (collector, hint) = (GameUI.I.Top.collect, GameUI.I.Top.Hint);
        journey.Until(() => hint.root.Active, "there is a hint");
        collector.Play();
        hint.ReloadNoticeBar();
        journey.Until(() => !hint.root.Active, "it makes room");
        journey.Until(() =>
        {
            Assert.False(collector.IsThere && hint.root.Active);
            return !collector.IsThere;
        }, "the basket is taken away");
        journey.Until(() => hint.root.Active, "the hint is back");
    }

    /// <summary>Also one about something above its upper edge.</summary>
    static void HintsStayOnScreen(Journey journey)
    {
        GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.HintWindowIcon,
            new UIHintWorldIcon.Data("ずっと 上", House(Bakery)!.CachedTransform.Position + new Vector3(0, 14, 0)));
        var opened = Clock.Now;
        journey.Until(() => Clock.Now > opened + 1f, "the hint has grown");
        Assert.InRange(World.Current.Find<UIHintWindow>()!.bg.Rect.WorldRect.Top, Display.Size.Y / 2, Display.Size.Y);
    }

    [Fact]
    public void The_carpenter_raises_a_house_and_the_player_sees_what_is_new()
    {
        using var game = PlayedGame.OnIsland("level-up");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Server.Belongings(player, 101);
            belongings.Learn(12 + 30);
            belongings.Give(Mewkin2.Net.ItemCategory.Item, Nails, 10);
            belongings.Give(Mewkin2.Net.ItemCategory.Item, Flour, 10);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        CallCarpenter(journey);
        game.TakePicture("carpenter");
        game.HandOver("thrown");
        journey.Until(static () => House(Bakery)!.Data!.Level == 2, "the server knows the level");
        // Whoever taps sees the rest sooner.
        while (Clock.Scale == 1f)
        {
            Assert.False(PlayedGame.IsFree, "the show has ended without hurry");
            journey.Play(journey.Hand.Tap(Display.Size / 2f).Wait(6));
        }
        journey.Until(
            static () => PlayedGame.IsFree && House(Bakery)!.CollectIcon is { Alpha: 1f },
            "everything new was shown, and the player is back at the loaf");
        Assert.Equal(1f, Clock.Scale);
        game.TakePicture("raised");
        OrderInHaste(game);
    }

    static void CallCarpenter(Journey journey)
    {
        journey.Until(
            static () => House(Bakery)!.ReceivableItemCount > 0 && PlayedGame.IsFree,
            "nothing gets done anymore that would close the bakery's screen");
        GameManager.I.StartFacilityView(House(Bakery)!);
        journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign } && !CommonUI.I.Shield.IsFilled,
            "the bakery's screen is open");
        journey.Tap("LevelUp");
        journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp } && !CommonUI.I.Shield.IsFilled,
            "the carpenter is there");
    }

    /// <summary>The server answers while loaves still fly.</summary>
    static void OrderInHaste(PlayedGame game)
    {
        game.LookAt(House(Bakery)!.CachedTransform.Position, 30f, "the house");
        game.Enter(
            House(Bakery)!,
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign } && !CommonUI.I.Shield.IsFilled,
            "the bakery is open once more");
        game.Journey.Tap("Recipe0");
        for (var i = 0; i < House(Bakery)!.Data!.CreationCount; i++)
        {
            game.Journey.Tap("Make");
            var next = Clock.UnscaledNow + 0.5f;
            game.Journey.Until(() => Clock.UnscaledNow > next, "the next one is tapped");
        }
        game.Journey.Until(
            static () => World.Current.Find<UIAssignCreationStatus>() is { timeRoot.Active: true, remainTimeLabel.Text: not "" },
            "the first loaf tells its time");
        game.TakePicture("hasty");
    }

    [Fact]
    public void Without_enough_coins_the_player_has_everything_back()
    {
        using var game = PlayedGame.OnIsland("level-up-poor");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Server.Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 5).Sum(static level => level.NextExp));
            foreach (var item in player.Tables.LevelsOf(Bakery).Single(static level => level.Level == 3).NeedItems!)
                belongings.Give(Mewkin2.Net.ItemCategory.Item, item.ItemId, item.Amount);
            foreach (var house in player.Facilities.Where(static house => house.FacilityId == Bakery))
                house.Level = 2;
            player.Area(101).Coin = 0;
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        CallCarpenter(journey);
        game.HandOver("poor");
        journey.Until(
            static () => Ticks == 0 && World.Current.FindAll<UIDropItemCell>().Count == 2,
            "both lie on the bar again, and nothing is ticked off");
        game.TakePicture("poor-again");
    }

    static int Ticks => Screen?.uiAssignLevelUpBuild.Owner.FindAll<UIStoreInfoItemCell>().Count(static cell => cell.checkMark.Active) ?? 0;

    static UIAssign? Screen => GameUI.I.Stacker.Peek as UIAssign;

    static void TapHouse(PlayedGame game, int id, string picture, Func<bool> answered, string what)
    {
        game.LookAt(House(id)!.CachedTransform.Position, 30f, "the house");
        game.TakePicture(picture);
        game.Tap(House(id)!.GetFullBounds().Center, answered, what);
    }
}

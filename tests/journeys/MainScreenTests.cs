using System.Numerics;
using App;
using Engine.Input;
using Engine.UI;

namespace Journeys.Tests;

/// <summary>What a player sees of all that is won: the first loaf, the first level, the first stamp and the first news.</summary>
public sealed class MainScreenTests
{
    const int Bakery = 1001, Site = 2002, Loaf = 10100002, Planks = 10100013, Bricks = 10100027, RockLevel = 5, Balloon = 3;

    static UIGameTop Top => GameUI.I.Top;
    static UICollectItemOnFacilityIcon? Icon => FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CollectIcon.OrNull();

    static bool IsAtRest => GameUI.I.Stacker is { IsEmpty: true, IsProcessing: false }
        && CommonUI.I.Stacker is { IsEmpty: true, IsProcessing: false } && !CommonUI.I.Shield.IsFilled;

    [Fact]
    public void A_swipe_takes_the_first_loaf_home_a_level_brings_gifts_and_the_next_week_a_stamp_and_news()
    {
        using var game = new PlayedGame("main-screen");
        FirstPlay.Play(game);
        // Markers would jump aside for each banner that slides out of its window.
        Assert.DoesNotContain(Top.coveringRects, static part => part.Owner.FindInParents<RectClip>(inactive: true) is not null);
        Swipe(game);
        Earn(game);
        Rise(game);
        UseMenu(game);
        GoByMap(game);
        game.ReturnAfter(TimeSpan.FromDays(7));
        LocalGame.AwaitStart(game.Journey);
        game.Journey.Until(
            static () => GameUI.IsValid && GameUI.I.Stacker.Peek is UILoginBonus { CurrentState: UILoginBonus.State.Wait },
            "the card is stamped");
        game.TakePicture("stamped");
        game.Journey.Tap("LoginBonus/Card/Ok");
        game.Await<UINewsTop>("news");
        game.ReadPage("news-read");
        game.Leave();
        game.Journey.Until(static () => IsAtRest && Top.IsVisible(TransitionAnchor.All), "the island is there again");
    }

    [Fact]
    public void The_way_from_the_bag_leads_back_to_the_menu_or_past_it_to_the_house_that_makes_a_thing()
    {
        using var game = PlayedGame.OnIsland("bag");
        var journey = game.Journey;
        Swipe(game);
        journey.Until(static () => PlayedGame.IsFree && Top.IsVisible(TransitionAnchor.All), "the island is free");
        // What flies to the main screen isn't seen over others.
        var flying = Top.ItemInventory.ShowItem(ItemCategory.Item, default, null)[0];
        Assert.True(flying is { IsMoving: true } && flying.Get<CanvasGroup>()!.Alpha > 0f);
        UIOpen.OpenItemDialog();
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIItemDialog, IsProcessing: false }, "the bag is open");
        Assert.Equal(0f, flying.Get<CanvasGroup>()!.Alpha);
        game.Leave();
        journey.Tap("Menu/Open");
        for (var i = 0; i < 2; i++)
        {
            journey.Until(static () => Top.Menu.IsOpen && !CommonUI.I.Shield.IsFilled, "the menu is open");
            journey.Tap("MenuWindow/Panel/Tiles/bag");
            game.Await<UIItemDialog>("bag");
            if (i == 0)
                game.Leave();
        }
        journey.Tap(World.Current.FindAll<UIItemListItem>().First(static cell => cell.UserItem?.ItemId == Loaf).Owner);
        game.Await<UIItemDetailDialog>("loaf");
        // Planks will be made here one day, bricks on an island that the player doesn't know: of those it tells where they lie.
        var detail = GameUI.I.Stacker.Get<UIItemDetailDialog>()!;
        foreach (var (item, isMadeHere) in ((int, bool)[])[(Bricks, false), (Planks, true), (Loaf, true)])
        {
            detail.Setup(ServerDataManager.I.Item.Get(item)!, null);
            Assert.Equal((isMadeHere, !isMadeHere), (detail.facilityRoot.ActiveSelf, detail.placeRoot.ActiveSelf));
            Assert.Equal(item == Loaf, detail.facilityWay.Owner.Active);
        }
        journey.Tap("Facility/Go");
        journey.Until(static () =>
        {
            Assert.False(Top.Menu.IsOpen);
            return GameManager.GetScene<FacilityViewScene>() is not null && !CommonUI.I.Shield.IsFilled;
        }, "the bakery");
    }

    /// <summary>On wild land nobody works yet, and a new level would take the camera that comes down to the house.</summary>
    [Fact]
    public void The_map_of_workers_leads_back_from_wild_land_and_into_a_house_before_a_new_level_is_told_of()
    {
        using var game = PlayedGame.OnIsland("wild-map");
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is free");
        OpenMap(game);
        game.Journey.Play(game.Journey.Hand.Wait(30));
        game.TapBeside(FieldManager.I.CurrentArea!.GetWastelands()
            .OfType<Wasteland>().Select(static wild => wild.GetFullBounds().Center)
            .First(static place => PlayedGame.OnScreen(place).X > 0 && PlayedGame.OnScreen(place).X < Display.Width));
        game.Journey.Until(static () => PlayedGame.IsFree && Top.IsVisible(TransitionAnchor.All), "the island at once");
        Assert.Null(World.Current.Find<UIHintWindow>());

        OpenMap(game);
        game.Journey.Play(game.Journey.Hand.Wait(30));
        ServerDataManager.I.LevelUpPopupDataManager.Save([
            new UserLevelUpPopup { AreaId = 101, Level = ServerDataManager.I.UserArea.Level, NextExp = 100 },
        ]);
        Top.UIExp.OnLevelUp();
        game.Journey.Tap(World.Current.FindAll<UIPlacementMewkinSlot>().First(
            static slot => slot is { Owner.Active: true, Facility: FacilityControl { ReceivableItemCount: 0 } }).slots[0].Owner);
        game.Await<UIAssign>("house");
        game.Leave();
        game.Await<UILevelUp>("new-level");
    }

    internal static void Swipe(PlayedGame game)
    {
        var journey = game.Journey;
        var isThere = false;
        CameraManager.I.Control.MoveLookAtAndDistance(
            FacilityManager.I.GetFacilityByFacilityId(Bakery)!.CachedTransform.Position, 32f, 0.3f,
            onComplete: () => isThere = true, autoXRotation: true);
        journey.Until(() => isThere && Icon is { Alpha: 1f } icon
            && icon.items[0] is { Owner.Active: true, TweenSequencePlayer.PlayingSequnece: null }, "the loaf floats over the bakery");
        game.TakePicture("loaf");
        var cell = Icon!.items[0].Middle;
        journey.Play(journey.Hand.Drag(cell, cell + new Vector2(60, 8), 4));
        journey.Until(static () => Top.ItemInventory.IsActiveAny, "it flies");
        game.TakePicture("flying");
        journey.Until(
            static () => ServerDataManager.I.UserItem.Get(Loaf)?.Amount == 1 && !Top.ItemInventory.IsActiveAny && Top.UIExp.CurrentExp > 0,
            "it is in the basket and has been counted");
        game.TakePicture("home");
    }

    /// <summary>As the server's answer would bring it.</summary>
    static void Earn(PlayedGame game)
    {
        var purse = World.Current.FindAll<UIGameTopCurrency>().First(
            static counter => counter.Currency == UIGameTopCurrency.CurrencyType.Coin);
        var rest = purse.Transform.LocalPosition;
        purse.PlayAddAnimation();
        game.Journey.Play(game.Journey.Hand.Wait(20));
        Assert.Equal((Color.Black, rest), (purse.IconTransform.Owner.Get<UIAddColor>()!.AddColor, purse.Transform.LocalPosition));
    }

    static void Rise(PlayedGame game)
    {
        var (data, journey) = (ServerDataManager.I, game.Journey);
        // The server knows nothing of what comes now.
        Reports.Expect("UserArea.", "UserItem", "UserFixedAreaFacility");
        var area = data.UserArea.GetByAreaId(101)!;
        var rock = FieldManager.I.CurrentArea!.GetWastelands().OfType<Wasteland>().First(static wild => wild.EnableDismantling);
        data.UserItem.Save([.. rock.DismantlingObject!.RequiredItemAmounts!.Select(
            static needed => new UserItem { ItemId = needed.ItemId, Amount = needed.Amount })]);
        area.Coin = 1000;
        Assert.False(rock.CanBuilding);
        var places = MarkedPlaces;
        data.UserFixedAreaFacility.GetByFixedAreaFacilityId(Balloon)!.Status = FixedAreaFacilityStatus.Broken;
        Assert.Null(FacilityManager.I.GetFixedAreaFacilityPlanning(Balloon)!.Mewkin);
        (area.Level, area.Exp, area.NextExp) = (RockLevel, 3, 30);
        data.LevelUpPopupDataManager.Save([new UserLevelUpPopup
        {
            Level = RockLevel, NextExp = 30, AreaId = 101, TopMessage = "やった！",
            Reward =
            [
                new Reward { Type = ItemCategory.Coin, Amount = 100 },
                .. data.Item.GetAllByList().Take(UILevelUp.DefaultMaxReward - 1).Select(static item => new Reward(ItemCategory.Item, item.ItemId, 2)),
            ],
            OpenShopItems = [new() { ItemCategory = (int)ItemCategory.Deco, ContentId = 101005 }],
        }]);
        Top.UIExp.UpdateExp(isImmediate: false);
        journey.Until(static () => GameUI.I.Stacker.Peek is UILevelUp { tapHint.Active: true }, "the gifts are there");
        game.TakePicture("level-up");
        Assert.Equal(
            UILevelUp.DefaultMaxReward,
            World.Current.FindAll<UILevelUpReward>().Count(static gift => gift is { Owner.Active: true, shopMark.ActiveSelf: false }));
        journey.Play(journey.Hand.Tap(Display.Size / 2));
        journey.Until(static () => IsAtRest && !Top.UIExp.IsLevelUpDirection && Top.IsVisible(TransitionAnchor.All)
            && !Top.IsChangingVisible && Top.UIExp.CurrentExp == 3, "the gauge goes on from there");
        game.TakePicture("risen");
        Assert.Equal($"{RockLevel}", Top.UIExp.levelText.Text);
        Assert.Equal(places + 1, MarkedPlaces);
        journey.Until(
            static () => FacilityManager.I.GetFixedAreaFacilityPlanning(Balloon) is { Mewkin: not null },
            "somebody comes to mend the balloon");
    }

    /// <summary>Where the player can build or clear away something now.</summary>
    static int MarkedPlaces => World.Current.FindAll<UICanBuildingIcon>().Count();

    static void UseMenu(PlayedGame game)
    {
        var journey = game.Journey;
        journey.Tap("Menu/Open");
        AwaitMenu("the menu is open");
        game.TakePicture("menu");
        foreach (var entry in (string[])["Tiles/settings", "Tiles/build", "Help", "Packages"])
        {
            journey.Tap($"MenuWindow/Panel/{entry}");
            journey.Until(static () => !CommonUI.I.Stacker.IsProcessing && !GameUI.I.Stacker.IsProcessing
                && !(GameUI.I.Stacker.IsEmpty && CommonUI.I.Stacker.IsEmpty), "the screen, or a notice that it is still to come");
            game.TakePicture(Path.GetFileName(entry));
            journey.Play(journey.Hand.Strike(Key.Escape));
            journey.Until(static () => IsAtRest, "the way back");
            AwaitMenu("the menu is open again");
        }
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(
            static () => !Top.Menu.IsOpen && Top.IsVisible(TransitionAnchor.All) && !Top.IsChangingVisible,
            "the main screen is back");

        journey.Tap("Menu/Open");
        AwaitMenu("the menu once more");
        journey.Tap("MenuWindow/Panel/Watch");
        game.Await<UIFocusMode>("watching");
        game.Leave();
        journey.Play(journey.Hand.Wait(30));
        Assert.Equal(UIGameTopHeader.ViewType.Coin, Top.Header.View);
        Assert.Equal(0f, CameraManager.I.Control.CachedTransform.LocalEuler.Z, 0.001f);

        void AwaitMenu(string what) => journey.Until(static () => Top.Menu.IsOpen && !CommonUI.I.Shield.IsFilled, what);
    }

    /// <summary>Who works where, and from there into the house.</summary>
    static void GoByMap(PlayedGame game)
    {
        var journey = game.Journey;
        OpenMap(game);
        game.TakePicture("work-map");
        var face = World.Current.FindAll<UIPlacementMewkinSlot>().First(
            static arch => arch.Facility is FacilityControl { Data.FacilityId: Bakery }).slots[0];
        journey.Tap(face.rarityFrame.Owner);
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }
            && !CommonUI.I.Shield.IsFilled, "the bakery's own screen");
        game.TakePicture("work");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => IsAtRest && Top.IsVisible(TransitionAnchor.All), "the island again");
        OpenMap(game);
        game.TapBeside(FacilityManager.I.GetFacilityByFacilityId(Site)!.GetFullBounds().Center);
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIBuildTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "what the site still takes");
        game.TakePicture("site");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => IsAtRest && Top.IsVisible(TransitionAnchor.All), "the island once more");
    }

    static void OpenMap(PlayedGame game)
    {
        game.Journey.Tap("Mewkins/Pill");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIAssignMap, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the map of those who work");
    }
}

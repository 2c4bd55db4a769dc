using System.Numerics;
using Engine.Input;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>Somebody clears up: a weed, the rock on the brook, and a chest that nobody knew of.</summary>
public sealed class WildLandTests
{
    const int Bread = 10100002, Rope = 10100028, Board = 10100013, Nails = 10100026, Hut = 8;

    static bool IsFree => PlayedGame.IsFree;
    static DecoWasteland? Weed(string asset)
        => World.Current.FindAll<DecoWasteland>().Find(weed => weed.Owner.Name.Contains(asset, StringComparison.Ordinal));

    [Fact]
    public void A_weed_a_rock_and_a_treasure_make_room_and_pay()
    {
        using var game = PlayedGame.OnIsland("wild");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 6).Sum(static level => level.NextExp));
            foreach (var item in (int[])[Bread, Rope, Board, Nails])
                belongings.Give(ItemCategory.Item, item, 12);
            belongings.Give(ItemCategory.Coin, 0, 900);
            new Wastelands(player).Sow(101);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        journey.Until(static () => Weed("120001") is not null && Weed("120005") is not null, "weeds have come up");

        var (weed, chest, coins) = (Weed("120001")!, Weed("120005")!, Coins);
        LeaveToolFor(game, weed, chest);
        GameUI.I.Top.OpenItemCollecting(
            new(ItemCategory.Item, Bread, 1, new(UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, weed)));
        journey.Until(
            static () => IsFree && GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show },
            "the bread for it is there");
        game.TakePicture("gathered");
        journey.Tap("ItemCollecting");
        journey.Until(IsAsked, "the player is led back to the weed");
        Deliver(game, 1, "bread");
        journey.Until(() => weed.IsGone && IsFree, "the weed is out");
        Assert.True(Coins > coins, "the weed paid nothing");
        journey.Until(static () => ShownCoins == Coins, "the header has counted it");

        var rock = World.Current.Find<Wasteland>()!;
        Tap(game, rock.CachedTransform, "rock", IsAsked);
        Deliver(game, 2, "tools");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIRemovalUniqueWastelandDialog { closeButton.Interactable: true }, IsProcessing: false }
                && CommonUI.I.Stacker.IsEmpty && !CommonUI.I.Shield.IsFilled,
            "the brook flows");
        game.TakePicture("brook");
        Assert.True(ShownCoins < Coins, "the header has counted what nobody has seen yet");
        game.Tap("OpenRiverDialog/Paper/Close", "brook-seen");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UITreasureBoxRewardDialog, IsProcessing: false }, "it pays");
        journey.Tap("Footer/Close");
        journey.Until(static () => IsFree && World.Current.FindAll<Wasteland>().Count == 1, "the rock is gone for good");
        journey.Until(static () => ShownCoins == Coins, "the header has counted what the rock paid");
        LookBelowTheThicket(game);
    }

    /// <summary>A finger that rests on a weed gets the tool for it. A chest needs none: a tap opens it, and the tool is gone.</summary>
    static void LeaveToolFor(PlayedGame game, DecoWasteland weed, DecoWasteland chest)
    {
        var journey = game.Journey;
        game.LookAt(weed.CachedTransform.Position, 24f, "the weed");
        game.Press(
            weed.CachedTransform.Position + new Vector3(0, 0.25f, 0),
            static () => GameUI.I.Stacker is { Peek: UIWastelandSmall, IsProcessing: false }, "the tool is there");
        journey.Play(journey.Hand.Lift());
        journey.Until(static () => !CameraManager.I.Control.IsControlStop, "the camera is there");
        CameraManager.I.Control.Distance = 60;
        journey.Play(journey.Hand.Wait(20));
        game.TakePicture("tool");
        var lid = chest.CachedTransform.Position + new Vector3(0, 0.25f, 0);
        // Whoever has a wish stays until the player comes, which may as well be elsewhere.
        foreach (var friend in ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin())
            if (friend.Claims.Any && Utility.InDistance(friend.CachedTransform.Position, lid, 3f))
                friend.WarpToFreePoint();
        game.TapBeside(lid);
        TakeTreasure(game, chest);
        journey.Until(static () => IsFree && GameUI.I.Top.IsVisible(TransitionAnchor.All), "the island is free again");
    }

    static void TakeTreasure(PlayedGame game, DecoWasteland chest)
    {
        var journey = game.Journey;
        journey.Until(
            () => chest.IsGone && GameUI.I.Stacker.Peek is not null && !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Shield.IsFilled,
            "the treasure is shown");
        var shown = Clock.UnscaledNow + 1.5f;
        journey.Until(() => Clock.UnscaledNow > shown, "all of it has come");
        game.TakePicture("found");
        journey.Tap("Footer/Close");
        journey.Until(static () => PlayedGame.IsAtRest, "the treasure is the player's");
    }

    /// <summary>It has waited for the rock. A chest and a hut lie behind it.</summary>
    static void LookBelowTheThicket(PlayedGame game)
    {
        var journey = game.Journey;
        var thicket = World.Current.Find<Wasteland>()!;
        var chest = Weed("120015")!;
        var hut = FacilityManager.I.GetFixedAreaFacilityPlanning(Hut)!;
        Assert.False(chest.IsBreakable);
        // Everything else was explained to this player.
        Preferences.SetText(TutorialManager.Key_FeatureTutorialReads, string.Join(',', Enum.GetValues<FeatureTutorialType>().Where(
            static lesson => lesson != FeatureTutorialType.FixedFacility).Select(static lesson => (int)lesson)));
        TutorialManager.I.InitFeatureTutorial();
        Assert.Null(hut.Mewkin);
        journey.Until(() => thicket.Mewkin is not null, "somebody means to clear it");
        game.LookAt(thicket.CachedTransform.Position, 20f, "the thicket");
        game.TakePicture("thicket");
        game.Tap(thicket.CachedTransform.Position + new Vector3(-0.95f, 0.45f, 0), IsAsked, "it is touched");
        Deliver(game, 2, "thicket-tools");
        journey.Until(
            () => World.Current.Find<BushRemovalDirection>()?.removeAnimObjects[1] is { Active: false },
            "two brambles have given in");
        game.TakePicture("brambles");
        // The lesson may lie above it already.
        journey.Until(
            static () => CommonUI.I.Stacker is { IsProcessing: false } screens && screens.Get<UITreasureBoxRewardDialog>() is not null,
            "it pays");
        journey.Tap("Footer/Close");
        journey.Until(() => TutorialManager.I.IsFeatureTutorial && chest.IsBreakable, "the carpenter has seen something below");
        new Pupil(game).Follow(() => chest.IsGone);
        TakeTreasure(game, chest);
        new Pupil(game).Follow(static () => !TutorialManager.I.IsFeatureTutorial);
        Assert.True(TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.FixedFacility));
        journey.Until(() => IsFree && hut.Mewkin is not null, "somebody looks at the hut");
        game.Mend(Hut, "hut");
        journey.Until(static () => IsFree && GameUI.I.Top.IsVisible(TransitionAnchor.All), "it is everybody's");
        game.TakePicture("hideout");
    }

    static int Coins => ServerDataManager.I.UserArea.GetByAreaId(101)!.Coin;
    static int ShownCoins => GameUI.I.Top.Header.GetViewData(UIGameTopHeader.ViewType.Coin)!.CurrencyUI.DisplayAmount;

    static void Deliver(PlayedGame game, int kinds, string picture)
    {
        game.Journey.Until(
            () => GameUI.I.Stacker is { Peek: UIWasteland, IsProcessing: false } && World.Current.FindAll<UIDropItemCell>().Count == kinds,
            "it is asked for what it takes");
        game.HandOver(picture);
    }

    static bool IsAsked() => GameUI.I.Stacker.Peek is UIWasteland;

    static void Tap(PlayedGame game, Transform thing, string picture, Func<bool> answered)
    {
        game.LookAt(thing.Position, 16f, "the place");
        game.TakePicture(picture);
        game.Tap(thing.Position + new Vector3(0, 0.25f, 0), answered, "it is touched");
    }
}

using Engine.Input;

namespace Journeys.Tests;

public sealed class WaysTests
{
    /// <summary>Whatever a button leads to, the player can answer or close it and is back on the island.</summary>
    [Fact]
    public void Every_way_leads_somewhere_and_back()
    {
        using var game = new PlayedGame("ways");
        FirstPlay.Play(game);
        var journey = game.Journey;
        journey.Until(static () => IsQuiet() && PlayedGame.IsFree, "the island is free");
        foreach (var key in UIOpen.Keys)
        {
            var before = Island;
            UIOpen.Open(key);
            journey.Until(IsQuiet, $"{key} has opened");
            var takesCamera = Island.Camera != before.Camera || Island.IsCameraHeld;
            if (!GameManager.I.IsGameTop || !CommonUI.I.Stacker.IsEmpty)
                game.TakePicture(key);
            for (var tries = 0; tries < 5 && !IsHome; tries++)
            {
                var seen = Sight;
                journey.Play(journey.Hand.Strike(Key.Escape));
                journey.Until(() => IsQuiet() && Sight != seen, $"{key} has answered the back key");
            }
            Assert.True(IsHome, $"{key} leads nowhere back: {CommonUI.I.Stacker.Peek ?? GameUI.I.Stacker.Peek}");
            journey.Until(() => Island == before, $"{key} has given back all that it took");
            if (!takesCamera)
                continue;
            // Somebody else closes it.
            UIOpen.Open(key);
            journey.Until(IsQuiet, $"{key} has opened again");
            GameUI.I.Stacker.PopAll().Forget();
            var back = GameManager.I.ForceBackToGameTop();
            journey.Until(
                () => back.IsCompleted && IsQuiet() && Island == before,
                $"{key} gives back all that it took when it is taken away");
        }
    }

    /// <summary>Who keeps the player off the island for longer than any show lasts is thought to have forgotten it.</summary>
    [Fact]
    public void What_a_screen_keeps_from_the_player_it_keeps_however_long_they_rest()
    {
        const int bakery = 1001;
        using var game = PlayedGame.OnIsland("rest");
        var journey = game.Journey;
        foreach (var open in (Action[])
            [UIOpen.OpenPlacement, static () => GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(bakery)!)])
        {
            journey.Until(static () => IsQuiet() && PlayedGame.IsFree, "the island is free");
            open();
            journey.Until(static () => IsQuiet() && InputManager.I.IsLimitTapObject, "it has opened");
            journey.Play(journey.Hand.Wait(30));
            var before = Island;
            journey.Play(journey.Hand.Wait((int)Holds.LongestShow * 30 + 30));
            // A house's own music may have begun.
            Assert.Equal(before, Island with { HasMusic = before.HasMusic });
            journey.Play(journey.Hand.Strike(Key.Escape));
        }
    }

    [Fact]
    public void The_menu_closes_and_the_coins_come_back_whatever_it_led_to()
    {
        using var game = PlayedGame.OnIsland("through-the-menu");
        var (journey, top, data) = (game.Journey, GameUI.I.Top, ServerDataManager.I);
        OpenMenu();
        journey.Tap("Gold/Slide/Pill/Add");
        journey.Until(static () => IsQuiet() && GameUI.I.Stacker.Peek is UIRubyShopTop, "the shop for rubies");
        journey.Tap("Window/Ways/Missions");
        journey.Until(static () => IsQuiet() && GameUI.I.Stacker.Peek is UIMissionTop, "the wishes");
        game.TakePicture("wishes");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(() => IsQuiet() && IsHome && !top.Header.IsChangingView, "the island is back");
        journey.Play(journey.Hand.Wait(15));
        game.TakePicture("coins");
        Assert.Equal(UIGameTopHeader.ViewType.Coin, top.Header.View);

        // A friend opens while the back key already closes the list.
        OpenMenu();
        journey.Tap("MenuWindow/Panel/Tiles/cat/Tile");
        journey.Until(static () => IsQuiet() && GameUI.I.Stacker.Peek is UIMewkinManekinList, "the friends");
        journey.Play(journey.Hand.Wait(20));
        var friend = World.Current.FindAll<Engine.UI.Button>().First(
            static button => button.Owner.Path.EndsWith("List/Content/Mewkin") && Engine.Journey.IsInReach(button.Owner));
        journey.Play(journey.Hand.Press(Hand.CenterOf(friend.Owner)).Wait(2).Lift());
        do
            journey.Play(journey.Hand.Strike(Key.Escape).Wait(45));
        while (!IsQuiet() || !IsHome || top.Menu.IsOpen);
        Assert.Equal(UIGameTopHeader.ViewType.Coin, top.Header.View);

        // Nobody has a ticket, and the lesson waits for one.
        data.UserLotteryTicket = [];
        GuideTests.Forget(FeatureTutorialType.Lottery);
        OpenMenu();
        journey.Tap("MenuWindow/Panel/Tiles/lottery");
        new Pupil(game).Follow(static () => GameUI.I.Stacker.Peek is UILotteryTop && TutorialManager.I.UI is { IsAwaitingPlayer: true });
        journey.Until(IsQuiet, "the lottery is open");
        journey.Tap("ManyRubies/Draw");
        journey.Until(static () => IsQuiet() && CommonUI.I.Stacker.Count == 2, "the rubies don't suffice");
        game.TakePicture("too-few-rubies");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => IsQuiet() && CommonUI.I.Stacker.Count == 1, "the notice is closed");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(() => IsQuiet() && top.Menu.IsOpen, "the menu is back");
        journey.Play(journey.Hand.Wait(15).Strike(Key.Escape));
        journey.Until(() => !top.Menu.IsOpen && CommonUI.I.Shield.IsFilled, "the menu is closed, and the lesson ends");
        var ruby = SendHome(ItemCategory.FreeStarRuby);
        journey.Until(static () => IsQuiet() && IsHome, "the island is free");
        journey.Play(journey.Hand.Wait(5));
        Assert.Equal((false, UIGameTopHeader.ViewType.Gold), (ruby.IsCompleted, top.Header.View));

        void OpenMenu()
        {
            journey.Until(static () => IsQuiet() && PlayedGame.IsFree, "the island is free");
            journey.Tap("Menu/Open");
            journey.Until(() => IsQuiet() && top.Menu.IsOpen && !top.Header.IsChangingView, "the menu is open");
            journey.Play(journey.Hand.Wait(15));
        }
    }

    [Fact]
    public void Rubies_on_their_way_find_their_counter()
    {
        using var game = PlayedGame.OnIsland("rubies");
        var (journey, top, data) = (game.Journey, GameUI.I.Top, ServerDataManager.I);
        journey.Until(static () => IsQuiet() && PlayedGame.IsFree, "the island is free");
        // The server knows nothing of them.
        Reports.Expect("UserGold.");
        var (counter, before) = (top.Header.GetViewData(UIGameTopHeader.ViewType.Gold)!.CurrencyUI, data.UserGold!.Sum);
        data.UserGold.FreeGold += 3;
        var arrival = SendHome(ItemCategory.FreeStarRuby);
        journey.Until(() => arrival.IsCompleted || top.Header.View == UIGameTopHeader.ViewType.Gold, "the counter comes");
        Assert.Equal((false, before), (arrival.IsCompleted, counter.DisplayAmount));
        var coins = SendHome(ItemCategory.Coin);
        journey.Play(journey.Hand.Wait(15));
        game.TakePicture("counter");
        journey.Until(() => arrival.IsCompleted && top.Header.View == UIGameTopHeader.ViewType.Coin, "the coins are back");
        Assert.Equal(before + 3, counter.DisplayAmount);

        // Each lands where the player sees it counted.
        Assert.False(coins.IsCompleted);
        arrival = SendHome(ItemCategory.FreeStarRuby);
        journey.Until(() => coins.IsCompleted || top.Header.View != UIGameTopHeader.ViewType.Coin, "the coins land");
        Assert.True(coins.IsCompleted);
        journey.Until(() => arrival.IsCompleted && top.Header.View == UIGameTopHeader.ViewType.Coin, "the rubies come after them");

        // What was found at a bench has taken the place of the coins. The menu, opened meanwhile, has counters of its own.
        var balloon = (UIDecoRewardBalloon)GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.DecoReward, new UIDecoRewardBalloon.Param(FieldManager.I.CurrentArea!.GetDecoAll()[0], default));
        var isCounted = false;
        balloon.AddReturnedAction(() => isCounted = true);
        balloon.ThrowReward(new Reward(ItemCategory.FreeStarRuby, 0, 1)).Forget();
        journey.Until(() => top.Header.View == UIGameTopHeader.ViewType.Gold, "the counter comes");
        journey.Tap("Menu/Open");
        journey.Until(() => IsQuiet() && top.Menu.IsOpen && isCounted && !top.Header.IsChangingView, "the ruby is counted");
        Assert.True(top.Header.IsShowLotteryTIcket);
    }

    [Fact]
    public void Each_coin_from_a_bench_is_counted_when_it_lands()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        Await(static () => GameManager.IsValid && GameManager.I.IsGameTop && FieldManager.I.CurrentArea is not null);
        var header = GameUI.I.Top.Header;
        var counter = header.GetViewData(UIGameTopHeader.ViewType.Coin)!.CurrencyUI;
        header.ResetAllUI();
        var before = counter.DisplayAmount;
        var first = Find(5);
        for (var frame = 0; frame < 30; frame++)
            ShowStage.Step();
        var second = Find(3);
        Await(first);
        Assert.Equal((before + 5, false), (counter.DisplayAmount, second()));
        Await(second);
        Assert.Equal(before + 8, counter.DisplayAmount);

        // Rubies have taken their place.
        header.ShowForNow(UIGameTopHeader.ViewType.Gold);
        var third = Find(2);
        for (var frame = 0; frame < 120; frame++)
            ShowStage.Step();
        Assert.Equal((before + 8, false), (counter.DisplayAmount, third()));
        header.ShowUsual();
        Await(third);
        Assert.Equal(before + 10, counter.DisplayAmount);

        // Others land while the server is asked, which gives nothing.
        var empty = OpenBalloon();
        empty.Take();
        Area.Coin += 4;
        header.UpdateCoinNum(isAnimation: true, duration: 0f);
        empty.Refuse();
        Await(() => counter.DisplayAmount == before + 14);

        static void Await(Func<bool> isReached)
        {
            for (var frames = 0; !isReached(); frames++)
            {
                Assert.InRange(frames, 0, 3000);
                ShowStage.Step();
            }
        }

        // Whether it has been counted.
        static Func<bool> Find(int coins)
        {
            var isCounted = false;
            Area.Coin += coins;
            var balloon = OpenBalloon();
            balloon.AddReturnedAction(() => isCounted = true);
            balloon.ThrowReward(new Reward(ItemCategory.Coin, 0, coins)).Forget();
            return () => isCounted;
        }
    }

    static UIDecoRewardBalloon OpenBalloon() => (UIDecoRewardBalloon)GameUI.I.WorldSpaceUI.Open(
        WorldSpaceUIType.DecoReward, new UIDecoRewardBalloon.Param(FieldManager.I.CurrentArea!.GetDecoAll()[0], default));

    static UserArea Area => ServerDataManager.I.UserArea.GetByAreaId(ServerDataManager.I.User!.CurrentAreaId)!;

    static Task SendHome(ItemCategory kind)
        => GameUI.I.Top.Header.ShowArrival(new Reward(kind, 0, 3), CommonUI.I.CoinSprite, CameraManager.I.Control.LookAtPosition);

    /// <summary>What screens take from it, and give back however they go.</summary>
    static (Type? Camera, bool IsCameraHeld, TransitionAnchor Buttons, UIGameTopHeader.ViewType Counter, bool HasMusic, bool IsLimited, bool IsStill, bool CanCollect) Island
        => (
            CameraManager.I.Control.CurrentState?.GetType(), CameraManager.I.Control.IsControlStop, GameUI.I.Top.Visible,
            GameUI.I.Top.Header.View, PlayedGame.HasIslandMusic,
            InputManager.I.IsLimitTapObject, GameManager.I.IsPause, FacilityManager.I.CanTouchCollect);

    static bool IsHome => GameManager.I.IsGameTop && CommonUI.I.Stacker.IsEmpty;

    static (object? Dialog, object? Screen, bool IsHome) Sight => (CommonUI.I.Stacker.Peek, GameUI.I.Stacker.Peek, IsHome);

    static bool IsQuiet()
        => !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Stacker.IsProcessing && !AppGameSceneManager.Instance!.IsBusy
            && !CommonUI.I.Shield.IsFilled && !CommonUI.I.IsProcessingEscape;
}

using Mewkin2.VisualScripting;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Journeys.Tests;

/// <summary>Whatever lessons keep from the player comes back, wherever they are cut off.</summary>
public sealed class LessonTests
{
    static readonly MarkerName[] buttons =
    [
        MarkerName.MainUI_Button_BuildingMenu, MarkerName.MainUI_Button_Deco, MarkerName.MainUI_Button_IslandMission,
        MarkerName.MainUI_Button_Menu, MarkerName.MainUI_Button_Puzzle, MarkerName.MainUI_Button_Shop,
    ];

    static IEnumerable<string> Lessons =>
    [
        .. ServerDataManager.I.Tutorial.GetAll().Select(static lesson => lesson.AssetId),
        .. Enum.GetValues<FeatureTutorialType>().Select(TutorialManager.NameOf),
        TutorialManager.NameOfArea(102),
    ];

    [Fact]
    public void A_lesson_that_ends_anywhere_leaves_the_player_free()
    {
        using var game = PlayedGame.OnIsland("lessons");
        var journey = game.Journey;
        journey.Until(static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled, "the island is the player's");
        var (content, count) = (ServiceLocator<IContentLoader>.Instance, 0);
        foreach (var path in Lessons.Select(TutorialManager.PathOf).Where(content.Has))
        {
            var loading = content.LoadAsync<TutorialStateMachine>(path);
            journey.Until(() => loading.Completed, "the lesson is there");
            var lesson = loading.Value;
            var opensFeature = lesson.States.SelectMany(static state => state.Actions).Any(static step => step is OpenFunction);
            foreach (var state in lesson.States.Where(static state => !state.IsExitState))
            {
                foreach (var other in lesson.States)
                    other.IsStartState = other == state;
                var run = new StateMachineEvaluator(lesson, new Context(new Blackboard(), new Random(1), new Events()));
                for (var frame = 0; frame < 3; frame++)
                {
                    run.Tick();
                    journey.Play(journey.Hand.Wait(1));
                }
                run.Dispose();
                TutorialManager.I.Holds.Clear();
                if (opensFeature)
                    Leave(game);
                Assert.Equal(0, TutorialManager.I.DisableButtons.Count + TutorialManager.I.HideMarkers.Count);
                // The camera may still be on its way.
                for (var frame = 0; frame < 90 && Locked != ""; frame++)
                    journey.Play(journey.Hand.Wait(1));
                Assert.Equal($"{lesson.Name}, {state.Name}: ", $"{lesson.Name}, {state.Name}: {Locked}");
                count++;
            }
        }
        Assert.True(count > 20);
        game.TakePicture("free");
    }

    [Fact]
    public void A_feature_is_explained_once_and_opens_all_the_same()
    {
        using var game = PlayedGame.OnIsland("feature-lessons");
        var journey = game.Journey;
        Preferences.SetText(TutorialManager.Key_FeatureTutorialReads, "");
        TutorialManager.I.InitFeatureTutorial();
        journey.Until(static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled, "the island is the player's");
        journey.Tap("Left/Island");
        game.Await<UIIslandMenuDialog>("island-menu");
        journey.Tap("Panel/make");
        Hear(game, "repairs");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIRepairMissionTop, IsProcessing: false }, "the list of repairs is open");
        journey.Until(
            static () => TutorialManager.I is { IsFeatureTutorial: false } && CommonUI.I.Stacker.IsEmpty && !CommonUI.I.Shield.IsFilled,
            "the lesson is over");
        game.TakePicture("repairs-open");
        Assert.True(TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.RepairMission));
        Assert.False(TutorialManager.I.IfNeedPlayFeatureTutorial(FeatureTutorialType.RepairMission));

        // The menu would lie over what the lesson opens.
        Leave(game);
        foreach (var button in (MarkerName[])[MarkerName.MainUI_Button_Menu, MarkerName.MainUI_Button_Lottery])
        {
            journey.Until(
                () => PlayedGame.IsAtRest && (button == MarkerName.MainUI_Button_Menu || GameUI.I.Top.Menu.IsOpen),
                "the button is there");
            journey.Tap(TutorialManager.I.GetMarker(button)!.Owner);
        }
        Hear(game, "lottery");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UILotteryTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the lottery is open");
        Assert.False(GameUI.I.Top.Menu.IsOpen);

        // A prize can be looked up meanwhile.
        Assert.True(TutorialManager.I.IsFeatureTutorial);
        GameUI.I.Stacker.Get<UILotteryTop>()!.Owner.Find<UILotteryPickupItemList>()!.OnClickCharaModelInfo();
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UIClothDetailDialog, IsProcessing: false }, "its card is open");
        game.TakePicture("looked-up");
        game.Leave();
        journey.Until(static () => CommonUI.I.Stacker.Peek is not UIClothDetailDialog, "the back key closes it");
    }

    [Fact]
    public void The_first_lottery_tickets_from_a_package_are_explained_before_the_shop_says_thanks()
    {
        using var game = PlayedGame.OnIsland("first-tickets");
        // That week's package holds some.
        game.ReturnAfter(TimeSpan.FromDays(14));
        var journey = game.Journey;
        FirstPlay.AwaitIsland(game, "two-weeks-later");
        journey.Until(
            static () => GameUI.IsValid && GameUI.I.Stacker.Peek is UILoginBonus { CurrentState: UILoginBonus.State.Wait },
            "the card is stamped");
        journey.Tap("LoginBonus/Card/Ok");
        // The welcome present won't wait much longer.
        game.Await<UIPresentBoxExpireApproachingDialog>("last-day");
        game.Leave();
        game.Await<UIPresentBox>("presents");
        game.Leave();
        game.Await<UINewsTop>("news");
        game.Leave();
        journey.Until(static () => PlayedGame.IsFree, "the island is the player's");
        GuideTests.Forget(FeatureTutorialType.LotteryTicket);
        UIOpen.OpenRubyItemShop();
        game.Await<RubyItemShop>("packages");
        var shop = GameUI.I.Stacker.Get<RubyItemShop>()!;
        var packages = shop.Owner.Find<RIS_ValuePackView>()!.scrollView;
        packages.ScrollTo(4, 0.05f);
        journey.Until(() => !packages.IsAutoScrolling, "it is in sight");
        journey.Tap(shop.Owner.FindAll<RIS_ValuePackCell>().Single(static cell => cell.titleText.Text == "ひなたぼっこの つつみ").purchasesBtn.Owner);
        journey.Tap("Buttons/Ok");
        journey.Until(static () => TutorialManager.I.UI is { IsShowMessageBalloon: true }, "the clerk has seen the tickets");
        Assert.IsType<RubyItemShop>(GameUI.I.Stacker.Peek);
        Hear(game, "tickets");
        game.Await<UIDialog>("thanks");
    }

    /// <summary>Meanwhile the player rises, and the house has nothing left to learn.</summary>
    [Fact]
    public void Whoever_is_led_to_a_house_is_never_locked_in()
    {
        using var game = PlayedGame.OnIsland("led-to-a-house");
        var (journey, data) = (game.Journey, ServerDataManager.I);
        Preferences.SetText(TutorialManager.Key_FeatureTutorialReads, "");
        TutorialManager.I.InitFeatureTutorial();
        journey.Until(static () => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled, "the island is the player's");
        var bakery = (FacilityControl)FacilityManager.I.GetFacilityByFacilityId(1001)!;
        ((UserFacility)bakery.Data!).Level = data.FacilityLevel.GetAllLevels(TypeOfIFacility.Facility, 1001).Length;
        Assert.True(TutorialManager.I.IfNeedPlayFeatureTutorial(FeatureTutorialType.FacilityLevelup));
        Hear(game, "levels");
        journey.Until(static () => TutorialManager.I.UI is { ArrowParent.Active: true }, "the arrow points at the house");

        // The finger lay on it before the lesson began.
        bakery.BeginEditMode();
        journey.Until(static () => GameUI.I.editButtons.IsShow && PlayedGame.IsAtRest, "the house is in hand");
        game.TakePicture("held");
        journey.Tap(GameUI.I.editButtons.cancelButton.Owner);
        journey.Until(static () => !GameUI.I.editButtons.HasTargettingObj && PlayedGame.IsAtRest, "it is back in its place");

        // The server knows nothing of that level.
        Reports.Expect("UserArea.");
        var area = data.UserArea.GetByAreaId(101)!;
        (area.Level, area.Exp, area.NextExp) = (2, 0, 30);
        data.LevelUpPopupDataManager.Save([
            new UserLevelUpPopup { Level = 2, NextExp = 30, AreaId = 101, TopMessage = "やった！", Reward = [] },
        ]);
        GameUI.I.Top.UIExp.UpdateExp(isImmediate: false);

        // Bread that is ready is taken first.
        var isReady = bakery.Data!.FindCollectableCreation(null) is { Count: > 0 };
        game.TapBeside(bakery.GetFullBounds().Center);
        if (isReady)
        {
            journey.Until(() => bakery.Data!.FindCollectableCreation(null).Count == 0
                && bakery.CollectIcon.OrNull() is not { IsIconsActiveSelf: true }
                && PlayedGame.IsAtRest, "the bread is in the basket");
            game.TapBeside(bakery.GetFullBounds().Center);
        }
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign && PlayedGame.IsAtRest, "the house is open");
        game.TakePicture("highest");
        journey.Tap(TutorialManager.I.GetMarker(MarkerName.Assign_Button_Close)!.Owner);
        journey.Until(
            static () => GameUI.I.Stacker.Peek is UILevelUp { tapHint.Active: true } && !TutorialManager.I.IsFeatureTutorial,
            "the lesson lets go, and the new level is told of");
        journey.Play(journey.Hand.Tap(Display.Size / 2));
        journey.Until(static () => PlayedGame.IsFree, "the player has read of it");

        // Nobody may have time for the bakery: what says so lies above the button that the lesson means.
        ((UserFacility)bakery.Data!).Level = 1;
        GuideTests.Forget(FeatureTutorialType.FacilityLevelup);
        Assert.True(TutorialManager.I.IfNeedPlayFeatureTutorial(FeatureTutorialType.FacilityLevelup));
        Hear(game, "levels-again");
        journey.Until(static () => TutorialManager.I.UI is { ArrowParent.Active: true }, "the arrow points at the house again");
        game.TapBeside(bakery.GetFullBounds().Center);
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign && PlayedGame.IsAtRest
            && TutorialManager.I.UI is { RaycastTarget: true, ArrowParent.Active: true }, "nothing but the button answers");
        GameUI.I.Stacker.Push<UIItemLackDialog>(UIItemLackDialog.AssetPath, new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Coin, NeedCount = 9999,
        });
        game.Await<UIItemLackDialog>("above-the-button");
        journey.Tap("Leave/Close");
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign && PlayedGame.IsAtRest, "it can be answered");
    }

    /// <summary>What a lesson has opened stays open, and keeps the camera, until the player leaves it.</summary>
    static void Leave(PlayedGame game)
    {
        game.Journey.Until(
            static () => AppGameSceneManager.Instance is { IsBusy: false } && !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Shield.IsFilled,
            "the feature is open");
        var leaving = GameManager.I.ForceBackToGameTop();
        game.Journey.Until(() => leaving.IsCompleted && GameManager.I.IsGameTop, "the island is back");
    }

    static void Hear(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => TutorialManager.I.UI is { IsShowMessageBalloon: true, IsPlayingMessage: false } && !CommonUI.I.Shield.IsFilled,
            "somebody explains it");
        game.TakePicture(picture);
        new Pupil(game).Follow(static () => TutorialManager.I.UI is not { IsShowMessageBalloon: true });
    }

    /// <summary>What the player can't do right now.</summary>
    static string Locked => string.Join(", ", ((string[])
    [
        CameraManager.I.Control.IsControlStop ? "the camera" : "", InputManager.I.IsLimitTapObject ? "the field" : "",
        .. buttons
            .Where(static name => TutorialManager.I.GetMarker(name) is not ButtonMarker { Owner.Active: true, Button.Interactable: true })
            .Select(static name => $"{name}"),
    ]).Where(static what => what != ""));
}

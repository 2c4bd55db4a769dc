using App;
using Engine.Input;
using static Journeys.Tests.FirstPlay;

namespace Journeys.Tests;

public sealed class FirstPlayTests
{
    const int Bakery = 1001, JamHouse = 1002, FishingHut = 1003, FirstLoaf = 10;
    const string ReachLevelTwo = "7";

    [Fact, Long]
    public void A_new_player_has_three_houses_by_touching_what_shines_and_comes_back_to_them()
    {
        using var game = new PlayedGame("first-play");
        ReachIsland(game);
        Assert.DoesNotContain(buttons, static name => TutorialManager.I.GetMarker(name) is { Owner.Active: true });
        var pupil = new Pupil(
            game, "first_loaf-UIAssign", "second_house-material",
            "third_house-UIFacilityDecoDialog") { StraysAt = "second_house-island" };
        LookIntoBakery(game, pupil);
        Learn(game, pupil);
        Assert.True(SoundManager.I.MixerControl.AmbienceGroup is { Level: > -20 }, "who has come down from the map hears the island");
        AssertHouses();
        Assert.False(
            ServerDataManager.I.UserMission.Get(ReachLevelTwo)!.IsPlayedAchievedPopup,
            "a new level is celebrated before the wish for it is told of");
        Assert.Equal(buttons, ButtonsOnShow);
        Assert.True(TutorialManager.I is { Holds.IsEmpty: true, DisableButtons: [], HideMarkers: [] });

        AppGameScene.ReturnTitle();
        if (QualityManager.Mode != QualityManager.Level.Best)
        {
            AwaitQuestion(game, "quality");
            game.Journey.Tap("Dialog/Window/Buttons/Ok");
        }
        game.Journey.Until(static () => CommonUI.IsValid && CommonUI.I.Stacker.Peek is UITitle { IsReady: true }, "the title");
        game.TakePicture("title-again");
        game.Tap("Start", "start");
        // On the way to the island there is nothing to quit, and nothing may stay in front of it.
        game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
        AwaitIsland(game, "island-again");
        Assert.True(CommonUI.I.Stacker.IsEmpty);
        AssertHouses();
    }

    /// <summary>They are won one by one.</summary>
    static readonly MarkerName[] buttons =
    [
        MarkerName.MainUI_Button_BuildingMenu, MarkerName.MainUI_Button_IslandMission, MarkerName.MainUI_Button_Mission,
        MarkerName.MainUI_Button_Store, MarkerName.MainUI_Button_Shop, MarkerName.MainUI_Button_Deco,
        MarkerName.MainUI_Button_Puzzle, MarkerName.MainUI_Button_Menu,
    ];

    static IEnumerable<MarkerName> ButtonsOnShow => buttons.Where(
        static name => TutorialManager.I.GetMarker(name) is ButtonMarker { Owner.Active: true, Button.Interactable: true });

    /// <summary>While the first loaf bakes; it is worth coming out for.</summary>
    static void LookIntoBakery(PlayedGame game, Pupil pupil)
    {
        pupil.Follow(static () => Pupil.Step == "first_loaf: wait");
        GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(Bakery)!);
        game.Await<UIAssign>("bakery");
    }

    /// <summary>The first loaf comes before the story of how it all began.</summary>
    static void Learn(PlayedGame game, Pupil pupil)
    {
        pupil.Follow(static () => ServerDataManager.I.User!.CurrentTutorialId > FirstLoaf);
        LookAtPictures(game);
        Listen(game);
        pupil.Follow();
    }

    static void AssertHouses() => Assert.All(
        (int[])[Bakery, JamHouse, FishingHut], static house => Assert.NotNull(FacilityManager.I.GetFacilityByFacilityId(house)));

    [Fact, Long]
    public void Lessons_that_are_forgotten_at_every_step_still_come_to_their_end()
    {
        using var game = new PlayedGame("forgotten-lessons");
        ReachIsland(game);
        var pupil = new Pupil(game) { Forgets = true };
        Learn(game, pupil);
        AssertHouses();
        Assert.True(TutorialManager.I is { Holds.IsEmpty: true, DisableButtons: [], HideMarkers: [] });
        Assert.True(pupil.StepCount > 15);

        // Now the players do as they like: nothing else is taught, also not when they have heard of their new level.
        var end = Clock.UnscaledNow + 12;
        pupil.Follow(() => Clock.UnscaledNow > end || TutorialManager.I.IsFeatureTutorial);
        Assert.False(TutorialManager.I.IsFeatureTutorial);
    }

    [Fact]
    public void A_server_that_ends_and_comes_back_costs_the_player_a_tap()
    {
        using var game = new PlayedGame("lost-server");
        AgreeToTerms(game);
        game.KillServer();
        EnterName(game);
        game.Journey.Play(game.Journey.Hand.Strike(Key.Enter));
        Retry(game, "name-lost");
        ConfirmName(game);
        game.KillServer();
        Retry(game, "download-lost");
        AwaitDownload(game);

        game.KillServer();
        game.Restart();
        Retry(game, "start-lost");
        AwaitIsland(game, "island-after-restart");
    }

    [Fact]
    public void A_damaged_cache_is_fetched_anew()
    {
        using var game = PlayedGame.OnIsland("damaged-cache");
        Reports.Expect("is damaged and set aside");
        game.Restart(game.DamageCache);
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.TransitionCloud.OrNull() is { IsActive: true },
            "clouds close before anything was fetched");
        Assert.True(SoundManager.I.SE.IsLoaded(SE_ID.UI_ShowCloud));
        AwaitIsland(game, "island-after-restart");
    }

    [Fact]
    public void Who_comes_back_and_lacks_packages_waits_for_them_and_answers_once_for_each_failure()
    {
        using var game = PlayedGame.OnIsland("missing-packages");
        game.Restart(game.LosePackages);
        LocalGame.AwaitStart(game.Journey);
        game.Tap("Title/Start", "size");
        game.KillServer();
        game.Journey.Tap("Title_Dialog_DownloadConfirm/Window/Ok");
        for (var failure = 0; failure < 2; failure++)
        {
            AwaitQuestion(game, "download-lost");
            game.Journey.Tap("Dialog/Window/Buttons/Yes");
        }
        Retry(game, "download-lost");
        AwaitIsland(game, "island-again");
        Assert.True(CommonUI.I.Stacker.IsEmpty);
        Assert.NotNull(FacilityManager.I.GetFacilityByFacilityId(Bakery));
    }

    [Fact]
    public void A_bar_counts_the_missing_files_until_all_are_there()
    {
        using var game = PlayedGame.OnIsland("counted-download");
        game.Restart(game.LosePackages);
        LocalGame.AwaitStart(game.Journey);
        Assert.True(PreDownloader.IsNeedPredownload);
        CommonUI.I.Stacker.Open<UIPreDownload>(UIPreDownload.AssetPath).Forget();
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: UIPreDownload, IsProcessing: false }, "the bar is there");
        var screen = CommonUI.I.Stacker.Get<UIPreDownload>()!;
        screen.StartDownload();
        game.Journey.Until(() => screen.isFinishDownload, "everything is downloaded");
        game.TakePicture("counted");
        Assert.False(PreDownloader.IsNeedPredownload);
    }
}

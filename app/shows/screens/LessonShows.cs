/*
 * Shows what lessons put over the game, in two ways. Open brings up the HUD and an overlay and
 * lets a function draw one single thing on it, such as a spotlight, words or an arrow. Explain
 * opens a whole screen and then sets a tutorial by its asset name, leaving the rest to
 * TutorialManager. In both the screen has to come first, because lessons point at things on it.
 */
using System.Numerics;
using Mewkin2.Net;
using Vorneth;
using static Mewkin2.TutorialUI;

namespace App.Shows;

/// <summary>What lessons lay over the game.</summary>
static class LessonShows
{
    static void Open(Func<TutorialUI, Task> show)
    {
        HudShows.Open();
        // These texts are loaded for whatever goes through Open, and before the overlay is asked
        // for.
        Multilingual.TextHolder.I.Load([Multilingual.Category.PuzzleUI]);
        Play().Forget();

        // Open itself is not async, so this part runs on after it has returned. The overlay takes
        // touches before the show draws on it. A show without a wait of its own returns
        // Task.CompletedTask.
        async Task Play()
        {
            var overlay = await TutorialManager.I.OpenOverlay();
            overlay.RaycastTarget = true;
            await show(overlay);
        }
    }

    [Show("lesson-button")]
    static void Button() => Open(static overlay =>
    {
        // The marker has to be registered by the HUD, and must implement IUIHighlight, or the cast
        // throws.
        overlay.ShowSpotlight(new SpotlightData(
            (IUIHighlight)TutorialManager.I.GetMarker(MarkerName.MainUI_Button_BuildingMenu)!, true, true, false, default,
            ArrowDirection.Auto, 0, default));
        return Task.CompletedTask;
    });

    [Show("lesson-words")]
    static void Words() => Open(static overlay =>
    {
        overlay.ShowMessage("ミタラシ", "ぼくの つりごやも\nたててニャ！");
        return Task.CompletedTask;
    });

    [Show("lesson-paw")]
    static void Paw() => Open(static overlay =>
    {
        overlay.PlayLoopTweenSequence(TutorialManager.I.GetArrowAnimation([new(-200, -500), new(100, 200)], null, 0.6f));
        return Task.CompletedTask;
    });

    [Show("lesson-house")]
    static void House() => Open(static async overlay =>
    {
        // The camera's move is started and not awaited. The half second after it gives the move
        // time before the house's bounds are turned into a rectangle on the overlay.
        _ = TutorialManager.MoveCamera(0, TutorialManager.GetFacility(1001)!.GetFullBounds().Center, default, 26, null);
        await Wait.Seconds(0.5f);
        overlay.SetTarget(TutorialUtility.ToOverlay(
            TutorialUtility.CalcRect(TutorialUtility.GetVertices(TutorialManager.GetFacility(1001)!.GetFullBounds()))));
        // Lessons point at the house as well, and not at what stands before it.
        overlay.ShowArrow(ArrowDirection.Up, 0, new Vector3(0, 130, 0), needReset: true, reverseArrow: false);
    });

    /// <summary>The whole lesson, to be played.</summary>
    [Show("lesson")]
    static void Lesson()
    {
        HudShows.Open();
        // Sets the tutorial directly, without the overlay that Open would make.
        TutorialManager.I.Set(new Tutorial { Id = 30, AssetId = "third_house" });
    }

    [Show("puzzle-lesson")]
    static void Puzzle() => Open(static overlay => UIPuzzleBoardPlay.OpenTutorialDialog(null));

    [Show("puzzle-lesson-large")]
    static void LargePieces() => Open(static overlay => UIPuzzleBoardPlay.OpenMultiPieceTutorialDialog(null));

    [Show("puzzle-lesson-tickets")]
    static void Tickets() => Open(static overlay => UIPuzzleBoardPlay.OpenRareTicketTutorialDialog(null));

    [Show("puzzle-lesson-chance")]
    static void Chance() => Open(static overlay => UIPuzzleBoardPlay.OpenChanceTutorialDialog(null));

    /// <summary>What is said where the player first meets something.</summary>
    static void Explain(Action open, string lesson)
    {
        open();
        TutorialManager.I.Set(new Tutorial { Id = 9000, AssetId = lesson });
    }

    /// <summary>
    /// Turns the feature into its asset name and passes it on. The second island has no feature
    /// here and calls the other overload with the name of its area.
    /// </summary>
    static void Explain(Action open, FeatureTutorialType feature) => Explain(open, TutorialManager.NameOf(feature));

    [Show("lesson-clothes")]
    static void Clothes() => Explain(DressingShows.OpenRoom, FeatureTutorialType.MewkinClothes);

    [Show("lesson-frozen")]
    static void Frozen() => Explain(MapShows.Map, FeatureTutorialType.AreaFrozen);

    [Show("lesson-fishing")]
    static void Fishing() => Explain(FishingShows.Short, FeatureTutorialType.Fishing);

    [Show("lesson-secret")]
    static void Secret() => Explain(static () => HudShows.Open(), FeatureTutorialType.FixedFacility);

    [Show("lesson-ticket")]
    static void LotteryTicket() => Explain(static () => HudShows.Open(), FeatureTutorialType.LotteryTicket);

    /// <summary>Words, and then an arrow to the way to draw.</summary>
    [Show("lesson-lottery")]
    static void Lottery() => Explain(LotteryShows.OpenTop, FeatureTutorialType.Lottery);

    [Show("lesson-expedition")]
    static void Expedition() => Explain(ExpeditionShows.Meadow, FeatureTutorialType.Expedition);

    [Show("lesson-port")]
    static void Port() => Explain(PortShows.Quay, FeatureTutorialType.Shipping);

    [Show("lesson-rearranging")]
    static void Rearranging() => Explain(PlacementShows.Rearrange, FeatureTutorialType.EditMode);

    [Show("lesson-second-island")]
    static void SecondIsland() => Explain(MapShows.Second, TutorialManager.NameOfArea(102));

    /// <summary>
    /// Needs only the game behind it: the overlay is opened as for the others but left empty, and
    /// the director goes on the common stacker.
    /// </summary>
    [Show("area-arrival")]
    static void Arrival() => Open(static async overlay => await CommonUI.I.Stacker.Open<UIMoveAreaDirector>(
        UIMoveAreaDirector.GetAssetPath(101), new UIMoveAreaDirector.Param(null)));
}

using System.Numerics;
using Engine.Input;
using Engine.UI;
using Mewkin2.Puzzle;

namespace Journeys.Tests;

/// <summary>Touches what shines and taps words away, without knowing any lesson.</summary>
/// <param name="game">What is played.</param>
/// <param name="naps">What the pupil is shown when the program ends, to begin anew.</param>
sealed class Pupil(PlayedGame game, params string[] naps)
{
    readonly HashSet<string> naps = [.. naps];

    /// <summary>Frames for which something must stand still.</summary>
    const int Still = 6;

    /// <summary>In pixels: what moves less stands.</summary>
    const float Standstill = 1f;

    Vector2 last;
    int frames;
    string seen = "";

    /// <summary>At every step of every lesson all is forgotten that a program forgets when it ends.</summary>
    public bool Forgets { get; init; }

    /// <summary>What was open stays so then: a board of the puzzle, which outlives the program.</summary>
    public bool Stays { get; init; }

    /// <summary>Leads the pupil to where the forgotten lesson begins. A main one needs no such thing.</summary>
    public Action? ComesBack { get; init; }

    /// <summary>What the pupil is shown when a wish leads to another house instead.</summary>
    public string StraysAt { get; set; } = "";

    readonly HashSet<string> steps = [""];

    public int StepCount => steps.Count;

    /// <summary>Until all main lessons are over.</summary>
    public void Follow() => Follow(static () => !TutorialManager.I.IsTutorial);

    public void Follow(Func<bool> isOver)
    {
        while (true)
        {
            var journey = game.Journey;
            (Vector2 Place, string Name)? next = null;
            journey.Until(
                () => isOver() || Forgets && !steps.Contains(Step) || (next = Next()) is not null || IsPawShown,
                $"a lesson shows what to do, in {Step}");
            if (Forgets && !isOver() && steps.Add(Step))
            {
                Forget();
                ComesBack?.Invoke();
                continue;
            }
            if (next is null && !isOver() && IsPawShown)
            {
                DoAsThePaw();
                continue;
            }
            if (next is not var (place, name))
                return;
            if (name != seen)
                game.TakePicture(seen = name);
            if (naps.Remove(name))
            {
                game.Restart();
                FirstPlay.AwaitIsland(game, "again");
                continue;
            }
            if (name == StraysAt)
            {
                StraysAt = "";
                var way = UIOpen.Transition(TransitionDestinationType.Facility, "1001");
                journey.Until(() => way.IsCompleted, "the pupil looks elsewhere");
                journey.Until(static () => PlayedGame.IsAtRest, "the camera is there");
                GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(1001)!);
                journey.Until(static () => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign, "and goes in there");
                continue;
            }
            Assert.False(CommonUI.I.Fade.IsFadeLock, $"{name} lies behind a curtain");
            (frames, var before) = (0, Sight);
            journey.Play(journey.Hand.Tap(place));
            journey.Until(
                () => isOver() || Sight != before
                    || TutorialManager.I.UI is { } overlay && Target(overlay) is var (now, _) && Vector2.Distance(now, place) >= Standstill,
                $"an answer to the tap on {name}, in {Step}");
        }
    }

    /// <summary>A tap that is answered changes something of it.</summary>
    static (string Step, string Words, object? Dialog, object? Screen, string? Target, int Orders, int Floating, object? Piece, bool IsBusy) Sight
        => (
            Step,
            $"{TutorialManager.I.UI?.npcMessageWindow.messageText.Text}{TutorialManager.I.UI?.normalMessageWindow.messageText.Text}{(CommonUI.I.Stacker.Peek as TutorialDialog)?.descriptionText.Text}",
            CommonUI.I.Stacker.Peek, GameUI.I.Stacker.Peek,
            TutorialManager.I.UI is { } overlay ? Target(overlay)?.Name : null,
            ServerDataManager.I.UserFacilityCreation.GetAllByList().Count,
            FieldManager.Here?.GetFacilityAll().Count(static house => house.HasFloatingProducts) ?? 0,
            UIManager.BoardView?.SelectCell,
            !PlayedGame.IsAtRest || InputManager.I.IsBlock);

    static bool IsPawShown => PlayedGame.IsAtRest && TutorialManager.I.UI is { IsPlayTweenSequence: true, IsShowMessageBalloon: false };

    /// <summary>Watches it once, and lays the finger where it began.</summary>
    void DoAsThePaw()
    {
        var (journey, way) = (game.Journey, new List<Vector2>());
        journey.Until(static () => !IsPawShown || !IsPawFirm, "the paw goes");
        journey.Until(static () => !IsPawShown || IsPawFirm, "it comes again");
        journey.Until(() =>
        {
            if (!IsPawShown || !IsPawFirm)
                return true;
            var paw = TutorialManager.I.UI!.MovableArrowRect;
            way.Add(Canvas.ToScreen(paw, paw.Position));
            return false;
        }, "it has shown all");
        if (!IsPawShown || way.Count == 0)
            return;
        game.TakePicture("paw");
        journey.Hand.Press(way[0]).Wait(2);
        for (var i = 1; i < way.Count; i++)
            journey.Hand.Move(way[i] - way[i - 1], 1);
        journey.Play(journey.Hand.Wait(2).Lift().Wait(15));
    }

    static bool IsPawFirm => TutorialManager.I.UI is { MovableArrow.Color.A: >= 1 };

    /// <summary>What the lesson is doing, and how far a guide has led.</summary>
    public static string Step => TutorialManager.I.GetInstances().FirstOrDefault() is { } run
        ? $"{run.StateMachine.Name}: {run.Evaluator.ActiveChild?.Param.Name}{Whereabouts}"
        : "";

    static string Whereabouts
        => TutorialManager.I.IsFeatureTutorial && GameUI.I.editButtons.HasTargettingObj ? ", with something in hand" : "";

    /// <summary>The lessons go with all that they did, and new ones begin with what the server knows.</summary>
    void Forget()
    {
        var (journey, before) = (game.Journey, TutorialManager.I);
        var (home, curve, step) = (before.Transform.Parent, before.featureUnlockAnimationCurve, Step);
        before.Owner.DestroyNow();
        // What the server has heard of already takes its course.
        journey.Until(static () => GameUI.I.Stacker.Peek is not UIBuildTop
            || World.Current.FindAll<FacilityBuilding>().All(static site => !site.IsStartBuilding), $"the house is built after {step}");
        journey.Until(static () => !CommonUI.I.Stacker.IsProcessing, $"the overlay is gone after {step}");
        if (CommonUI.I.Stacker.Peek is TutorialDialog or TutorialMovieDialog)
            CommonUI.I.Stacker.Pop().Forget();
        if (!Stays)
            GoHome(step);
        var lessons = new SceneObject("Lessons", home).Add<TutorialManager>();
        lessons.featureUnlockAnimationCurve = curve;
        foreach (var marker in World.Current.FindAll<Marker>(inactive: true))
            if (marker.Key != MarkerName.Undefined)
                lessons.AddMarker(marker);
        lessons.LockFeature();
        if (lessons.IsTutorial)
            lessons.Set(ServerDataManager.I.User!.CurrentTutorialId);
    }

    void GoHome(string step)
    {
        var journey = game.Journey;
        // What the lesson has just opened arrives first.
        journey.Play(journey.Hand.Wait(2));
        journey.Until(() => IsPastGifts(journey.Hand) && PlayedGame.IsAtRest, $"all is at rest after {step}");
        var leaving = GameManager.I.ForceBackToGameTop();
        journey.Until(() => IsPastGifts(journey.Hand) && leaving.IsCompleted && GameManager.I.IsGameTop
            && CommonUI.I.Stacker is { IsEmpty: true, IsProcessing: false }
            && !CommonUI.I.Shield.IsFilled, $"the island is back after {step}");
        // Something may have come into the player's hand meanwhile, and the camera may still be on its way.
        GameUI.I.Top.CancelEdit();
        journey.Until(
            static () => !CameraManager.I.Control.IsControlStop && !InputManager.I.IsLimitTapObject,
            $"nothing is locked after {step}");
    }

    /// <summary>Whoever bakes the same loaf again and again rises to the next level, and takes what it brings.</summary>
    static bool IsPastGifts(Hand hand)
    {
        if (GameUI.I.Stacker.Peek is not UILevelUp gifts)
            return true;
        if (gifts.tapHint.Active && hand.Done)
            hand.Tap(gifts.tapHint);
        return false;
    }

    (Vector2 Place, string Name)? Next()
    {
        if (!IsPastGifts(game.Journey.Hand))
            return null;
        if (CommonUI.I.Shield.IsFilled || CommonUI.I.Stacker.IsProcessing || GameUI.I.Stacker.IsProcessing
            || TutorialManager.I.UI is not { } overlay || Target(overlay) is not var (place, name))
            return null;
        frames = Vector2.Distance(place, last) < Standstill ? frames + 1 : 0;
        last = place;
        return frames < Still ? null : (place, name);
    }

    static (Vector2 Place, string Name)? Target(TutorialUI overlay)
    {
        var lesson = TutorialManager.I.stateMachine?.Name ?? "";
        if (overlay.IsShowMessageBalloon)
            return overlay.IsPlayingMessage || overlay.npcMessageWindow.IsBlockedTap() || overlay.normalMessageWindow.IsBlockedTap()
                ? null
                : (Hand.CenterOf(overlay.Owner), $"{lesson}-words");
        if (CommonUI.I.Stacker.Peek is UIDialog or TutorialDialog or TutorialMovieDialog
            && TutorialManager.I.GetMarker(MarkerName.Dialog_Button_Ok) is ButtonMarker { Owner.Active: true, Button.Interactable: true } ok)
            return (Hand.CenterOf(ok.Owner), $"{lesson}-dialog");
        if (GameUI.I.Stacker.Peek is UIBuildTop { dropItem.NextCell: { } material })
            return (Hand.CenterOf(material.Owner), $"{lesson}-material");
        if (GameUI.I.Stacker.Peek is UIStoryDialog story)
            return story.tapTransition.CurrentState == Vorneth.CanvasUIExtension.UITransitionState.Show
                ? (Hand.CenterOf(story.Owner), $"{lesson}-story")
                : null;
        var shown = Hand.CenterOf(overlay.unmaskRect.Owner);
        return overlay is { ArrowParent.Active: true } && new Rect(0, 0, Display.Width, Display.Height).Contains(shown)
            ? (shown, $"{lesson}-{GameUI.I.Stacker.Peek?.GetType().Name ?? "island"}")
            : null;
    }
}

using Engine;
using Engine.UI;
using Mewkin2;
using Mewkin2.Net;
using Vorneth;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Xunit;

namespace Journeys.Tests;

/// <summary>Whatever lessons keep from the player comes back, wherever they are cut off.</summary>
public sealed class LessonTests
{
    static readonly MarkerName[] buttons =
    [
        MarkerName.MainUI_Button_BuildingMenu, MarkerName.MainUI_Button_Deco, MarkerName.MainUI_Button_IslandMission, MarkerName.MainUI_Button_Menu, MarkerName.MainUI_Button_Puzzle, MarkerName.MainUI_Button_Shop,
    ];

    static IEnumerable<string> Lessons =>
    [
        .. ServerDataManager.I.Tutorial.GetAll().Select(static lesson => lesson.AssetId), .. Enum.GetValues<FeatureTutorialType>().Select(TutorialManager.NameOf), TutorialManager.NameOfArea(102),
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
                Assert.Equal(0, TutorialManager.I.DisableButtons.Count + TutorialManager.I.HideMarkers.Count);
                // The camera may still be on its way.
                journey.Until(static () => Locked == "", $"{lesson.Name} gives everything back after '{state.Name}'");
                count++;
            }
        }
        Assert.True(count > 20);
        game.TakePicture("free");
    }

    /// <summary>What the player can't do right now.</summary>
    static string Locked => string.Join(", ", ((string[])
    [
        CameraManager.I.Control.IsControlStop ? "the camera" : "", InputManager.I.IsLimitTapObject ? "the field" : "",
        .. buttons.Where(static name => TutorialManager.I.GetMarker(name) is not ButtonMarker { Owner.Active: true, Button.Interactable: true }).Select(static name => $"{name}"),
    ]).Where(static what => what != ""));
}

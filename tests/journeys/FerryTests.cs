using System.Numerics;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>The way to the next island begins with a leak and a broken mast.</summary>
public sealed class FerryTests
{
    const int Place = 1;

    static MoveAreaTargetControl Ferry => (MoveAreaTargetControl)FacilityManager.I.GetFixedAreaFacilities(Place)[0];

    [Fact]
    public void The_old_ferry_is_mended_and_sets_off()
    {
        using var game = PlayedGame.OnIsland("ferry");
        game.GrowUp(11, static tables => PlayedGame.RepairOf(tables, Place));
        var wreck = FacilityManager.I.GetFixedAreaFacilityPlanning(Place)!;
        game.Tap(
            wreck.CachedTransform, "too-early",
            static () => GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false },
            "the carpenter listens");
        game.HandOver("refused");
        Assert.True(GameUI.I.FrontUI.IsRented(FrontUIType.HintWindow));
        game.GrowUp(12, static tables => PlayedGame.RepairOf(tables, Place));
        game.Mend(Place, "wreck");
        game.Journey.Until(static () => Ferry.Owner.Active, "the ferry is whole");
        game.Journey.Until(
            static () => PlayedGame.IsAtRest
                && GameUI.I.Stacker.Peek is UIStoryDialog { storySlides.transitions: [{ CurrentState: UITransitionState.Show }] },
            "the story begins");
        var slides = ((UIStoryDialog)GameUI.I.Stacker.Peek!).storySlides;
        game.Journey.Play(game.Journey.Hand.Tap(slides.arrowRight.Owner).Tap(slides.arrowRight.Owner).Wait(40));
        Assert.Equal(TextIdStory.Story_0101_01_03, slides.storyImage2Root.Owner.Find<UIStorySlide>()?.TextId);
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIStoryDialog { tapTransition.CurrentState: UITransitionState.Show }, IsProcessing: false },
            "the story is told");
        game.TakePicture("story");
        GameUI.I.Stacker.Peek!.OnEscape(null);
        game.Journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIShieldWithRectHole, IsProcessing: false } && PlayedGame.IsFree,
            "only the ferry can be tapped");
        game.TakePicture("whole");
        game.Journey.Play(game.Journey.Hand.Tap(PlayedGame.OnScreen(Ferry.CachedTransform.Position + new Vector3(0, 0.5f, 0))));
        game.Journey.Until(static () => !GameManager.I.IsGameTop, "the map opens");
        game.TakePicture("map");
    }

    [Fact]
    public void Its_story_comes_later_to_whoever_ended_the_program_while_the_carpenter_hammered()
    {
        using var game = PlayedGame.OnIsland("ferry-story");
        GuideTests.Forget(FeatureTutorialType.FerryStory);
        game.Restart(() => game.Change(static player =>
        {
            ForgottenLessonTests.GrowUp(player);
            player.Area(102).Visited = false;
        }));
        game.Journey.Until(
            static () => GameUI.GetInstance()?.Stacker.Peek is UIStoryDialog { tapTransition.CurrentState: UITransitionState.Show }
                && PlayedGame.IsAtRest,
            "the story is told");
        GameUI.I.Stacker.Peek!.OnEscape(null);
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: UIShieldWithRectHole, IsProcessing: false }, "the ferry waits");
        game.TakePicture("whole");
        Assert.True(TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.FerryStory));
    }
}

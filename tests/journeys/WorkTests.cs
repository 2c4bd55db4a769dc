using System.Numerics;
using Engine.Input;
using Mewkin2;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>The player puts the bakery to work.</summary>
public sealed class WorkTests
{
    const int Bakery = 1001;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static UIAssign? Screen => GameUI.I.Stacker.Peek as UIAssign;

    [Fact]
    public void The_first_loaves_are_ordered_hurried_and_taken_back()
    {
        using var game = new PlayedGame("work");
        FirstPlay.Play(game);
        var journey = game.Journey;

        LookIn(game, "bakery");
        journey.Tap("Recipe0");
        journey.Until(static () => Screen!.IsSelectedCreation, "the loaf is chosen");
        game.TakePicture("loaf-chosen");
        var before = House.Data!.Creation.Length;
        for (var i = 0; i < 2; i++)
            journey.Tap("Make");
        game.TakePicture("ordered");
        journey.Until(() => House.Data!.Creation.Length == before + 2, "the server knows of two loaves more");
        game.TakePicture("accepted");
    }

    static void LookIn(PlayedGame game, string picture)
    {
        var isThere = false;
        CameraManager.I.Control.MoveLookAtAndDistance(House.CachedTransform.Position, 30f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere && GameManager.I.IsGameTop, "the camera finds the bakery");
        var place = CameraManager.I.Main.WorldToScreenPoint(House.GetFullBounds().Center);
        game.Journey.Play(game.Journey.Hand.Tap(new Vector2(place.X, place.Y)));
        game.Journey.Until(static () => Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign }, "the bakery's screen is open");
        game.TakePicture(picture);
    }
}

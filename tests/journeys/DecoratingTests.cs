using Engine;
using Engine.Input;
using Engine.Physics;
using Mewkin2;
using Mewkin2.Net;
using Xunit;

namespace Journeys.Tests;

public sealed class DecoratingTests
{
    const int Bench = 101001;

    static DecoControl Find(int decoId) => FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == decoId)!;

    [Fact]
    public void A_bench_that_was_dragged_and_turned_stands_there_after_a_restart()
    {
        using var game = new PlayedGame("decorating");
        FirstPlay.Play(game);
        var (journey, ring) = (game.Journey, GameUI.I.editButtons);
        var before = Find(Bench).PositionInfo!;
        TakeUp(game, Find(Bench));
        game.TakePicture("taken-up");

        journey.Play(journey.Hand.Move(new(150, 130), 20).Wait(4));
        game.TakePicture("dragged");
        journey.Play(journey.Hand.Lift());
        journey.Tap("EditButtons/Ring/Buttons/Turn");
        game.TakePicture("turned");
        journey.Tap("EditButtons/Ring/Buttons/Apply");
        journey.Until(() => !ring.HasTargettingObj && Find(Bench).PositionInfo != before, "the server knows");
        game.TakePicture("put-down");
        var after = Find(Bench).PositionInfo!;
        Assert.Equal((before.UserAreaPositionId, (before.Direction + 90) % 360), (after.UserAreaPositionId, after.Direction));
        Assert.NotEqual(before.Point, after.Point);

        game.Restart();
        FirstPlay.AwaitIsland(game, "again");
        Assert.True(Find(Bench).PositionInfo is { } there && there.IsEqualCompletely(after) && there.ParkId == after.ParkId);
    }

    /// <summary>Rests a finger on it until it can be moved; the finger stays there.</summary>
    static void TakeUp(PlayedGame game, DecoControl deco)
    {
        var isThere = false;
        CameraManager.I.Control.MoveLookAtAndDistance(deco.CachedTransform.Position, 24f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere, "the camera finds it");
        var place = CameraManager.I.Main.WorldToScreenPoint(deco.Owner.Find<Collider>()!.Bounds.Center);
        game.Journey.Play(game.Journey.Hand.Press(new System.Numerics.Vector2(place.X, place.Y)));
        game.Journey.Until(() => GameUI.I.editButtons.TargetObj == deco, "it is taken up");
    }
}

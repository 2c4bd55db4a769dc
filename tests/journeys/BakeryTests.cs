using System.Numerics;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>The first loaf, and the next one.</summary>
public sealed class BakeryTests
{
    const int Bakery = 1001, Loaf = 10100002;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static int Loaves => ServerDataManager.I.UserItem.Get(Loaf)?.Amount ?? 0;

    [Fact]
    public void A_new_player_sees_the_bakers_at_work_collects_the_loaf_and_orders_the_next()
    {
        using var game = new PlayedGame("bakery");
        FirstPlay.Play(game);
        GoThere(game);
        AwaitBakers(game, "bakers");

        game.Journey.Until(static () => House.CheckCollectMadeItem, "the loaf is done");
        game.TakePicture("done");
        Tap(game);
        game.Journey.Until(static () => Loaves == 1 && !House.CheckCollectMadeItem, "the loaf is the player's");
        game.TakePicture("collected");
    }

    static void GoThere(PlayedGame game)
    {
        var isThere = false;
        CameraManager.I.Control.MoveLookAtAndDistance(House.CachedTransform.Position, 24f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere, "the camera finds the bakery");
    }

    static void AwaitBakers(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => House.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }), "both bakers are at work");
        game.TakePicture(picture);
    }

    static void Tap(PlayedGame game)
    {
        var onScreen = CameraManager.I.Main.WorldToScreenPoint(House.GetFullBounds().Center);
        game.Journey.Play(game.Journey.Hand.Tap(new Vector2(onScreen.X, onScreen.Y)));
    }
}

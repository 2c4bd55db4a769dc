using System.Numerics;
using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Server;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>The way to the next island begins with a leak and a broken mast.</summary>
public sealed class FerryTests
{
    const int Place = 1;

    static FixedAreaFacilityPlaningBase? Wreck => FacilityManager.I.GetFixedAreaFacilityPlanning(Place);
    static MoveAreaTargetControl Ferry => (MoveAreaTargetControl)FacilityManager.I.GetFixedAreaFacilities(Place)[0];
    static bool IsFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && !CameraManager.I.Control.IsControlStop;

    [Fact]
    public void The_old_ferry_is_mended_and_sets_off()
    {
        using var game = PlayedGame.OnIsland("ferry");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(3300);
            foreach (var item in player.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        journey.Until(static () => Wreck is { Mewkin: not null }, "the carpenter is there");
        Tap(game, Wreck!.CachedTransform, "wreck");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled && World.Current.FindAll<UIDropItemCell>().Count == 3, "the materials lie on the bar");
        game.TakePicture("materials");
        foreach (var cell in World.Current.FindAll<UIDropItemCell>())
        {
            journey.Play(journey.Hand.Tap(Hand.CenterOf(cell.Owner)));
            var flown = Clock.UnscaledNow + 0.6f;
            journey.Until(() => Clock.UnscaledNow > flown, "it has flown");
        }
        journey.Until(static () => Wreck is null && Ferry.Owner.Active && IsFree, "the ferry is whole");
        game.TakePicture("whole");
        Tap(game, Ferry.CachedTransform, "sets-off");
        journey.Until(static () => ServiceLocator<IMapView>.Instance is not null ? !GameManager.I.IsGameTop : CommonUI.I.Stacker.Peek is UIDialog || GameUI.I.Stacker.Peek is UIDialog, "the map opens, or is promised");
        game.TakePicture("map");
    }

    static void Tap(PlayedGame game, Transform thing, string picture)
    {
        var isThere = false;
        game.Journey.Until(static () => IsFree, "nothing else goes on");
        CameraManager.I.Control.MoveLookAtAndDistance(thing.Position, 20f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere && IsFree, "the camera is there");
        game.TakePicture(picture);
        var place = CameraManager.I.Main.WorldToScreenPoint(thing.Position + new Vector3(0, 0.5f, 0));
        game.Journey.Play(game.Journey.Hand.Tap(new Vector2(place.X, place.Y)));
    }
}

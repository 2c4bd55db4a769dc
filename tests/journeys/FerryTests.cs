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

    [Fact]
    public void The_old_ferry_is_mended_and_sets_off()
    {
        using var game = PlayedGame.OnIsland("ferry");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 12).Sum(static level => level.NextExp));
            foreach (var item in player.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        journey.Until(static () => Wreck is { Mewkin: not null }, "the carpenter is there");
        Tap(game, Wreck!.CachedTransform, "wreck", static () => GameUI.I.Stacker is { Peek: UIFixedAreaFacilityRepairTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled && World.Current.FindAll<UIDropItemCell>().Count == 3, "the materials lie on the bar");
        game.TakePicture("materials");
        foreach (var cell in World.Current.FindAll<UIDropItemCell>())
        {
            journey.Play(journey.Hand.Tap(Hand.CenterOf(cell.Owner)));
            var flown = Clock.UnscaledNow + 0.6f;
            journey.Until(() => Clock.UnscaledNow > flown, "it has flown");
        }
        journey.Until(static () => Wreck is null && Ferry.Owner.Active && PlayedGame.IsFree, "the ferry is whole");
        game.TakePicture("whole");
        Tap(game, Ferry.CachedTransform, "sets-off", static () => ServiceLocator<IMapView>.Instance is not null ? !GameManager.I.IsGameTop : CommonUI.I.Stacker.Peek is UIDialog || GameUI.I.Stacker.Peek is UIDialog, "the map opens, or is promised");
        game.TakePicture("map");
    }

    static void Tap(PlayedGame game, Transform thing, string picture, Func<bool> answered, string what)
    {
        game.LookAt(thing.Position, 20f, "the place");
        game.TakePicture(picture);
        game.Tap(thing.Position + new Vector3(0, 0.5f, 0), answered, what);
    }
}

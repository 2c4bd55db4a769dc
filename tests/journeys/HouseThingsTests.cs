using Server;

namespace Journeys.Tests;

/// <summary>Who looks into a house can touch what stands there.</summary>
public sealed class HouseThingsTests
{
    const int YarnHouse = 1011, Mill = 1007;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(YarnHouse)!;
    static bool IsInside => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign;

    [Fact]
    public void A_basket_hops_and_the_mirror_leads_to_the_clothes_and_back()
    {
        using var game = PlayedGame.OnIsland("things");
        game.Restart(() => game.Change(static player => new Belongings(player, 101).Give(ItemCategory.Facility, YarnHouse, 1)));
        FirstPlay.AwaitIsland(game, "given");
        game.PutUp(YarnHouse);
        Assert.All(House.CollidersInFacility, static thing => Assert.False(thing.Enabled));
        game.LookAt(House.CachedTransform.Position, 26f, "the yarn house");
        game.Enter(House, static () => IsInside, "the house is open");
        game.TakePicture("inside");

        var (basket, mirror) = (Thing(""), Thing(nameof(UIOpen.OpenMewkinClothesList)));
        var part = basket.Transform.Child(0);
        game.TapBeside(part.Position);
        game.Journey.Until(() => part.LocalScale.Y != 1f, "the basket hops");
        game.TakePicture("hop");
        game.Journey.Until(() => part.LocalScale.Y == 1f, "it rests");
        Assert.True(IsInside);

        // Whoever waits to work here waves.
        var worker = House.MewkinWorks.First(static work => work?.Worker is not null)!.Worker;
        game.Journey.Play(game.Journey.Hand.Tap(PlayedGame.GripOf(worker)));
        game.Journey.Until(() => worker.Director is { IsPlaying: true }, "the worker waves");
        game.TakePicture("worker");
        Assert.True(IsInside);
        game.TapBeside(mirror.Colliders[0].Bounds.Center);
        game.Journey.Until(static () => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIClothesShelf, "all the clothes");
        game.TakePicture("clothes");
        game.Leave();
        game.Journey.Until(static () => IsInside, "back in the house");
        game.TakePicture("back");
        game.Leave();

        // The sacks in the mill are the player's own stores.
        var mill = FacilityManager.I.GetFacilityByFacilityId(Mill)!;
        game.LookAt(mill.CachedTransform.Position, 26f, "the mill");
        game.Enter(mill, static () => IsInside, "the mill is open");
        game.TapBeside(mill.CollidersInFacility[0].Bounds.Center);
        game.Await<UIItemDialog>("stores");
        game.Leave();
        Assert.True(IsInside);
        game.Journey.Until(static () => !GameUI.I.Stacker.Fader!.Owner.Active, "the mill is bright again");
    }

    static FacilityObject Thing(string action) => House.Owner.FindAll<FacilityObject>().First(thing => thing.action == action);
}

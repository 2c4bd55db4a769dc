using System.Numerics;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>Everybody in the barn gets what they like, and gives something for it.</summary>
public sealed class BarnTests
{
    const int Number = 1013, Bakery = 1001, LevelOfBarn = 8, Plenty = 9;

    static AnimalFarm? Barn => FacilityManager.I.GetFacilityByFacilityId(Number) as AnimalFarm;
    static bool IsTrayOpen => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign_Grid;
    static int Products
        => Barn!.Data!.Facility.Recipes.Sum(static recipe => ServerDataManager.I.UserItem.Get(recipe.CreateItemId)?.Amount ?? 0);

    [Fact]
    public void A_busy_barn_can_be_visited_and_whoever_is_led_there_takes_what_is_ready()
    {
        using var game = PlayedGame.OnIsland("barn");
        game.GrowUp(LevelOfBarn, static tables => tables.Recipes.Where(static recipe => recipe.FacilityId == Number)
            .Select(static recipe => new ItemAmount { ItemId = recipe.MaterialIds[0], Amount = Plenty }));
        game.PutUp(Number);
        // The player looks into another house meanwhile, and nothing of the barn is to be seen there.
        GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(Bakery)!);
        game.Journey.Until(static () => Barn!.Owner.Find<FacilityBuildDirection>() is null, "the parcel has opened");
        Assert.Empty(Barn!.Animals);
        game.Journey.Until(static () => Barn!.Animals.Count > 0, "the animals have moved in");
        Assert.DoesNotContain(Barn!.Animals, static animal => animal.Owner.Active);
        game.Leave();

        Look(game);
        Hold(game, Barn!.Animals[0]);
        Look(game);
        game.Enter(Barn!, static () => IsTrayOpen, "the feed lies ready");
        game.TakePicture("feed");
        game.Journey.Play(game.Journey.Hand.Tap(BesideAnimals()).Wait(30));
        Assert.True(IsTrayOpen, "whoever taps beside an animal doesn't want to leave");
        AskWhatItLikes(game, Barn!.Animals[0]);
        game.Journey.Tap(World.Current.FindAll<UIProductionPalletItem>().First(static card => !card.IsWanted).Owner);
        game.Journey.Until(static () => World.Current.Find<UIHintWindow>() is not null, "the player hears that nobody wants that");
        game.Journey.Play(game.Journey.Hand.Wait(10));
        game.TakePicture("unwanted");
        game.Journey.Until(static () => World.Current.Find<UIHintWindow>() is null, "and has read it");
        foreach (var card in World.Current.FindAll<UIProductionPalletItem>().Where(static card => card.IsWanted).ToArray())
            game.Journey.Play(game.Journey.Hand.Tap(card.Owner).Wait(6));
        game.Journey.Until(
            static () => PlayedGame.IsFree && Barn!.Animals.All(static animal => animal is { IsGrowth: true, Creation: not null }),
            "everybody is busy");

        Look(game);
        game.Tap(
            Barn!.GetFullBounds().Center,
            static () => IsTrayOpen
                && World.Current.Find<UICreationGridProgress>() is { IsClose: false, transition.CurrentState: UITransitionState.Show },
            "the player watches them");
        game.TakePicture("busy");
        Hurry(game);
        TapTwice(game);

        game.ReturnAfter(TimeSpan.FromHours(1));
        FirstPlay.AwaitIsland(game, "ready");
        game.Journey.Until(
            static () => Barn is { Animals: { Count: > 0 } animals } && animals.Any(static animal => animal.IsHervest)
                && !animals.Any(static animal => animal.IsGrowth) && PlayedGame.IsFree,
            "whoever was busy has something to give");
        var before = Products;
        GameManager.I.StartFacilityView(Barn!);
        game.Journey.Until(() => IsTrayOpen && Products > before && Barn!.Data!.Creation.Length == 0
            && World.Current.FindAll<UIAssignAnimalFarm>().Count == Barn.Animals.Count, "the player has it, and everybody is hungry again");
        game.TakePicture("taken");
    }

    /// <summary>Whoever pays sees on the meadow what is ready.</summary>
    static void Hurry(PlayedGame game)
    {
        var rubies = ServerDataManager.I.UserGold!.Sum;
        game.Journey.Tap("Hurry");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UITimeSaving, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "they could be ready at once");
        game.Journey.Tap("Single/Pay");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIGoldUseConfirmDialog, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the price");
        game.Journey.Tap("Ok");
        game.Journey.Until(
            () => PlayedGame.IsFree && ServerDataManager.I.UserGold!.Sum < rubies && Barn!.Animals.Any(static animal => animal.IsHervest),
            "the player is back on the island, and something is ready");
        game.TakePicture("hurried");
    }

    /// <summary>Whoever takes what is ready in a hurry stays outside.</summary>
    static void TapTwice(PlayedGame game)
    {
        Look(game);
        var place = PlayedGame.OnScreen(Barn!.GetFullBounds().Center);
        game.Journey.Play(game.Journey.Hand.Tap(place).Wait(6).Tap(place).Wait(30));
        game.Journey.Until(static () => !Barn!.CheckCollectMadeItem && !Barn.HasFloatingProducts, "the player has it");
        Assert.True(PlayedGame.IsFree && GameManager.I.IsGameTop, "the barn was opened");
    }

    /// <summary>The corner of the meadow, on the screen, that is farthest from everybody.</summary>
    static Vector2 BesideAnimals()
    {
        var meadow = Barn!.GetFullBounds().Grown(new Vector3(-0.8f, 0f, -0.8f));
        return new[]
        {
            meadow.Min, meadow.Max with { Y = meadow.Min.Y }, meadow.Min with { X = meadow.Max.X },
            meadow.Min with { Z = meadow.Max.Z },
        }
            .Select(static corner => CameraManager.I.Main.OnScreen(corner))
            .MaxBy(static corner => Barn!.Animals.Min(animal => Vector2.Distance(animal.ScreenPos, corner)));
    }

    /// <summary>Its feed hops on the tray, and nothing else does.</summary>
    static void AskWhatItLikes(PlayedGame game, AnimalBase animal)
    {
        game.TapBeside(animal.Transform.Position + new Vector3(0, animal.Height / 2f, 0));
        game.Journey.Until(static () => Hopping().Any(), "its feed hops");
        Assert.All(Hopping(), card => Assert.True(animal.Accepts(card.CreationRecipe!)));

        static IEnumerable<UIProductionPalletItem> Hopping()
            => World.Current.FindAll<UIProductionPalletItem>().Where(static card => card.iconRoot.LocalScale.X > 1.1f);
    }

    /// <summary>Only the one below the finger gives way; then the whole barn can be moved.</summary>
    static void Hold(PlayedGame game, AnimalBase animal)
    {
        game.Press(
            () => animal.Transform.Position + new Vector3(0, animal.Height / 2f, 0), () => animal.Transform.LocalScale.Y < 0.95f,
            "it feels the finger");
        game.TakePicture("held");
        Assert.Equal(Barn!.DefaultScale, Barn.Model.LocalScale);
        game.Journey.Until(static () => Barn!.IsEditMode, "the barn can be moved");
        game.Journey.Play(game.Journey.Hand.Lift());
        game.Journey.Tap("EditButtons/Ring/Buttons/Cancel");
        game.Journey.Until(() => PlayedGame.IsFree && !Barn!.IsEditMode && animal.Transform.LocalScale.Y == 1f, "it stays where it was");
    }

    static void Look(PlayedGame game) => game.LookAt(Barn!.CachedTransform.Position, 22f, "the barn");
}

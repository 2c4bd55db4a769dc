using Engine;
using Engine.Input;
using Mewkin2;
using Xunit;

namespace Journeys.Tests;

/// <summary>What others send, and what one's own work is worth.</summary>
public sealed class CollectionTests
{
    static bool IsAtRest => !CommonUI.I.Shield.IsFilled && !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Stacker.IsProcessing;

    static void Await<T>(PlayedGame game, string picture) where T : class
    {
        game.Journey.Until(static () => IsAtRest && GameUI.I.Stacker.Peek is T, picture);
        game.TakePicture(picture);
    }

    static void Leave(PlayedGame game)
    {
        game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
        game.Journey.Until(static () => IsAtRest, "the screen is gone");
    }

    [Fact]
    public void Presents_wait_in_their_box_and_the_first_loaf_has_earned_something_in_the_book()
    {
        using var game = PlayedGame.OnIsland("collection");
        var journey = game.Journey;
        UIOpen.OpenPresentBox();
        Await<UIPresentBox>(game, "presents");
        var rubies = ServerDataManager.I.UserGold!.Sum;
        journey.Tap("Presentbox/Window/ReceiveAll");
        Await<UIMissionRewardMultiDialog>(game, "received");
        Assert.True(ServerDataManager.I.UserGold!.Sum > rubies);
        Leave(game);
        Await<UIPresentBox>(game, "empty");
        Leave(game);

        MainScreenTests.Swipe(game);
        UIOpen.OpenCollection();
        Await<UICollection>(game, "book");
        var page = GameUI.I.Stacker.Owner.FindAll<UICollectionListCell>().First(static cell => cell.checkIcon.Active);
        journey.Play(journey.Hand.Tap(page.Owner));
        Await<UITreasureBoxRewardDialog>(game, "reward");
        Leave(game);
        Await<UICollectionDetailDialog>(game, "page");
        Leave(game);
        Leave(game);
        journey.Until(static () => GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty, "the island");
        game.TakePicture("island-again");
    }
}

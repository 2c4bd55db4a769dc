using Engine;
using Engine.Input;
using Mewkin2;
using Xunit;

namespace Journeys.Tests;

/// <summary>What others send, and what one's own work is worth.</summary>
public sealed class CollectionTests
{
    [Fact]
    public void Presents_wait_in_their_box_and_the_first_loaf_has_earned_something_in_the_book()
    {
        using var game = PlayedGame.OnIsland("collection");
        var journey = game.Journey;
        UIOpen.OpenPresentBox();
        game.Await<UIPresentBox>("presents");
        var rubies = ServerDataManager.I.UserGold!.Sum;
        journey.Tap("Presentbox/Window/ReceiveAll");
        game.Await<UIMissionRewardMultiDialog>("received");
        Assert.True(ServerDataManager.I.UserGold!.Sum > rubies);
        game.Leave();
        game.Await<UIPresentBox>("empty");
        game.Leave();

        MainScreenTests.Swipe(game);
        UIOpen.OpenCollection();
        game.Await<UICollection>("book");
        var page = GameUI.I.Stacker.Owner.FindAll<UICollectionListCell>().First(static cell => cell.checkIcon.Active);
        journey.Play(journey.Hand.Tap(page.Owner));
        game.Await<UITreasureBoxRewardDialog>("reward");
        game.Leave();
        game.Await<UICollectionDetailDialog>("page");
        game.Leave();
        game.Leave();
        journey.Until(static () => GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty, "the island");
        game.TakePicture("island-again");
    }
}

using Engine.Input;

namespace Journeys.Tests;

/// <summary>What others send, and what one's own work is worth.</summary>
public sealed class CollectionTests
{
    const int Loaf = 10100002;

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
        var loaf = ServerDataManager.I.Research.GetAllByList().First(
            static page => page is { ObjectType: Mewkin2.Net.ItemCategory.Item, ObjectId: Loaf });
        UIOpen.OpenCollectionByReserchId(loaf.ResearchId);
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UICollectionDetailDialog { buttonHandler.ActiveSelf: true }, IsProcessing: false }
                && !CommonUI.I.Shield.IsFilled,
            "the stars light up");
        journey.Play(journey.Hand.Strike(Key.Escape));
        game.Await<UITreasureBoxRewardDialog>("reward");
        game.Leave();
        game.Await<UICollectionDetailDialog>("page");
        game.Leave();
        game.Await<UICollection>("book");
        UICollectionListCell[] pages = [.. GameUI.I.Stacker.Owner.FindAll<UICollectionListCell>()];
        Assert.DoesNotContain(pages, static page => page.checkIcon.Active);
        journey.Tap(pages.First(page => page.idText.Text == $"{loaf.Number:D3}").Owner);
        game.Await<UICollectionDetailDialog>("page-again");
        game.Leave();
        game.Leave();
        journey.Until(static () => GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty, "the island");
        game.TakePicture("island-again");
    }
}

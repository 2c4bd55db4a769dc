using App;
using Mewkin2;
using Vorneth.CanvasUIExtension;
using Xunit;

namespace Journeys.Tests;

public sealed class FirstPlayTests
{
    [Fact]
    public void A_new_player_reaches_the_island_by_touches_alone()
    {
        using var game = new PlayedGame("first-play");
        var journey = game.Journey;
        LocalGame.AwaitStart(journey);
        game.TakePicture("title");
        game.Tap("Start", "terms");
        Agree(game, "Term");
        Agree(game, "Policy");
        game.Tap("Title_Dialog_Terms/Window/Ok", "name");
        journey.Type("Edit/Name", "きなこ");
        game.Tap("Title_Dialog_Name", "name-entered");
        journey.Until(static () => Engine.Input.Hand.Find("Title_Dialog_Name/Window/Ok").Get<Engine.UI.Button>()!.Interactable, "the name is accepted");
        game.Tap("Title_Dialog_Name/Window/Ok", "download");
        game.Tap("Title_Dialog_DownloadConfirm/Window/Ok", "downloading");
        journey.Until(static () => CommonUI.I.Stacker.Get<UIFirstDownload>() is { tapTransition.CurrentState: UITransitionState.Show }, "everything is downloaded");
        game.Tap("FirstDownload/Touch", "downloaded");
        journey.Until(static () => GameManager.IsValid && GameManager.I.IsGameStart, "the island");
        game.TakePicture("island");
        Assert.Equal("きなこ", ServerDataManager.I.User!.Name);
    }

    static void Agree(PlayedGame game, string document)
    {
        game.Tap(document, document.ToLowerInvariant());
        game.Journey.Until(static () => Engine.World.Current.Find<PageView>() is { loading.Active: false }, "the page is there");
        game.TakePicture("page");
        game.Tap("Dialog_L_Scroll_Webview/Window/Buttons/Yes", document.ToLowerInvariant() + "-agreed");
    }
}

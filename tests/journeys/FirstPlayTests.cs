using App;
using Engine.Input;
using Engine.UI;
using Mewkin2;
using Vorneth.CanvasUIExtension;
using Xunit;

namespace Journeys.Tests;

public sealed class FirstPlayTests
{
    const string Name = "きなこ";

    [Fact]
    public void A_new_player_reaches_the_island_by_touches_alone_and_comes_back_to_it()
    {
        using var game = new PlayedGame("first-play");
        AgreeToTerms(game);
        EnterName(game);
        ConfirmName(game);
        game.Tap("Title_Dialog_DownloadConfirm/Window/Ok", "download");
        Arrive(game);

        game.Restart();
        AwaitIsland(game, "island-after-restart");

        AppGameScene.ReturnTitle();
        game.Journey.Until(static () => CommonUI.IsValid && CommonUI.I.Stacker.Peek is UITitle { IsReady: true }, "the title");
        game.TakePicture("title-again");
        game.Tap("Start", "start");
        AwaitIsland(game, "island-again");
    }

    [Fact]
    public void A_server_that_ends_and_comes_back_costs_the_player_a_tap()
    {
        using var game = new PlayedGame("lost-server");
        AgreeToTerms(game);
        game.KillServer();
        EnterName(game);
        Retry(game, "name-lost");
        ConfirmName(game);
        game.KillServer();
        game.Tap("Title_Dialog_DownloadConfirm/Window/Ok", "download-begins");
        Retry(game, "download-lost");
        Arrive(game);

        game.KillServer();
        game.Restart();
        Retry(game, "start-lost");
        AwaitIsland(game, "island-after-restart");
    }

    static void AgreeToTerms(PlayedGame game)
    {
        LocalGame.AwaitStart(game.Journey);
        game.TakePicture("title");
        game.Tap("Start", "terms");
        foreach (var document in (string[])["Term", "Policy"])
        {
            game.Journey.Tap(document);
            game.ReadPage(document.ToLowerInvariant());
            game.Tap("Dialog_L_Scroll_Webview/Window/Buttons/Yes", document.ToLowerInvariant() + "-agreed");
        }
        game.Tap("Title_Dialog_Terms/Window/Ok", "name");
    }

    static void ConfirmName(PlayedGame game)
    {
        game.Journey.Until(static () => Hand.Find("Title_Dialog_Name/Window/Ok").Get<Button>()!.Interactable, "the name is accepted");
        game.TakePicture("name-entered");
        game.Tap("Title_Dialog_Name/Window/Ok", "name-chosen");
    }

    static void EnterName(PlayedGame game)
    {
        game.Journey.Type("Edit/Name", Name);
        game.Journey.Play(game.Journey.Hand.Strike(Key.Enter));
    }

    static void Arrive(PlayedGame game)
    {
        game.Journey.Until(static () => CommonUI.I.Stacker.Get<UIFirstDownload>() is { tapTransition.CurrentState: UITransitionState.Show }, "everything is downloaded");
        game.TakePicture("downloaded");
        game.Journey.Tap("FirstDownload/Touch");
        AwaitIsland(game, "island");
    }

    /// <summary>The player is told, and tries again once the server is back.</summary>
    static void Retry(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UIDialog, IsProcessing: false }, "the player hears of it");
        game.TakePicture(picture);
        game.StartServer();
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
    }

    static void AwaitIsland(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => GameManager.IsValid && GameManager.I is { IsGameStart: true, IsInGameScene: true }, "the island");
        game.Journey.Until(static () => !CommonUI.I.TransitionCloud.IsActive, "the clouds are gone");
        game.TakePicture(picture);
        Assert.Equal(Name, ServerDataManager.I.User!.Name);
    }
}

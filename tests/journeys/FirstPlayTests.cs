using Engine.Input;
using Mewkin2;
using Xunit;
using static Journeys.Tests.FirstPlay;

namespace Journeys.Tests;

public sealed class FirstPlayTests
{
    [Fact]
    public void A_new_player_reaches_the_island_by_touches_alone_and_comes_back_to_it()
    {
        using var game = new PlayedGame("first-play");
        FirstPlay.Play(game);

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
        game.Journey.Play(game.Journey.Hand.Strike(Key.Enter));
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

    [Fact]
    public void A_damaged_cache_is_fetched_anew()
    {
        using var game = new PlayedGame("damaged-cache");
        FirstPlay.Play(game);
        game.Restart(game.DamageCache);
        AwaitIsland(game, "island-after-restart");
    }
}

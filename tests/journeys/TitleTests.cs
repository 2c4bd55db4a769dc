using Engine.Input;

namespace Journeys.Tests;

public sealed class TitleTests
{
    [Fact]
    public void Whoever_declines_is_asked_again_at_the_next_tap()
    {
        using var game = new PlayedGame("title");
        App.LocalGame.AwaitStart(game.Journey);
        game.TakePicture("title");
        game.Tap("Account", "account");
        game.Journey.Type("AccountLoginMigrationNumber/Window/Number", "100000000000");
        game.Journey.Type("AccountLoginMigrationNumber/Window/Password", "nyanko-8");
        game.Tap("AccountLoginMigrationNumber/Window/Ok", "no-file");
        game.Journey.Until(static () => CommonUI.I.Stacker.Peek is UIDialog && !CommonUI.I.Stacker.IsProcessing, "the player is told");
        game.TakePicture("told");
        game.Journey.Tap("Dialog/Window/Buttons/Ok");
        game.Journey.Until(static () => CommonUI.I.Stacker.Peek is UIAccountLoginMigrationNumber
            && !CommonUI.I.Stacker.IsProcessing && !CommonUI.I.Shield.IsFilled, "the player may try again");
        game.Tap("AccountLoginMigrationNumber/Window/Close", "closed");
        game.Journey.Tap("Inquiry");
        game.ReadPage("help");
        game.Tap("Dialog_L_Scroll_Webview/Window/Buttons/Close", "closed");
        for (var i = 0; i < 2; i++)
        {
            game.Tap("Title/Start", "terms");
            game.Tap("Title_Dialog_Terms/Window/Close", "declined");
        }
        Assert.False(RegisterUtil.IsRegisterd());
        game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
        game.Journey.Until(static () => CommonUI.I.Stacker.Peek is UIDialog, "the game asks whether to end");
        game.TakePicture("quit");
    }

    [Fact]
    public void Whom_the_server_does_not_know_any_more_waits_at_the_title_and_may_begin_anew()
    {
        using var game = PlayedGame.OnIsland("refused");
        game.ForgetPlayers();
        Reports.Expect("status 401");
        game.Restart();
        Answer(game, "refused");
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UITitle { IsReady: true }, IsProcessing: false },
            "the title");
        game.TakePicture("title");
        game.Journey.Tap("Title/Start");
        Assert.True(RegisterUtil.IsRegisterd());
        Answer(game, "begin-anew");
        game.Journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UITitleTermDialog, IsProcessing: false }, "a new player's first step");
        FirstPlay.ReadTerms(game);
        game.Journey.Until(static () => TextEntry.Receiver is not null, "the name can be typed");
        // An input method has it in hand still; children press the button all the same.
        InputFeed.Composition(FirstPlay.Name, FirstPlay.Name.Length);
        FirstPlay.ConfirmName(game);
        FirstPlay.AwaitIsland(game, "new-island");
        Assert.False(TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.Fishing), "nobody has taught the new player yet");
    }

    [Fact]
    public void Who_cannot_land_waits_at_the_title_until_it_is_possible()
    {
        using var game = PlayedGame.OnIsland("no-landing");
        Reports.Expect("scn_ter_0999");
        game.Restart(() => game.Change(static player =>
        {
            player.Areas.Add(new UserArea { UserAreaId = "nowhere", AreaId = 999, Level = 1 });
            player.User.CurrentAreaId = 999;
        }));
        Answer(game, "nobody-lands");
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UITitle { IsReady: true }, IsProcessing: false },
            "the title");
        game.Restart(() => game.Change(static player =>
        {
            player.Areas.Remove(player.Areas.Find(999)!);
            player.User.CurrentAreaId = 101;
        }));
        FirstPlay.AwaitIsland(game, "landed");
    }

    /// <summary>They are taken one after the other, and the photographer goes with the island.</summary>
    [Fact]
    public void Whoever_returns_to_the_title_while_portraits_are_taken_leaves_no_error()
    {
        using var game = PlayedGame.OnIsland("portraits");
        var charas = ServiceLocator<ICharaManager>.Instance;
        var look = MewkinLook.Of(charas.GetAllPlayerMewkin()[0].Data)!;
        foreach (var skin in ServerDataManager.I.CharaSkin.GetAll())
            charas.IconCache.Get(look with { SkinId = skin.CharaSkinId }, static _ => { });
        AppGameScene.ReturnTitle();
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UITitle { IsReady: true }, IsProcessing: false },
            "the title");
    }

    [Fact]
    public void Whose_saves_cannot_be_used_for_a_moment_is_told_so_and_comes_back_to_the_same_island()
    {
        using var game = PlayedGame.OnIsland("blocked");
        var (folder, token) = (AppFolders.Data, RegisterUtil.GetRegisteredUserToken());
        Reports.Expect("/proc/nowhere");
        game.Restart(static () => AppFolders.Data = "/proc/nowhere");
        FirstPlay.AwaitQuestion(game, "blocked");
        AppFolders.Data = folder;
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
        game.Journey.Until(static () => App.LocalGame.IsOnIsland, "the island");
        Assert.Equal(token, RegisterUtil.GetRegisteredUserToken());
    }

    static void Answer(PlayedGame game, string picture)
    {
        FirstPlay.AwaitQuestion(game, picture);
        game.Journey.Tap("Dialog/Window/Buttons/Yes");
    }
}

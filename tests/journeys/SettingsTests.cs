using System.Numerics;
using App;
using Engine.Input;

namespace Journeys.Tests;

/// <summary>Behind the gear, and from one device to the next.</summary>
public sealed class SettingsTests
{
    const string Password = "nyanko-8";

    static void Open<T>(PlayedGame game, string by, string picture) where T : class
    {
        game.Journey.Tap(by);
        game.Await<T>(picture);
    }

    [Fact]
    public void What_is_set_holds_at_once_and_after_a_restart_and_the_island_moves_to_another_device()
    {
        string number;
        using (var game = PlayedGame.OnIsland("settings"))
        {
            UIOpen.OpenSetting();
            game.Await<UISettingTop>("settings");
            ChangeOptions(game);
            TutorialManager.I.ReadFeatureTutorial(FeatureTutorialType.Shipping);
            number = Pack(game);
            game.Restart();
            FirstPlay.AwaitIsland(game, "island-again");
            Assert.Equal((0f, QualityManager.Level.Middle, true),
                (
                    SoundManager.I.GetVolume(SoundManager.VolumeType.BGM), QualityManager.Mode,
                    SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite)));
        }
        using var other = new PlayedGame("moved");
        LocalGame.AwaitStart(other.Journey);
        Unpack(other, number);
        Assert.True(TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.Shipping), "Nobody is taught twice.");
        BringCopy(other);
    }

    /// <summary>The island comes here once more, as a file that was copied by hand.</summary>
    static void BringCopy(PlayedGame game)
    {
        UIOpen.OpenSetting();
        game.Await<UISettingTop>("settings");
        var number = long.Parse(Pack(game), System.Globalization.CultureInfo.InvariantCulture);
        PlayedGame.CopySuitcase(number, number - 1);
        AppGameScene.ReturnTitle();
        game.Journey.Until(
            static () => CommonUI.IsValid && CommonUI.I.Stacker is { Peek: UITitle { IsReady: true }, IsProcessing: false },
            "the title");
        game.TakePicture("title");
        Unpack(game, $"{number - 1}", static game =>
        {
            game.Journey.Tap("Dialog/Window/Buttons/Yes");
            FirstPlay.AwaitQuestion(game, "arrived-again");
        });
    }

    [Fact]
    public void The_player_changes_name_and_picture_on_a_card_that_tells_of_the_days_here()
    {
        using var game = PlayedGame.OnIsland("profile");
        var journey = game.Journey;
        var before = ServerDataManager.I.User!.ProfileIconId;
        UIOpen.OpenUserProfile();
        game.Await<UIUserProfile>("profile");
        Open<UIEditProfileIcon>(game, "UserProfile/Window/EditIcon", "pictures");
        var chosen = GameUI.I.Stacker.Owner.FindAll<UIEditProfileIconItem>().Last(static item => !item.unselectable.ActiveSelf);
        journey.Until(() => chosen.iconButton.Interactable, "the picture has arrived");
        journey.Tap(chosen.Owner);
        journey.Tap("Profile_IconSet_Dialog/Window/Ok");
        game.Await<UIUserProfile>("changed");
        Assert.NotEqual(before, ServerDataManager.I.User!.ProfileIconId);
    }

    [Fact]
    public void A_badge_leads_to_the_mayors_letter_and_goes_once_it_is_read()
    {
        using var game = PlayedGame.OnIsland("letters");
        var journey = game.Journey;
        journey.Tap("Menu/Open");
        journey.Until(static () => GameUI.I.Top.Menu.IsOpen && PlayedGame.IsAtRest, "the menu is open");
        Open<UISettingTop>(game, "MenuWindow/Panel/Tiles/settings", "settings");
        Open<UISettingInformation>(game, "SettingTop/Window/Information", "information");
        UISettingInformationCell[] Marked()
            => [.. GameUI.I.Stacker.Owner.FindAll<UISettingInformationCell>().Where(static row => row.badge is { Active: true })];
        journey.Tap(Marked().Single().Owner);
        game.ReadPage("letter");
        Assert.Equal(0, ServerDataManager.I.UserMessageSummary.UnreadCount);
        game.Leave();
        Assert.Empty(Marked());
        journey.Tap(GameUI.I.Stacker.Owner.FindAll<UISettingInformationCell>().Single(static row => row.buttonText.Text == "ライセンス").Owner);
        game.ReadPage("licences");
        game.Leave();
        game.Leave();
        game.Await<UISettingTop>("read");
        Assert.All(GameUI.I.Stacker.Get<UISettingTop>()!.buttonDatas, static entry => Assert.NotEqual(true, entry.Badge?.Active));

        // Whoever wants to answer is told who they are.
        Open<UISettingInquiryDialog>(game, "SettingTop/Window/Inquiry", "inquiry");
        Open<UIDialogAccountUserID>(game, "SettingInquiry/Window/Who", "who");
        Assert.EndsWith(
            ServerDataManager.I.UserSearchingIndex!.UserCode, GameUI.I.Stacker.Get<UIDialogAccountUserID>()!.userCodeText.Text,
            StringComparison.Ordinal);

        // As the help page does. The menu wants to come back first.
        UIOpen.GoTo(TransitionDestinationType.MissionList, null).Forget();
        game.Await<UIMissionTop>("wishes");
    }

    [Fact]
    public void Who_has_lost_the_way_to_move_stays_and_plays_on()
    {
        using var game = PlayedGame.OnIsland("stay");
        UIOpen.OpenSetting();
        game.Await<UISettingTop>("settings");
        Pack(game);
        try
        {
            game.Restart(PlayedGame.LoseSuitcases);
            game.Journey.Until(static () => CommonUI.IsValid
                && CommonUI.I.Stacker.Peek is UIDialog { m_YESButtonText.Text: "ひきつぎを やめる" }
                && !CommonUI.I.Stacker.IsProcessing, "the player is asked");
            game.TakePicture("asked");
            game.Journey.Tap("Dialog/Window/Buttons/Yes");
            FirstPlay.AwaitIsland(game, "island-again");
        }
        finally
        {
            PlayedGame.FindSuitcases();
        }
    }

    static void ChangeOptions(PlayedGame game)
    {
        var journey = game.Journey;
        Open<UISettingDetail>(game, "SettingTop/Window/Game", "game");
        journey.Play(journey.Hand.Drag(Hand.Find("Music/Way/Knob"), new Vector2(-Display.Width, 0), 6));
        Assert.Equal(0f, SoundManager.I.GetVolume(SoundManager.VolumeType.BGM));
        journey.Tap("Levels/Tab2");
        journey.Tap(GameUI.I.Stacker.Owner.FindAll<UISettingDetailCellEditMode>().Single().notificationOverWriteSwitch.Owner);
        game.TakePicture("game-changed");
        Assert.Equal(
            (QualityManager.Level.Middle, true),
            (QualityManager.Mode, SettingUtil.EditModeEnable(SettingUtil.EditModeType.OverWrite)));
        game.Leave();
    }

    /// <summary>The number under which the island waits.</summary>
    static string Pack(PlayedGame game)
    {
        var journey = game.Journey;
        Open<UIAccountRegister>(game, "SettingTop/Window/Account", "number");
        Open<UIAccountRegisterMigrationNumber>(game, "Migration/Create", "password");
        foreach (var field in (string[])["Window/Password", "Window/Again"])
            journey.Type(field, Password);
        journey.Tap("AccountRegisterMigrationNumber/Window/Ok");
        journey.Until(static () => CommonUI.I.Stacker.Peek is UIDialog && !CommonUI.I.Stacker.IsProcessing, "the number is there");
        journey.Tap("Dialog/Window/Buttons/Ok");
        game.Await<UIAccountRegister>("number-made");
        return SaveData.Load(UIAccountRegister.MigrationNumberKey);
    }

    static void Unpack(PlayedGame game, string number, Action<PlayedGame>? choose = null)
    {
        var journey = game.Journey;
        game.Tap("Title/Buttons/Account", "code");
        journey.Type("AccountLoginMigrationNumber/Window/Number", number);
        journey.Type("AccountLoginMigrationNumber/Window/Password", Password);
        game.Tap("AccountLoginMigrationNumber/Window/Ok", "arrived");
        choose?.Invoke(game);
        journey.Tap("Dialog/Window/Buttons/Ok");
        LocalGame.AwaitStart(journey);
        if (!LocalGame.IsOnIsland)
            game.Tap("Title/Start", "start");
        journey.Until(
            static () => GameManager.IsValid && GameManager.I.IsGameStart || CommonUI.I.Stacker.Peek is UITitleDownloadConfirmDialog,
            "the island, or what it needs first");
        if (CommonUI.I.Stacker.Peek is UITitleDownloadConfirmDialog)
            game.Tap("Title_Dialog_DownloadConfirm/Window/Ok", "download");
        FirstPlay.AwaitIsland(game, "island");
    }
}

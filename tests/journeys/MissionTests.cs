using Engine.Input;
using Engine.UI;

namespace Journeys.Tests;

/// <summary>The player's wishes, from the island to a place where one can be done, and the thanks for it.</summary>
public sealed class MissionTests
{
    const int RoundBread = 100101;

    [Fact]
    public void A_hint_leads_to_its_place_and_a_reward_is_taken()
    {
        using var game = PlayedGame.OnIsland("missions");
        var journey = game.Journey;
        MainScreenTests.Swipe(game);
        // Only the least of the wishes hasn't been read yet.
        var wishes = ServerDataManager.I.UserMission.GetAll().Where(
            static mission => mission is { Category: MissionCategory.Fixed, IsHere: true, Status: UserMissionStatus.InProgress })
            .OrderByDescending(static mission => mission.DisplayPriority).ToArray();
        foreach (var wish in wishes)
            wish.New = wish == wishes[^1];
        OpenList(game);
        game.TakePicture("list");
        var rows = Rows;
        foreach (var tab in (int[])[1, 0])
        {
            Tap(game, GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.tabButtons[tab]);
            journey.Until(static () => PlayedGame.IsAtRest, "the other tab is there");
        }
        Assert.False(ServerDataManager.I.UserMission.Get(wishes[^1].UserMissionId)!.New);
        Assert.Equal(rows, Rows);

        Tap(game, FindRow("1").hintButton!);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIDialogMissionHint, IsProcessing: false }, "the hint is open");
        game.TakePicture("hint");
        // A new level waits for the island, which the player only passes on the way.
        PlayedGame.Rise();
        journey.Tap("Window/Hint/Way/Go");
        journey.Until(
            static () => GameUI.I.Stacker.Peek is UIAssign { SelectedRecipeId: RoundBread } && !CommonUI.I.Shield.IsFilled,
            "the hint led to the bakery, and to the bread that is wished for");
        game.TakePicture("bakery");
        Assert.Equal(1, GameUI.I.Stacker.Count);
        journey.Play(journey.Hand.Strike(Key.Escape));
        game.SeeNewLevel();
        journey.Until(IsIslandFree, "the island is back");

        const string firstLoaf = "42";
        int coins = ServerDataManager.I.User!.Coin;
        OpenList(game);
        Tap(game, FindRow(firstLoaf).achievedButton);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIMissionRewardDialog, IsProcessing: false }, "the reward is shown");
        game.TakePicture("reward");
        journey.Tap("Window/Ok");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the list is back");
        game.TakePicture("list-after");
        Assert.Equal(UserMissionStatus.Received, ServerDataManager.I.UserMission.Get(firstLoaf)!.Status);
        Assert.True(ServerDataManager.I.User!.Coin > coins);
        Assert.True(IsBoardCalling);
        TakeAll(game);
        Tap(game, GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.tabButtons[1]);
        // Each day has other wishes; one of them may be fulfilled by now.
        if (ServerDataManager.I.UserMission.Find(
            static mission => mission is { Category: MissionCategory.Daily, Status: UserMissionStatus.Achieved }) is not null)
            TakeAll(game);
        Assert.False(IsBoardCalling);
        journey.Tap("Header/Back");
        journey.Until(
            static () => GameManager.I.IsInGameScene && GameUI.I.Stacker is { Peek: UIIslandMenuDialog, IsProcessing: false },
            "the island's menu is there again");

        JourneyTime.Shared.SleepADay();
        OpenListFromMenu(game);
        Tap(game, GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.tabButtons[1]);
        game.TakePicture("tomorrow");
        Assert.False(GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.IsEmpty);
        journey.Tap("Header/Back");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIIslandMenuDialog, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the island's menu is there once more");
        journey.Play(journey.Hand.Strike(Key.Escape));
        game.Await<UILoginBonus>("stamp");
        Assert.NotEmpty(ServerDataManager.I.UserConversation.GetAll());
        Assert.DoesNotContain(
            ServerDataManager.I.UserMission.GetAll(),
            static mission => mission.EndAt != default && mission.EndAt < ServerDataManager.I.Time.Now);
    }

    [Fact]
    public void The_mayor_tells_what_the_next_island_needs_and_the_way_back_ends_on_the_island()
    {
        using var game = PlayedGame.OnIsland("mayor");
        var journey = game.Journey;
        game.GrowUp(9, static _ => []);
        var wish = ServerDataManager.I.UserMission.Find(static mission => mission.Category == MissionCategory.Objective)!;
        foreach (var read in (Action[])[() => journey.Tap("MissionOpen/Buttons/Ok"), () => journey.Play(journey.Hand.Strike(Key.Escape))])
        {
            GameUI.I.PopupController.Regist(
                PopupController.PopupLayoutType.MissionOpenBig, new UIPopupMissionModeless.Param(wish, isClearCast: false));
            journey.Until(
                static () => GameUI.I.PopupController.missionOpenBig!.Get<CanvasGroup>()!.Interactable,
                "the news can be answered");
            read();
            journey.Until(static () => !GameUI.I.PopupController.missionOpenBig!.Owner.Active, "the news is read");
        }
        // After a chat he still follows what the player does in his list.
        MissionController.StandMewkinForRepairMission!.StartTalkField(default);
        MissionController.StandMewkinForRepairMission.EndTalkField(moveCameraEnd: false);
        Ask("news");
        Assert.True(World.Current.Find<UIMissionNewIcon>() is { Owner.Active: true });
        Leave();
        game.TakePicture("island");
        Ask("known");
        Assert.False(World.Current.Find<UIMissionNewIcon>() is { Owner.Active: true });
        // The list hides what others say.
        MissionController.StandMewkinAI!.Tap();
        journey.Until(
            static () => World.Current.FindAll<UITextBalloon>().Exists(
                static words => words is { IsVisible: true, Alpha: > 0.5f } && words.Target == MissionController.StandMewkinForRepairMission),
            "the mayor's words are seen");
        game.TakePicture("words");
        Leave();
        // The list doesn't wait for a picture that never comes.
        ServiceLocator<IContentLoader>.Bind(new WithoutNextIsland(ServiceLocator<IContentLoader>.Instance));
        OpenMenu(game);
        journey.Tap("Panel/make");
        Listen("from-menu");
        // Whoever follows a hint doesn't wait for the camera.
        ((UIRepairMissionTop)GameUI.I.Stacker.Peek!).EscapeAwait(static () => CameraManager.I.Control.TweenSkip()).Forget();
        journey.Until(IsIslandFree, "the island is back at once");
        Assert.Equal(0f, CameraManager.I.GamePostEffect!.MissionSceneWeight);

        void Ask(string picture)
        {
            game.Tap(
                MissionController.StandMewkinForRepairMission!.CachedTransform, $"{picture}-mayor",
                static () => GameUI.I.Stacker.Peek is UIRepairMissionTop, "the mayor listens");
            Listen(picture);
        }

        void Leave()
        {
            journey.Play(journey.Hand.Strike(Key.Escape));
            journey.Until(IsIslandFree, "the island is back");
        }

        void Listen(string picture)
        {
            journey.Until(static () => GameUI.I.Stacker is { Peek: UIRepairMissionTop, IsProcessing: false }
                && !CommonUI.I.Shield.IsFilled && CameraManager.I.Control.CurrentTween is null, "the mayor's list is open");
            game.TakePicture(picture);
        }
    }

    sealed class WithoutNextIsland(IContentLoader all) : IContentLoader
    {
        static readonly string Picture = string.Format(UIRepairMissionList.MissionCompleteIllustFormat, 101);

        public IFuture<T> LoadAsync<T>(string path) where T : Asset => path == Picture ? new Future<T>() : all.LoadAsync<T>(path);
    }

    [Fact]
    public void Whoever_leaves_while_experience_is_on_its_way_finds_the_main_screen_whole()
    {
        using var stage = new ShowStage();
        stage.Open("hud");
        GameUI.I.Top.ChangeVisible(TransitionAnchor.None);
        GameUI.I.Stacker.Push<UIMissionRewardDialog>(
            UIMissionRewardDialog.AssetPath, UIMissionRewardDialog.Param.Create(new Reward(ItemCategory.UserExp, 0, 5)));
        Play(static () => GameUI.I.Stacker is { Peek: UIMissionRewardDialog, IsProcessing: false });
        GameUI.I.Stacker.Get<UIMissionRewardDialog>()!.OnClickOK();
        Play(static () => GameUI.I.Stacker is { Count: 0, IsProcessing: false });
        Assert.True(GameUI.I.Top.IsVisible(TransitionAnchor.Exp));
        GameUI.I.Top.ChangeVisible(TransitionAnchor.All);
        var frames = 0;
        Play(() => GameUI.I.Top.UIExp.EnableUpdate && frames++ > 30);
        Assert.True(GameUI.I.Top.IsVisible(TransitionAnchor.All));
    }

    [Fact]
    public void In_a_list_that_was_open_overnight_the_new_day_s_track_begins_at_its_start()
    {
        using var stage = new ShowStage();
        stage.Open("missions");
        Play(static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false });
        var list = GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList;
        var (track, day) = (list.dailyComplete, ServerDataManager.I.UserDailyMissionSummary!);
        day.ReceivedCount = day.CompleteCount;
        list.ChangeTab(UIMissionList.GroupType.Daily);
        Play(() => track.stamp.Active && StonesPassed() == track.dots.Length);

        ServerDataManager.I.UserDailyMissionSummary = new UserDailyMissionSummary
        {
            Status = UserMissionStatus.InProgress, EndAt = day.EndAt.AddDays(1), CompleteCount = day.CompleteCount,
        };
        Play(() => !track.stamp.Active);
        Assert.Equal(("0", 1), (track.progressCountText.Text, StonesPassed()));

        int StonesPassed() => track.dots.Count(static stone => stone.dotImage.Sprite == stone.clearDot);
    }

    static void Play(Func<bool> isDone)
    {
        for (var patience = 300; !isDone(); patience--)
        {
            Assert.True(patience > 0);
            ShowStage.Step();
        }
    }

    /// <summary>From afar the player sees that it has something for them.</summary>
    static bool IsBoardCalling => World.Current.Find<UIMissionCompleteIconForObject>() is { IsClosing: false };

    static void TakeAll(PlayedGame game)
    {
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the wishes are listed");
        game.Journey.Tap("ReceiveAll");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMissionRewardMultiDialog or UIMissionRewardDialog, IsProcessing: false },
            "the rewards are shown");
        game.TakePicture("rewards");
        game.Journey.Tap("Window/Ok");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the list is back");
    }

    static bool IsIslandFree() => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled
        && GameUI.I.Top.IsVisible(TransitionAnchor.All) && !GameUI.I.Top.IsChangingVisible;

    static void OpenMenu(PlayedGame game)
    {
        game.Journey.Tap("Left/Island");
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIIslandMenuDialog, IsProcessing: false }, "the island's menu is open");
    }

    static void OpenList(PlayedGame game)
    {
        OpenMenu(game);
        OpenListFromMenu(game);
    }

    static void OpenListFromMenu(PlayedGame game)
    {
        game.Journey.Tap("Panel/wish");
        game.Journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the wishes are listed");
    }

    static void Tap(PlayedGame game, Component button) => game.Journey.Tap(button.Owner);

    /// <summary>What the player reads from top to bottom.</summary>
    static string[] Rows => [.. GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.Owner
        .FindAll<UIMissionListItem>().Where(static row => row.MissionParam is not null)
        .OrderByDescending(static row => row.Transform.Position.Y).Select(static row => row.MissionParam!.Mission.UserMissionId)];

    static UIMissionListItem FindRow(string missionId)
        => GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.Owner
            .FindAll<UIMissionListItem>().First(row => row.MissionParam?.Mission.UserMissionId == missionId);
}

using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Xunit;

namespace Journeys.Tests;

/// <summary>The player's wishes, from the island to a place where one can be done, and the thanks for it.</summary>
public sealed class MissionTests
{
    [Fact]
    public void A_hint_leads_to_its_place_and_a_reward_is_taken()
    {
        using var game = PlayedGame.OnIsland("missions");
        var journey = game.Journey;
        MainScreenTests.Swipe(game);
        OpenList(game);
        game.TakePicture("list");

        Tap(game, FindRow("1").hintButton!);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIDialogMissionHint, IsProcessing: false }, "the hint is open");
        game.TakePicture("hint");
        journey.Tap("Window/Hint/Way/Go");
        journey.Until(static () => GameManager.GetScene<FacilityViewScene>() is not null && !CommonUI.I.Shield.IsFilled, "the hint led to the bakery");
        game.TakePicture("bakery");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(IsIslandFree, "the island is back");

        const string firstLoaf = "42";
        int coins = ServerDataManager.I.User!.Coin;
        OpenList(game);
        Tap(game, FindRow(firstLoaf).achievedButton);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIMissionRewardDialog, IsProcessing: false }, "the reward is shown");
        game.TakePicture("reward");
        journey.Tap("Window/Ok");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled, "the list is back");
        game.TakePicture("list-after");
        Assert.Equal(UserMissionStatus.Received, ServerDataManager.I.UserMission.Get(firstLoaf)!.Status);
        Assert.True(ServerDataManager.I.User!.Coin > coins);
        journey.Tap("Header/Back");
        journey.Until(static () => GameManager.I.IsInGameScene && GameUI.I.Stacker is { Peek: UIIslandMenuDialog, IsProcessing: false }, "the island's menu is there again");
    }

    [Fact]
    public void The_mayor_tells_what_the_next_island_needs_and_the_way_back_ends_on_the_island()
    {
        using var game = PlayedGame.OnIsland("mayor");
        var journey = game.Journey;
        UIOpen.OpenObjectiveMission();
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIRepairMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled && CameraManager.I.Control.CurrentTween is null, "the mayor's list is open");
        game.TakePicture("list");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(IsIslandFree, "the island is back");
        game.TakePicture("island");
    }

    static bool IsIslandFree() => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && GameUI.I.Top.IsVisible(TransitionAnchor.All) && !GameUI.I.Top.IsChangingVisible;

    static void OpenList(PlayedGame game)
    {
        game.Journey.Tap("Left/Island");
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIIslandMenuDialog, IsProcessing: false }, "the island's menu is open");
        game.Journey.Tap("Panel/wish");
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled, "the wishes are listed");
    }

    static void Tap(PlayedGame game, Component button) => game.Journey.Play(game.Journey.Hand.Tap(button.Owner));

    static UIMissionListItem FindRow(string missionId)
        => GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.Owner.FindAll<UIMissionListItem>().First(row => row.MissionParam?.Mission.UserMissionId == missionId);
}

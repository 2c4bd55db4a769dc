/*
 * Covers missions and puzzle results: the arithmetic on step counts, the change a client may make
 * to a mission by itself, the filtering of received rewards, the merging of waiting news, and the
 * reshaping of puzzle answers. Most tests call a plain data object directly. The reward test
 * instead sends a request through a bound Giver, whose ready-made answer passes through
 * MissionController to the callback.
 */
using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests;

public class MissionTests
{
    /// <summary>
    /// The steps need 3, 2 and 5, which add up to 3, 5 and 10. A count belongs to the first step
    /// whose sum it does not exceed: 5 is still in step 1, 6 is in step 2, and 11 stays at the last
    /// index, 2.
    /// </summary>
    [Theory]
    [InlineData(4, 1)]
    [InlineData(5, 1)]
    [InlineData(6, 2)]
    [InlineData(11, 2)]
    [InlineData(0, 0)]
    public void The_step_of_a_count(int progress, int step)
    {
        var group = new UserObjectiveMissionGroup
        {
            Steps = [.. new[] { 3, 2, 5 }.Select(count => new ObjectiveMissionStep { ClearCount = count })],
        };

        Assert.Equal(step, group.GetStepIndex(progress));
        Assert.Equal(10, group.CompleteCount);
        // Without steps there is no valid index, so the answer is -1 whatever the count.
        Assert.Equal(-1, new UserObjectiveMissionGroup().GetStepIndex(progress));
    }

    [Theory]
    [InlineData(UserMissionStatus.InProgress, UserMissionStatus.Achieved, 5)]
    [InlineData(UserMissionStatus.Received, UserMissionStatus.Received, 2)]
    public void The_client_achieves_only_running_missions(UserMissionStatus before, UserMissionStatus after, int count)
    {
        var data = new PlayerData().Data;
        var mission = new UserMission { UserMissionId = "fish", Status = before, Count = 2, ClearCount = 5 };
        mission.ClearCast();

        Assert.Equal((after, count), (mission.Status, mission.Count));
        // The mission was never saved here, so finding it in the store means that ClearCast put it
        // there, which happens only along with a change of status. The count then jumps from 2 to
        // the required 5.
        Assert.Equal(before != after, data.UserMission.ContainsKey("fish"));
    }

    /// <summary>A new house brings all missions with the answer.</summary>
    [Fact]
    public async Task Only_those_count_as_received_whose_rewards_were_given_just_now()
    {
        _ = new PlayerData();
        ServiceLocator<INetworkManager>.Bind(new Giver());
        UserMission[] shown = [];
        // The array stays empty unless the callback runs, so a callback that is never called fails
        // the assertion too.
        await new MissionController().RequestMissionAllAchieveApi(MissionCategory.Daily, (received, _) => shown = received);
        Assert.Equal(["today"], shown.Select(static mission => mission.UserMissionId));
    }

    sealed class Giver : QuietNetwork
    {
        public override IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
        {
            var answer = new Future<TResponse>();
            // The detour through object is needed because the compiler knows no conversion to
            // TResponse. A request that expects another response type would fail here with an
            // InvalidCastException.
            answer.Success((TResponse)(object)new MissionReceiveRewardListResponse
            {
                // Both missions below are marked as received, so this list of ids is the one thing
                // that tells today's mission from the old one.
                MissionGroupProgress = new MissionGroupProgress { ReceivedMissionIds = ["today"] },
                UserStorage = new UserStorage
                {
                    UserMission =
                    [
                        new UserMission { UserMissionId = "long ago", Status = UserMissionStatus.Received },
                        new UserMission { UserMissionId = "today", Status = UserMissionStatus.Received },
                    ],
                },
            });
            return answer;
        }
    }

    [Fact]
    public void News_that_waits_tells_how_far_a_mission_is_by_now()
    {
        var missions = new MissionController();
        // The second entry for "loaves" replaces the count 3 with 5 and keeps its place ahead of
        // "wishes".
        foreach (var (id, count) in new[] { ("loaves", 3), ("wishes", 1), ("loaves", 5) })
            missions.UpdateUserMissionPopup(
                new UserMissionPopup { UserMissionProgressList = [new() { UserMissionId = id, Count = count }] });

        Assert.Equal(
            [("loaves", 5), ("wishes", 1)],
            missions.UserMissionPopup!.UserMissionProgressList!.Select(static progress => (progress.UserMissionId, progress.Count)));
    }

    [Fact]
    public void Rewards_of_a_puzzle_show_each_thing_once()
    {
        static PuzzlePieceReward Piece(int item, int amount) => new() { Reward = new Reward(ItemCategory.Item, item, amount) };
        var result = new PuzzleFinishResponse
        {
            PieceReward = [Piece(1, 3), Piece(1, 2)],
            ScoreRewards = [new Reward(ItemCategory.Item, 2, 4)],
            ErasingAllReward = new Reward(ItemCategory.Coin, 0, 10),
            LevelBonusCoin = 25,
        };

        // The pieces add up to 3 + 2 = 5. The score reward is listed with amount 0, and the coins
        // hold just the level bonus of 25; the full list below has 4 and 25 + 10 = 35.
        Assert.Equal([(1, 5), (2, 0), (0, 25)], result.GetPieceRewards().Select(reward => (reward.Id, reward.Amount)));
        Assert.Equal([(2, 4), (0, 35), (1, 5)], result.GetAllRewards().Select(reward => (reward.Id, reward.Amount)));
        // The response must keep its own amounts: sums written into its rewards would be counted
        // again by the next call.
        Assert.Equal([3, 2, 4, 10], [
            .. result.PieceReward.Select(piece => piece.Reward.Amount), result.ScoreRewards[0].Amount,
            result.ErasingAllReward.Amount,
        ]);
    }

    [Fact]
    public void A_flat_map_becomes_a_board()
    {
        var start = new PuzzleStartResponse { PuzzleBoard = new PuzzleBoard { ColumnNum = 2, RowNum = 3 } };
        // The map runs column by column, so with 3 rows index i lies at x = i / 3 and y = i % 3.
        // Index 5 holds 9 and lands at (1, 2), and cells with -1 give no piece.
        start.SetupBoardData([5, -1, 7, -1, -1, 9]);

        Assert.Equal(
            [(0, 0, 5), (0, 2, 7), (1, 2, 9)],
            start.PuzzleBoard.PiecePositions.Select(piece => (piece.XPos, piece.YPos, piece.PieceId)));
    }
}

namespace Server;

/// <summary>The wishes of the island: what the player does counts for them, and each gives its reward once.</summary>
public sealed class Missions(Player player)
{
    readonly Dictionary<string, int> counted = [];
    readonly List<string> unlocked = [];
    readonly List<string> achieved = [];

    GameTables Tables => player.Tables;

    /// <summary>What this request changed.</summary>
    public UserMissionPopup? News => counted.Count + unlocked.Count == 0 ? null : new UserMissionPopup
    {
        UserMissionProgressList = [.. counted.Select(entry => new UserMissionProgress { UserMissionId = entry.Key, Count = entry.Value })],
        UnlockedUserMissionIds = [.. unlocked],
        AchievedUserMissionIds = [.. achieved],
    };

    public void Count(MissionGoal goal, int target, int amount = 1) => Update(goal, target, state => state.Count + amount);

    /// <summary>For goals that are a height and not a number of times.</summary>
    public void Reach(MissionGoal goal, int target, int height)
    {
        Update(goal, target, _ => height);
        Unlock();
    }

    void Update(MissionGoal goal, int target, Func<MissionState, int> count)
    {
        foreach (var state in player.Missions)
        {
            var mission = Tables.Mission(state.MissionId);
            if (state.Status != UserMissionStatus.InProgress || mission.Goal != goal || mission.Target != 0 && mission.Target != target)
                continue;
            state.Count = Math.Min(count(state), mission.Count);
            counted[$"{state.MissionId}"] = state.Count;
            if (state.Count < mission.Count)
                continue;
            state.Status = UserMissionStatus.Achieved;
            achieved.Add($"{state.MissionId}");
        }
    }

    /// <summary>Missions appear with the player's level, and some follow another.</summary>
    public void Unlock()
    {
        foreach (var mission in Tables.Missions)
        {
            if (player.Missions.Find(mission.MissionId) != null || player.Areas.Find(mission.AreaId) is not { } area || area.Level < mission.OpenLevel
                || mission.After != 0 && player.Missions.Find(mission.After)?.Status != UserMissionStatus.Received)
                continue;
            var state = new MissionState { MissionId = mission.MissionId, EndAt = mission.Category == MissionCategory.Daily ? player.Clock.Tomorrow : default };
            player.Missions.Add(state);
            unlocked.Add($"{mission.MissionId}");
            if (mission.Goal == MissionGoal.Level)
                Update(MissionGoal.Level, 0, _ => area.Level);
        }
    }

    public void StartDay()
    {
        foreach (var state in player.Missions)
            if (state.EndAt != default && player.Clock.HasPassed(state.EndAt))
                (state.Count, state.Status, state.New, state.EndAt) = (0, UserMissionStatus.InProgress, true, player.Clock.Tomorrow);
    }

    public MissionGroupProgress Receive(string? missionId)
    {
        var state = player.Missions.Get(missionId);
        return Receive(Tables.Mission(state.MissionId).Category, [state]);
    }

    public MissionGroupProgress ReceiveAll(MissionCategory category, int areaId) => Receive(category, [.. player.Missions.Where(state =>
        state.Status == UserMissionStatus.Achieved && Tables.Mission(state.MissionId) is var mission && mission.Category == category && mission.AreaId == areaId)]);

    MissionGroupProgress Receive(MissionCategory category, MissionState[] states)
    {
        int before = ReceivedOf(category);
        foreach (var state in states)
        {
            if (state.Status != UserMissionStatus.Achieved)
                throw Refusal.NotPossible();
            state.Status = UserMissionStatus.Received;
            state.ReceivedAt = player.Clock.Now;
            var mission = Tables.Mission(state.MissionId);
            new Belongings(player, mission.AreaId).Give(mission.Rewards);
            Count(MissionGoal.Mission, (int)mission.Category);
        }
        Unlock();
        return new MissionGroupProgress { BeforeReceivedCount = before, AfterReceivedCount = ReceivedOf(category) };
    }

    int ReceivedOf(MissionCategory category)
        => player.Missions.Count(state => state.Status == UserMissionStatus.Received && Tables.Mission(state.MissionId).Category == category);

    /// <summary>Hands over what the mission asks for.</summary>
    public void Deliver(string? missionId)
    {
        var state = player.Missions.Get(missionId);
        var mission = Tables.Mission(state.MissionId);
        if (state.Status != UserMissionStatus.InProgress || mission.Goal != MissionGoal.Deliver)
            throw Refusal.NotPossible();
        new Belongings(player, mission.AreaId).Pay([new ItemAmount { ItemId = mission.Target, Amount = mission.Count }], 0);
        Count(MissionGoal.Deliver, mission.Target, mission.Count);
    }

    /// <summary>All missions begin when they appear, so taking one on only makes sure that it is there.</summary>
    public void Order(string? missionId)
    {
        if (player.Missions.Get(missionId).Status != UserMissionStatus.InProgress)
            throw Refusal.NotPossible();
    }

    public void ReadNew(MissionCategory category, int areaId)
    {
        foreach (var state in player.Missions)
            if (Tables.Mission(state.MissionId) is var mission && mission.Category == category && (mission.AreaId == areaId || category == MissionCategory.Daily))
                state.New = false;
    }

    public UserStorage All() => new() { UserMission = [.. player.Missions.Select(Describe)], UserDailyMissionSummary = Today() };

    public UserMission Describe(MissionState state)
    {
        var mission = Tables.Mission(state.MissionId);
        return new UserMission
        {
            UserMissionId = $"{state.MissionId}", Status = state.Status, Name = mission.Name, Category = mission.Category, DisplayType = MissionDisplayType.Normal,
            DisplayPriority = mission.MissionId, Rewards = mission.Rewards, EndAt = state.EndAt, ReceivedAt = state.ReceivedAt, Count = state.Count,
            ClearCount = mission.Count, New = state.New, AreaId = mission.AreaId,
            Hint = new Hint { Message = mission.Hint, TransitionSetting = new TransitionSetting { Type = mission.Way, Parameter = mission.WayTo } },
        };
    }

    public UserDailyMissionSummary Today()
    {
        var states = player.Missions.Where(state => Tables.Mission(state.MissionId).Category == MissionCategory.Daily).ToArray();
        int received = states.Count(state => state.Status == UserMissionStatus.Received);
        return new UserDailyMissionSummary
        {
            Status = received == states.Length ? UserMissionStatus.Received : UserMissionStatus.InProgress, Rewards = [],
            EndAt = states.Select(state => state.EndAt).FirstOrDefault(), ReceivedCount = received, CompleteCount = states.Length,
        };
    }

    public AreaMissionSummary SummaryOf(int areaId)
    {
        var missions = Array.FindAll(Tables.Missions, mission => mission.AreaId == areaId && mission.Category != MissionCategory.Daily);
        return new AreaMissionSummary
        {
            AreaId = areaId, MissionTotalCount = missions.Length,
            MissionClearCount = missions.Count(mission => player.Missions.Find(mission.MissionId)?.Status == UserMissionStatus.Received),
        };
    }
}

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

    /// <summary>The player has risen in one area.</summary>
    public void Rise(int areaId, int level)
    {
        Update(MissionGoal.Level, 0, _ => level, areaId);
        Unlock();
    }

    /// <param name="goal">What the player has done.</param>
    /// <param name="target">To what or whom.</param>
    /// <param name="count">How far it is now.</param>
    /// <param name="areaId">The area that alone is concerned; 0 for all.</param>
    void Update(MissionGoal goal, int target, Func<MissionState, int> count, int areaId = 0)
    {
        foreach (var state in player.Missions)
        {
            var mission = Tables.Mission(state.MissionId);
            if (state.Status != UserMissionStatus.InProgress || mission.Goal != goal
                || mission.Target != 0 && mission.Target != target || areaId != 0 && !IsOf(mission, areaId))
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
            if (mission is { Category: not MissionCategory.Daily, Feast: 0 } && player.Missions.Find(mission.MissionId) is null
                && IsOpen(mission)
                && (mission.After == 0 || player.Missions.Find(mission.After)?.Status == UserMissionStatus.Received))
                Begin(mission, default);
    }

    bool IsOpen(Mission mission) => player.Areas.Find(mission.AreaId) is { } area && area.Level >= mission.OpenLevel;

    void Begin(Mission mission, DateTime endAt)
    {
        var status = mission.IsTold ? UserMissionStatus.NotInProgress : UserMissionStatus.InProgress;
        player.Missions.Add(new MissionState { MissionId = mission.MissionId, EndAt = endAt, Status = status });
        unlocked.Add($"{mission.MissionId}");
        CountEarlier(mission);
    }

    /// <summary>Somebody may have been quicker than the wish, and few houses can be built or mended twice.</summary>
    void CountEarlier(Mission mission)
    {
        if (mission.Goal == MissionGoal.Level)
            Update(MissionGoal.Level, 0, _ => player.Area(mission.AreaId).Level, mission.AreaId);
        if (mission.Goal == MissionGoal.Build)
            CountBuilt(mission.Target);
        if (mission.Goal == MissionGoal.LevelUp)
            CountRaised();
        if (mission.Goal == MissionGoal.Meet)
            CountFriends();
        if (mission.Goal == MissionGoal.Repair && player.Repairs.Find(mission.Target) is { Status: FixedAreaFacilityStatus.Repaired })
            Update(MissionGoal.Repair, mission.Target, static _ => 1);
    }

    /// <summary>As many as stand: one that was put away and is set up again is no other.</summary>
    public void CountBuilt(int facilityId)
    {
        if (player.Possessions.Find(facilityId) is { BuildCount: > 0 and var built })
            Update(MissionGoal.Build, facilityId, state => Math.Max(state.Count, built));
    }

    /// <summary>Houses grow only so often: how far they have grown before counts too.</summary>
    void CountRaised() => Update(
        MissionGoal.LevelUp, 0,
        state => Math.Max(state.Count, player.Facilities.Sum(static house => Math.Max(0, house.Level - 1))));

    /// <summary>
    /// There is one of each friend: whoever came before anybody wished for it
    /// counts, but for those whom earlier wishes have had.
    /// </summary>
    void CountFriends()
    {
        var met = player.Mewkins.Count + player.Diary.Parted
            - Tables.Gifts.Count(static gift => gift is { AreaId: Arrival.FirstArea, Level: 0, Type: ItemCategory.Chara });
        Update(MissionGoal.Meet, 0, state => Math.Max(state.Count, met - WantedBefore(Tables.Mission(state.MissionId))));
    }

    int WantedBefore(Mission mission)
    {
        if (mission.After == 0)
            return 0;
        var earlier = Tables.Mission(mission.After);
        return earlier.Count + WantedBefore(earlier);
    }

    /// <summary>Every place of the day gets one of its missions.</summary>
    public void StartDay()
    {
        var yesterday = Daily();
        ThankForPast();
        CountRaised();
        CountFriends();
        foreach (var place in Tables.Missions.Where(mission => mission.Category == MissionCategory.Daily && IsOpen(mission))
            .GroupBy(static mission => mission.DailyPlace))
            if (Daily() is var today && !Array.Exists(today, mission => mission.DailyPlace == place.Key))
                Begin(ChooseForToday([.. place], yesterday, today), player.Clock.Tomorrow);
        ContinueFeast();
    }

    Mission[] Daily() => [.. player.Missions.Select(state => Tables.Mission(state.MissionId))
        .Where(static mission => mission.Category == MissionCategory.Daily)];

    /// <summary>They take turns. Each place passes one over after some rounds of its own, so that the same few hardly meet again.</summary>
    Mission ChooseForToday(Mission[] place, Mission[] yesterday, Mission[] today)
    {
        const int Round = 4;
        var day = player.Clock.Today.DayNumber;
        var turn = (day + day / (Round * place[0].DailyPlace)) % place.Length;
        Mission[] inTurn = [.. place[turn..], .. place[..turn]];
        return Array.Find(
            inTurn,
            mission => !yesterday.Contains(mission) && !Array.Exists(today, other => IsAlike(mission, other)) && CanBeDone(mission))
            ?? inTurn[0];
    }

    /// <summary>Whoever makes 25 things has made 15 on the way.</summary>
    static bool IsAlike(Mission one, Mission other) => one.Goal == other.Goal && one.Target == other.Target;

    /// <summary>On a lawn without gaps, nothing grows and nothing lands.</summary>
    bool CanBeDone(Mission mission) => mission.Goal is not (MissionGoal.Clear or MissionGoal.Tap)
        || player.Areas.Any(area => new Places(player).HasWildCorner(area.AreaId));

    /// <summary>
    /// Whoever has fulfilled wishes and gone to bed finds the thanks in the letter box, with the
    /// one for all wishes of a day. What was learnt doesn't fit in.
    /// </summary>
    void ThankForPast()
    {
        MissionState[] past = [.. player.Missions.Where(state => state.EndAt != default && !IsOfNow(state))];
        var isDayComplete = Today().IsComplete;
        // One thank may fulfil the wish for several.
        while (Array.Find(past, static state => state.Status == UserMissionStatus.Achieved) is { } state)
        {
            Close(state);
            Send(
                Tables.Mission(state.MissionId).Rewards,
                Tables.Mission(state.MissionId).Feast == 0 ? "きのうの おねがいの おれいです。" : "おまつりの おれいです。\nかたづけは、もう すみました。");
        }
        if (!isDayComplete && Today() is { IsComplete: true, Rewards: { } bonus })
            Send(bonus, "きのうの おねがいを ぜんぶ かなえた おれいです。");
        foreach (var state in past)
        {
            player.Missions.Remove(state);
            player.PastWishes.GetOrAdd(new PastWish { State = state }).State = state;
            counted.Remove($"{state.MissionId}");
            achieved.Remove($"{state.MissionId}");
        }
        if (past.Length > 0)
            Remember();

        void Send(Reward[] rewards, string words)
            => new PresentBox(player).Send([.. rewards.Where(static reward => reward.Type != ItemCategory.UserExp)], words);
    }

    bool IsOfNow(MissionState state) => state.EndAt == (Tables.Mission(state.MissionId).Feast == 0
        ? player.Clock.Tomorrow
        : GameClock.StartOfWeek(GameClock.WeekOf(player.Clock.Today) + 1));

    /// <summary>When the clock goes back to a day, its wishes are neither lost nor paid twice.</summary>
    void Remember()
    {
        foreach (var wish in player.PastWishes.Where(
            wish => Array.Exists(Tables.Missions, mission => mission.MissionId == wish.State.MissionId) && IsOfNow(wish.State)).ToArray())
        {
            player.PastWishes.Remove(wish);
            player.Missions.GetOrAdd(wish.State);
        }
        foreach (var old in player.PastWishes.SkipLast(PastWish.Most).ToArray())
            player.PastWishes.Remove(old);
    }

    /// <summary>It is paid for, and counts for whoever wishes for such a thing.</summary>
    void Close(MissionState state)
    {
        var (diary, one) = (player.Diary, Tables.Mission(state.MissionId));
        // Older islands begin with those that are still known.
        diary.Granted = Math.Max(diary.Granted, player.Missions.Count(static other => other.Status == UserMissionStatus.Received)) + 1;
        (state.Status, state.ReceivedAt) = (UserMissionStatus.Received, player.Clock.Now);
        Update(MissionGoal.Mission, (int)one.Category, other => one.Category == MissionCategory.Fixed
            ? Math.Max(other.Count, SummaryOf(one.AreaId).MissionClearCount)
            : other.Count + 1, one.AreaId);
    }

    /// <summary>More and more is wished for until the week is over.</summary>
    void ContinueFeast()
    {
        var today = player.Clock.Today;
        var week = GameClock.WeekOf(today);
        var (feast, end) = (Feast.Of(Tables, week), GameClock.StartOfWeek(week + 1));
        foreach (var mission in Tables.Missions)
            if (mission.Feast == feast.FeastId
                && GameClock.StartOfWeek(week) + TimeSpan.FromDays(mission.FeastDay) <= player.Clock.Now && IsOpen(mission)
                && player.Missions.Find(mission.MissionId) is null)
                Begin(mission, end);
    }

    public MissionGroupProgress Receive(string? missionId)
    {
        var state = player.Missions.Get(missionId);
        if (!HasRoomFor(state))
            throw new Refusal("もちものが いっぱいで、おれいを うけとれません。");
        return Receive(Tables.Mission(state.MissionId).Category, [state]);
    }

    /// <summary>
    /// On the list, the thanks can wait for room. Where the wish ends, or somebody is saying them, the rest comes by post.
    /// </summary>
    bool HasRoomFor(MissionState state) => Tables.Mission(state.MissionId) is var mission
        && (state.EndAt != default || mission.IsTold
            || mission.Rewards.All(reward => new Belongings(player).HasRoomFor(reward.Type, reward.Id, reward.Amount)));

    /// <summary>The day's missions and those of an event belong to every area. What there is no room for waits.</summary>
    public MissionGroupProgress ReceiveAll(MissionCategory category, int areaId)
    {
        MissionState[] listed = [.. player.Missions.Where(
            state => Tables.Mission(state.MissionId) is var mission && mission.Category == category && IsOf(mission, areaId))];
        return Receive(category, Waiting());

        // One thank may fulfil the wish for several.
        IEnumerable<MissionState> Waiting()
        {
            while (Array.Find(listed, state => state.Status == UserMissionStatus.Achieved && HasRoomFor(state)) is { } next)
                yield return next;
        }
    }

    static bool IsOf(Mission mission, int areaId) => IsEverywhere(mission) || mission.AreaId == areaId;

    /// <summary>Such a mission pays where the player is.</summary>
    static bool IsEverywhere(Mission mission) => mission.Category is MissionCategory.Daily or MissionCategory.Event;

    MissionGroupProgress Receive(MissionCategory category, IEnumerable<MissionState> states)
    {
        int before = ReceivedOf(category);
        var received = new List<string>();
        foreach (var state in states)
        {
            if (state.Status != UserMissionStatus.Achieved)
                throw Refusal.NotPossible();
            Close(state);
            var mission = Tables.Mission(state.MissionId);
            (IsEverywhere(mission) ? new Belongings(player) : new Belongings(player, mission.AreaId)).Give(mission.Rewards);
            received.Add($"{state.MissionId}");
        }
        int after = ReceivedOf(category);
        if (category == MissionCategory.Daily && before < after && Today() is { IsComplete: true, Rewards: { } bonus })
            new Belongings(player).Give(bonus);
        Unlock();
        new Repairs(player).Unlock();
        return new MissionGroupProgress
        {
            BeforeReceivedCount = before, AfterReceivedCount = after, ReceivedMissionIds = [.. received],
        };
    }

    /// <summary>This one is done and paid, and so are all that stand on the same list of the same island.</summary>
    public bool IsListDone(int missionId)
    {
        var one = Tables.Mission(missionId);
        return Tables.Missions.Where(mission => mission.AreaId == one.AreaId && mission.Category == one.Category)
            .All(mission => player.Missions.Find(mission.MissionId)?.Status == UserMissionStatus.Received);
    }

    int ReceivedOf(MissionCategory category)
        => player.Missions.Count(
            state => state.Status == UserMissionStatus.Received && Tables.Mission(state.MissionId).Category == category);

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

    /// <summary>Somebody has told the player of the wish, and will wait for it. Hearing it again changes nothing.</summary>
    public void Order(string? missionId, string? userCharaId = null)
    {
        var state = player.Missions.Get(missionId);
        if (state.Status != UserMissionStatus.NotInProgress)
            return;
        (state.Status, state.UserCharaId) = (UserMissionStatus.InProgress, player.Mewkins.Find(userCharaId ?? "")?.UserCharaId ?? "");
        CountEarlier(Tables.Mission(state.MissionId));
    }

    public void ReadNew(MissionCategory category, int areaId)
    {
        foreach (var state in player.Missions)
            if (Tables.Mission(state.MissionId) is var mission && mission.Category == category && IsOf(mission, areaId))
                state.New = false;
    }

    /// <summary>
    /// The main screen tells of the first that isn't fulfilled yet: of something to do, rather than of a sum of such things, and
    /// of the island itself, rather than of the day.
    /// </summary>
    public UserMission[] Describe(IEnumerable<MissionState> states)
        => [.. states.OrderBy(state => PlaceOf(Tables.Mission(state.MissionId))).Select(Describe)];

    (bool, bool, int) PlaceOf(Mission mission)
        => (mission.Goal == MissionGoal.Mission, IsEverywhere(mission), Array.IndexOf(Tables.Missions, mission));

    UserMission Describe(MissionState state)
    {
        var mission = Tables.Mission(state.MissionId);
        return new UserMission
        {
            UserMissionId = $"{state.MissionId}", Status = state.Status, Name = mission.Name, Category = mission.Category,
            DisplayType = MissionDisplayType.Normal,
            // What stands first in the table comes first.
            DisplayPriority = Tables.Missions.Length - Array.IndexOf(Tables.Missions, mission), Rewards = mission.Rewards,
            EndAt = state.EndAt, ReceivedAt = state.ReceivedAt, Count = state.Count,
            ClearCount = mission.Count, New = state.New, AreaId = mission.AreaId, Hint = DescribeHint(mission),
            UserCharaId = state.UserCharaId,
            Asked = mission.Goal == MissionGoal.Deliver ? new DeliverItem(ItemCategory.Item, mission.Target, mission.Count) : null,
            ObjectiveMissionAttribute = mission.Icon == ""
                ? null
                : new ObjectiveMissionAttribute { MainIconName = mission.Icon, SubIconName = MakerOf(mission)?.GetIconPath() ?? "" },
        };
    }

    Facility? MakerOf(Mission mission)
        => mission.Goal == MissionGoal.Make && Array.Find(Tables.Recipes, recipe => recipe.CreateItemId == mission.Target) is { } recipe
            ? Tables.Facility(recipe.FacilityId)
            : null;

    Hint DescribeHint(Mission mission) => new()
    {
        Message = mission.Hint,
        TransitionSetting = new TransitionSetting
        {
            Type = mission.Way, Parameter = mission.WayTo,
            ItemId = mission.Goal is MissionGoal.Make or MissionGoal.Deliver ? mission.Target : 0,
        },
        CannotTransitionMessage = mission.Way switch
        {
            TransitionDestinationType.Facility => TellOf(Tables.Facility(int.Parse(mission.WayTo))),
            TransitionDestinationType.DecoList => "かざりが 手に入ったら、おいてみましょう。",
            TransitionDestinationType.DismantlingObject
                or TransitionDestinationType.RemovalObject => "いまは どこも きれいです。草の はえる 場所を すこし あけて、まってみましょう。",
            _ when mission.Goal == MissionGoal.Tap => "なにも ない 草の 上に おりてきます。すこし まってみましょう。",
            _ => mission.Hint,
        },
    };

    /// <summary>The player reads it where no such house stands.</summary>
    string TellOf(Facility house) => player.Facilities.FirstOrDefault(own => own.FacilityId == house.FacilityId) is { AreaId: var areaId }
        ? $"「{Array.Find(Tables.Fixed.Area!, area => area.AreaId == areaId)!.Name}」の 「{house.Name}」に いきましょう。"
        : $"まず「{house.Name}」を たてましょう。";

    public UserDailyMissionSummary Today()
    {
        var states = player.Missions.Where(state => Tables.Mission(state.MissionId).Category == MissionCategory.Daily).ToArray();
        int received = states.Count(state => state.Status == UserMissionStatus.Received);
        var end = states.Select(state => state.EndAt).FirstOrDefault();
        // Whoever is done only after that still gets what was promised.
        var day = end == default ? player.Clock.Today : GameClock.DayOf(end).AddDays(-1);
        return new UserDailyMissionSummary
        {
            Status = states.Length == 0
                ? UserMissionStatus.NotInProgress
                : received == states.Length ? UserMissionStatus.Received : UserMissionStatus.InProgress,
            Rewards = [Tables.DailyBonuses[day.DayNumber % Tables.DailyBonuses.Length]],
            EndAt = end, ReceivedCount = received, CompleteCount = states.Length,
        };
    }

    public AreaMissionSummary SummaryOf(int areaId)
    {
        // What somebody tells of comes on top, and so does the wish that wants all of these.
        var missions = Array.FindAll(
            Tables.Missions, mission => !mission.IsTold && mission.AreaId == areaId && mission.Category == MissionCategory.Fixed);
        return new AreaMissionSummary
        {
            AreaId = areaId, MissionTotalCount = missions.Length,
            MissionClearCount = missions.Count(mission => player.Missions.Find(mission.MissionId)?.Status == UserMissionStatus.Received),
        };
    }
}

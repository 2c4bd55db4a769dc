namespace Server;

/// <summary>
/// The fishing bridge. Whoever sits there with a lure has something on the
/// hook after a while; what, is settled at the cast.
/// </summary>
public sealed class Bridge(Player player)
{
    /// <summary>Found below the planks when they are mended: a day's fishing.</summary>
    const int FirstLures = 5;

    GameTables Tables => player.Tables;
    GameClock Clock => player.Clock;

    /// <summary>The player has mended it.</summary>
    public void Open(int fishingId)
    {
        if (player.Bridges.Any(bridge => bridge.FishingId == fishingId))
            return;
        var bridge = new UserFishing { UserFishingId = Belongings.NewId(), FishingId = fishingId, Level = 1 };
        player.Bridges.Add(bridge);
        Lengthen(bridge);
        new Belongings(player, AreaOf(bridge)).Give(ItemCategory.Item, Tables.Fixed.Lure![0].LureId, FirstLures);
    }

    /// <summary>Every level brings room for one more.</summary>
    void Lengthen(UserFishing bridge) => bridge.UserCharaAssignment =
    [
        .. bridge.UserCharaAssignment ?? [],
        .. Enumerable.Range(0, LevelOf(bridge, bridge.Level)!.SpotCount).Skip(bridge.UserCharaAssignment?.Length ?? 0)
            .Select(number => new UserCharaAssignment
            {
                UserCharaAssignmentId = Belongings.NewId(),
                UserAssignmentObjectId = bridge.UserFishingId,
                SlotIndex = number,
                UserCharaId = "",
            }),
    ];

    int AreaOf(UserFishing bridge) => Tables.Places.First(
        place => place.Type == FixedAreaFacilityType.Fishing && place.AfterObjects[0].AfterObjectId == bridge.FishingId).AreaId;
    FishingLevel? LevelOf(UserFishing bridge, int level)
        => Array.Find(Tables.Fixed.FishingLevel!, row => row.FishingId == bridge.FishingId && row.Level == level);
    IEnumerable<UserFishingActivity> CatchesOf(UserFishing bridge)
        => player.Catches.Where(activity => activity.UserFishingId == bridge.UserFishingId);
    static UserCharaAssignment SpotOf(UserFishing bridge, int number)
        => Array.Find(bridge.UserCharaAssignment!, spot => spot.SlotIndex == number) ?? throw Refusal.NotFound();

    /// <summary>Whoever has caught something goes home; the fish waits.</summary>
    /// <inheritdoc cref="Crew.LetGo"/>
    public void LetAnglersGo(bool isAll = false)
    {
        foreach (var bridge in player.Bridges)
            foreach (var spot in bridge.UserCharaAssignment!.Where(spot => spot.IsWorking || isAll))
                if (!CatchesOf(bridge).Any(activity => activity.SlotNo == spot.SlotIndex && !Clock.HasPassed(activity.FinishAt)))
                    (spot.UserCharaId, spot.IsWorking) = ("", false);
    }

    public void Start(string? bridgeId, FishingStart?[]? casts)
    {
        var bridge = player.Bridges.Get(bridgeId);
        if (casts is not { Length: > 0 })
            throw Refusal.NotPossible();
        foreach (var cast in casts)
            Cast(bridge, cast ?? throw Refusal.NotPossible());
    }

    void Cast(UserFishing bridge, FishingStart cast)
    {
        var spot = SpotOf(bridge, cast.SpotNo);
        if (CatchesOf(bridge).Any(activity => activity.SlotNo == cast.SpotNo))
            throw Refusal.NotPossible();
        var lure = Array.Find(Tables.Fixed.Lure!, lure => lure.LureId == cast.LureId) ?? throw Refusal.NotFound();
        var angler = new Crew(player).Gather([cast.UserCharaId], 1)[0];
        if (player.Lures.Find(lure.LureId) is not { Amount: > 0 } held)
            throw new Refusal($"{lure.Name}が たりません。");
        held.Amount--;
        (spot.UserCharaId, spot.IsWorking) = (angler, true);
        player.Catches.Add(new UserFishingActivity
        {
            UserFishingId = bridge.UserFishingId, UserFishingActivityId = Belongings.NewId(), SlotNo = cast.SpotNo,
            LureRewardId = WhatBites(lure).LureRewardId,
            BeginAt = Clock.Second, FinishAt = Clock.Second.AddSeconds(lure.UseTime),
        });
    }

    LureReward WhatBites(Lure lure)
        => player.Island.Luck.Draw(Array.FindAll(Tables.Catches, row => row.LureId == lure.LureId), static row => row.Weight);

    /// <summary>Mewkins are seated or sent home. A line that is out stays out, whoever holds it.</summary>
    public void Assign(string? bridgeId, FishingAssign?[]? seats)
    {
        var bridge = player.Bridges.Get(bridgeId);
        var crew = new Crew(player);
        crew.LetGo();
        foreach (var seat in seats ?? [])
        {
            var spot = SpotOf(bridge, seat?.SpotNo ?? -1);
            if (spot.UserCharaId != (seat!.UserCharaId ?? ""))
                spot.UserCharaId = string.IsNullOrEmpty(seat.UserCharaId) ? "" : crew.Call(seat.UserCharaId);
        }
    }

    public void Receive(string? bridgeId, int[]? spots)
    {
        var bridge = player.Bridges.Get(bridgeId);
        foreach (var number in (spots ?? []).Distinct())
        {
            var activity = CatchesOf(bridge).FirstOrDefault(activity => activity.SlotNo == number) ?? throw Refusal.NotFound();
            if (Clock.SecondsUntil(activity.FinishAt) > Production.Grace)
                throw Refusal.NotPossible();
            player.Catches.Remove(activity);
            Land(Tables.Catches.First(row => row.LureRewardId == activity.LureRewardId), AreaOf(bridge));
            player.MissionBoard.Count(MissionGoal.Work, bridge.FishingId);
        }
    }

    void Land(LureReward fish, int areaId)
    {
        new Belongings(player, areaId).Give([fish.Reward]);
        var lure = player.Lures.Get($"{fish.LureId}");
        if (lure.ObtainedLureRewardIds?.Contains(fish.LureRewardId) != true)
            lure.ObtainedLureRewardIds = [.. lure.ObtainedLureRewardIds ?? [], fish.LureRewardId];
        new CollectionBook(player).Make(fish.Reward.Id, fish.Reward.Amount);
        player.MissionBoard.Count(MissionGoal.Make, fish.Reward.Id, fish.Reward.Amount);
    }

    /// <summary>The fish bites at once, for rubies by the time that it would still take.</summary>
    public void Hurry(string? bridgeId, int[]? spots)
    {
        var bridge = player.Bridges.Get(bridgeId);
        UserFishingActivity[] hurried = [.. CatchesOf(bridge).Where(activity => spots?.Contains(activity.SlotNo) == true)];
        if (hurried.Length == 0 || hurried.Length != spots!.Distinct().Count()
            || hurried.Any(activity => Clock.HasPassed(activity.FinishAt)))
            throw Refusal.NotPossible();
        new Belongings(player).PayRubies(
            hurried.Sum(activity => Tables.PriceOfTime((int)Math.Ceiling(Clock.SecondsUntil(activity.FinishAt)))));
        foreach (var activity in hurried)
            activity.FinishAt = Clock.Second;
    }

    /// <summary>A longer bridge.</summary>
    public void Raise(string? bridgeId, int level)
    {
        var bridge = player.Bridges.Get(bridgeId);
        if (level != bridge.Level + 1 || LevelOf(bridge, level) is not { } next
            || player.Area(AreaOf(bridge)).Level < next.RequiredUserLevel)
            throw Refusal.NotPossible();
        var belongings = new Belongings(player, AreaOf(bridge));
        belongings.Pay(next.RequiredItems, next.RequiredCoin);
        bridge.Level = level;
        Lengthen(bridge);
        belongings.Learn(next.Exp);
        player.MissionBoard.Count(MissionGoal.LevelUp, bridge.FishingId);
    }
}

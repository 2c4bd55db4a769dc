namespace Server;

/// <summary>
/// Things that appear on the field and are tapped. The client draws when and what, so the server only counts what its own
/// rules allow: no object gives more than its taps, and no more objects than can have appeared. How much one holds is drawn
/// here: the amount that a client names is what it showed.
/// </summary>
public sealed class SpawnObjects(Player player)
{
    const int Hour = 3600;

    public void Tap(SpawnObjectTapRequest request)
    {
        int areaId = player.User.CurrentAreaId;
        var kind = Array.Find(player.Tables.SpawnObjects, kind => kind.SpawnObjectId == request.SpawnObjectId) ?? throw Refusal.NotFound();
        var rule = player.SpawnRules.Find(areaId) ?? throw Refusal.NotPossible();
        var spawned = player.Spawned.Find(request.SpawnObjectInstanceId) ?? Appear(request.SpawnObjectInstanceId, kind, rule);
        if (request.TapCount < 1 || request.TapCount > kind.MaxTapCount - spawned.Taps)
            throw Refusal.NotPossible();

        int before = spawned.Taps;
        spawned.Taps += request.TapCount;
        var belongings = new Belongings(player, areaId);
        belongings.Learn(kind.ExpPerTap * request.TapCount);
        if (before < kind.TapCountForReward && spawned.Taps >= kind.TapCountForReward)
            belongings.Give(kind.RewardObjectType, kind.RewardObjectId, DrawReward(kind));
        player.Diary.Tapped += request.TapCount;
        player.MissionBoard.Count(MissionGoal.Tap, kind.SpawnObjectId, request.TapCount);
    }

    SpawnState Appear(string? instanceId, SpawnObject kind, UserSpawnObjectRule rule)
    {
        if (instanceId is not { Length: > 0 and <= 64 })
            throw Refusal.NotPossible();
        int interval = rule.SpawnIntervalWeights!.Min(choice => choice.Value);
        foreach (var old in player.Spawned.Where(old => player.Clock.SecondsUntil(old.FirstSeenAt) < -Hour).ToArray())
            player.Spawned.Remove(old);
        // All that were there, and those that came right after them.
        int most = rule.MaxSpawnCount + rule.SpawnCountWeights!.Max(static choice => choice.Value);
        if (player.Spawned.Count(old => player.Clock.SecondsUntil(old.FirstSeenAt) > -interval) >= most || !IsLikely(kind, rule))
            throw Refusal.NotPossible();
        var spawned = new SpawnState
        {
            InstanceId = instanceId,
            SpawnObjectId = kind.SpawnObjectId,
            AreaId = rule.AreaId,
            FirstSeenAt = player.Clock.Now,
        };
        player.Spawned.Add(spawned);
        return spawned;
    }

    /// <summary>Whether so many of a kind can come within an hour. There is more room than anybody's luck needs.</summary>
    bool IsLikely(SpawnObject kind, UserSpawnObjectRule rule)
    {
        var kinds = rule.SpawnObjectIdWeights!;
        var share = (double)kinds.Where(choice => choice.Value == kind.SpawnObjectId).Sum(static choice => choice.Weight)
            / kinds.Sum(static choice => choice.Weight);
        var usual = share * Hour / Average(rule.SpawnIntervalWeights!) * Average(rule.SpawnCountWeights!);
        return player.Spawned.Count(old => old.SpawnObjectId == kind.SpawnObjectId && old.AreaId == rule.AreaId) < usual
            + 5 * Math.Sqrt(usual) + rule.MaxSpawnCount;
    }

    static double Average(WeightValuePair[] choices)
        => (double)choices.Sum(static choice => choice.Weight * choice.Value) / choices.Sum(static choice => choice.Weight);

    int DrawReward(SpawnObject kind) => kind.RewardAmountWeights.Length > 0
        ? player.Island.Luck.Draw(kind.RewardAmountWeights, static choice => choice.Weight).Value
        : 0;
}

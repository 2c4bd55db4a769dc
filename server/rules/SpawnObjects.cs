namespace Server;

/// <summary>
/// Things that appear on the field and are tapped. The client draws when and what, so the server only counts what its own
/// rules allow: no object gives more than its taps, and no more objects than can have appeared. How much one holds is drawn
/// here: the amount that a client names is what it showed.
/// </summary>
public sealed class SpawnObjects(Player player)
{
    public void Tap(SpawnObjectTapRequest request)
    {
        int areaId = player.User.CurrentAreaId;
        var kind = Array.Find(player.Tables.SpawnObjects, kind => kind.SpawnObjectId == request.SpawnObjectId) ?? throw Refusal.NotFound();
        var rule = player.SpawnRules.Find(areaId) ?? throw Refusal.NotPossible();
        var spawned = player.Spawned.Find(request.SpawnObjectInstanceId) ?? Appear(request.SpawnObjectInstanceId, rule);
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

    SpawnState Appear(string? instanceId, UserSpawnObjectRule rule)
    {
        if (instanceId is not { Length: > 0 and <= 64 })
            throw Refusal.NotPossible();
        int interval = rule.SpawnIntervalWeights!.Min(choice => choice.Value);
        foreach (var old in player.Spawned.Where(old => player.Clock.SecondsUntil(old.FirstSeenAt) < -Math.Max(interval, 600)).ToArray())
            player.Spawned.Remove(old);
        // All that were there, and those that came right after them.
        int most = rule.MaxSpawnCount + rule.SpawnCountWeights!.Max(static choice => choice.Value);
        if (player.Spawned.Count(old => player.Clock.SecondsUntil(old.FirstSeenAt) > -interval) >= most)
            throw Refusal.NotPossible();
        var spawned = new SpawnState { InstanceId = instanceId, FirstSeenAt = player.Clock.Now };
        player.Spawned.Add(spawned);
        return spawned;
    }

    int DrawReward(SpawnObject kind) => kind.RewardAmountWeights.Length > 0 ? player.Island.Luck.Draw(kind.RewardAmountWeights, static choice => choice.Weight).Value : 0;
}

namespace Server;

/// <summary>Friends set out together and come back with what they found, which is settled when they leave.</summary>
public sealed class Expeditions(Player player)
{
    const int AlreadyFinishErrorCode = 5410;

    GameTables Tables => player.Tables;
    GameClock Clock => player.Clock;

    ExpeditionRow DestinationOf(int id) => Array.Find(Tables.Destinations, row => row.ExpeditionId == id) ?? throw Refusal.NotFound();
    ExpeditionGroup SiteOf(Expedition destination)
        => Tables.Fixed.ExpeditionGroup!.First(site => site.ExpeditionGroupId == destination.ExpeditionGroupId);
    UserExpeditionGroup TripOf(string? id)
        => player.Expeditions.FirstOrDefault(trip => trip.UserExpeditionGroupId == id) ?? throw Refusal.NotFound();

    bool IsOpen(ExpeditionGroup site) => Tables.Places.Any(
        place => place.Type == FixedAreaFacilityType.Expedition && place.AfterObjects[0].AfterObjectId == site.ExpeditionGroupId
            && player.Repairs.Find(place.FixedAreaFacilityId) is { Status: FixedAreaFacilityStatus.Repaired });

    public UserExpeditionGroup Start(int destinationId, string[]? friends)
    {
        var destination = DestinationOf(destinationId);
        var site = SiteOf(destination);
        var trip = player.Expeditions.Find(site.ExpeditionGroupId);
        if (!IsOpen(site) || player.Area(site.AreaId).Level < destination.Level || trip is not null && !IsBackAndRested(trip))
            throw Refusal.NotPossible();
        var crew = new Crew(player).Gather(friends, site.MaxCharaCount);
        new Belongings(player, site.AreaId).Pay(null, destination.Coin);
        trip ??= player.Expeditions.GetOrAdd(new UserExpeditionGroup
        {
            UserExpeditionGroupId = Belongings.NewId(),
            ExpeditionGroupId = site.ExpeditionGroupId,
        });
        trip.ExpeditionId = destinationId;
        trip.FinishAt = Clock.Second.AddSeconds(destination.Seconds);
        trip.UserCharaIds = crew;
        trip.Rewards = WhatIsFound(destinationId, crew.Length + 1);
        player.MissionBoard.Count(MissionGoal.Explore, destinationId);
        return trip;
    }

    bool IsBackAndRested(UserExpeditionGroup trip) => trip.Rewards is not { Length: > 0 }
        && Clock.HasPassed(trip.FinishAt.AddSeconds(DestinationOf(trip.ExpeditionId).IntervalSeconds));

    /// <summary>
    /// The guide has an eye for things, too: one find for each who goes, and one for the
    /// guide. What is in the basket already catches the eye less.
    /// </summary>
    ExpeditionRewardData[] WhatIsFound(int destinationId, int count)
    {
        var found = new List<ExpeditionRewardRow>();
        while (found.Count < count)
            found.Add(player.Island.Luck.Draw(
                [.. Tables.Finds.Where(row => row.ExpeditionId == destinationId && IsLeft(row, Taken(row)))],
                row => Math.Max(1, row.Weight / (1 + Taken(row)))));
        return [.. found.Select(static row => new ExpeditionRewardData
        {
            Reward = new Reward(row.RewardType, row.RewardId, row.Amount),
            Rarity = row.Rarity,
        })];

        int Taken(ExpeditionRewardRow row) => found.Count(other => other == row);
    }

    /// <summary>Some things can be found only so often, or so often a day.</summary>
    bool IsLeft(ExpeditionReward row, int alreadyFound)
        => row.LimitationType == LimitationType.None
            || (player.Finds.Find(row.ExpeditionRewardId) is { } find && !IsForgotten(row, find) ? find.Count : 0)
                + alreadyFound < row.LimitationCount;

    bool IsForgotten(ExpeditionReward row, UserExpeditionReward find)
        => row.LimitationType == LimitationType.CountPerDay && Clock.HasPassed(find.NextResetdAt);

    /// <summary>Everything is unpacked once.</summary>
    public void Receive(string? tripId)
    {
        var trip = TripOf(tripId);
        if (trip.Rewards is not { Length: > 0 } found || !Clock.HasPassed(trip.FinishAt))
            throw Refusal.NotPossible();
        var destination = DestinationOf(trip.ExpeditionId);
        var belongings = new Belongings(player, SiteOf(destination).AreaId);
        belongings.Give(found.Select(static find => find.Reward));
        belongings.Learn(destination.Exp);
        foreach (var find in found)
            Remember(trip.ExpeditionId, find.Reward);
        (trip.Rewards, trip.UserCharaIds) = ([], []);
    }

    void Remember(int destinationId, Reward reward)
    {
        if (reward.Type == ItemCategory.Item)
            new CollectionBook(player).Make(reward.Id, reward.Amount);
        // A newer version may find other things there.
        if (Array.Find(Tables.Finds, row => row.ExpeditionId == destinationId && row.RewardType == reward.Type
            && row.RewardId == reward.Id) is not { LimitationType: not LimitationType.None } row)
            return;
        var find = player.Finds.GetOrAdd(new UserExpeditionReward
        {
            UserExpeditionRewardId = Belongings.NewId(),
            ExpeditionRewardId = row.ExpeditionRewardId,
        });
        if (IsForgotten(row, find))
            find.Count = 0;
        (find.Count, find.NextResetdAt) = (find.Count + 1, Clock.Tomorrow);
    }

    /// <summary>Everybody is back at once, and needs no rest.</summary>
    public void Hurry(string? tripId)
    {
        var trip = TripOf(tripId);
        trip.FinishAt = new Waiting(player).End(trip.FinishAt, AlreadyFinishErrorCode)
            .AddSeconds(-DestinationOf(trip.ExpeditionId).IntervalSeconds);
    }
}

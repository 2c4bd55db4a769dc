namespace Server;

/// <summary>
/// Whoever played while the device's clock was ahead has dates that are long in coming once it is right again. They follow it
/// back: what takes its time goes on from where it was, and what comes with a new day comes with the next one. Where the clock
/// was behind, time leaps as soon as it is right: what the player has got meanwhile isn't over by that.
/// </summary>
public sealed class DateKeeper
{
    readonly Player player;
    readonly DateTime now, tomorrow;
    readonly TimeSpan back;

    DateKeeper(Player player, TimeSpan back)
        => (this.player, this.back, now, tomorrow) = (player, back, player.Clock.Now, player.Clock.Tomorrow);

    public static void FollowClock(Player player)
    {
        var seen = player.Visits.First();
        var back = seen.At - player.Clock.Now;
        if (back <= TimeSpan.Zero)
        {
            CatchUp(player);
            return;
        }
        var keeper = new DateKeeper(player, back);
        var registeredAt = player.Diary.RegisteredAt;
        keeper.MoveWork();
        keeper.MoveTrips();
        keeper.MoveField();
        keeper.MoveDays();
        seen.Falls.Add(new ClockFall { From = seen.At, To = player.Clock.Second, RegisteredAt = registeredAt });
        seen.At = keeper.now;
    }

    /// <summary>A new player's clock may be behind from the beginning.</summary>
    public static void Begin(Player player)
    {
        if (player.Clock.Now < player.Clock.Earliest)
            player.Visits.First().Falls.Add(new ClockFall { From = player.Clock.Earliest, To = player.Clock.Second });
    }

    /// <summary>The time that the clock has leapt over doesn't count for what began before. Also for whoever plays on meanwhile.</summary>
    public static void CatchUp(Player player)
    {
        var (seen, now) = (player.Visits.First(), player.Clock.Now);
        if (seen.Reached != default)
        {
            seen.Falls.Add(new ClockFall { From = seen.Reached, To = seen.WentBackTo });
            seen.Reached = default;
        }
        if (seen.Falls.FindAll(fall => fall.From <= now) is { Count: > 0 } over)
        {
            var (leap, since) = (now - seen.At, over.Min(static fall => fall.To));
            DateTime Leap(DateTime date) => date >= since && date <= seen.At ? date + leap : date;
            foreach (var pass in player.Passes)
                pass.ActivatedAt = Leap(pass.ActivatedAt);
            // It was behind if it leaps as far as it had fallen, or had gone back to before the program: what it said earlier was right.
            player.Diary.RegisteredAt = over[0] is { RegisteredAt: var date } first && date != default
                && (leap >= first.From - first.To || first.To < player.Clock.Earliest)
                    ? date
                    : Leap(player.Diary.RegisteredAt);
            new PresentBox(player).KeepOpen(since, seen.At, leap);
            seen.Falls.RemoveAll(over.Contains);
        }
        // Whoever comes back earlier than that finds everything moved.
        seen.At = seen.At > now ? seen.At : now;
    }

    void MoveWork()
    {
        foreach (var run in player.Runs)
            (run.CreationStartDate, run.CreationEndDate) = (Back(run.CreationStartDate), Back(run.CreationEndDate));
        foreach (var activity in player.Catches)
            (activity.BeginAt, activity.FinishAt) = (Back(activity.BeginAt), Back(activity.FinishAt));
        foreach (var coming in player.Stores.SelectMany(static store => store.OrderReserves ?? []))
            (coming.CreatedAt, coming.StartAt) = (Back(coming.CreatedAt), Back(coming.StartAt));
        foreach (var order in player.Stores.SelectMany(static store => store.Orders ?? []))
            order.ComesAt = Back(order.ComesAt);
    }

    void MoveTrips()
    {
        foreach (var trip in player.Expeditions)
            trip.FinishAt = Back(trip.FinishAt);
        foreach (var ship in player.Ports)
            (ship.FinishAt, ship.NextDepartureAt) = (Back(ship.FinishAt), Back(ship.NextDepartureAt));
        foreach (var find in player.Finds)
            find.NextResetdAt = Earlier(find.NextResetdAt, tomorrow);
    }

    void MoveField()
    {
        player.User.AreaNextSetupAt = Back(player.User.AreaNextSetupAt);
        // They were tapped in another hour, even if the clock says the same.
        foreach (var spawned in player.Spawned.ToArray())
            player.Spawned.Remove(spawned);
        foreach (var placement in player.Placements)
            placement.RewardedAt = Earlier(placement.RewardedAt, now);
    }

    /// <summary>Presents keep their dates, and wishes look after themselves.</summary>
    void MoveDays()
    {
        var diary = player.Diary;
        (diary.RegisteredAt, diary.WeedsGrownAt, diary.StampedAt) =
            (Earlier(diary.RegisteredAt, now), Earlier(diary.WeedsGrownAt, now), Earlier(diary.StampedAt, now));
        diary.CoinsFoundUpTo = Back(diary.CoinsFoundUpTo);
        foreach (var growth in diary.WeedsGrownIn ?? [])
            growth.At = Earlier(growth.At, now);
        (diary.CancelledResetAt, diary.NextStoryAt) = (Earlier(diary.CancelledResetAt, tomorrow), Earlier(diary.NextStoryAt, tomorrow));
        diary.ListenAgainAt = diary.ListenAgainAt?.Select(Back).ToArray();
        foreach (var pass in player.Passes)
            pass.ActivatedAt = Earlier(pass.ActivatedAt, player.Clock.Second);
        foreach (var area in player.Areas)
            area.ExitAt = area.ExitAt is { } exit ? Earlier(exit, now) : null;
        foreach (var letter in player.Letters)
            letter.ArrivesAt = Earlier(letter.ArrivesAt, tomorrow);
        foreach (var parcel in player.Parcels)
            parcel.ExpireAt = Earlier(parcel.ExpireAt, now + Suitcase.HoldsFor);
    }

    /// <summary>What has passed stays as it is.</summary>
    DateTime Back(DateTime date) => date > now ? date - back : date;

    static DateTime Earlier(DateTime a, DateTime b) => a < b ? a : b;
}

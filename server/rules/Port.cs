namespace Server;

/// <summary>The ship takes the player's goods to other islands and brings back what is made there.</summary>
public sealed class Port(Player player)
{
    /// <summary>Now and then a trade goes better than agreed.</summary>
    const int LuckyOneIn = 8;

    const int AlreadyFinishErrorCode = 8000;

    GameTables Tables => player.Tables;
    GameClock Clock => player.Clock;

    /// <summary>A port that takes nothing to mend has never been let fall into ruin.</summary>
    public void Open()
    {
        foreach (var place in Tables.Places)
            if (place is { Type: FixedAreaFacilityType.Shipping, RepairItemAmount: [] } && player.Areas.Find(place.AreaId) is not null)
            {
                player.Repairs.Find(place.FixedAreaFacilityId)!.Status = FixedAreaFacilityStatus.Repaired;
                Open(place.AfterObjects[0].AfterObjectId);
            }
    }

    /// <summary>The ship may sail from now on.</summary>
    public void Open(int shippingId)
    {
        var yesterday = Clock.Second.AddDays(-1);
        if (player.Ports.Find(shippingId) is null)
            player.Ports.Add(new UserShipping
            {
                UserShippingId = Belongings.NewId(), ShippingId = shippingId, Level = 1, FinishAt = yesterday,
                NextDepartureAt = yesterday, UserCharaIds = [], Rewards = [],
            });
    }

    /// <summary>What ships can bring home from a level on, once the destination is known too.</summary>
    public int[] TradesOpenedAt(int areaId, int level)
    {
        int[] ports = [.. player.Ports.Where(port => AreaOf(port) == areaId).Select(static port => port.ShippingId)];
        return [.. Tables.Fixed.ShippingReward!.Where(trade => Array.Find(
            Tables.Fixed.ShippingDestination!, row => row.ShippingDestinationId == trade.ShippingDestinationId) is { } destination
            && ports.Contains(destination.ShippingId) && Math.Max(trade.RequiredUserLevel, destination.RequiredUserLevel) == level)
            .Select(static trade => trade.ShippingRewardId)];
    }

    int AreaOf(UserShipping port) => Tables.Master.FixedAreaFacility!.First(
        place => place.Type == FixedAreaFacilityType.Shipping && place.AfterObjects[0].AfterObjectId == port.ShippingId).AreaId;
    ShippingLevel? LevelOf(UserShipping port, int level)
        => Array.Find(Tables.Fixed.ShippingLevel!, row => row.ShippingId == port.ShippingId && row.Level == level);
    UserShipping PortOf(string? id) => player.Ports.FirstOrDefault(port => port.UserShippingId == id) ?? throw Refusal.NotFound();

    /// <summary>What the ship brings back is settled when it leaves.</summary>
    public void Depart(int destinationId, int[]? loads, string[]? crew)
    {
        var destination = Array.Find(Tables.Fixed.ShippingDestination!, row => row.ShippingDestinationId == destinationId)
            ?? throw Refusal.NotFound();
        var port = player.Ports.Find(destination.ShippingId) ?? throw Refusal.NotFound();
        var area = player.Area(AreaOf(port));
        if (port.Rewards is { Length: > 0 } || !Clock.HasPassed(port.FinishAt) || !Clock.HasPassed(port.NextDepartureAt)
            || area.Level < destination.RequiredUserLevel)
            throw Refusal.NotPossible();
        var level = LevelOf(port, port.Level)!;
        if (loads is not { Length: > 0 } || loads.Length > level.CargoCount)
            throw Refusal.NotPossible();
        var trades = Array.ConvertAll(loads, id => TradeOf(destination, id, area.Level));
        port.UserCharaIds = new Crew(player)
            .Gather(crew, Array.Find(Tables.Fixed.Shipping!, kind => kind.ShippingId == port.ShippingId)!.RequiredCharaCount);
        new Belongings(player, area.AreaId).Pay(trades.SelectMany(static trade => trade.RequiredItems), destination.RequiredCoin);
        port.Rewards = Array.ConvertAll(trades, Bargain);
        port.ShippingDestinationId = destinationId;
        var saved = level.ShippingSkill.FirstOrDefault(static skill => skill.ShippingSkillType == ShippingSkillType.SpeedUp)?.Value ?? 0;
        port.FinishAt = Clock.Second.AddSeconds(destination.GetCreationTime(saved));
        port.NextDepartureAt = port.FinishAt;
        player.MissionBoard.Count(MissionGoal.Ship, destinationId);
    }

    ShippingReward TradeOf(ShippingDestination destination, int id, int level)
    {
        var trade = Array.Find(
            Tables.Fixed.ShippingReward!,
            row => row.ShippingRewardId == id && row.ShippingDestinationId == destination.ShippingDestinationId)
            ?? throw Refusal.NotFound();
        return trade.RequiredUserLevel <= level ? trade : throw new Refusal($"レベル{trade.RequiredUserLevel}に なったら とりひきできます。");
    }

    Reward Bargain(ShippingReward trade)
        => new(trade.Reward.Type, trade.Reward.Id, trade.Reward.Amount + (player.Island.Luck.Next(LuckyOneIn) == 0 ? 1 : 0));

    /// <summary>The cargo is unloaded once, and the ship needs a rest.</summary>
    public void Unload(string? portId)
    {
        var port = PortOf(portId);
        if (port.Rewards is not { Length: > 0 } || !Clock.HasPassed(port.FinishAt))
            throw Refusal.NotPossible();
        var belongings = new Belongings(player, AreaOf(port));
        belongings.Give(port.Rewards);
        belongings.Learn(port.Rewards.Length);
        (port.Rewards, port.UserCharaIds) = ([], []);
        port.NextDepartureAt = Clock.Second.AddSeconds(Array.Find(
            Tables.Fixed.ShippingDestination!,
            row => row.ShippingDestinationId == port.ShippingDestinationId)!.DepartureInterval);
    }

    public void Hurry(string? portId)
    {
        var port = PortOf(portId);
        port.FinishAt = new Waiting(player).End(port.FinishAt, AlreadyFinishErrorCode);
    }

    /// <summary>A larger ship.</summary>
    public void Raise(string? portId, int level)
    {
        var port = PortOf(portId);
        if (level != port.Level + 1 || LevelOf(port, level) is not { } next || player.Area(AreaOf(port)).Level < next.RequiredUserLevel)
            throw Refusal.NotPossible();
        var belongings = new Belongings(player, AreaOf(port));
        belongings.Pay(next.RequiredItems, next.RequiredCoin);
        port.Level = level;
        belongings.Learn(next.Exp);
        player.MissionBoard.Count(MissionGoal.LevelUp, port.ShippingId);
    }
}

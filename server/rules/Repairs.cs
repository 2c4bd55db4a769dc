namespace Server;

/// <summary>Broken places of the islands, and what they become.</summary>
public sealed class Repairs(Player player)
{
    /// <summary>Every place that the player can reach has a record, which says whether it can be mended yet.</summary>
    public void Unlock()
    {
        foreach (var place in player.Tables.Places)
        {
            if (player.Areas.Find(place.AreaId) is not { } area)
                continue;
            var state = player.Repairs.GetOrAdd(new UserFixedAreaFacility
            {
                UserFixedAreaFacilityId = Belongings.NewId(),
                FixedAreaFacilityId = place.FixedAreaFacilityId,
                Status = FixedAreaFacilityStatus.Locked,
            });
            if (state.Status == FixedAreaFacilityStatus.Locked && IsOpen(place, area))
                state.Status = FixedAreaFacilityStatus.Broken;
            if (place.IsMayorsDream && state.Status == FixedAreaFacilityStatus.Repaired)
                area.Cleared = true;
        }
    }

    bool IsOpen(FixedAreaFacility place, UserArea area) => place.UnlockConditionType switch
    {
        Mewkin2.Net.ConditionType.UserLevel => area.Level >= place.UnlockConditionParameter,
        Mewkin2.Net.ConditionType.MissionAchieved => player.MissionBoard.IsListDone(place.UnlockConditionParameter),
        Mewkin2.Net.ConditionType.Dismantled => new Wastelands(player).IsCleared(place.AreaId, place.UnlockConditionParameter),
        Mewkin2.Net.ConditionType.RepairFixedAreaFacility => player.Repairs.Find(place.UnlockConditionParameter) is { Status: FixedAreaFacilityStatus.Repaired },
        _ => true,
    };

    public void Repair(string? id)
    {
        var state = player.Repairs.FirstOrDefault(state => state.UserFixedAreaFacilityId == id) ?? throw Refusal.NotFound();
        var place = Array.Find(player.Tables.Places, place => place.FixedAreaFacilityId == state.FixedAreaFacilityId)
            ?? throw Refusal.NotFound();
        if (state.Status != FixedAreaFacilityStatus.Broken)
            throw Refusal.NotPossible();
        var belongings = new Belongings(player, place.AreaId);
        PayTokens(place);
        belongings.Pay(place.RepairItemAmount, place.Coin);
        state.Status = FixedAreaFacilityStatus.Repaired;
        foreach (var after in place.AfterObjects)
            Bring(after, place.AreaId);
        belongings.Learn(place.Exp);
        player.MissionBoard.Count(MissionGoal.Repair, place.FixedAreaFacilityId);
        Unlock();
    }

    /// <summary>Tickets that were given go first.</summary>
    void PayTokens(FixedAreaFacility place)
    {
        var left = place.TokenAmount;
        foreach (var token in player.Tables.Fixed.Token!.Where(token => (int)token.Type == place.TokenType).OrderBy(token => token.IsPaid))
            if (player.Tokens.Find(token.TokenId) is { } held)
            {
                var paid = Math.Min(left, held.Amount);
                held.Amount -= paid;
                left -= paid;
            }
        if (left > 0)
            throw new Refusal("きっぷが たりません。");
    }

    void Bring(FixedAreaAfterObject after, int areaId)
    {
        if (after.Type == FixedAreaFacilityAfterObjectType.AreaMoveSymbol
            && player.Tables.Fixed.Area!.Any(area => area.AreaId == after.AfterObjectId)
            && player.Areas.Find(after.AfterObjectId) is null)
            player.Areas.Add(new UserArea
            {
                UserAreaId = Belongings.NewId(),
                AreaId = after.AfterObjectId,
                Level = 1,
                NextExp = player.Tables.Level(1).NextExp,
            });
        else if (after.Type == FixedAreaFacilityAfterObjectType.Facility)
            new Construction(player).Mend(after.AfterObjectId, areaId);
        else if (after.Type == FixedAreaFacilityAfterObjectType.Fishing)
            new Bridge(player).Open(after.AfterObjectId);
        else if (after.Type == FixedAreaFacilityAfterObjectType.Shipping)
            new Port(player).Open(after.AfterObjectId);
    }
}

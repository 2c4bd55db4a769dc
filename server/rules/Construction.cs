namespace Server;

/// <summary>Facilities are built, moved, raised, put away, and filled with workers.</summary>
public sealed class Construction(Player player)
{
    readonly Places places = new(player);

    GameTables Tables => player.Tables;

    /// <summary>Sets up a facility that the player owns and has not built yet.</summary>
    public UserFacility Build(int facilityId, int areaId, PositionInfo? where)
    {
        var owned = player.Possessions.Find(facilityId);
        if (owned is null || owned.BuildCount >= owned.PossessionCount)
            throw new Refusal("たてられる たてものが ありません。");
        var kind = Tables.Facility(facilityId);
        if (!kind.IsIn(areaId))
            throw Refusal.NotPossible();
        owned.BuildCount++;
        owned.CreatedCount++;
        player.MissionBoard.CountBuilt(facilityId);
        if (AddPlot(kind, areaId, where) is { } farm)
            return farm;
        var house = Raise(kind, areaId, Math.Max(1, owned.Level));
        places.Put(AreaPositionObjectType.Facility, areaId, house.UserFacilityId, where);
        return house;
    }

    /// <summary>A house of the island itself: it has a place of its own there, and can't be put away.</summary>
    public void Mend(int facilityId, int areaId)
    {
        if (player.Facilities.All(house => house.FacilityId != facilityId))
            Raise(Tables.Facility(facilityId), areaId, level: 1);
    }

    /// <summary>All plots of a farm are one facility.</summary>
    UserFacility? AddPlot(Facility kind, int areaId, PositionInfo? where)
    {
        if (kind.FacilityType != (int)FacilityType.Farmland
            || player.Facilities.FirstOrDefault(other => other.FacilityId == kind.FacilityId && other.AreaId == areaId) is not { } farm)
            return null;
        places.Put(AreaPositionObjectType.Facility, areaId, farm.UserFacilityId, where);
        farm.CreationCount++;
        return farm;
    }

    UserFacility Raise(Facility kind, int areaId, int level)
    {
        var facility = new UserFacility
        {
            UserFacilityId = Belongings.NewId(), FacilityId = kind.FacilityId, AreaId = areaId, SkinId = kind.SkinId,
            Level = level,
        };
        facility.CreationCount = (FacilityType)kind.FacilityType switch
        {
            FacilityType.Farmland => 1,
            FacilityType.AnimalFarm => new Barn(player).CountIn(kind.FacilityId),
            _ => PlacesAt(facility),
        };
        facility.Slots = [.. Enumerable.Range(0, kind.AssignCount).Select(index => new UserFacilitySlot
        {
            UserFacilityId = facility.UserFacilityId, UserFacilitySlotId = Belongings.NewId(), FacilitySlotIndex = index,
            CharaParamCategory = (int)CharaParam.COOK,
        })];
        player.Facilities.Add(facility);
        TellOfAnimals(kind.FacilityId);
        new CollectionBook(player).Build(facility);
        return facility;
    }

    int PlacesAt(UserFacility facility)
        => Tables.LevelsOf(facility.FacilityId).FirstOrDefault(level => level.Level == facility.Level)?.SlotNo
            ?? Tables.Facility(facility.FacilityId).CreationCount;

    public UserFacility Move(string? facilityId, PositionInfo? to, PositionInfo? from)
    {
        var facility = player.Facilities.Get(facilityId);
        var placement = places.Find(AreaPositionObjectType.Facility, from);
        if (placement.Id != facilityId)
            throw Refusal.NotFound();
        places.Move(placement, to);
        return facility;
    }

    public void LevelUp(string? facilityId, int level)
    {
        var facility = player.Facilities.Get(facilityId);
        var next = Tables.LevelsOf(facility.FacilityId).FirstOrDefault(next => next.Level == level);
        if (next is null || level != facility.Level + 1)
            throw Refusal.NotPossible();
        if (player.Area(facility.AreaId).Level < next.NeedUserLevel)
            throw new Refusal($"レベル{next.NeedUserLevel}に なったら レベルアップできます。");
        var belongings = new Belongings(player, facility.AreaId);
        belongings.Pay(next.NeedItems, next.NeedCoin);
        facility.Level = level;
        new CollectionBook(player).Build(facility);
        facility.CreationCount = next.SlotNo;
        belongings.Learn(next.Exp);
        player.MissionBoard.Count(MissionGoal.LevelUp, facility.FacilityId);
    }

    /// <summary>The building site gets its materials, and the finished facility takes its place.</summary>
    public UserFacility Finish(string? siteId)
    {
        var site = player.Facilities.Get(siteId);
        var plan = Array.Find(Tables.Plans, plan => plan.FacilityId == site.FacilityId) ?? throw Refusal.NotPossible();
        var belongings = new Belongings(player, site.AreaId);
        belongings.Pay(plan.RequiredItemForBuild, plan.RequiredCoinForBuild);
        var where = places.PlotsOf(site).First().Position;
        Remove(site);
        player.Possessions.Find(site.FacilityId)!.PossessionCount--;
        belongings.Give(ItemCategory.Facility, plan.CreateFacilityId, 1);
        var facility = Build(plan.CreateFacilityId, site.AreaId, where);
        belongings.Learn(plan.Exp);
        return facility;
    }

    /// <summary>Puts a facility, or one plot of a farm, into storage. What it has finished can still be collected.</summary>
    public void Store(Placement placement)
    {
        var facility = player.Facilities.Get(placement.Id);
        var isPlot = Tables.Facility(facility.FacilityId).FacilityType == (int)FacilityType.Farmland;
        if (player.Runs.Any(run => run.UserFacilityId == placement.Id
            && (isPlot ? run.UserAreaPositionId == placement.Position.UserAreaPositionId : !player.Clock.HasPassed(run.CreationEndDate))))
            throw new Refusal("おしごと中の たてものは しまえません。");
        if (places.PlotsOf(facility).Count() == 1)
        {
            Remove(facility);
            return;
        }
        player.Placements.Remove(placement);
        player.Possessions.Find(facility.FacilityId)!.BuildCount--;
        facility.CreationCount--;
        NumberCrops(facility);
    }

    /// <summary>The plots behind a removed one move up, and their crops with them.</summary>
    void NumberCrops(UserFacility farm)
    {
        var plots = places.PlotsOf(farm).Select(plot => plot.Position.UserAreaPositionId).ToList();
        foreach (var run in player.Runs.Where(run => run.UserFacilityId == farm.UserFacilityId))
            run.GridNo = plots.IndexOf(run.UserAreaPositionId) + 1;
    }

    void Remove(UserFacility facility)
    {
        foreach (var plot in places.PlotsOf(facility).ToArray())
            player.Placements.Remove(plot);
        player.Facilities.Remove(facility);
        var owned = player.Possessions.Find(facility.FacilityId)!;
        owned.BuildCount--;
        owned.Level = Math.Max(owned.Level, facility.Level);
        TellOfAnimals(facility.FacilityId);
    }

    /// <summary>The shop only sells those that have a home.</summary>
    void TellOfAnimals(int facilityId)
        => player.TellsGoods |= Tables.Facility(facilityId).FacilityType == (int)FacilityType.AnimalFarm;

    /// <summary>
    /// Another version of the game did without these houses. Their ground may be taken:
    /// only those that have a place of their own stand there again.
    /// </summary>
    public void TakeBack(UserFacility[] houses)
    {
        foreach (var house in houses)
        {
            foreach (var slot in house.Slots!)
                (slot.UserCharaId, slot.IsWorking) = ("", false);
            if (player.Possessions.Find(house.FacilityId) is not { } owned)
                continue;
            owned.Level = Math.Max(owned.Level, house.Level);
            player.Facilities.Remove(house);
        }
    }

    /// <summary>What stands nowhere is in storage, and can be built; what stands somewhere is the player's.</summary>
    public void TakeStock()
    {
        var built = player.Facilities.GroupBy(static house => house.FacilityId, house => places.PlotsOf(house).Count())
            .ToDictionary(static kind => kind.Key, static kind => kind.Sum());
        foreach (var (kind, count) in built)
            if (count > 0 && player.Possessions.Find(kind) is null && player.Possessions.Recover($"{kind}") is null)
                player.Possessions.Add(new UserFacilityPossession { FacilityId = kind, CreatedCount = count });
        foreach (var owned in player.Possessions)
        {
            owned.BuildCount = built.GetValueOrDefault(owned.FacilityId);
            owned.PossessionCount = Math.Max(owned.PossessionCount, owned.BuildCount);
        }
    }

    /// <summary>A Mewkin works in one place at a time.</summary>
    public void Assign(int areaId, UserFacilitySlot?[]? slots)
    {
        player.Area(areaId);
        var crew = new Crew(player);
        crew.LetGo();
        foreach (var wanted in slots ?? [])
        {
            var facility = player.Facilities.Get(wanted?.UserFacilityId);
            var slot = Array.Find(facility.Slots!, slot => slot.FacilitySlotIndex == wanted!.FacilitySlotIndex) ?? throw Refusal.NotFound();
            if (string.IsNullOrEmpty(wanted!.UserCharaId))
            {
                slot.UserCharaId = "";
                continue;
            }
            if (slot.UserCharaId == wanted.UserCharaId)
                continue;
            (slot.UserCharaId, slot.IsWorking) = (crew.Call(wanted.UserCharaId), new Production(player).IsAtWork(facility));
            player.MissionBoard.Count(MissionGoal.Assign, facility.FacilityId);
        }
    }
}

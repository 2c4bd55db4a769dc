namespace Server.Tests;

// Houses: building, raising, ordering and collecting.
public sealed partial class IslandPlayer
{
    /// <summary>More of one thing than this is of no use to anybody.</summary>
    const int Plenty = 25;

    readonly Dictionary<int, int> productOf;
    Dictionary<int, int> stock = [];

    IEnumerable<UserFacility> Houses => notes.Houses.Where(house => house.AreaId == here);
    IEnumerable<UserChara> Neighbours => notes.Mewkins.Where(mewkin => mewkin.AreaId == here);

    IEnumerable<UserFacilityCreation> RunsOf(UserFacility house) => notes.Runs.Where(run => run.UserFacilityId == house.UserFacilityId);
    bool IsBusy(UserFacility house) => RunsOf(house).Any(run => !HasPassed(run.CreationEndDate));
    FacilityType TypeOf(UserFacility house) => (FacilityType)Tables.Facility(house.FacilityId).FacilityType;

    bool TakeWhatIsDone()
    {
        var done = notes.Runs.Where(run => HasPassed(run.CreationEndDate)).ToArray();
        if (done.Length == 0)
            return false;
        foreach (var run in done)
            notes.Runs.Remove(run);
        Send(new FacilityCollectApi { Param = { CollectData = [.. done.Select(static run => new CollectData(run))] } });
        return Take(2 + done.Select(static run => run.UserFacilityId).Distinct().Count());
    }

    /// <summary>A house is worth more to players than the benches in its way.</summary>
    bool Build()
    {
        foreach (var owned in notes.Owned.Where(owned => owned.BuildCount < owned.PossessionCount
            && Tables.Facility(owned.FacilityId).AreaId is var home && (home == 0 || home == here)))
        {
            var size = Tables.Facility(owned.FacilityId).ObjectSize;
            if (ground.RoomFor(size) is not { } place)
            {
                var inTheWay = ground.InTheWayOf(size);
                if (inTheWay.Length == 0)
                    continue;
                Send(new AreaRemoveObjectApi { Param = { PositionInfo = inTheWay } });
                ground.Clear(inTheWay);
                place = ground.RoomFor(size)!;
            }
            ground.Put(Send(new FacilityBuildApi
            {
                Param = { FacilityId = owned.FacilityId, AreaId = here, PositionInfo = place },
            }).UserFacilityPositions![0]);
            return Take(20);
        }
        return false;
    }

    bool CanPay(IEnumerable<ItemAmount>? items, int coins)
        => Area.Coin >= coins && (items ?? []).All(price => notes.Holds(price.ItemId) >= price.Amount);

    bool FinishSite()
    {
        foreach (var site in Houses.Where(house => TypeOf(house) == FacilityType.Building))
            if (Array.Find(Tables.Plans, plan => plan.FacilityId == site.FacilityId) is { } plan
                && CanPay(plan.RequiredItemForBuild, plan.RequiredCoinForBuild))
            {
                notes.Houses.Remove(site);
                ground.Clear(ground.PlotsOf[site.UserFacilityId]);
                ground.Put(Send(new FacilityUsePlanItemApi { Param = { UserFacilityId = site.UserFacilityId } }).UserFacilityPositions![0]);
                return Take(20);
            }
        return false;
    }

    /// <summary>What building sites and broken places wait for.</summary>
    IEnumerable<ItemAmount> Awaited
        => Houses.SelectMany(house => Array.Find(Tables.Plans, plan => plan.FacilityId == house.FacilityId)?.RequiredItemForBuild ?? [])
            .Concat(Tables.Places.Where(place => place.AreaId == here
                && notes.Repairs.Find(place.FixedAreaFacilityId) is { Status: FixedAreaFacilityStatus.Broken })
                .SelectMany(static place => place.RepairItemAmount));

    int KeptFor(int item) => Awaited.Where(price => price.ItemId == item).Sum(static price => price.Amount);

    FacilityLevel? NextOf(UserFacility house)
        => Tables.LevelsOf(house.FacilityId).FirstOrDefault(next => next.Level == house.Level + 1 && next.NeedUserLevel <= Area.Level);

    bool Improve()
    {
        var cheapest = Houses.Select(house => (House: house, Next: NextOf(house)))
            .Where(pair => pair.Next is { } next && CanPay(next.NeedItems, next.NeedCoin)
                && next.NeedItems.All(price => notes.Holds(price.ItemId) - KeptFor(price.ItemId) >= price.Amount))
            .OrderBy(static pair => pair.Next!.NeedCoin).FirstOrDefault();
        if (cheapest.Next is null)
            return false;
        Send(new FacilityLevelUpApi { Param = { UserFacilityId = cheapest.House.UserFacilityId, Level = cheapest.Next.Level } });
        return Take(15);
    }

    bool Repair()
    {
        foreach (var place in notes.Repairs.Where(static place => place.Status == FixedAreaFacilityStatus.Broken))
            if (Array.Find(Tables.Places, kind => kind.FixedAreaFacilityId == place.FixedAreaFacilityId && kind.AreaId == here) is { } kind
                && CanPay(kind.RepairItemAmount, kind.Coin)
                && notes.Tokens.Where(token => (int)Tables.Fixed.Token!.First(row => row.TokenId == token.TokenId).Type == kind.TokenType)
                    .Sum(static token => token.Amount) >= kind.TokenAmount)
            {
                Send(new FixedAreaFacilityRepairApi { Param = { UserFixedAreaFacilityId = place.UserFixedAreaFacilityId } });
                return Take(20);
            }
        return false;
    }

    /// <summary>What customers, wishes and the next steps of the island ask for, with what it takes to make that.</summary>
    Dictionary<int, int> Shortages()
    {
        var short_ = new Dictionary<int, int>();
        var open = new Queue<(int Item, int Amount)>();
        foreach (var wish in Stores.SelectMany(static store => store.Orders!).SelectMany(static order => order.DeliverItems!))
            open.Enqueue((wish.Id, wish.Amount));
        foreach (var price in Houses.Select(NextOf).SelectMany(static next => next?.NeedItems ?? []))
            open.Enqueue((price.ItemId, price.Amount));
        foreach (var price in Awaited)
            open.Enqueue((price.ItemId, price.Amount));
        foreach (var mission in notes.Missions.Where(static mission => mission.Status == UserMissionStatus.InProgress))
            if (Tables.Mission(int.Parse(mission.UserMissionId)) is { Goal: MissionGoal.Make, Target: > 0 } wish)
                open.Enqueue((wish.Target, notes.Holds(wish.Target) + Math.Min(10, mission.ClearCount - mission.Count)));

        var needs = new Dictionary<int, int>();
        for (var steps = 0; steps < 400 && open.TryDequeue(out var need); steps++)
        {
            var before = Math.Max(0, needs.GetValueOrDefault(need.Item) - Coming(need.Item));
            needs[need.Item] = needs.GetValueOrDefault(need.Item) + need.Amount;
            var missing = needs[need.Item] - Coming(need.Item);
            if (missing <= 0)
                continue;
            short_[need.Item] = missing;
            if (Tables.Recipes.FirstOrDefault(recipe => recipe.CreateItemId == need.Item && IsOpen(recipe)) is { } way)
                foreach (var material in way.RecipeMaterial.Where(material => material.ItemId != need.Item))
                    open.Enqueue((material.ItemId, material.UseCount * (missing - before + way.CreateItemCount - 1) / way.CreateItemCount));
        }
        return short_;
    }

    /// <summary>What is in the baskets, and what will soon be there.</summary>
    Dictionary<int, int> CountStock()
    {
        var stock = notes.Items.ToDictionary(static item => item.ItemId, static item => item.Amount);
        foreach (var run in notes.Runs)
            stock[productOf[run.RecipeId]] = stock.GetValueOrDefault(productOf[run.RecipeId]) + run.CreationCount;
        return stock;
    }

    int Coming(int item) => stock.GetValueOrDefault(item);

    bool IsOpen(RecipeRow recipe) => recipe.OpenUserLevel <= Area.Level && Houses.Any(house => house.FacilityId == recipe.FacilityId);

    /// <summary>Whoever has none left of a crop, neither in the basket nor in the ground, gets a seed.</summary>
    bool FetchSeed()
    {
        stock = CountStock();
        if (Tables.Recipes.FirstOrDefault(recipe => IsOpen(recipe) && Coming(recipe.CreateItemId) == 0
            && recipe.RecipeMaterial.Any(material => material.ItemId == recipe.CreateItemId)) is not { } crop)
            return false;
        Send(new ItemGrantUseUpApi { Param = { ItemId = crop.CreateItemId } });
        return Take(4);
    }

    bool Work()
    {
        if (FetchSeed())
            return true;
        var free = Houses.Where(house => TypeOf(house) != FacilityType.Building && RunsOf(house).Count() < house.CreationCount).ToArray();
        if (free.Length == 0)
            return false;
        // There are more houses than friends to work in them.
        var shortages = Shortages();
        foreach (var house in free.OrderByDescending(house => Tables.Recipes.Where(recipe => recipe.FacilityId == house.FacilityId)
            .Max(recipe => shortages.GetValueOrDefault(recipe.CreateItemId))))
        {
            if (!IsBusy(house) && FreeMewkins().Count() < house.Slots!.Length)
                continue;
            if (ChooseOrders(house, shortages) is not { Length: > 0 } orders)
                continue;
            if (!IsBusy(house))
                Assign(house);
            Send(new FacilityAddCreateStockApi
            {
                Param = { UserFacilityId = house.UserFacilityId, UserCharaId = house.Slots![0].UserCharaId, CreateData = orders },
            });
            return Take(8 + orders.Length);
        }
        return false;
    }

    IEnumerable<UserChara> FreeMewkins()
    {
        var busy = notes.Houses
            .Where(IsBusy)
            .SelectMany(static house => house.Slots!)
            .Select(static slot => slot.UserCharaId)
            .Concat(notes.Ports.SelectMany(static port => port.UserCharaIds ?? []))
            .Concat(notes.Journeys.SelectMany(static journey => journey.UserCharaIds ?? [])).Concat(
                notes.Bridges.SelectMany(static bridge => bridge.UserCharaAssignment!).Select(static spot => spot.UserCharaId)).ToHashSet();
        return Neighbours.Where(mewkin => !busy.Contains(mewkin.UserCharaId));
    }

    void Assign(UserFacility house)
    {
        var slots = house.Slots!.Zip(FreeMewkins(), (slot, mewkin) => new UserFacilitySlot
        {
            UserFacilityId = house.UserFacilityId,
            FacilitySlotIndex = slot.FacilitySlotIndex,
            UserCharaId = mewkin.UserCharaId,
        }).ToArray();
        Send(new FacilityAssignApi { Param = { AreaId = here, UserFacilitySlots = slots } });
        Take(3);
    }

    /// <summary>Fills the house with what is wanted most; before the player leaves, with what takes longest.</summary>
    CreateData[] ChooseOrders(UserFacility house, Dictionary<int, int> shortages)
    {
        var orders = new List<CreateData>();
        var (spent, made) = (new Dictionary<int, int>(), new Dictionary<int, int>());
        var recipes = Array.FindAll(Tables.Recipes, recipe => recipe.FacilityId == house.FacilityId && recipe.OpenUserLevel <= Area.Level);
        foreach (var place in FreePlacesOf(house))
        {
            var possible = recipes.Where(recipe => place.Suits(recipe)
                && recipe.RecipeMaterial.All(
                    material => notes.Holds(material.ItemId) - spent.GetValueOrDefault(material.ItemId) >= material.UseCount));
            var best = possible.Where(recipe => WorthOf(recipe, shortages, made.GetValueOrDefault(recipe.CreateItemId)) > 0)
                .MaxBy(recipe => WorthOf(recipe, shortages, made.GetValueOrDefault(recipe.CreateItemId)));
            if (best is null)
                continue;
            foreach (var material in best.RecipeMaterial)
                spent[material.ItemId] = spent.GetValueOrDefault(material.ItemId) + material.UseCount;
            made[best.CreateItemId] = made.GetValueOrDefault(best.CreateItemId) + best.CreateItemCount;
            orders.Add(new CreateData { RecipeId = best.RecipeId, UserAreaPositionId = place.PlotId, AnimalNo = place.Animal });
        }
        return [.. orders];
    }

    double WorthOf(RecipeRow recipe, Dictionary<int, int> shortages, int made)
    {
        if (IsLeaving)
            return recipe.UseTime;
        var missing = shortages.GetValueOrDefault(recipe.CreateItemId) - made;
        return missing > 0 ? 1000 + missing : Plenty - Coming(recipe.CreateItemId) - made;
    }

    readonly record struct WorkPlace(string? PlotId, int? Animal)
    {
        public bool Suits(RecipeRow recipe) => Animal is null || recipe.Attribute == $"{Animal}";
    }

    IEnumerable<WorkPlace> FreePlacesOf(UserFacility house) => TypeOf(house) switch
    {
        FacilityType.Farmland => ground.PlotsOf[house.UserFacilityId]
            .Where(plot => RunsOf(house).All(run => run.UserAreaPositionId != plot.UserAreaPositionId))
            .Select(static plot => new WorkPlace(plot.UserAreaPositionId, null)),
        FacilityType.AnimalFarm => Enumerable.Range(1, house.CreationCount)
            .Where(number => RunsOf(house).All(run => run.GridNo != number)).Select(static number => new WorkPlace(null, number)),
        _ => Enumerable.Repeat(default(WorkPlace), house.CreationCount - RunsOf(house).Count()),
    };
}

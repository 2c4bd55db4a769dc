namespace Server;

/// <summary>What facilities make, from the order to the basket.</summary>
public sealed class Production(Player player)
{
    const int CancelsADay = 20;

    /// <summary>The client's clock may run this much ahead, since it sees whole seconds only.</summary>
    internal const double Grace = 1.5;

    GameTables Tables => player.Tables;
    GameClock Clock => player.Clock;

    /// <summary>Facilities work their orders off one after another; on farms everything grows at the same time.</summary>
    static bool IsFarm(Facility kind) => kind.FacilityType is (int)FacilityType.Farmland or (int)FacilityType.AnimalFarm;

    public void Order(string? facilityId, CreateData?[]? orders)
    {
        var facility = player.Facilities.Get(facilityId);
        if (orders is not { Length: > 0 })
            throw Refusal.NotPossible();
        foreach (var order in orders)
            Start(facility, Tables.Facility(facility.FacilityId), order ?? throw Refusal.NotPossible());
        // Not earlier: whoever has just got something done here goes on with this.
        new Crew(player).LetGo();
        foreach (var slot in facility.Slots!)
            slot.IsWorking = !string.IsNullOrEmpty(slot.UserCharaId);
    }

    /// <inheritdoc cref="Crew.LetGo"/>
    public void LetWorkersGo(bool isAll = false)
    {
        foreach (var facility in player.Facilities.Where(facility => !IsAtWork(facility)))
            foreach (var slot in facility.Slots!.Where(slot => slot.IsWorking || isAll))
                (slot.UserCharaId, slot.IsWorking) = ("", false);
    }

    public bool IsAtWork(UserFacility facility) => RunsOf(facility).Any(run => !Clock.HasPassed(run.CreationEndDate));

    void Start(UserFacility facility, Facility kind, CreateData order)
    {
        var recipe = Array.Find(Tables.Recipes, recipe => recipe.RecipeId == order.RecipeId && recipe.FacilityId == facility.FacilityId)
            ?? throw Refusal.NotFound();
        if (player.Area(facility.AreaId).Level < recipe.OpenUserLevel)
            throw new Refusal($"レベル{recipe.OpenUserLevel}に なったら つくれます。");
        var runs = RunsOf(facility).ToArray();
        if (runs.Length >= facility.CreationCount)
            throw new Refusal("もう いっぱいです。できたものを うけとってください。");
        var (plot, number) = PlaceFor(facility, kind, order, runs);
        new Belongings(player, facility.AreaId)
            .Pay(recipe.RecipeMaterial?.Select(material => new ItemAmount { ItemId = material.ItemId, Amount = material.UseCount }), 0);

        int seconds = recipe.GetCreationTime(PercentSaved(facility, recipe));
        Begin(facility, recipe, plot, number, IsFarm(kind) ? Clock.Second : Later(Clock.Second, EndOf(runs)), seconds);
    }

    void Begin(UserFacility facility, RecipeRow recipe, string? plot, int number, DateTime start, int seconds)
        => player.Runs.Add(new UserFacilityCreation
        {
            UserFacilityCreationId = Belongings.NewId(), UserFacilityId = facility.UserFacilityId, UserAreaPositionId = plot,
            GridNo = number,
            RecipeId = recipe.RecipeId, CreationCount = recipe.CreateItemCount, UseTime = seconds, Exp = recipe.Exp,
            CreationStartDate = start, CreationEndDate = start.AddSeconds(seconds),
        });

    /// <summary>Whoever comes to the island for the first time finds a house at work, which goes on for so many seconds.</summary>
    public void Welcome(UserFacility facility, int seconds)
    {
        foreach (var (slot, mewkin) in facility.Slots!.Zip(player.Mewkins))
            (slot.UserCharaId, slot.IsWorking) = (mewkin.UserCharaId, true);
        Begin(
            facility,
            Tables.Recipes.Where(recipe => recipe.FacilityId == facility.FacilityId).MinBy(static recipe => recipe.OpenUserLevel)!,
            Belongings.NewId(), 1, Clock.Second, seconds);
    }

    /// <summary>A plot or an animal is busy with one thing; elsewhere the next free number will do.</summary>
    (string? Plot, int Number) PlaceFor(UserFacility facility, Facility kind, CreateData order, UserFacilityCreation[] runs)
    {
        var plots = new Places(player).PlotsOf(facility).Select(plot => plot.Position.UserAreaPositionId).ToList();
        int number = kind.FacilityType switch
        {
            (int)FacilityType.Farmland => plots.IndexOf(order.UserAreaPositionId) + 1,
            (int)FacilityType.AnimalFarm => order.AnimalNo ?? 0,
            _ => Enumerable.Range(1, runs.Length + 1).First(number => runs.All(run => run.GridNo != number)),
        };
        // Each animal likes something else.
        if (kind.FacilityType == (int)FacilityType.AnimalFarm
            && Tables.Recipe(order.RecipeId).GetAttributeByInt() is > 0 and var wanted && wanted != number)
            throw Refusal.NotPossible();
        if (number < 1 || number > facility.CreationCount || runs.Any(run => run.GridNo == number))
            throw Refusal.NotPossible();
        // Elsewhere each job has a place of its own, by which it can be cancelled alone.
        return (kind.FacilityType == (int)FacilityType.Farmland ? order.UserAreaPositionId : Belongings.NewId(), number);
    }

    /// <summary>Crops are their own seeds: whoever has none left of a kind, neither in the basket nor in the ground, gets one.</summary>
    public void GrantSeed(int itemId)
    {
        var recipe = Array.Find(
            Tables.Recipes,
            recipe => recipe.CreateItemId == itemId && recipe.RecipeMaterial?.Any(material => material.ItemId == itemId) == true);
        var isLeft = player.Items.Find(itemId) is { Amount: > 0 } || player.Runs.Any(run => run.RecipeId == recipe?.RecipeId);
        if (recipe is null || isLeft || player.Area(player.User.CurrentAreaId).Level < recipe.OpenUserLevel)
            throw Refusal.NotPossible();
        new Belongings(player).Give(ItemCategory.Item, itemId, 1);
    }

    int PercentSaved(UserFacility facility, Recipe recipe) => Tables.LevelsOf(facility.FacilityId)
        .Where(level => level.Level <= facility.Level)
        .SelectMany(level => level.FacilitySkill ?? [])
        .Where(skill => skill.FacilitySkillType == FacilitySkillType.SpeedUpAllRecipe || skill.TargetId == recipe.RecipeId)
        .Select(skill => skill.Value)
        .DefaultIfEmpty()
        .Max();

    IEnumerable<UserFacilityCreation> RunsOf(UserFacility facility)
        => player.Runs.Where(run => run.UserFacilityId == facility.UserFacilityId);

    static DateTime EndOf(IEnumerable<UserFacilityCreation> runs) => runs.Select(run => run.CreationEndDate).DefaultIfEmpty().Max();
    static DateTime Later(DateTime a, DateTime b) => a > b ? a : b;

    public void Collect(CollectData?[]? baskets)
    {
        foreach (var basket in baskets ?? [])
            foreach (var id in basket?.UserFacilityCreationIds ?? [])
            {
                var run = player.Runs.Get(id);
                if (run.UserFacilityId != basket!.UserFacilityId || Clock.SecondsUntil(run.CreationEndDate) > Grace)
                    throw Refusal.NotPossible();
                Collect(run);
            }
    }

    void Collect(UserFacilityCreation run)
    {
        var recipe = Tables.Recipe(run.RecipeId);
        player.Runs.Remove(run);
        int areaId = player.Facilities.Find(run.UserFacilityId)?.AreaId ?? player.User.CurrentAreaId;
        var belongings = new Belongings(player, areaId);
        belongings.Give(recipe.CreateItemCategory, recipe.CreateItemId, run.CreationCount);
        belongings.Learn(run.Exp);
        player.Diary.Made += run.CreationCount;
        if (recipe.CreateItemCategory == ItemCategory.Item)
            new CollectionBook(player).Make(recipe.CreateItemId, run.CreationCount);
        player.MissionBoard.Count(MissionGoal.Make, recipe.CreateItemId, run.CreationCount);
        player.MissionBoard.Count(MissionGoal.Work, recipe.FacilityId);
    }

    /// <summary>
    /// What a facility had finished when it was put away and nobody fetched: a
    /// client must not meet work without its facility.
    /// </summary>
    public void CollectLeftovers() => Collect([.. player.Runs.Where(run => player.Facilities.Find(run.UserFacilityId) is null)]);

    /// <summary>Whether or not anybody waits in the house for it.</summary>
    public void Collect(UserFacilityCreation[] runs)
    {
        foreach (var run in runs)
            Collect(run);
    }

    /// <summary>Ends work at once, for rubies by the time that it would still take. The player was told a price for each job.</summary>
    public void Hurry(string? facilityId, string?[]? runIds)
    {
        var facility = player.Facilities.Get(facilityId);
        var runs = (runIds ?? []).Distinct().Select(player.Runs.Get).ToArray();
        if (runs.Length == 0 || runs.Any(run => run.UserFacilityId != facilityId || Clock.HasPassed(run.CreationEndDate)))
            throw Refusal.NotPossible();
        new Belongings(player, facility.AreaId).PayRubies(runs.Sum(run => Tables.PriceOfTime((int)Math.Ceiling(Remaining(run)))));
        foreach (var run in runs)
            run.CreationEndDate = Clock.Second;
        if (!IsFarm(Tables.Facility(facility.FacilityId)))
            CloseRanks(facility);
    }

    double Remaining(UserFacilityCreation run) => Math.Min(run.UseTime, Clock.SecondsUntil(run.CreationEndDate));

    /// <summary>What waited starts as soon as the line before it is done.</summary>
    void CloseRanks(UserFacility facility)
    {
        var free = Clock.Second;
        foreach (var run in RunsOf(facility).Where(run => !Clock.HasPassed(run.CreationEndDate)).OrderBy(run => run.CreationEndDate))
        {
            if (!Clock.HasPassed(run.CreationStartDate))
            {
                run.CreationStartDate = free;
                run.CreationEndDate = free.AddSeconds(run.UseTime);
            }
            free = run.CreationEndDate;
        }
    }

    /// <summary>Gives unfinished work up and the materials back. Without a plot, all of the facility's.</summary>
    public UserFacilityCancel Cancel(string? facilityId, string? plot)
    {
        var facility = player.Facilities.Get(facilityId);
        var runs = RunsOf(facility).Where(
            run => !Clock.HasPassed(run.CreationEndDate) && (string.IsNullOrEmpty(plot) || run.UserAreaPositionId == plot)).ToArray();
        var diary = player.Diary;
        if (Clock.HasPassed(diary.CancelledResetAt))
            (diary.Cancelled, diary.CancelledResetAt) = (0, Clock.Tomorrow);
        if (runs.Length == 0)
            throw Refusal.NotPossible();
        if (diary.Cancelled >= CancelsADay)
            throw Refusal.EnoughCancelled(CancelsADay);
        diary.Cancelled++;
        foreach (var run in runs)
        {
            player.Runs.Remove(run);
            foreach (var material in Tables.Recipe(run.RecipeId).RecipeMaterial ?? [])
                new Belongings(player, facility.AreaId).Give(ItemCategory.Item, material.ItemId, material.UseCount);
        }
        if (!IsFarm(Tables.Facility(facility.FacilityId)))
            CloseRanks(facility);
        return new UserFacilityCancel
        {
            CancelCount = diary.Cancelled, MaxCancelCount = CancelsADay, NextResetAt = diary.CancelledResetAt,
            UserFacilityCreationIds = [.. runs.Select(static run => run.UserFacilityCreationId)],
        };
    }
}

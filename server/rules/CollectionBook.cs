namespace Server;

/// <summary>What the player has made, caught, found and built, and what that is worth. Everything of that kind has a page.</summary>
public sealed class CollectionBook(Player player)
{
    const int ItemPages = 1_000_000, FishPages = 2_000_000, TreasurePages = 3_000_000, HousePages = 4_000_000, Digits = 1_000_000;

    static readonly int[] madeSteps = [1, 10, 30, 80, 200], foundSteps = [1, 3, 8, 16, 30], levelSteps = [1, 2, 3, 4, 5];
    static readonly int[] coins = [20, 60, 150, 300];
    const int LastReward = 5;

    /// <summary>
    /// A page for whatever the recipes make, the lures catch and the expeditions bring, and for each house that is built.
    /// </summary>
    public static Research[] PagesFor(GameTables tables)
    {
        Research[] pages =
        [
            .. tables.Recipes.Where(static recipe => recipe.CreateItemCategory == ItemCategory.Item)
                .GroupBy(static recipe => recipe.CreateItemId)
                .Select(recipes => Page(
                    tables.Facility(recipes.First().FacilityId).AreaId, ItemPages, tables.Item(recipes.Key),
                    ResearchCategory.Recipe, madeSteps)),
            .. tables.Catches.Select(
                fish => Page(Arrival.FirstArea, FishPages, tables.Item(fish.Reward.Id), ResearchCategory.Fish, foundSteps)),
            .. tables.Fixed.Items!.Where(static item => item.ItemType == (int)ItemType.ExpeditionTreasure)
                .Select(static item => Page(Arrival.FirstArea, TreasurePages, item, ResearchCategory.Treasure, foundSteps)),
            .. tables.Fixed.Facilities!.Where(static house => house.FacilityType == (int)FacilityType.Default)
                .Select(static house => Page(
                    house.AreaId, HousePages + house.FacilityId, house.Name, house.Description, ResearchCategory.Facility,
                    ItemCategory.Facility, house.FacilityId, levelSteps)),
        ];
        // Each part of the book counts its pages from the first to the last.
        foreach (var part in pages.GroupBy(static page => page.Category))
            foreach (var (i, page) in part.OrderBy(static page => page.ResearchId).Index())
                page.Number = i + 1;
        return pages;
    }

    static Research Page(int areaId, int pages, Item item, ResearchCategory category, int[] steps)
        => Page(areaId, pages + item.ItemId % Digits, item.Name, item.Description, category, ItemCategory.Item, item.ItemId, steps);

    static Research Page(
        int areaId, int id, string name, string description, ResearchCategory category, ItemCategory type, int thing,
        int[] steps) => new()
        {
            ResearchId = id, AreaId = areaId, Name = name, Description = description, Category = category, ObjectType = type,
            ObjectId = thing, ItemId = thing,
            Steps = [.. steps.Select(static (count, i) => new ResearchStep
            {
                Count = count,
                Rewards = [i < coins.Length
                    ? new Reward { Type = ItemCategory.Coin, Amount = coins[i] }
                    : new Reward { Type = ItemCategory.StarRuby, Amount = LastReward }],
            })],
        };

    Research[] Pages => player.Tables.Fixed.Research ?? [];

    public void Make(int itemId, int amount)
    {
        if (Array.Find(Pages, page => page.ObjectType == ItemCategory.Item && page.ObjectId == itemId) is { } page)
            Reach(page, Of(page).Count + amount);
    }

    /// <summary>A house stands, or stands higher than before.</summary>
    public void Build(UserFacility house)
    {
        if (Array.Find(Pages, page => page.ObjectType == ItemCategory.Facility && page.ObjectId == house.FacilityId) is { } page)
            Reach(page, house.Level);
    }

    /// <summary>All pages. Houses of older islands were built without the book, and treasures bought.</summary>
    public UserResearch[] Read()
    {
        foreach (var house in player.Facilities)
            Build(house);
        foreach (var page in Pages)
        {
            if (page.Category == ResearchCategory.Treasure && player.Items.Find(page.ObjectId) is { } held)
                Reach(page, held.Amount);
            var state = Of(page);
            if (state.Status == UserResearchStatus.Unknown && IsInReach(page))
                state.Status = UserResearchStatus.Acquirable;
        }
        return [.. player.Researches];
    }

    bool IsInReach(Research page) => page.Category switch
    {
        ResearchCategory.Facility => player.Possessions.Find(page.ObjectId) is not null,
        ResearchCategory.Fish => player.Tables.Catches.Any(
            fish => fish.Reward.Id == page.ObjectId && !fish.IsSecret && player.Lures.Find(fish.LureId) is not null),
        ResearchCategory.Treasure => player.Tables.Finds.Any(find => find.RewardId == page.ObjectId
            && player.Tables.Destinations.Any(place => place.ExpeditionId == find.ExpeditionId && place.Level <= player.User.MaxAreaLevel)),
        _ => player.Tables.Recipes.Any(recipe => recipe.CreateItemId == page.ObjectId
            && player.Facilities.Any(
                house => house.FacilityId == recipe.FacilityId && recipe.OpenUserLevel <= player.Area(house.AreaId).Level)),
    };

    UserResearch Of(Research page) => player.Researches.GetOrAdd(new UserResearch { ResearchId = page.ResearchId });

    void Reach(Research page, int count)
    {
        var state = Of(page);
        if (count <= state.Count)
            return;
        var step = page.Steps.LastOrDefault(step => step.Count > state.Count && step.Count <= count);
        (state.Count, state.Status) = (count, UserResearchStatus.Acquired);
        if (step is null)
            return;
        state.Achieved = true;
        player.Discoveries.Add(new ResearchNotification { ResearchId = page.ResearchId, Message = Tell(page, step) });
    }

    static string Tell(Research page, ResearchStep step) => step.Count == 1 ? $"「{page.Name}」が のりました！"
        : page.Category == ResearchCategory.Facility
        ? $"「{page.Name}」が レベル{step.Count}に なりました！"
        : $"「{page.Name}」の きろくが {step.Count}に なりました！";

    /// <summary>Gives what was reached since the last time.</summary>
    public Reward[] Receive(int researchId)
    {
        var state = player.Researches.Get($"{researchId}");
        var page = Array.Find(Pages, page => page.ResearchId == researchId) ?? throw Refusal.NotFound();
        Reward[] rewards = [.. page.Steps.Where(step => step.Count > state.ReceivedCount && step.Count <= state.Count)
            .SelectMany(static step => step.Rewards)];
        (state.ReceivedCount, state.Achieved) = (state.Count, false);
        new Belongings(player).Give(rewards);
        return rewards;
    }

    public static void Send(
        UserStorage storage, IReadOnlyCollection<UserResearch> changed, IEnumerable<UserResearch> all, GameTables tables)
    {
        storage.UserResearch = [.. changed];
        storage.UserResearchSummary = [.. tables.Fixed.Research!.GroupBy(static page => page.AreaId).Select(area
            => new UserResearchSummary
            {
                AreaId = area.Key,
                AchievedCount = area.Join(all, static page => page.ResearchId, static state => state.ResearchId, static (_, state) => state)
                    .Count(static state => state.Achieved),
            })];
    }
}

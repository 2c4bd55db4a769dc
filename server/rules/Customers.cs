namespace Server;

/// <summary>
/// Who comes to the store, what they wish for and what they give. Each place in the line has somebody in it or on the way:
/// whoever leaves is followed by the next one.
/// </summary>
public sealed class Customers(Player player)
{
    const int FewestPlaces = 3, MostPlaces = 8, LevelsForAPlace = 2;

    /// <summary>Customers who live near each other come together, so that some are let in before their time.</summary>
    const double TooEarly = 32;

    // Seconds until the next one comes.
    static readonly (int Least, int Most) FirstOnes = (5, 30),
        AfterADelivery = (15, 50),
        AfterTheLastOne = (3, 8),
        AfterARefusal = (90, 150);

    /// <summary>What a customer looks like.</summary>
    public const int Looks = 8;
    const int VipLevel = 4, VipOneIn = 12, VipPays = 2;
    const int TicketLevel = 3, TicketOneIn = 9, ShipTicket = 1, WorthOfShipTicket = 500;
    const int SomethingNewOneIn = 5;

    /// <summary>Those that are about something to bake or to build with.</summary>
    static readonly int[] PuzzleTickets = [1, 5, 7, 9, 11];

    GameTables Tables => player.Tables;
    Random Luck => player.Island.Luck;

    /// <summary>In the line, for a player of that level.</summary>
    public static int PlacesAt(int level) => Math.Min(FewestPlaces + (level - 1) / LevelsForAPlace, MostPlaces);

    /// <summary>Opens the stores of all areas that the player has reached, and lets somebody set out for every free place.</summary>
    public void FillUp()
    {
        foreach (var store in Tables.Master.Store ?? [])
            if (player.Areas.Find(store.AreaId) is { } area)
                FillUp(player.Stores.Find(store.StoreId) ?? Open(store), area);
    }

    UserStore Open(Store kind)
    {
        var store = new UserStore { UserStoreId = Belongings.NewId(), StoreId = kind.StoreId, Orders = [], OrderReserves = [] };
        store.Slots = [new UserStoreSlot { UserStoreId = store.UserStoreId, UserStoreSlotId = Belongings.NewId(), UserCharaId = "" }];
        player.Stores.Add(store);
        player.TellsStores = true;
        return store;
    }

    void FillUp(UserStore store, UserArea area)
    {
        store.MaxOrderCount = PlacesAt(area.Level);
        for (var (count, wait) = (store.Orders!.Length + store.OrderReserves!.Length, 0); count < store.MaxOrderCount; count++)
            SetOut(store, wait += Luck.Next(FirstOnes.Least, FirstOnes.Most));
    }

    UserStoreOrderReserve SetOut(UserStore store, int seconds)
    {
        var next = new UserStoreOrderReserve
        {
            UserStoreId = store.UserStoreId, UserStoreOrderReserveId = Belongings.NewId(), CreatedAt = player.Clock.Second,
            StartAt = player.Clock.Second.AddSeconds(seconds),
        };
        store.OrderReserves = [.. store.OrderReserves!, next];
        return next;
    }

    UserStoreOrderReserve SetOut(UserStore store, (int Least, int Most) seconds) => SetOut(store, Luck.Next(seconds.Least, seconds.Most));

    UserStore StoreOf(string? id) => player.Stores.FirstOrDefault(store => store.UserStoreId == id) ?? throw Refusal.NotFound();

    /// <summary>They are there, and say what they wish for. Whoever asks again hears the same.</summary>
    public UserStoreOrder[] LetIn(string? storeId, string?[]? ids)
    {
        var store = StoreOf(storeId);
        return [.. (ids ?? []).Select(id => Array.Find(store.Orders!, order => order.UserStoreOrderId == id) ?? LetIn(store, id))];
    }

    UserStoreOrder LetIn(UserStore store, string? id)
    {
        var coming = Array.Find(store.OrderReserves!, coming => coming.UserStoreOrderReserveId == id) ?? throw Refusal.NotFound();
        if (player.Clock.SecondsUntil(coming.StartAt) > TooEarly)
            throw Refusal.NotPossible();
        var order = Wish(store, coming.UserStoreOrderReserveId);
        order.ComesAt = coming.StartAt;
        store.OrderReserves = [.. store.OrderReserves!.Where(other => other != coming)];
        store.Orders = [.. store.Orders!, order];
        return order;
    }

    UserStoreOrder Wish(UserStore store, string id)
    {
        var area = player.Area(AreaOf(store));
        var isVip = area.Level >= VipLevel && Luck.Next(VipOneIn) == 0;
        var wishes = AskFor(store, area);
        int pays = isVip ? VipPays : 1;
        int coins = pays * wishes.Sum(wish => wish.Amount * PriceOf(wish.Id).Coin),
            experience = pays * wishes.Sum(wish => wish.Amount * PriceOf(wish.Id).Exp);
        var tickets = area.Level >= TicketLevel && Luck.Next(TicketOneIn) == 0 ? TicketFor(coins) : [];
        return new UserStoreOrder
        {
            UserStoreOrderId = id, DeliverItems = wishes, Count = 1, NpcType = isVip ? NpcType.Vip : NpcType.Normal,
            SkinId = SomebodyElse(store), OriginRewardCoin = coins,
            Rewards = [new Reward(ItemCategory.Coin, 0, tickets is [] ? coins : 0), new Reward(ItemCategory.UserExp, 0, experience)],
            ExtraRewards = tickets,
            RewardAddAmount = tickets is [{ Type: ItemCategory.Token }] && new Passes(player).Has(SubscriptionPassType.TokenAmountUp)
                ? TicketsOfPass
                : 0,
        };
    }

    /// <summary>None for an order that costs more than any ticket is worth.</summary>
    Reward[] TicketFor(int coins)
    {
        if (Luck.Next(2) == 0)
            return coins <= WorthOfShipTicket ? [new Reward(ItemCategory.Token, ShipTicket, 1)] : [];
        int[] fair = Array.FindAll(
            PuzzleTickets,
            id => Tables.Goods.First(good => good.Type == ItemCategory.PuzzlePass && good.ContentId == id).Coins >= coins);
        return fair is [] ? [] : [new Reward(ItemCategory.PuzzlePass, fair[Luck.Next(fair.Length)], 1)];
    }

    /// <summary>Whoever comes first of all wants one of what the player has just learned to make.</summary>
    DeliverItem[] AskFor(UserStore store, UserArea area)
    {
        if (player.Diary.Served == 0 && store.Orders!.Length == 0)
            return [Some(SimplestThing(area), 1)];
        return
        [
            .. Choose(store, area, HowManyKinds(area.Level)).Select(recipe => Some(recipe, Luck.Next(1, MostOf(recipe, area.Level) + 1))),
        ];

        static DeliverItem Some(RecipeRow recipe, int amount)
            => new() { Category = ItemCategory.Item, Id = recipe.CreateItemId, Amount = amount };
    }

    /// <summary>On top of the ticket that a customer pays with.</summary>
    const int TicketsOfPass = 1;

    int AreaOf(UserStore store) => Tables.Master.Store!.First(kind => kind.StoreId == store.StoreId).AreaId;

    /// <summary>Nobody asks for more of a thing than can be made in so many seconds.</summary>
    const int PatienceForWork = 120;

    int HowManyKinds(int level) => 1 + Luck.Next(level switch { < 3 => 1, < 7 => 2, _ => 3 });

    /// <summary>Never more than fits into a bag.</summary>
    static int MostOf(RecipeRow recipe, int level) => Math.Clamp(PatienceForWork / recipe.UseTime, 1, Math.Min(2 + level / 2, 6));

    StoreItem PriceOf(int item) => Tables.Fixed.StoreItem!.First(price => price.ItemId == item);

    /// <summary>Nobody stands in the line twice.</summary>
    int SomebodyElse(UserStore store)
    {
        int[] others = [.. Enumerable.Range(1, Looks).Except(store.Orders!.Select(order => order.SkinId))];
        return others.Length > 0 ? others[Luck.Next(others.Length)] : Luck.Next(Looks) + 1;
    }

    /// <summary>
    /// Things that the player can make. Now and then one of them is something that the player never had. While there is little to
    /// choose from, nobody asks for the same as the others in the line.
    /// </summary>
    RecipeRow[] Choose(UserStore store, UserArea area, int kinds)
    {
        var own = WhatCanBeMade(area);
        RecipeRow[] goods = [.. own, .. WhatWasBroughtHome(area, FewestPlaces + own.Length / 2)];
        Luck.Shuffle(goods);
        var isNew = goods.ToLookup(recipe => player.Items.Find(recipe.CreateItemId) is null);
        var wanted = goods.Length > 2 * store.MaxOrderCount
            ? []
            : store.Orders!.SelectMany(static order => order.DeliverItems!).Select(static wish => wish.Id).ToHashSet();
        return [.. (Luck.Next(SomethingNewOneIn) == 0 ? isNew[true] : []).Take(1).Concat(isNew[false]).Concat(isNew[true])
            .Distinct().OrderBy(recipe => wanted.Contains(recipe.CreateItemId)).Take(kinds)];
    }

    /// <summary>In the houses that stand there. What it takes is made there as well, or on another island of the player.</summary>
    RecipeRow[] WhatCanBeMade(UserArea area)
    {
        var barn = new Barn(player);
        var houses = player.Facilities.Select(static house => (house.FacilityId, house.AreaId)).ToHashSet();
        bool IsOpen(RecipeRow recipe, UserArea where) => recipe.CreateItemCategory == ItemCategory.Item
            && recipe.OpenUserLevel <= where.Level && houses.Contains((recipe.FacilityId, where.AreaId)) && barn.CanMake(recipe);
        var open = Tables.Recipes.Where(recipe => player.Areas.Any(where => IsOpen(recipe, where))).ToList();
        var made = new HashSet<int>();
        while (open.Find(HasMaterials) is { } next)
        {
            made.Add(next.CreateItemId);
            open.Remove(next);
        }
        // Some things are made in two houses, and wished for once.
        var goods = Tables.Recipes
            .Where(recipe => made.Contains(recipe.CreateItemId) && IsOpen(recipe, area) && HasPrice(recipe.CreateItemId))
            .DistinctBy(static recipe => recipe.CreateItemId).ToArray();
        // Without a house, people still ask for the simplest thing that there is.
        return goods.Length > 0 ? goods : [SimplestThing(area)];

        // What grows from itself only needs soil.
        bool HasMaterials(RecipeRow recipe) => (recipe.RecipeMaterial ?? [])
            .All(material => material.ItemId == recipe.CreateItemId || made.Contains(material.ItemId));
    }

    RecipeRow SimplestThing(UserArea area) => Tables.Recipes.Where(
        recipe => Tables.Facility(recipe.FacilityId).IsIn(area.AreaId)).MinBy(static recipe => recipe.OpenUserLevel)!;

    /// <summary>
    /// Fish, finds and what is made on other islands can't be ordered here: people ask
    /// for some of those that they have seen with the player.
    /// </summary>
    RecipeRow[] WhatWasBroughtHome(UserArea area, int most)
    {
        RecipeRow[] seen = [.. player.Items
            .Where(item => item.Amount > 0 && HasPrice(item.ItemId)
                && !Tables.Recipes.Any(
                    recipe => recipe.CreateItemId == item.ItemId && Tables.Facility(recipe.FacilityId).IsIn(area.AreaId)))
            // Of each, one is enough.
            .Select(static item => new RecipeRow { CreateItemId = item.ItemId, UseTime = PatienceForWork })];
        Luck.Shuffle(seen);
        return seen[..Math.Min(seen.Length, most)];
    }

    bool HasPrice(int item) => Array.Exists(Tables.Fixed.StoreItem!, price => price.ItemId == item);

    /// <summary>The customer gets everything, pays, and goes home. Nobody lets a store stand empty for long.</summary>
    public UserStoreOrderReserve Deliver(string? storeId, string? orderId)
    {
        var (store, order) = Find(storeId, orderId);
        var belongings = new Belongings(player, AreaOf(store));
        belongings.Pay(order.DeliverItems!.Select(static wish => new ItemAmount { ItemId = wish.Id, Amount = wish.Amount }), 0);
        var next = Replace(store, order, Array.Exists(store.Orders!, other => other != order && IsThere(other)) ? AfterADelivery : AfterTheLastOne);
        belongings.Give(order.Rewards);
        belongings.Give(order.ExtraRewards);
        if (order.RewardAddAmount > 0)
            belongings.Give(ItemCategory.Token, ShipTicket, order.RewardAddAmount);
        player.Diary.Served++;
        player.MissionBoard.Count(MissionGoal.Serve, AreaOf(store));
        return next;
    }

    bool IsThere(UserStoreOrder order) => player.Clock.SecondsUntil(order.ComesAt) <= 0;

    /// <summary>The player has sent the customer away; it takes a while until somebody else dares to come.</summary>
    public UserStoreOrderReserve SendAway(string? storeId, string? orderId)
    {
        var (store, order) = Find(storeId, orderId);
        return Replace(store, order, AfterARefusal);
    }

    (UserStore, UserStoreOrder) Find(string? storeId, string? orderId)
    {
        var store = StoreOf(storeId);
        return (store, Array.Find(store.Orders!, order => order.UserStoreOrderId == orderId) ?? throw Refusal.NotFound());
    }

    UserStoreOrderReserve Replace(UserStore store, UserStoreOrder order, (int Least, int Most) seconds)
    {
        store.Orders = [.. store.Orders!.Where(other => other != order)];
        return SetOut(store, seconds);
    }

    public UserStore[] Assign(UserStoreSlot?[]? slots)
    {
        foreach (var wanted in slots ?? [])
        {
            var slot = StoreOf(wanted?.UserStoreId).Slots![0];
            slot.UserCharaId = string.IsNullOrEmpty(wanted!.UserCharaId) ? "" : player.Mewkins.Get(wanted.UserCharaId).UserCharaId;
        }
        return [.. player.Stores];
    }
}

namespace Server;

/// <summary>Decorations come out of the storage onto the island and back, and Mewkins find things at them.</summary>
public sealed class Decorations(Player player)
{
    const int SecondsPerCoin = 6;
    const int MostCoins = 8;

    /// <summary>
    /// All islands together: so quickly coins come, however many toys there are,
    /// and so many lie about while nobody picks any up.
    /// </summary>
    const double SecondsPerCoinAround = 2.5;
    const int MostCoinsAround = 40;

    const int FindsPerLesson = 6;

    /// <summary>So much of them lies in one place at most: the next one has something, too.</summary>
    const double MostOfCoinsAround = 0.4;

    readonly Places places = new(player);

    /// <summary>Each one brings experience once: as soon as more of them stand on the islands than ever before.</summary>
    public ObjectAmount[] Put(string? userDecoId, PositionInfo? where)
    {
        var owned = player.Decos.Get(userDecoId);
        if (owned.UseAmount >= owned.Amount)
            throw new Refusal("のこりが ありません。");
        int areaId = player.User.CurrentAreaId;
        owned.LastPutAt = player.Clock.Now;
        places.Put(AreaPositionObjectType.Deco, areaId, owned.UserDecoId, where).RewardedAt = owned.LastPutAt;
        CountPlaced(owned);
        player.MissionBoard.Count(MissionGoal.Decorate, owned.DecoId);
        if (owned.PutRewardReceivedAmount >= owned.UseAmount)
            return [];
        owned.PutRewardReceivedAmount++;
        int experience = ExperienceFor(player.Tables.Deco(owned.DecoId).Rarity);
        new Belongings(player, areaId).Learn(experience);
        return [new ObjectAmount { ObjectType = ItemCategory.UserExp, Amount = experience }];
    }

    static int ExperienceFor(DecoRarity rarity) => rarity switch
    {
        DecoRarity.S => 12,
        DecoRarity.A => 6,
        DecoRarity.B => 3,
        _ => 1,
    };

    public DecoPosition Move(PositionInfo? from, PositionInfo? to)
    {
        var placement = places.Find(AreaPositionObjectType.Deco, from);
        places.Move(placement, to);
        return Describe(placement);
    }

    public void Store(Placement placement)
    {
        player.Placements.Remove(placement);
        CountPlaced(player.Decos.Get(placement.Id));
    }

    /// <summary>What is nowhere to be seen lies in storage, and what stands somewhere is the player's.</summary>
    public void TakeStock()
    {
        foreach (var owned in player.Decos)
        {
            CountPlaced(owned);
            owned.Amount = Math.Max(owned.Amount, owned.UseAmount);
        }
    }

    void CountPlaced(UserDeco owned)
    {
        owned.Detail = [
            .. player.Placements.Where(placement => placement.Type == AreaPositionObjectType.Deco && placement.Id == owned.UserDecoId)
                .GroupBy(
                    placement => placement.AreaId,
                    (areaId, placed) => new UserDecoUseDetail { AreaId = areaId, UseAmount = placed.Count() })];
        owned.UseAmount = owned.Detail.Sum(area => area.UseAmount);
    }

    /// <summary>
    /// Coins that lay about where Mewkins played; now and then the player learns something from
    /// them instead. They gather with time, however often somebody asks.
    /// </summary>
    /// <param name="mewkinIds">Who plays there now. Whoever left something may have gone on.</param>
    public Reward[] Search(int parkId, string? placementId, string?[]? mewkinIds)
    {
        var placement = player.Placements.Get(placementId);
        if (placement.Type != AreaPositionObjectType.Deco || placement.Position.ParkId != parkId
            || !player.Tables.Deco(player.Decos.Get(placement.Id).DecoId).IsDropReward)
            throw Refusal.NotPossible();
        foreach (var id in mewkinIds ?? [])
            player.Mewkins.Get(id);
        var (now, diary) = (player.Clock.Now, player.Diary);
        var foundUpTo = new DateTime(
            Math.Max(diary.CoinsFoundUpTo.Ticks, now.AddSeconds(-MostCoinsAround * SecondsPerCoinAround).Ticks),
            DateTimeKind.Utc);
        int around = CoinsSince(foundUpTo, SecondsPerCoinAround);
        int here = Math.Min(CoinsSince(placement.RewardedAt, SecondsPerCoin), MostCoins);
        int coins = Math.Min(here, Math.Min(around, Math.Max(1, (int)(around * MostOfCoinsAround))));
        if (coins == 0)
            throw Refusal.NotPossible();
        placement.RewardedAt = now;
        diary.CoinsFoundUpTo = foundUpTo.AddSeconds(coins * SecondsPerCoinAround);
        var find = ++diary.Finds % FindsPerLesson == 0 ? new Reward(ItemCategory.UserExp, 0, 1) : new Reward(ItemCategory.Coin, 0, coins);
        new Belongings(player, placement.AreaId).Give([find]);
        return [find];
    }

    int CoinsSince(DateTime time, double pause) => (int)Math.Clamp(-player.Clock.SecondsUntil(time) / pause, 0, MostCoinsAround);

    /// <summary>What stands on an island has to be put away first.</summary>
    public void Sell(DecoSale[]? sales)
    {
        if (sales is null or [])
            throw Refusal.NotPossible();
        foreach (var sale in sales)
        {
            var owned = player.Decos.Get(sale?.UserDecoId);
            if (sale!.Amount < 1 || sale.Amount > owned.Amount - owned.UseAmount)
                throw Refusal.NotPossible();
            owned.Amount -= sale.Amount;
            foreach (var price in player.Tables.Deco(owned.DecoId).SellRewards ?? [])
                new Belongings(player).Give(price.Type, price.Id, price.Amount * sale.Amount);
        }
    }

    public static DecoPosition Describe(Placement placement) => new() { UserDecoId = placement.Id, PositionInfo = placement.Position };
}

namespace Server;

/// <summary>What the player gets and what the player pays. Coins and experience belong to an area.</summary>
public sealed class Belongings(Player player, int areaId)
{
    const int CostumesOfUse = 3;

    GameTables Tables => player.Tables;
    GameClock Clock => player.Clock;
    UserArea Area => player.Area(areaId);

    public Belongings(Player player) : this(player, player.User.CurrentAreaId) { }

    public void Give(IEnumerable<Reward>? rewards)
    {
        foreach (var reward in rewards ?? [])
            Give(reward.Type, reward.Id, reward.Amount);
    }

    public void Give(ItemCategory type, int id, int amount)
    {
        switch (type)
        {
            case ItemCategory.Item or ItemCategory.Deco: Keep(type, id, amount); break;
            case ItemCategory.Coin: Area.Coin += amount; break;
            case ItemCategory.StarRuby or ItemCategory.FreeStarRuby: player.Gold.FreeGold += amount; break;
            case ItemCategory.UserExp: Learn(amount); break;
            case ItemCategory.Facility or ItemCategory.FacilityPlan: AddFacility(id, amount); break;
            case ItemCategory.FacilityAnimal: new Barn(player).Welcome(id); break;
            case ItemCategory.Chara: Meet(id); break;
            case ItemCategory.CharaModel: AddCostume(id, amount); break;
            case ItemCategory.CharaSkin: AddCoat(id); break;
            case ItemCategory.Token: AddToken(id, amount); break;
            case ItemCategory.PuzzlePass: AddTicket(id, amount); break;
            case ItemCategory.LotteryTicket: AddLotteryTicket(id, amount); break;
            case ItemCategory.SubscriptionPass: new Passes(player).Add(id, amount); break;
            case ItemCategory.PuzzleSkill: player.PuzzleSkills.Get($"{id}").Amount += amount; break;
            default: throw new NotSupportedException($"nobody can be given a {type}");
        }
    }

    /// <summary>Takes all or, when something is missing, nothing.</summary>
    public void Pay(IEnumerable<ItemAmount>? items, int coins)
    {
        if (Area.Coin < coins)
            throw new Refusal("コインが たりません。");
        Area.Coin -= coins;
        foreach (var price in items ?? [])
        {
            if (price.Amount == 0)
                continue;
            var held = player.Items.Find(price.ItemId);
            if (held is null || held.Amount < price.Amount)
                throw new Refusal($"{Tables.Item(price.ItemId).Name}が たりません。");
            held.Amount -= price.Amount;
        }
    }

    /// <summary>Rubies that were given go first.</summary>
    public void PayRubies(int price)
    {
        var gold = player.Gold;
        if (gold.Sum < price)
            throw new Refusal("スタールビーが たりません。");
        if (price > 0)
            player.FamilyLocks.FirstOrDefault()?.LetSpend();
        int free = Math.Min(gold.FreeGold, price);
        gold.FreeGold -= free;
        gold.PaidGold -= price - free;
    }

    public void PayTokens(int id, int price)
    {
        if (player.Tokens.Find(id) is not { } held || held.Amount < price)
            throw new Refusal("きっぷが たりません。");
        held.Amount -= price;
    }

    public void PayLotteryTickets(int id, int price)
    {
        if (player.LotteryTickets.Find(id) is not { } held || held.Amount < price)
            throw new Refusal("ふくびきチケットが たりません。");
        held.Amount -= price;
    }

    /// <summary>Whether one more of it is worth having: friends may dress alike, but a fourth hat of a kind only gathers dust.</summary>
    public bool HasUseFor(ItemCategory type, int id, int amount) => type switch
    {
        ItemCategory.Item or ItemCategory.Deco => HasRoomFor(type, id, amount),
        ItemCategory.CharaModel => (player.Costumes.Find(id)?.Amount ?? 0) < CostumesOfUse,
        ItemCategory.CharaSkin => player.Coats.Find(id) is null,
        ItemCategory.Chara => player.Mewkins.All(mewkin => mewkin.CharaId != id),
        _ => true,
    };

    /// <summary>Only baskets and the shelves for decorations are ever full.</summary>
    public bool HasRoomFor(ItemCategory type, int id, int amount) => amount <= RoomFor(type, id);

    int RoomFor(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Item.ItemAmountMax - ((IsLure(id) ? player.Lures.Find(id)?.Amount : player.Items.Find(id)?.Amount) ?? 0),
        ItemCategory.Deco => Deco.AmountMax - (player.Decos.FirstOrDefault(deco => deco.DecoId == id)?.Amount ?? 0),
        _ => int.MaxValue,
    };

    /// <summary>Experience, and the levels that it brings.</summary>
    public void Learn(int experience)
    {
        var area = Area;
        area.Exp += experience;
        while (area.NextExp > 0 && area.Exp >= area.NextExp)
        {
            area.Exp -= area.NextExp;
            Rise(area, Tables.Level(area.Level + 1));
        }
        if (area.NextExp == 0)
            area.Exp = 0;
    }

    void Rise(UserArea area, PlayerLevel level)
    {
        player.TellsBanners = true;
        area.Level = level.Level;
        area.NextExp = level.NextExp;
        player.User.MaxAreaLevel = Math.Max(player.User.MaxAreaLevel, level.Level);
        var rewards = Tables.RewardsOf(level, areaId);
        var news = new UserLevelUpPopup
        {
            Level = level.Level, NextExp = level.NextExp, AreaId = area.AreaId, TopMessage = Tables.TitleOf(level, areaId),
            Reward = rewards,
            OpenShopItems = new Shop(player).OpenedAt(level.Level, areaId),
        };
        LevelNews.Tell(player, news);
        player.LevelUps.Add(news);
        Give(rewards);
        player.MissionBoard.Rise(areaId, level.Level);
        new Customers(player).FillUp();
    }

    /// <summary>What doesn't fit in waits in the letter box until there is room.</summary>
    void Keep(ItemCategory type, int id, int amount)
    {
        var fitting = Math.Clamp(RoomFor(type, id), 0, amount);
        if (type == ItemCategory.Deco)
            AddDeco(id, fitting);
        else if (IsLure(id))
            AddLure(id, fitting);
        else
            AddItem(id, fitting);
        if (fitting < amount)
            new PresentBox(player).KeepLeftOver(new Reward(type, id, amount - fitting));
    }

    bool IsLure(int itemId) => Array.Exists(Tables.Fixed.Lure!, lure => lure.LureId == itemId);

    void AddItem(int id, int amount) => player.Items.GetOrAdd(new UserItem { ItemId = id }).Amount += amount;

    /// <summary>The client shows them among the things, too.</summary>
    void AddLure(int id, int amount) => player.Lures.GetOrAdd(new UserLure { LureId = id }).Amount += amount;

    void AddDeco(int id, int amount)
    {
        var owned = player.Decos.FirstOrDefault(deco => deco.DecoId == id);
        if (owned is null)
        {
            player.Decos.Add(owned = new UserDeco { UserDecoId = NewId(), DecoId = id });
            player.TellsBanners = true;
        }
        owned.Amount += amount;
        owned.LastObtainedAt = Clock.Now;
    }

    void AddFacility(int id, int amount)
    {
        var owned = player.Possessions.Find(id);
        if (owned is null)
        {
            player.Possessions.Add(owned = new UserFacilityPossession { FacilityId = id });
            if (Tables.Facility(id) is { FacilityType: (int)FacilityType.AnimalFarm } barn)
                new Barn(player).Open(barn);
        }
        owned.PossessionCount += amount;
        owned.LastObtainedAt = Clock.Now;
    }

    /// <param name="id">Of its kind.</param>
    /// <param name="coatId">0 for the one that its kind is known for.</param>
    /// <param name="name">None for that of its kind.</param>
    public void Meet(int id, int coatId = 0, string? name = null)
    {
        var kind = Tables.Mewkin(id);
        if (coatId == 0)
            coatId = CoatFor(kind);
        var phrase = coatId == kind.UseSkinId || kind.OtherPhrase == "" ? kind.Phrase : kind.OtherPhrase;
        var mewkin = new UserChara
        {
            UserCharaId = NewId(), UserId = player.User.Id, AreaId = areaId, CharaId = id, Name = name ?? kind.Name,
            Phrase = phrase, Params = kind.Params, LimitParams = kind.LimitParams,
            PersonalityId = kind.PersonalityId, CharaUniqueProfile = new CharaUniqueProfile
            {
                CharaUniqueProfileId = id,
                PersonalityId = kind.PersonalityId,
                FlavorText = phrase,
                FavoriteItemId = kind.FavoriteItemId,
            },
            // Glasses that its kind is born with belong to the face, not to the wardrobe.
            SkinId = coatId, CharaModelSet = new CharaModelSet(kind.CharaModelSet) { FaceAccessoryId = 0 }, MeetAt = Clock.Now,
        };
        player.Mewkins.Add(mewkin);
        new Talks(player).Think(mewkin);
        AddCoat(coatId);
        Wardrobe.Add(player, mewkin.CharaModelSet);
        player.MissionBoard.Count(MissionGoal.Meet, id);
    }

    /// <summary>Some kinds are born in any colour.</summary>
    int CoatFor(Chara kind)
    {
        if (kind.UseSkinId > 0)
            return kind.UseSkinId;
        var coats = Array.FindAll(Tables.Coats, coat => coat.Changeable && !kind.NoUseSkinIds.Contains(coat.CharaSkinId));
        return coats[player.Island.Luck.Next(coats.Length)].CharaSkinId;
    }

    void AddCostume(int id, int amount)
    {
        var owned = player.Costumes.GetOrAdd(new UserCharaModel { UserCharaModelId = NewId(), CharaModelId = id });
        owned.Amount += amount;
        owned.ObtainedAt = Clock.Now;
    }

    void AddCoat(int id) => player.Coats.GetOrAdd(new UserCharaSkin { CharaSkinId = id });

    internal UserPuzzlePass AddTicket(int id, int amount)
    {
        var held = player.PuzzlePasses.FirstOrDefault(held => held.PuzzlePassId == id);
        if (held is null)
            player.PuzzlePasses.Add(held = new UserPuzzlePass { UserPuzzlePassId = NewId(), PuzzlePassId = id });
        held.Amount += amount;
        held.LastObtainedAt = Clock.Now;
        return held;
    }

    void AddLotteryTicket(int id, int amount)
    {
        var ticket = Array.Find(Tables.Master.LotteryTicket!, ticket => ticket.LotteryTicketId == id)!;
        player.LotteryTickets.GetOrAdd(new UserLotteryTicket { LotteryTicketId = id, ExpireAt = ticket.EndAt }).Amount += amount;
    }

    void AddToken(int id, int amount) => player.Tokens.GetOrAdd(new UserToken { TokenId = id }).Amount += amount;

    public static string NewId() => Guid.NewGuid().ToString("N");
}

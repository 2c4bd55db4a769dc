namespace Server;

/// <summary>All that a player has, for the length of one request. The rules change it in place.</summary>
public sealed class Player
{
    readonly List<IShelf> shelves = [];
    readonly Database database;

    public long Id { get; }
    public bool HasLeft { get; private set; }
    public Island Island { get; }
    public GameTables Tables => Island.Tables;
    public GameClock Clock => Island.Clock;

    public Shelf<User> Users { get; }
    public Shelf<UserGold> Golds { get; }
    public Shelf<UserSetting> Settings { get; }
    public Shelf<UserSearchingIndex> Codes { get; }
    public Shelf<UserArea> Areas { get; }
    public Shelf<UserItem> Items { get; }
    public Shelf<UserToken> Tokens { get; }
    public Shelf<UserLotteryTicket> LotteryTickets { get; }
    public Shelf<UserLotteryAttribute> LotteryWords { get; }
    public Shelf<UserFacility> Facilities { get; }
    public Shelf<UserFacilityPossession> Possessions { get; }
    public Shelf<UserFacilityAnimal> Animals { get; }
    public Shelf<UserFacilityCreation> Runs { get; }
    public Shelf<UserDeco> Decos { get; }
    public Shelf<UserChara> Mewkins { get; }
    public Shelf<UserConversation> Stories { get; }
    public Shelf<UserCharaModel> Costumes { get; }
    public Shelf<UserCharaSkin> Coats { get; }
    public Shelf<UserUnlockedGameFeature> Features { get; }
    public Shelf<UserStore> Stores { get; }
    public Shelf<UserShipping> Ports { get; }
    public Shelf<UserExpeditionGroup> Expeditions { get; }
    public Shelf<UserExpeditionReward> Finds { get; }
    public Shelf<UserFishing> Bridges { get; }
    public Shelf<UserFishingActivity> Catches { get; }
    public Shelf<UserLure> Lures { get; }
    public Shelf<UserSpawnObjectRule> SpawnRules { get; }
    public Shelf<UserFixedAreaFacility> Repairs { get; }
    public Shelf<UserPuzzlePass> PuzzlePasses { get; }
    public Shelf<UserPuzzleSkill> PuzzleSkills { get; }
    public Shelf<UserPuzzle> PuzzleRecords { get; }
    public Shelf<UserSubscriptionPass> Passes { get; }
    public Shelf<UserLoginBonus> Cards { get; }

    // These stay with the server, or go out in another form.
    public Shelf<Placement> Placements { get; }
    public Shelf<MissionState> Missions { get; }
    public Shelf<PastWish> PastWishes { get; }
    public Shelf<SpawnState> Spawned { get; }
    public Shelf<Diary> Diaries { get; }
    public Shelf<Parcel> Parcels { get; }
    public Shelf<LastSeen> Visits { get; }
    public Shelf<Letter> Letters { get; }
    public Shelf<UserPresent> Presents { get; }
    public Shelf<UserResearch> Researches { get; }

    public Shelf<FamilyLock> FamilyLocks { get; }
    public Shelf<Purchase> Purchases { get; }
    public Shelf<PuzzleGame> PuzzleGames { get; }
    public Shelf<SolvedPuzzle> SolvedPuzzles { get; }

    public Missions MissionBoard { get; }

    // What the answer tells beside the records that have changed.

    /// <summary>The client forgets the shop's goods whenever it enters an area.</summary>
    public bool TellsGoods { get; set; }

    /// <summary>The client follows its customers on its own, but has to hear of a new store.</summary>
    public bool TellsStores { get; set; }

    /// <summary>The client has asked for all of its missions.</summary>
    public bool TellsMissions { get; set; }

    /// <summary>There is news today, or no longer.</summary>
    public bool TellsBanners { get; set; }

    // What the request brought about, for the client to announce.
    public List<UserLevelUpPopup> LevelUps { get; } = [];
    public List<UserLoginBonusPopup> Stamps { get; } = [];
    public List<GeneralPurposePopup> Notices { get; } = [];

    /// <summary>Pages of the collection book that have come further.</summary>
    public List<ResearchNotification> Discoveries { get; } = [];

    public Player(long id, Database database, Island island)
    {
        (Id, this.database, Island) = (id, database, island);
        Users = Hold<User>(_ => "", (storage, users) => storage.User = users.FirstOrDefault(), () => Arrival.NewUser(this));
        Golds = Hold<UserGold>(
            _ => "",
            (storage, golds) => storage.UserGold = golds.FirstOrDefault(),
            () => new UserGold { UserId = UserId });
        Settings = Hold<UserSetting>(
            _ => "",
            (storage, settings) => storage.UserSetting = settings.FirstOrDefault(),
            () => new UserSetting { IsParentPassword = FamilyLocks!.Count > 0 });
        Codes = Hold<UserSearchingIndex>(
            _ => "",
            (storage, codes) => storage.UserSearchingIndex = codes.FirstOrDefault(),
            () => Arrival.NewCode(UserId));
        Areas = Hold<UserArea>(area => $"{area.AreaId}", (storage, areas) => storage.UserArea = areas);
        Items = Hold<UserItem>(item => $"{item.ItemId}", (storage, items) => storage.UserItem = items);
        Tokens = Hold<UserToken>(token => $"{token.TokenId}", (storage, tokens) => storage.UserToken = tokens);
        // The client forgets those that it isn't told of.
        LotteryTickets = Hold<UserLotteryTicket>(
            ticket => $"{ticket.LotteryTicketId}",
            (storage, _) => storage.UserLotteryTicket = [.. LotteryTickets!]);
        LotteryWords = Hold<UserLotteryAttribute>(_ => "", (storage, words) => storage.UserLotteryAttribute = words.FirstOrDefault());
        Facilities = Hold<UserFacility>(
            facility => facility.UserFacilityId,
            (storage, facilities) => storage.UserFacility = facilities,
            isWhole: static house => house.Slots is not null);
        Possessions = Hold<UserFacilityPossession>(
            owned => $"{owned.FacilityId}",
            (storage, owned) => (storage.UserFacilityPossession, TellsBanners, TellsMissions) = (owned, true, true));
        Animals = Hold<UserFacilityAnimal>(
            animal => $"{animal.FacilityAnimalId}",
            (storage, animals) => storage.UserFacilityAnimal = animals);
        Runs = Hold<UserFacilityCreation>(run => run.UserFacilityCreationId, (storage, runs) => storage.UserFacilityCreation = runs);
        Decos = Hold<UserDeco>(deco => deco.UserDecoId, (storage, decos) => storage.UserDeco = decos);
        Mewkins = Hold<UserChara>(
            mewkin => mewkin.UserCharaId,
            (storage, mewkins) => storage.UserChara = mewkins,
            isWhole: static mewkin => mewkin.CharaModelSet is not null);
        Stories = Hold<UserConversation>(story => $"{story.ConversationId}", (storage, stories) => storage.UserConversation = stories);
        Costumes = Hold<UserCharaModel>(costume => $"{costume.CharaModelId}", (storage, costumes) => storage.UserCharaModel = costumes);
        Coats = Hold<UserCharaSkin>(coat => $"{coat.CharaSkinId}", (storage, coats) => storage.UserCharaSkin = coats);
        Features = Hold<UserUnlockedGameFeature>(
            feature => $"{feature.GameFeature}",
            (storage, features) => (storage.UserUnlockedGameFeature, TellsBanners) = (features, true));
        // Between two levels the client follows its customers by itself.
        Stores = Hold<UserStore>(
            store => $"{store.StoreId}",
            isWhole: static store => store is { Orders: not null, OrderReserves: not null, Slots: not null }
                && Array.TrueForAll(store.Orders, static order => order.DeliverItems is not null));
        Ports = Hold<UserShipping>(port => $"{port.ShippingId}", (storage, ports) => storage.UserShipping = ports);
        Expeditions = Hold<UserExpeditionGroup>(
            trip => $"{trip.ExpeditionGroupId}",
            (storage, trips) => storage.UserExpeditionGroup = trips);
        Finds = Hold<UserExpeditionReward>(find => $"{find.ExpeditionRewardId}", (storage, finds) => storage.UserExpeditionReward = finds);
        Bridges = Hold<UserFishing>(
            bridge => bridge.UserFishingId,
            (storage, bridges) => storage.UserFishing = bridges,
            isWhole: static bridge => bridge.UserCharaAssignment is not null);
        Catches = Hold<UserFishingActivity>(
            activity => activity.UserFishingActivityId,
            (storage, activities) => storage.UserFishingActivity = activities);
        Lures = Hold<UserLure>(lure => $"{lure.LureId}", (storage, lures) => storage.UserLure = lures);
        SpawnRules = Hold<UserSpawnObjectRule>(rule => $"{rule.AreaId}", (storage, rules) => storage.UserSpawnObjectRule = rules);
        PuzzlePasses = Hold<UserPuzzlePass>(pass => pass.UserPuzzlePassId, (storage, passes) => storage.UserPuzzlePass = passes);
        PuzzleSkills = Hold<UserPuzzleSkill>(skill => $"{skill.PuzzleSkillId}", (storage, skills) => storage.UserPuzzleSkill = skills);
        PuzzleRecords = Hold<UserPuzzle>(_ => "", (storage, records) => storage.UserPuzzle = records.FirstOrDefault());
        Passes = Hold<UserSubscriptionPass>(
            pass => pass.UserSubscriptionPassId,
            (storage, passes) => storage.UserSubscriptionPass = passes);
        Cards = Hold<UserLoginBonus>(card => $"{card.LoginBonusId}", (storage, cards) => storage.UserLoginBonus = cards);
        Repairs = Hold<UserFixedAreaFacility>(
            place => $"{place.FixedAreaFacilityId}",
            (storage, places) => storage.UserFixedAreaFacility = places);
        Placements = Hold<Placement>(placement => placement.Position.UserAreaPositionId!);
        Missions = Hold<MissionState>(
            mission => $"{mission.MissionId}",
            (storage, missions) => storage.UserMission = MissionBoard!.Describe(missions));
        PastWishes = Hold<PastWish>(wish => $"{wish.State.MissionId} of {GameClock.DayOf(wish.State.EndAt).DayNumber}");
        Spawned = Hold<SpawnState>(spawned => spawned.InstanceId);
        Diaries = Hold<Diary>(
            _ => "",
            static (storage, diaries) => storage.FreeTalkExpTimes = diaries.FirstOrDefault()?.ListenAgainAt,
            () => new Diary { RegisteredAt = Clock.Now, WeedsGrownAt = Clock.Now });
        Parcels = Hold<Parcel>(_ => "");
        Letters = Hold<Letter>(letter => letter.Id, (storage, _) => storage.UserMessageSummary = new LetterBox(this).Summary());
        Visits = Hold<LastSeen>(_ => "", makeOnly: () => new LastSeen { At = User.LastAccessAt });
        Presents = Hold<UserPresent>(
            present => present.UserPresentId,
            (storage, _) => storage.UserPresentSummary = new PresentBox(this).Summary(),
            isWhole: static present => present.Reward is not null);
        Researches = Hold<UserResearch>(
            page => $"{page.ResearchId}",
            (storage, pages) => CollectionBook.Send(storage, pages, Researches!, Tables));
        FamilyLocks = Hold<FamilyLock>(_ => "");
        Purchases = Hold<Purchase>(purchase => $"{purchase.GoodId}");
        PuzzleGames = Hold<PuzzleGame>(game => game.Id);
        SolvedPuzzles = Hold<SolvedPuzzle>(solved => $"{solved.BoardNumber}");
        MissionBoard = new Missions(this);
    }

    Shelf<T> Hold<T>(
        Func<T, string> keyOf, Action<UserStorage, T[]>? send = null, Func<T>? makeOnly = null,
        Func<T, bool>? isWhole = null) where T : class
    {
        var shelf = new Shelf<T>(database, Id, keyOf, send, makeOnly, isWhole);
        shelves.Add(shelf);
        return shelf;
    }

    /// <summary>Known also while nothing else of the player can be read.</summary>
    public string UserId => database.Find("SELECT user FROM players WHERE id = $0", static row => row.GetString(0), Id)!;

    public User User => Users.First();
    public UserGold Gold => Golds.First();
    public Diary Diary => Diaries.First();

    /// <summary>The area that a request is about; the player must have reached it.</summary>
    public UserArea Area(int areaId) => Areas.Find(areaId) ?? throw Refusal.NotPossible();

    /// <summary>Saves what changed and completes the response with it.</summary>
    public void Conclude(AppResponse response)
    {
        if (HasLeft)
            return;
        if (LevelUps.Count > 0)
            new Repairs(this).Unlock();
        DateKeeper.CatchUp(this);
        // Where the clock is behind, somebody could still take away the island as it was back then.
        if (Parcels.FirstOrDefault() is { IsArrival: false } late && Clock.HasPassed(late.ExpireAt))
            GiveUpMove();
        var changes = SaveChanges();
        response.UserStorage ??= changes;
        response.UserLevelUpPopUpList = LevelUps.Count > 0 ? [.. LevelUps] : null;
        response.LoginBonusPopUps = Stamps.Count > 0 ? [.. Stamps] : null;
        response.GeneralPurposePopups = Notices.Count > 0 ? [.. Notices] : null;
        response.MissionPopUpInfo = MissionBoard.News;
        response.UserResearchProgress = Discoveries.Count > 0 ? new UserResearchProgress { Notifications = [.. Discoveries] } : null;
        if (Parcels.FirstOrDefault() is { IsArrival: false } parcel)
            Island.Suitcase.Pack(parcel, new Suitcase.Content { UserId = User.Id, Records = PackRecords() });
    }

    /// <returns>What the client has to hear of it; none if that is nothing.</returns>
    UserStorage? SaveChanges()
    {
        var changes = new UserStorage();
        var hasChanges = TellsGoods || TellsMissions || TellsBanners;
        foreach (var shelf in shelves)
            hasChanges |= shelf.Save(changes);
        if (LevelUps.Count > 0 || TellsStores)
            changes.UserStore = [.. Stores];
        if (TellsGoods)
            changes.UserShopItemPackages = new Shop(this).Shelves();
        if (TellsMissions)
            changes.UserMission = MissionBoard.Describe(Missions);
        if (TellsBanners)
            TellOfTheseDays(changes);
        // There may be room for a present by now.
        if (changes is not { UserItem: null, UserLure: null, UserDeco: null })
            changes.UserPresentSummary ??= new PresentBox(this).Summary();
        if (changes.UserMission is not null)
            changes.UserDailyMissionSummary = MissionBoard.Today();
        return hasChanges ? changes : null;
    }

    /// <summary>All but the notes of the journey itself.</summary>
    Suitcase.PackedRecord[] PackRecords()
        => [.. database.All("SELECT kind, key, data FROM records WHERE player = $0 AND kind <> $1 ORDER BY rowid",
            static row => new Suitcase.PackedRecord
            {
                Kind = row.GetString(0),
                Key = row.GetString(1),
                Data = row.GetFieldValue<byte[]>(2),
            }, Id, nameof(Parcel))];

    /// <summary>The records of another computer take the place of all that is here.</summary>
    public void Unpack(Suitcase.PackedRecord[] records)
    {
        database.Run("DELETE FROM records WHERE player = $0", Id);
        foreach (var record in records)
            database.Run("INSERT INTO records VALUES ($0, $1, $2, $3)", Id, record.Kind, record.Key, record.Data);
        foreach (var shelf in shelves)
            shelf.Forget();
    }

    /// <summary>The island stays, and its number opens nothing any more.</summary>
    public void GiveUpMove()
    {
        if (Parcels.FirstOrDefault() is not { } parcel)
            return;
        Island.Suitcase.Discard(parcel);
        Parcels.Remove(parcel);
    }

    /// <summary>Nothing of the player remains.</summary>
    public void Leave()
    {
        GiveUpMove();
        database.Forget(Id);
        HasLeft = true;
    }

    /// <summary>Brings what was told earlier up to date.</summary>
    public void Renew(UserStorage told)
    {
        var now = Everything();
        foreach (var kind in typeof(UserStorage).GetFields())
            if (kind.GetValue(told) is not null && kind.GetValue(now) is { } present)
                kind.SetValue(told, present);
    }

    public UserStorage Everything()
    {
        var storage = new UserStorage();
        foreach (var shelf in shelves)
            shelf.PutAll(storage);
        storage.UserStore = [.. Stores];
        storage.UserDailyMissionSummary = MissionBoard.Today();
        TellOfTheseDays(storage);
        return storage;
    }

    void TellOfTheseDays(UserStorage storage)
    {
        storage.UserBanner = Billboard.Of(this);
        storage.UserCameraSummary = new UserCameraSummary
        {
            CampaignAssetName = Calendar.SeasonOf(this)?.BackgroundAssetName ?? "everyday",
        };
    }
}

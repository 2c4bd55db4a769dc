using System.Reflection;
using System.Text.Json;
using Vorneth;

namespace Server;

/// <summary>
/// The game's numbers and names. Each file of this folder is a table, a row on each line; the tables that the client has
/// too are named as it names them. A feature may keep its own rows in a file of its own: Items.Fishing.json adds to Items.json.
/// </summary>
public sealed class GameTables
{
    /// <summary>Tables with more columns than the client knows.</summary>
    static readonly Dictionary<Type, Type> rowTypes = new()
    {
        [typeof(Recipe)] = typeof(RecipeRow),
        [typeof(Chara)] = typeof(MewkinRow),
        [typeof(Conversation)] = typeof(StoryRow),
        [typeof(Park)] = typeof(ParkRow),
        [typeof(PuzzlePass)] = typeof(PuzzlePassRow),
        [typeof(LureReward)] = typeof(LureRewardRow),
        [typeof(Tutorial)] = typeof(TutorialRow),
        [typeof(Expedition)] = typeof(ExpeditionRow),
        [typeof(ExpeditionReward)] = typeof(ExpeditionRewardRow),
    };

    public FixedDataList Fixed { get; } = new();
    public MasterStorage Master { get; } = new();

    public PlayerLevel[] Levels { get; } = Read<PlayerLevel>("Levels");
    LevelTitle[] LevelTitles { get; } = Read<LevelTitle>("LevelTitles");
    public Mission[] Missions { get; set; } = Read<Mission>("Missions");

    public Feast[] Feasts { get; } = Read<Feast>("Feasts");

    /// <summary>What waits behind the day's last mission, in turn.</summary>
    public Reward[] DailyBonuses { get; } = Read<Reward>("DailyBonuses");

    public Weed[] Weeds { get; set; } = Read<Weed>("Weeds");
    public Rubble[] Rubble { get; set; } = Read<Rubble>("Rubble");
    public UserSpawnObjectRule[] SpawnRules { get; } = Read<UserSpawnObjectRule>("SpawnRules");
    public NpcPosition[] Visitors { get; } = Read<NpcPosition>("Visitors");
    public Gift[] Gifts { get; } = Read<Gift>("Gifts");
    public Reward[] PuzzleGifts { get; } = Read<Reward>("PuzzleGifts");
    public BannerRow[] Banners { get; } = Read<BannerRow>("Banners");
    public LoginBonus[] LoginBonuses { get; } = Read<LoginBonus>("LoginBonuses");
    public SeasonCard[] SeasonCards { get; set; } = Read<SeasonCard>("SeasonCards");

    public GameTables()
    {
        Fill(Fixed);
        Fill(Master);
        // It comes with each login, so clients keep none.
        Fixed.LotteryTicket = null;
        foreach (var deco in Fixed.Deco!)
            (deco.SellRewards, deco.Size) = (Prices.OnSale(deco), (int)SizeOf(deco.ObjectSize));
        foreach (var kind in (MewkinRow[])Master.Chara!)
            kind.TotalParamLimit = kind.LimitParams.Sum(static ability => ability.Level);
        Fixed.Research = CollectionBook.PagesFor(this);
        Master.FreeTalks = [
            .. Master.FreeTalks!, .. Missions.Where(static mission => mission.IsTold).SelectMany(static mission => (FreeTalk[])
            [
                new FreeTalk { Type = FreeTalk.Wish, ConditionId = mission.MissionId, AssetName = $"tlk_wish_{mission.MissionId}" },
                new FreeTalk { Type = FreeTalk.Thanks, ConditionId = mission.MissionId, AssetName = $"tlk_thanks_{mission.MissionId}" },
            ])];
        Goods =
        [
            .. Read<Good>("Goods"), .. Prices.SetsOf(Fixed.Deco), .. Fixed.Deco.Where(Prices.IsSold).Select(Prices.Of),
            .. Fixed.CharaModel!.Where(static clothes => clothes.CharaModelId is not (CharaModel.DefaultHeadId or CharaModel.DefaultBodyId))
                .Select(Prices.Of),
        ];
    }

    /// <summary>By the longer side, in cells.</summary>
    static DecoSize SizeOf(ObjectSize size) => Math.Max(size.X, size.Y) switch
    {
        <= 2 => DecoSize.Small,
        <= 4 => DecoSize.Medium,
        <= 6 => DecoSize.Large,
        _ => DecoSize.ExtraLarge,
    };

    public LotteryRow[] Lotteries { get; } = Read<LotteryRow>("Lotteries");

    /// <summary>The ways to draw; every lottery has all of them.</summary>
    public LotteryHandle[] LotteryHandles { get; } = Read<LotteryHandle>("LotteryHandles");

    public LotteryBall[] LotteryBalls { get; } = Read<LotteryBall>("LotteryBalls");
    public LotteryPrize[] LotteryPrizes { get; } = Read<LotteryPrize>("LotteryPrizes");

    /// <summary>What is sold for rubies only.</summary>
    public PremiumGood[] PremiumGoods { get; } = Read<PremiumGood>("PremiumGoods");

    /// <summary>All that the clerk sells.</summary>
    public Good[] Goods { get; }

    public string NameOf(Good good) => good.IsSet
        ? One(Fixed.DecoTheme!, theme => theme.DecoThemeId == good.SeriesId, good.SeriesId).Name
        : NameOf(good.Type, good.ContentId);

    /// <summary>Of whatever is sold or won.</summary>
    public string NameOf(ItemCategory type, int id) => type switch
    {
        ItemCategory.Item => Item(id).Name,
        ItemCategory.Deco => Deco(id).Name,
        ItemCategory.Facility => Facility(id).Name,
        ItemCategory.FacilityPlan => Facility(PlanOf(id).CreateFacilityId).Name,
        ItemCategory.FacilityAnimal => Animal(id).Name,
        ItemCategory.Chara => Mewkin(id).Name,
        ItemCategory.CharaModel => Costume(id).Name,
        ItemCategory.PuzzlePass => One(Fixed.PuzzlePass!, pass => pass.PuzzlePassId == id, id).Name,
        ItemCategory.Coin => "コイン",
        ItemCategory.FreeStarRuby => "スタールビー",
        ItemCategory.LotteryTicket => "ふくびきチケット",
        _ => throw new NotSupportedException($"a {type} has no name here"),
    };

    static void Fill(object tables)
    {
        foreach (var field in tables.GetType().GetFields())
        {
            var row = field.FieldType.GetElementType()!;
            if (Read(field.Name, rowTypes.GetValueOrDefault(row, row)) is { Length: > 0 } rows)
                field.SetValue(tables, rows);
        }
    }

    static T[] Read<T>(string name) => (T[])Read(name, typeof(T));

    static Array Read(string name, Type row)
    {
        var program = Assembly.GetExecutingAssembly();
        // What comes first here is often first in the game, too.
        var parts = program.GetManifestResourceNames().Where(file => file.StartsWith($"tables/{name}.", StringComparison.Ordinal))
            .OrderBy(file => file != $"tables/{name}.json")
            .ThenBy(static file => file, StringComparer.Ordinal)
            .Select(file => ReadFile(file, row)).ToArray();
        var rows = Array.CreateInstance(row, parts.Sum(static part => part.Length));
        var filled = 0;
        foreach (var part in parts)
        {
            part.CopyTo(rows, filled);
            filled += part.Length;
        }
        return rows;
    }

    static Array ReadFile(string file, Type row)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file)!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        try
        {
            return (Array)Json.Read(text, row.MakeArrayType(), isStrict: true)!;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"{file}: {error.Message}", error);
        }
    }

    public StoryRow[] Stories => (StoryRow[])Master.Conversation!;
    public RecipeRow[] Recipes => (RecipeRow[])Fixed.Recipe!;
    public LureRewardRow[] Catches => (LureRewardRow[])Fixed.LureReward!;
    public ExpeditionRow[] Destinations => (ExpeditionRow[])Fixed.Expedition!;
    public ExpeditionRewardRow[] Finds => (ExpeditionRewardRow[])Fixed.ExpeditionReward!;
    public FixedAreaFacility[] Places => Master.FixedAreaFacility ?? [];
    public FacilityPlan[] Plans => Fixed.FacilityPlan ?? [];
    public SpawnObject[] SpawnObjects => Fixed.SpawnObject!;
    public CharaSkin[] Coats => Fixed.CharaSkin!;
    public ParkRow[] Parks => (ParkRow[])Master.Park!;

    /// <summary>What a building site is to become.</summary>
    public FacilityPlan PlanOf(int siteId) => One(Plans, plan => plan.FacilityId == siteId, siteId);

    public IEnumerable<FacilityLevel> LevelsOf(int facilityId) => Fixed.FacilityLevel!.Where(level => level.FacilityId == facilityId);

    public IEnumerable<FacilityAnimal> AnimalsOf(int facilityId) => Fixed.FacilityAnimal!.Where(animal => animal.FacilityId == facilityId);

    public Item Item(int id) => One(Fixed.Items!, item => item.ItemId == id, id);
    public RecipeRow Recipe(int id) => One(Recipes, recipe => recipe.RecipeId == id, id);
    public Facility Facility(int id) => One(Fixed.Facilities!, facility => facility.FacilityId == id, id);
    public FacilityAnimal Animal(int id) => One(Fixed.FacilityAnimal!, animal => animal.FacilityAnimalId == id, id);
    public SubscriptionPass SubscriptionPass(int id) => One(Fixed.SubscriptionPass!, pass => pass.SubscriptionPassId == id, id);
    public Deco Deco(int id) => One(Fixed.Deco!, deco => deco.DecoId == id, id);
    public CharaModel Costume(int id) => One(Fixed.CharaModel!, costume => costume.CharaModelId == id, id);
    public MewkinRow Mewkin(int id) => One((MewkinRow[])Master.Chara!, mewkin => mewkin.CharaId == id, id);
    public PuzzlePassRow PuzzlePass(int id) => One((PuzzlePassRow[])Fixed.PuzzlePass!, pass => pass.PuzzlePassId == id, id);
    public PuzzlePiece PuzzlePiece(int id) => One(Fixed.PuzzlePiece!, piece => piece.PuzzlePieceId == id, id);
    public LotteryBall LotteryBall(int id) => One(LotteryBalls, ball => ball.LotteryAppearanceGroupId == id, id);
    public PlayerLevel Level(int level) => One(Levels, row => row.Level == level, level);
    public Mission Mission(int id) => One(Missions, mission => mission.MissionId == id, id);
    public Weed Weed(int id) => One(Weeds, weed => weed.RemovalObjectId == id, id);

    /// <summary>Houses and neighbours belong to one area; another has its own instead.</summary>
    public Reward[] RewardsOf(PlayerLevel level, int areaId) =>
    [
        .. Gifts.Where(gift => gift.AreaId == areaId && gift.Level == level.Level)
            .Select(static gift => new Reward(gift.Type, gift.Id, gift.Amount)),
        .. level.Rewards.Where(reward => IsAtHome(reward, areaId)),
    ];

    public string TitleOf(PlayerLevel level, int areaId)
        => Array.Find(LevelTitles, title => title.AreaId == areaId && title.Level == level.Level)?.Message ?? level.TopMessage;

    bool IsAtHome(Reward reward, int areaId) => reward.Type switch
    {
        ItemCategory.Facility => Facility(reward.Id).IsIn(areaId),
        ItemCategory.Chara => Mewkin(reward.Id).AreaId is var home && (home == 0 || home == areaId),
        _ => true,
    };

    /// <summary>The price in rubies of so many seconds.</summary>
    public int PriceOfTime(int seconds)
        => Array.Find(Fixed.ReduceTimeCost!, row => row.RangeFrom <= seconds && seconds <= row.RangeTo)?.Cost ?? 0;

    /// <summary>For ids that the tables or the player's records gave; what a request names is looked up there first.</summary>
    static T One<T>(T[] rows, Predicate<T> isIt, int id) where T : class
        => Array.Find(rows, isIt) ?? throw new KeyNotFoundException($"there is no {typeof(T).Name} {id}");
}

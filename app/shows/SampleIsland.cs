/*
 * Lets the game run without a server: it answers network requests from memory and fills the
 * player's records. OpenRecords binds a new instance and saves the tables, Open adds the field and
 * decoration managers, and Enter goes on until area and houses stand. FirstHouse, FieldPlots and
 * the like are static and have to be set before OpenRecords. Invite, Decorate and Grow change the
 * bound instance's area answer, so they belong after OpenRecords and before the area is set up.
 * WaitFor drives the world whenever a step needs time.
 */
using Mewkin2.Net;
using Server;
using Vorneth;
using Vorneth.Net;

namespace App.Shows;

/// <summary>A player's island without a server: everything that one can build stands there.</summary>
sealed class SampleIsland : INetworkManager
{
    const int AreaId = 101;

    /// <summary>The house at the first place, by its number; a show may want another one there.</summary>
    public static int FirstHouse { get; set; } = 1001;

    /// <summary>So many plots of a field lie in the last park, in rows of five.</summary>
    public static int FieldPlots { get; set; }

    /// <summary>What a show's own requests are answered with.</summary>
    public static AppResponse[] Answers { get; set; } = [];

    /// <summary>The next show begins with the usual island.</summary>
    static SampleIsland() => World.Ended += static () => (FirstHouse, FieldPlots, Answers) = (1001, 0, []);

    /// <summary>
    /// Worked out anew on each read, so it follows FieldPlots; at zero there is no field at all.
    /// Plots stand four apart, five to a row: plot 7 has column 2 and row 1 and lies at (8, 4).
    /// </summary>
    static IEnumerable<UserFacilityPosition> Field => FieldPlots == 0 ? [] :
    [
        new UserFacilityPosition
        {
            UserFacilityId = "1012",
            PositionInfo = [.. Enumerable.Range(0, FieldPlots)
                .Select(static i => new PositionInfo(new(i % 5 * 4, i / 5 * 4), 0, 101005) { UserAreaPositionId = $"plot{i}" })],
        },
    ];

    /// <summary>
    /// A house chosen as the first is taken out of the others, so its number occurs once. With
    /// FirstHouse 1004, it stands at (0, 4) in park 101001 and its usual place in 101002 stays
    /// empty.
    /// </summary>
    static (int Id, int Park, int X, int Y)[] Houses =>
    [
        (FirstHouse, 101001, 0, 4),
        .. OtherHouses.Where(static house => house.Id != FirstHouse),
    ];

    static readonly (int Id, int Park, int X, int Y)[] OtherHouses =
    [
        (1006, 101001, 10, 4), (1004, 101002, 2, 4), (1002, 101002, 12, 4), (1005, 101003, 0, 2), (1003, 101004, 8, 2),
    ];

    static readonly (int Id, int Park, int X, int Y)[] Decorations =
    [
        (101008, 101003, 10, 2), (101007, 101004, 2, 2), (101009, 101005, 10, 0), (101005, 101001, 4, 0),
        (101022, 101001, 10, 0), (101023, 101001, 12, 0), (101025, 101001, 18, 2),
        (101004, 101001, 8, 2), (101003, 101002, 0, 0), (101001, 101002, 4, 0), (101006, 101002, 10, 0), (101019, 101002, 18, 0),
        (101011, 101005, 0, 0), (101013, 101005, 6, 2), (101028, 101004, 6, 8),
    ];

    /// <summary>
    /// Built together with the instance, so later changes to FirstHouse or FieldPlots don't reach
    /// it. When there is a field, the decorations of park 101005 are left out to make room for the
    /// plots.
    /// </summary>
    readonly AreaTopResponse top = new()
    {
        FacilityPositionInfo =
        [
            .. Houses.Select(house => new UserFacilityPosition
            {
                UserFacilityId = $"{house.Id}",
                PositionInfo = [new PositionInfo(new(house.X, house.Y), 0, house.Park)],
            }),
            .. Field,
        ],
        DecoPositionInfo = Place(FieldPlots == 0 ? Decorations : [.. Decorations.Where(static deco => deco.Park != 101005)]),
    };

    /// <summary>
    /// The number as text is the player's key for the decoration, and the UserDeco records use the
    /// same key. Two things of one kind therefore share a record.
    /// </summary>
    static DecoPosition[] Place((int Id, int Park, int X, int Y)[] things)
        => [.. things.Select(
            static deco => new DecoPosition($"{deco.Id}", new(deco.X, deco.Y), DecoManager.DirectionType.Backward, deco.Park))];

    readonly PremiumShopListResponse premiumShop = new()
    {
        PremiumShopPackages = PremiumShop.Shelf(
            new GameTables(), static _ => 0, DateTime.UtcNow, static _ => (PremiumShopPackageStatus.Available, null)),
    };

    /// <summary>The visitors of the island are there, too; before the area is set up.</summary>
    public static void Invite(GameTables tables)
    {
        // The records say who the visitors are, the area answer says where they stand; both are
        // needed.
        ServerDataManager.I.Npc.Save(tables.Master.Npc);
        ((SampleIsland)ServiceLocator<INetworkManager>.Instance).top.NpcPositionInfo = tables.Visitors;
    }

    /// <summary>Whoever keeps a counter has to be there before its screen opens.</summary>
    public static void AwaitKeeper(int npcId)
        => WaitFor(() => ServiceLocator<ICharaManager>.Instance.GetUniqueNPCById(npcId) is { IsCalled: true });

    /// <summary>Other decorations than usual, and no houses, before the area is set up.</summary>
    public static void Decorate((int Id, int Park, int X, int Y)[] things)
    {
        // The answer object is changed in place, and the next request for the area hands out this
        // same object.
        var top = ((SampleIsland)ServiceLocator<INetworkManager>.Instance).top;
        (top.DecoPositionInfo, top.FacilityPositionInfo) = (Place(things), []);
        // One record for each kind, however often it stands on the island: three benches with one
        // number give one UserDeco.
        ServerDataManager.I.UserDeco.Save([.. things.Select(static thing => thing.Id)
            .Distinct().Select(static id => new UserDeco { UserDecoId = $"{id}", DecoId = id, Amount = 99, UseAmount = 1 })]);
    }

    /// <summary>What grows wild before the area is set up.</summary>
    public static void Grow(params WastelandInfo[] weeds)
        => ((SampleIsland)ServiceLocator<INetworkManager>.Instance).top.WastelandInfo = weeds;

    /// <summary>Enters the area as the game does.</summary>
    public static void Enter()
    {
        // Records and managers come first, because the preparation of the field asks the bound
        // network manager for the area.
        Open();
        FieldManager.I.StartRoutine(FieldManager.I.Prepare());
        // Houses are made for the current area, so it has to be set up before they are asked for.
        WaitFor(() => FieldManager.I.CurrentArea is { IsSetUp: true });
        // The manager is added only if none lives yet.
        if (!FacilityManager.IsValid)
            new SceneObject("facilities").Add<FacilityManager>();
        var houses = FacilityManager.I.CreateCurrentAreaFacilities(default);
        WaitFor(() => houses.IsCompleted);
    }

    /// <summary>All that the game's set-up asks for.</summary>
    public static void Open()
    {
        // The records are filled again on every call, even if the managers below already exist;
        // only those are made once.
        OpenRecords();
        if (FieldManager.IsValid)
            return;
        new SceneObject("field").Add<FieldManager>();
        new SceneObject("decorations").Add<DecoManager>();
    }

    /// <summary>The player's records, and where content comes from.</summary>
    public static void OpenRecords()
    {
        LocalContent.Mount();
        SaveData.Init();
        var sample = new SampleIsland();
        // Bound before anything can send a request, so that the game's code finds this instance as
        // its network manager.
        ServiceLocator<INetworkManager>.Bind(sample);
        FillRecords(ServerDataManager.Create(new SceneObject("data").Transform));
        // The folder has to be known before Initialize and the loading of the manifest.
        AssetBundleResources.LocalContent = LocalContent.Folder;
        AssetBundleResources.Initialize();
        var manifest = AssetBundleResources.LoadManifest();
        // The load runs on its own, and the world is stepped until it is done, so content is ready
        // when this method returns.
        WaitFor(() => manifest.IsCompleted);
        new SceneObject("no lessons").Add<NoLessons>();
        Multilingual.TextHolder.I.Load([Multilingual.Category.Embedded, Multilingual.Category.Common, Multilingual.Category.Game]);
    }

    /// <summary>Features open at once, without a word about them.</summary>
    sealed class NoLessons : Component
    {
        /// <summary>
        /// The tutorial manager may appear later than this component, so each update looks for it.
        /// Once it is there, the tutorials are skipped and the component removes its object.
        /// </summary>
        protected override void OnUpdate()
        {
            if (!TutorialManager.IsValid)
                return;
            TutorialManager.I.SkipFeatureTutorials();
            Owner.Destroy();
        }
    }

    /// <summary>
    /// Blocks the caller and steps the world itself until the condition holds. The condition is
    /// tested first, so nothing moves if it is already true.
    /// </summary>
    public static void WaitFor(Func<bool> done)
    {
        // The limit counts real time, not game time: each turn is a thirtieth of a game second
        // however long it takes. After more than three minutes it throws, so a show can't hang for
        // ever.
        var started = System.Diagnostics.Stopwatch.GetTimestamp();
        while (!done())
        {
            if (System.Diagnostics.Stopwatch.GetElapsedTime(started).TotalMinutes > 3)
                throw new TimeoutException("the show waited in vain for what it is to show");
            World.Current.Step(1 / 30f);
            // The short sleep leaves the processor to background loads that the condition may be
            // waiting for.
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// Writes the game's tables and the player's own records into the new data manager. The keys
    /// have to agree with the area answer: houses, field and decorations are found by the same text
    /// numbers there.
    /// </summary>
    static void FillRecords(ServerDataManager data)
    {
        var tables = new GameTables();
        data.Facility.Save(tables.Fixed.Facilities);
        // A record for each value of the enum, so no feature is locked.
        data.UserUnlockedGameFeature.Save([
            .. Enum.GetValues<GameFeature>().Select(static feature => new UserUnlockedGameFeature { GameFeature = (int)feature }),
        ]);
        data.Deco.Save(tables.Fixed.Deco);
        data.Park.Save(tables.Master.Park);
        data.CharaParam.Save(tables.Master.CharaParamSetting);
        data.SpawnObject.Save(tables.SpawnObjects);
        data.UserSpawnObjectRule.Save(tables.SpawnRules);
        // Only the first banner for each value of When is kept.
        data.UserBanner = [.. tables.Banners.DistinctBy(static row => row.When).Select(static row => row.Banner)];
        data.UserCameraSummary = new UserCameraSummary { CampaignAssetName = "everyday" };
        data.Item.Save(tables.Fixed.Items);
        // The master recipes win; the fixed ones are used only if there are none.
        data.Recipe.Save(tables.Master.Recipe ?? tables.Fixed.Recipe);
        data.Area.Save(tables.Fixed.Area);
        data.UserArea.Save([
            new UserArea { UserAreaId = "area", AreaId = AreaId, Level = 18, Exp = 1260, NextExp = 7900, Coin = 128460, Visited = true },
        ]);
        data.UserGold = new UserGold { FreeGold = 1240 };
        data.User = new User { CurrentAreaId = AreaId, IsTutorialEnd = true };
        // Built from the same Houses and Field as the area answer, so each house that stands has
        // its record. CreationCount is the number of plots.
        data.UserFacility.Save([
            .. Houses.Select(house => new UserFacility { UserFacilityId = $"{house.Id}", FacilityId = house.Id, AreaId = AreaId }),
            .. Field.Select(static field => new UserFacility
            {
                UserFacilityId = field.UserFacilityId, FacilityId = 1012, AreaId = AreaId, CreationCount = FieldPlots, Level = 1,
            }),
        ]);
        data.UserChara.Save(CharactersShow.AdoptAll(data));
        data.UserDeco.Save([
            .. Decorations.Select(deco => new UserDeco { UserDecoId = $"{deco.Id}", DecoId = deco.Id, Amount = 3, UseAmount = 1 }),
        ]);
    }

    public ServerSettings Settings { get; } = new();
    /// <summary>
    /// Read from the local content, so the hash belongs to the content that is really loaded.
    /// </summary>
    public string? ManifestHash { get; } = new BuiltContent(LocalContent.Folder).ManifestHash;
    public bool IsAuthenticated => true;
    public string? AuthToken => null;

    /// <summary>
    /// There is nothing to connect to, so both forms are done at once.
    /// </summary>
    public Task Init(string? hash) => Task.CompletedTask;
    public Task Init(string? hash, string? userToken) => Task.CompletedTask;
    /// <summary>
    /// Sends nothing and gives no answer; callers that need one use RequestAwaitable.
    /// </summary>
    public void Request<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isShield) where TRequest : new() { }
    public Task RequestFixeDataApiList(List<FixedDataLoadApi> apiList, bool isShield) => Task.CompletedTask;

    /// <summary>
    /// Answers by type: the first known object that is a TResponse wins, and the future is already
    /// settled when it is returned.
    /// </summary>
    public IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild) where TRequest : new()
    {
        var answer = new Future<TResponse>();
        // A show's own Answers stand first, so an AreaTopResponse among them is found before the
        // usual one. The list is put together on each call and so follows changes to Answers.
        AppResponse[] known =
        [
            .. Answers, top, new AreaSetupResponse(), new WastelandPutResponse(), new MissionListResponse(),
            new MissionReadNewResponse(), new CameraCaptureResponse(), new PaymentsListResponse(), premiumShop,
        ];
        if (known.OfType<TResponse>().FirstOrDefault() is { } found)
            answer.Success(found);
        else
            answer.Fail(new OperationCanceledException($"{api.Path} isn't part of the sample"));
        return answer;
    }
}

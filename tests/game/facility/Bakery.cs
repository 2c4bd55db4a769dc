/*
 * Runs a bakery on a test meadow and plays the server for it. Step drives everything: each frame
 * moves the server's clock, then the meadow, then the house. Requests from the game come back to
 * this object, which is bound as the network manager; it notes what was ordered, assigned and
 * collected, and answers with empty responses or refuses. Tests settle Mewkins, bake loaves, step
 * through time and then read these notes. Dispose has to run at the end, because the data folder
 * and the bound network are shared by the whole process.
 */
using Engine.Physics;
using Game.Tests.Characters;
using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Facilities;

/// <summary>A house with two places for workers, on a meadow with Mewkins. The server's clock runs with the frames.</summary>
sealed class Bakery : QuietNetwork, IDisposable
{
    sealed class Clock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.FromUnixTimeSeconds(2_000_000_000);
        public override DateTimeOffset GetUtcNow() => Now;
    }

    const int Kind = 1001, AreaId = 101;
    const float Frame = 1 / 30f;

    /// <summary>
    /// Field initialisers run before the constructor body, so this keeps the path from before the
    /// switch to the temporary folder.
    /// </summary>
    readonly string folderBefore = AppFolders.Data;
    readonly Village village = new();
    readonly Clock clock = new();

    public Bakery()
    {
        AppFolders.Data = Directory.CreateTempSubdirectory("mewkin").FullName;
        Data = new SceneObject("data").Add<ServerDataManager>();
        Data.Time = new ServerTime(clock);
        Data.User = new User { CurrentAreaId = AreaId };
        Data.Facility.Save(new Facility { FacilityId = Kind, AssignCount = 2, ObjectSize = new ObjectSize { X = 2, Y = 2 } }, true);
        ServiceLocator<INetworkManager>.Bind(this);
        Manager = new SceneObject("houses").Add<FacilityManager>();
        // The house comes last because MakeHouse needs the data, the master record and the manager
        // set up above.
        House = MakeHouse("bakery");
    }

    public ServerDataManager Data { get; }
    public FacilityManager Manager { get; }
    public FacilityControl House { get; }
    public IUserFacility Record => House.Data!;

    /// <summary>How many loaves each request orders, and when, in seconds from the beginning.</summary>
    public List<(int Loaves, float At)> Orders { get; } = [];

    /// <summary>The loaves that were asked for.</summary>
    public List<string> Collected { get; } = [];

    /// <summary>Who works where, as the server has heard.</summary>
    public List<(string House, string? Mewkin)> Assigned { get; } = [];

    public float Now { get; private set; }
    /// <summary>
    /// Both ways of asking heed this: Request calls OnError, and RequestAwaitable throws after it
    /// has noted the request.
    /// </summary>
    public bool IsRefusing { get; set; }

    /// <summary>The flour that the server knows of; a loaf takes one.</summary>
    public int Flour { get; set; }

    public const int FlourId = 7;

    public FacilityControl MakeHouse(string id)
    {
        UserFacilitySlot Place(int index) => new() { UserFacilityId = id, FacilitySlotIndex = index };
        Data.UserFacility.Save(
            new UserFacility { UserFacilityId = id, FacilityId = Kind, AreaId = AreaId, CreationCount = 8, Slots = [Place(0), Place(1)] },
            true);
        var house = new SceneObject(id, Manager.CachedTransform);
        house.Add<BoxCollider>();
        var control = house.Add<FacilityControl>();
        // The control gets its record before Init and Build are called, and that record has to be
        // in the store by then.
        control.Data = Data.UserFacility.Get(id);
        control.Init();
        control.Build();
        Manager.FacilityList.Add(control);
        return control;
    }

    public PlayerMewkin Settle(string id)
    {
        var manager = village.Meadow.Manager;
        manager.StartRoutine(manager.CreatePlayerMewkins([new UserChara { UserCharaId = id, AreaId = AreaId }]));
        // The routine needs frames to create the Mewkin. These 0.3 seconds are 9 frames, after
        // which it must be there to be found.
        Step(0.3f);
        return manager.GetPlayerMewkinById(id)!;
    }

    public void Step(float seconds)
    {
        // Half a frame is taken off so that rounding in the sum cannot add a frame. For 0.3
        // seconds the limit is about 0.283: the ninth frame starts at 0.267 and runs, and a tenth
        // at 0.3 does not.
        for (var time = 0f; time < seconds - Frame / 2f; time += Frame)
        {
            clock.Now = clock.Now.AddSeconds(Frame);
            Now += Frame;
            village.Meadow.Step(Frame);
            // Only the first house is run here directly, not those that a test adds through
            // MakeHouse.
            House.Execute();
        }
    }

    /// <summary>A loaf that is done so many seconds from now.</summary>
    public void Bake(string id, int seconds, string house = "bakery")
    {
        var record = Data.UserFacility.Get(house)!;
        // A new loaf starts when the last one ends, or now if that is later or there is none.
        // Baking 10 and then 5 seconds at once gives 0 to 10 and 10 to 15, so the time counts from
        // now only when the house is idle.
        var (before, start) = (record.LastCreation?.CreationEndAt ?? 0, clock.Now.ToUnixTimeSeconds());
        var begin = DateTimeOffset.FromUnixTimeSeconds(Math.Max(before, start));
        Data.UserFacilityCreation.Save(new UserFacilityCreation
        {
            UserFacilityCreationId = id, UserFacilityId = house, CreationCount = 1, UseTime = seconds,
            CreationStartDate = begin.LocalDateTime, CreationEndDate = begin.AddSeconds(seconds).LocalDateTime,
        }, true);
        // The record has to look again to take in the run that was just stored.
        record.ReloadUserCreations();
    }

    /// <summary>
    /// Answers within the call itself, without waiting for a frame, unlike RequestAwaitable.
    /// </summary>
    public override void Request<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isShield)
    {
        if (IsRefusing)
            api.OnError?.Invoke(null!);
        else
            api.OnSuccess?.Invoke(Activator.CreateInstance<TResponse>());
    }

    public override async IFuture<TResponse> RequestAwaitable<TRequest, TResponse>(Api<TRequest, TResponse> api, bool isSheild)
    {
        // The answer comes a frame later at the earliest, so a test has to keep stepping to
        // receive it.
        await Wait.NextFrame();
        // Requests are noted before the refusal below, so the lists also hold those that were
        // refused.
        if (api.Param is FacilityAddCreateStockRequest order)
            Orders.Add((order.CreateData!.Length, Now));
        if (api.Param is FacilityAssignRequest { UserFacilitySlots: { } places })
            Assigned.AddRange(places.Select(static place => (place.UserFacilityId!, place.UserCharaId)));
        if (api.Param is FacilityCollectRequest baskets)
            Collected.AddRange(baskets.CollectData!.SelectMany(static basket => basket.UserFacilityCreationIds));
        if (IsRefusing)
            throw new NetworkManager.NotifyException();
        api.OnResponse?.Invoke(new ApiResponseEventArgs(
            new ApiResponse(new ApiRequest(api.Method, new Uri("https://bakery"), null), 200, new HttpHeaders(), null, 0)));
        // Each entry takes one flour, and the store receives what is left: with 5 flour and 3
        // loaves it is told 2. A refused order never gets here and costs nothing.
        if (api.Param is FacilityAddCreateStockRequest { CreateData: var taken })
            Data.UserItem.Save([new UserItem { ItemId = FlourId, Amount = Flour -= taken!.Length }]);
        return Activator.CreateInstance<TResponse>();
    }

    public void Dispose()
    {
        ServiceLocator<INetworkManager>.Unbind();
        village.Dispose();
        // Preferences are written out while their folder still exists. The old path is restored
        // last, because the removal still reads the temporary one.
        Preferences.Flush();
        TestFolder.Remove(AppFolders.Data);
        AppFolders.Data = folderBefore;
    }
}

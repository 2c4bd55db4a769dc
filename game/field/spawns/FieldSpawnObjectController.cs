using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Lets small finds turn up on the area's parks, wave after wave, and tells the server of the taps. Taps that it didn't
/// hear of are told again.
/// </summary>
public sealed partial class FieldSpawnObjectController(FieldManager manager)
{
    public enum State
    {
        Idle = 0,
        Creating = 1,
        MoveArea = 2,
        Stop = 3,
    }

    const string RootName = "FieldSpawnRoot";
    const float DefaultInterval = 30f;
    const int DefaultTapSeconds = 5;

    readonly List<FieldSpawnObject> fieldSpawns = [];

    /// <summary>
    /// They come back as the next ones of their kind. As many as a wave may bring are there from
    /// the start, and one more: the last one before may still be there.
    /// </summary>
    readonly List<FieldSpawnObject> waiting = [];

    readonly List<(int ParkId, Vector2Int Cell)> free = new(256);

    /// <summary>What has turned up soon does so again, with what its script needs.</summary>
    readonly Dictionary<int, Template> templates = [];

    UserSpawnObjectRule? cachedRule;
    CancellationTokenSource? cancellation;
    Transform parentObj = null!;
    bool isInitialized, isCovered;

    public State CurrentState { get; private set; }

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<FieldSpawnObject> FieldSpawns => fieldSpawns;

    /// <summary>Seconds until the next wave.</summary>
    public float IntervalTime { get; private set; }

    int AreaId => manager.CurrentArea.OrNull()?.AreaId ?? 0;
    UserSpawnObjectRule? Rule => cachedRule ??= ServerDataManager.I.UserSpawnObjectRule.Get(AreaId);

    public void Init()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        parentObj = new SceneObject(RootName, manager.CachedTransform).Transform;
        cancellation = CancellationTokenSource.CreateLinkedTokenSource(manager.DestroyToken);
        ServerDataManager.I.UserArea.OnChangeUserLevel += OnChangeUserLevel;
        ResetIntervalTime();
        if (!UserUnlockedGameFeature.IsLocked(GameFeature.SpawnObject))
            Prepare(manager.DestroyToken).Forget();
    }

    /// <summary>While the island loads, so that a wave later only has to put them somewhere.</summary>
    async Task Prepare(CancellationToken token)
    {
        var most = Rule?.SpawnCountWeights?.Max(static count => count.Value) ?? 0;
        if (GameUI.IsValid)
            GameUI.I.WorldSpaceUI.KeepReady(WorldSpaceUIType.CommonTapAction, most + 1);
        foreach (var kind in Rule?.SpawnObjectIdWeights ?? [])
            for (var i = 0; i <= most; i++)
            {
                if (await Make(kind.Value, token) is { } spawn)
                    waiting.Add(spawn);
                await Wait.NextFrame(token);
            }
    }

    /// <summary>The server may have other rules for the new level.</summary>
    void OnChangeUserLevel() => cachedRule = null;

    public void Release()
    {
        cancellation?.Cancel();
        if (isInitialized && ServerDataManager.IsValid)
            ServerDataManager.I.UserArea.OnChangeUserLevel -= OnChangeUserLevel;
    }

    public void Update()
    {
        FollowMainScreen();
        if (!isInitialized || CurrentState == State.MoveArea || UserUnlockedGameFeature.IsLocked(GameFeature.SpawnObject) || Rule is null
            || ServiceLocator<IGameHud>.Instance is { IsEditing: true })
            return;
        RepeatTaps();
        if (CurrentState == State.Idle && (IntervalTime -= Time.deltaTime) <= 0f)
        {
            CurrentState = State.Creating;
            cancellation ??= CancellationTokenSource.CreateLinkedTokenSource(manager.DestroyToken);
            CreateSpawnObject(cancellation.Token).Forget();
        }
        for (var i = 0; i < fieldSpawns.Count; i++)
            fieldSpawns[i].Execute();
    }

    /// <summary>While another screen covers the island, there is nothing to pick.</summary>
    void FollowMainScreen()
    {
        if (isCovered == IsCovered)
            return;
        isCovered = IsCovered;
        if (isCovered)
            HideAll();
        else
            ShowAll();
    }

    /// <summary>Never where there are no other screens.</summary>
    internal static bool IsCovered => AppGameSceneManager.Instance is not null && GameManager.IsValid && !GameManager.I.IsGameTop;

    void ResetIntervalTime() => IntervalTime = Utility.Random(Rule?.SpawnIntervalWeights)?.Value ?? DefaultInterval;

    /// <summary>A wave. It waits for a player who is busy with the one before.</summary>
    async FrameTask CreateSpawnObject(CancellationToken token)
    {
        try
        {
            while (IsExistTappingObj || isRequestTapApi)
                await Wait.NextFrame(token);
            ResetIntervalTime();
            FindFree();
            for (var left = Utility.Random(Rule?.SpawnCountWeights)?.Value ?? 0; left > 0 && free.Count > 0; left--)
                await Spawn(token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
            return;
        }
        catch (Exception error)
        {
            Faults.Report(error, manager, "finds on the field");
        }
        if (CurrentState == State.Creating)
            CurrentState = State.Idle;
    }

    async FrameTask Spawn(CancellationToken token)
    {
        if (Utility.Random(Rule?.SpawnObjectIdWeights) is not { Value: >= 0 and var id }
            || (BringBack(id) ?? await Make(id, token)) is not { } spawn)
            return;
        var chosen = GlobalRandom.Range(0, free.Count);
        var (parkId, cell) = free[chosen];
        free.RemoveAt(chosen);
        if (spawn.Init(this, parkId, cell, Utility.Random(Rule?.TapSecondsWeights)?.Value ?? DefaultTapSeconds, IntervalTime))
            fieldSpawns.Add(spawn);
    }

    FieldSpawnObject? BringBack(int id)
    {
        for (var i = 0; i < waiting.Count; i++)
        {
            var spawn = waiting[i];
            if (spawn.Data.SpawnObjectId != id)
                continue;
            waiting.RemoveAt(i);
            return spawn;
        }
        return null;
    }

    async Task<FieldSpawnObject?> Make(int id, CancellationToken token)
    {
        if (ServerDataManager.I.SpawnObject.Get(id) is not { AssetName.Length: > 0 } data)
            return null;
        if (!templates.TryGetValue(id, out var template))
            templates[id] = template = await RecordAssets.Load<Template>(data.GetAssetPath());
        token.ThrowIfCancellationRequested();
        var spawn = template.Instantiate<FieldSpawnObject>(parentObj);
        spawn.Prepare(data);
        return spawn;
    }

    public List<PositionInfo> GetFreePositionInfo()
    {
        FindFree();
        return free.ConvertAll(static place => new PositionInfo(place.Cell, 0, place.ParkId));
    }

    /// <summary>Every second cell has room for one; where things stand, nothing turns up.</summary>
    void FindFree()
    {
        free.Clear();
        foreach (var park in manager.CurrentArea.OrNull()?.GetParkAll() ?? [])
            for (var y = 0; y < park.Grid.Height; y += FieldSpawnObject.Size.Y)
                for (var x = 0; x < park.Grid.Width; x += FieldSpawnObject.Size.X)
                    if (IsFree(park, new Vector2Int(x, y)) && !CheckExistSpawn(new Vector2Int(x, y)))
                        free.Add((park.ParkId, new Vector2Int(x, y)));
    }

    static bool IsFree(ParkControl park, Vector2Int start)
        => park.Grid.IsFreeGridBySize(start, FieldSpawnObject.Size, isFloor: false, isCheckUsing: true, isCheckUsable: true)
            && park.Grid.Get(start) is { UseDeco: null, UseDecoFloor: null };

    public bool CheckExistSpawn(Vector2Int cell) => GetSpawnObject(cell) is not null;

    /// <summary>In whatever park.</summary>
    public FieldSpawnObject? GetSpawnObject(Vector2Int point) => Find(point, null);

    public FieldSpawnObject? GetSpawnObject(Vector2Int point, int parkId) => Find(point, parkId);

    /// <summary>Asked for each cell of a park in turn.</summary>
    FieldSpawnObject? Find(Vector2Int point, int? parkId)
    {
        foreach (var spawn in fieldSpawns)
            if (spawn.PositionInfo.Point == point && (parkId is null || spawn.PositionInfo.ParkId == parkId))
                return spawn;
        return null;
    }

    /// <summary>Something comes to stand there.</summary>
    public void RemoveAreaSpawns(PositionInfo positionInfo, Vector2Int size)
    {
        for (var i = fieldSpawns.Count - 1; i >= 0; i--)
            if (fieldSpawns[i] is { PositionInfo: var place } spawn && place.ParkId == positionInfo.ParkId
                && DecoGridControl.Overlap(positionInfo.Point, size, place.Point, FieldSpawnObject.Size))
                spawn.Remove();
    }

    public void HideAll(Predicate<FieldSpawnObject>? filter = null, bool isImmediate = false)
    {
        foreach (var spawn in fieldSpawns)
            if (filter?.Invoke(spawn) != false)
                spawn.Hide(isImmediate);
    }

    public void ShowAll(Predicate<FieldSpawnObject>? filter = null, bool isImmediate = false)
    {
        foreach (var spawn in fieldSpawns)
            if (filter?.Invoke(spawn) != false)
            {
                spawn.Show(isImmediate);
                spawn.EndVanish(isImmediate);
            }
    }

    /// <summary>Nothing comes along to another area.</summary>
    public void OnStartMoveArea()
    {
        (CurrentState, cachedRule) = (State.MoveArea, null);
        cancellation?.Cancel();
        cancellation = null;
        for (var i = fieldSpawns.Count - 1; i >= 0; i--)
            fieldSpawns[i].Remove();
    }

    public void OnEndMoveArea()
    {
        (CurrentState, cachedRule) = (State.Idle, null);
        ResetIntervalTime();
    }
}

using System.Collections;
using Vorneth.AssetBundles;
using Vorneth.FileDownload;

namespace Mewkin2;

/// <summary>
/// The island field: it loads the area that the player is in, with its walk
/// graph, and takes the player from one to another.
/// </summary>
[FrameOrder(ManagerOrder.Field - 1)]
public sealed partial class FieldManager : Singleton<FieldManager>, IFieldAreas, IAreaImages
{
    public const int ShowcaseArea = 9999;

    // Heard when things that appear on the field are tapped.
    static readonly int[] SpawnObjectSounds = [20100008, 20100009];

    readonly Dictionary<int, Holder> sceneCache = [];

    // How routes are rounded off, for whoever wants that.
    [Saved] float curvePointInterval = 0.5f;
    [Saved] int minCurvePointCount = 3;

    string currentSceneName = "";

    public Transform CachedTransform => Transform;
    public AreaControl? CurrentArea { get; private set; }

    /// <summary>The same for whoever asks at any time: none without an island, and on the way to another one.</summary>
    public static AreaControl? Here => GetInstance()?.CurrentArea.OrNull();

    /// <summary>The walk graph of the current area.</summary>
    public PathControl Path { get; private set; } = null!;

    /// <summary>Where the player is going, or went last.</summary>
    public int MovingAreaId { get; private set; }

    public bool IsShowcaseArea => CurrentArea.OrNull()?.AreaId == ShowcaseArea;

    public static int DefaultArea => ServerDataManager.I.User?.CurrentAreaId ?? 0;

    int IFieldAreas.CurrentAreaId => CurrentArea.OrNull()?.AreaId ?? DefaultArea;
    Vector3 IFieldAreas.CurrentPlace => CurrentArea.OrNull()?.CachedTransform.Position ?? default;
    AreaImageResourceHolder? IAreaImages.ImageHolder => CurrentArea.OrNull()?.ImageHolder;

    protected override void Init()
    {
        Path = new PathControl(Transform, curvePointInterval, minCurvePointCount);
        ServiceLocator<IFieldAreas>.Provide(this);
        ServiceLocator<IAreaImages>.Provide(this);
        if (ServiceLocator<IGrassRendering>.Instance is null)
            ServiceLocator<IGrassRendering>.Bind(new DummyGrassRendering());
    }

    public static string GetAreaPath(int areaId) => $"terrain/{GetSceneName(areaId)}";
    public static string GetSceneName(int areaId) => $"scn_ter_{areaId:D4}";

    /// <summary>What turns up on the parks by itself; none before the game is set up.</summary>
    public FieldSpawnObjectController? SpawnObjectController { get; private set; }

    /// <summary>The first step of setting the game up.</summary>
    public IEnumerator Prepare()
    {
        Assets.DropUnused(); // The title had pictures and models of its own.
        yield return TaskSteps.Run(() => CreateArea(DefaultArea, changeBGM: true));
        yield return null;
        ReloadAreaIds();
        AddArrivedAreaId(DefaultArea);
        UIEffects.Preload(FieldSpawnObject.TapEffect);
        if (SoundManager.IsValid)
            SoundManager.I.SE.Preload(SpawnObjectSounds, DestroyToken).Forget();
        InitPopObjectController();
    }

    void InitPopObjectController()
    {
        SpawnObjectController ??= new FieldSpawnObjectController(this);
        SpawnObjectController.Init();
    }

    /// <summary>Areas that were loaded once stay for as long as the game runs.</summary>
    public async Task<Holder> LoadAreaScene(int areaId, Priority priority, CancellationToken token = default)
    {
        if (sceneCache.TryGetValue(areaId, out var known))
            return known;
        var path = GetAreaPath(areaId);
        var indicator = AssetBundleResources.IsCached(path) ? null : ServiceLocator<IDownloadIndicator>.Instance;
        indicator?.AddShowCount();
        try
        {
            var holder = await AssetBundleLoader.Load(path, priority);
            token.ThrowIfCancellationRequested();
            return sceneCache[areaId] = holder;
        }
        finally
        {
            indicator?.SubShowCount();
        }
    }

    public async Task CreateArea(int areaId, bool changeBGM, CancellationToken token = default)
    {
        var holder = await LoadAreaScene(areaId, Priority.High, token);
        currentSceneName = GetSceneName(areaId);
        await holder.LoadSceneAsync(currentSceneName, LoadSceneMode.Additive);
        await Wait.NextFrame(token);
        await Enter(Scene.Find(currentSceneName)!, areaId, changeBGM, token);
        ServerDataManager.I.LevelUpPopupDataManager.OnCreateField(areaId);
        token.ThrowIfCancellationRequested();
    }

    /// <summary>Makes a loaded scene the current area.</summary>
    public async Task Enter(Scene scene, int areaId, bool changeBGM, CancellationToken token = default)
    {
        var area = CurrentArea = scene.Root.Find<AreaControl>()
            ?? throw new InvalidOperationException($"{scene.Name} has no {nameof(AreaControl)}");
        if (ServiceLocator<IFieldCamera>.Instance is { } camera)
            camera.Area = area;
        InitPath(area);
        await TaskSteps.Await(this, area.Prepare(areaId, changeBGM), token);
    }

    /// <summary>Things on the field close the paths below them as they are set up: the graph has to be there first.</summary>
    public void InitPath(AreaControl area)
    {
        Path.Part();
        Path = new PathControl(Transform, curvePointInterval, minCurvePointCount);
        if (area.GetMovePointAsset() is { } asset)
            Path.CreatePath(asset);
    }

    public async Task UnloadArea(CancellationToken token = default)
    {
        if (currentSceneName == "")
            return;
        Scene.Find(currentSceneName)?.Unload();
        await Wait.NextFrame(token);
    }

    public async Task AreaCacheClear()
    {
        foreach (var holder in sceneCache.Values)
            holder.Release();
        sceneCache.Clear();
        await Wait.NextFrame();
        Assets.DropUnused();
    }
}

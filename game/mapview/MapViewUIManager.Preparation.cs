namespace Mewkin2;

// The map is loaded while the player already looks at the field.
public sealed partial class MapViewUIManager
{
    public const string OceanObjectPath = "terrain/ter_mapview_ocean", MapViewProfilePath = "terrain/ter_mapview_profile";
    public const string AreaObjectPath_Format = "terrain/ter_{0:D4}_icon", AreaObjectFlatPath_Format = "terrain/ter_{0:D4}_icon_flat";

    /// <summary>What can't be loaded is missing; the rest of the map is there all the same.</summary>
    public async Task Prepare()
    {
        try
        {
            await Task.WhenAll([
                .. new[] { EffectId.MapView_TapAreaObject, EffectId.MapView_UnlockAreaObject, EffectId.MapView_TapOcean }.Select(
                    static id => Guard($"effect {id}", () => EffectManager.I.Preload(id))),
                Guard("the ocean", PrepareOceanObject), Guard("the map", PrepareMapViewProfile),
                Guard(
                    "the sounds of the map",
                    () => SoundManager.IsValid ? SoundManager.I.SE.Preload(loadSEIDs, DestroyToken) : Task.CompletedTask),
            ]);
        }
        finally
        {
            IsPrepareComplete = true;
        }
    }

    static async Task Guard(string what, Func<Task> load)
    {
        try
        {
            await load();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report($"{what} can't be loaded");
        }
    }

    async Task PrepareOceanObject() => Show(await Load(OceanObjectPath), oceanRoot);

    static async Task<Template> Load(string path) => await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(path);

    /// <summary>Everything of the map is in its own layer.</summary>
    static SceneObject Show(Template template, Transform parent)
    {
        var shown = template.Instantiate(parent);
        shown.SetLayerRecursively(LayerDefine.MapView);
        return shown;
    }

    async Task PrepareMapViewProfile()
    {
        profile = await ServiceLocator<IContentLoader>.Instance.LoadAsync<MapViewProfile>(MapViewProfilePath);
        CameraControl.Init(profile);
        await Task.WhenAll(
            profile.AreaObjectProfiles.Select(area => Guard($"area {area.AreaID} of the map", () => PrepareAreaObject(area))));
        SetOnGoArea(null);
        SetupDotAll();
    }

    async Task PrepareAreaObject(MapViewAreaObjectProfile area)
    {
        var model = await Load(string.Format(System.Globalization.CultureInfo.InvariantCulture, AreaObjectPath_Format, area.AreaID));
        var placed = areaObjectTemplate.Owner.Copy(areaObjectRoot).Get<MapViewAreaObject>()!;
        placed.Owner.SetActive(true);
        placed.Init(area, Show(model, placed.areaObjectDataRoot).Get<MapViewAreaObjectData>()!);
        AreaObjects.Add(placed);
        placed.Flat = Show(
            await Load(string.Format(System.Globalization.CultureInfo.InvariantCulture, AreaObjectFlatPath_Format, area.AreaID)),
            placed.flatRoot).Get<MapViewAreaObjectFlat>();
    }

    /// <summary>Whoever goes to an island is brought close to it first.</summary>
    public void SetOnGoArea(Action? onGoArea)
    {
        foreach (var area in AreaObjects)
            area.SetOnGoArea(() =>
            {
                CameraControl.Zoom(area.Transform.Position);
                onGoArea?.Invoke();
            });
    }

    void SetupDotAll()
    {
        foreach (var area in AreaObjects)
            if (area.Profile.NextAreaId > 0 || area.Profile.DotEndPointOffset != Vector3.Zero)
                SetupDot(area);
    }

    /// <summary>A route to the next island, or out into the blue.</summary>
    void SetupDot(MapViewAreaObject area)
    {
        var (own, place) = (area.Profile, area.Transform.Position);
        var next = AreaObjects.Find(other => other.AreaId == own.NextAreaId);
        if (own.NextAreaId > 0 && next is null || own.DotCount < 2)
            return;
        var from = place + own.DeparturePointOffset;
        var to = next is null ? place + own.DotEndPointOffset : next.Transform.Position + next.Profile.ArrivalPointOffset;
        for (var i = 0; i < own.DotCount; i++)
        {
            var dot = dotTemplate.Owner.Copy(area.dotRoot).Get<Billboard>()!;
            dot.Owner.Layer = LayerDefine.MapView;
            dot.Owner.SetActive(true);
            dot.Transform.Position = Vector3.Lerp(from, to, i / (own.DotCount - 1f));
            dot.ChangeTargetTransform(oceanCamera.Transform);
        }
    }
}

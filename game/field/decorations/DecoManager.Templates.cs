namespace Mewkin2;

// The models of the decorations, loaded once each.
public sealed partial class DecoManager
{
    readonly Dictionary<int, Template> decoTemplates = [];

    public Template? GetTemplate(int decoId) => decoTemplates.GetValueOrDefault(decoId).OrNull();

    /// <summary>For what others have loaded already.</summary>
    public void CacheDecoTemplate(int decoId, Template template) => decoTemplates[decoId] = template;

    public void DeleteAllDecoTemplates() => decoTemplates.Clear();

    /// <returns>False when there is no such decoration, or its model can't be loaded.</returns>
    public async Task<bool> CreateDecoTemplate(int decoId)
    {
        if (GetTemplate(decoId) is not null)
            return true;
        if (ServerDataManager.I.Deco.Get(decoId) is not { } master)
            return false;
        try
        {
            decoTemplates[decoId] = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(master.GetTemplatePath());
            return true;
        }
        catch (Exception error)
        {
            error.Report($"decoration {decoId} can't be loaded");
            return false;
        }
    }

    /// <summary>What would stand there, before there is anything. Null without its template.</summary>
    public IGridObject? CreateDummy(int decoId, ParkControl park)
        => GetTemplate(decoId)?.Root.Get<DecoControl>() is { } kind
            ? new DummyGridObject(park, GetDecoSize(decoId), park.Area.DefaultDecoDirectionType, kind)
            : null;

    /// <summary>In cells, as it looks forward.</summary>
    public static Vector2Int GetDecoSize(int decoId, int direction = 0)
        => ServerDataManager.I.Deco.Get(decoId)?.ObjectSize.ToCells(direction) ?? DecoControl.SmallestSize;

    /// <summary>A living one, or none without its template.</summary>
    public DecoControl? CreateDeco(int decoId, ParkControl park) => GetTemplate(decoId)?.Instantiate<DecoControl>(park.CachedTransform);
}

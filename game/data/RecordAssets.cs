using Engine.Rendering;

namespace Mewkin2.Net;

/// <summary>How records load what belongs to them.</summary>
static class RecordAssets
{
    public static async Task<T> Load<T>(string path) where T : Asset
    {
        var loader = ServiceLocator<IContentLoader>.Instance
            ?? throw new InvalidOperationException($"Nobody loads content yet: {path}");
        return await loader.LoadAsync<T>(path);
    }

    /// <summary>
    /// The icon that the record holds, or the one at the path, which is given to <paramref name="keep"/>. The
    /// placeholder that stands in for a missing icon is never kept, so that the next load tries again.
    /// </summary>
    public static async Task<Sprite?> LoadIcon(Sprite? cached, string path, string? placeholder, Action<Sprite>? keep,
        CancellationToken cancellation = default)
    {
        if (cached.IsAlive())
            return cached;
        try
        {
            var icon = await Load<Sprite>(path).WaitAsync(cancellation);
            keep?.Invoke(icon);
            return icon;
        }
        catch (Exception) when (placeholder is not null && !cancellation.IsCancellationRequested)
        {
            return await Load<Sprite>(placeholder).WaitAsync(cancellation);
        }
    }

    /// <summary>The icon of another record, or none where that record is missing or has none to load.</summary>
    public static async Task<Sprite?> LoadIconOrNone(this IIconRecord? record, bool cache, CancellationToken cancellation = default)
    {
        if (record is null)
            return null;
        try
        {
            return await record.LoadIconAsync(cache, cancellation);
        }
        catch (Exception) when (!cancellation.IsCancellationRequested)
        {
            return null;
        }
    }

    /// <summary>Hands over what was loaded; of a failure only who asks for it hears.</summary>
    public static void HandTo<T>(this Task<T> load, Action<T>? onLoad, Action? onFail = null) => Deliver(load, onLoad, onFail).Forget();

    static async Task Deliver<T>(Task<T> load, Action<T>? onLoad, Action? onFail)
    {
        T loaded;
        try
        {
            loaded = await load;
        }
        catch (Exception)
        {
            onFail?.Invoke();
            return;
        }
        onLoad?.Invoke(loaded);
    }
}

namespace Mewkin2;

/// <summary>The sounds in memory, by their numbers. Several requests for one number share one load.</summary>
/// <param name="kind">What they are, for the log.</param>
public abstract class AudioCacheController(string kind)
{
    public delegate void OnLoaded(AudioData data);
    public delegate void OnError(Exception error);

    sealed class LoadContext(OnLoaded? onLoaded, OnError? onError)
    {
        OnLoaded? onLoaded = onLoaded;
        OnError? onError = onError;

        public void Join(OnLoaded? loaded, OnError? error)
        {
            onLoaded += loaded;
            onError += error;
        }

        public void InvokeSuccess(AudioData data) => onLoaded?.Invoke(data);
        public void InvokeError(Exception error) => onError?.Invoke(error);
    }

    const int InitialCacheSize = 10;

    readonly Dictionary<int, AudioData> m_Cache = new(InitialCacheSize);
    readonly Dictionary<int, LoadContext> m_LoadContextList = [];
    readonly AskedLoads asked = new(kind);

    protected abstract string CreateAssetPath(int id);

    /// <inheritdoc cref="AskedLoads.Watch"/>
    public void Watch() => asked.Watch();

    public bool IsLoaded(int id) => m_Cache.ContainsKey(id);
    public bool IsLoading(int id) => m_LoadContextList.ContainsKey(id);

    /// <summary>Asked by whoever wants to play it.</summary>
    public AudioData? LoadFromCache(int id)
    {
        if (!m_Cache.TryGetValue(id, out var data))
            asked.Miss(id);
        return data;
    }

    public bool Add(AudioData? data)
    {
        if (data is null)
            return false;
        m_Cache[(int)data.id] = data;
        return true;
    }

    public void LoadASync(int id, OnLoaded? onLoaded, OnError? onError)
    {
        if (m_Cache.TryGetValue(id, out var cached))
        {
            onLoaded?.Invoke(cached);
            return;
        }
        if (m_LoadContextList.TryGetValue(id, out var pending))
        {
            pending.Join(onLoaded, onError);
            return;
        }
        asked.Add(id);
        var context = new LoadContext(onLoaded, onError);
        m_LoadContextList.Add(id, context);
        ServiceLocator<IContentLoader>.Instance!.LoadAsync<AudioData>(CreateAssetPath(id))
            .Observe((data, error) => Finish(id, context, data, error));
    }

    void Finish(int id, LoadContext context, AudioData? data, Exception? error)
    {
        // Unloaded while it was on its way: nobody wants it any more.
        if (m_LoadContextList.GetValueOrDefault(id) != context)
        {
            if (data is not null && !m_Cache.ContainsValue(data))
                data.Unload();
            return;
        }
        m_LoadContextList.Remove(id);
        if (error is not null || data is null)
        {
            context.InvokeError(error ?? new FileNotFoundException($"there is no sound {id}"));
            return;
        }
        m_Cache.TryAdd(id, data);
        context.InvokeSuccess(data);
    }

    public void Unload(int id)
    {
        m_LoadContextList.Remove(id);
        asked.Remove(id);
        if (m_Cache.Remove(id, out var data))
            data.Unload();
    }

    public void UnloadAll()
    {
        m_LoadContextList.Clear();
        asked.Clear();
        foreach (var id in m_Cache.Keys.ToArray())
            Unload(id);
    }
}

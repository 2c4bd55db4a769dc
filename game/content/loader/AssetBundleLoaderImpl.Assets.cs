namespace Vorneth.AssetBundles;

public sealed partial class AssetBundleLoaderImpl
{
    /// <summary>Each returns true when it has completed; with an error it fails at once.</summary>
    readonly List<Func<Exception?, bool>> assetLoads = [];

    internal AssetLoading<Asset?> LoadAssetAsync(Holder holder, string name, Type type) => Load(
        holder, () => holder.LoadAsset(name, type), static asset => asset);

    internal AssetLoading<bool> LoadSceneAsync(Holder holder, string name, LoadSceneMode mode) => Load(
        // Reading takes the time; what was read already is there at once.
        holder, () => holder.LoadAsset(name, typeof(Template)), _ => holder.LoadScene(name, mode));

    /// <summary>Reads in the background and finishes on the main thread.</summary>
    AssetLoading<TResult> Load<T, TResult>(Holder holder, Func<T> read, Func<T, TResult> finish)
    {
        var loading = new AssetLoading<TResult>();
        if (m_Aborted)
        {
            loading.Fail(Aborted);
            return loading;
        }
        if (ForceSync)
        {
            loading.Success(finish(read()));
            return loading;
        }
        var task = background.Run(read);
        assetLoads.Add(abort =>
        {
            if (abort is null && !task.IsCompleted)
                return false;
            if ((abort ?? task.Exception?.InnerException) is { } error)
                loading.Fail(error);
            else
                loading.Success(finish(task.Result));
            GC.KeepAlive(holder);
            return true;
        });
        return loading;
    }

    internal Task<T> InBackground<T>(Func<T> work) => background.Run(work);

    void StepAssetLoads()
    {
        for (var i = 0; i < assetLoads.Count; i++)
        {
            var load = assetLoads[i];
            if (!load(null))
                continue;
            assetLoads.Remove(load);
            i--;
        }
    }

    void FailAssetLoads()
    {
        foreach (var load in assetLoads.ToArray())
            load(Aborted);
        assetLoads.Clear();
    }

    static OperationCanceledException Aborted => new("content loading was aborted");
}

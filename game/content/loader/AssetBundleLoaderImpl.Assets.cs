namespace Vorneth.AssetBundles;

public sealed partial class AssetBundleLoaderImpl
{
    /// <summary>What is read in the background, and what ends the load then, or early.</summary>
    readonly List<(Task Reading, Action<bool> End)> assetLoads = [];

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
            loading.Fail(Aborted);
        else if (ForceSync)
            loading.SucceedWith(() => finish(read()));
        else
        {
            var reading = background.Run(read);
            assetLoads.Add((reading, isAborted =>
            {
                if (isAborted)
                    loading.Fail(Aborted);
                else
                    loading.SucceedWith(() => finish(reading.GetAwaiter().GetResult()));
                GC.KeepAlive(holder);
            }));
        }
        return loading;
    }

    internal Task<T> InBackground<T>(Func<T> work) => background.Run(work);

    void StepAssetLoads()
    {
        for (var i = 0; i < assetLoads.Count; i++)
        {
            var (reading, end) = assetLoads[i];
            if (!reading.IsCompleted)
                continue;
            // First: whoever fails at the result must not get it again.
            assetLoads.RemoveAt(i--);
            end(false);
        }
    }

    void FailAssetLoads()
    {
        var loads = assetLoads.ToArray();
        assetLoads.Clear();
        loads.ForEachGuarded(static load => load.End(true));
    }

    static OperationCanceledException Aborted => new("content loading was aborted");
}

using System.Collections;
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

public sealed partial class AssetBundleLoaderImpl
{
    /// <summary>What is read in the background, and what ends the load then, or early.</summary>
    readonly List<(Task Reading, Action<bool> End)> assetLoads = [];

    Task mending = Task.CompletedTask;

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
            Read(mayMend: true);
        return loading;

        void Read(bool mayMend) => Await(background.Run(read), reading =>
        {
            // The disk may have damaged it since it was opened.
            if (mayMend && reading.Exception?.InnerException is PackageException)
                Await(MendPackages(holder), _ => Read(mayMend: false));
            else
                loading.SucceedWith(() => finish(reading.GetAwaiter().GetResult()));
            GC.KeepAlive(holder);
        });

        void Await<TWork>(TWork work, Action<TWork> then) where TWork : Task => assetLoads.Add((work, isAborted =>
        {
            if (isAborted)
                loading.Fail(Aborted);
            else
                then(work);
        }));
    }

    /// <summary>Damaged packages of this holder are fetched and opened anew, for all who have them open.</summary>
    Task MendPackages(Holder holder)
    {
        var (before, done) = (mending, new TaskCompletionSource());
        mending = done.Task;
        this.StartRoutine(Mend());
        return done.Task;

        IEnumerator Mend()
        {
            // Others may have mended the same one by then.
            while (!before.IsCompleted)
                yield return null;
            var search = InBackground(holder.GetRoot().FindDamaged);
            while (!search.IsCompleted)
                yield return null;
            foreach (var package in search.Result)
            {
                var request = new BundleRequestInfo(
                    m_HolderManager, package.Key, m_Manifest?.GetAssetBundleCrc(package.Key.Name) ?? 0, Priority.High, 0);
                request.StartLoading();
                while (!request.Update())
                    yield return null;
                if (request.Bundle is { } whole)
                    package.Replace(whole);
            }
            done.SetResult();
        }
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

namespace Vorneth.AssetBundles;

/// <summary>What happens after a package failed for a reason that may pass.</summary>
public sealed class Retry
{
    Retry() { }

    /// <summary>How often it is tried again unasked.</summary>
    public int AutoMax { get; private init; }

    /// <summary>How often, in all, somebody may decide to go on trying.</summary>
    public int InterceptMax { get; private init; }

    /// <summary>Asks whether to try again, by calling the continuation with the answer.</summary>
    public Action<AssetBundleLoaderException, Action<bool>>? Interception { get; private init; }

    public Func<AssetBundleLoaderException?, bool> RetryableFunc { get; private set; } = static error => error is { IsRetryable: true };

    public static Retry None() => new();

    public static Retry Auto(int max) => new() { AutoMax = max };

    public static Retry Intercept(int max, Action<AssetBundleLoaderException, Action<bool>> callback) => AutoAndIntercept(0, max, callback);

    public static Retry Intercept(int max, Action<Action<bool>> callback) => AutoAndIntercept(0, max, callback);

    public static Retry AutoAndIntercept(int autoMax, int interceptMax, Action<AssetBundleLoaderException, Action<bool>> callback)
        => new() { AutoMax = autoMax, InterceptMax = interceptMax, Interception = callback };

    public static Retry AutoAndIntercept(int autoMax, int interceptMax, Action<Action<bool>> callback)
        => AutoAndIntercept(autoMax, interceptMax, (_, answer) => callback(answer));

    public Retry Retryable(Func<AssetBundleLoaderException?, bool> predicate)
    {
        RetryableFunc = predicate;
        return this;
    }
}

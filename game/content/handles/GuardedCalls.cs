namespace Vorneth;

static class GuardedCalls
{
    /// <summary>Whoever fails is reported; the others have their turn all the same.</summary>
    public static void ForEachGuarded<T>(this IEnumerable<T> items, Action<T> call)
    {
        foreach (var item in items)
        {
            try
            {
                call(item);
            }
            catch (Exception error)
            {
                Faults.Report($"whoever waited for content failed: {error}");
            }
        }
    }
}

using System.Diagnostics;

/// <summary>
/// The numbers that somebody has asked to load. Whoever plays another one has forgotten that, and nobody would notice: it
/// isn't heard, or not seen.
/// </summary>
/// <param name="kind">What the numbers belong to, for the log.</param>
public sealed class AskedLoads(string kind)
{
    readonly HashSet<int> asked = [];
    bool isWatching;

    /// <summary>From now on all that everybody uses is there.</summary>
    public void Watch() => isWatching = true;

    public void Add(int id) => asked.Add(id);

    public void Remove(int id) => asked.Remove(id);

    public void Clear() => asked.Clear();

    /// <summary>It isn't there. That is right while it is on its way, or couldn't be loaded.</summary>
    public void Miss(int id)
    {
        if (isWatching && id > 0 && asked.Add(id))
            Faults.Report($"{kind} {id} is played, and nobody has loaded it:\n{Callers.Tell(new StackTrace(1))}");
    }
}

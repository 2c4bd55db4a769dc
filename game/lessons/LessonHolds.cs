namespace Mewkin2;

/// <summary>
/// What a lesson keeps from the player, each with the way to give it back. Steps let go of what they took; whatever is left
/// when the lesson ends, by itself or not, is given back then.
/// </summary>
public sealed class LessonHolds
{
    readonly Dictionary<object, Action> held = [];

    /// <summary>Takes something, unless the lesson has it already.</summary>
    /// <param name="what">Any name for it.</param>
    /// <param name="take">Called at once.</param>
    /// <param name="release">Called once.</param>
    public void Take(object what, Action take, Action release)
    {
        if (held.TryAdd(what, release))
            take();
    }

    /// <inheritdoc cref="Take(object, Action, Action)"/>
    /// <param name="take">What it returns gives it back.</param>
    public void Take(object what, Func<IDisposable> take)
    {
        if (!Has(what))
            held[what] = take().Dispose;
    }

    public void Release(object what)
    {
        if (held.Remove(what, out var release))
            release();
    }

    public bool IsEmpty => held.Count == 0;

    public bool Has(object what) => held.ContainsKey(what);

    public void Clear()
    {
        Action[] all = [.. held.Values];
        held.Clear();
        foreach (var release in all)
        {
            try
            {
                release();
            }
            catch (Exception error)
            {
                Faults.Report($"a lesson can't give something back: {error}");
            }
        }
    }
}

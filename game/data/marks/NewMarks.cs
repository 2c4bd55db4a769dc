namespace Mewkin2;

/// <summary>
/// Which things the player hasn't seen in a list yet, as the device remembers
/// it. A list that is open goes on showing the mark.
/// </summary>
/// <param name="keyOf">Under which the device keeps a thing's mark.</param>
public sealed class NewMarks<T>(Func<T, string> keyOf) where T : notnull
{
    readonly HashSet<T> justSeen = [];

    public void Set(T thing, bool isNew)
    {
        if (!isNew)
            justSeen.Remove(thing);
        Preferences.SetInt(keyOf(thing), isNew ? 1 : 0);
    }

    public bool IsNew(T thing) => justSeen.Contains(thing) || Preferences.GetInt(keyOf(thing)) == 1;

    /// <summary>The player sees it now.</summary>
    /// <returns>Whether it bears the mark.</returns>
    public bool See(T thing)
    {
        if (!IsNew(thing))
            return false;
        Set(thing, false);
        justSeen.Add(thing);
        return true;
    }

    /// <summary>The list was closed.</summary>
    public void Forget() => justSeen.Clear();
}

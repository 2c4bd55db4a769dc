namespace Engine.UI;

/// <summary>What a field held before each change of the player's. Letters typed or erased in a row are one change.</summary>
sealed class TextHistory
{
    readonly Stack<(string Text, int Cursor)> before = new(), after = new();
    int lastWay, next;

    public void Clear()
    {
        before.Clear();
        after.Clear();
        lastWay = 0;
    }

    /// <param name="text">As it was.</param>
    /// <param name="cursor">Where it was.</param>
    /// <param name="way">1 for a typed letter, -1 for an erased one, 0 for a change of its own.</param>
    public void Keep(string text, int cursor, int way)
    {
        after.Clear();
        if (way == 0 || way != lastWay || cursor != next)
            before.Push((text, cursor));
        (lastWay, next) = (way, cursor + way);
    }

    public (string Text, int Cursor)? Undo(string text, int cursor) => Turn(before, after, (text, cursor));
    public (string Text, int Cursor)? Redo(string text, int cursor) => Turn(after, before, (text, cursor));

    (string Text, int Cursor)? Turn(
        Stack<(string Text, int Cursor)> from, Stack<(string Text, int Cursor)> to, (string Text, int Cursor) now)
    {
        lastWay = 0;
        if (!from.TryPop(out var then))
            return null;
        to.Push(now);
        return then;
    }
}

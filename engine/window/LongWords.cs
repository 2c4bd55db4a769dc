using System.Text;

namespace Engine;

/// <summary>
/// An X11 input method hands over what the player has typed, and SDL drops whatever doesn't fit into its 64 bytes: a
/// sentence of kana does not. What stood there unfinished is taken in its place.
/// </summary>
sealed class LongWords
{
    const int Room = 63, Patience = 3;

    string unfinished = "", awaited = "";
    int framesLeft;

    /// <summary>Whether the game may know already: a long text only ends when it is sure what becomes of it.</summary>
    public bool Follow(string text)
    {
        var ends = text.Length == 0 && Encoding.UTF8.GetByteCount(unfinished) > Room;
        if (ends)
            (awaited, framesLeft) = (unfinished, Patience);
        unfinished = text;
        return !ends;
    }

    /// <summary>It came by itself, or nobody is typed into any more.</summary>
    public void Forget() => (unfinished, awaited) = ("", "");

    /// <summary>To be asked once a frame, and before the next word begins: what was dropped, or nothing.</summary>
    public string Take(bool atOnce = false)
    {
        if (awaited.Length == 0 || !atOnce && --framesLeft > 0)
            return "";
        var dropped = awaited;
        awaited = "";
        return dropped;
    }
}

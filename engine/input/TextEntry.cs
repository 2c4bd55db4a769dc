namespace Engine.Input;

/// <summary>Takes what is typed while it is the one that does.</summary>
public interface ITextReceiver
{
    void OnText(string text);

    /// <summary>The unfinished text of an input method, which replaces the last one; empty when it is finished or dropped.</summary>
    void OnComposition(string text, int cursor);

    void OnKey(Key key);

    /// <summary>Where the text goes on the screen; input methods show their choices beside it.</summary>
    Rect Cursor { get; }
}

/// <summary>Who is being typed into. The window offers an input method while somebody is.</summary>
public static class TextEntry
{
    public static ITextReceiver? Receiver { get => field.OrNull(); set; }

    /// <summary>The mouse is over something that could be typed into.</summary>
    public static bool IsPointedAt { get; internal set; }
}

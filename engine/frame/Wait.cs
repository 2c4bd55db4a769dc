namespace Engine;

/// <summary>
/// What async code of the game can await; it goes on at the start of a later frame. A cancelled token ends a wait there
/// too: pass a component's DestroyToken so that the code ends with it.
/// </summary>
public static class Wait
{
    public static ValueTask NextFrame(CancellationToken token = default) => FrameWait.Start(token);

    /// <summary>After the late updates of this frame, before anything destroyed disappears.</summary>
    public static ValueTask EndOfFrame(CancellationToken token = default) => FrameWait.Start(token, atEnd: true);

    /// <summary>In game time, and for one frame at least.</summary>
    public static ValueTask Seconds(float seconds, CancellationToken token = default) => FrameWait.Start(token, seconds: seconds);

    /// <summary>Goes on while the game's time stands still or runs faster.</summary>
    public static ValueTask UnscaledSeconds(float seconds, CancellationToken token = default)
        => FrameWait.Start(token, seconds: seconds, unscaled: true);

    /// <summary>Asks once a frame, from the next one on.</summary>
    public static ValueTask Until(Func<bool> condition, CancellationToken token = default) => FrameWait.Start(token, condition: condition);

    /// <summary>For something that calls back when it is over.</summary>
    /// <param name="begin">Begins it, with what it is to call.</param>
    public static ValueTask For(Action<Action> begin, CancellationToken token = default)
    {
        var isOver = false;
        begin(() => isOver = true);
        return Until(() => isOver, token);
    }
}

using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Two quick taps mean one thing: the second reaches nothing that the first has brought up, and nothing twice that it has
/// begun. What answers at once and stays, such as a plus, takes taps at any speed.
/// </summary>
public static class QuickTaps
{
    /// <summary>So many seconds after the first, a tap is the second of two quick ones.</summary>
    public const float TwiceTime = 0.4f;

    /// <summary>Seconds in which nobody has read yet what came up, however long it took to come.</summary>
    const float LookTime = 0.3f;

    /// <summary>How far the finger strays between the two, as a part of the screen's height.</summary>
    const float Stray = 0.03f;

    static (Vector2 Place, double Time, SceneObject? Touched, int Begun) last;
    static double freeSince;
    static int begun;

    static QuickTaps()
    {
        Forget();
        World.Ended += Forget;
    }

    static void Forget() => (last, freeSince) = ((default, double.MinValue, null, 0), double.MinValue);

    /// <summary>Something goes on from now that the player has to wait for.</summary>
    public static void Begin() => begun++;

    /// <summary>The player can go on.</summary>
    public static void End() => freeSince = Clock.UnscaledNow;

    /// <summary>Whether a tap there would mean nothing now.</summary>
    public static bool IsSecond(Vector2 place) => IsSecond(place, Pointers.TappedAt(Touchables.At(place)?.Owner));

    internal static bool IsSecond(Vector2 place, SceneObject? touched)
        => (Clock.UnscaledNow - last.Time < TwiceTime || Clock.UnscaledNow - freeSince < LookTime)
            && Vector2.Distance(place, last.Place) < Stray * Display.Size.Y
            && (touched != last.Touched || begun != last.Begun);

    /// <summary>Remembers a tap, before anybody hears of it.</summary>
    internal static void Note(Vector2 place, SceneObject? touched) => last = (place, Clock.UnscaledNow, touched, begun);
}

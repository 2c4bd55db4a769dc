using System.Numerics;

namespace Engine;

/// <summary>The picture that the player sees, in pixels. Without a window it has the size in which the game opens.</summary>
public static class Display
{
    public static Vector2 Size { get; private set; } = new(540, 960);

    /// <summary>How many times more pixels an inch has than the 96 of an ordinary screen.</summary>
    public static float Density { get; private set; } = 1f;

    public static int Width => (int)Size.X;
    public static int Height => (int)Size.Y;

    /// <summary>Wider than high: screens stand beside what they are about, not below it.</summary>
    public static bool IsWide => Size.X > Size.Y;

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public static Rect SafeArea { get; private set; } = new(0, 0, 540, 960);

    public static event Action? Resized;

    public static void Set(int width, int height, float density = 1f, Rect? safeArea = null)
    {
        var size = new Vector2(width, height);
        var changed = size != Size;
        (Size, Density, SafeArea) = (size, density, safeArea ?? new Rect(0, 0, width, height));
        if (changed)
            Faults.Tell(Resized, nameof(Resized));
    }
}

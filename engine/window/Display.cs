using System.Numerics;

namespace Engine;

/// <summary>The picture that the player sees, in pixels. Without a window it has the size in which the game opens.</summary>
public static class Display
{
    public static Vector2 Size { get; private set; } = new(540, 960);

    /// <summary>
    /// As much of the picture as a pixel of a phone, whose picture is 1920 high. Whatever a finger does on the way is measured
    /// in these, so that it means the same in a small window and on a large screen.
    /// </summary>
    public static float PhonePixel => Size.Y / 1920f;

    public static int Width => (int)Size.X;
    public static int Height => (int)Size.Y;

    /// <summary>Wider than high: screens stand beside what they are about, not below it.</summary>
    public static bool IsWide => Size.X > Size.Y;

    /// <summary>The part that no notch or rounded corner covers.</summary>
    public static Rect SafeArea { get; private set; } = new(0, 0, 540, 960);

    public static event Action? Resized;

    public static void Set(int width, int height, Rect? safeArea = null)
    {
        var size = new Vector2(width, height);
        var changed = size != Size;
        (Size, SafeArea) = (size, safeArea ?? new Rect(0, 0, width, height));
        if (changed)
            Faults.Tell(Resized, nameof(Resized));
    }
}

namespace Vorneth.Debugs;

public enum Orientation
{
    DEFAULT = 0,
    SIDEWAYS = 1,
}

/// <summary>The screen as tools for developers see it, which may lie on its side.</summary>
public static class VirtualScreen
{
    public static Orientation orientation { get; set; }

    static bool IsSideways => orientation == Orientation.SIDEWAYS;

    public static int width => IsSideways ? Display.Height : Display.Width;
    public static int height => IsSideways ? Display.Width : Display.Height;
    public static Rect safeArea => IsSideways ? Display.SafeArea with { Width = width, Height = height } : Display.SafeArea;

    /// <summary>From the virtual screen to the real one.</summary>
    public static Matrix4x4 matrixForIMGUI => IsSideways
        ? Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(Display.Width, 0, 0)
        : Matrix4x4.Identity;
}

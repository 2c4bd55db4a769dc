using Engine.Text;

namespace Authoring;

/// <summary>A kind of button: its face from top to bottom, and the edge on which it stands.</summary>
public sealed record ButtonKind(string Name, Color Top, Color Bottom, Color Edge);

/// <summary>The colours, sizes and letters of everything on the screen. Lengths are units of a layout of 1080 × 1920.</summary>
public static class Style
{
    public static readonly Color
        Paper = Color.Hex("#FFF6E0"),
        PaperEdge = Color.Hex("#F0DDB8"),
        Card = Color.Hex("#FFFBF0"),
        Chosen = Color.Hex("#FFE7BC"),
        Well = Color.Hex("#F8E8C8"),
        Ink = Color.Hex("#6B4A32"), Faint = Color.Hex("#A88A6C"), OnDark = Color.White,
        Mark = Color.Hex("#FF497C"), Coin = Color.Hex("#FFC93C"), Ruby = Color.Hex("#FF5C8A"), Exp = Color.Hex("#7BC96F"),
        Wood = Color.Hex("#B98354"), WoodEdge = Color.Hex("#8A5C3A"), Leaf = Color.Hex("#6FB552"), Sky = Color.Hex("#BFE8F5"),
        Sea = Color.Hex("#3FA7C9"),
        Shallow = Color.Hex("#8FDDD8"),
        Sand = Color.Hex("#F6E2B3"),
        Grass = Color.Hex("#A5D66B"),
        Roof = Color.Hex("#F2785C"),
        Shadow = Color.Hex("#7A6FA8");

    /// <summary>What lies beneath a dialog is dimmed with it.</summary>
    public static readonly Color Dim = Color.Hex("#5E4F93").WithAlpha(0.5f);

    public static readonly ButtonKind
        Go = new("go", Color.Hex("#FF9A4D"), Color.Hex("#FF7E3D"), Color.Hex("#D9622A")),
        Calm = new("calm", Color.Hex("#7CCBC0"), Color.Hex("#5DB5AC"), Color.Hex("#44938B")),
        No = new("no", Color.Hex("#D8C7A8"), Color.Hex("#C6B18C"), Color.Hex("#A58F6B")),
        Off = new("off", Color.Hex("#FBF0D8"), Color.Hex("#F4E5C4"), Color.Hex("#E2CFA6"));

    public static readonly ButtonKind[] ButtonKinds = [Go, Calm, No, Off];

    public const float Margin = 48, Gap = 24;

    /// <summary>On windows wider than high, screens have only 1280 units of height: what is higher must follow the window's.</summary>
    public const float WideShare = 1280f / 1920;

    public const int PanelCorner = 40, CardCorner = 28, PillHeight = 120, PillEdge = 8;

    /// <summary>The frames of dialogs: a question, a few things, a whole page.</summary>
    public static readonly Vector2 SmallFrame = new(888, 560), MediumFrame = new(936, 1000), LargeFrame = new(984, 1480);

    public static readonly TextStyle
        Title = new()
        {
            Size = 52, Weight = FontWeight.ExtraBold, Align = TextAlign.Center, Place = TextPlace.Middle,
            Overflow = TextOverflow.Shrink,
        },
        Body = new() { Size = 36, Weight = FontWeight.Bold, Place = TextPlace.Middle, Overflow = TextOverflow.Shrink, SmallestSize = 26 },
        Small = new()
        {
            Size = 30, Weight = FontWeight.Medium, Place = TextPlace.Middle, Overflow = TextOverflow.Shrink, SmallestSize = 24,
        },
        Number = new()
        {
            Size = 40, Weight = FontWeight.ExtraBold, Align = TextAlign.Right, Place = TextPlace.Middle,
            Overflow = TextOverflow.Shrink, SmallestSize = 24, Wrap = false,
        };

    /// <summary>For words on coloured ground and over the world.</summary>
    public static TextStyle Outlined(this TextStyle style, Color color, float width = 6)
        => style with { Outline = width, OutlineColor = color };

    public static TextStyle Centered(this TextStyle style) => style with { Align = TextAlign.Center };
}

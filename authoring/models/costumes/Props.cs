using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

// What belongs to a costume, in the right paw. A handle points upwards from the origin.

/// <summary>Whatever is in the pot, it needs more of it.</summary>
public sealed record Ladle : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("ladle", Limb(new(0, -0.05f, 0), new(0, 0.3f, 0), 0.017f).In(Palette.Wood), Egg(0, 0.34f, 0.03f, 0.062f, 0.055f, 0.05f)
            .Cut(Ball(0, 0.355f, 0.08f, 0.05f), 0.008f).In(Color.Hex("#E9B97A"))) { Triangles = 220 },
    ];
}

/// <summary>The glass is so clean that one doesn't see it. Whoever looks through it knows who it was.</summary>
public sealed record Loupe : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new(
            "loupe", Limb(new(0, -0.04f, 0), new(0, 0.1f, 0), 0.021f).In(Palette.Wood),
            Ring(Vector3.Zero, 0.105f, 0.022f).Placed(new(0, 0.22f, 0), new(90, 0, 0)).In(Palette.Sun)) { Triangles = 420 },
    ];
}

/// <summary>Three pieces of brass, each a little wider than the one before.</summary>
public sealed record Spyglass : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("spyglass", [.. Piece(0, 0.035f), .. Piece(0.12f, 0.045f), .. Piece(0.24f, 0.056f)]) { Triangles = 500 },
    ];

    static IEnumerable<Shape> Piece(float from, float radius) =>
    [
        Drum(Vector3.Zero, 0.13f, radius, radius, 0.01f).Placed(new(0, 0.04f, from), new(90, 0, 0)).In(Color.Hex("#B9713F")),
        Ring(Vector3.Zero, radius, 0.014f).Placed(new(0, 0.04f, from + 0.125f), new(90, 0, 0)).In(Palette.Sun),
    ];
}

/// <summary>On a tray. It trembles as soon as one looks at it.</summary>
public sealed record PuddingTray : ClayModel
{
    public const string Pudding = "pudding";

    public override IEnumerable<Part> Parts() =>
    [
        new(
            "tray",
            Drum(0, 0.02f, 0.12f, 0.02f, 0.17f, 0.009f).In(Palette.Wood),
            Ring(new(0, 0.045f, 0.12f), 0.165f, 0.012f).In(Palette.Sun),
            Drum(0, 0.04f, 0.12f, 0.015f, 0.11f, 0.006f).In(Color.White)) { Triangles = 320, Shade = 0 },
        new(
            Pudding,
            Drum(0, 0.05f, 0.12f, 0.12f, 0.085f, 0.03f).In(Color.Hex("#FFD978"))
                .Paint(Beyond(new(0, 0.14f, 0.12f), -Vector3.UnitY), Color.Hex("#A9653A"), 0.01f),
            Ball(0, 0.19f, 0.12f, 0.025f).In(Palette.Roof)) { Pivot = new(0, 0.05f, 0.12f), Triangles = 260, Shade = 0 },
    ];
}

/// <summary>With the last colour still on it.</summary>
public sealed record Brush : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new(
            "brush", Limb(new(0, -0.06f, 0), new(0, 0.2f, 0), 0.014f, 0.02f).In(Palette.Wood),
            Drum(new(0, 0.2f, 0), 0.04f, 0.026f, 0.028f, 0.006f).In(Palette.Sun),
            Egg(0, 0.275f, 0, 0.032f, 0.055f, 0.032f).In(Palette.Cream)
                .Paint(Beyond(new(0, 0.275f, 0), -Vector3.UnitY), Palette.Berry, 0.008f)) { Triangles = 260 },
    ];
}

/// <summary>Sealed with a paw.</summary>
public sealed record Letter : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("letter", Block(0, 0.1f, 0, 0.27f, 0.18f, 0.02f, 0.008f).In(Palette.Cream)
            .Paint(Limb(new(-0.135f, 0.19f, 0.01f), new(0, 0.1f, 0.01f), 0.006f)
                .Join(Limb(new(0.135f, 0.19f, 0.01f), new(0, 0.1f, 0.01f), 0.006f), 0.001f), Color.Hex("#D9B98C"), 0.004f),
            Egg(0, 0.105f, 0.014f, 0.028f, 0.028f, 0.008f).In(Palette.Berry)) { Triangles = 260 },
    ];
}

/// <summary>Three bites, and each of them is a part of its own.</summary>
public sealed record Biscuit : ClayModel
{
    public const int Bites = 3;

    public static string BiteOf(int number) => $"bite_{number}";

    public override IEnumerable<Part> Parts() => Enumerable.Range(0, Bites).Select(static i => new Part(BiteOf(i),
        Egg(0, 0.09f, 0, 0.11f, 0.1f, 0.024f)
            .Within(Block(0, 0.02f + i * 0.065f, 0, 0.3f, 0.066f, 0.1f, 0.004f), 0.004f)
            .In(Color.Hex("#E2A05A"))
            .Paint(Ball(0.03f * (i - 1), 0.03f + i * 0.062f, 0.024f, 0.014f), Color.Hex("#8A5C3A"), 0.004f)) { Triangles = 130 });
}

/// <summary>Its roof opens with a flap.</summary>
public sealed record Umbrella : ClayModel
{
    public const string Roof = "roof";

    static readonly Vector3 Top = new(0, 0.42f, 0);

    public override IEnumerable<Part> Parts() =>
    [
        new(
            "stick", Limb(new(0, -0.06f, 0), Top + new Vector3(0, 0.03f, 0), 0.012f).In(Palette.Wood),
            Ring(Vector3.Zero, 0.026f, 0.01f).Placed(new(0.026f, -0.06f, 0), new(90, 0, 0)).In(Palette.Sun)) { Triangles = 200 },
        new(
            Roof,
            Egg(Top, new(0.34f, 0.17f, 0.34f))
                .Within(Beyond(Top, -Vector3.UnitY), 0.02f)
                .Cut(Egg(Top - new Vector3(0, 0.03f, 0), new(0.32f, 0.15f, 0.32f)), 0.01f)
                .In(Palette.Sky)
                .Paint(Bands(new(1, 0, 0), 0.17f, 0.05f), Palette.Cream, 0.01f))
            {
                Pivot = Top, Triangles = 420,
            },
    ];
}

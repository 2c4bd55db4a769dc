using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

// What Mewkins have in pockets that nobody has ever seen.

/// <summary>It stands on its tip. The dots tell how fast it goes.</summary>
public sealed record SpinningTop : ClayModel
{
    public const string Body = "top";

    public override IEnumerable<Part> Parts() =>
    [
        new(Body,
            Drum(Vector3.Zero, 0.15f, 0.02f, 0.18f, 0.015f).In(Palette.Berry),
            Drum(0, 0.14f, 0, 0.06f, 0.19f, 0.03f).In(Palette.Sun),
            Ball(0.11f, 0.2f, 0, 0.04f).In(Palette.Teal).Twice(),
            Limb(new(0, 0.18f, 0), new(0, 0.31f, 0), 0.022f).In(Palette.Wood)) { Triangles = 420, Shade = 0 },
    ];
}

/// <summary>A wooden sandal. Nobody wears it; it is for the weather.</summary>
public sealed record Sandal : ClayModel
{
    public const string Body = "sandal";

    /// <summary>Of its middle, when it stands on its teeth.</summary>
    public const float Height = 0.09f;

    public override IEnumerable<Part> Parts() =>
    [
        new(Body,
            Block(0, Height, 0, 0.2f, 0.04f, 0.36f, 0.018f).In(Color.Hex("#E9B97A")),
            Block(0, 0.04f, 0.08f, 0.18f, 0.08f, 0.04f, 0.01f).In(Palette.Wood),
            Block(0, 0.04f, -0.08f, 0.18f, 0.08f, 0.04f, 0.01f).In(Palette.Wood),
            Limb(new(0, 0.14f, 0.11f), new(0.08f, 0.12f, -0.06f), 0.022f).In(Palette.Berry).Twice())
            {
                Pivot = new(0, Height, 0), Triangles = 380, Shade = 0,
            },
    ];
}

/// <summary>A ring on a stick, always a little wet.</summary>
public sealed record BubbleRing : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("ring",
            Limb(new(0, -0.05f, 0), new(0, 0.11f, 0), 0.016f).In(Palette.Sun),
            Ring(Vector3.Zero, 0.075f, 0.017f).Turned(90, 0, 0).Moved(0, 0.18f, 0).In(Palette.Teal)) { Triangles = 300, Shade = 0 },
    ];
}

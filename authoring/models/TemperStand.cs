using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>
/// What a Mewkin that is shown stands on, by its temper: a lily pad, a drum, a heart, a
/// book, a slice of a tree, a stone. Its feet are at height 0.
/// </summary>
public sealed record TemperStand(int Temper) : ClayModel
{
    const float Height = 0.1f, Radius = 0.4f;

    public override IEnumerable<Part> Parts() => [new("stand", [.. Shapes()]) { Triangles = 500 }];

    IEnumerable<Shape> Shapes() => Temper switch
    {
        1 => [Plate(Palette.Leaf), Ball(-0.27f, 0.02f, 0.28f, 0.07f).In(Palette.Berry), Ball(-0.27f, 0.07f, 0.29f, 0.035f).In(Palette.Sun)],
        2 =>
        [
            Plate(Palette.Roof),
            Ring(new(0, -0.02f, 0), Radius, 0.03f).In(Palette.Sun),
            Ring(new(0, -0.09f, 0), Radius, 0.03f).In(Palette.Sun),
        ],
        3 => [Merge(0.05f, Pad(-0.17f, -0.08f, 0.25f), Pad(0.17f, -0.08f, 0.25f), Pad(0, 0.12f, 0.24f), Pad(0, 0.27f, 0.12f))
            .In(Palette.Berry)],
        4 =>
        [
            Block(0, -0.02f, 0, 0.8f, 0.03f, 0.62f).In(Palette.Teal),
            Block(0.01f, -0.055f, 0.01f, 0.74f, 0.06f, 0.58f, 0.01f).In(Palette.Cream),
            Block(0, -0.095f, 0, 0.8f, 0.03f, 0.62f).In(Palette.Teal),
        ],
        5 => [Plate(Palette.Wood), Drum(0, -0.02f, 0, 0.025f, 0.33f).In(Palette.Sand), Ring(new(0, 0, 0), 0.2f, 0.012f).In(Palette.Wood)],
        _ => [Egg(0, -0.06f, 0, 0.44f, 0.07f, 0.4f).In(Palette.Stone), Ball(0.34f, -0.05f, 0.22f, 0.07f).In(Palette.Mint)],
    };

    static Shape Plate(Engine.Color color) => Drum(0, -Height, 0, Height, Radius, 0.03f).In(color);
    static Shape Pad(float x, float z, float radius) => Egg(x, -0.05f, z, radius, 0.06f, radius);
}

using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Wild;

/// <summary>Where a brook comes out of the ground, towards -z: stones that have been wet for a hundred years, with moss on top.</summary>
public sealed record Headwater : ClayModel
{
    static readonly Color Moss = Color.Hex("#86BF68");

    public override IEnumerable<Part> Parts() => [new("stones", [.. Stones()]) { Triangles = 1300 }];

    static IEnumerable<Shape> Stones()
    {
        (float X, float Y, float Z, float Size, float Turn)[] stones =
        [
            (-0.72f, 0.1f, -0.05f, 0.3f, 20),
            (-0.45f, 0.2f, 0.32f, 0.4f, 70),
            (0.06f, 0.3f, 0.46f, 0.46f, 10),
            (0.52f, 0.18f, 0.26f, 0.38f, 130),
            (0.76f, 0.08f, -0.12f, 0.27f, 40),
        ];
        foreach (var (x, y, z, size, turn) in stones)
            yield return Egg(0, 0, 0, size, size * 0.72f, size * 0.85f)
                .Turned(0, turn, 6)
                .Moved(x, y, z)
                .In(Palette.Stone)
                .Paint(Beyond(new(x, y + size * 0.42f, z), -Vector3.UnitY), Moss, 0.05f);
        // It looks out from between them.
        yield return Egg(0.03f, 0.16f, 0.1f, 0.2f, 0.13f, 0.16f).In(Color.Hex("#8FD6E4"));
    }
}

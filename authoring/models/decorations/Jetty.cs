/*
 * Builds a jetty of any number of planks as one part. Lumps lays the planks from the origin
 * towards -z, then adds the beams below and the posts with their rings, all fitted to the same
 * length.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Planks on posts that lead out over the water, towards -z.</summary>
public sealed record Jetty(int Planks = 11) : ClayModel
{
    const float Plank = 0.42f, Height = 0.42f;

    public override IEnumerable<Part> Parts() => [new("jetty", [.. Lumps()]) { Triangles = 2800 }];

    IEnumerable<Shape> Lumps()
    {
        var length = Planks * Plank;
        for (var i = 0; i < Planks; i++)
            yield return Block(0, Height, -(i + 0.5f) * Plank, 1.75f + i % 2 * 0.08f, 0.1f, Plank - 0.035f, 0.035f)
                .In(i % 3 == 1 ? Color.Hex("#D3A06C") : Palette.Wood);
        yield return Block(0.62f, Height - 0.1f, -length / 2f, 0.12f, 0.12f, length - 0.1f, 0.04f).In(Color.Hex("#9C6C45")).Twice();
        // Posts stand 0.3 from both ends and halfway: 11 planks make 4.62, so z is 0.3, 2.31 and
        // 4.32.
        for (var z = 0.3f; z < length; z += (length - 0.6f) / 2f)
        {
            yield return Limb(new(0.86f, -0.7f, -z), new(0.86f, 0.78f, -z), 0.1f).In(Color.Hex("#9C6C45")).Twice();
            yield return Ring(new(0.86f, 0.6f, -z), 0.1f, 0.035f).In(Palette.Cream).Twice();
        }
    }
}

using Authoring.Clay;
using Engine.Rendering;
using static Authoring.Clay.Forms;

namespace Authoring.Effects;

/// <summary>A little board that flies about where something is built.</summary>
sealed record Planks : ClayModel
{
    public override IEnumerable<Part> Parts()
        => [new("plank", Block(0, 0, 0, 0.11f, 0.42f, 0.05f, 0.02f).In(Color.Hex("#E0AE78"))) { Triangles = 60, Shade = 0 }];

    public static Mesh Mesh() => Kiln.Fire(new Planks())[0].Mesh;
}

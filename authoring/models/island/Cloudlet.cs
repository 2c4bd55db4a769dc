using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Islands;

/// <summary>A small cloud, flat below.</summary>
public sealed record Cloudlet : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("cloud", Merge(
            0.12f, Ball(0, 0.3f, 0, 0.5f), Ball(0.48f, 0.18f, 0.08f, 0.36f), Ball(-0.5f, 0.2f, 0.04f, 0.38f),
            Ball(0.12f, 0.12f, 0.38f, 0.33f), Ball(-0.1f, 0.16f, -0.36f, 0.34f))
            .Within(Block(0, 0.6f, 0, 3, 1.2f, 3), 0.08f).In(Color.Hex("#FFFCF5"))) { Triangles = 420, Shade = 0.35f },
    ];
}

using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>
/// Pieces that grow together with those beside them. The parts "right" and "back" reach
/// over to the next piece; "alone" is seen where there is none.
/// </summary>
static class Joining
{
    /// <summary>From the middle of a piece to that of the next one.</summary>
    public const float Step = 1f;

    /// <summary>So long is what sticks out of a fence that stands alone.</summary>
    const float Stub = 0.45f;

    /// <param name="rail">From this post to the next one, along x.</param>
    public static Part[] Fence(Shape[] post, params Shape[] rail) =>
    [
        new("post", post) { Triangles = 640 },
        new("right", rail) { Triangles = 840 },
        new("back", AlongZ(rail)) { Triangles = 840 },
        new("alone", [.. rail.Where(static piece => piece.Extent().Min.X < Stub - 0.05f)
            .Select(static piece => piece.Within(Block(0, 0.5f, 0, 2f * Stub, 2f, 1f), 0.01f).Twice())]) { Triangles = 840 },
    ];

    /// <param name="stone">In the middle of the square.</param>
    /// <param name="gap">What closes the gap to the next stone, along x.</param>
    public static Part[] Path(Shape[] stone, params Shape[] gap) =>
    [
        new("post", stone) { Triangles = 260 },
        new("right", gap) { Triangles = 90 },
        new("back", AlongZ(gap)) { Triangles = 90 },
    ];

    static Shape[] AlongZ(Shape[] pieces) => [.. pieces.Select(static piece => piece.Turned(0, -90, 0))];
}

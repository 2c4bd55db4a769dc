/*
 * Models a plot that is taken, as four pegs with a ribbon strung between them near the top.
 */
using Authoring.Clay;
using Authoring.Models;
using static Authoring.Clay.Forms;

namespace Authoring.Areas;

/// <summary>Four pegs and a ribbon: somebody is going to live here.</summary>
public sealed record KeptSpot : ClayModel
{
    /// <summary>
    /// Listed around the square, since the ribbon runs from each corner to the next and % 4 leads
    /// the last back to the first; another order would cross it.
    /// </summary>
    static readonly Vector3[] Corners = [new(-0.36f, 0, -0.36f), new(0.36f, 0, -0.36f), new(0.36f, 0, 0.36f), new(-0.36f, 0, 0.36f)];

    public override IEnumerable<Part> Parts() =>
    [
        new("pegs", Merge(0f, [.. Corners.Select(corner => Limb(corner, corner + new Vector3(0, 0.34f, 0), 0.045f))])
            .In(Palette.Wood)) { Triangles = 300 },
        new(
            "ribbon",
            Merge(0f, [.. Corners.Select(
                (corner, i) => Limb(corner + new Vector3(0, 0.25f, 0), Corners[(i + 1) % 4] + new Vector3(0, 0.25f, 0), 0.02f))])
                .In(Palette.Berry))
            {
                Triangles = 300, Cell = 0.02f,
            },
    ];
}

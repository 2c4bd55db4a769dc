/*
 * Models a parcel tied with ribbon and a bow. The two bands are 0.04 longer and higher than the
 * box, so they stand out by 0.02 on each side instead of vanishing in its surface.
 */
using Authoring.Clay;
using Authoring.Models;
using static Authoring.Clay.Forms;

namespace Authoring.Areas;

/// <summary>Stands where something should be that has not come yet.</summary>
public sealed record Parcel : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("parcel",
            Block(0, 0.3f, 0, 0.8f, 0.6f, 0.8f, 0.06f).In(Color.Hex("#E8C391")),
            Block(0, 0.3f, 0, 0.15f, 0.64f, 0.84f, 0.05f).In(Palette.Berry),
            Block(0, 0.3f, 0, 0.84f, 0.64f, 0.15f, 0.05f).In(Palette.Berry),
            Ring(Vector3.Zero, 0.1f, 0.04f).Turned(90, 0, 0).Turned(0, 0, 28).Moved(0.12f, 0.74f, 0).Twice().In(Palette.Berry),
            Ball(0, 0.66f, 0, 0.075f).In(Palette.Berry)) { Triangles = 700 },
    ];
}

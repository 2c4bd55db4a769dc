using Authoring.Clay;
using Authoring.Models;
using static Authoring.Clay.Forms;

namespace Authoring.Areas;

/// <summary>Stands where something should be that has not come yet.</summary>
sealed record Parcel : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("parcel",
            Block(0, 0.3f, 0, 0.8f, 0.6f, 0.8f, 0.05f).In(Palette.Wood)
                .Paint(Block(0, 0.3f, 0, 0.16f, 2f, 2f), Palette.Berry).Paint(Block(0, 0.3f, 0, 2f, 2f, 0.16f), Palette.Berry),
            Ring(new(0.13f, 0.66f, 0), 0.1f, 0.035f).Twice().In(Palette.Berry),
            Ball(0, 0.63f, 0, 0.07f).In(Palette.Berry)) { Triangles = 700 },
    ];
}

/*
 * Builds a letter box as two parts, so that the flag can move without the box, and lists it under
 * its number.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A round red box on a post; the little flag goes up when there is a letter.</summary>
public sealed record Mailbox(string Paint = "#F2645A") : ClayModel
{
    static readonly Vector3 Hinge = new(-0.2f, 0.78f, 0.02f);

    /// <summary>
    /// The round top reaches z 0.28, so Within trims it to the 0.26 of the box and gives flat ends.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new("mailbox",
            Limb(new(0, 0, 0), new(0, 0.65f, 0), 0.065f).In(Palette.Wood),
            Block(0, 0.72f, 0, 0.36f, 0.26f, 0.52f, 0.05f)
                .Join(Limb(new(0, 0.84f, -0.1f), new(0, 0.84f, 0.1f), 0.18f), 0f)
                .Within(Block(0, 0.8f, 0, 1, 1, 0.52f), 0.04f)
                .In(Color.Hex(Paint)),
            Block(0, 0.8f, 0.26f, 0.22f, 0.045f, 0.03f, 0.015f).In(Palette.Ink),
            Egg(0, 0.69f, 0.26f, 0.07f, 0.055f, 0.02f).In(Palette.Cream)) { Triangles = 1100 },
        new(
            "flag", Limb(Hinge, Hinge + new Vector3(0, 0.3f, 0), 0.022f).In(Palette.Cream),
            Block(Hinge + new Vector3(0, 0.25f, 0.07f), new(0.045f, 0.12f, 0.16f), 0.02f).In(Palette.Sun))
            {
                // The foot of the flag's stick, so that a turn swings the flag and leaves its foot
                // in place.
                Pivot = Hinge, Triangles = 90,
            },
    ];
}

sealed class Mailboxes() : PlacedDecorations((101004, new Mailbox()));

/*
 * Builds a swing from a fixed frame and a seat part that holds both ropes, so seat and ropes move
 * as one. The playing place belongs to the seat part, not to the frame.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A swing for one; the seat with its ropes moves about the beam.</summary>
public sealed record Swing : ClayModel, IPlaything
{
    /// <summary>
    /// Counted from the seat part's pivot, not from the ground: 1.75 - 1.32 = 0.43, about the top
    /// of the seat board.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(0, -1.32f, 0, SwingHigh, Part: "seat")];

    /// <summary>
    /// Middle of the beam and pivot of the seat at once, so the ropes keep hanging from the beam
    /// when either is changed.
    /// </summary>
    static readonly Vector3 Beam = new(0, 1.75f, 0);

    public override IEnumerable<Part> Parts() =>
    [
        new("frame",
            Limb(Beam - new Vector3(0.85f, 0, 0), Beam + new Vector3(0.85f, 0, 0), 0.08f).In(Palette.Sun),
            Limb(new(0.72f, 1.75f, 0), new(0.82f, 0, 0.5f), 0.07f).In(Palette.Roof).Twice(),
            Limb(new(0.72f, 1.75f, 0), new(0.82f, 0, -0.5f), 0.07f).In(Palette.Roof).Twice()) { Triangles = 840 },
        new("seat",
            Limb(new(0.26f, 1.72f, 0), new(0.26f, 0.42f, 0), 0.022f).In(Palette.Cream).Twice(),
            Block(0, 0.4f, 0, 0.64f, 0.07f, 0.3f, 0.03f).In(Palette.Teal)) { Pivot = Beam, Triangles = 160 },
    ];
}

sealed class Swings() : PlacedDecorations((101008, new Swing()));

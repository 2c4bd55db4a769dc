/*
 * Builds a fountain as two parts, stone and water, and names two places to watch it from. Complete
 * adds the spray with its sound to an object in play. Water fills the hollows that Parts cuts, so
 * the numbers of both must agree.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Sounds;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Two bowls of pale stone; the water is a part of its own, to ripple.</summary>
public sealed record Fountain : ClayModel, IPlaything
{
    /// <summary>Before it, where nobody strolls; each looks along the rim, so that the player sees their faces.</summary>
    IEnumerable<Spot> IPlaything.Spots => [new(-0.5f, 0, 1.12f, WatchWater, 85), new(0.6f, 0, 1.08f, WatchWater, -50)];

    /// <summary>
    /// The spray starts within the golden egg on top, whose middle is at 1.1.
    /// </summary>
    void IPlaything.Complete(DecoPlayable playable) => Living.Spray(playable.Transform, new(0, 1.12f, 0), 0.1f, LifeSounds.Fountain);

    static readonly Color Marble = Color.Hex("#F3E6DA");

    public override IEnumerable<Part> Parts() =>
    [
        new("fountain",
            Drum(0, 0, 0, 0.4f, 0.9f, 0.1f)
                .Cut(Drum(0, 0.18f, 0, 0.5f, 0.74f, 0.06f), 0.04f)
                .In(Marble)
                .Paint(Bands(Vector3.UnitY, 2f, 0.08f, 0.14f), Palette.Roof, 0.02f),
            Limb(new(0, 0.1f, 0), new(0, 0.8f, 0), 0.16f, 0.1f).In(Marble),
            Drum(new(0, 0.74f, 0), 0.2f, 0.2f, 0.46f, 0.06f).Cut(Drum(0, 0.86f, 0, 0.3f, 0.36f, 0.04f), 0.03f).In(Marble),
            Egg(0, 1.1f, 0, 0.12f, 0.16f, 0.12f).Join(Limb(new(0, 0.85f, 0), new(0, 1.05f, 0), 0.07f), 0.06f)
                .In(Palette.Sun)) { Triangles = 2000 },
        new("water", [.. Water()]) { Triangles = 450, Shade = 0.3f },
    ];

    static IEnumerable<Shape> Water()
    {
        var color = Color.Hex("#8FDDE6");
        // A radius of 0.76 in a hollow of 0.74: the edge hides in the stone. The upper bowl does
        // the same, with 0.37 in 0.36.
        yield return Drum(0, 0.2f, 0, 0.1f, 0.76f, 0.03f).In(color);
        yield return Drum(0, 0.84f, 0, 0.06f, 0.37f, 0.02f).In(color);
        // Five streams, 72 degrees apart, close the circle. Each is modelled towards z and then
        // turned around the middle. It ends at 0.28, just under the lower water's surface at 0.3.
        for (var i = 0; i < 5; i++)
            yield return Limb(new(0, 0.88f, 0.42f), new(0, 0.62f, 0.56f), 0.05f)
                .Join(Limb(new(0, 0.62f, 0.56f), new(0, 0.28f, 0.6f), 0.05f, 0.075f), 0.05f)
                .In(Color.Hex("#C5F0F2"))
                .Turned(0, i * 72f, 0);
    }
}

sealed class Fountains() : PlacedDecorations((101009, new Fountain()));

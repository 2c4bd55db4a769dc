/*
 * Puts three flattened eggs of different tints into a single part; PebbleHeaps offers them as a
 * decoration and overrides its control with a FloorControl, where Bushes, for one, uses a
 * HedgeControl.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>Three small stones, for beaches and the rims of paths.</summary>
public sealed record Pebbles : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("rocks",
            Egg(0, 0.08f, 0, 0.2f, 0.14f, 0.16f).In(Palette.Stone),
            Egg(0.26f, 0.05f, 0.08f, 0.13f, 0.1f, 0.11f).In(Color.Hex("#E8D9C8")),
            Egg(-0.1f, 0.04f, 0.22f, 0.1f, 0.07f, 0.08f).In(Color.Hex("#C9BFCB"))) { Triangles = 420 },
    ];
}

sealed class PebbleHeaps() : PlacedDecorations((101030, new Pebbles()))
{
    /// <summary>Nobody walks around them.</summary>
    protected override Func<SceneObject, DecoControl> Control => static root => root.Add<FloorControl>();
}

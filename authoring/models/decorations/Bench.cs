/*
 * Builds a wooden bench, tells where two can sit on it and talk, and lists it in two colours. The
 * seats are reached through IPlaything only, as they are implemented explicitly.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Room for two Mewkins.</summary>
public sealed record Bench(string Paint = "#5DB5AC") : ClayModel, IPlaything
{
    /// <summary>
    /// The bench is 1.36 wide, so 0.34 is the middle of each half. The boards end at 0.34 and the
    /// spots lie 0.02 above.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(-0.34f, 0.36f, 0, BenchTalk), new(0.34f, 0.36f, 0, BenchTalk)];

    public override IEnumerable<Part> Parts()
    {
        var board = Color.Hex(Paint);
        // The lower back board is first moved to the origin, so that Placed tilts it around its
        // own middle. It ends at 0.5, not at the 0.52 it was made with.
        return
        [
            new("bench",
                Block(0, 0.3f, 0.12f, 1.36f, 0.08f, 0.2f, 0.035f).In(board),
                Block(0, 0.3f, -0.1f, 1.36f, 0.08f, 0.2f, 0.035f).In(Color.Lerp(board, Color.White, 0.15f)),
                Block(0, 0.52f, -0.24f, 1.36f, 0.15f, 0.07f, 0.035f)
                    .In(board)
                    .Moved(0, -0.52f, 0.24f)
                    .Placed(new(0, 0.5f, -0.24f), new(-10, 0, 0)),
                Block(0, 0, 0, 1.36f, 0.15f, 0.07f, 0.035f).In(Color.Lerp(board, Color.White, 0.15f))
                    .Placed(new(0, 0.69f, -0.28f), new(-10, 0, 0)),
                Limb(new(0.55f, 0.02f, 0.17f), new(0.55f, 0.28f, 0.14f), 0.05f).In(Palette.Wood).Twice(),
                Limb(new(0.55f, 0.02f, -0.2f), new(0.55f, 0.78f, -0.31f), 0.05f).In(Palette.Wood).Twice(),
                Limb(new(0.62f, 0.47f, 0.16f), new(0.62f, 0.47f, -0.2f), 0.045f)
                    .Join(Limb(new(0.62f, 0.3f, 0.14f), new(0.62f, 0.47f, 0.16f), 0.035f), 0.02f)
                    .In(Palette.Wood).Twice()) { Triangles = 1400 },
        ];
    }
}

sealed class Benches() : PlacedDecorations((101001, new Bench()), (101002, new Bench("#F2785C")));

/*
 * Dresses a Mewkin as an acorn: a poncho for the body, a cap for the head, and a maple key above
 * it. Parts gives the two still pieces; the key is a model of its own, handed out through
 * Spinning, because it turns separately. The two meet only in the position of the stalk.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A poncho as leaves have it, and an acorn's cap with a maple key on its stalk, which never stops turning.</summary>
public sealed record AcornCap(string Leaf = "#8CBF5F", string Nut = "#B98354") : Costume
{
    public override ClayModel Spinning => new MapleKey();

    public override IEnumerable<Part> Parts()
    {
        // The colours are read here and not when the record is created. The pale hem and the seam
        // are mixed from the leaf colour, so they follow it.
        var (leaf, nut) = (Color.Hex(Leaf), Color.Hex(Nut));
        var poncho = Drum(new(0, 0.245f, 0), 0.225f, 0.268f, 0.16f, 0.04f);
        return
        [
            OnBody(poncho.In(leaf).Paint(Beyond(new(0, 0.278f, 0), Vector3.UnitY), Color.Lerp(leaf, Color.White, 0.45f), 0.006f)
                .Paint(Block(0, 0.33f, 0.2f, 0.012f, 0.3f, 0.4f, 0.003f), Color.Lerp(leaf, Color.White, 0.45f), 0.006f)),
            OnHead(
                Egg(0, 0, 0, 0.135f, 0.085f, 0.13f)
                    .Within(Beyond(new(0, -0.012f, 0), -Vector3.UnitY), 0.018f)
                    .Join(Limb(new(0, 0.07f, 0), new(0.022f, 0.125f, 0), 0.016f, 0.019f), 0.02f)
                    .In(nut)
                    .Paint(Bands(new(1, 0, 1), 0.05f, 0.008f), Color.Lerp(nut, Color.White, 0.25f), 0.005f)
                    .Paint(Bands(new(1, 0, -1), 0.05f, 0.008f), Color.Lerp(nut, Color.White, 0.25f), 0.005f)
                    .Placed(new(0, 0.915f, -0.01f), new(-6, 0, 4))),
        ];
    }
}

/// <summary>Two wings, as they come down from the trees in autumn.</summary>
public sealed record MapleKey : ClayModel
{
    /// <summary>
    /// Has to match the cap in AcornCap: placed at y = 0.915, with a stalk 0.125 long, that ends
    /// near 1.04. It is also the pivot, so the wings turn around the stalk.
    /// </summary>
    static readonly Vector3 Stalk = new(0.02f, 1.045f, -0.01f);

    /// <summary>
    /// Both wings rise by 0.012: the second offset is subtracted, hence its minus sign.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        new(
            "wings",
            Ball(Stalk, 0.022f)
                .Join(Egg(Stalk + new Vector3(0.1f, 0.012f, 0), new(0.1f, 0.009f, 0.036f)), 0.02f)
                .Join(Egg(Stalk - new Vector3(0.1f, -0.012f, 0), new(0.1f, 0.009f, 0.036f)), 0.02f)
                .In(Color.Hex("#E98A4B")))
            {
                Pivot = Stalk, Triangles = 260,
            },
    ];
}

sealed class AcornCapOutfits() : Outfits((1111, 1211, new AcornCap()));

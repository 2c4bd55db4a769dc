/*
 * Models a shirt with an apron over it and a dotted kerchief. Parts first builds the garments one
 * by one and paints the kerchief in a loop, then joins them into a body part and a head part.
 * Shirt and apron get their colours before they are joined, so each keeps its own.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A short-sleeved shirt under an apron with a big pocket, a dotted kerchief with a bow on the head.</summary>
public sealed record Apron(string Cloth = "#FF9FA8", string Shirting = "#FFF6E0") : Costume
{
    public override bool LiesOnBackOfHead => true;

    public override IEnumerable<Part> Parts()
    {
        var cloth = Color.Hex(Cloth);
        var light = Color.Lerp(cloth, Color.White, 0.6f);
        var shirt = Shirt(0.17f).In(Color.Hex(Shirting));
        // Only what lies in front of z = -0.02 is kept, so the apron is open behind.
        var skirt = Drum(new(0, 0.1f, 0), 0.17f, 0.215f, 0.18f, 0.03f).Within(Beyond(new(0, 0, -0.02f), -Vector3.UnitZ), 0.02f);
        // At 0.024 it is 0.01 thicker than the shirt and so lies on top of it.
        var bib = Vest(0.2f, 0.024f).Within(Block(0, 0.33f, 0.15f, 0.19f, 0.2f, 0.3f, 0.05f), 0.012f);
        var pocket = Block(0, 0.2f, 0.2f, 0.13f, 0.07f, 0.08f, 0.02f);
        // The slanted cut leaves the forehead free and reaches lower behind: cloth stays above y =
        // 0.865 at z = 0.1, but above 0.679 at z = -0.2. The pale border is the strip up to a
        // parallel plane 0.023 higher; both need the same slope.
        var kerchief = Egg(0, 0.72f, -0.005f, 0.296f, 0.228f, 0.244f)
            .Within(Beyond(new(0, 0.865f, 0.1f), new(0, -1f, 0.62f)), 0.012f).In(cloth)
            .Paint(Beyond(new(0, 0.888f, 0.1f), new(0, 1f, -0.62f)), light, 0.005f);
        foreach (var (x, z) in ((float, float)[])[
            (0, -0.01f), (0.1f, 0.03f), (-0.1f, 0.03f), (0.06f, -0.09f), (-0.06f, -0.09f), (0.16f, -0.05f), (-0.16f, -0.05f),
            (0, -0.17f), (0.12f, -0.14f), (-0.12f, -0.14f),
        ])
            kerchief = kerchief.Paint(Limb(new(x, 0.8f, z), new(x, 1f, z), 0.021f), light, 0.005f);
        return
        [
            OnBody(shirt.Join(skirt.Join(bib, 0.03f).In(cloth).Paint(pocket, Color.Lerp(cloth, Color.White, 0.45f), 0.006f)
                .Paint(Beyond(new(0, 0.122f, 0), Vector3.UnitY), Color.Lerp(cloth, Color.White, 0.45f), 0.006f), 0.006f)),
            OnHead(kerchief, Merge(
                0.01f,
                Ball(0.2f, 0.9f, 0.035f, 0.028f),
                Egg(0.165f, 0.935f, 0.04f, 0.042f, 0.03f, 0.02f),
                Egg(0.245f, 0.88f, 0.04f, 0.034f, 0.042f, 0.02f)).In(light)) with { Triangles = 900 },
        ];
    }
}

sealed class ApronOutfits() : Outfits((1107, 1207, new Apron()), (1112, 1212, new Apron("#8FC7E8", "#FFE9B8")));

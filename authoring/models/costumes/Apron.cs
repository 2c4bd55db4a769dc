using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A short-sleeved shirt under an apron with a big pocket, a kerchief on the head.</summary>
public sealed record Apron(string Cloth = "#FF9FA8", string Shirting = "#FFF6E0") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var cloth = Color.Hex(Cloth);
        var shirt = Shirt(0.17f).In(Color.Hex(Shirting));
        var skirt = Drum(new(0, 0.1f, 0), 0.17f, 0.215f, 0.18f, 0.03f).Within(Beyond(new(0, 0, -0.02f), -Vector3.UnitZ), 0.02f);
        var bib = Vest(0.2f, 0.024f).Within(Block(0, 0.33f, 0.15f, 0.19f, 0.2f, 0.3f, 0.05f), 0.012f);
        var pocket = Block(0, 0.2f, 0.2f, 0.13f, 0.07f, 0.08f, 0.02f);
        return
        [
            OnBody(shirt.Join(skirt.Join(bib, 0.03f).In(cloth).Paint(pocket, Color.Lerp(cloth, Color.White, 0.45f), 0.006f)
                .Paint(Beyond(new(0, 0.122f, 0), Vector3.UnitY), Color.Lerp(cloth, Color.White, 0.45f), 0.006f), 0.006f)),
            OnHead(Egg(0, 0.72f, -0.005f, 0.296f, 0.228f, 0.244f).Within(Beyond(new(0, 0.865f, 0.1f), new(0, -1f, 0.62f)), 0.012f).In(cloth)
                .Paint(Beyond(new(0, 0.888f, 0.1f), new(0, 1f, -0.62f)), Color.Lerp(cloth, Color.White, 0.5f), 0.005f)),
        ];
    }
}

sealed class ApronOutfits() : Outfits((1107, 1207, new Apron()), (1112, 1212, new Apron("#8FC7E8", "#FFE9B8")));

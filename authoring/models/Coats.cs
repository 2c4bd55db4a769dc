using System.Numerics;
using Authoring.Clay;
using Engine;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>All coats that Mewkins have, most of them named after what is good to eat.</summary>
public static class Coats
{
    static readonly Color Cream = Color.Hex("#FFF6E6");

    static readonly Shape Crown = Beyond(new(0, 0.83f, -0.02f), new(0, -1f, 0.35f));
    static readonly Shape Paws = Ball(Mewkin.AlongArm(1.22f), 0.08f).Twice();
    static readonly Shape Feet = Beyond(new(0, 0.08f, 0), Vector3.UnitY);
    static readonly Shape TailEnd = Ball(0, 0.44f, -0.345f, 0.085f);
    static readonly Shape Blaze = Egg(0, 0.76f, 0.2f, 0.055f, 0.2f, 0.16f);
    static readonly Shape Bib = Egg(0, 0.38f, 0.16f, 0.085f, 0.1f, 0.1f);

    /// <summary>By the number under which the game knows them.</summary>
    public static readonly (int Id, MewkinFur Fur)[] All =
    [
        (1, MewkinFur.Plain), (2, MewkinFur.Tabby), (3, MewkinFur.Patches), (4, MewkinFur.Socks), (5, MewkinFur.Points),
        (6, new MewkinFur("yuzu", Color.Hex("#FFE08A"), Cream, [.. MewkinFur.Stripes(Color.Hex("#F6C453"))])),
        (7, new MewkinFur("pudding", Color.Hex("#FFEFC2"), Color.Hex("#FFF9E8"),
            new(Color.Hex("#B9713F"), Crown, 0.02f), new(Color.Hex("#B9713F"), TailEnd, 0.02f), new(Color.Hex("#D9965A"), Paws, 0.03f))),
        (8, new MewkinFur("azuki", Color.Hex("#A9665C"), Color.Hex("#FBE3D2"),
            new(Color.Hex("#FBE3D2"), Blaze, 0.02f), new(Color.Hex("#FBE3D2"), Feet), new(Color.Hex("#FBE3D2"), TailEnd))),
        (9, new MewkinFur("ramune", Color.Hex("#B9D4E6"), Color.Hex("#F7FCFF"), [.. MewkinFur.Stripes(Color.Hex("#8FB4D1"))])),
        (10, new MewkinFur("norimaki", Color.Hex("#6A5F7E"), Color.Hex("#FFF9F1"),
            new(Color.Hex("#FFF9F1"), Blaze, 0.015f), new(Color.Hex("#FFF9F1"), Bib, 0.02f), new(Color.Hex("#FFF9F1"), Paws), new(Color.Hex("#FFF9F1"), Feet), new(Color.Hex("#FFF9F1"), TailEnd))),
        (11, new MewkinFur("soramame", Color.Hex("#D3DDAE"), Color.Hex("#FBFBEA"),
            new(Color.Hex("#A9BE7C"), Crown, 0.03f), new(Color.Hex("#A9BE7C"), TailEnd, 0.03f))),
        (12, new MewkinFur("sakura", Color.Hex("#FFD3CF"), Color.Hex("#FFF6F2"),
            new(Color.Hex("#F7AFB2"), Paws, 0.04f), new(Color.Hex("#F7AFB2"), Feet, 0.04f), new(Color.Hex("#F7AFB2"), TailEnd, 0.05f))),
        (13, new MewkinFur("goma", Color.Hex("#DCD5D0"), Color.Hex("#FFFBF5"), [.. Sesame(Color.Hex("#8C8390"))])),
        (100, new MewkinFur("arare", Color.Hex("#FFF1D6"), Cream, [.. Sesame(Color.Hex("#FF8FAB"))])),
    ];

    /// <summary>Seeds all over.</summary>
    static IEnumerable<MewkinFur.Mark> Sesame(Color color)
    {
        foreach (var (x, y, z) in ((float, float, float)[])[(0.1f, 0.9f, 0.1f), (0.2f, 0.83f, 0.08f), (0.03f, 0.93f, -0.05f), (0.25f, 0.72f, -0.05f), (0.13f, 0.86f, -0.17f), (0.2f, 0.7f, -0.17f),
                     (0.05f, 0.75f, -0.22f), (0.27f, 0.62f, 0.05f), (0.12f, 0.33f, -0.11f), (0.04f, 0.22f, -0.16f), (0.16f, 0.2f, 0.02f), (0.13f, 0.13f, -0.08f)])
            yield return new(color, Egg(x, y, z, 0.02f, 0.03f, 0.06f).Twice());
        yield return new(color, Ball(0.01f, 0.3f, -0.39f, 0.03f));
        yield return new(color, Ball(-0.03f, 0.4f, -0.39f, 0.03f));
    }
}

/*
 * Pairs each coat number with the fur painted for it: a base colour, a second colour and marks,
 * each a colour bound to a shape measured on the resting model of Mewkin. Marks that several coats
 * share are fields here, and Dipped, Rings and Sesame yield whole sets that are spread into an
 * entry. Static fields are set in the order they are written, so colours and shapes must stand
 * above All, which reads them. MewkinContent walks All to declare the skins and searches it to
 * turn a fur back into its number.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>All coats that Mewkins have, most of them named after what is good to eat.</summary>
public static class Coats
{
    /// <summary>
    /// Second colour of yuzu, matcha, hachimitsu and arare. Mikan writes the same hex out by
    /// itself, so a change here does not reach it.
    /// </summary>
    static readonly Color Cream = Color.Hex("#FFF6E6");

    /// <summary>
    /// The direction points out of the marked side, here downwards. Its lean of 0.35 tilts the
    /// edge: y 0.83 at z -0.02, about 0.91 over the forehead at z 0.2, about 0.77 at the back at z
    /// -0.2.
    /// </summary>
    static readonly Shape Crown = Beyond(new(0, 0.83f, -0.02f), new(0, -1f, 0.35f));
    /// <summary>
    /// Set past the paw's middle (share 1) to cover the rounded tip too. The arm is about 0.159
    /// long, so a radius of 0.08 reaches back to a share of about 0.72. It follows ArmsOut through
    /// AlongArm.
    /// </summary>
    static readonly Shape Paws = Ball(Mewkin.AlongArm(1.22f), 0.08f).Twice();
    /// <summary>
    /// What lies below y 0.08. A plane takes both feet at once, so it needs no Twice; the tail
    /// starts higher and stays out of it.
    /// </summary>
    static readonly Shape Feet = Beyond(new(0, 0.08f, 0), Vector3.UnitY);
    /// <summary>
    /// The tail's last limb ends at y 0.40 with radius 0.064; this ball spans y 0.355 to 0.525 and
    /// so swallows the tip whole.
    /// </summary>
    static readonly Shape TailEnd = Ball(0, 0.44f, -0.345f, 0.085f);
    /// <summary>
    /// Narrow and tall: 0.11 wide, from y 0.56 at the muzzle to 0.96, just over the skull's top at
    /// 0.934.
    /// </summary>
    static readonly Shape Blaze = Egg(0, 0.76f, 0.2f, 0.055f, 0.2f, 0.16f);
    /// <summary>
    /// Centred near the skin of the chest and ending at y 0.48, right under the neck at 0.49.
    /// </summary>
    static readonly Shape Bib = Egg(0, 0.38f, 0.16f, 0.085f, 0.1f, 0.1f);

    /// <summary>By the number under which the game knows them.</summary>
    public static readonly (int Id, MewkinFur Fur)[] All =
    [
        (1, MewkinFur.Plain),
        (2, MewkinFur.Tabby),
        (3, MewkinFur.Patches),
        (4, MewkinFur.Socks),
        (5, MewkinFur.Points),
        (6, new MewkinFur("yuzu", Color.Hex("#FFE08A"), Cream, [.. MewkinFur.Stripes(Color.Hex("#F6C453"))])),
        (7, new MewkinFur("pudding", Color.Hex("#FFEFC2"), Color.Hex("#FFF9E8"),
            new(Color.Hex("#B9713F"), Crown, 0.02f), new(Color.Hex("#B9713F"), TailEnd, 0.02f), new(Color.Hex("#D9965A"), Paws, 0.03f))),
        (8, new MewkinFur("azuki", Color.Hex("#A9665C"), Color.Hex("#FBE3D2"),
            new(Color.Hex("#FBE3D2"), Blaze, 0.02f), new(Color.Hex("#FBE3D2"), Feet), new(Color.Hex("#FBE3D2"), TailEnd))),
        (9, new MewkinFur("ramune", Color.Hex("#B9D4E6"), Color.Hex("#F7FCFF"), [.. MewkinFur.Stripes(Color.Hex("#8FB4D1"))])),
        (10, new MewkinFur("norimaki", Color.Hex("#6A5F7E"), Color.Hex("#FFF9F1"),
            new(Color.Hex("#FFF9F1"), Blaze, 0.015f),
            new(Color.Hex("#FFF9F1"), Bib, 0.02f),
            new(Color.Hex("#FFF9F1"), Paws),
            new(Color.Hex("#FFF9F1"), Feet),
            new(Color.Hex("#FFF9F1"), TailEnd))),
        (11, new MewkinFur("soramame", Color.Hex("#D3DDAE"), Color.Hex("#FBFBEA"),
            new(Color.Hex("#A9BE7C"), Crown, 0.03f), new(Color.Hex("#A9BE7C"), TailEnd, 0.03f))),
        (12, new MewkinFur("sakura", Color.Hex("#FFD3CF"), Color.Hex("#FFF6F2"),
            new(Color.Hex("#F7AFB2"), Paws, 0.04f), new(Color.Hex("#F7AFB2"), Feet, 0.04f), new(Color.Hex("#F7AFB2"), TailEnd, 0.05f))),
        (13, new MewkinFur("goma", Color.Hex("#DCD5D0"), Color.Hex("#FFFBF5"), [.. Sesame(Color.Hex("#8C8390"))])),
        (14, new MewkinFur("matcha", Color.Hex("#B9D08F"), Cream, [.. MewkinFur.Stripes(Color.Hex("#8FB063"))])),
        (15, new MewkinFur("kurumi", Color.Hex("#C79468"), Color.Hex("#FFF0DC"), [.. MewkinFur.Stripes(Color.Hex("#94633F"))])),
        (16, new MewkinFur("ichigo", Color.Hex("#FFB7BE"), Color.Hex("#FFF8F4"), [.. Dipped(Color.White)])),
        (17, new MewkinFur("sumire", Color.Hex("#B9A9D6"), Color.Hex("#FAF6FF"), [.. MewkinFur.Stripes(Color.Hex("#9480BD"))])),
        (18, new MewkinFur(
            "yuki", Color.Hex("#F6FAFF"), Color.White, new(Color.Hex("#BFD9EE"), TailEnd, 0.06f),
            new(Color.Hex("#BFD9EE"), Crown, 0.14f))),
        (19, new MewkinFur(
            "ikasumi",
            Color.Hex("#57506B"),
            Color.Hex("#7D7592"),
            new MewkinFur.Mark(Color.Hex("#FFD36B"), Ball(0, 0.86f, 0.19f, 0.036f), 0.01f))),
        (20, new MewkinFur("mikan", Color.Hex("#FF9A3D"), Color.Hex("#FFF6E6"), [
            new(Color.Hex("#FFF6E6"), Egg(0, 0.6f, 0.2f, 0.22f, 0.12f, 0.14f), 0.03f),
            .. Dipped(Color.Hex("#FFF6E6")),
        ])),
        (21, new MewkinFur("panda", Color.Hex("#FFFAF0"), Color.White,
            new(Color.Hex("#5F5768"), Egg(0.128f, 0.672f, 0.24f, 0.082f, 0.09f, 0.1f).Twice(), 0.02f),
            new(Color.Hex("#5F5768"), Beyond(new(0, 0.925f, 0), -Vector3.UnitY), 0.02f),
            new(Color.Hex("#5F5768"), Limb(Mewkin.AlongArm(0.2f), Mewkin.AlongArm(1.3f), 0.08f).Twice(), 0.02f),
            new(Color.Hex("#5F5768"), Beyond(new(0, 0.11f, 0), Vector3.UnitY), 0.02f))),
        (22, new MewkinFur("hachimitsu", Color.Hex("#F9C45C"), Cream, [.. Rings(Color.Hex("#B5772E"))])),
        (23, new MewkinFur(
            "wataame", Color.Hex("#CDE8F7"), Color.White, new(Color.Hex("#FFC9DC"), Crown, 0.16f),
            new(Color.Hex("#FFC9DC"), TailEnd, 0.09f), new(Color.Hex("#FFC9DC"), Feet, 0.06f))),
        (24, new MewkinFur("kitsune", Color.Hex("#F08A4B"), Color.Hex("#FFF8EC"),
            new(Color.Hex("#FFF8EC"), Egg(0.15f, 0.61f, 0.15f, 0.13f, 0.085f, 0.14f).Twice(), 0.02f),
            new(Color.Hex("#FFF8EC"), TailEnd, 0.02f),
            new(Color.Hex("#6B4A3E"), Paws, 0.02f),
            new(Color.Hex("#6B4A3E"), Feet, 0.02f),
            new(Color.Hex("#6B4A3E"), Beyond(new(0, 0.965f, 0), -Vector3.UnitY), 0.02f))),
        (25, new MewkinFur("tanuki", Color.Hex("#B5977C"), Color.Hex("#F6E7D3"),
            new(Color.Hex("#6F5648"), Egg(0.15f, 0.655f, 0.2f, 0.13f, 0.062f, 0.14f).Twice(), 0.02f),
            new(Color.Hex("#6F5648"), Ball(0, 0.3f, -0.35f, 0.05f), 0.012f),
            new(Color.Hex("#6F5648"), TailEnd, 0.02f),
            new(Color.Hex("#6F5648"), Paws, 0.03f))),
        (26, new MewkinFur("yozora", Color.Hex("#5D6BB0"), Color.Hex("#A9B4E8"), [
            .. Sesame(Color.Hex("#FFE48C")),
            new(Color.Hex("#FFE48C"), TailEnd, 0.03f),
        ])),
        (27, new MewkinFur(
            "mike", Color.Hex("#FFFAF0"), Color.White,
            new(Color.Hex("#F2A14E"), Egg(0.2f, 0.86f, 0.02f, 0.16f, 0.14f, 0.2f), 0.015f),
            new(Color.Hex("#7A5A4A"), Egg(-0.2f, 0.87f, 0.0f, 0.15f, 0.14f, 0.18f), 0.015f),
            new(Color.Hex("#F2A14E"), Egg(-0.1f, 0.3f, -0.14f, 0.12f, 0.1f, 0.1f), 0.015f),
            new(Color.Hex("#7A5A4A"), Ball(0.13f, 0.2f, -0.06f, 0.09f), 0.015f),
            new(Color.Hex("#7A5A4A"), TailEnd, 0.015f),
            new(Color.Hex("#F2A14E"), Ball(0, 0.3f, -0.35f, 0.06f), 0.015f))),
        (28, new MewkinFur("chocomint", Color.Hex("#B5E8D5"), Color.Hex("#F4FFFA"), [
            .. Sesame(Color.Hex("#7A5140")),
            .. Dipped(Color.Hex("#7A5140")),
        ])),
        (100, new MewkinFur("arare", Color.Hex("#FFF1D6"), Cream, [.. Sesame(Color.Hex("#FF8FAB"))])),
    ];

    /// <summary>Paws, feet and the tail's end, as if it had stepped into a pot of paint.</summary>
    static IEnumerable<MewkinFur.Mark> Dipped(Color color) => [new(color, Paws), new(color, Feet), new(color, TailEnd)];

    /// <summary>Spots with an eye in the middle.</summary>
    static IEnumerable<MewkinFur.Mark> Rings(Color color)
    {
        // Places are given for the right side only, and Twice mirrors them: five on the head, two
        // on the body.
        foreach (var (x, y, z, r) in ((float, float, float, float)[])[
            (0.11f, 0.9f, 0.1f, 0.04f),
            (0.23f, 0.8f, 0.06f, 0.046f),
            (0.26f, 0.66f, -0.06f, 0.046f),
            (0.12f, 0.86f, -0.16f, 0.05f),
            (0.17f, 0.69f, -0.19f, 0.05f),
            (0.12f, 0.3f, -0.12f, 0.036f),
            (0.15f, 0.2f, 0.04f, 0.036f),
        ])
        {
            yield return new(color, Ball(x, y, z, r).Twice(), 0.01f);
            // Half as wide as its spot (0.04 gives 0.02) and yielded after it, to lie on top. The
            // colour repeats the base of hachimitsu, which alone uses these rings, so the eye
            // looks like bare fur; change both together.
            yield return new(Color.Hex("#F9C45C"), Ball(x, y, z, r * 0.5f).Twice(), 0.01f);
        }
        // Flat discs that band the tail, 0.04 high each: y 0.24 to 0.28, 0.33 to 0.37, 0.42 to
        // 0.46. A radius of 0.1 goes all the way round the tail, yet ends behind the belly.
        foreach (var y in (float[])[0.26f, 0.35f, 0.44f])
            yield return new(color, Egg(0, y, -0.345f, 0.1f, 0.02f, 0.1f));
    }

    /// <summary>Seeds all over.</summary>
    static IEnumerable<MewkinFur.Mark> Sesame(Color color)
    {
        // Twelve places make 24 seeds once mirrored. Each egg is longest from front to back, so it
        // still meets the skin where its middle lies a little inside or outside.
        foreach (var (x, y, z) in ((float, float, float)[])[
                     (0.1f, 0.9f, 0.1f), (0.2f, 0.83f, 0.08f), (0.03f, 0.93f, -0.05f), (0.25f, 0.72f, -0.05f),
                     (0.13f, 0.86f, -0.17f), (0.2f, 0.7f, -0.17f),
                     (0.05f, 0.75f, -0.22f), (0.27f, 0.62f, 0.05f), (0.12f, 0.33f, -0.11f), (0.04f, 0.22f, -0.16f),
                     (0.16f, 0.2f, 0.02f), (0.13f, 0.13f, -0.08f)])
            yield return new(color, Egg(x, y, z, 0.02f, 0.03f, 0.06f).Twice());
        // The tail's two seeds sit near its back surface and are not mirrored: at x 0.01 a
        // mirrored pair would run together into one blot.
        yield return new(color, Ball(0.01f, 0.3f, -0.39f, 0.03f));
        yield return new(color, Ball(-0.03f, 0.4f, -0.39f, 0.03f));
    }
}

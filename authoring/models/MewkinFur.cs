/*
 * Describes coats as data and paints them onto the Mewkin's bare shapes. Head and Body each colour
 * their shape with Base and send it through Marked, which lays on the whole list of marks, so a
 * mark shows on whichever shape it reaches. MewkinWardrobe.Skin paints both results into the
 * coat's texture and ends the material's name with Name.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models;

/// <summary>The coat of a Mewkin: colours laid onto the bare head and body.</summary>
public sealed record MewkinFur(string Name, Color Base, Color Light, params MewkinFur.Mark[] Marks)
{
    /// <summary>Whatever lies within the shape has this colour; later marks lie on top.</summary>
    public sealed record Mark(Color Color, Shape Where, float Blur = 0.012f);

    static readonly Color PadPink = Color.Hex("#F4968F");
    static readonly Color EarPink = Color.Hex("#FFB3AE");
    static readonly Color Blush = Color.Hex("#FF8F8F");

    public static readonly MewkinFur Plain = new("plain", Color.Hex("#FFEDD8"), Color.Hex("#FFFBF3"));

    public static readonly MewkinFur Tabby = new("tabby", Color.Hex("#FFB162"), Color.Hex("#FFF3DF"), [.. Stripes(Color.Hex("#E9823A"))]);

    public static readonly MewkinFur Patches = new("patches", Color.Hex("#FFEDD8"), Color.Hex("#FFFBF3"),
        new(Color.Hex("#F7A25B"), Egg(0.2f, 0.85f, 0.05f, 0.18f, 0.14f, 0.24f)),
        new(Color.Hex("#7A6259"), Egg(-0.21f, 0.89f, -0.03f, 0.15f, 0.15f, 0.2f)),
        new(Color.Hex("#F7A25B"), Egg(-0.13f, 0.13f, -0.06f, 0.1f, 0.1f, 0.12f)),
        new(Color.Hex("#7A6259"), Egg(0.1f, 0.26f, -0.14f, 0.1f, 0.1f, 0.1f)),
        new(Color.Hex("#F7A25B"), Ball(0, 0.41f, -0.345f, 0.1f)));

    /// <summary>
    /// The white of Light is written out again in each mark; change all four together, or the socks
    /// stop matching the belly.
    /// </summary>
    public static readonly MewkinFur Socks = new("socks", Color.Hex("#8F93AE"), Color.Hex("#FBF8F4"),
        new(Color.Hex("#FBF8F4"), Ball(Mewkin.AlongArm(1.22f), 0.075f).Twice()),
        new(Color.Hex("#FBF8F4"), Beyond(new(0, 0.075f, 0), Vector3.UnitY)),
        new(Color.Hex("#FBF8F4"), Ball(0, 0.445f, -0.345f, 0.07f)));

    /// <summary>
    /// The first mark is taller than the muzzle that Head paints over it, 0.1 against 0.07, so a
    /// brown rim stays around the light colour.
    /// </summary>
    public static readonly MewkinFur Points = new("points", Color.Hex("#FFE8CB"), Color.Hex("#FFF6E8"),
        new(Color.Hex("#C29A80"), Egg(0, 0.645f, 0.22f, 0.13f, 0.1f, 0.14f), 0.08f),
        new(Color.Hex("#8A6A5C"), Beyond(new(0, 0.945f, 0), -Vector3.UnitY), 0.07f),
        new(Color.Hex("#8A6A5C"), Ball(Mewkin.AlongArm(1.22f), 0.085f).Twice(), 0.05f),
        new(Color.Hex("#8A6A5C"), Beyond(new(0, 0.08f, 0), Vector3.UnitY), 0.05f),
        new(Color.Hex("#8A6A5C"), Ball(0, 0.38f, -0.36f, 0.15f), 0.06f));

    /// <summary>
    /// Muzzle, inner ears and blush come after the marks, so no coat covers them. The blush is half
    /// transparent and lets the fur through.
    /// </summary>
    public Shape Head()
        => Marked(Mewkin.Head.In(Base)).Paint(Egg(0, 0.602f, 0.23f, 0.122f, 0.07f, 0.1f), Light)
            .Paint(Mewkin.InnerEar, EarPink, 0.01f)
            .Paint(Egg(0.195f, 0.608f, 0.18f, 0.044f, 0.027f, 0.08f).Twice(), Blush.WithAlpha(0.5f), 0.03f);

    /// <summary>
    /// Light goes on before the marks here, so they can cross the belly; the pads come last and
    /// stay pink on any coat.
    /// </summary>
    public Shape Body()
        => Marked(Mewkin.Body.In(Base).Paint(Egg(0, 0.25f, 0.16f, 0.1f, 0.115f, 0.1f), Light)).Paint(Mewkin.Pads, PadPink, 0.006f);

    Shape Marked(Shape bare)
    {
        // Each result is the ground for the next mark; without marks, as in Plain, the bare shape
        // comes back unchanged.
        foreach (var (color, where, blur) in Marks)
            bare = bare.Paint(where, color, blur);
        return bare;
    }

    public static IEnumerable<Mark> Stripes(Color color)
    {
        // Three on the forehead, two on each cheek, rings down the back and the tail.
        yield return new(color, Egg(0, 0.925f, 0.06f, 0.022f, 0.1f, 0.17f));
        yield return new(color, Egg(0.07f, 0.935f, 0.04f, 0.018f, 0.08f, 0.15f).Twice());
        yield return new(color, Egg(0.3f, 0.69f, 0.03f, 0.09f, 0.016f, 0.1f).Twice());
        yield return new(color, Egg(0.31f, 0.63f, 0.03f, 0.08f, 0.015f, 0.09f).Twice());
        // The bars are 0.032 thick and 0.08 apart from middle to middle, which leaves about 0.048
        // of plain fur between them.
        foreach (var y in (float[])[0.2f, 0.28f, 0.36f])
            yield return new(color, Egg(0.1f, y, -0.17f, 0.1f, 0.016f, 0.13f).Twice());
        yield return new(color, Limb(new(0, 0.14f, -0.24f), new(0, 0.24f, -0.24f), 0.022f).Join(Egg(0, 0.28f, -0.32f, 0.1f, 0.02f, 0.1f)));
        yield return new(color, Egg(0, 0.35f, -0.335f, 0.1f, 0.02f, 0.1f));
        yield return new(color, Ball(0, 0.475f, -0.335f, 0.075f));
    }
}

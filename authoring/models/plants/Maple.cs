/*
 * Shapes the plants of autumn: a maple, a clump of bamboo and a tuft of pampas grass, which
 * AutumnPlants offers as decorations. Maple merges layers of leaves over a branching trunk and
 * scales the whole at the end. Bamboo and pampas grass grow stalk by stalk from small tables, each
 * stalk built upright at zero and then tilted, so that its foot stays where it is.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A bent trunk under flat layers of red leaves.</summary>
public sealed record Maple(string Leaves = Maple.Red, float Size = 1f) : ClayModel
{
    public const string Red = "#E2553A", Orange = "#F0893A", Gold = "#F3BB3F";

    /// <summary>
    /// The first three layers sit on the ends of the trunk's branches, so moving one of them means
    /// moving its limb in Parts as well.
    /// </summary>
    static readonly (Vector3 Middle, Vector3 Radii)[] Layers =
    [
        (new(0.12f, 2.42f, 0), new(0.64f, 0.36f, 0.62f)),
        (new(-0.62f, 1.98f, 0.18f), new(0.64f, 0.31f, 0.58f)),
        (new(0.74f, 1.86f, 0.12f), new(0.66f, 0.31f, 0.6f)),
        (new(0.02f, 1.66f, 0.62f), new(0.6f, 0.28f, 0.5f)), (new(0.1f, 1.8f, -0.6f), new(0.64f, 0.3f, 0.52f)),
    ];

    public override IEnumerable<Part> Parts()
    {
        // Each limb begins on or inside the one that carries it: the second starts at (0.16, 0.7,
        // 0.02), exactly where the first ends and just as thick.
        var trunk = Limb(new(0, 0, 0), new(0.16f, 0.7f, 0.02f), 0.17f, 0.11f)
            .Join(Limb(new(0.16f, 0.7f, 0.02f), new(-0.02f, 1.3f, 0), 0.11f, 0.08f), 0.05f)
            .Join(Drum(0, -0.05f, 0, 0.1f, 0.27f, 0.04f), 0.14f)
            .Join(Limb(new(0.1f, 0.95f, 0), new(0.62f, 1.65f, 0.08f), 0.07f, 0.05f), 0.05f)
            .Join(Limb(new(0.02f, 1.1f, 0), new(-0.5f, 1.75f, 0.14f), 0.07f, 0.05f), 0.05f)
            .Join(Limb(new(0, 1.25f, 0), new(0.08f, 2.2f, 0), 0.07f, 0.05f), 0.05f);
        var leaves = Color.Hex(Leaves);
        // Higher layers take on more of the sun, up to 30 percent. The layers lie between 1.66 and
        // 2.42, within the step's range of 1.6 to 2.5.
        var crown = Merge(0.05f, [.. Layers.Select(
            layer => Egg(layer.Middle, layer.Radii).In(Color.Lerp(leaves, Palette.Sun, 0.3f * Soft.Step(1.6f, 2.5f, layer.Middle.Y))))]);
        // Scaling comes after colouring, so small maples get the same shades as large ones.
        return [new(
            "tree", trunk.In(Color.Hex("#8A6350")).Placed(Vector3.Zero, Vector3.Zero, Size),
            crown.Placed(Vector3.Zero, Vector3.Zero, Size)) { Triangles = 2600 }];
    }
}

/// <summary>A few stalks that lean together, with tufts of leaves at their tips.</summary>
public sealed record Bamboo : ClayModel
{
    static readonly (float X, float Z, float Height, float Lean)[] Stalks =
    [
        (0, 0, 3f, 3), (0.26f, 0.1f, 2.5f, -5), (-0.24f, 0.12f, 2.7f, 7), (0.08f, -0.24f, 2.2f, -9), (-0.12f, 0.3f, 1.8f, 11),
    ];

    public override IEnumerable<Part> Parts() => [new("tree", [.. Stalks.SelectMany(Grow)]) { Triangles = 3000 }];

    static IEnumerable<Shape> Grow((float X, float Z, float Height, float Lean) stalk)
    {
        var (x, z, height, lean) = stalk;
        // The tone follows the height: a stalk of 1.8 keeps the first green, one of 2.5 goes 0.7
        // of the way to the second.
        var tone = Color.Lerp(Color.Hex("#86B155"), Color.Hex("#C2C765"), height - 1.8f);
        yield return Set(Limb(Vector3.Zero, new(0, height, 0), 0.065f, 0.045f).In(tone)
            .Paint(Bands(Vector3.UnitY, 0.42f, 0.05f), Color.Lerp(tone, Color.White, 0.45f)));
        // The first number is a share of the stalk's height, so on a stalk of 3 the tufts sit at
        // 2.94, 2.46 and 2.1.
        foreach (var (up, side, size) in ((float, float, float)[])[(0.98f, 0.05f, 0.34f), (0.82f, -0.24f, 0.28f), (0.7f, 0.25f, 0.26f)])
            yield return Set(Egg(side, height * up, 0.03f, size, 0.16f, size * 0.75f)
                .In(Color.Lerp(Color.Hex("#7FB45A"), Color.Hex("#B9CF66"), up)));

        // Stalk and tufts must all pass through here, or the tufts would be left hanging beside a
        // leaning stalk. A lean of 7 tilts by 7 around Z and 2.8 around X.
        Shape Set(Shape part) => part.Placed(new(x, 0, z), new(lean * 0.4f, 0, lean));
    }
}

/// <summary>Long blades, and plumes that catch the evening sun.</summary>
public sealed record PampasGrass(string Plume = "#F6E3C3") : ClayModel
{
    public override IEnumerable<Part> Parts() => [new("grass", [.. Lumps()]) { Triangles = 660, Shade = 0.4f }];

    IEnumerable<Shape> Lumps()
    {
        foreach (var (yaw, lean, height) in ((float, float, float)[])[(0, 7, 0.95f), (95, 16, 0.8f), (190, 13, 0.88f), (285, 19, 0.7f)])
        {
            yield return Limb(new(0, 0, 0), new(0, height, 0), 0.025f, 0.014f).In(Color.Hex("#BFA553"))
                .Placed(Vector3.Zero, new(0, yaw, lean));
            // The plume starts at the stem's tip and gets the same turn and tilt, which keeps it
            // there.
            yield return Limb(new(0, height, 0), new(0.05f, height + 0.26f, 0), 0.065f, 0.025f).In(Color.Hex(Plume))
                .Placed(Vector3.Zero, new(0, yaw, lean));
            // A blade half as long, turned 40 and tilted 22 further than its stem: the stem at 95
            // and 16 has its blade at 135 and 38.
            yield return Limb(new(0, 0, 0), new(0, height * 0.5f, 0), 0.04f, 0.01f).In(Color.Hex("#C9B35C"))
                .Placed(Vector3.Zero, new(0, yaw + 40, lean + 22));
        }
    }
}

sealed class AutumnPlants()
    : PlacedDecorations((101031, new Maple()), (101032, new Maple(Maple.Gold, 0.9f)), (101033, new Bamboo()), (101034, new PampasGrass()));

/*
 * Models the inside of a milk barn with a cow, a churn and bales of hay. The cow is split over
 * three parts: Body goes into the fixed furniture, while Head and the tail have parts and pivots
 * of their own, so they can move against it. All three are measured from Cow, which keeps them
 * together when she is moved. Churn does the same for the barrel, its lid and the staff. The glass
 * and the bottle are products built up from the origin.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Insides.Furniture;

namespace Authoring.Models.Houses.Insides;

/// <summary>The cow is in. She always is. Beside her a churn, and bottles that go for a ride.</summary>
public sealed record MilkBarnInside : ClayModel
{
    static readonly Color Milk = Color.Hex("#FFFAF0");
    static readonly Color Patch = Color.Hex("#C99A78");
    static readonly Color Nose = Color.Hex("#FFB9B0");

    public static readonly Vector3 Cow = new(0.62f, Floor, 0.3f);
    public static readonly Vector3 Churn = new(-0.66f, Floor, 0.4f);

    /// <summary>
    /// Where a colour stands in a chain decides what it covers. The bottle's body and neck are
    /// joined and then coloured as milk, and the cap is joined afterwards with its own colour. A
    /// cap joined before In(Milk) would turn white as well.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        .. SideWalls(Vector3.Zero, 2.74f, 2.36f, Color.Hex("#D5E9F4")),
        new("room_in", [
            .. Room(Vector3.Zero, 2.74f, 2.36f, Color.Hex("#D5E9F4"), Color.Hex("#E0BE86")),
            .. Window(new(-0.7f, 0.88f, -1.1f), 0.46f, 0.4f),
        ])
        {
            Triangles = 1900, Shade = 0.4f,
        },
        new("things_in",
        [
            .. Body(),
            Drum(Churn, 0.4f, 0.19f, 0.13f, 0.04f).In(Palette.Wood).Paint(Bands(Vector3.UnitY, 0.22f, 0.035f, 0.18f), Palette.Sun, 0.01f),
            Drum(Churn + new Vector3(0, 0.38f, 0), 0.04f, 0.14f, 0.14f, 0.015f).In(Palette.Cream),
            Drum(0.34f, Floor, 0.5f, 0.13f, 0.09f, 0.02f).In(Color.Hex("#CFE3EA")), Egg(0.34f, 0.2f, 0.5f, 0.07f, 0.02f, 0.07f).In(Milk),
            Block(0.5f, 0.3f, -0.92f, 1.5f, 0.06f, 0.26f, 0.025f).In(Palette.Wood),
            .. new[] { -0.1f, 1.1f }.Select(x => Limb(new(x, Floor, -0.92f), new(x, 0.3f, -0.92f), 0.035f).In(Palette.Wood)),
            .. Hay(new(1.1f, Floor, -0.5f)),
        ]) { Triangles = 3300 },
        new("hay_in", [.. Hay(new(-1.0f, Floor, -0.62f))]) { Pivot = new(-1.0f, Floor, -0.62f), Triangles = 360 },
        new("head_in", [.. Head()]) { Pivot = Cow + new Vector3(0.36f, 0.5f, 0), Triangles = 500 },
        new(
            "tail_in",
            Limb(Cow + new Vector3(-0.4f, 0.52f, 0), Cow + new Vector3(-0.5f, 0.28f, 0.02f), 0.018f).In(Milk)
                .Join(Ball(Cow + new Vector3(-0.51f, 0.24f, 0.02f), 0.04f).In(Patch), 0.01f))
            {
                // The tail's root, the same point at which its limb begins, so it swings without
                // coming off the body.
                Pivot = Cow + new Vector3(-0.4f, 0.52f, 0),
                Triangles = 120,
            },
        new(
            "staff_in",
            Limb(Churn + new Vector3(0, 0.3f, 0), Churn + new Vector3(0, 0.74f, 0), 0.022f).In(Palette.Cream)
                .Join(Ball(Churn + new Vector3(0, 0.76f, 0), 0.036f).In(Palette.Roof), 0.004f))
            {
                // The staff's lower end. The lid's top is at 0.38 + 0.04 = 0.42, so 0.12 of the
                // staff is hidden in the churn; lift it much further and its end comes out.
                Pivot = Churn + new Vector3(0, 0.3f, 0),
                Triangles = 130,
            },
        new(
            "product_glass",
            Drum(0, 0, 0, 0.12f, 0.045f, 0.02f).Join(Drum(0, 0.11f, 0, 0.06f, 0.024f, 0.01f), 0.03f).In(Palette.Sky)) { Triangles = 120 },
        new("product_bottle", Drum(0, 0, 0, 0.13f, 0.05f, 0.02f)
            .Join(Drum(0, 0.12f, 0, 0.07f, 0.028f, 0.01f), 0.03f)
            .In(Milk)
            .Join(Drum(0, 0.18f, 0, 0.025f, 0.034f, 0.008f).In(Palette.Roof), 0.003f)) { Triangles = 160 },
    ];

    static IEnumerable<Shape> Body()
    {
        // The belly reaches from 0.22 to 0.62 above the foot. The legs begin at 0.3 and so grow
        // out of it without a gap. The patches are only paint where a ball meets the hide and do
        // not change its form.
        yield return Egg(Cow + new Vector3(0, 0.42f, 0), new(0.4f, 0.2f, 0.19f)).In(Milk)
            .Paint(Ball(Cow + new Vector3(-0.14f, 0.55f, 0.12f), 0.14f), Patch, 0.02f)
            .Paint(Ball(Cow + new Vector3(0.22f, 0.42f, 0.18f), 0.1f), Patch, 0.02f)
            .Paint(Ball(Cow + new Vector3(-0.3f, 0.34f, 0.12f), 0.08f), Patch, 0.02f);
        // The lower end of a leg is at 0.05 with a radius of 0.05, so it just touches the floor.
        // The painted block reaches 0.06 up and makes the hoof. It is wider than the space between
        // the legs, but colours only the leg it is called on.
        foreach (var (x, z) in ((float, float)[])[(-0.24f, 0.08f), (-0.24f, -0.08f), (0.24f, 0.08f), (0.24f, -0.08f)])
            yield return Limb(Cow + new Vector3(x, 0.3f, z), Cow + new Vector3(x, 0.05f, z), 0.058f, 0.05f).In(Milk)
                .Paint(Block(Cow + new Vector3(x, 0, z), new(0.3f, 0.12f, 0.3f), 0), Patch, 0.01f);
        yield return Egg(Cow + new Vector3(-0.08f, 0.25f, 0.06f), new(0.08f, 0.06f, 0.06f)).In(Nose);
    }

    static IEnumerable<Shape> Head()
    {
        // Lies 0.12 ahead of the Pivot of head_in and 0.08 above it, so the head nods from the
        // neck and not about its own centre.
        var middle = Cow + new Vector3(0.48f, 0.58f, 0.04f);
        // Skull and muzzle are joined with a soft seam and coloured as one, and only then painted;
        // In has to stay ahead of the two Paints.
        yield return Egg(middle, new(0.13f, 0.14f, 0.13f))
            .Join(Egg(middle + new Vector3(0.03f, -0.08f, 0.08f), new(0.095f, 0.07f, 0.08f)), 0.04f).In(Milk)
            .Paint(Egg(middle + new Vector3(0.03f, -0.09f, 0.12f), new(0.1f, 0.065f, 0.09f)), Nose, 0.02f)
            .Paint(Ball(middle + new Vector3(-0.09f, 0.06f, 0.08f), 0.08f), Patch, 0.01f);
        // At z 0.115 the centres lie about on the skull's surface, so roughly half of each ball
        // shows. A change to the skull's size would bury the eyes or set them loose.
        foreach (var x in (float[])[-0.06f, 0.07f])
            yield return Ball(middle + new Vector3(x, 0.03f, 0.115f), 0.02f).In(Palette.Ink);
        // One pass per side. The sign mirrors the offset as well as the ear's turn, which is -20
        // degrees for side 1 and 20 for side -1.
        foreach (var side in (float[])[-1, 1])
        {
            yield return Egg(0, 0, 0, 0.07f, 0.03f, 0.04f).In(Patch)
                .Placed(middle + new Vector3(side * 0.16f, 0.07f, 0), new(0, 0, side * -20));
            yield return Limb(middle + new Vector3(side * 0.06f, 0.12f, 0), middle + new Vector3(side * 0.09f, 0.18f, 0), 0.02f, 0.012f)
                .In(Palette.Sand);
        }
    }

    /// <summary>
    /// Takes the foot of the bale: half of its 0.24 height is added, so it stands on the point
    /// passed in. One bale belongs to the fixed furniture and the other is the whole of hay_in.
    /// </summary>
    static IEnumerable<Shape> Hay(Vector3 foot)
    {
        yield return Block(foot + new Vector3(0, 0.12f, 0), new(0.36f, 0.24f, 0.28f), 0.06f).In(Color.Hex("#EBC566"));
        // The strap is 0.01 higher and deeper than the bale, so it stands out by 0.005 on top,
        // front and back. With equal sizes the two surfaces would coincide.
        yield return Block(foot + new Vector3(0, 0.12f, 0), new(0.05f, 0.25f, 0.29f), 0.02f).In(Palette.Roof);
    }
}

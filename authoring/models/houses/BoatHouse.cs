/*
 * Models a house under an upturned boat, either finished or as the wreck it was, and registers
 * both states as one house to be mended. Both states get their hull from Boat, which builds it
 * around the origin with the keel up; Turned lifts it onto the walls, and Wreck bleaches, pierces
 * and tips it. What is fixed to the finished hull is reckoned from Rim, the height at which the
 * boat's edge lies.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>A boat that has come ashore for good, keel up. Whoever lived below it knew what fish like.</summary>
/// <param name="IsWhole">Or as it was found.</param>
public sealed record BoatHouse(bool IsWhole = true) : ClayModel
{
    /// <summary>
    /// Lower than the walls, which are 1.45 high, so they reach 0.17 into the hull and no gap shows
    /// between them.
    /// </summary>
    const float Rim = 1.28f;

    static readonly Color Hull = Color.Hex("#E8705A"),
        Stripe = Color.Hex("#FFF3DC"),
        Keel = Color.Hex("#A96F46"),
        Wall = Color.Hex("#BFE3EA"),
        Inside = Color.Hex("#6E4A3E"),
        Moss = Color.Hex("#7FB96A");

    /// <summary>
    /// The wreck is one single part; the finished house is split, so that its door and lights are
    /// parts of their own.
    /// </summary>
    public override IEnumerable<Part> Parts() => IsWhole ? Whole() : [new("wreck", [.. Wreck()]) { Triangles = 4400 }];

    static IEnumerable<Part> Whole()
    {
        yield return new("walls", [.. Walls(new(0, 0, -0.1f), 2.7f, 1.45f, 2f, Wall)]) { Triangles = 400 };
        yield return new("hull", [.. Turned()]) { Triangles = 2600 };
        yield return new("house", [
            .. Doorway(new(-0.45f, 0.05f, 0.92f), height: 1.1f),
            .. Window(new(0.58f, 0.78f, 0.92f), 0.5f, 0.44f),
            .. Behind(new(0, 0.78f, -0.1f), 2f),
            .. Sign(new(0.62f, 1.66f, 1.26f)),
            .. Chimney(),
            .. Fittings(),
        ]) { Triangles = 2700 };
        // The height must be the same as the one given to Doorway above, since neither knows of
        // the other.
        yield return FrontDoor(new(-0.45f, 0.05f, 0.92f), Palette.Sun, height: 1.1f);
        yield return Lights((new(0.58f, 0.78f, 0.92f), 0.5f, 0.44f));
    }

    /// <summary>Two bulging sides that meet in the keel and at both ends; it lies on its gunwale.</summary>
    static IEnumerable<Shape> Boat(Color paint, Color rim, Color keel)
    {
        // Keeps what two large eggs have in common. Their middles lie 1 to either side and they
        // are 2.4 deep, which leaves a lens 1.4 wide to each side that runs to a point at about
        // 2.05 fore and aft.
        var sides = Side(0).Within(Side(1), 0.03f);
        // Cuts the lens at y = 0 and keeps the upper half, so the boat is open below and its edge
        // lies at 0.
        yield return sides.Within(Beyond(Vector3.Zero, -Vector3.UnitY), 0.03f).In(paint);
        // The outline is drawn flat, as seen from above, and has to be turned by 90 degrees to lie
        // level. It goes along one side with 13 points and back along the other with 11, because
        // the two ends would otherwise come twice.
        yield return Slab(0, 0.2f, 0.05f, [.. Gunwale]).Turned(90, 0, 0).In(rim);
        // Seven points make six pieces of keel. Their arch, 1.16 high and 1.98 to each end,
        // follows the hull's own ridge of about 1.18 and 2.05, so the keel is half sunk in it.
        for (var i = 0; i < Ribs.Length - 1; i++)
            yield return Limb(Ribs[i], Ribs[i + 1], 0.1f).In(keel);

        static Shape Side(int side) => Egg(0, 0, side == 0 ? -1f : 1f, 2.26f, 1.3f, 2.4f);
    }

    /// <summary>Seen from above.</summary>
    static IEnumerable<Vector2> Gunwale => Enumerable.Range(-6, 13).Select(static i => new Vector2(i * 0.35f, Beam(i)))
        .Concat(Enumerable.Range(-5, 11).Reverse().Select(static i => new Vector2(i * 0.35f, -Beam(i))));

    /// <summary>
    /// Half the width at step i, each step being 0.35 long. The middle gives 2.5 - 1 = 1.5, a
    /// little more than the hull's 1.4, so the edge stands out. At the ends the formula would still
    /// give about 0.21, hence the 0 that closes them to a point.
    /// </summary>
    static float Beam(int i) => i is 6 or -6 ? 0 : 2.5f * MathF.Sqrt(1 - MathF.Pow(i * 0.35f / 2.4f, 2)) - 1f;

    /// <summary>Along the keel.</summary>
    static readonly Vector3[] Ribs = [.. Enumerable.Range(-3, 7).Select(static i => i / 3f)
        .Select(static t => new Vector3(1.98f * t, 1.16f * MathF.Sqrt(MathF.Max(0, 1 - t * t * 0.97f)), 0))];

    static IEnumerable<Shape> Turned()
    {
        foreach (var shape in Boat(Hull, Stripe, Keel))
            yield return shape.Moved(0, Rim, -0.1f);
        yield return Block(1.9f, Rim + 0.5f, -0.1f, 0.42f, 0.74f, 0.1f, 0.05f).In(Keel);
    }

    /// <summary>The eyes with which it found its way, and the oars that nobody has needed since.</summary>
    static IEnumerable<Shape> Fittings()
    {
        foreach (var x in (float[])[-1.28f, -0.86f])
        {
            // The hull grows narrower towards its end: at this height its side lies at about 1.02
            // for the nearer eye and 0.76 for the farther one. The two depths let both eyes stand
            // out slightly, and a new x needs a depth of its own.
            var at = new Vector3(x, Rim + 0.36f, x < -1 ? 0.68f : 0.9f);
            yield return Ball(at, 0.15f).In(Color.White).Paint(Ball(at + new Vector3(0.02f, -0.01f, 0.14f), 0.08f), Palette.Ink, 0.01f);
        }
        // The number moves the second oar back by 0.34 and also tips its upper end sideways, by
        // 0.34 * 0.4 = 0.14, so the two don't stand parallel.
        foreach (var lean in (float[])[0, 0.34f])
            yield return Limb(new(1.5f, 0.1f, 0.95f - lean), new(1.36f + lean * 0.4f, 1.5f, 0.82f - lean), 0.035f)
                .Join(Egg(1.5f, 0.28f, 0.95f - lean, 0.12f, 0.28f, 0.04f), 0.03f).In(Palette.Wood);
    }

    /// <summary>What it sells can be read by fish, too.</summary>
    static IEnumerable<Shape> Sign(Vector3 middle)
    {
        yield return Block(middle, new(0.72f, 0.46f, 0.1f), 0.08f).In(Palette.Cream);
        // The fish's middle is 0.06 in front of the board's, whose face is at 0.05, so about half
        // of it shows. The tail's tip points into the body and is joined to it before the colour
        // is given, which makes them one shape.
        yield return Egg(middle + new Vector3(-0.02f, 0.02f, 0.06f), new(0.17f, 0.09f, 0.04f))
            .Join(
                Slab(0, 0.04f, 0.015f, new(0, 0), new(0.13f, 0.09f), new(0.13f, -0.09f)).Moved(middle + new Vector3(0.13f, 0.02f, 0.06f)),
                0.03f)
            .In(Palette.Sea)
            .Paint(Ball(middle + new Vector3(-0.12f, 0.05f, 0.1f), 0.025f), Palette.Ink, 0.005f);
    }

    static IEnumerable<Shape> Chimney()
    {
        // Starts inside the hull, whose skin is at about 2.12 here while the pipe begins at 1.98,
        // so the slope leaves no gap at its foot.
        yield return Limb(new(0.85f, Rim + 0.7f, -0.7f), new(0.85f, Rim + 1.45f, -0.7f), 0.11f).In(Palette.Stone);
        yield return Drum(0.85f, Rim + 1.42f, -0.7f, 0.1f, 0.19f, 0.03f).In(Palette.Roof);
    }

    /// <summary>It leans on what was a wall, with a hole through which the stars came in.</summary>
    static IEnumerable<Shape> Wreck()
    {
        // The holes come before Placed and are therefore measured on the upright boat; they tip
        // over along with it. Each shape gets both of them, so that edge and keel can't bridge a
        // hole.
        foreach (var shape in Boat(Color.Lerp(Hull, Palette.Stone, 0.35f), Color.Lerp(Stripe, Palette.Stone, 0.3f), Keel))
            yield return shape.Holed(new(0.5f, 0.55f, 0.95f), 0.4f, Inside).Holed(new(-0.65f, 0.8f, 0.55f), 0.24f, Inside)
                .Placed(new(0, 0.42f, -0.1f), new(-7, 4, -13));
        yield return Block(0, 0.12f, -0.1f, 2.5f, 0.24f, 2f, 0.05f).In(Color.Hex("#C79262"));
        yield return Block(0, 0, 0, 1.5f, 0.07f, 0.2f, 0.03f).In(Wall).Placed(new(0.75f, 0.2f, 1.35f), new(0, 24, 3));
        yield return Block(0, 0, 0, 1.1f, 0.07f, 0.2f, 0.03f).In(Wall).Placed(new(0.3f, 0.1f, 1.6f), new(0, -12, 0));
        yield return Ball(-1.5f, 0.1f, 0.75f, 0.3f).Join(Ball(-1.15f, 0.06f, 1f, 0.22f), 0.1f).In(Moss);
        yield return Ball(1.5f, 0.08f, -0.6f, 0.28f).In(Moss);
    }
}

/// <summary>Above the beach, beside the way to the jetty.</summary>
sealed class BaitHouse()
    : MendedHouse(1021, place: 9, new(-3.9f, -12.7f), new BoatHouse(IsWhole: false), new BoatHouse(), static () => new BaitMaking());

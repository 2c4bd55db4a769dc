/*
 * Shapes a tower that grows through five stages, with the bell that is to hang in it. Now is the
 * only state: Parts() compares it with the stages and adds foot, water, hall and belfry as they
 * are reached, while the bell lies on the ground until the last one. Only then are there places to
 * warm paws and a conductor for the bell. The floors share the heights Floor, Lower and Upper and
 * the axis at z = Middle, and Hook ties the hanging bell, its pivot and its shine together.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Harbour;

/// <summary>
/// A bell as cats wear it, only much too large, has fallen from somewhere. The second island
/// builds a tower for it: a bath for paws, a hall, a belfry, and up with it.
/// </summary>
/// <param name="Now">How far it has risen.</param>
public sealed record BellTower(BellTower.Stage Now = default) : ClayModel, IPlaything
{
    /// <summary>
    /// The order is the order of building, and Parts() relies on it with &gt;= and &lt;. Hollow
    /// must stay first, because a tower made without a stage starts with the default value, which
    /// is 0.
    /// </summary>
    public enum Stage { Hollow, Bath, Hall, Belfry, Bell }

    /// <summary>
    /// Floor, Lower and Upper are the heights where base, hall and belfry end. Middle and Basin are
    /// z values: the axis of the tower and the centre of the bath in front of it.
    /// </summary>
    const float Floor = 0.55f, Lower = 2.35f, Upper = 4.7f, Middle = -0.25f, Basin = 1.15f;

    static readonly Color Rock = Color.Hex("#CDBBB0"),
        Seam = Color.Hex("#A8948F"),
        Red = Color.Hex("#D9553F"),
        Tile = Color.Hex("#4E909A"),
        Wall = Color.Hex("#FFF1DA"),
        Ridge = Color.Hex("#7DBFC2"),
        Gold = Color.Hex("#FFC94A"),
        Dark = Color.Hex("#8A5B42");

    /// <summary>
    /// The bell hangs 0.7 below this point and turns about it.
    /// </summary>
    static readonly Vector3 Hook = new(0, Upper - 0.25f, Middle);

    /// <summary>Around the warm water.</summary>
    IEnumerable<Spot> IPlaything.Spots => Now == Stage.Bell
        ? [new(-0.8f, 0.3f, Basin + 0.1f, WarmPaws, 70), new(0, 0.5f, 0.72f, WarmPaws), new(0.8f, 0.3f, Basin + 0.1f, WarmPaws, -70)]
        : [];

    /// <summary>
    /// Null until the bell hangs, so callers must expect to get none.
    /// </summary>
    DecoConductorRootStateMachine? IPlaything.Conductor => Now == Stage.Bell ? Answers.GreatBell() : null;

    void IPlaything.Complete(DecoPlayable playable) => Living.Shine(playable.Transform, Hook - new Vector3(0, 0.6f, 0), 2.4f);

    /// <summary>
    /// Exactly one bell is yielded at any stage. Hall, for example, gives foot, water, hall, eaves
    /// and fallen_bell.
    /// </summary>
    public override IEnumerable<Part> Parts()
    {
        yield return new("foot", [.. Now == Stage.Hollow ? Hollow() : Base()]) { Triangles = 3000 };
        // The surface is at y = 0.3, level with the rim of the basin, and the radius of 0.66 is
        // that of the hollow cut in Base().
        if (Now >= Stage.Bath)
            yield return new("water", Drum(0, 0.2f, Basin, 0.1f, 0.66f, 0.04f).In(Color.Hex("#C9EDE4"))) { Triangles = 200, Shade = 0.2f };
        // Compared with == and not >=, because the hall takes the place of the parasol.
        if (Now == Stage.Bath)
            yield return new("parasol", [.. Parasol()]) { Triangles = 1600 };
        if (Now >= Stage.Hall)
            yield return new("hall", [.. Storey(Floor, Lower, 1.05f), .. Door()]) { Triangles = 3000 };
        if (Now >= Stage.Hall)
            yield return new("eaves", [.. Eaves(Lower, 1.75f, 0.55f), Ball(0, Lower + 0.66f, Middle, 0.16f).In(Gold)]) { Triangles = 2200 };
        if (Now >= Stage.Belfry)
            yield return new("belfry", [.. Posts(), .. Eaves(Upper, 1.5f, 0.85f), .. Ears()]) { Triangles = 3000 };
        // The bell is made around the origin, then scaled, tilted and set down. In the hollow its
        // radius is 0.54 * 1.25 = 0.675 at a height of 0.42, so it is sunk into the ground; later
        // it is smaller and rests beside the tower.
        if (Now < Stage.Bell)
            yield return new("fallen_bell", [.. Bell(Vector3.Zero).Select(piece => piece.Placed(
                Now == Stage.Hollow ? new(0, 0.42f, 0) : new(-1.95f, 0.5f, 0.1f),
                Now == Stage.Hollow ? new(12, 15, 24) : new(8, 20, 10),
                Now == Stage.Hollow ? 1.25f : 0.95f))]) { Triangles = 1800 };
        else
            yield return new("great_bell", [
                Limb(Hook, Hook - new Vector3(0, 0.2f, 0), 0.05f).In(Red),
                .. Bell(Hook - new Vector3(0, 0.7f, 0)),
            ])
            {
                // Swinging about the hook keeps the upper end of the cord still. The cord ends 0.2
                // below it, just inside the bell, whose top is at 0.16.
                Pivot = Hook, Triangles = 1800,
            };
    }

    /// <summary>Round, with a slot below and a ribbon on top.</summary>
    static IEnumerable<Shape> Bell(Vector3 middle)
    {
        // Slot and hole are only painted on. The block is 2 deep and marks the slot on front and
        // back, while the ball touches the front alone.
        yield return Ball(middle, 0.54f)
            .Join(Ring(middle, 0.53f, 0.06f), 0.03f)
            .In(Gold)
            .Paint(Block(middle - new Vector3(0, 0.36f, 0), new(0.09f, 0.5f, 2f), 0.04f), Palette.Ink, 0.02f)
            .Paint(Ball(middle + new Vector3(0, -0.2f, 0.5f), 0.13f), Palette.Ink, 0.02f);
        yield return Egg(middle + new Vector3(0.2f, 0.56f, 0), new(0.19f, 0.11f, 0.1f)).In(Red);
        yield return Egg(middle + new Vector3(-0.2f, 0.56f, 0), new(0.19f, 0.11f, 0.1f)).In(Red);
        yield return Ball(middle + new Vector3(0, 0.56f, 0), 0.1f).In(Red);
    }

    /// <summary>Where it came down the ground is warm.</summary>
    static IEnumerable<Shape> Hollow()
    {
        yield return Egg(0, -0.02f, 0, 1.3f, 0.14f, 1.2f).In(Color.Hex("#D2B48C"));
        for (var i = 0; i < 9; i++)
        {
            // Nine steps of 0.7 radians come to 6.3, almost a full turn, so the ring closes
            // evenly. The remainders of i vary size and colour without chance.
            var (sin, cos) = MathF.SinCos(i * 0.7f);
            yield return Egg(1.3f * cos, 0.06f, 1.2f * sin, 0.24f + 0.05f * (i % 3), 0.16f + 0.04f * (i % 2), 0.22f)
                .In(i % 2 == 0 ? Rock : Color.Lerp(Rock, Color.White, 0.25f));
        }
        yield return Limb(new(1.05f, 0, 1.1f), new(1.05f, 0.7f, 1.1f), 0.045f).In(Dark);
        yield return Block(1.05f, 0.78f, 1.14f, 0.62f, 0.42f, 0.08f, 0.04f).In(Wall);
        yield return Ball(1.05f, 0.76f, 1.19f, 0.11f).In(Gold);
        yield return Egg(1.05f, 0.89f, 1.19f, 0.11f, 0.04f, 0.03f).In(Red);
    }

    static Shape Stones(Shape shape) => shape.In(Rock).Paint(Bands(Vector3.UnitY, 0.27f, 0.03f, 0.12f), Seam, 0.012f);

    static IEnumerable<Shape> Base()
    {
        // The top lies exactly at Floor and the foot at y = -0.4, so the stones go well into the
        // ground.
        yield return Stones(Block(0, Floor / 2 - 0.2f, Middle, 2.9f, Floor + 0.4f, 2.5f, 0.1f));
        yield return Block(0, Floor, Middle, 2.6f, 0.1f, 2.2f, 0.04f).In(Color.Hex("#C79262"))
            .Paint(Bands(Vector3.UnitX, 0.3f, 0.03f), Dark, 0.01f);
        // The hollow starts at y = 0.05 and goes on past the rim at 0.3, so the basin is open
        // above and keeps its floor.
        yield return Drum(0, -0.2f, Basin, 0.5f, 0.88f, 0.08f).Cut(Drum(0, 0.05f, Basin, 0.5f, 0.66f, 0.04f), 0.03f)
            .In(Color.Lerp(Rock, Color.White, 0.25f));
        // Bamboo brings the water.
        yield return Limb(new(-0.55f, Floor + 0.12f, 0.6f), new(-0.3f, Floor + 0.02f, 1.05f), 0.05f).In(Color.Hex("#9DBB62"));
        // Foot, light and cap of a lantern overlap by 0.02 each, so no slit shows between them.
        foreach (var side in (float[])[-1, 1])
        {
            yield return Drum(side * 1.28f, Floor, 0.78f, 0.42f, 0.09f, 0.03f).In(Rock);
            yield return Block(side * 1.28f, Floor + 0.52f, 0.78f, 0.28f, 0.24f, 0.28f, 0.05f).In(Color.Hex("#FFD98E"));
            yield return Drum(new(side * 1.28f, Floor + 0.62f, 0.78f), 0.16f, 0.26f, 0.06f, 0.03f).In(Tile);
        }
    }

    /// <summary>Until there is a roof.</summary>
    static IEnumerable<Shape> Parasol()
    {
        yield return Limb(new(0.55f, Floor, -0.6f), new(0.55f, Floor + 1.7f, -0.6f), 0.045f).In(Dark);
        // Each panel hangs from its tip at the origin, is tipped outwards and only then turned
        // around the pole. It spreads about 39 degrees for a step of 36, so neighbours overlap.
        // Panels 0 and 5, opposite each other, are the pale ones.
        for (var i = 0; i < 10; i++)
            yield return Slab(0, 0.05f, 0.02f, new(0, 0), new(0.32f, -0.9f), new(0, -0.97f), new(-0.32f, -0.9f))
                .In(i % 5 == 0 ? Wall : Red)
                .Turned(-68, 0, 0)
                .Placed(new(0.55f, Floor + 1.75f, -0.6f), new(0, i * 36f, 0));
        foreach (var (x, color) in ((float, Color)[])[(-0.7f, Palette.Mint), (0, Palette.Sun)])
            yield return Block(x, Floor + 0.1f, -0.25f, 0.5f, 0.12f, 0.5f, 0.06f).In(color);
    }

    /// <summary>
    /// Half is the distance of the posts in x. The walls stay 0.05 behind the middle of the posts,
    /// so the red wood stands out from them.
    /// </summary>
    static IEnumerable<Shape> Storey(float from, float to, float half)
    {
        yield return Block(0, (from + to) / 2, Middle, 2 * half - 0.1f, to - from, 2 * half - 0.3f, 0.05f).In(Wall);
        foreach (var x in (float[])[-half, half])
            foreach (var z in (float[])[-half + 0.1f, half - 0.1f])
                yield return Limb(new(x, from, z + Middle), new(x, to, z + Middle), 0.09f).In(Red);
        yield return Block(0, to - 0.3f, Middle, 2 * half + 0.1f, 0.12f, 2 * half - 0.1f, 0.03f).In(Red);
    }

    /// <summary>
    /// Depths here are fixed numbers that fit a hall with half = 1.05, whose front wall is at z =
    /// 0.65. If Middle or that half changes, door, curtain and lanterns must follow.
    /// </summary>
    static IEnumerable<Shape> Door()
    {
        yield return Block(0, Floor + 0.65f, 0.6f, 0.95f, 1.2f, 0.12f, 0.04f).In(Dark);
        // A curtain with a bell on it.
        foreach (var x in (float[])[-0.3f, 0, 0.3f])
            yield return Block(x, Floor + 0.98f, 0.7f, 0.28f, 0.58f, 0.06f, 0.03f).In(Tile);
        yield return Ball(0, Floor + 0.98f, 0.72f, 0.12f).In(Gold);
        foreach (var x in (float[])[-0.8f, 0.8f])
        {
            yield return Egg(x, Lower - 0.55f, 0.82f, 0.15f, 0.19f, 0.15f).In(Color.Hex("#FF8A5C"));
            yield return Limb(new(x, Lower - 0.38f, 0.82f), new(x, Lower - 0.05f, 0.82f), 0.02f).In(Dark);
        }
    }

    /// <summary>Four slopes, with ridges that turn up at the corners.</summary>
    static IEnumerable<Shape> Eaves(float height, float half, float rise)
    {
        yield return Block(0, height, Middle, 2 * half - 0.12f, 0.14f, 2 * half - 0.12f, 0.06f).In(Dark);
        // Starts as a plain block as high as the roof; the four cuts below leave the slopes.
        var roof = Block(0, height + 0.02f + rise / 2, Middle, 2 * half, rise, 2 * half, 0.05f);
        // The arrow points into the roof, and what lies on its outer side is taken away. The slope
        // starts 0.12 above height at the edge and climbs by rise over half - 0.1, for the lower
        // roof 0.55 over 1.65. The cut is made at the origin, so turning it by quarters goes
        // around the tower's axis.
        for (var side = 0; side < 4; side++)
            roof = roof.Cut(
                Beyond(new(half, 0.12f, 0), new(-rise, 0.1f - half, 0)).Placed(new(0, height, Middle), new(0, 90 * side, 0)),
                0.04f);
        yield return roof.In(Tile);
        // X and z carry the signs of the corner, so scaling them leads inwards with 0.08 and
        // outwards with 1.1 at all four.
        foreach (var (x, z) in ((float, float)[])[(-half, -half), (-half, half), (half, -half), (half, half)])
        {
            yield return Limb(new(x, height + 0.12f, Middle + z), new(0.08f * x, height + rise, Middle + 0.08f * z), 0.09f).In(Ridge);
            yield return Limb(new(x, height + 0.12f, Middle + z), new(1.1f * x, height + 0.3f, Middle + 1.1f * z), 0.09f, 0.06f).In(Ridge);
        }
    }

    static IEnumerable<Shape> Posts()
    {
        // The floor begins at Lower + 0.58, just above the lower roof, which ends at Lower + 0.57.
        // The posts start deeper, inside that roof.
        yield return Block(0, Lower + 0.66f, Middle, 1.75f, 0.16f, 1.6f, 0.05f).In(Color.Hex("#C79262"));
        foreach (var x in (float[])[-0.78f, 0.78f])
            foreach (var z in (float[])[-0.7f, 0.7f])
                yield return Limb(new(x, Lower + 0.5f, z + Middle), new(x, Upper, z + Middle), 0.08f).In(Red);
        foreach (var z in (float[])[-0.7f, 0.7f])
            yield return Limb(new(-0.78f, Lower + 1.02f, z + Middle), new(0.78f, Lower + 1.02f, z + Middle), 0.04f).In(Red);
    }

    static IEnumerable<Shape> Ears()
    {
        yield return Egg(0.42f, Upper + 0.98f, Middle, 0.17f, 0.3f, 0.12f).In(Tile).Twice();
        // This z is Middle + 0.09 written out, which brings the pink slightly in front of the ear.
        // It has to follow if Middle changes.
        yield return Egg(0.42f, Upper + 0.96f, -0.16f, 0.1f, 0.19f, 0.06f).In(Color.Hex("#F6B8A4")).Twice();
        yield return Ball(0, Upper + 1.06f, Middle, 0.15f).In(Gold);
    }
}

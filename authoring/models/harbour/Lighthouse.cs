/*
 * Builds a clay lighthouse that grows through five stages, with Now deciding how much of it
 * stands. Parts works from the ground up: it yields the pieces of each stage reached and stops
 * early where the tower is unfinished, taking the shapes from one builder for each piece. Those
 * builders share the height constants, so that base, shaft and lamp room meet without gaps. At the
 * last stage the lighthouse also offers places to sit, and Complete lets shine and beams start
 * from the lamp's position.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Harbour;

/// <summary>
/// The great lighthouse of the first island: a foot of bricks, a striped
/// tower, a lamp room with ears, and at last its light.
/// </summary>
/// <param name="Now">How far it has risen.</param>
public sealed record Lighthouse(Lighthouse.Stage Now = default) : ClayModel, IPlaything
{
    /// <summary>
    /// The order is a rule, since Parts asks whether Now is below Tower. Remains has the value 0
    /// and is therefore what a Lighthouse made without arguments shows.
    /// </summary>
    public enum Stage { Remains, Foot, Tower, Room, Light }

    /// <summary>
    /// Heights above the ground: the terrace ends at 0.5, the brick wall at 1.5, the shaft at 4.5,
    /// and the roof is placed from 5.5. Most pieces are reckoned from these, but the shaft's
    /// windows have heights of their own and don't follow when Wall or Top moves.
    /// </summary>
    const float Terrace = 0.5f, Wall = 1.5f, Top = 4.5f, Eaves = 5.5f;

    static readonly Color Brick = Color.Hex("#E39A78"),
        Joint = Color.Hex("#F4C7A6"),
        Stripe = Color.Hex("#F2785C"),
        Plank = Color.Hex("#CFA06E"),
        Rope = Color.Hex("#E3C9A0"),
        Iron = Color.Hex("#4E9FA8");

    /// <summary>
    /// Lies at a height of 5.05, almost the middle of the globe, which begins at 4.7 and is 0.72
    /// high (4.7 + 0.36 = 5.06). Moving the globe in Parts means moving this too, or the light
    /// leaves its glass.
    /// </summary>
    static readonly Vector3 Lamp = new(0, Top + 0.55f, 0);

    /// <summary>On the rim of the terrace, with the legs over it.</summary>
    IEnumerable<Spot> IPlaything.Spots
        => Now == Stage.Light
            ?
            [
                new(-1.05f, Terrace, 0.75f, WatchShips, -40),
                new(1.05f, Terrace, 0.75f, WatchShips, 40),
                new(1.25f, Terrace, -0.3f, WatchShips, 95),
            ]
            : [];

    void IPlaything.Complete(DecoPlayable playable)
    {
        Living.Shine(playable.Transform, Lamp, 3.2f);
        Living.Beams(playable.Transform, Lamp, 7f);
    }

    /// <summary>
    /// Remains yields the ruin alone, and Foot the base with the first courses and a flag. Tower
    /// yields base, shaft, scaffold and seat. Room and Light both go through to the end and differ
    /// in the globe's colour and shade and in what LampRoom adds.
    /// </summary>
    public override IEnumerable<Part> Parts()
    {
        yield return new("foot", [.. Now == Stage.Remains ? Remains() : Base()]) { Triangles = 3000 };
        if (Now == Stage.Foot)
        {
            yield return new("courses", [.. Courses()]) { Triangles = 1800 };
            yield return Flag(new(0, Wall + 0.1f, 0), 1.15f);
        }
        // Ends the model for Remains and Foot; what follows can count on the base being there.
        if (Now < Stage.Tower)
            yield break;
        yield return new("tower", [.. Shaft()]) { Triangles = 2600 };
        if (Now == Stage.Tower)
        {
            yield return new("scaffold", [.. Scaffold()]) { Triangles = 2200 };
            // A rope with a tub below it. The pivot is the rope's upper end, at x = 0.98 just
            // under the scaffold's beam, so that a turn of this part swings the tub from there.
            yield return new(
                "seat", Limb(new(0.98f, Top + 1f, 0.2f), new(0.98f, Top + 0.1f, 0.2f), 0.02f).In(Rope),
                Drum(new(0.98f, Top - 0.28f, 0.2f), 0.34f, 0.17f, 0.23f, 0.03f).In(Palette.Wood))
                {
                    Pivot = new(0.98f, Top + 1f, 0.2f), Triangles = 300,
                };
            yield break;
        }
        yield return new("room", [.. LampRoom()]) { Triangles = 3000 };
        yield return new(
            "globe",
            Drum(new(0, Top + 0.2f, 0), 0.72f, 0.4f, 0.4f, 0.1f).In(Now == Stage.Light ? Color.Hex("#FFE38A") : Color.Hex("#BFE3E6")))
            {
                Pivot = Lamp, Triangles = 300, Shade = Now == Stage.Light ? 0.05f : 0.5f,
            };
        // The pole's foot at Eaves + 0.3 is hidden in the yellow ball on the roof, which reaches
        // up to Eaves + 0.37.
        yield return Flag(new(0, Eaves + 0.3f, 0), 0.7f);
    }

    /// <summary>
    /// The cloth's corners are drawn around the pole's foot, while its depth is given to Slab at
    /// once as foot.Z. That is why Moved gets 0 for z: with foot.Z there it would be counted twice.
    /// For a height of 1.15 the cloth runs down the pole from 1.15 to 0.73, with its tip at 0.95.
    /// </summary>
    static Part Flag(Vector3 foot, float height) => new("flag",
        Limb(foot, foot + new Vector3(0, height, 0), 0.035f).In(Palette.Cream),
        Slab(foot.Z, 0.05f, 0.02f, new(0, height), new(0.62f, height - 0.2f), new(0, height - 0.42f)).Moved(foot.X, foot.Y, 0)
            .In(Palette.Sun))
        {
            Pivot = foot, Triangles = 160,
        };

    /// <summary>Once there was one here. Somebody has put up a sign, so that nobody forgets it.</summary>
    static IEnumerable<Shape> Remains()
    {
        // A low ring: the inner drum begins at the ground and takes out the middle, which leaves a
        // wall from radius 1.08 to 1.45. The turned block then breaks a gap into its front right.
        yield return Drum(0, -0.3f, 0, 0.62f, 1.45f, 0.08f)
            .Cut(Drum(0, 0, 0, 1f, 1.08f, 0.05f), 0.04f)
            .Cut(Block(0.85f, 0.45f, 0.9f, 1.3f, 0.7f, 1.1f, 0.1f).Turned(0, 20, 0), 0.05f)
            .In(Brick);
        // The higher wall is hollowed from below its foot to above its top, so it has no floor.
        // Beyond takes away what lies in front of a slanting plane, and a piece at the back is
        // left standing.
        yield return Drum(0, 0, 0, 0.75f, 1.38f, 0.08f)
            .Cut(Drum(0, -0.2f, 0, 2f, 1.12f, 0.05f), 0.04f)
            .Cut(Beyond(new(0, 0, -0.35f), new(0.25f, 0, -1)), 0.05f)
            .In(Brick);
        yield return Egg(0, 0, 0, 1.1f, 0.12f, 1.1f).In(Palette.Grass);
        // Each brick is made at the origin and then turned and put in its place by Placed. Its
        // middle is at 0.08 but half its height is 0.1, so it sinks a little into the ground.
        foreach (var (x, z, turn) in ((float, float, float)[])[(1.25f, 1.2f, 25), (0.75f, 1.45f, -15), (1.55f, 0.75f, 60)])
            yield return Block(0, 0, 0, 0.42f, 0.2f, 0.24f, 0.05f).In(Brick).Placed(new(x, 0.08f, z), new(0, turn, 0));
        foreach (var (x, z) in ((float, float)[])[(-0.5f, 0.35f), (0.35f, -0.4f), (-0.15f, -0.1f)])
        {
            yield return Limb(new(x, 0.05f, z), new(x, 0.42f, z), 0.025f).In(Palette.Leaf);
            yield return Egg(x, 0.48f, z, 0.09f, 0.1f, 0.09f).In(Palette.Sun);
        }
        // A picture of what was here.
        yield return Limb(new(0.3f, 0, 0.55f), new(0.3f, 0.75f, 0.55f), 0.05f).In(Palette.Wood);
        // The board's front lies at 0.58 + 0.045 = 0.625; the picture is set at 0.65 so that it
        // isn't swallowed by the board.
        yield return Block(0.3f, 0.98f, 0.58f, 0.86f, 0.68f, 0.09f, 0.05f).In(Palette.Cream);
        yield return Slab(0.65f, 0.05f, 0.015f, new(0.16f, 0.74f), new(0.44f, 0.74f), new(0.38f, 1.08f), new(0.22f, 1.08f))
            .In(Color.White).Paint(Bands(Vector3.UnitY, 0.2f, 0.09f, 0.84f), Stripe, 0.01f);
        yield return Slab(0.65f, 0.05f, 0.015f, new(0.16f, 1.1f), new(0.44f, 1.1f), new(0.3f, 1.25f)).In(Stripe);
        yield return Ball(0.58f, 1.14f, 0.64f, 0.05f).In(Palette.Sun);
    }

    /// <summary>Some bricks stand out a little.</summary>
    static IEnumerable<Shape> Bricks(int seed, int count, float from, float to, float radius)
    {
        // A fixed seed gives the same bricks whenever the shapes are listed again. Each brick
        // draws height, colour and angle in this order, so one more draw would change those after
        // it. The angle stays in the first half of the brick's own share of the circle: with 11
        // bricks a share is 32.7 degrees, and two neighbours' middles keep at least 16.4 apart.
        var chance = new Random(seed);
        for (var i = 0; i < count; i++)
            yield return Block(0, from + chance.NextSingle() * (to - from), radius, 0.34f, 0.15f, 0.07f, 0.03f)
                .In(Color.Lerp(Brick, Joint, 0.35f + 0.6f * chance.NextSingle()))
                .Turned(0, 360f * (i + 0.5f * chance.NextSingle()) / count, 0);
    }

    static IEnumerable<Shape> Base()
    {
        // Begins 0.4 below the ground and is higher by the same amount, so its top still comes out
        // at Terrace.
        yield return Drum(0, -0.4f, 0, Terrace + 0.4f, 1.6f, 0.07f).In(Brick);
        yield return Drum(0, Terrace - 0.07f, 0, 0.09f, 1.63f, 0.04f).In(Palette.Cream);
        yield return Drum(new(0, Terrace, 0), Wall - Terrace, 1.18f, 1.1f, 0.06f).In(Brick);
        yield return Drum(0, Wall - 0.06f, 0, 0.16f, 1.2f, 0.06f).In(Palette.Cream);
        foreach (var brick in Bricks(3, 11, 0.12f, Terrace - 0.15f, 1.57f).Concat(Bricks(5, 9, Terrace + 0.2f, Wall - 0.2f, 1.12f)))
            yield return brick;
        // Both steps start at the tower's axis, with their middle at half their reach, so their
        // backs vanish in the terrace. Only the ends beyond its radius of 1.6 show, at 2.05 and
        // 1.82.
        foreach (var (height, reach) in ((float, float)[])[(0.18f, 2.05f), (0.35f, 1.82f)])
            yield return Block(0, height / 2, reach / 2, 1f, height, reach, 0.05f).In(Palette.Stone);
        foreach (var shape in Carpentry.Doorway(new(0, Terrace, 1.12f), 0.56f, 0.86f))
            yield return shape;
        yield return Block(0, Terrace + 0.42f, 1.2f, 0.5f, 0.72f, 0.1f, 0.04f).In(Iron);
        yield return Ball(0.15f, Terrace + 0.4f, 1.27f, 0.045f).In(Palette.Sun);
        // The window is built facing the front and then turned around the tower's axis, which
        // keeps it on the round wall at either side.
        foreach (var turn in (float[])[-62, 62])
            foreach (var shape in Carpentry.Window(new(0, Terrace + 0.55f, 1.1f), 0.3f, 0.34f, Palette.Berry))
                yield return shape.Turned(0, turn, 0);
    }

    /// <summary>Up there somebody has begun already.</summary>
    static IEnumerable<Shape> Courses()
    {
        // Twelve bricks would close the ring at 30 degrees each; with 11 of them, from 15 to 315,
        // a gap stays open at 345.
        for (var i = 0; i < 11; i++)
            yield return Block(0, Wall + 0.2f, 0.88f, 0.44f, 0.22f, 0.24f, 0.05f).In(i % 2 == 0 ? Color.White : Palette.Cream)
                .Turned(0, 30 * i + 15, 0);
        // Five bricks from 120 to 240 degrees. They sit half a brick off the course below, and
        // 0.22 higher, which is just one brick's height.
        for (var i = 0; i < 5; i++)
            yield return Block(0, Wall + 0.42f, 0.88f, 0.44f, 0.22f, 0.24f, 0.05f)
                .In(i % 2 == 0 ? Stripe : Color.Lerp(Stripe, Color.White, 0.2f)).Turned(0, 30 * i + 120, 0);
        yield return Drum(0, Wall + 0.06f, 0, 0.06f, 0.8f, 0.02f).In(Plank);
    }

    static IEnumerable<Shape> Shaft()
    {
        yield return Drum(new(0, Wall, 0), Top - Wall, 0.98f, 0.66f, 0.05f).In(Color.White)
            .Paint(Bands(Vector3.UnitY, 1.2f, 0.6f, Wall + 0.9f), Stripe, 0.02f);
        // The wall narrows from 0.98 to 0.66 over a height of 3, about 0.106 for each unit, and
        // the window's depth follows it. At 2.35 that gives 0.99 - 0.85 * 0.106 = 0.90, a hair
        // outside the wall's 0.89. Other radii or heights for the shaft need another factor here.
        foreach (var (height, turn) in ((float, float)[])[(2.35f, -12), (3.55f, 16), (2.95f, 175)])
            foreach (var shape in Carpentry.Window(new(0, height, 0.99f - (height - Wall) * 0.106f), 0.24f, 0.32f))
                yield return shape.Turned(0, turn, 0);
    }

    /// <summary>Up there somebody is never done with looking around.</summary>
    static IEnumerable<Shape> Scaffold()
    {
        yield return Drum(0, Top - 0.08f, 0, 0.14f, 1.02f, 0.03f).In(Plank).Paint(Bands(Vector3.UnitX, 0.28f, 0.03f), Palette.Wood, 0.01f);
        for (var i = 0; i < 4; i++)
        {
            // The half step puts the four posts at 45, 135, 225 and 315 degrees. Their distance of
            // 0.86 is also the rope ring's radius, so the rope runs through them.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 4);
            yield return Limb(new(0.86f * cos, Top - 0.9f, 0.86f * sin), new(0.86f * cos, Top + 0.62f, 0.86f * sin), 0.05f).In(Plank);
        }
        yield return Ring(new(0, Top + 0.42f, 0), 0.86f, 0.035f).In(Rope);
        yield return Limb(new(-0.2f, Top, 0.1f), new(-0.2f, Top + 1.1f, 0.1f), 0.06f).In(Palette.Wood);
        yield return Limb(new(-0.4f, Top + 1.06f, 0.08f), new(1.05f, Top + 1.06f, 0.2f), 0.05f).In(Palette.Wood);
        yield return Block(-0.42f, Top + 0.12f, 0.42f, 0.4f, 0.26f, 0.26f, 0.04f).In(Brick);
    }

    /// <summary>
    /// Not static like the other builders of shapes, because it reads Now for the garland at its
    /// end.
    /// </summary>
    IEnumerable<Shape> LampRoom()
    {
        yield return Drum(new(0, Top - 0.16f, 0), 0.2f, 0.72f, 1f, 0.05f).In(Iron);
        yield return Ring(new(0, Top + 0.42f, 0), 0.92f, 0.035f).In(Palette.Cream);
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            yield return Limb(new(0.92f * cos, Top, 0.92f * sin), new(0.92f * cos, Top + 0.42f, 0.92f * sin), 0.028f).In(Palette.Cream);
        }
        // Six bars at radius 0.5 stand clear of the globe's 0.4. They end at Eaves - 0.3, inside
        // the roof, which begins at Eaves - 0.42.
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 6);
            yield return Limb(new(0.5f * cos, Top, 0.5f * sin), new(0.5f * cos, Eaves - 0.3f, 0.5f * sin), 0.04f).In(Iron);
        }
        yield return Drum(new(0, Eaves - 0.42f, 0), 0.62f, 0.78f, 0.16f, 0.06f).In(Stripe);
        yield return Egg(0.42f, Eaves - 0.02f, 0, 0.14f, 0.27f, 0.1f).In(Stripe).Twice();
        // The inner ear is smaller but set 0.07 forward, so its front at 0.12 comes out of the
        // outer ear's 0.1.
        yield return Egg(0.42f, Eaves - 0.04f, 0.07f, 0.08f, 0.17f, 0.05f).In(Color.Hex("#FFC3B0")).Twice();
        yield return Ball(0, Eaves + 0.24f, 0, 0.13f).In(Palette.Sun);
        if (Now != Stage.Light)
            yield break;
        // The day on which it was lit is remembered.
        for (var i = 0; i < 12; i++)
        {
            // Twelve lights, 30 degrees apart, hang just outside the railing and below its top.
            // The remainder by 3 deals out the colours in turn, four lights to each, and the ring
            // closes without two alike side by side.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            yield return Egg(0.97f * cos, Top + 0.26f, 0.97f * sin, 0.07f, 0.1f, 0.07f)
                .In(i % 3 == 0 ? Palette.Sun : i % 3 == 1 ? Palette.Berry : Palette.Mint);
        }
    }
}

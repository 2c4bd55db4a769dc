/*
 * Builds the rides and trimmings of a funfair and brings some of them to life. What picks the
 * kind: Parts draws it, Spots says who does what where, and Conductor and Complete give the train
 * its two animations and its smoke. These are tied together by part names: riders name "cup" or
 * "train", and the animation and the smoke look for "train" again, so a part can't be renamed in
 * one place alone. The wheel and the balloons are drawn around their own origin, since Loose.Piece
 * gets their position separately.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Engine.Animation;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>For everybody who has worked hard, and for those who have watched them.</summary>
public sealed record Funfair(Funfair.Thing What = default) : ClayModel, IPlaything
{
    public enum Thing { Wheel, Carousel, Train, Balloons, Gate, Pennants, Path }

    /// <summary>
    /// Used for drawing the fish and for seating their riders, so that both always come to the same
    /// number.
    /// </summary>
    const int Mounts = 4;

    static readonly Color Candy = Color.Hex("#FF8FAB"), Vanilla = Color.Hex("#FFF3D6"), Lemon = Color.Hex("#FFE08A");

    /// <summary>
    /// Its length is also the number of cabins on the wheel. The balloons take one colour each by
    /// index, so with fewer than eight colours they would run past the end; the pennants need the
    /// first four.
    /// </summary>
    static readonly Color[] Wool = [Palette.Berry, Palette.Sun, Palette.Teal, Candy, Palette.Plum, Palette.Roof, Palette.Sea, Palette.Leaf];

    /// <summary>
    /// The train is split into two parts so that it can move while its rails stay where they are.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Wheel => Wheel(),
        Thing.Carousel => Carousel(),
        Thing.Train => [new("rails", [.. Rails()]) { Triangles = 500 }, new("train", [.. Train()]) { Triangles = 2900 }],
        Thing.Balloons => Balloons(),
        Thing.Gate => Gate(),
        Thing.Pennants => Joining.Fence([
            Drum(0, 0, 0, 0.62f, 0.045f, 0.02f).In(Vanilla).Paint(Bands(new(0.5f, 1, 0), 0.16f, 0.07f), Candy, 0.01f),
            Ball(0, 0.66f, 0, 0.08f).In(Palette.Sun),
        ], [.. Pennants()]),
        _ => Joining.Path(
            [Wedges(Drum(0, 0, 0, 0.05f, 0.4f, 0.02f).In(Vanilla), 4, Candy), Ball(0, 0.02f, 0, 0.09f).In(Palette.Sun)],
            Egg(0.5f, 0.01f, 0, 0.07f, 0.035f, 0.07f).In(Palette.Mint)),
    };

    /// <summary>Every other slice of something round.</summary>
    static Shape Wedges(Shape cake, int slices, Color color)
    {
        // Half the angle of one painted slice. With 4 slices it is 22.5 degrees: each is 45 wide
        // and they begin every 90, so painted and bare ones are equally wide.
        var half = MathF.PI / slices / 2f;
        // Each round paints over the result of the last. The wedge is a triangle with its tip on
        // the y axis, laid flat and turned into place; a length of 3 and a depth of 6 reach well
        // past any cake used here. The cake has to be centred on that axis. With no slices it
        // comes back unpainted.
        for (var i = 0; i < slices; i++)
            cake = cake.Paint(
                Slab(
                    0, 6f, 0, Vector2.Zero, new(3f * MathF.Sin(half), 3f * MathF.Cos(half)),
                    new(-3f * MathF.Sin(half), 3f * MathF.Cos(half)))
                    .Turned(90, 0, 0).Turned(0, i * 360f / slices, 0),
                color, 0.01f);
        return cake;
    }

    /// <summary>Its cabins are balls of wool: whoever gets in has to be woven in.</summary>
    static IEnumerable<Part> Wheel()
    {
        var hub = new Vector3(0, 1.52f, 0);
        // Being a constant, it can be used by the static function below, which captures no
        // variables. The lowest cabin ends at 1.52 - 1.08 - 0.235 = 0.205, clear of the base,
        // which is 0.1 high.
        const float radius = 1.08f;
        yield return new("stand",
            Block(0, 0.05f, 0, 2.2f, 0.1f, 0.96f, 0.04f).In(Vanilla).Paint(Bands(Vector3.UnitX, 0.36f, 0.16f), Candy, 0.01f),
            Limb(new(0.74f, 0.06f, 0.42f), hub + new Vector3(0, 0, 0.3f), 0.065f, 0.05f).In(Palette.Teal).Twice(),
            Limb(new(0.74f, 0.06f, -0.42f), hub - new Vector3(0, 0, 0.3f), 0.065f, 0.05f).In(Palette.Teal).Twice(),
            Limb(hub + new Vector3(0, 0, 0.32f), hub - new Vector3(0, 0, 0.32f), 0.07f).In(Palette.Sun),
            Slab(0, 0.08f, 0.03f, Outlines.Cat(0.42f)).Moved(hub + new Vector3(0, 0, 0.4f)).In(Palette.Sun),
            Ball(hub + new Vector3(0.08f, 0.01f, 0.44f), 0.026f).In(Palette.Ink).Twice()) { Triangles = 1500 };
        // The hub is where the piece is placed, so everything in Turning is measured from the hub
        // and not from the ground.
        yield return Loose.Piece("ferris", hub, 3600, [.. Turning()]);

        static IEnumerable<Shape> Turning()
        {
            // A ring lies flat by itself; the 90 degrees around x stand it up. The two rims run
            // between the legs, which meet the axle at 0.3 to either side.
            foreach (var z in (float[])[-0.2f, 0.2f])
                yield return Ring(Vector3.Zero, radius, 0.036f).Placed(new(0, 0, z), new(90, 0, 0)).In(Palette.Cream);
            for (var i = 0; i < Wool.Length; i++)
            {
                // Sine for x and cosine for y put the first cabin at the very top, and number 2 of
                // 8 a quarter turn further, at x 1.08.
                var place = radius * new Vector3(MathF.Sin(i * MathF.Tau / Wool.Length), MathF.Cos(i * MathF.Tau / Wool.Length), 0);
                yield return Limb(Vector3.Zero, place, 0.028f).In(Lemon);
                yield return Ball(place, 0.235f).In(Wool[i]);
                foreach (var turn in (Vector3[])[new(20, 0, 30), new(80, 0, 10), new(60, 90, 0)])
                    yield return Ring(Vector3.Zero, 0.232f, 0.02f).Placed(place, turn).In(Color.Lerp(Wool[i], Color.White, 0.4f));
            }
        }
    }

    /// <summary>They swim round and round, and never find the sea.</summary>
    static IEnumerable<Part> Carousel()
    {
        // Roof and base form a part of their own, apart from the platform with the fish, because
        // the riders are bound to that one by its name, "cup".
        yield return new("tent",
            Drum(Vector3.Zero, 0.1f, 1.3f, 1.26f, 0.03f).In(Palette.Teal),
            Wedges(Drum(new(0, 2.02f, 0), 0.5f, 1.3f, 0.08f, 0.03f).In(Vanilla), 8, Palette.Roof),
            Drum(0, 1.96f, 0, 0.1f, 1.27f, 0.03f).In(Palette.Sun),
            Ball(0, 2.56f, 0, 0.11f).In(Palette.Sun),
            Egg(0.07f, 2.66f, 0, 0.04f, 0.08f, 0.03f).In(Palette.Sun).Twice()) { Triangles = 2000 };
        yield return new("cup", [.. Turning()]) { Triangles = 3800 };

        static IEnumerable<Shape> Turning()
        {
            yield return Drum(Vector3.Zero, 0.16f, 1.18f, 1.16f, 0.02f).In(Vanilla);
            yield return Drum(new(0, 0.1f, 0), 1.9f, 0.24f, 0.2f, 0.03f).In(Candy).Paint(Bands(Vector3.UnitY, 0.4f, 0.12f), Vanilla, 0.01f);
            // Every second colour is taken, 0, 2, 4 and 6, and the remainder keeps the index valid
            // if there are more mounts. Odd fish are 0.06 higher. First each one is pushed out to
            // 0.82, then turned around the middle; the other way round they would all stand in one
            // place.
            for (var i = 0; i < Mounts; i++)
                foreach (var piece in Fish(Wool[i * 2 % Wool.Length]))
                    yield return piece.Moved(0, i % 2 * 0.06f, 0.82f).Turned(0, i * 360f / Mounts, 0);
        }

        static IEnumerable<Shape> Fish(Color scales)
        {
            yield return Limb(new(0.18f, 0.14f, 0), new(0.18f, 1.92f, 0), 0.024f).In(Palette.Sun);
            // Painted before it is moved to the rim, so the border at 0.42 is measured on the fish
            // itself and rises with it.
            yield return Slab(0, 0.24f, 0.1f, Outlines.Fish(0.86f))
                .Moved(0, 0.48f, 0)
                .In(scales)
                .Paint(Beyond(new(0, 0.42f, 0), Vector3.UnitY), Vanilla, 0.05f);
            yield return Egg(-0.04f, 0.66f, 0, 0.17f, 0.045f, 0.13f).In(Palette.Cream);
            foreach (var side in (float[])[-1, 1])
            {
                yield return Ball(0.28f, 0.53f, side * 0.11f, 0.045f).In(Color.White);
                yield return Ball(0.29f, 0.53f, side * 0.145f, 0.025f).In(Palette.Ink);
            }
        }
    }

    static IEnumerable<Shape> Rails()
    {
        foreach (var z in (float[])[-0.3f, 0.3f])
            yield return Block(0, 0.03f, z, 2.8f, 0.05f, 0.07f, 0.015f).In(Palette.Stone);
        // Seven sleepers from -1.2 to 1.2, which stay within the rails, as those end at 1.4.
        for (var i = 0; i < 7; i++)
            yield return Block(-1.2f + i * 0.4f, 0.015f, 0, 0.14f, 0.04f, 0.86f, 0.015f).In(Palette.Wood);
    }

    /// <summary>It leaves on time, every day, and arrives where it stands.</summary>
    static IEnumerable<Shape> Train()
    {
        // The engine looks ahead, whatever comes.
        yield return Block(0.66f, 0.26f, 0, 1.3f, 0.12f, 0.62f, 0.04f).In(Palette.Roof);
        // The drum grows upwards from the origin; turned by -90 degrees it points forward and
        // reaches from 0.4 to 1.26, where the face closes it. The bands come after that and so run
        // along x.
        yield return Drum(Vector3.Zero, 0.86f, 0.28f, 0.28f, 0.06f)
            .Placed(new(0.4f, 0.58f, 0), new(0, 0, -90))
            .In(Palette.Teal)
            .Paint(Bands(Vector3.UnitX, 0.42f, 0.06f, 0.1f), Palette.Sun, 0.01f);
        yield return Egg(1.27f, 0.58f, 0, 0.07f, 0.25f, 0.25f).In(Vanilla);
        yield return Egg(1.2f, 0.87f, 0.17f, 0.05f, 0.12f, 0.08f).Join(Egg(1.2f, 0.87f, -0.17f, 0.05f, 0.12f, 0.08f), 0.001f)
            .In(Palette.Teal);
        foreach (var z in (float[])[-0.09f, 0.09f])
            yield return Ball(1.33f, 0.62f, z, 0.032f).In(Palette.Ink);
        yield return Ball(1.345f, 0.54f, 0, 0.03f).In(Candy);
        yield return Drum(new(0.95f, 0.78f, 0), 0.36f, 0.08f, 0.13f, 0.03f).In(Palette.Sun);
        yield return Egg(0.92f, 1.28f, 0, 0.16f, 0.12f, 0.14f).Join(Egg(0.74f, 1.42f, 0, 0.12f, 0.09f, 0.1f), 0.06f).In(Color.White);
        // Hollowed from 0.36 upwards, which leaves a floor for the driver, whose spot is at 0.4.
        yield return Block(0.2f, 0.44f, 0, 0.56f, 0.34f, 0.66f, 0.05f)
            .Cut(Block(0.2f, 0.54f, 0, 0.44f, 0.36f, 0.52f, 0.04f), 0.02f).In(Palette.Roof);
        foreach (var x in (float[])[-0.04f, 0.44f])
            foreach (var z in (float[])[-0.29f, 0.29f])
                yield return Limb(new(x, 0.5f, z), new(x, 1.42f, z), 0.025f).In(Vanilla);
        yield return Block(0.2f, 1.44f, 0, 0.76f, 0.08f, 0.84f, 0.035f).In(Palette.Sun);
        // And one seat for whoever comes along.
        yield return Block(-0.74f, 0.38f, 0, 0.94f, 0.36f, 0.66f, 0.06f)
            .Cut(Block(-0.74f, 0.5f, 0, 0.8f, 0.34f, 0.52f, 0.05f), 0.02f)
            .In(Palette.Sun)
            .Paint(Bands(Vector3.UnitY, 5f, 0.08f, 0.34f), Vanilla, 0.01f);
        // Reaches a little into both the engine and the wagon, so that no gap opens between them.
        yield return Limb(new(-0.3f, 0.26f, 0), new(0.04f, 0.26f, 0), 0.035f).In(Palette.Ink);
        // The drum is centred on its origin first, from -0.04 to 0.04, so that turning it leaves
        // it in place. The hub is painted last, in final coordinates, and 0.38 is the outer face:
        // 0.34 + 0.04.
        foreach (var x in (float[])[-1.02f, -0.46f, 0.2f, 0.62f, 1.02f])
            foreach (var side in (float[])[-1, 1])
                yield return Drum(new(0, -0.04f, 0), 0.08f, 0.16f, 0.16f, 0.02f)
                    .Turned(90, 0, 0)
                    .Moved(x, 0.2f, side * 0.34f)
                    .In(Palette.Ink)
                    .Paint(Ball(x, 0.2f, side * 0.38f, 0.075f), Lemon, 0.01f);
    }

    /// <summary>A good handful. Who holds it should have eaten well.</summary>
    static IEnumerable<Part> Balloons()
    {
        yield return new("stand",
            Drum(Vector3.Zero, 0.34f, 0.24f, 0.3f, 0.03f).In(Palette.Roof).Paint(Bands(Vector3.UnitY, 5f, 0.09f, 0.2f), Vanilla, 0.01f),
            Drum(0, 0.28f, 0, 0.07f, 0.33f, 0.03f).In(Vanilla),
            Slab(0, 0.06f, 0.02f, Outlines.Heart(0.1f)).Moved(0, 0.18f, 0.28f).In(Palette.Berry),
            Limb(new(0, 0.2f, 0), new(0, 0.72f, 0), 0.05f).In(Palette.Sun)) { Triangles = 800 };
        // Placed at the upper end of the pole. The strings all start at zero, so the whole bunch
        // hangs on this one point.
        yield return Loose.Piece("flag", new(0, 0.72f, 0), 3000, [.. Bunch()]);

        static IEnumerable<Shape> Bunch()
        {
            (float X, float Y, float Z)[] places =
            [
                (0, 1.24f, 0), (0.34f, 1.02f, 0.06f), (-0.34f, 1.04f, 0.02f), (0.12f, 0.84f, 0.3f), (-0.2f, 0.7f, 0.26f),
                (0.1f, 0.92f, -0.32f), (0.42f, 0.62f, -0.1f), (-0.44f, 0.66f, -0.12f),
            ];
            // The string stops 0.2 below the middle of a balloon that is 0.22 high to each side,
            // and so ends just inside it. Each place needs a colour in Wool: a ninth would fail.
            foreach (var (i, (x, y, z)) in places.Index())
            {
                yield return Limb(Vector3.Zero, new(x, y - 0.2f, z), 0.012f).In(Palette.Cream);
                yield return Egg(x, y, z, 0.2f, 0.22f, 0.19f)
                    .Join(Egg(x + 0.12f, y + 0.19f, z, 0.05f, 0.08f, 0.04f), 0.03f)
                    .Join(Egg(x - 0.12f, y + 0.19f, z, 0.05f, 0.08f, 0.04f), 0.03f)
                    .In(Wool[i])
                    .Paint(Egg(x - 0.07f, y + 0.08f, z + 0.19f, 0.04f, 0.06f, 0.06f), Color.Lerp(Wool[i], Color.White, 0.6f), 0.02f);
            }
        }
    }

    static IEnumerable<Part> Gate()
    {
        // The rings of the columns are 0.26 high but 0.24 apart, so they overlap. The arch is one
        // outline, walked around in order: along the upper edge from left to right, with its peak
        // at 2.2, down the corner, and back along the lower edge. That one skips the first and
        // last step, since the corners are listed on their own.
        yield return new("gate",
        [
            .. Enumerable.Range(0, 7).Select(static i => Drum(1.5f, i * 0.24f, 0, 0.26f, i % 2 == 0 ? 0.25f : 0.235f, 0.02f)
                .In(i % 2 == 0 ? Candy : Vanilla).Twice()), Drum(new(1.5f, 1.66f, 0), 0.1f, 0.32f, 0.32f, 0.03f).In(Palette.Sun).Twice(),
            Drum(new(1.5f, 1.74f, 0), 0.5f, 0.31f, 0.03f, 0.02f).In(Palette.Teal).Twice(),
            Ball(1.5f, 2.26f, 0, 0.08f).In(Palette.Sun).Twice(),
            Slab(0, 0.16f, 0.05f, [
                .. Enumerable.Range(0, 11)
                    .Select(static i => new Vector2(-1.4f + i * 0.28f, 1.86f + 0.34f * MathF.Sin(i * MathF.PI / 10f))),
                new(1.4f, 1.4f),
                .. Enumerable.Range(1, 9).Select(static i => new Vector2(1.4f - i * 0.28f, 1.4f + 0.34f * MathF.Sin(i * MathF.PI / 10f))),
                new(-1.4f, 1.4f),
            ])
                .In(Palette.Roof),
            Slab(0, 0.14f, 0.05f, Outlines.Cat(0.78f)).Moved(0, 2.1f, 0.1f).In(Palette.Sun),
            Egg(0.14f, 2.1f, 0.18f, 0.04f, 0.055f, 0.02f).In(Palette.Ink).Twice(),
            Egg(0, 2.02f, 0.18f, 0.035f, 0.025f, 0.02f).In(Palette.Berry),
        ]) { Triangles = 3000 };
        // Numbers 3 and 4 are left out to make room for the cat's head, so six lamps remain, from
        // -1.12 to -0.48 and from 0.48 to 1.12. They are a separate part because their Shade
        // differs from that of the gate.
        yield return new("lights", [
            .. Enumerable.Range(0, 8).Where(static i => i is < 3 or > 4)
                .Select(static i => Ball(-1.12f + i * 0.32f, 1.64f + 0.34f * MathF.Sin((i + 1) * MathF.PI / 9f), 0.1f, 0.07f)
                    .In(i % 2 == 0 ? Lemon : Color.White)),
        ])
        {
            Triangles = 500, Shade = 0.2f,
        };
    }

    static IEnumerable<Shape> Pennants()
    {
        yield return Limb(new(0.06f, 0.6f, 0), new(0.5f, 0.5f, 0), 0.014f)
            .Join(Limb(new(0.5f, 0.5f, 0), new(0.94f, 0.6f, 0), 0.014f), 0.02f).In(Palette.Cream);
        // The two in the middle hang lower, at 0.53, because the line sags there.
        for (var i = 0; i < 4; i++)
            yield return Slab(0, 0.03f, 0.01f, new(-0.09f, 0), new(0.09f, 0), new(0, -0.24f))
                .Moved(0.2f + i * 0.2f, i is 1 or 2 ? 0.53f : 0.57f, 0).In(Wool[i]);
    }

    /// <summary>
    /// The riders repeat the path of their fish: the same height, distance and turn. Number 1 sits
    /// at 0.68 + 0.06 = 0.74 and looks 90 + 90 = 180 degrees round, as a fish that isn't turned
    /// swims towards x. Gate, pennants and path have no spots.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Wheel => [new(-0.5f, 0, 0.86f, WaitForWheel, 180), new(0.5f, 0, 0.86f, WaitForWheel, 180)],
        Thing.Carousel => [.. Enumerable.Range(0, Mounts).Select(static i => (Turn: i * 360f / Mounts, Height: 0.68f + i % 2 * 0.06f))
            .Select(static mount => (
                mount, At: Vector3.Transform(new(-0.04f, mount.Height, 0.82f), Angles.FromEuler(new(0, mount.Turn, 0)))))
            .Select(static seat => new Spot(seat.At.X, seat.At.Y, seat.At.Z, RideFish, 90 + seat.mount.Turn, "cup"))],
        Thing.Train => [new(0.2f, 0.4f, 0, DriveTrain, 90, "train", Priority: 1), new(-0.74f, 0.36f, 0, RideTrain, 90, "train")],
        Thing.Balloons => [new(0.5f, 0, 0.3f, SellBalloons)],
        _ => [],
    };

    /// <summary>
    /// Only the train has something to conduct: one controller for waiting and one for driving.
    /// </summary>
    DecoConductorRootStateMachine? IPlaything.Conductor => What == Thing.Train ? Answers.Train(Standing(), Chugging()) : null;

    void IPlaything.Complete(DecoPlayable playable)
    {
        if (What != Thing.Train)
            return;
        // It stands still at first. This is a new controller, not the one given to the conductor,
        // as Standing makes another on each call.
        playable.Animate(Standing());
        // The smoke hangs on the train and not on the decoration, so it travels along. It starts
        // at 1.3, above the funnel, which ends at 1.14. The name has to match the part, because
        // the exclamation mark checks nothing at run time.
        playable.PlayableObjects.Add(
            Living.Smoke(playable.Owner.FindByName("train")!.Transform, new(0.95f, 1.3f, 0), new(-0.6f, 2.2f, 0), 0.55f));
    }

    static ControllerMaker Standing() => new ControllerMaker("train standing").Layer("Base Layer").State("Still");

    /// <summary>As far as its rails go, and back.</summary>
    static ControllerMaker Chugging()
    {
        var chug = Clip.Make("train_chug", 3.2f).Loop();
        // One slow sway along the rails, with quicker bobbing and rocking on top. The counts are
        // whole numbers, so every movement is back at its start when the clip begins again.
        chug.Bone("train").Sway(x: 0.16f).Sway(y: 0.012f, times: 8).Swing(z: 1.2f, times: 4);
        return new ControllerMaker("train running").Layer("Base Layer").State("Chug", chug);
    }
}

sealed class FunfairThings() : PlacedDecorations(Family(104001, static (Funfair.Thing what) => new Funfair(what)));

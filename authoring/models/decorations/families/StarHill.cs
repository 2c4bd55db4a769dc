/*
 * Builds the clay model of one night-sky decoration and says how it is played with. What picks the
 * object: Parts calls the matching builder, while Spots, Conductor and Complete look at the same
 * value to offer places, a state machine and animation. Only the rocket has clips, and they reach
 * the model by name, so the part called "rocket" in Parts, the bone in both clips and the name
 * looked up for the smoke must stay the same. Complete needs the finished object, because it
 * searches it for that part.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Engine.Animation;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>For those who stay up late.</summary>
public sealed record StarHill(StarHill.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// Telescope is zero, so a StarHill made without an argument is a telescope. Path has no arm of
    /// its own in Parts and is caught by the last one, as would be a new value that nobody gave an
    /// arm.
    /// </summary>
    public enum Thing { Telescope, MoonSeat, StarLamp, Planets, Meteor, Rocket, Path }

    static readonly Color Night = Color.Hex("#6576C4"),
        Dusk = Color.Hex("#A3AEEA"),
        Glow = Color.Hex("#FFE48C"),
        Rock = Color.Hex("#8F86A8");

    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Telescope => [new("telescope", [.. Telescope()]) { Triangles = 1800 }],
        Thing.MoonSeat => MoonSeat(),
        Thing.StarLamp => StarLamp(),
        Thing.Planets => Planets(),
        Thing.Meteor => [new("meteor", [.. Meteor()]) { Triangles = 1400 }],
        Thing.Rocket => [new("rocket", [.. Rocket()]) { Triangles = 2400 }],
        _ => Joining.Path([
            Block(0, 0.025f, 0, 0.84f, 0.06f, 0.84f, 0.03f).In(Night),
            Slab(0, 0.05f, 0.01f, Outlines.Star(0.26f)).Turned(90, 0, 0).Moved(0, 0.04f, 0).In(Glow),
        ],
            Block(0.5f, 0.02f, 0, 0.24f, 0.05f, 0.62f, 0.02f).In(Dusk)),
    };

    /// <summary>Somebody stands behind it and looks up over the player's head.</summary>
    static IEnumerable<Shape> Telescope()
    {
        // The legs, the ball and the tube all start from this point, so moving it moves the upper
        // end of the whole telescope while the feet stay where they are.
        var joint = new Vector3(0, 0.74f, 0.3f);
        yield return Limb(joint, new(0, 0.03f, 0.74f), 0.04f).In(Palette.Wood);
        yield return Limb(joint, new(0.36f, 0.03f, 0.06f), 0.04f).In(Palette.Wood).Twice();
        yield return Ball(joint, 0.1f).In(Glow);
        // Pieces given to OnTube are measured along the tube, with y as its length. They overlap a
        // little so that no gap opens: this one runs from -0.62 to 0.04, and the next begins at 0.
        yield return OnTube(Drum(new(0, -0.62f, 0), 0.66f, 0.085f, 0.11f).In(Night));
        yield return OnTube(Drum(new(0, -0.7f, 0), 0.12f, 0.11f, 0.08f).In(Glow));
        yield return OnTube(Drum(new(0, 0, 0), 0.46f, 0.13f, 0.16f).In(Dusk));
        // The cut starts at 0.46 and runs past the end at 0.54, so the front is open and keeps a
        // floor 0.04 thick.
        yield return OnTube(Drum(new(0, 0.42f, 0), 0.12f, 0.19f, 0.2f).Cut(Drum(0, 0.46f, 0, 0.2f, 0.15f), 0.01f).In(Glow));
        yield return OnTube(Slab(0, 0.06f, 0.015f, Outlines.Star(0.09f)).Placed(new(0.14f, 0.2f, 0), new(0, 90, 0)).In(Glow)).Twice();

        // Tilts a piece by 48 degrees and sets it 0.12 above the joint. The eye end, 0.7 down the
        // tube, comes to about y 0.39 and z -0.22, within reach of the spot at z -0.5, so a new
        // tilt needs a look at that spot too.
        Shape OnTube(Shape piece) => piece.Placed(joint + new Vector3(0, 0.12f, 0), new(48, 0, 0));
    }

    /// <summary>
    /// The disc has radius 0.74 and is raised by 0.74, so it just touches the ground. The cut
    /// leaves a hollow whose lowest point is at 0.74 + 0.32 - 0.66 = 0.40, and the block laid there
    /// has its top at 0.45, the height of the RideMoon spot. The flag is a piece of its own, drawn
    /// around the point it hangs from.
    /// </summary>
    static IEnumerable<Part> MoonSeat() =>
    [
        new("moon",
            Slab(0, 0.46f, 0.08f, Outlines.Disc(0.74f, 32))
                .Cut(Slab(0, 1f, 0.02f, Outlines.Disc(0.66f, 32)).Moved(0, 0.32f, 0), 0.06f)
                .Moved(0, 0.74f, 0)
                .In(Glow),
            Egg(0.36f, 0.1f, 0.12f, 0.3f, 0.14f, 0.24f).Join(Egg(0.62f, 0.08f, -0.02f, 0.2f, 0.1f, 0.2f), 0.06f).In(Color.White).Twice(),
            Limb(new(0.68f, 0.94f, 0.16f), new(0.68f, 0.94f, 0.34f), 0.018f).In(Palette.Wood),
            Block(0, 0.4f, 0, 0.62f, 0.1f, 0.4f, 0.05f).In(Night)) { Triangles = 1600 },
        Loose.Piece(
            "flag", new(0.68f, 0.94f, 0.33f), 160, Limb(new(0, 0, 0), new(0, -0.2f, 0), 0.012f).In(Palette.Cream),
            Slab(0, 0.07f, 0.02f, Outlines.Star(0.13f)).Moved(0, -0.3f, 0).In(Palette.Sun)),
    ];

    static IEnumerable<Part> StarLamp() =>
    [
        new("lamp",
            Drum(Vector3.Zero, 0.12f, 0.22f, 0.17f, 0.04f).Join(Limb(new(0, 0.1f, 0), new(0, 1.08f, 0), 0.05f), 0.06f).In(Night),
            Ring(new(0, 0.5f, 0), 0.05f, 0.03f).In(Glow), Ring(new(0, 0.62f, 0), 0.05f, 0.025f).In(Glow)) { Triangles = 600 },
        new("globe", Slab(0, 0.2f, 0.07f, Outlines.Star(0.32f)).Moved(0, 1.36f, 0).In(Glow))
        {
            // The star is already moved to 1.36 in the model's own space, so the pivot repeats
            // that height to lie at its centre. Change both together.
            Pivot = new(0, 1.36f, 0), Triangles = 160, Shade = 0.2f,
        },
    ];

    /// <summary>They go round their sun.</summary>
    static IEnumerable<Part> Planets() =>
    [
        new(
            "sun",
            Drum(Vector3.Zero, 0.16f, 0.42f, 0.34f, 0.05f).In(Night),
            Drum(new(0, 0.14f, 0), 0.6f, 0.12f, 0.06f, 0.03f).In(Dusk),
            Ball(0, 0.98f, 0, 0.27f).In(Palette.Sun)) { Triangles = 1000 },
        new("cup",
            Limb(new(0, 0.72f, 0), new(0.76f, 0.84f, 0), 0.02f).In(Dusk), Ball(0.78f, 0.94f, 0, 0.14f).In(Palette.Roof),
            Limb(new(0, 0.72f, 0), new(-0.38f, 0.84f, 0.5f), 0.02f).In(Dusk), Ball(-0.4f, 0.96f, 0.52f, 0.12f).In(Palette.Teal),
            Limb(new(0, 0.72f, 0), new(-0.3f, 0.86f, -0.6f), 0.02f).In(Dusk),
            Ball(-0.32f, 0.98f, -0.64f, 0.13f).In(Palette.Plum),
            Ring(new(-0.32f, 0.98f, -0.64f), 0.2f, 0.02f).In(Palette.Cream)) { Triangles = 1400 },
    ];

    static IEnumerable<Shape> Meteor()
    {
        var rock = Egg(0, 0.24f, 0, 0.42f, 0.34f, 0.38f).Join(Egg(0.16f, 0.42f, -0.06f, 0.24f, 0.2f, 0.22f), 0.12f);
        // Each pass cuts one crater and paints with a ball 0.012 larger, so that the colour
        // reaches the wall the cut leaves behind.
        foreach (var (place, size) in ((Vector3, float)[])[
            (new(-0.16f, 0.5f, 0.24f), 0.12f),
            (new(0.26f, 0.32f, 0.32f), 0.09f),
            (new(-0.38f, 0.24f, 0.06f), 0.1f),
        ])
            rock = rock.Cut(Ball(place, size), 0.03f).Paint(Ball(place, size + 0.012f), Glow, 0.02f);
        // The craters are painted once more after the rock has its colour, with radii 0.01 above
        // those in the list, such as 0.13 for 0.12. Whoever moves or resizes a crater must change
        // it here as well.
        yield return rock.In(Rock)
            .Paint(Ball(-0.16f, 0.5f, 0.24f, 0.13f), Glow, 0.02f)
            .Paint(Ball(0.26f, 0.32f, 0.32f, 0.1f), Glow, 0.02f)
            .Paint(Ball(-0.38f, 0.24f, 0.06f, 0.11f), Glow, 0.02f);
        yield return Egg(0.36f, 0.05f, 0.34f, 0.09f, 0.07f, 0.08f).In(Rock);
        yield return Slab(0, 0.06f, 0.015f, Outlines.Star(0.1f)).Placed(new(-0.32f, 0.05f, 0.36f), new(-70, 0, 0)).In(Glow);
    }

    /// <summary>Made for a crew of one, with room for ears.</summary>
    static IEnumerable<Shape> Rocket()
    {
        var body = Drum(new(0, 0.24f, 0), 0.95f, 0.38f, 0.42f, 0.12f).Join(Egg(0, 1.28f, 0, 0.4f, 0.56f, 0.4f), 0.1f);
        yield return body.In(Palette.Cream).Paint(Beyond(new(0, 1.42f, 0), -Vector3.UnitY), Palette.Roof, 0.01f);
        yield return Egg(0.2f, 1.74f, 0, 0.1f, 0.2f, 0.07f).Turned(0, 0, -6).In(Palette.Roof).Twice();
        yield return Drum(Vector3.Zero, 0.26f, 0.26f, 0.34f, 0.04f).In(Rock);
        // The fins stand at 90, 210 and 330 degrees. Their inner edge at 0.3 lies inside the hull,
        // which is 0.38 wide at its lower end, so they grow out of it without a gap.
        for (var i = 0; i < 3; i++)
            yield return Slab(0, 0.1f, 0.03f, new(0.3f, 0.62f), new(0.72f, 0.2f), new(0.7f, 0f), new(0.3f, 0.2f))
                .Turned(0, 90f + i * 120f, 0).In(Palette.Roof);
        yield return Ring(new(0, 0, 0), 0.17f, 0.045f).Placed(new(0, 0.98f, 0.4f), new(90, 0, 0)).In(Palette.Sun);
        yield return Egg(0, 0.98f, 0.37f, 0.16f, 0.16f, 0.05f).In(Palette.Sky);
        yield return Slab(0, 0.06f, 0.02f, Outlines.Cat(0.22f)).Moved(0, 0.52f, 0.4f).In(Night);
    }

    /// <summary>
    /// Heights here follow the models by hand: 0.45 is the top of the moon's seat. The crew waits
    /// for the countdown beside the rocket, clear of its fins. Things without an arm offer no
    /// place.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Telescope => [new(0, 0, -0.5f, LookAtStars)],
        Thing.MoonSeat => [new(0, 0.45f, 0, RideMoon)],
        Thing.Rocket => [new(0.55f, 0, 0.76f, Countdown)],
        _ => [],
    };

    DecoConductorRootStateMachine? IPlaything.Conductor => What == Thing.Rocket ? Answers.Rocket() : null;

    void IPlaything.Complete(DecoPlayable playable)
    {
        // The other things have no part called "rocket", so the clips would find no bone and the
        // search below no object.
        if (What != Thing.Rocket)
            return;
        var (shiver, fly) = (Clip.Make("rocket_shiver", 0.45f), Clip.Make("rocket_fly", 3.6f));
        shiver.Bone("rocket").Swing(z: 3, times: 3).Stretch((0, 1), (0.15f, 0.93f), (0.45f, 1));
        // The rocket crouches to 0.78 while still on the ground, leaves it after 0.3 seconds, is
        // highest at 2.1 and lands at 3.3, just before the last squash to 0.85. The last keys fall
        // on the clip's length of 3.6 and bring back the resting pose, so going to "Still" makes
        // no jump.
        fly
            .Bone("rocket")
            .Lift((0, 0), (0.3f, 0), (1.5f, 2.3f), (2.1f, 2.4f), (3.2f, 0.06f), (3.3f, 0), (3.6f, 0))
            .Roll((0, 0), (1.2f, 4), (2, -5), (3.2f, 0))
            .Stretch((0, 1), (0.25f, 0.78f), (0.55f, 1.12f), (1.5f, 1), (3.2f, 1), (3.35f, 0.85f), (3.6f, 1));
        // State names come from Answers, as does the rocket's conductor, so both sides use the
        // same words. Either clip leads back to "Still".
        playable.Animate(new ControllerMaker("rocket").Layer("Base Layer").State("Still").State(Answers.Shiver, shiver)
            .After().Go("Still", 0.05f).State(Answers.Fly, fly).After().Go("Still"));
        playable.AddPlace(Vector3.Zero);
        // The smoke gets the transform of the rocket part and not that of the whole decoration,
        // since it is the part that the clip lifts.
        playable.PlayableObjects.Add(Living.Smoke(playable.Owner.FindByName("rocket")!.Transform, Vector3.Zero, new(0, -2.5f, 0), 0.7f));
    }
}

sealed class StarHillThings() : PlacedDecorations(Family(102001, static (StarHill.Thing what) => new StarHill(what)));

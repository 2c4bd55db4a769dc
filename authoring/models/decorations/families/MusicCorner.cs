/*
 * Models a set of musical pieces for the garden and says where guests stand at them and what
 * answers their playing. One record serves the whole set: What picks the branch in Parts, Spots,
 * Conductor and Complete, so these four have to agree about a Thing. They also share names:
 * Complete looks for the part "globe", and the clips from Ringing move the bones "seat_1" to
 * "seat_3", so whoever renames a part has to follow it there. MusicCornerThings turns a Thing into
 * its model.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Engine.Animation;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Nobody here can read notes. It doesn't matter.</summary>
public sealed record MusicCorner(MusicCorner.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// Piano comes first, so it is what a record made without an argument shows. Path has no case
    /// of its own in Parts: the last branch catches it, along with any new member that was given no
    /// case.
    /// </summary>
    public enum Thing { Piano, Drum, Gramophone, Bells, NoteLamp, Path }

    static readonly Color Lacquer = Color.Hex("#8C5A7E"),
        Brass = Color.Hex("#F4C04E"),
        Velvet = Color.Hex("#D9587A"),
        Ivory = Color.Hex("#FFF8E8"),
        Ebony = Color.Hex("#5A4A5E");

    /// <summary>
    /// Read both by Spots and by Complete, so that the spot and the added place cannot drift apart.
    /// </summary>
    static readonly Vector3 BelowBells = new(0, 0, 0.12f);

    /// <summary>
    /// In the path, four ivory keys 0.22 wide lie 0.24 apart, and the dark ones cover the gaps at x
    /// -0.24, 0 and 0.24. The outer key ends at 0.47 and that of the next square, one step further,
    /// begins at 0.53; the velvet strip from 0.46 to 0.54 closes what is left.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Piano => [new("piano", [.. Piano()]) { Triangles = 3000 }],
        Thing.Drum =>
        [
            new("drum", [.. BigDrum().Select(static piece => piece.Placed(new(0, 0, 0.14f), new(0, 24, 0)))]) { Triangles = 1600 },
        ],
        Thing.Gramophone => Gramophone(),
        Thing.Bells => Bells(),
        Thing.NoteLamp => NoteLamp(),
        _ => Joining.Path([
            .. Enumerable.Range(0, 4).Select(static i => Block((i - 1.5f) * 0.24f, 0.03f, 0, 0.22f, 0.06f, 0.9f, 0.02f).In(Ivory)),
            .. Enumerable.Range(0, 3).Select(static i => Block((i - 1) * 0.24f, 0.05f, -0.2f, 0.13f, 0.07f, 0.5f, 0.02f).In(Ebony)),
        ],
            Block(0.5f, 0.015f, 0, 0.08f, 0.03f, 0.8f, 0.01f).In(Velvet)),
    };

    /// <summary>Whoever plays stands behind it and sees the audience. It is so low that the audience sees a face, too.</summary>
    static IEnumerable<Shape> Piano()
    {
        yield return Block(0, 0.31f, 0.3f, 1.36f, 0.46f, 0.34f, 0.05f).In(Lacquer);
        yield return Block(0, 0.56f, 0.28f, 1.44f, 0.07f, 0.42f, 0.03f).In(Color.Lerp(Lacquer, Color.White, 0.2f));
        yield return Block(0, 0.42f, 0.04f, 1.36f, 0.09f, 0.28f, 0.03f).In(Lacquer);
        yield return Block(0, 0.48f, 0.03f, 1.22f, 0.04f, 0.22f, 0.01f).In(Ivory).Paint(Bands(Vector3.UnitX, 0.12f, 0.012f), Ebony, 0.004f);
        // Leaving out 2 and 6 gives dark keys at 0, 1, 3, 4, 5, 7 and 8: groups of two and three,
        // as on a real keyboard. Subtracting 4 centres the row, from x -0.488 to 0.488.
        for (var i = 0; i < 9; i++)
            if (i % 7 is not (2 or 6))
                yield return Block((i - 4) * 0.122f, 0.51f, 0.08f, 0.06f, 0.03f, 0.13f, 0.01f).In(Ebony);
        yield return Limb(new(0.6f, 0.02f, -0.04f), new(0.6f, 0.4f, -0.04f), 0.045f).In(Lacquer).Twice();
        yield return Slab(0, 0.05f, 0.015f, Outlines.Cat(0.3f)).Moved(0, 0.31f, 0.48f).In(Brass);
        yield return Drum(new(0.5f, 0.59f, 0.28f), 0.12f, 0.07f, 0.05f, 0.02f).In(Brass);
        yield return Egg(0.5f, 0.77f, 0.28f, 0.035f, 0.08f, 0.035f).In(Palette.Sun);
        yield return Block(-0.34f, 0.64f, 0.28f, 0.3f, 0.1f, 0.2f, 0.02f).In(Velvet);
    }

    /// <summary>Standing on edge, so that paws reach it. One skin is turned to whoever beats it, the other one to the audience.</summary>
    static IEnumerable<Shape> BigDrum()
    {
        // Modelled upright from y -0.3 to 0.3, because Lying turns a piece about the origin before
        // lifting it. A piece not centred there would end up off the middle in z.
        yield return Lying(Drum(new(0, -0.3f, 0), 0.6f, 0.34f, 0.34f, 0.05f).In(Velvet));
        // Thinner than the body but 0.03 longer at either end, so that one ivory piece shows as a
        // skin on both sides.
        yield return Lying(Drum(new(0, -0.33f, 0), 0.66f, 0.3f, 0.3f, 0.03f).In(Ivory));
        foreach (var side in (float[])[-0.28f, 0.28f])
            yield return Lying(Ring(new(0, side, 0), 0.35f, 0.035f).In(Brass));
        yield return Slab(0, 0.04f, 0.01f, Outlines.Cat(0.3f)).Moved(0, 0.39f, 0.32f).In(Velvet);
        yield return Limb(new(0.32f, 0.03f, 0.18f), new(0.24f, 0.2f, 0.16f), 0.045f).In(Palette.Wood).Twice();
        yield return Limb(new(0.32f, 0.03f, -0.18f), new(0.24f, 0.2f, -0.16f), 0.045f).In(Palette.Wood).Twice();

        static Shape Lying(Shape piece) => piece.Placed(new(0, 0.4f, 0), new(90, 0, 0));
    }

    /// <summary>
    /// The horn is hollowed by a thinner cone that starts at 0.1 and runs to 0.6, past the mouth at
    /// 0.52: the mouth opens and the narrow end stays closed. It is tilted only after cutting and
    /// painting, so both can be measured along y. The cup is a part with a pivot in its own middle,
    /// and can turn without the box; the ivory ball off its centre lets the turning be seen.
    /// </summary>
    static IEnumerable<Part> Gramophone() =>
    [
        new("box",
            Block(0, 0.24f, -0.4f, 0.62f, 0.44f, 0.56f, 0.05f).In(Lacquer), Block(0, 0.47f, -0.4f, 0.7f, 0.06f, 0.64f, 0.03f).In(Brass),
            Limb(new(-0.2f, 0.5f, -0.56f), new(-0.2f, 0.86f, -0.6f), 0.045f)
                .Join(Limb(new(-0.2f, 0.86f, -0.6f), new(-0.04f, 0.98f, -0.44f), 0.05f, 0.07f), 0.06f).In(Brass),
            Drum(new(0, 0, 0), 0.52f, 0.06f, 0.38f, 0.03f)
                .Cut(Drum(new(0, 0.1f, 0), 0.5f, 0.04f, 0.36f, 0.02f), 0.02f)
                .In(Brass)
                .Paint(Bands(Vector3.UnitY, 5f, 0.08f, 0.48f), Velvet, 0.02f)
                .Placed(new(-0.06f, 0.96f, -0.46f), new(64, 0, -16)),
            Limb(new(0.36f, 0.26f, -0.4f), new(0.46f, 0.26f, -0.4f), 0.025f).In(Ebony),
            Limb(new(0.46f, 0.26f, -0.4f), new(0.46f, 0.38f, -0.4f), 0.025f).In(Ebony)) { Triangles = 2000 },
        Loose.Piece(
            "cup", new(0.06f, 0.51f, -0.34f), 160, Drum(Vector3.Zero, 0.03f, 0.24f, 0.24f, 0.01f).In(Ebony),
            Drum(new(0, 0.02f, 0), 0.02f, 0.09f, 0.09f, 0.005f).In(Velvet), Ball(0.16f, 0.03f, 0, 0.02f).In(Ivory)),
    ];

    static IEnumerable<Part> Bells()
    {
        yield return new("arch",
            Limb(new(0.78f, 0, 0), new(0.78f, 1.3f, 0), 0.07f).In(Ivory).Twice(),
            Limb(new(0.78f, 1.3f, 0), new(0.4f, 1.62f, 0), 0.07f).Join(Limb(new(0.4f, 1.62f, 0), new(0, 1.72f, 0), 0.07f), 0.06f)
                .In(Ivory).Twice(),
            Drum(new(0.78f, 0, 0), 0.14f, 0.15f, 0.12f, 0.04f).In(Lacquer).Twice(),
            Slab(0, 0.1f, 0.03f, Outlines.Heart(0.16f)).Moved(0, 1.86f, 0).In(Velvet)) { Triangles = 1200 };
        // Each bell hangs from a pivot at the beam. The size scales only the brass, so the clapper
        // is placed to suit: -0.53 * size is just below the rim at -0.5 * size. The cord ends at
        // -0.22, which is where the top of the biggest bell lies, -0.2 * 1.1.
        foreach (var (name, x, y, size) in ((string, float, float, float)[])[
            ("seat_1", -0.4f, 1.56f, 0.8f),
            ("seat_2", 0, 1.66f, 1.1f),
            ("seat_3", 0.4f, 1.56f, 0.95f),
        ])
            yield return Loose.Piece(name, new(x, y, 0), 220, Limb(Vector3.Zero, new(0, -0.22f, 0), 0.015f).In(Ebony),
                Drum(new(0, -0.5f, 0), 0.3f, 0.17f, 0.09f, 0.04f).Placed(Vector3.Zero, Vector3.Zero, size).In(Brass),
                Ball(0, -0.53f * size, 0, 0.05f).In(Velvet));
    }

    static IEnumerable<Part> NoteLamp() =>
    [
        new(
            "post", Drum(Vector3.Zero, 0.1f, 0.24f, 0.18f, 0.04f).In(Lacquer),
            Limb(new(0, 0.08f, 0), new(0, 0.62f, 0), 0.045f).In(Brass)) { Triangles = 200 },
        new("globe", Egg(-0.18f, 0.74f, 0, 0.15f, 0.12f, 0.12f)
            .Join(Limb(new(-0.06f, 0.76f, 0), new(-0.06f, 1.36f, 0), 0.035f), 0.03f).In(Color.Hex("#FFE08A")),
            Egg(0.26f, 0.66f, 0, 0.15f, 0.12f, 0.12f).Join(Limb(new(0.38f, 0.68f, 0), new(0.38f, 1.28f, 0), 0.035f), 0.03f)
                .In(Color.Hex("#FFE08A")),
            Limb(new(-0.06f, 1.36f, 0), new(0.38f, 1.28f, 0), 0.065f).In(Color.Hex("#FFE08A")))
            {
                Pivot = new(0, 1f, 0), Triangles = 600, Shade = 0.25f,
            },
    ];

    /// <summary>
    /// The drummer's spot follows the drum, which Parts turns by 24 degrees and moves to z 0.14.
    /// Going 0.676 straight back from there gives x -0.676 * sin 24 = -0.27 and z 0.14 - 0.676 *
    /// cos 24 = -0.48. Whoever moves the drum has to work this out again.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Piano => [new(-0.36f, 0, -0.42f, PlayPiano), new(0.36f, 0, -0.42f, PlayAlong)],
        Thing.Drum => [new(-0.27f, 0, -0.48f, BeatDrum, 24)],
        Thing.Bells => [new(BelowBells.X, 0, BelowBells.Z, JumpAtBells)],
        Thing.Gramophone => [new(-0.45f, 0, 0.42f, DanceAlong, 20), new(0.5f, 0, 0.36f, DanceAlong, -20)],
        _ => [],
    };

    /// <summary>
    /// Not to be derived from Spots: the piano has spots but no conductor, the lamp a conductor but
    /// no spot. The points for the bells keep the order and the x of seat_1 to seat_3.
    /// </summary>
    DecoConductorRootStateMachine? IPlaything.Conductor => What switch
    {
        Thing.Drum => Answers.Drum(),
        Thing.Gramophone => Answers.Gramophone(),
        Thing.Bells => Answers.ThreeBells([new(-0.4f, 0.22f, 0), new(0, 0.2f, 0), new(0.4f, 0.2f, 0)]),
        Thing.NoteLamp => Answers.Lamp(),
        _ => null,
    };

    void IPlaything.Complete(DecoPlayable playable)
    {
        if (What is Thing.Drum or Thing.Bells)
            playable.Animate(What == Thing.Bells ? Ringing() : new ControllerMaker("still").Layer("Base Layer").State("Still"));
        if (What == Thing.Bells)
            playable.AddPlace(BelowBells);
        // The name must be that of the part in NoteLamp, for the result is used without a check
        // for null.
        if (What == Thing.NoteLamp)
            playable.NamedObjects = [new() { Key = "glow", Object = Shine(playable.Owner.FindByName("globe")!.Transform) }];
    }

    /// <summary>Dark until somebody switches it on.</summary>
    static SceneObject Shine(Transform globe)
    {
        var shine = Living.Shine(globe, Vector3.Zero, 1.5f);
        shine.SetActive(false);
        return shine;
    }

    /// <summary>Bells hop when they are struck, one after the other or all at once.</summary>
    static ControllerMaker Ringing()
    {
        // The loop below drops what its chain returns, so it relies on State, After and Go
        // changing this maker itself. "Still" has no clip, and the other states go back to it.
        var ringing = new ControllerMaker("ringing").Layer("Base Layer").State("Still");
        for (var i = 1; i <= 3; i++)
            ringing.State($"Ring {i}", Hop($"ring_{i}", 0.5f, (i, 0))).After().Go("Still", 0.1f);
        return ringing.State("Tune", Hop(
            "ring_all", 2.4f, (1, 0), (2, 0.2f), (3, 0.4f), (2, 0.6f), (1, 0.8f), (3, 1), (2, 1.4f), (3, 1.6f), (1, 1.8f),
            (2, 1.8f), (3, 1.8f))).After().Go("Still", 0.1f);

        // A stroke presses its bell to 0.8, lets it shoot up to 1.16 and has it at rest again 0.18
        // later. Strokes of one bell need more than 0.17 between them, or their keys get out of
        // order: bell 3, struck at 1.6 and 1.8, rests at 1.78 and is pressed at 1.81.
        static AnimationClip Hop(string name, float length, params (int Bell, float At)[] strokes)
        {
            var clip = Clip.Make(name, length);
            // Grouped so that a bone gets one curve with all its strokes. Grouping keeps their
            // order, so they have to be passed in order of time. The 0.01 added to a stroke at 0
            // keeps it apart from the resting key (0, 1).
            foreach (var bell in strokes.GroupBy(static stroke => stroke.Bell))
                clip.Bone($"seat_{bell.Key}")
                    .Stretch([
                        (0, 1),
                        .. bell.SelectMany(
                            static stroke => new[] { (stroke.At + 0.01f, 0.8f), (stroke.At + 0.08f, 1.16f), (stroke.At + 0.18f, 1f) }),
                    ]);
            return clip;
        }
    }
}

sealed class MusicCornerThings() : PlacedDecorations(Family(102301, static (MusicCorner.Thing what) => new MusicCorner(what)));

/*
 * Models a set of seaside pieces, gives some of them spots for guests, and lets the sandcastle
 * bring forth sand pies. What selects the piece in Parts and Spots, while Conductor and Complete
 * do something for the sandcastle alone. Its pies run through the whole record: Sandcastle builds
 * them as parts named by Answers.Pies and placed by Moulds, then Complete finds them by these
 * names, switches them off and hands them out under the same names as keys. SeasideThings turns a
 * Thing into its model.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Sounds;
using Engine.Animation;
using Engine.Particles;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A holiday needs no journey.</summary>
public sealed record Seaside(Seaside.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// DeckChair is the default because it comes first. Path is built by the last branch of Parts,
    /// which would also take a new member without a case of its own.
    /// </summary>
    public enum Thing { DeckChair, Sandcastle, Lighthouse, Whale, Ball, Fence, Path }

    static readonly Color Sand = Color.Hex("#F3D79B"),
        Deep = Color.Hex("#5AA9CF"),
        Foam = Color.Hex("#E9FAFB"),
        Plank = Color.Hex("#CFA06E"),
        Rope = Color.Hex("#E3C9A0");

    static readonly Color WetSand = Color.Hex("#E0B26E");

    /// <summary>Where the sand pies lie.</summary>
    static readonly Vector3[] Moulds = [new(-0.5f, 0, 0.82f), new(0.58f, 0, 0.8f), new(-0.8f, 0, 0.42f)];

    /// <summary>
    /// The planks of the path lie 0.29 apart and are 0.26 deep, which leaves slits of 0.03; only
    /// the middle one has the colour Plank. Their ends at x 0.48 leave 0.04 to the next square, and
    /// the wood from 0.44 to 0.56 covers that.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.DeckChair => [new("chair", [.. DeckChair()]) { Triangles = 2600 }],
        Thing.Sandcastle => Sandcastle(),
        Thing.Lighthouse => Lighthouse(),
        Thing.Whale => Whale(),
        Thing.Ball => [new("ball", BeachBall()) { Triangles = 1000 }],
        Thing.Fence => Joining.Fence(
            [Drum(0, 0, 0, 0.62f, 0.085f, 0.04f).In(Plank), Drum(0, 0.42f, 0, 0.08f, 0.1f, 0.02f).In(Rope)], [.. Ropes()]),
        _ => Joining.Path([.. Enumerable.Range(0, 3)
            .Select(i => Block(0, 0.03f, (i - 1) * 0.29f, 0.96f, 0.06f, 0.26f, 0.02f).In(i == 1 ? Plank : Color.Hex("#DDB383")))],
            Block(0.5f, 0.025f, 0, 0.12f, 0.05f, 0.8f, 0.015f).In(Palette.Wood)),
    };

    /// <summary>To lie on, with the head in the shade.</summary>
    static IEnumerable<Shape> DeckChair()
    {
        yield return Block(-0.2f, 0.27f, 0.16f, 0.56f, 0.07f, 1.02f, 0.03f).In(Color.White)
            .Paint(Bands(Vector3.UnitX, 0.22f, 0.11f), Deep, 0.01f);
        // The back is built flat around the origin, then leant by 40 degrees and put in place. Its
        // lower edge comes to about y 0.24 and z -0.31, inside the rear end of the seat, which
        // reaches to z -0.35; change the angle or the length and the two may come apart.
        yield return Block(0, 0, 0, 0.56f, 0.07f, 0.62f, 0.03f)
            .In(Color.White)
            .Paint(Bands(Vector3.UnitX, 0.22f, 0.11f, 0.02f), Deep, 0.01f)
            .Placed(new(-0.2f, 0.44f, -0.55f), new(40, 0, 0));
        // The chair stands off the middle, around x -0.2, so its two sides at -0.5 and 0.1 are
        // listed here and not mirrored with Twice.
        foreach (var x in (float[])[-0.5f, 0.1f])
        {
            yield return Limb(new(x, 0.23f, 0.66f), new(x, 0.23f, -0.5f), 0.04f).In(Plank);
            yield return Limb(new(x, 0.02f, 0.5f), new(x, 0.23f, 0.5f), 0.04f).In(Plank);
            yield return Limb(new(x, 0.02f, -0.4f), new(x, 0.23f, -0.4f), 0.04f).In(Plank);
        }
        yield return Limb(new(0.44f, 0, -0.5f), new(0.3f, 1.75f, -0.44f), 0.035f).In(Palette.Cream);
        // Eight panels, 45 degrees apart, make the parasol. Tilted by 66 degrees, a panel reaches
        // out 0.88 * sin 66 = 0.80 at its corners, where it is 0.345 wide to either side. That is
        // about 46 degrees seen from above, just enough to overlap its neighbours. The number has
        // to stay even, or two panels of one colour would meet.
        for (var i = 0; i < 8; i++)
            yield return Slab(0, 0.05f, 0.02f, new(0, 0), new(0.345f, -0.88f), new(0, -0.95f), new(-0.345f, -0.88f))
                .In(i % 2 == 0 ? Palette.Sun : Foam)
                .Turned(-66, 0, 0)
                .Placed(new(0.3f, 1.78f, -0.44f), new(0, i * 45f, 0));
        yield return Drum(new(0.56f, 0, 0.16f), 0.24f, 0.16f, 0.18f, 0.03f).In(Plank);
        yield return Egg(0.56f, 0.33f, 0.16f, 0.1f, 0.11f, 0.1f).In(Palette.Leaf);
        yield return Limb(new(0.56f, 0.38f, 0.16f), new(0.64f, 0.56f, 0.18f), 0.014f).In(Palette.Berry);
    }

    /// <summary>
    /// Zip pairs name, outline and mould by position and stops at the shortest list, so a pie added
    /// to just one of them would not appear. The outlines stand upright in x and y; turning them by
    /// -60 degrees lays the pies on their backs, leaning a little towards the front. The flag
    /// starts at y 1, just inside the tip of the middle tower, whose height is 0.78 - 0.02 + 0.26 =
    /// 1.02.
    /// </summary>
    static IEnumerable<Part> Sandcastle() =>
    [
        new("castle",
            Egg(0, 0, -0.1f, 0.86f, 0.14f, 0.66f).In(Sand),
            Tower(0.42f, -0.2f, 0.5f).In(Sand).Twice(), Tower(0, -0.34f, 0.78f).In(Sand),
            Block(0, 0.2f, -0.16f, 0.8f, 0.34f, 0.22f, 0.03f).Cut(Egg(0, 0.1f, -0.1f, 0.12f, 0.2f, 0.3f), 0.02f).In(Sand),
            Slab(0, 0.04f, 0.01f, Outlines.Cat(0.16f)).Moved(0, 0.56f, -0.12f).In(Palette.Roof),
            Drum(new(0.6f, 0.03f, 0.4f), 0.2f, 0.09f, 0.13f, 0.02f).Cut(Drum(new(0.6f, 0.1f, 0.4f), 0.2f, 0.08f, 0.11f), 0.01f)
                .In(Palette.Teal),
            Egg(-0.56f, 0.1f, 0.36f, 0.1f, 0.05f, 0.08f).In(Palette.Roof)) { Triangles = 2600 },
        Loose.Piece(
            "flag", new(0, 1f, -0.34f), 80, Limb(Vector3.Zero, new(0, 0.3f, 0), 0.014f).In(Plank),
            Slab(0, 0.03f, 0.01f, new(0, 0.28f), new(0.24f, 0.2f), new(0, 0.12f)).In(Palette.Berry)),
        .. Answers.Pies.Zip([Outlines.Fish(0.44f), Outlines.Star(0.2f), Outlines.Cat(0.34f)], Moulds)
            .Select(static pie => Loose.Piece(
                pie.First.Part, pie.Third, 200,
                Slab(0, 0.14f, 0.03f, pie.Second).Turned(-60, 0, 0).Moved(0, 0.08f, 0).In(WetSand))),
    ];

    /// <summary>
    /// The roof begins 0.02 below the top of the wall, so that the two overlap where they are
    /// joined. The whole tower is therefore 0.24 higher than the height given.
    /// </summary>
    static Shape Tower(float x, float z, float height)
        => Drum(new(x, 0, z), height, 0.2f, 0.16f, 0.03f).Join(Drum(new(x, height - 0.02f, z), 0.26f, 0.19f, 0.02f, 0.02f), 0.02f);

    /// <summary>
    /// The lantern is a part of its own, with its own Shade and a pivot near its middle. It reaches
    /// from 1.23 to 1.51, a little into the gallery below, which ends at 1.24, and into the roof
    /// above, which begins at 1.5, so no slit shows.
    /// </summary>
    static IEnumerable<Part> Lighthouse() =>
    [
        new("tower",
            Egg(0, 0.02f, 0, 0.44f, 0.16f, 0.42f).In(Palette.Stone),
            Drum(new(0, 0.08f, 0), 1.12f, 0.28f, 0.19f, 0.03f).In(Color.White)
                .Paint(Bands(Vector3.UnitY, 0.5f, 0.24f, 0.1f), Palette.Roof, 0.01f),
            Drum(new(0, 1.18f, 0), 0.06f, 0.25f, 0.27f, 0.02f).In(Deep),
            Drum(new(0, 1.5f, 0), 0.22f, 0.24f, 0.05f, 0.03f).In(Palette.Roof),
            Egg(0.14f, 1.66f, 0, 0.05f, 0.1f, 0.04f).In(Palette.Roof).Twice(),
            Slab(0, 0.08f, 0.02f, new(-0.09f, 0), new(0.09f, 0), new(0.09f, 0.2f), new(0, 0.28f), new(-0.09f, 0.2f))
                .Moved(0, 0.14f, 0.25f).In(Plank)) { Triangles = 1800 },
        new(
            "globe",
            Drum(0, 1.23f, 0, 0.28f, 0.16f, 0.04f).In(Color.Hex("#FFEFB8"))) { Pivot = new(0, 1.36f, 0), Triangles = 120, Shade = 0.2f },
    ];

    /// <summary>It has strayed into the garden, and likes it there.</summary>
    static IEnumerable<Part> Whale() =>
    [
        new("whale",
            Drum(Vector3.Zero, 0.14f, 0.92f, 0.9f, 0.05f).In(Palette.Stone), Drum(0, 0.09f, 0, 0.07f, 0.8f, 0.02f).In(Color.Hex("#8FDDE6")),
            Egg(0.06f, 0.4f, 0, 0.58f, 0.36f, 0.42f)
                .Join(Limb(new(-0.4f, 0.46f, 0), new(-0.68f, 0.84f, 0), 0.14f, 0.06f), 0.16f)
                .In(Deep)
                .Paint(Egg(0.2f, 0.14f, 0, 0.62f, 0.24f, 0.5f), Foam, 0.02f),
            Egg(-0.7f, 0.9f, 0.15f, 0.12f, 0.05f, 0.17f).Join(Egg(-0.7f, 0.9f, -0.15f, 0.12f, 0.05f, 0.17f), 0.04f).In(Deep),
            Egg(0.4f, 0.42f, 0.33f, 0.04f, 0.05f, 0.03f).In(Palette.Ink), Egg(0.4f, 0.42f, -0.33f, 0.04f, 0.05f, 0.03f).In(Palette.Ink),
            Egg(0.02f, 0.2f, 0.46f, 0.18f, 0.05f, 0.12f).In(Deep)) { Triangles = 2200 },
        new(
            "water",
            Limb(new(0.14f, 0.74f, 0), new(0.14f, 1.1f, 0), 0.05f)
                .Join(Limb(new(0.14f, 1.1f, 0), new(0.4f, 1.02f, 0), 0.06f, 0.08f), 0.06f)
                .Join(Limb(new(0.14f, 1.1f, 0), new(-0.12f, 1.02f, 0), 0.06f, 0.08f), 0.06f)
                .In(Color.Hex("#C5F0F2")))
            {
                // The jet is kept out of the body to have a Shade of its own. It starts at y 0.74,
                // just under the whale's back, and so seems to come out of it.
                Triangles = 250, Shade = 0.2f,
            },
    ];

    static Shape BeachBall()
    {
        var ball = Ball(0, 0.4f, 0, 0.4f).In(Color.White);
        Color[] colors = [Palette.Berry, Palette.Sun, Deep];
        // Three wedges from the axis outwards, a third of a turn apart. Each opens by 2 * atan
        // 0.28, about 31 degrees, and white remains between them. Paint gives back the painted
        // shape, so the result has to be kept for the next round.
        for (var i = 0; i < 3; i++)
            ball = ball.Paint(Slab(0, 1f, 0.01f, new(0, 0), new(0.28f, 1f), new(-0.28f, 1f)).Turned(90, 0, 0)
                .Placed(new(0, 0.4f, 0), new(0, i * 120f, 0)), colors[i], 0.008f);
        // The white cap comes last because it has to cover the point at the top where the wedges
        // meet.
        return ball.Paint(Ball(0, 0.8f, 0, 0.11f), Color.White).Placed(Vector3.Zero, Vector3.Zero);
    }

    /// <summary>They hang through, as ropes do.</summary>
    static IEnumerable<Shape> Ropes()
    {
        // A rope starts and ends at the same height, at x 0 and 1, which is the step between
        // posts, so it meets the next rope there. In between it hangs 0.1 lower: the upper one at
        // 0.4, the lower one at 0.16.
        foreach (var height in (float[])[0.5f, 0.26f])
            yield return Limb(new(0, height, 0), new(0.3f, height - 0.1f, 0), 0.035f)
                .Join(Limb(new(0.3f, height - 0.1f, 0), new(0.7f, height - 0.1f, 0), 0.035f), 0.05f)
                .Join(Limb(new(0.7f, height - 0.1f, 0), new(1f, height, 0), 0.035f), 0.05f)
                .In(Rope);
    }

    /// <summary>
    /// The heights follow the shapes: 0.79 is just below the top of the ball at 0.8, and 0.3 is
    /// about the top of the deck chair's seat.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.DeckChair => [new(-0.2f, 0.3f, 0.14f, Holiday)],
        Thing.Sandcastle => [new(0.05f, 0, 0.74f, BuildSand, 180)],
        Thing.Ball => [new(0, 0.79f, 0, Balance)],
        _ => [],
    };

    DecoConductorRootStateMachine? IPlaything.Conductor => What == Thing.Sandcastle ? Answers.Sandcastle() : null;

    void IPlaything.Complete(DecoPlayable playable)
    {
        if (What != Thing.Sandcastle)
            return;
        // The bone bears the name of the part "castle". The curve ducks to 0.92, rises to 1.1 and
        // is back at 1 when the clip ends, so going back to "Still" makes no jump.
        var proud = Clip.Make("castle_proud", 0.5f);
        proud.Bone("castle").Stretch((0, 1), (0.12f, 0.92f), (0.28f, 1.1f), (0.5f, 1));
        playable.Animate(new ControllerMaker("castle").Layer("Base Layer").State("Still").State(Answers.Shiver, proud).After().Go("Still"));
        // Places are added in the order of Moulds, which is also the order in which Sandcastle
        // gave them to the pies.
        foreach (var mould in Moulds)
            playable.AddPlace(mould);
        // The part names have to exist on the owner, since the lookup is not checked for null.
        // Each pie is switched off as it is collected, so the castle begins without any.
        playable.NamedObjects = [.. Answers.Pies.Select(
            pie => new PlayableHolder.WriteBlackboardData { Key = pie.Part, Object = Unbaked(playable.Owner.FindByName(pie.Part)!) })];
    }

    /// <summary>It comes with a plop and some crumbs, once somebody has made it.</summary>
    static SceneObject Unbaked(SceneObject pie)
    {
        // Crumbs and sound are attached to the pie itself, and it is switched off only after both
        // are in place.
        pie.Add<EffectActivator>().effect = Living.Bits(
            pie.Transform, new(0, 0.1f, 0), "dot", [Sand, WetSand], 10, 0.12f).Get<ParticleSystem>();
        pie.Add<PlaySEOnEnable>().audioData = Behaviours.Steps.Audio(LifeSounds.Plop);
        pie.SetActive(false);
        return pie;
    }
}

sealed class SeasideThings() : PlacedDecorations(Family(102201, static (Seaside.Thing what) => new Seaside(what)));

/*
 * Models the furniture of a cats' playground out of clay shapes and says where a cat can use it.
 * What picks one kind: Parts turns it into named parts, Spots into places with an activity, and
 * Complete adds what the tower and the tunnel need besides. The drawing methods share only the
 * colours and the toes. The spots repeat heights and positions from the drawings as plain numbers,
 * so whoever moves a bed or a cushion has to move its spot as well.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Planned by cats, for cats.</summary>
public sealed record CatYard(CatYard.Thing What = default) : ClayModel, IPlaything
{
    public enum Thing { Tower, Box, YarnBall, ScratchPost, Tunnel, FishBones, Path }

    static readonly Color Plush = Color.Hex("#F2C9A8"),
        Sisal = Color.Hex("#DDB886"),
        Card = Color.Hex("#CF9E66"),
        Yarn = Color.Hex("#E9799B"),
        Mint = Color.Hex("#8FD0B5");

    /// <summary>
    /// Y is a depth here: the paw print of the path puts it on the z axis, so that the toes lie
    /// flat on the ground.
    /// </summary>
    static readonly Vector2[] Toes = [new(-0.3f, 0.1f), new(-0.11f, 0.28f), new(0.11f, 0.28f), new(0.3f, 0.1f)];

    /// <summary>
    /// Path has no arm of its own, so a new Thing that is forgotten here comes out as a paw print
    /// instead of failing.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Tower => Tower(),
        Thing.Box => [new("box", [.. Box()]) { Triangles = 1200 }],
        Thing.YarnBall => [new("yarn", [.. YarnBall()]) { Triangles = 2200 }],
        Thing.ScratchPost => ScratchPost(),
        Thing.Tunnel => [new("tunnel", [.. Tunnel()]) { Triangles = 3000 }],
        Thing.FishBones => Joining.Fence(
            [Drum(0, 0, 0, 0.5f, 0.07f, 0.03f).In(Sisal), Slab(0, 0.1f, 0.035f, Outlines.Cat(0.26f)).Moved(0, 0.6f, 0).In(Mint)],
            [.. FishBones()]),
        _ => Joining.Path([
            Egg(0, 0, -0.12f, 0.27f, 0.05f, 0.22f).In(Yarn),
            .. Toes.Select(static toe => Egg(toe.X, 0, toe.Y, 0.1f, 0.045f, 0.12f).In(Yarn)),
        ],
            Egg(0.5f, 0, 0, 0.06f, 0.03f, 0.06f).In(Plush)),
    };

    /// <summary>
    /// The toy on its cord is a piece of its own, drawn around its own origin: the cord runs from
    /// zero down to -0.26 and ends inside the ball, whose top is at -0.24. The bed starts at 1.3
    /// and is hollowed down to 1.38.
    /// </summary>
    static IEnumerable<Part> Tower() =>
    [
        new("tower",
            Block(0, 0.06f, 0, 1.5f, 0.12f, 1.3f, 0.05f).In(Plush),
            Roped(-0.42f, -0.3f, 1.3f), Roped(0.42f, 0.26f, 0.56f), Roped(0.4f, -0.36f, 0.9f),
            Block(-0.2f, 0.62f, 0.1f, 1.5f, 0.09f, 0.6f, 0.04f).Moved(0.3f, 0, 0).In(Mint),
            Drum(new(-0.36f, 1.3f, -0.26f), 0.18f, 0.42f, 0.48f, 0.06f)
                .Cut(Drum(new(-0.36f, 1.38f, -0.26f), 0.3f, 0.34f, 0.4f, 0.04f), 0.03f).In(Plush),
            Block(0.38f, 0.3f, -0.28f, 0.56f, 0.4f, 0.52f, 0.06f).Cut(Egg(0.38f, 0.28f, 0, 0.17f, 0.17f, 0.4f), 0.02f).In(Mint),
            Egg(0.2f, 0.56f, -0.1f, 0.07f, 0.1f, 0.05f).Join(Egg(0.56f, 0.56f, -0.1f, 0.07f, 0.1f, 0.05f), 0.001f)
                .In(Mint)) { Triangles = 3200 },
        Loose.Piece(
            "seat", new(0.06f, 1.34f, -0.1f), 140, Limb(Vector3.Zero, new(0, -0.26f, 0), 0.012f).In(Palette.Cream),
            Ball(0, -0.32f, 0, 0.08f).In(Yarn)),
    ];

    /// <summary>
    /// Starts at 0.1 and ends 0.02 above the given height, so that both ends are sunk into their
    /// neighbours. A height of 1.3 ends at 1.32, inside the bed that begins at 1.3.
    /// </summary>
    static Shape Roped(float x, float z, float height)
        => Drum(new(x, 0.1f, z), height - 0.08f, 0.1f, 0.1f, 0.02f).In(Sisal).Paint(Bands(new(0.1f, 1, 0), 0.07f, 0.015f), Card, 0.008f);

    /// <summary>The best thing about any parcel.</summary>
    static IEnumerable<Shape> Box()
    {
        // The inner block begins at 0.05 and ends above the rim, which leaves an open top, a floor
        // of 0.05 and walls of 0.04.
        yield return Block(0, 0.19f, 0, 0.8f, 0.38f, 0.7f, 0.02f).Cut(Block(0, 0.3f, 0, 0.72f, 0.5f, 0.62f, 0.01f), 0.01f).In(Card);
        // The flap is drawn with one edge on the origin, 0.13 being half its depth, because Placed
        // turns it before moving it: so it swings around that edge like a hinge on the rim.
        yield return Block(0, 0, 0.13f, 0.74f, 0.03f, 0.26f, 0.01f).Placed(new(0, 0.37f, 0.35f), new(50, 0, 0))
            .In(Color.Lerp(Card, Color.White, 0.25f));
        yield return Block(0, 0, -0.13f, 0.74f, 0.03f, 0.26f, 0.01f).Placed(new(0, 0.37f, -0.35f), new(-28, 0, 0))
            .In(Color.Lerp(Card, Color.White, 0.25f));
        yield return Slab(0, 0.02f, 0.005f, Outlines.Fish(0.36f)).Moved(0, 0.17f, 0.355f).In(Color.Hex("#8A6440"));
        yield return Block(0, 0.08f, 0, 0.7f, 0.08f, 0.6f, 0.04f).In(Palette.Sky);
    }

    static IEnumerable<Shape> YarnBall()
    {
        var ball = Ball(0, 0.46f, -0.05f, 0.46f);
        yield return ball.In(Yarn);
        // Four directions with three strands each. A strand beside the middle needs a smaller ring
        // to stay on the ball: at 0.09 the root gives about 0.451 instead of 0.46.
        foreach (var turn in (Vector3[])[new(20, 0, 10), new(70, 30, 0), new(-40, 70, 20), new(90, 0, 60)])
            foreach (var side in (float[])[-0.09f, 0, 0.09f])
                yield return Ring(new(0, side, 0), MathF.Sqrt(0.46f * 0.46f - side * side), 0.03f)
                    .Placed(new(0, 0.46f, -0.05f), turn).In(Color.Lerp(Yarn, Color.White, side == 0 ? 0.3f : 0.16f));
        // Each limb starts where the one before it ends, so the loose thread stays in one piece.
        yield return Limb(new(0.3f, 0.03f, 0.22f), new(0.5f, 0.03f, 0.5f), 0.03f)
            .Join(Limb(new(0.5f, 0.03f, 0.5f), new(0.16f, 0.03f, 0.62f), 0.03f), 0.04f)
            .Join(Limb(new(0.16f, 0.03f, 0.62f), new(-0.3f, 0.03f, 0.52f), 0.03f), 0.04f)
            .In(Yarn);
        yield return Limb(new(-0.2f, 0.7f, 0.05f), new(0.52f, 1.16f, -0.2f), 0.028f).In(Palette.Wood);
        yield return Ball(0.54f, 1.18f, -0.2f, 0.06f).In(Palette.Sun);
    }

    static IEnumerable<Part> ScratchPost() =>
    [
        new(
            "post",
            Drum(Vector3.Zero, 0.1f, 0.4f, 0.36f, 0.04f).Moved(0, 0, 0.2f).In(Mint),
            Roped(0, 0.2f, 0.92f),
            Drum(new(0, 0.92f, 0.2f), 0.1f, 0.2f, 0.22f, 0.04f).In(Mint),
            Egg(0.12f, 1.06f, 0.2f, 0.06f, 0.1f, 0.04f).In(Mint).Twice()) { Triangles = 1200 },
        Loose.Piece(
            "seat", new(0.2f, 0.96f, 0.28f), 140, Limb(Vector3.Zero, new(0, -0.22f, 0), 0.012f).In(Palette.Cream),
            Slab(0, 0.05f, 0.015f, Outlines.Fish(0.24f)).Moved(0, -0.28f, 0).In(Palette.Sea)),
    ];

    static IEnumerable<Shape> Tunnel()
    {
        // The inner drum is longer than the outer one, 2 against 1.44, and so opens the tube at
        // both ends.
        yield return Lying(
            Drum(new(0, -0.72f, 0), 1.44f, 0.42f, 0.42f, 0.04f).Cut(Drum(new(0, -1f, 0), 2f, 0.35f, 0.35f), 0.02f).In(Palette.Sky));
        // The hoops stand 0.24 apart from -0.72 to 0.72, exactly the length of the tube. Numbers 0
        // and 6 are the thicker ones at the ends; between them white and plush take turns.
        for (var i = 0; i < 7; i++)
            yield return Lying(Ring(new(0, (i - 3) * 0.24f, 0), i % 6 == 0 ? 0.39f : 0.4f, i % 6 == 0 ? 0.055f : 0.04f)
                .In(i % 6 == 0 ? Yarn : i % 2 == 0 ? Plush : Color.White));
        yield return Egg(0.68f, 0.86f, 0.2f, 0.05f, 0.12f, 0.08f).Join(Egg(0.68f, 0.86f, -0.2f, 0.05f, 0.12f, 0.08f), 0.001f).In(Yarn);

        // Lays an upright piece along the x axis and lifts it by 0.42, the radius of the tube, so
        // that it rests on the ground. The ears skip this, as they are given in final coordinates.
        static Shape Lying(Shape piece) => piece.Placed(new(0, 0.42f, 0), new(0, 0, 90));
    }

    static IEnumerable<Shape> FishBones()
    {
        yield return Limb(new(0.12f, 0.34f, 0), new(0.82f, 0.34f, 0), 0.03f).In(Color.White);
        // Each rib loses 0.03 at both ends, which gives lengths of 0.28, 0.22 and 0.16, all
        // centred on the spine at 0.34.
        for (var i = 0; i < 3; i++)
            yield return Limb(new(0.34f + i * 0.15f, 0.2f + i * 0.03f, 0), new(0.34f + i * 0.15f, 0.48f - i * 0.03f, 0), 0.025f)
                .In(Color.White);
        yield return Egg(0.2f, 0.34f, 0, 0.11f, 0.13f, 0.06f).In(Color.White);
        yield return Ball(0.17f, 0.37f, 0.05f, 0.025f).In(Palette.Ink);
        yield return Slab(0, 0.06f, 0.02f, new(0, 0), new(0.16f, 0.14f), new(0.12f, 0), new(0.16f, -0.14f)).Moved(0.78f, 0.34f, 0)
            .In(Color.White);
    }

    /// <summary>Where one hides in the tunnel: so far that it feels whether another one follows.</summary>
    const float Middle = -0.4f;

    /// <summary>
    /// The heights follow the drawings: the watcher at 1.39 is just above the hollow of the bed at
    /// 1.38. Fish bones and path offer nothing to do.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Tower => [new(-0.36f, 1.39f, -0.16f, KeepWatch, Priority: 1), new(0.2f, 0.66f, 0.16f, SitBelowTheTop)],
        Thing.Box => [new(0, 0.1f, 0, FitExactly)],
        Thing.YarnBall => [new(-0.72f, 0, 0, HugYarn, 90)],
        Thing.ScratchPost => [new(0, 0, -0.2f, Scratch)],
        Thing.Tunnel => [new(Middle, 0.06f, 0, CrawlThrough, -90)],
        _ => [],
    };

    void IPlaything.Complete(DecoPlayable playable)
    {
        if (What == Thing.Tower)
            playable.PlayableObjects.Add(playable.Owner.Add<Deco0036_PlayInfo>());
        if (What != Thing.Tunnel)
            return;
        // The first place is the spot itself and has to stay equal to it, hence the constant. The
        // second lies outside, beyond the end of the tube at -0.72, and both look the same way.
        playable.AddPlace(new(Middle, 0.06f, 0), -90);
        playable.AddPlace(new(-1.35f, 0, 0), -90);
    }
}

sealed class CatYardThings() : PlacedDecorations(Family(102601, static (CatYard.Thing what) => new CatYard(what)));

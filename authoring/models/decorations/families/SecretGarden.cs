/*
 * Models a set of garden pieces and names the two on which guests can settle, the hammock and the
 * ladybird. What selects the piece: Parts wraps the shapes from one method into a single named
 * part, or lets Joining build the hedge and the path, which continue into their neighbours. Spots
 * gives heights measured on these shapes, so the two change together. Conductor and Complete are
 * left as inherited, since nothing here moves or answers by itself. SecretGardenThings turns a
 * Thing into its model.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using static Authoring.Behaviours.Playing.Game;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>Everybody knows where it is.</summary>
public sealed record SecretGarden(SecretGarden.Thing What = default) : ClayModel, IPlaything
{
    /// <summary>
    /// Hammock is the default because it comes first, and Path is what the last branch of Parts
    /// builds for everything without a case.
    /// </summary>
    public enum Thing { Hammock, RoseArch, BirdBath, Ladybird, WateringCan, CatHedge, Hedge, Path }

    static readonly Color Green = Color.Hex("#7CC05C"),
        Fresh = Color.Hex("#A2D468"),
        Rose = Color.Hex("#FF8FA8"),
        Marble = Color.Hex("#F3E6DA");

    /// <summary>
    /// The hedge's filling reaches from x 0.1 to 0.9 and so runs into the bushes at both ends,
    /// whose radius is 0.29. Where a hedge stands alone, Joining keeps only rail pieces that begin
    /// before x 0.4: the filling is cut off and mirrored, while the rose, which begins at 0.455, is
    /// left out. For the path, turning the leaf by 90 degrees lays it flat with its tip towards +z.
    /// </summary>
    public override IEnumerable<Part> Parts() => What switch
    {
        Thing.Hammock => [new("hammock", [.. Hammock()]) { Triangles = 2000 }],
        Thing.RoseArch => [new("arch", [.. RoseArch()]) { Triangles = 3000 }],
        Thing.BirdBath => [new("bath", [.. BirdBath()]) { Triangles = 1400 }],
        Thing.Ladybird => [new("stool", [.. Ladybird()]) { Triangles = 1200 }],
        Thing.WateringCan => [new("can", [.. WateringCan()]) { Triangles = 2200 }],
        Thing.CatHedge => [new("hedge", [.. CatHedge()]) { Triangles = 2200 }],
        Thing.Hedge => Joining.Fence([
            Egg(0, 0.24f, 0, 0.29f, 0.29f, 0.29f).In(Green),
            Ball(0.1f, 0.42f, 0.2f, 0.05f).In(Rose),
            Ball(-0.16f, 0.3f, 0.24f, 0.05f).In(Color.White),
        ],
            Egg(0.34f, 0.2f, 0, 0.24f, 0.23f, 0.24f).Join(Egg(0.66f, 0.21f, 0, 0.24f, 0.24f, 0.24f), 0.06f)
                .In(Color.Lerp(Green, Fresh, 0.5f)), Ball(0.5f, 0.36f, 0.2f, 0.045f).In(Rose)),
        _ => Joining.Path([
            Slab(0, 0.06f, 0.02f, Outlines.Leaf(0.84f)).Turned(90, 0, 0).Moved(0, 0.02f, 0).In(Fresh),
            Limb(new(0, 0.045f, -0.36f), new(0, 0.045f, 0.3f), 0.02f).In(Green),
        ], Egg(0.5f, 0.01f, 0, 0.1f, 0.035f, 0.16f).In(Green)),
    };

    /// <summary>Between two trunks that were too young to protest.</summary>
    static IEnumerable<Shape> Hammock()
    {
        yield return Limb(new(0.84f, 0, -0.02f), new(0.9f, 1.02f, -0.02f), 0.09f, 0.06f).In(Palette.Wood).Twice();
        yield return Egg(0.9f, 1.18f, -0.02f, 0.26f, 0.24f, 0.26f).In(Green).Twice();
        yield return Limb(new(0.86f, 0.74f, 0), new(0.56f, 0.42f, 0), 0.02f).In(Palette.Cream).Twice();
        // The bed is an egg hollowed by another one set 0.14 higher. At the lowest point the cloth
        // goes from y 0.18 to 0.3, and the sleeper's spot at 0.34 lies just above that.
        yield return Egg(0, 0.44f, 0, 0.66f, 0.26f, 0.36f)
            .Cut(Egg(0, 0.58f, 0, 0.64f, 0.28f, 0.34f), 0.03f)
            .In(Palette.Cream)
            .Paint(Bands(Vector3.UnitX, 0.24f, 0.12f), Rose, 0.01f);
        yield return Egg(-0.44f, 0.46f, 0, 0.12f, 0.07f, 0.18f).In(Palette.Sky);
    }

    static IEnumerable<Shape> RoseArch()
    {
        // One half of the bow, from the ground upwards. The last point has to stay at x 0, or the
        // mirrored halves would not meet at the top.
        var bow = new Vector3[] { new(0.72f, 0.1f, 0), new(0.74f, 0.7f, 0), new(0.7f, 1.2f, 0), new(0.44f, 1.58f, 0), new(0, 1.72f, 0) };
        // Two bows, one behind the other. The inner loop starts at 1 because each limb joins a
        // point to the one before it, which makes four limbs for five points.
        foreach (var z in (float[])[-0.2f, 0.2f])
            for (var i = 1; i < bow.Length; i++)
                yield return Limb(bow[i - 1] with { Z = z }, bow[i] with { Z = z }, 0.035f).In(Color.White).Twice();
        // Foliage on every point of the bow, 0.24 deep to either side and so wide enough to hide
        // both bows at z -0.2 and 0.2. Even and odd points swap the colours, and the two blossoms
        // of a point never share one.
        for (var i = 0; i < bow.Length; i++)
        {
            yield return Egg(bow[i], new(0.18f, 0.2f, 0.24f)).In(i % 2 == 0 ? Green : Fresh).Twice();
            yield return Ball(bow[i] + new Vector3(-0.06f, 0.05f, 0.22f), 0.085f).In(i % 2 == 0 ? Rose : Color.White).Twice();
            yield return Ball(bow[i] + new Vector3(0.13f, 0.1f, 0.1f), 0.07f).In(i % 2 == 0 ? Color.White : Rose).Twice();
        }
    }

    static IEnumerable<Shape> BirdBath()
    {
        yield return Drum(Vector3.Zero, 0.08f, 0.3f, 0.26f, 0.03f).Join(Drum(new(0, 0.06f, 0), 0.5f, 0.13f, 0.09f, 0.03f), 0.06f)
            .In(Marble);
        // The hollow begins at y 0.6, which leaves a floor 0.08 thick, and goes on past the rim at
        // 0.68 to open the bowl.
        yield return Drum(new(0, 0.52f, 0), 0.16f, 0.2f, 0.44f, 0.05f).Cut(Drum(new(0, 0.6f, 0), 0.2f, 0.28f, 0.4f, 0.03f), 0.02f)
            .In(Marble);
        // The surface lies at 0.63, between floor and rim. Its radius of 0.34 is more than the
        // hollow has there, about 0.3, but less than the outside, about 0.37, so the edge of the
        // water disappears in the marble.
        yield return Drum(0, 0.58f, 0, 0.05f, 0.34f, 0.01f).In(Color.Hex("#9BE3EA"));
        yield return Egg(0.24f, 0.76f, 0, 0.12f, 0.1f, 0.09f)
            .Join(Ball(0.34f, 0.87f, 0, 0.075f), 0.03f)
            .Join(Limb(new(0.14f, 0.78f, 0), new(0.03f, 0.86f, 0), 0.035f, 0.02f), 0.03f)
            .In(Palette.Sky);
        // Built along y and turned by -90 degrees about z, so that it points to +x. It starts at x
        // 0.4, within the head, which ends at 0.415.
        yield return Drum(new(0, 0, 0), 0.06f, 0.025f, 0.004f, 0.002f).Placed(new(0.4f, 0.87f, 0), new(0, 0, -90)).In(Palette.Sun);
        yield return Ball(0.35f, 0.9f, 0.066f, 0.014f).In(Palette.Ink);
    }

    static IEnumerable<Shape> Ladybird()
    {
        var shell = Egg(0, 0.18f, -0.05f, 0.36f, 0.25f, 0.36f).In(Palette.Roof)
            .Paint(Block(0, 0.3f, -0.1f, 0.03f, 0.6f, 0.9f, 0.005f), Palette.Ink, 0.008f);
        // The dots are painted onto the one shell, both sides by hand, and each Paint starts from
        // the last result. The shell is handed out only after the loop, or the dots would be
        // missing.
        foreach (var (x, z) in ((float, float)[])[(0.17f, 0.06f), (0.2f, -0.22f), (-0.17f, 0.06f), (-0.2f, -0.22f)])
            shell = shell.Paint(Ball(x, 0.37f, z, 0.08f), Palette.Ink, 0.01f);
        yield return shell;
        yield return Egg(0, 0.18f, 0.3f, 0.2f, 0.16f, 0.14f).In(Palette.Ink);
        yield return Ball(0.08f, 0.24f, 0.41f, 0.045f).In(Color.White).Twice();
        yield return Limb(new(0.07f, 0.3f, 0.34f), new(0.13f, 0.46f, 0.4f), 0.014f).Join(Ball(0.13f, 0.47f, 0.4f, 0.03f), 0.01f)
            .In(Palette.Ink).Twice();
    }

    /// <summary>Grown over: somebody forgot it here in spring.</summary>
    static IEnumerable<Shape> WateringCan()
    {
        // The cut begins at y 0.2 and ends above the rim at 0.5: the can is open at the top and
        // solid below.
        yield return Drum(new(-0.08f, 0, 0), 0.5f, 0.3f, 0.27f, 0.04f)
            .Cut(Drum(new(-0.08f, 0.2f, 0), 0.5f, 0.23f, 0.23f), 0.02f)
            .In(Palette.Teal)
            .Paint(Bands(Vector3.UnitY, 5f, 0.07f, 0.3f), Palette.Cream, 0.01f);
        yield return Limb(new(0.16f, 0.14f, 0), new(0.44f, 0.52f, 0), 0.05f, 0.04f).In(Palette.Teal);
        // The turn of -38 degrees roughly follows the spout, which leans by about 36 degrees from
        // upright, so the two have to be changed together.
        yield return Drum(Vector3.Zero, 0.07f, 0.05f, 0.11f, 0.01f).Placed(new(0.42f, 0.5f, 0), new(0, 0, -38)).In(Palette.Sun);
        yield return Ring(Vector3.Zero, 0.16f, 0.03f).Placed(new(-0.38f, 0.3f, 0), new(90, 0, 0)).In(Palette.Teal);
        Color[] colors = [Rose, Palette.Sun, Color.White, Palette.Plum, Rose];
        // Flower 0 sits in the middle, 0.14 higher, where the rotation does not move it. Flowers 1
        // to 4 stand 0.17 from the middle, a quarter turn apart, the fourth after a full turn. The
        // array of colours needs an entry for each round.
        for (var i = 0; i < 5; i++)
        {
            var place = new Vector3(-0.08f, 0.58f, 0)
                + Vector3.Transform(new(i == 0 ? 0 : 0.17f, i == 0 ? 0.14f : 0, 0), Matrix4x4.CreateRotationY(i * MathF.Tau / 4f));
            yield return Ball(place - new Vector3(0, 0.08f, 0), 0.13f).In(i % 2 == 0 ? Green : Fresh);
            yield return Egg(place + new Vector3(0, 0.05f, 0), new(0.1f, 0.07f, 0.1f)).In(colors[i]);
        }
    }

    static IEnumerable<Shape> CatHedge()
    {
        yield return Drum(Vector3.Zero, 0.24f, 0.26f, 0.32f, 0.03f).In(Palette.Roof);
        yield return Egg(0, 0.56f, -0.02f, 0.33f, 0.38f, 0.3f).In(Green);
        // The ear is mirrored before it is joined, so that both ears grow softly out of the head.
        // The face looks to +z, and the tail is behind at negative z.
        yield return Egg(0, 1.12f, 0.04f, 0.36f, 0.3f, 0.3f).Join(Egg(0.23f, 1.4f, 0.02f, 0.1f, 0.17f, 0.08f).Twice(), 0.06f).In(Fresh);
        yield return Limb(new(0.2f, 0.5f, -0.24f), new(0.42f, 0.98f, -0.3f), 0.09f, 0.08f).In(Fresh);
        yield return Ball(0.13f, 1.16f, 0.31f, 0.045f).In(Palette.Ink).Twice();
        yield return Ball(0, 1.06f, 0.35f, 0.04f).In(Rose);
        yield return Ball(0.3f, 1.3f, 0.2f, 0.075f).In(Rose);
    }

    /// <summary>
    /// The rider's spot at y 0.42 is just below the top of the shell, 0.18 + 0.25 = 0.43. The
    /// sleeper is turned by 90 degrees because the hammock hangs along x.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => What switch
    {
        Thing.Hammock => [new(0.1f, 0.34f, 0, SleepInHammock, 90)],
        Thing.Ladybird => [new(0, 0.42f, -0.05f, RideLadybird)],
        _ => [],
    };
}

sealed class SecretGardenThings() : PlacedDecorations(Family(102701, static (SecretGarden.Thing what) => new SecretGarden(what)));

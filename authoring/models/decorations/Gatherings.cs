/*
 * Builds two places where a pair can meet, a picnic and a campfire, and lists them under their
 * numbers. Each gives one spot to a host and one to whoever joins, on either side of the middle
 * and turned by opposite angles. Lumps yields the shapes of the single part, and the fire also
 * gets sparks with a sound in Complete.
 */
using Authoring.Behaviours.Playing;
using Authoring.Clay;
using Authoring.Sounds;
using static Authoring.Behaviours.Playing.Gathering;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A checked cloth with something to eat for two.</summary>
public sealed record PicnicRug : ClayModel, IPlaything
{
    /// <summary>
    /// The rug is 0.05 thick and lies on the ground, so 0.05 is its upper side.
    /// </summary>
    IEnumerable<Spot> IPlaything.Spots => [new(-0.62f, 0.05f, 0, HostPicnic, 90), new(0.62f, 0.05f, 0, JoinPicnic, -90)];

    public override IEnumerable<Part> Parts() => [new("rug", [.. Lumps()]) { Triangles = 2200 }];

    static IEnumerable<Shape> Lumps()
    {
        // Bands half as wide as their step give even stripes. The second set is painted across the
        // first, and that makes the check.
        yield return Block(0, 0.025f, 0, 1.9f, 0.05f, 1.7f, 0.02f)
            .In(Palette.Cream)
            .Paint(Bands(Vector3.UnitX, 0.38f, 0.19f), Color.Hex("#FF9AA8"), 0.01f)
            .Paint(Bands(Vector3.UnitZ, 0.34f, 0.17f), Color.Hex("#FF7C8F"), 0.01f);
        yield return Block(0, 0.13f, 0.3f, 0.5f, 0.18f, 0.34f, 0.05f).In(Palette.Wood)
            .Paint(Bands(Vector3.UnitY, 0.06f, 0.03f), Color.Hex("#D3A06C"), 0.005f);
        yield return Limb(new(-0.2f, 0.2f, 0.3f), new(0, 0.42f, 0.3f), 0.025f)
            .Join(Limb(new(0, 0.42f, 0.3f), new(0.2f, 0.2f, 0.3f), 0.025f), 0.02f).In(Palette.Wood);
        yield return Drum(new(0, 0.05f, -0.22f), 0.04f, 0.2f, 0.25f, 0.015f).In(Palette.Sky);
        // The fish is the whole point of it.
        yield return Egg(0, 0.13f, -0.22f, 0.17f, 0.06f, 0.08f).Join(Egg(0.19f, 0.13f, -0.22f, 0.05f, 0.04f, 0.08f), 0.05f).In(Palette.Sea);
        yield return Drum(new(-0.3f, 0.05f, -0.5f), 0.12f, 0.05f, 0.065f).In(Palette.Sun);
        yield return Drum(new(0.3f, 0.05f, -0.5f), 0.12f, 0.05f, 0.065f).In(Palette.Mint);
    }
}

/// <summary>Three fish on sticks around a small fire.</summary>
public sealed record Campfire : ClayModel, IPlaything
{
    IEnumerable<Spot> IPlaything.Spots => [new(-0.72f, 0, 0, HostCampfire, 90), new(0.72f, 0, 0, JoinCampfire, -90)];

    void IPlaything.Complete(DecoPlayable playable) => Living.Sparks(playable.Transform, new(0, 0.4f, 0), LifeSounds.Fire);

    public override IEnumerable<Part> Parts() => [new("fire", [.. Lumps()]) { Triangles = 2600 }];

    static IEnumerable<Shape> Lumps()
    {
        // Eight stones, 45 degrees apart, close the ring.
        for (var i = 0; i < 8; i++)
            yield return Egg(Around(i * 45f, 0.36f, 0.05f), new(0.1f, 0.075f, 0.09f)).In(i % 2 == 0 ? Palette.Stone : Color.Hex("#C9BDB2"));
        // Each log starts on one side and ends 180 degrees further, a little past the middle, so
        // the three cross and seem to hold each other up.
        for (var i = 0; i < 3; i++)
            yield return Limb(Around(i * 120f + 20f, 0.24f, 0.05f), Around(i * 120f + 200f, 0.06f, 0.22f), 0.05f).In(Palette.Wood);
        yield return Egg(0, 0.3f, 0, 0.15f, 0.24f, 0.15f).Join(Egg(0.03f, 0.54f, 0, 0.06f, 0.14f, 0.06f), 0.08f).In(Palette.Roof);
        yield return Egg(0, 0.27f, 0.06f, 0.1f, 0.17f, 0.11f).In(Palette.Sun);
        for (var i = 0; i < 3; i++)
        {
            // The foot, at 0.5, stands outside the stones, which reach about 0.46. The stick leans
            // in to 0.3 at the top, so the fish, 72 percent of the way up, hangs at radius 0.356
            // and height 0.446.
            var (foot, top) = (Around(i * 120f + 90f, 0.5f, 0), Around(i * 120f + 90f, 0.3f, 0.62f));
            yield return Limb(foot, top, 0.016f).In(Palette.Cream);
            yield return Egg(Vector3.Lerp(foot, top, 0.72f), new(0.055f, 0.13f, 0.05f))
                .Join(Egg(Vector3.Lerp(foot, top, 0.45f), new(0.07f, 0.035f, 0.03f)), 0.03f)
                .In(i == 0 ? Color.Hex("#D99B5E") : Palette.Sea);
        }
    }

    /// <summary>
    /// Zero degrees points along z and 90 along x: Around(90, 0.5, 0) gives (0.5, 0, 0).
    /// </summary>
    static Vector3 Around(float degrees, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180f);
        return new Vector3(sin * radius, height, cos * radius);
    }
}

/// <summary>Nobody owns them: they come with those who meet, and go with them.</summary>
sealed class Gatherings() : PlacedDecorations((9000, new PicnicRug()), (9001, new Campfire()))
{
    /// <summary>
    /// Both gatherings get this control. It is added to the root when the function is called, not
    /// when the property is read.
    /// </summary>
    protected override Func<SceneObject, DecoControl> Control => static root => root.Add<CommunicationControl>();
}

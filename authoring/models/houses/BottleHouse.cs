/*
 * Models a house in a giant bottle, either upright and lived in or washed up on its side, and
 * registers both as one house to be mended. Bottle builds the glass upright around the origin for
 * both states; Whole moves it back a little and adds door, windows, letter and furnace, while
 * Washed pierces it and lays it down on the sand of Flotsam.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using static Authoring.Clay.Forms;
using static Authoring.Models.Houses.Carpentry;

namespace Authoring.Models.Houses;

/// <summary>A message in a bottle that was sent by somebody very large. The message said: please make more bottles.</summary>
/// <param name="IsWhole">Or as the sea has left it.</param>
public sealed record BottleHouse(bool IsWhole = true) : ClayModel
{
    /// <summary>
    /// Width is the radius of the bottle, which is thus 2.72 across. Shoulder is the height where
    /// the straight side ends and the neck begins to form.
    /// </summary>
    const float Width = 1.36f, Shoulder = 1.62f;

    static readonly Color Glass = Color.Hex("#7FC9B9"),
        Shine = Color.Hex("#D9F5EC"),
        Depth = Color.Hex("#3F7F86"),
        Cork = Color.Hex("#D9AE7C"),
        Label = Color.Hex("#FFF3DC");

    public override IEnumerable<Part> Parts()
        => IsWhole ? Whole() : [new("bottle", [.. Washed()]) { Triangles = 2600 }, new("sand", [.. Flotsam()]) { Triangles = 900 }];

    static IEnumerable<Part> Whole()
    {
        // Glass and wooden foot go back by 0.15, and the side windows below by the same, since
        // they are placed around the bottle's axis. Changing one of these alone lifts the windows
        // off the glass.
        yield return new("bottle", [
            .. Bottle(Glass, Shine).Select(static shape => shape.Moved(0, 0, -0.15f)),
            Drum(new(0, 0, -0.15f), 0.2f, Width + 0.1f, Width + 0.06f, 0.05f).In(Palette.Wood),
        ]) { Triangles = 2300 };
        yield return new("house", [
            .. Doorway(new(0, 0.05f, 1.14f)),
            .. SideWindows(new(0, 0.85f, Width - 0.02f), 0.42f, 0.42f, 46).Select(static shape => shape.Moved(0, 0, -0.15f)),
            .. Letter(),
            .. Furnace(),
        ]) { Triangles = 2300 };
        yield return FrontDoor(new(0, 0.05f, 1.14f), Palette.Roof);
    }

    static IEnumerable<Shape> Bottle(Color glass, Color shine)
    {
        // Each drum begins inside the one before: the side ends at 1.62, the shoulder runs from
        // 1.52 to 2.14, the neck from 2.02 to 2.64. Without the overlap the joints would have
        // nothing to blend.
        var body = Drum(Vector3.Zero, Shoulder, Width, Width, 0.12f)
            .Join(Drum(new(0, Shoulder - 0.1f, 0), 0.62f, Width - 0.08f, 0.5f, 0.1f), 0.2f)
            .Join(Drum(new(0, Shoulder + 0.4f, 0), 0.62f, 0.46f, 0.44f, 0.05f), 0.14f);
        yield return body.In(glass);
        // Its distance from the axis is about 1.355, nearly the bottle's radius, so half of the
        // streak is sunk in the glass.
        yield return Limb(new(1.16f, 1.16f, 0.7f), new(1.16f, 1.42f, 0.7f), 0.08f).In(shine);
        yield return Limb(new(1.13f, 1.64f, 0.68f), new(1.12f, 1.67f, 0.67f), 0.08f).In(shine);
        yield return Ring(new(0, Shoulder + 0.94f, 0), 0.46f, 0.09f).In(glass);
        // Begins at 2.52, below the neck's end at 2.64, and is narrower there than the neck, so it
        // looks pushed in.
        yield return Drum(new(0, Shoulder + 0.9f, 0), 0.44f, 0.36f, 0.44f, 0.08f).In(Cork);
    }

    /// <summary>It hangs above the door, so that nobody has to open the bottle for it.</summary>
    static IEnumerable<Shape> Letter()
    {
        // Paper and seal are built around the origin and all get the same Placed, which keeps the
        // seal on the tilted paper. A change to it has to be made in each of the three places.
        yield return Block(0, 0, 0, 0.86f, 0.46f, 0.06f, 0.04f).In(Label).Placed(new(0, 1.6f, 1.18f), new(-8, 0, -3));
        yield return Egg(0, -0.03f, 0.03f, 0.08f, 0.06f, 0.03f).In(Palette.Berry).Placed(new(0, 1.6f, 1.18f), new(-8, 0, -3));
        // The outer two sit lower than the middle one, at 0.075 - 0.09 * 0.25 = 0.0525 against
        // 0.075, which makes an arch over the larger spot.
        foreach (var x in (float[])[-0.09f, 0, 0.09f])
            yield return Ball(x, 0.075f - MathF.Abs(x) * 0.25f, 0.03f, 0.034f).In(Palette.Berry)
                .Placed(new(0, 1.6f, 1.18f), new(-8, 0, -3));
    }

    /// <summary>Leans on the bottle's side, and keeps it warm.</summary>
    static IEnumerable<Shape> Furnace()
    {
        // Stands about 1.46 from the bottle's axis with a radius of 0.42, so it is pressed some
        // 0.3 into the glass and no gap opens between them.
        yield return Drum(new(-1.42f, 0, -0.5f), 0.9f, 0.42f, 0.36f, 0.08f).In(Color.Hex("#C97B5C"))
            .Paint(Bands(Vector3.UnitY, 0.22f, 0.03f), Color.Hex("#E9B294"), 0.01f);
        yield return Limb(new(-1.42f, 0.8f, -0.5f), new(-1.42f, 2.2f, -0.5f), 0.13f).In(Palette.Stone);
        yield return Drum(-1.42f, 2.14f, -0.5f, 0.1f, 0.2f, 0.03f).In(Palette.Roof);
    }

    /// <summary>On its side, where the flood has dropped it; one can see right into it.</summary>
    static IEnumerable<Shape> Washed()
    {
        // The hole is cut into the upright bottle's front at a height of 0.55. Only then is the
        // whole laid over by 83 degrees and shrunk to 0.82, so the hole's numbers are in the
        // upright bottle's measure.
        foreach (var shape in Bottle(Color.Lerp(Glass, Palette.Stone, 0.25f), Shine))
            yield return shape.Holed(new(0.2f, 0.55f, 1.2f), 0.46f, Depth).Placed(new(1.15f, 0.72f, -0.1f), new(0, 0, 83), 0.82f);
    }

    static IEnumerable<Shape> Flotsam()
    {
        // Its middle is below the ground, so just a flat mound up to 0.24 can be seen.
        yield return Egg(0.2f, -0.1f, 0.1f, 1.9f, 0.34f, 1.3f).In(Color.Hex("#E8CF98"));
        yield return Block(0, 0, 0, 0.8f, 0.05f, 0.5f, 0.02f).In(Label).Placed(new(0.75f, 0.16f, 1.3f), new(6, 24, 4));
        yield return Limb(new(-1.5f, 0.14f, 0.9f), new(-0.5f, 0.2f, 1.35f), 0.08f, 0.05f).In(Palette.Wood);
        foreach (var (x, z, size) in ((float, float, float)[])[(1.6f, 0.8f, 0.16f), (1.85f, 0.5f, 0.1f), (-0.1f, 1.35f, 0.1f)])
            yield return Egg(x, 0.12f, z, size, size * 0.6f, size).In(Palette.Berry);
    }
}

/// <summary>In the west of the bay.</summary>
sealed class GlassWorks()
    : MendedHouse(1131, place: 10, new(-8.8f, -12.4f), new BottleHouse(IsWhole: false), new BottleHouse(), static () => new GlassMaking());

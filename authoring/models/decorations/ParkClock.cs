/*
 * Models a clock on a post in four parts and makes its hands movable. Parts keeps post, dial and
 * hands apart, so that a hand can turn without the rest. The hands carry the names held in the two
 * public constants, and ParkClocks looks them up by those names to give their transforms to a
 * ClockControl.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A cat's face on a post, with hands for whiskers. It is right, whatever the cats make of that.</summary>
public sealed record ParkClock : ClayModel
{
    public const string Hour = "hour", Minute = "minute";

    /// <summary>
    /// Middle of the dial's face, just in front of the disc, which ends at z = 0.095 + 0.03 =
    /// 0.125. Marks and hands are set out from here.
    /// </summary>
    static readonly Vector3 Dial = new(0, 1.36f, 0.13f);

    public override IEnumerable<Part> Parts() =>
    [
        new("clock", [.. Lumps()]) { Triangles = 1500 },
        // The hands don't stay where they are made: no shade of theirs may stay there.
        new("dial", Drum(Vector3.Zero, 0.03f, 0.29f, 0.29f, 0.012f).Turned(90, 0, 0).Moved(Dial with { Z = 0.095f }).In(Palette.Cream))
        {
            Triangles = 300, Shade = 0f,
        },
        Hand(Hour, 0.13f, 0.026f, 0.02f), Hand(Minute, 0.2f, 0.018f, 0.045f),
    ];

    static IEnumerable<Shape> Lumps()
    {
        yield return Drum(0, 0, 0, 0.14f, 0.2f, 0.05f).Join(Limb(new(0, 0.1f, 0), new(0, 1.1f, 0), 0.07f, 0.055f), 0.08f).In(Palette.Wood);
        yield return Ring(new(0, 0.5f, 0), 0.065f, 0.03f).In(Palette.Sun);
        yield return Drum(Vector3.Zero, 0.2f, 0.36f, 0.36f, 0.05f)
            .Turned(90, 0, 0)
            .Moved(Dial with { Z = -0.1f })
            .Join(Limb(new(0.2f, 1.6f, 0), new(0.27f, 1.75f, 0), 0.1f, 0.035f).Twice(), 0.04f)
            .In(Palette.Roof);
        // Only the quarters get a mark. Hour 3 gives an angle of π/2, so sin = 1 and cos = 0 put
        // its ball 0.235 out along +x.
        for (var hour = 0; hour < 12; hour += 3)
        {
            var (sin, cos) = MathF.SinCos(hour * MathF.PI / 6);
            yield return Ball(Dial + new Vector3(sin * 0.235f, cos * 0.235f, 0), hour == 0 ? 0.034f : 0.024f)
                .In(hour == 0 ? Palette.Berry : Palette.Teal);
        }
        yield return Ball(Dial + new Vector3(0, 0, 0.045f), 0.035f).In(Palette.Berry);
    }

    /// <summary>Points at twelve.</summary>
    static Part Hand(string name, float length, float width, float before)
    {
        // The limb starts at the point that also becomes Pivot, so the hand swings about the
        // dial's middle. The different offsets keep the hands from sharing a plane: z is 0.15 for
        // the hour and 0.175 for the minute.
        var axis = Dial + new Vector3(0, 0, before);
        return new(name, Limb(axis, axis + new Vector3(0, length, 0), width).In(Palette.Ink)) { Pivot = axis, Triangles = 90 };
    }
}

sealed class ParkClocks() : PlacedDecorations((101037, new ParkClock()))
{
    protected override Func<SceneObject, DecoControl> Control => static root =>
    {
        var clock = root.Add<ClockControl>();
        (clock.hour, clock.minute) = (root.FindByName(ParkClock.Hour)!.Transform, root.FindByName(ParkClock.Minute)!.Transform);
        return root.Add<DecoControl>();
    };
}

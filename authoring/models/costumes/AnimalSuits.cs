/*
 * Animal costumes, each with a body part and a head part. The base class supplies Suit and Hood,
 * cut from the Mewkin's own shape, and each record paints them and adds ears, spikes, teeth or
 * wings. Twice adds the mirrored copy for the other side, so paired pieces are given for one side
 * only. Where the triangle count preset by OnBody or OnHead is too low for the detail, a with
 * expression replaces it. The outfit list at the end registers one instance of each suit.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>Two feelers, two small wings, and stripes all around.</summary>
public sealed record BeeSuit : Costume
{
    /// <summary>
    /// The wing is placed before Twice, so the mirrored one leans the other way. On the head there
    /// is no hood: a block only 0.034 deep cuts a narrow arch out of a head-sized egg, and the
    /// feelers stand on it.
    /// </summary>
    public override IEnumerable<Part> Parts() =>
    [
        OnBody(Suit(0.11f).Join(Egg(0, 0.26f, 0, 0.2f, 0.16f, 0.2f), 0.04f).In(Palette.Sun)
            .Paint(Bands(Vector3.UnitY, 0.092f, 0.044f), Palette.Ink, 0.008f),
            Egg(0, 0, 0, 0.1f, 0.14f, 0.018f).Placed(new(0.12f, 0.43f, -0.2f), new(20, 0, -38))
                .Twice().In(Color.Hex("#E4F6FF"))) with { Triangles = 1500 },
        OnHead(
Egg(0, 0.72f, -0.005f, 0.296f, 0.228f, 0.244f).Within(Block(0, 0.9f, 0.02f, 0.8f, 0.34f, 0.034f, 0.01f), 0.008f).In(Palette.Ink),
            Limb(new(0.06f, 0.93f, 0.02f), new(0.12f, 1.08f, 0.07f), 0.012f).Twice().In(Palette.Ink),
            Ball(0.122f, 1.095f, 0.075f, 0.034f).Twice().In(Palette.Sun)),
    ];
}

/// <summary>A green hood that watches the sky with eyes of its own.</summary>
public sealed record FrogSuit(string Skin = "#8CCB5E", string Belly = "#F4F7C5") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        // Lid, white and pupil are balls that get smaller but move forwards, so each one looks out
        // of the last: their fronts lie at z = 0.168, 0.18 and 0.188.
        var green = Color.Hex(Skin);
        return
        [
            OnBody(Suit().In(green).Paint(Egg(0, 0.27f, 0.2f, 0.11f, 0.14f, 0.1f), Color.Hex(Belly), 0.01f)),
            OnHead(Hood().In(green).Paint(Ball(0.18f, 0.575f, 0.12f, 0.045f).Twice(), Color.Hex("#FFB3AE"), 0.03f),
                Ball(0.13f, 0.945f, 0.1f, 0.068f).Twice().In(green),
                Ball(0.135f, 0.955f, 0.13f, 0.05f).Twice().In(Color.White),
                Ball(0.137f, 0.958f, 0.162f, 0.026f).Twice().In(Palette.Ink)) with { Triangles = 1300 },
        ];
    }
}

/// <summary>Black, white, and a little waddle.</summary>
public sealed record PenguinSuit(string Coat = "#5E6A8E") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        // The white patch on the hood is larger than the opening for the face, 0.262 by 0.186
        // against 0.226 by 0.152, so a white rim stays visible around it. A change to the opening
        // in Hood needs one here too.
        var coat = Color.Hex(Coat);
        return
        [
            OnBody(Suit(0.1f).Join(Egg(0, 0.25f, 0, 0.2f, 0.175f, 0.2f), 0.04f).In(coat)
                .Paint(Egg(0, 0.26f, 0.2f, 0.14f, 0.17f, 0.14f), Color.White, 0.01f)),
            OnHead(
                Hood().In(coat).Paint(Egg(0, 0.66f, 0.25f, 0.262f, 0.186f, 0.17f), Color.White, 0.008f),
                Egg(0, 0.848f, 0.235f, 0.05f, 0.026f, 0.075f).In(Palette.Sun),
                Ball(0.085f, 0.885f, 0.178f, 0.02f).Twice().In(Palette.Ink)) with { Triangles = 1300 },
        ];
    }
}

/// <summary>Spikes from the forehead down to the tail. It is said to be fierce.</summary>
public sealed record DinosaurSuit(string Skin = "#6CC3B4", string Spikes = "#FFB03B") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var (skin, spike) = (Color.Hex(Skin), Color.Hex(Spikes));
        // One spike for all, with its foot at the origin, so that turning it swings the tip and
        // leaves the foot in place. Along the head the tilt goes from 26 degrees forwards to 78
        // backwards, following the curve of the skull. The stripes on the belly are limited to the
        // same egg as its pale colour; the two must be changed together.
        var cone = Drum(Vector3.Zero, 0.1f, 0.045f, 0.006f, 0.012f);
        return
        [
            OnBody([
                Suit().In(skin).Paint(Egg(0, 0.26f, 0.2f, 0.105f, 0.15f, 0.1f), Color.Hex("#FFF0C9"), 0.01f)
                    .Paint(
                        Bands(Vector3.UnitY, 0.06f, 0.008f).Within(Egg(0, 0.26f, 0.2f, 0.105f, 0.15f, 0.1f), 0.001f),
                        Color.Hex("#F0CF94"), 0.004f),
                cone.Placed(new(0, 0.4f, -0.13f), new(-70, 0, 0)).In(spike), cone.Placed(new(0, 0.3f, -0.155f), new(-80, 0, 0)).In(spike)]),
            OnHead(
                Hood().In(skin),
                cone.Placed(new(0, 0.92f, 0.11f), new(26, 0, 0)).In(spike),
                cone.Placed(new(0, 0.935f, -0.02f), new(-4, 0, 0), 1.15f).In(spike),
                cone.Placed(new(0, 0.89f, -0.15f), new(-42, 0, 0), 1.1f).In(spike),
                cone.Placed(new(0, 0.77f, -0.22f), new(-78, 0, 0)).In(spike)) with { Triangles = 1300 },
        ];
    }
}

/// <summary>Wool, wool, and two small ears.</summary>
public sealed record SheepSuit(string Wool = "#FFF8EA") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        // Merge melts suit and curls into one soft mass before the colour goes on, so no seams
        // show between the balls.
        var wool = Color.Hex(Wool);
        return
        [
            OnBody(Merge(0.03f, [Suit(0.12f), .. Curls(8, 0.2f, 0.18f, 0.07f), .. Curls(8, 0.3f, 0.175f, 0.068f)])
                .In(wool)) with { Triangles = 1700 },
            OnHead(
                Merge(0.03f, [Ball(0, 0.93f, 0.0f, 0.08f), .. Curls(7, 0.9f, 0.115f, 0.07f)]).In(wool),
                Egg(0, 0, 0, 0.035f, 0.08f, 0.02f).Placed(new(0.305f, 0.78f, 0.02f), new(0, 0, 104))
                    .Twice().In(Color.Hex("#C9A58A"))) with { Triangles = 900 },
        ];
    }

    /// <summary>
    /// A level ring of balls around the y axis, evenly spaced, with the first at the front. Eight
    /// of them stand 45 degrees apart; a count of zero gives none.
    /// </summary>
    static IEnumerable<Shape> Curls(int count, float y, float radius, float size)
    {
        for (var i = 0; i < count; i++)
            yield return Ball(MathF.Sin(i * MathF.Tau / count) * radius, y, MathF.Cos(i * MathF.Tau / count) * radius, size);
    }
}

/// <summary>Teeth around the face and a fin on the back of the head: whoever swims behind it feels safe.</summary>
public sealed record SharkSuit(string Skin = "#7FA9CF") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        // The fin is drawn flat in the xy plane, so a quarter turn around y is needed to set it
        // along the head, edge to the front.
        var skin = Color.Hex(Skin);
        return
        [
            OnBody(Suit().In(skin).Paint(Egg(0, 0.26f, 0.2f, 0.12f, 0.17f, 0.12f), Color.White, 0.01f)),
            OnHead([
                Hood().In(skin),
                Slab(0, 0.045f, 0.015f, new(-0.1f, -0.05f), new(0.1f, -0.05f), new(-0.05f, 0.15f))
                    .Placed(new(0, 0.94f, -0.06f), new(0, 90, 0)).In(skin),
                .. Teeth(),
                Ball(0.16f, 0.86f, 0.185f, 0.022f).Twice().In(Palette.Ink),
            ]) with { Triangles = 1400 },
        ];
    }

    static IEnumerable<Shape> Teeth()
    {
        // The middle tooth is the highest and foremost; the outer ones are lowered, set back and
        // tilted to follow the upper edge of the hood's opening. Turned by 180 degrees, they hang
        // from y = 0.822, just above that edge at 0.814.
        for (var i = -2; i <= 2; i++)
            yield return Drum(Vector3.Zero, 0.045f, 0.022f, 0.003f, 0.006f)
                .Placed(new(i * 0.062f, 0.822f - MathF.Abs(i) * 0.013f, 0.222f - MathF.Abs(i) * 0.012f), new(180, 0, i * -8))
                .In(Color.White);
    }
}

/// <summary>
/// In every row the second number is the first plus 100.
/// </summary>
sealed class AnimalOutfits() : Outfits(
    (1117, 1217, new BeeSuit()),
    (1118, 1218, new FrogSuit()),
    (1123, 1223, new PenguinSuit()),
    (1131, 1231, new DinosaurSuit()),
    (1132, 1232, new SheepSuit()),
    (1134, 1234, new SharkSuit()));

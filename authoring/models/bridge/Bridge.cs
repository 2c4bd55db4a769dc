using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Bridges;

/// <summary>
/// A piece of the bridge from which Mewkins fish. It leads out to +z over the water, whose surface lies at y = 0. The first
/// piece begins on the beach; each has a balcony on either side.
/// </summary>
public sealed record BridgePiece(int Number) : ClayModel
{
    const float Plank = 0.4f, Width = 1.5f;

    /// <summary>The height of the deck, how long the first piece is, and each of the others.</summary>
    public const float Top = 0.5f, First = 3.6f, Next = 2f;

    static readonly Color Dark = Color.Hex("#9C6C45"), Light = Color.Hex("#EFC58C"), Warm = Color.Hex("#D3A06C");

    public static float EndOf(int piece) => First + piece * Next;

    /// <summary>The middle of its balconies.</summary>
    public static Vector3 BalconyOf(int piece, int side) => new(side * 1.3f, Top, EndOf(piece) - 1f);

    public override IEnumerable<Part> Parts()
        => [new("bridge", [.. Deck(), .. Balconies(), .. Posts()]) { Triangles = Number == 0 ? 3000 : 2000 }];

    float Begin => Number == 0 ? 0f : EndOf(Number - 1);

    IEnumerable<Shape> Deck()
    {
        var length = EndOf(Number) - Begin;
        for (var i = 0; i < (int)MathF.Round(length / Plank); i++)
            yield return Block(0, Top - 0.05f, Begin + (i + 0.5f) * Plank, Width + i % 2 * 0.08f, 0.1f, Plank - 0.03f, 0.035f)
                .In(i % 3 == 1 ? Warm : Light);
        yield return Block(0.55f, Top - 0.15f, Begin + length / 2f, 0.12f, 0.12f, length - 0.06f, 0.04f).In(Dark).Twice();
        if (Number == 0)
            foreach (var (step, z) in ((float, float)[])[(0.32f, -0.22f), (0.16f, -0.56f)])
                yield return Block(0, step - 0.05f, z, Width - 0.1f, 0.12f, 0.36f, 0.04f).In(Warm);
    }

    /// <summary>Round, so that one can look in all directions while nothing bites.</summary>
    IEnumerable<Shape> Balconies()
    {
        var middle = BalconyOf(Number, 1);
        yield return Drum(middle - new Vector3(0, 0.1f, 0), 0.1f, 0.6f, 0.6f, 0.035f).In(Light)
            .Paint(Bands(Vector3.UnitZ, 0.26f, 0.025f), Dark, 0.01f).Twice();
        yield return Ring(middle - new Vector3(0, 0.1f, 0), 0.58f, 0.045f).In(Dark).Twice();
        yield return Limb(middle with { Y = -0.7f }, middle with { Y = Top - 0.1f }, 0.1f).In(Dark).Twice();
    }

    /// <summary>With a rope between them, where nobody needs to get through.</summary>
    IEnumerable<Shape> Posts()
    {
        float[] posts = Number == 0 ? [0.1f, 1f, 1.9f] : [Begin + 0.1f];
        foreach (var z in posts)
        {
            yield return Limb(new(0.8f, -0.7f, z), new(0.8f, Top + 0.42f, z), 0.075f).In(Dark).Twice();
            yield return Ball(0.8f, Top + 0.46f, z, 0.1f).In(Palette.Cream).Twice();
        }
        for (var i = 1; i < posts.Length; i++)
        {
            var (from, to) = (new Vector3(0.8f, Top + 0.34f, posts[i - 1]), new Vector3(0.8f, Top + 0.34f, posts[i]));
            var middle = (from + to) / 2f - new Vector3(0, 0.1f, 0);
            yield return Limb(from, middle, 0.028f).In(Palette.Cream).Twice();
            yield return Limb(middle, to, 0.028f).In(Palette.Cream).Twice();
        }
    }
}

/// <summary>Ends the bridge where its last piece does: a bar with a life belt, so that nobody walks on in a daydream.</summary>
public sealed record BridgeEnd : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("end",
            Limb(new(0.68f, BridgePiece.Top - 0.05f, -0.08f), new(0.68f, BridgePiece.Top + 0.62f, -0.08f), 0.07f)
                .In(Color.Hex("#9C6C45")).Twice(),
            Ball(0.68f, BridgePiece.Top + 0.66f, -0.08f, 0.095f).In(Palette.Cream).Twice(),
            Limb(new(0, BridgePiece.Top + 0.48f, -0.08f), new(0.68f, BridgePiece.Top + 0.48f, -0.08f), 0.05f).In(Palette.Wood).Twice(),
            Ring(Vector3.Zero, 0.2f, 0.06f)
                .In(Palette.Roof)
                .Paint(Bands(Vector3.UnitX, 0.34f, 0.1f), Palette.Cream, 0.01f)
                .Placed(new(0, BridgePiece.Top + 0.38f, 0), new(90, 0, 0))) { Triangles = 700 },
    ];
}

/// <summary>What the storm has left of the bridge: some posts, a plank that knows the way, and a sign.</summary>
public sealed record BrokenBridge : ClayModel
{
    static readonly Color Old = Color.Hex("#A98A6B"), Grey = Color.Hex("#8A7059");

    public override IEnumerable<Part> Parts() => [new("ruin", [.. Posts(), .. Planks(), .. Sign()]) { Triangles = 2200 }];

    static IEnumerable<Shape> Posts()
    {
        foreach (var (x, z, top, lean) in ((float, float, float, float)[])[
            (-0.8f, 0.1f, 0.9f, 4), (0.8f, 0.1f, 0.8f, -8), (-0.8f, 1.4f, 0.8f, -6), (0.8f, 1.5f, 0.45f, 12),
            (-0.75f, 2.8f, 0.5f, 14), (0.85f, 3f, 0.75f, -5), (0.5f, 4.5f, 0.4f, 9),
        ])
            yield return Limb(new(0, -0.8f, 0), new(0, top, 0), 0.08f).In(Grey).Placed(new(x, 0, z), new(lean, 0, lean));
    }

    static IEnumerable<Shape> Planks()
    {
        foreach (var (x, y, z, turn, tilt) in ((float, float, float, float, float)[])[
            (0, 0.45f, 0.1f, 0, 0),
            (0.05f, 0.45f, 0.52f, 3, 0),
            (-0.1f, 0.44f, 0.95f, -7, 3),
            (0.1f, 0.3f, 1.5f, 18, 15),
            (-0.5f, 0.03f, 2.4f, 55, 3),
            (1.5f, 0.02f, 2.2f, -30, -3),
            (0.2f, 0.02f, 3.7f, 80, 2),
        ])
            yield return Block(0, 0, 0, 1.5f, 0.09f, 0.36f, 0.03f).In(z < 1f ? Old : Color.Lerp(Old, Grey, 0.4f))
                .Placed(new(x, y, z), new(0, turn, tilt));
    }

    /// <summary>A fish. So low that whoever stands behind it is seen.</summary>
    static IEnumerable<Shape> Sign()
    {
        const float side = -1.55f, middle = 0.55f;
        yield return Limb(new(side, 0, -0.35f), new(side, middle - 0.05f, -0.35f), 0.05f).In(Palette.Wood);
        yield return Block(side, middle, -0.35f, 0.74f, 0.5f, 0.09f, 0.05f).In(Palette.Cream);
        foreach (var face in (float[])[-0.41f, -0.29f])
            yield return Egg(side - 0.04f, middle, face, 0.19f, 0.12f, 0.03f)
                .Join(Egg(side + 0.22f, middle, face, 0.06f, 0.11f, 0.03f), 0.05f).In(Palette.Roof);
    }
}

/// <summary>What lies at a spot: a cushion to stand on, and a bucket for whoever bites.</summary>
public sealed record FishingSpot(bool IsRight) : ClayModel
{
    public override IEnumerable<Part> Parts()
    {
        var side = IsRight ? 1f : -1f;
        return
        [
            new("spot",
                Egg(0, 0.02f, 0, 0.26f, 0.05f, 0.24f).In(IsRight ? Palette.Roof : Palette.Teal)
                    .Paint(Ring(new(0, 0.05f, 0), 0.15f, 0.02f), Palette.Cream, 0.01f),
                Drum(new(side * 0.42f, 0, 0.14f), 0.24f, 0.1f, 0.14f, 0.02f)
                    .Cut(Drum(new(side * 0.42f, 0.05f, 0.14f), 0.3f, 0.08f, 0.12f, 0.02f), 0.01f).In(Palette.Sun),
                Drum(new(side * 0.42f, 0.05f, 0.14f), 0.12f, 0.08f, 0.105f, 0.02f).In(Palette.Sea)) { Triangles = 500 },
        ];
    }
}

/// <summary>A rod of bamboo; 0 is where one holds it.</summary>
public sealed record FishingRod : ClayModel
{
    public const float Reach = 1.05f;

    public override IEnumerable<Part> Parts() =>
    [
        new("rod",
            Limb(new(0, -0.14f, 0), new(0, 0.16f, 0.06f), 0.034f).In(Palette.Wood),
            Limb(new(0, 0.14f, 0.05f), new(0, Reach, 0.42f), 0.022f, 0.01f).In(Color.Hex("#D9B45C"))
                .Paint(Bands(Vector3.UnitY, 0.22f, 0.025f), Palette.Wood, 0.01f),
            Ball(0.035f, 0.08f, 0.03f, 0.045f).In(Palette.Roof)) { Triangles = 260, Cell = 0.012f },
    ];
}

/// <summary>Dances on the water; when it stops, something has a plan.</summary>
public sealed record FishingFloat : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("float",
            Ball(0, 0.03f, 0, 0.085f).In(Palette.Roof).Paint(Beyond(new(0, 0.03f, 0), Vector3.UnitY), Color.White, 0.01f),
            Limb(new(0, 0.1f, 0), new(0, 0.2f, 0), 0.014f).In(Palette.Sun),
            Ring(new(0, 0.005f, 0), 0.2f, 0.012f).In(Color.White)) { Triangles = 260 },
    ];
}

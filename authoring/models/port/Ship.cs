using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Ports;

/// <summary>A round-bellied sailing ship with a cat's face on its sail; its bow points to +z, its waterline lies at y = 0.</summary>
public sealed record Ship : ClayModel
{
    static readonly Color Plank = Color.Hex("#E39B5C"), Rail = Color.Hex("#9C6C45"), Sail = Color.Hex("#FFF6E0");

    /// <summary>Degrees by which the sail is turned to those on the shore.</summary>
    const float Trim = 55f;

    /// <summary>The height of the deck, and how far back the captain stands.</summary>
    public const float Deck = 0.66f, Helm = -0.95f;

    public override IEnumerable<Part> Parts() =>
    [
        new("hull",
            Egg(0, 0.86f, 0, 0.98f, 1.12f, 1.85f)
                .Within(Beyond(new(0, 1.02f, 0), Vector3.UnitY), 0.06f)
                .Cut(Egg(0, 1.3f, 0, 0.84f, 0.68f, 1.68f), 0.05f)
                .In(Plank)
                .Paint(Beyond(new(0, 0.42f, 0), Vector3.UnitY), Color.Hex("#F2785C"), 0.04f),
            Block(0, Deck - 0.04f, 0, 1.3f, 0.06f, 2.6f, 0.03f).In(Palette.Wood).Paint(Bands(Vector3.UnitX, 0.25f, 0.015f), Rail, 0.01f),
            Limb(new(0, 0.95f, 1.6f), new(0, 1.4f, 2.35f), 0.07f, 0.04f).In(Rail)) { Triangles = 3400, Cell = 0.055f },
        new("rigging",
        [
            Limb(new(0, 0.4f, 0.25f), new(0, 3.7f, 0.25f), 0.08f, 0.05f).In(Rail),
            .. SailCloth().Select(static part => part.Turned(0, Trim, 0).Moved(0, 0, 0.15f)),
            Slab(0f, 0.04f, 0.01f, new(0, 3.72f), new(0.62f, 3.56f), new(0, 3.38f)).Moved(0, 0, 0.25f).In(Color.Hex("#5DB5AC")),
        ]) { Triangles = 3400, Cell = 0.05f },
    ];

    /// <summary>Full of wind. The face looks back at those who wave.</summary>
    static IEnumerable<Shape> SailCloth()
    {
        yield return Limb(new(-1.15f, 3.15f, 0.2f), new(1.15f, 3.15f, 0.2f), 0.045f).In(Rail);
        yield return Egg(0, 2.15f, 0.1f, 1.15f, 1.05f, 0.55f).Cut(Egg(0, 2.15f, 0.1f, 1.06f, 0.96f, 0.46f), 0.02f)
            .Within(Beyond(new(0, 0, 0.14f), -Vector3.UnitZ), 0.03f).Within(Beyond(new(0, 3.1f, 0), Vector3.UnitY), 0.03f).In(Sail);
        foreach (var side in (float[])[-1, 1])
        {
            var (root, tip) = (new Vector3(side * 0.74f, 2.9f, 0.24f), new Vector3(side * 0.96f, 3.4f, 0.2f));
            yield return Limb(root, tip, 0.34f, 0.06f).In(Sail)
                .Paint(Limb(root + new Vector3(0, 0, 0.3f), tip + new Vector3(0, -0.1f, 0.1f), 0.2f, 0.03f), Color.Hex("#FF9BB0"), 0.02f);
            yield return Ring(Vector3.Zero, 0.085f, 0.024f)
                .Turned(90, 0, 0)
                .Moved(side * 0.085f, 1.95f, 0.66f)
                .Within(Beyond(new(0, 1.95f, 0), Vector3.UnitY), 0.01f)
                .In(Palette.Ink);
            yield return Egg(side * 0.36f, 2.3f, 0.62f, 0.09f, 0.13f, 0.05f).In(Palette.Ink);
            yield return Egg(side * 0.6f, 2.02f, 0.56f, 0.13f, 0.08f, 0.05f).In(Color.Hex("#FF9BB0"));
        }
        yield return Egg(0, 2.08f, 0.66f, 0.08f, 0.055f, 0.05f).In(Color.Hex("#F2785C"));
    }
}

/// <summary>What the ship brings: crates and sacks, piled up on its deck.</summary>
public sealed record Cargo : ClayModel
{
    public override IEnumerable<Part> Parts() =>
    [
        new("cargo",
            Block(0.22f, 0.2f, 0, 0.44f, 0.4f, 0.44f, 0.04f).In(Color.Hex("#EFC58C"))
                .Paint(Bands(Vector3.UnitY, 0.13f, 0.02f), Palette.Wood, 0.01f),
            Block(-0.28f, 0.17f, 0.1f, 0.36f, 0.34f, 0.36f, 0.04f).In(Palette.Wood)
                .Paint(Bands(Vector3.UnitY, 0.12f, 0.02f), Color.Hex("#EFC58C"), 0.01f),
            Egg(0.1f, 0.55f, 0.02f, 0.2f, 0.2f, 0.19f).In(Palette.Cream), Egg(0.1f, 0.76f, 0.02f, 0.07f, 0.06f, 0.07f).In(Palette.Roof),
            Egg(-0.1f, 0.14f, 0.42f, 0.2f, 0.17f, 0.18f).In(Color.Hex("#FFE08A"))) { Triangles = 700 },
    ];
}

/// <summary>The quay: a broad pier with bollards, a lantern, and a sign with an anchor. It leads away to -z.</summary>
public sealed record Quay : ClayModel
{
    const int Planks = 13;
    const float Plank = 0.42f;

    /// <summary>How far it leads out, and how high one stands on it.</summary>
    public const float Length = Planks * Plank, Top = 0.47f;

    public override IEnumerable<Part> Parts() => [new("quay", [.. Boards(), .. Posts(), .. Sign()]) { Triangles = 2200 }];

    static IEnumerable<Shape> Boards()
    {
        for (var i = 0; i < Planks; i++)
            yield return Block(0, 0.42f, -(i + 0.5f) * Plank, 2.1f + i % 2 * 0.08f, 0.1f, Plank - 0.035f, 0.035f)
                .In(i % 3 == 1 ? Color.Hex("#D3A06C") : Palette.Wood);
        yield return Block(0.7f, 0.32f, -Length / 2f, 0.12f, 0.12f, Length - 0.1f, 0.04f).In(Color.Hex("#9C6C45")).Twice();
    }

    static IEnumerable<Shape> Posts()
    {
        foreach (var z in (float[])[0.35f, Length / 2f, Length - 0.3f])
        {
            yield return Limb(new(1.02f, -0.7f, -z), new(1.02f, 0.8f, -z), 0.11f).In(Color.Hex("#9C6C45")).Twice();
            yield return Ring(new(1.02f, 0.62f, -z), 0.11f, 0.035f).In(Palette.Cream).Twice();
        }
        // On the side where it doesn't stand before the face on the sail.
        yield return Limb(new(-0.85f, 0.45f, -Length + 0.35f), new(-0.85f, 1.5f, -Length + 0.35f), 0.045f).In(Palette.Ink);
        yield return Egg(-0.85f, 1.58f, -Length + 0.35f, 0.14f, 0.17f, 0.14f).In(Color.Hex("#FFE08A"));
    }

    /// <summary>At the foot, towards those who come from the island.</summary>
    static IEnumerable<Shape> Sign()
    {
        yield return Limb(new(-1.25f, 0f, 0.35f), new(-1.25f, 1.15f, 0.35f), 0.05f).In(Palette.Wood);
        yield return Block(-1.25f, 1.25f, 0.35f, 0.1f, 0.62f, 0.78f, 0.06f).In(Color.Hex("#5DB5AC"));
        yield return Limb(new(-1.31f, 1.08f, 0.35f), new(-1.31f, 1.42f, 0.35f), 0.035f).In(Palette.Cream);
        yield return Limb(new(-1.31f, 1.36f, 0.2f), new(-1.31f, 1.36f, 0.5f), 0.03f).In(Palette.Cream);
        yield return Limb(new(-1.31f, 1.14f, 0.16f), new(-1.31f, 1.05f, 0.35f), 0.03f).In(Palette.Cream);
        yield return Limb(new(-1.31f, 1.14f, 0.54f), new(-1.31f, 1.05f, 0.35f), 0.03f).In(Palette.Cream);
    }
}

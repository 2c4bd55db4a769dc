using System.Numerics;
using Authoring.Clay;
using Engine;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Plants;

/// <summary>A broad tree of three leafy clouds; in another colour it blossoms or turns to autumn.</summary>
public sealed record RoundTree(string Leaves = "#7CC05C", float Size = 1f, string? Fruit = null) : ClayModel
{
    static readonly Vector3[] FruitPlaces =
        [new(0.5f, 1.75f, 0.62f), new(-0.3f, 2.05f, 0.72f), new(0.1f, 1.45f, 0.78f), new(-0.72f, 1.6f, 0.38f), new(0.3f, 2.5f, 0.45f), new(0.75f, 1.65f, -0.4f), new(-0.5f, 1.9f, -0.62f), new(0.2f, 2.2f, -0.66f)];

    public override IEnumerable<Part> Parts()
    {
        var leaf = Color.Hex(Leaves);
        var crown = Egg(0, 1.75f, 0, 0.95f, 0.72f, 0.9f).In(leaf)
            .Join(Egg(-0.35f, 2.3f, 0.05f, 0.6f, 0.5f, 0.58f).In(Color.Lerp(leaf, Palette.Sun, 0.12f)), 0.12f)
            .Join(Egg(0.42f, 2.2f, -0.08f, 0.52f, 0.45f, 0.5f).In(Color.Lerp(leaf, Color.White, 0.1f)), 0.12f);
        var trunk = Limb(new(0, 0.05f, 0), new(0.03f, 1.35f, 0), 0.2f, 0.12f).Join(Drum(0, -0.05f, 0, 0.12f, 0.3f, 0.05f), 0.16f)
            .Join(Limb(new(0.02f, 0.85f, 0), new(0.4f, 1.35f, 0.05f), 0.08f, 0.06f), 0.08f);
        Shape[] lumps = [trunk.In(Palette.Wood), crown];
        if (Fruit is not null)
            lumps = [.. lumps, .. FruitPlaces.Select(place => Ball(place, 0.13f).In(Color.Hex(Fruit)))];
        return [new("tree", [.. lumps.Select(lump => lump.Placed(Vector3.Zero, Vector3.Zero, Size))]) { Triangles = 900 }];
    }
}

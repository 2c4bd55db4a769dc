/*
 * Makes the sea floor around an island: Ground builds a skirt of rings that follows the shore, and
 * Picture paints it from above. Both rely on Reach, so a point on the mesh finds its own colour in
 * the picture. ColorAt lays sand, ripples and weed over each other, and Strewn puts stones and
 * starfish on top.
 */
using Authoring.Clay;
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>What one sees through the water around an island: sand in ripples, meadows of weed, stones and starfish.</summary>
public sealed class Seabed(Island island)
{
    const int PictureSize = 1024;

    /// <summary>How far from the shore, and how high. It begins below the island's own ground.</summary>
    static readonly (float Off, float Height)[] Rings =
        [(1.2f, -0.8f), (1.8f, -0.62f), (3f, -0.66f), (5f, -0.76f), (7f, -1f), (9.5f, -1.35f), (13f, -1.9f), (17f, -2.5f), (22f, -3.2f)];

    static readonly Color Shadow = Color.Hex("#B9A58C"), Weed = Color.Hex("#5FA98A"), DarkWeed = Color.Hex("#3F8F7F");
    static readonly Color[] Stones = [Color.Hex("#C9BFCB"), Color.Hex("#B7C0CE"), Color.Hex("#D9C8B4"), Color.Hex("#A9B8C4")];
    static readonly Color[] Stars = [Color.Hex("#FF6A3C"), Color.Hex("#FF5C8A"), Color.Hex("#FFB81F"), Color.Hex("#A264E8")];

    /// <summary>Half the width of the picture; as far as the water is seen through.</summary>
    public float Reach => island.Radius * 1.1f + Rings[^1].Off;

    /// <summary>The ground falls away from the beach, first gently.</summary>
    public Mesh Ground()
    {
        const int around = 96;
        var (positions, triangles) = (new List<Vector3>(), new List<int>());
        for (var ring = 0; ring < Rings.Length; ring++)
            for (var side = 0; side <= around; side++)
            {
                var angle = MathF.Tau * side / around;
                var p = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (island.Shore(angle) + Rings[ring].Off);
                // The corner of this step is added just below, so Count is already its index. A
                // ring holds 97 corners, the last on top of the first: at ring 1, side 1, Count is
                // 98 and the triangles are 0, 1, 97 and 1, 98, 97.
                if (ring > 0 && side > 0)
                    triangles.AddRange([
                        positions.Count - around - 2, positions.Count - around - 1, positions.Count - 1,
                        positions.Count - around - 1, positions.Count, positions.Count - 1,
                    ]);
                positions.Add(new Vector3(p.X, Rings[ring].Height, p.Y));
            }
        var mesh = new Mesh
        {
            Name = "seabed", Positions = [.. positions], Triangles = Mesh.Pack(triangles),
            Normals = [.. positions.Select(static _ => Vector3.UnitY)],
            Uvs = [.. positions.Select(p => new Vector2(p.X, p.Z) / (2f * Reach) + new Vector2(0.5f))],
        };
        mesh.Changed();
        return mesh;
    }

    public Texture Picture()
    {
        var pixels = new byte[PictureSize * PictureSize * 4];
        // Each row writes only its own bytes and the colours depend on position alone, so rows may
        // run in any order.
        Parallel.For(0, PictureSize, row =>
        {
            for (var column = 0; column < PictureSize; column++)
            {
                // The middle of the pixel, with row 0 at the far +Z edge and the last row at -Z.
                var p = new Vector2(column + 0.5f, PictureSize - row - 0.5f) * (2f * Reach / PictureSize) - new Vector2(Reach);
                BitConverter.TryWriteBytes(pixels.AsSpan((row * PictureSize + column) * 4), ColorAt(p).Packed());
            }
        });
        return new Texture(PictureSize, PictureSize, pixels) { Name = "seabed" };
    }

    Color ColorAt(Vector2 p)
    {
        var off = -island.Inland(p);
        // The ripples follow the distance from the shore, about 1.1 apart, and the inner waves
        // bend them.
        var color = Color.Lerp(
            Color.Lerp(island.Soil.WetSand, island.Soil.Seabed, Soft.Step(1.5f, 4f, off)), island.Soil.Ripple,
            0.6f * Soft.Step(0.35f, 0.9f, MathF.Sin(off * 5.5f + 1.6f * MathF.Sin(p.X * 0.7f) + 1.3f * MathF.Sin(p.Y * 0.8f))));
        var meadow = MathF.Sin(p.X * 0.55f + 1.4f * MathF.Sin(p.Y * 0.4f))
            + MathF.Sin(p.Y * 0.5f + 1.2f * MathF.Sin(p.X * 0.35f + 2f)) + 0.35f * MathF.Sin(p.X * 3f) * MathF.Sin(p.Y * 3.3f);
        // Weed needs both a high meadow value and distance: none within 1.6 of the shore, full
        // growth from 3.
        color = Color.Lerp(
            color, Color.Lerp(Weed, DarkWeed, Soft.Step(1.1f, 1.7f, meadow)),
            0.9f * Soft.Step(0.75f, 1f, meadow) * Soft.Step(1.6f, 3f, off));
        return Strewn(color, p, off);
    }

    /// <summary>One stone, or here and there a starfish, for each patch of the ground.</summary>
    static Color Strewn(Color color, Vector2 p, float off)
    {
        const float patch = 1.5f;
        var cell = new Vector2(MathF.Floor(p.X / patch), MathF.Floor(p.Y / patch));
        // The same patch has to give the same answers for every pixel, or its stone would fall
        // apart; the second number tells the draws apart.
        var kind = IslandGround.Chance(cell, 1);
        var turn = IslandGround.Chance(cell, 2) * MathF.Tau;
        var size = 0.7f + 0.6f * IslandGround.Chance(cell, 3);
        // Kept to the middle of the patch, since neighbouring patches are not asked and whatever
        // crosses the edge is cut off.
        var at = p - (cell + new Vector2(0.3f + 0.4f * IslandGround.Chance(cell, 4), 0.3f + 0.4f * IslandGround.Chance(cell, 5))) * patch;
        var angle = MathF.Atan2(at.Y, at.X) + turn;
        if (kind < 0.45f || off < 0.7f)
            return color;
        if (kind < 0.8f)
        {
            var stone = at.Length() / size * (1f + 0.1f * MathF.Cos(angle * 2f) + 0.06f * MathF.Cos(angle * 3f));
            // The limits run backwards, so the step is full near the middle and fades outward,
            // leaving a rim of shadow around the stone.
            color = Color.Lerp(color, Shadow, 0.6f * Soft.Step(0.48f, 0.36f, stone));
            return Color.Lerp(color, Stones[(int)(kind * 1000f) % Stones.Length], Soft.Step(0.38f, 0.32f, stone));
        }
        // Five arms: at size 1 and a limit of 0.45 they reach about 0.53, and the gaps between
        // them 0.24.
        var star = at.Length() / size * (1.35f - 0.5f * MathF.Cos(angle * 5f));
        return Color.Lerp(color, Stars[(int)(kind * 1000f) % Stars.Length], Soft.Step(0.5f, 0.4f, star));
    }
}

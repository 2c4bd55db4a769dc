using Authoring.Clay;
using Engine.Rendering;

namespace Authoring.Models.Islands;

/// <summary>An island's ground with the picture that lies on it, and the sea around.</summary>
public sealed class IslandGround(Island island)
{
    /// <summary>Pixels of the picture along a unit of the island.</summary>
    const float Fineness = 46f;

    /// <summary>Where the ground ends, well under water.</summary>
    const float Bottom = -0.9f;

    /// <summary>The width of wet sand at the rim of the picture. Beyond it the ground looks like its edge.</summary>
    const float Rim = 0.5f;

    readonly Soil soil = island.Soil;

    /// <summary>Half the width that the ground covers.</summary>
    readonly float reach = island.Radius * 1.2f;

    /// <summary>What the picture covers: just the land, since it takes much memory.</summary>
    readonly (Vector2 From, Vector2 Size) land = Enclose(island);

    static (Vector2, Vector2) Enclose(Island island)
    {
        Vector2[] shore = [.. Enumerable.Range(0, 720).Select(static i => i * MathF.Tau / 720)
            .Select(angle => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * island.Shore(angle))];
        var (from, to) = (shore.Aggregate(Vector2.Min) - new Vector2(Rim), shore.Aggregate(Vector2.Max) + new Vector2(Rim));
        return (from, to - from);
    }

    public Mesh Ground()
    {
        var mesh = Kiln.Fire(new Clod(island, reach))[0].Mesh;
        mesh.Uvs = [.. mesh.Positions.Select(p => (new Vector2(p.X, p.Z) - land.From) / land.Size)];
        mesh.Colors = [];
        FarShape.Add(mesh);
        mesh.Triangles = WithoutUnderside(mesh, mesh.Triangles);
        foreach (ref var shape in mesh.CoarseShapes.AsSpan())
            shape.Triangles = WithoutUnderside(mesh, shape.Triangles);
        mesh.Changed();
        return mesh;
    }

    /// <summary>Nobody sees it, and it shades nothing, but would fill the whole shadow map.</summary>
    static ushort[] WithoutUnderside(Mesh mesh, ushort[] triangles)
        => [.. triangles.Chunk(3).Where(corners => corners.Any(i => mesh.Positions[i].Y > Bottom + 0.1f))
            .SelectMany(static corners => corners)];

    /// <param name="coarseness">The width of a pixel as a multiple of the finest one; larger ones do for who sees the island from afar.</param>
    public Texture Picture(int coarseness = 1)
    {
        var (width, height) = ((int)(land.Size.X * Fineness / coarseness), (int)(land.Size.Y * Fineness / coarseness));
        // Even the finest pixels are looked at more than once: from near by, their edges would be ragged.
        var side = Math.Max(coarseness, 2);
        var (look, looks) = (land.Size / new Vector2(width, height) / side, side * side);
        var pixels = new byte[width * height * 4];
        Parallel.For(0, height, row =>
        {
            for (var column = 0; column < width; column++)
            {
                var sum = Vector4.Zero;
                for (var i = 0; i < looks; i++)
                    sum += ColorAt(
                        land.From + new Vector2(
                            column * side + i % side + 0.5f,
                            (height - row) * side - i / side - 0.5f) * look);
                BitConverter.TryWriteBytes(pixels.AsSpan((row * width + column) * 4), ((Color)(sum / looks)).Packed());
            }
        });
        return new Texture(width, height, pixels) { Name = "ground", Mipmaps = true };
    }

    /// <summary>So far from the shore one sees what lies in the water.</summary>
    const float Clear = 22f;

    /// <summary>Rings that begin beneath the beaches; the first texture coordinate tells the distance from the shore.</summary>
    /// <param name="islets">Smaller islands with waters of their own.</param>
    /// <param name="waves">Around the island.</param>
    public Mesh Sea((Vector2 Middle, Island Plan)[] islets, int waves = 20)
    {
        // The waters of the islets lie a little higher and are drawn first: the open sea stays beneath them.
        const float above = 0.02f;
        var sea = new Surf();
        foreach (var (middle, plan) in islets)
            sea.Surround(
                middle, plan, around: 32, waves: 10, above, [-1.2f, 2f, 2.5f, 3f, 3.5f, 4f],
                (p, distance) => float.Lerp(distance, -island.Inland(p), Soft.Step(2f, 4f, distance)));
        sea.Surround(
            Vector2.Zero, island, around: 128, waves, 0f, [-1.6f, 0.5f, 3f, 6f, 10f, 15f, Clear],
            static (_, distance) => distance);
        return sea.Done("sea");
    }

    /// <summary>The rest, out to the horizon.</summary>
    public Mesh OpenSea()
    {
        var sea = new Surf();
        sea.Surround(
            Vector2.Zero, island, around: 128, waves: 20, 0f, [Clear, 32f, 50f, 80f, 120f, 180f],
            static (_, distance) => distance);
        return sea.Done("open_sea");
    }

    sealed class Surf
    {
        readonly List<Vector3> positions = [];
        readonly List<Vector2> uvs = [];
        readonly List<int> triangles = [];

        /// <param name="waves">Once around is a whole number of the shader's waves, so that the foam lines close.</param>
        public void Surround(
            Vector2 middle, Island plan, int around, int waves, float height, float[] distances, Func<Vector2, float, float> tell)
        {
            for (var ring = 0; ring < distances.Length; ring++)
                for (var side = 0; side <= around; side++)
                {
                    var angle = MathF.Tau * side / around;
                    var p = middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (plan.Shore(angle) + distances[ring]);
                    if (ring > 0 && side > 0)
                        triangles.AddRange([
                            positions.Count - around - 2, positions.Count - around - 1, positions.Count - 1,
                            positions.Count - around - 1, positions.Count, positions.Count - 1,
                        ]);
                    positions.Add(new Vector3(p.X, height, p.Y));
                    uvs.Add(new Vector2(tell(p, distances[ring]), angle * waves));
                }
        }

        public Mesh Done(string name)
        {
            var mesh = new Mesh
            {
                Name = name,
                Positions = [.. positions],
                Uvs = [.. uvs],
                Normals = [.. Enumerable.Repeat(Vector3.UnitY, positions.Count)],
                Triangles = Mesh.Pack(triangles),
            };
            mesh.Changed();
            return mesh;
        }
    }

    Color ColorAt(Vector2 p)
    {
        var inland = island.Inland(p) + 0.22f * Waves(p * 1.3f);
        if (inland < 0.2f)
            return soil.WetSand;
        var color = Color.Lerp(soil.WetSand, soil.Sand, Soft.Step(0.35f, 0.9f, inland));
        color = Color.Lerp(color, Green(p), Soft.Step(2.05f, 2.25f, inland));
        if (inland > 2.6f)
            foreach (var step in island.Steps)
                color = Walled(color, p, step);
        return Trodden(color, p);
    }

    /// <summary>A step is a low wall of round stones, with grass hanging over it.</summary>
    Color Walled(Color color, Vector2 p, Func<Vector2, float> step)
    {
        const float length = 0.42f, height = 0.5f;
        // From -1 at the step's foot to 1 on its crest.
        var up = step(p) / island.StepWidth(p);
        if (MathF.Abs(up) > 1.6f)
            return color;
        color = Color.Lerp(color, soil.Crest, Wall(p) * Soft.Step(1.6f, 0.9f, up) * Soft.Step(0.2f, 0.6f, up));

        var row = MathF.Floor(up / height);
        var (stone, middle) = StoneOf(row);
        // Stones are whole, also where the wall ends at a path. Of the highest and lowest ones only a rim shows, which ends with
        // the row that it lies on.
        if (!IsBuilt(middle) || !IsBuilt(StoneOf(Math.Clamp(row, -1f, 0f)).Middle))
            return color;
        var round = Vector2.Max(
            Vector2.Abs(new Vector2(p.X - middle, (up / height - row - 0.5f) * 0.16f)) - new Vector2(0.12f, 0.01f),
            Vector2.Zero).Length();
        var (lip, foot) = (0.5f + 0.17f * MathF.Sin(p.X * 10f + 2f * MathF.Sin(p.X * 3f)), -0.8f + 0.08f * MathF.Sin(p.X * 9f));
        var built = Color.Lerp(soil.Joint, soil.Stones[(int)(Chance(stone, 7) * soil.Stones.Length)], Soft.Step(0.08f, 0.055f, round));
        return Color.Lerp(
            color, built, Soft.Step(0.12f, 0.1f, round) * Soft.Step(lip, lip - 0.06f, up) * Soft.Step(foot, foot + 0.06f, up));

        bool IsBuilt(float x) => Wall(new Vector2(x, p.Y - step(p with { X = x }))) >= 0.5f;

        (Vector2 Place, float Middle) StoneOf(float row)
        {
            var shift = 0.5f * row + 0.2f * MathF.Sin(row * 5f);
            var place = new Vector2(MathF.Floor(p.X / length + shift), row);
            return (place, (place.X + 0.5f - shift) * length);
        }
    }

    /// <summary>1 where a step is steep, 0 where it is a ramp.</summary>
    float Wall(Vector2 p) => Soft.Step(0.5f, 0.42f, island.StepWidth(p));

    Color Green(Vector2 p)
    {
        var color = Color.Lerp(soil.Grass, soil.Meadow, Soft.Step(-0.5f, 0.7f, Waves(p * 0.45f)));
        foreach (var park in island.Parks)
        {
            var outside = park.Distance(p, 0.5f);
            if (outside > 0.35f)
                continue;
            var stripe = (int)MathF.Floor((p.X - park.Middle.X + 100f) / 1f) % 2 == 0 ? soil.Lawn : soil.Mown;
            color = Color.Lerp(color, stripe, Soft.Step(0.02f, -0.02f, outside));
            color = Color.Lerp(color, Palette.Cream, 0.85f * Soft.Step(0.11f, 0.07f, MathF.Abs(outside - 0.12f)) * Dashes(p, park));
            return outside > -0.4f ? color : Flowered(color, p, 0.94f);
        }
        return Speckled(color, p);
    }

    /// <summary>The border of a park is a row of pale stones.</summary>
    static float Dashes(Vector2 p, Park park)
    {
        var q = Vector2.Abs(p - park.Middle) - park.Size / 2f;
        var along = q.X > q.Y ? p.Y : p.X;
        return Soft.Step(0.2f, 0.16f, MathF.Abs(along / 0.5f - MathF.Round(along / 0.5f)) * 0.5f);
    }

    /// <summary>Small tufts and, here and there, a daisy; more of them where the meadow is light.</summary>
    Color Speckled(Color color, Vector2 p)
    {
        var (at, kind) = Sown(p);
        return kind < 0.3f
            ? Color.Lerp(
                color, kind < 0.15f ? soil.Meadow : soil.Tuft,
                0.35f * Soft.Step(0.09f, 0.05f, (at * new Vector2(1f, 0.55f)).Length()))
            : Flowered(color, p, float.Lerp(0.9f, 0.55f, Soft.Step(0.2f, 0.9f, Waves(p * 0.45f))));
    }

    /// <param name="bare">The part of the ground without flowers.</param>
    Color Flowered(Color color, Vector2 p, float bare)
    {
        var (at, kind) = Sown(p);
        if (kind < bare)
            return color;
        var petals = at.Length() * (1f + 0.25f * MathF.Cos(5f * MathF.Atan2(at.Y, at.X)));
        color = Color.Lerp(color, soil.Petals[(int)(kind * 1000f) % soil.Petals.Length], Soft.Step(0.075f, 0.055f, petals));
        return Color.Lerp(color, soil.Heart, Soft.Step(0.035f, 0.02f, at.Length()));
    }

    /// <summary>One plant for each patch of the ground: the way from it, and a number from 0 to 1 that says which it is.</summary>
    static (Vector2 At, float Kind) Sown(Vector2 p)
    {
        var cell = new Vector2(MathF.Floor(p.X / 0.6f), MathF.Floor(p.Y / 0.6f));
        return (p - (cell + new Vector2(0.2f + 0.6f * Chance(cell, 1), 0.2f + 0.6f * Chance(cell, 2))) * 0.6f, Chance(cell, 3));
    }

    Color Trodden(Color color, Vector2 p)
    {
        var rim = island.FromPath(p) + 0.08f * Waves(p * 2.1f) + 0.025f * Waves(p * 9f);
        if (rim > 0.2f)
            return color;
        color = Color.Lerp(color, soil.WayRim, Soft.Step(0.05f, 0.01f, rim));
        color = Color.Lerp(color, soil.Way, Soft.Step(-0.04f, -0.09f, rim));
        var cell = new Vector2(MathF.Floor(p.X / 0.55f), MathF.Floor(p.Y / 0.55f));
        var at = p - (cell + new Vector2(0.5f) + (new Vector2(Chance(cell, 4), Chance(cell, 5)) - new Vector2(0.5f)) * 0.35f) * 0.55f;
        var stone = (at * new Vector2(1f, 1.25f)).Length();
        return Chance(cell, 6) < 0.45f && rim < -0.3f ? Color.Lerp(color, soil.Flag, 0.9f * Soft.Step(0.15f, 0.12f, stone)) : color;
    }

    static float Waves(Vector2 p)
        => 0.6f * MathF.Sin(p.X + 1.7f * MathF.Sin(p.Y * 0.8f)) + 0.4f * MathF.Sin(p.Y * 1.6f + 1.3f * MathF.Sin(p.X * 1.1f + 2f));

    internal static float Chance(Vector2 cell, int kind)
    {
        var bits = (uint)((int)cell.X * 73856093 ^ (int)cell.Y * 19349663 ^ kind * 83492791);
        bits = (bits ^ bits >> 15) * 2246822519u;
        return (bits ^ bits >> 13) % 10007u / 10007f;
    }

    sealed record Clod(Island Island, float Reach) : ClayModel
    {
        public override IEnumerable<Part> Parts() =>
        [
            new("ground", new Relief(Island, Reach)) { Triangles = 9000, Cell = 0.24f, Tolerance = 0.003f, Shade = 0f, Wrapped = true },
        ];
    }

    sealed record Relief(Island Island, float Reach) : Shape
    {
        public override float Distance(Vector3 point)
        {
            var disc = new Vector2(point.X, point.Z).Length() - Reach;
            return MathF.Max(MathF.Max(point.Y - Island.Height(new Vector2(point.X, point.Z)), Bottom - point.Y) * 0.7f, disc);
        }

        public override Color ColorAt(Vector3 point) => Color.White;
        public override Bounds Extent() => new(new Vector3(-Reach, Bottom, -Reach), new Vector3(Reach, Island.Top, Reach));
        public override float Girth() => 1f;
    }
}

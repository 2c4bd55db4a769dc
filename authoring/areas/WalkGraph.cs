using Authoring.Models.Islands;

namespace Authoring.Areas;

/// <summary>
/// Lays the points on which characters stand and walk over an island: one on every block of a park, where a thing may
/// stand one day, and a coarse net in between that keeps off what grows there and climbs only where a ramp leads up.
/// </summary>
public sealed class WalkGraph(Island island, IReadOnlyList<WalkGraph.Obstacle> obstacles)
{
    /// <summary>Something of the scenery that nobody walks through.</summary>
    public readonly record struct Obstacle(Vector3 Place, float Yaw, Bounds Box)
    {
        public float Distance(Vector2 p)
        {
            var local = Vector3.Transform(new Vector3(p.X - Place.X, 0, p.Y - Place.Z), Angles.FromEuler(0, -Yaw, 0));
            var q = Vector2.Abs(new Vector2(local.X - Box.Center.X, local.Z - Box.Center.Z)) - new Vector2(Box.Extents.X, Box.Extents.Z);
            return Vector2.Max(q, Vector2.Zero).Length() + MathF.Min(MathF.Max(q.X, q.Y), 0f);
        }
    }

    const float Spacing = 1f, Reach = 1.45f, Nearest = 0.72f;
    const float Elbowroom = 0.3f; // between a Mewkin's middle and whatever it passes
    const float Shore = 2.75f, Slope = 0.62f;

    /// <summary>Feet hardly sink in or float.</summary>
    public const float MostHollow = 0.03f;

    readonly List<Vector2> points = [];

    /// <summary>
    /// The build says which thing nobody could come to: wherever it stands in a
    /// park, a free point must lie within its zone.
    /// </summary>
    /// <param name="name">Of the thing.</param>
    /// <param name="walls">What can't be walked through.</param>
    /// <param name="zone">Where Mewkins wait for it.</param>
    public static void CheckReach(string name, Bounds walls, Bounds zone)
    {
        const float cell = 0.5f;
        var blocked = walls.Grown(new Vector3(Elbowroom, 0, Elbowroom));
        for (var x = 0f; x < Spacing; x += cell)
            for (var z = 0f; z < Spacing; z += cell)
                if (!IsFreeWithin(new Vector2(x, z)))
                    throw new InvalidOperationException($"nobody can come to {name}: its zone ends before the first free point");

        bool IsFreeWithin(Vector2 from)
        {
            for (var x = from.X - 10 * Spacing; x <= 10 * Spacing; x += Spacing)
                for (var z = from.Y - 10 * Spacing; z <= 10 * Spacing; z += Spacing)
                    if (Holds(zone, x, z) && !Holds(blocked, x, z))
                        return true;
            return false;
        }

        static bool Holds(Bounds box, float x, float z) => x >= box.Min.X && x <= box.Max.X && z >= box.Min.Z && z <= box.Max.Z;
    }

    /// <param name="origin">Where the middle of the island lies in the world.</param>
    public MovePointAsset Lay(Vector3 origin = default)
    {
        foreach (var park in island.Parks)
            SowPark(park);
        SowBetween();
        SowRamps();
        var links = Mainland(Connect());
        foreach (var park in island.Parks)
            if (!points.Where((_, i) => links[i].Count > 0).Any(p => park.Distance(p) < 0f))
                throw new InvalidOperationException($"nobody can come to park {park.Id}");
        var number = points.Select((_, i) => i).Where(i => links[i].Count > 0).Select((i, id) => (i, id)).ToDictionary(p => p.i, p => p.id);
        var data = number.Select(p => new MovePointData(p.Value, origin + island.Place(points[p.Key].X, points[p.Key].Y))).ToArray();
        foreach (var (i, id) in number)
            data[id].ConnectPointIds.AddRange(links[i].Select(other => number[other]));
        var bounds = Bounds.Empty;
        foreach (var point in data)
            bounds = bounds.With(point.WorldPos);
        return new MovePointAsset(data, bounds.Grown(new Vector3(0.25f, 1f, 0.25f)), Reach) { Name = "walk graph" };
    }

    void SowPark(Park park)
    {
        var corner = park.Middle - park.Size / 2f + new Vector2(Spacing / 2f);
        for (var z = 0f; z < park.Size.Y; z += Spacing)
            for (var x = 0f; x < park.Size.X; x += Spacing)
                points.Add(corner + new Vector2(x, z));
    }

    void SowBetween()
    {
        var inParks = points.ToArray();
        for (var z = -island.Radius; z <= island.Radius; z += Spacing)
            for (var x = -island.Radius; x <= island.Radius; x += Spacing)
            {
                var p = new Vector2(x, z);
                if (IsFree(p) && Array.TrueForAll(inParks, other => Vector2.Distance(other, p) > Nearest))
                    points.Add(p);
            }
    }

    /// <summary>Shorter steps where it goes up or down, so that feet neither sink in nor float.</summary>
    void SowRamps()
    {
        var before = points.ToArray();
        for (var i = 0; i < before.Length; i++)
            for (var j = i + 1; j < before.Length; j++)
            {
                var middle = (before[i] + before[j]) / 2f;
                if (Vector2.Distance(before[i], before[j]) <= Spacing * 1.1f && IsOpen(before[i], before[j], Slope)
                    && !IsOpen(before[i], before[j], MostHollow)
                    && points.TrueForAll(other => Vector2.Distance(other, middle) > 0.45f))
                    points.Add(middle);
            }
    }

    bool IsFree(Vector2 p) => island.Inland(p) > Shore && obstacles.All(obstacle => obstacle.Distance(p) > Elbowroom);

    List<int>[] Connect()
    {
        var links = points.ConvertAll(_ => new List<int>()).ToArray();
        for (var i = 0; i < points.Count; i++)
            for (var j = i + 1; j < points.Count; j++)
                if (Vector2.Distance(points[i], points[j]) <= Reach && IsOpen(points[i], points[j], MostHollow)
                    && !LeadsOverAnother(points[i], points[j]))
                {
                    links[i].Add(j);
                    links[j].Add(i);
                }
        return links;
    }

    /// <summary>A way that passes close by a third point goes there instead.</summary>
    bool LeadsOverAnother(Vector2 from, Vector2 to)
    {
        var (middle, radius) = ((from + to) / 2f, 0.49f * Vector2.Distance(from, to));
        return points.Exists(
            other => Vector2.Distance(other, middle) < radius && IsOpen(from, other, MostHollow) && IsOpen(other, to, MostHollow));
    }

    /// <summary>A way on which nobody stumbles.</summary>
    /// <param name="hollow">How far the ground may lie below or above the straight line.</param>
    bool IsOpen(Vector2 from, Vector2 to, float hollow)
    {
        const int steps = 10;
        var length = Vector2.Distance(from, to) / steps;
        var (start, end) = (island.Height(from), island.Height(to));
        for (var (i, before) = (1, start); i <= steps; i++)
        {
            var at = Vector2.Lerp(from, to, (float)i / steps);
            var height = island.Height(at);
            if (!IsFree(at) || MathF.Abs(height - before) > Slope * length
                || MathF.Abs(height - float.Lerp(start, end, (float)i / steps)) > hollow)
                return false;
            before = height;
        }
        return true;
    }

    /// <summary>Keeps what can be reached from most places; the rest gets no connections.</summary>
    static List<int>[] Mainland(List<int>[] links)
    {
        var piece = new int[links.Length];
        var pieces = 0;
        for (var i = 0; i < links.Length; i++)
        {
            if (piece[i] != 0)
                continue;
            var open = new Stack<int>([i]);
            piece[i] = ++pieces;
            while (open.TryPop(out var at))
                foreach (var next in links[at])
                    if (piece[next] == 0)
                    {
                        piece[next] = pieces;
                        open.Push(next);
                    }
        }
        var largest = piece.CountBy(p => p).MaxBy(p => p.Value).Key;
        return links.Select((own, i) => piece[i] == largest ? own : []).ToArray();
    }
}

using Authoring.Clay;

namespace Authoring.Behaviours.Work;

/// <summary>Refuses a house in which somebody would walk through the furniture or through a colleague.</summary>
static class CraftCheck
{
    /// <summary>Around a Mewkin's middle: bellies may touch a table's edge, heads may meet.</summary>
    const float Waist = 0.11f, Company = 0.5f;

    const float Step = 0.08f;

    /// <param name="walks">For each who works there, from where to where it goes.</param>
    public static void Run(Craft craft, IReadOnlyList<(Craft.Place From, Craft.Place To)[]> walks)
    {
        var lumps = craft.Stage?.Parts().Where(
            static part => part.Name.StartsWith("things", StringComparison.Ordinal)).SelectMany(static part => part.Lumps).ToArray()
            ?? [];
        for (var i = 0; i < walks.Count; i++)
        {
            foreach (var at in PointsOf(walks[i]))
                if (Array.Find(lumps, lump => IsIn(lump, at)) is not null)
                    throw new InvalidOperationException($"{craft.GetType().Name}: at {at} worker {i + 1} stands in the furniture");
            for (var other = 0; other < i; other++)
                foreach (var at in PointsOf(walks[i]))
                    if (PointsOf(walks[other]).Any(there => Vector2.Distance(new(at.X, at.Z), new(there.X, there.Z)) < Company))
                        throw new InvalidOperationException($"{craft.GetType().Name}: workers {other + 1} and {i + 1} meet at {at}");
        }
    }

    static bool IsIn(Shape lump, Vector3 feet)
        => lump.Distance(feet + new Vector3(0, 0.14f, 0)) < Waist || lump.Distance(feet + new Vector3(0, 0.3f, 0)) < Waist;

    static IEnumerable<Vector3> PointsOf((Craft.Place From, Craft.Place To)[] walks)
    {
        foreach (var (from, to) in walks)
        {
            var steps = (int)(Vector3.Distance(from.At, to.At) / Step) + 1;
            for (var i = 0; i <= steps; i++)
                yield return Vector3.Lerp(from.At, to.At, (float)i / steps);
        }
    }
}

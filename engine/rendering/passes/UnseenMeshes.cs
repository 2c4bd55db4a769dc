using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>
/// Loaded meshes that nobody draws, such as the insides of houses, don't stay in memory
/// either. Nor do those that were only asked for their shape.
/// </summary>
static class UnseenMeshes
{
    /// <summary>Most are drawn within so many milliseconds of their load, and need not be read twice.</summary>
    const long LongestWait = 240_000;

    /// <summary>
    /// Those with so few vertices stay. Together they take two or three
    /// megabytes, and many appear in a hand all of a sudden.
    /// </summary>
    const int Small = 600;

    static readonly ConcurrentQueue<(WeakReference<Mesh> Mesh, long Loaded)> Waiting = [];

    /// <summary>On any thread.</summary>
    public static void Add(Mesh mesh) => Waiting.Enqueue((new WeakReference<Mesh>(mesh), Environment.TickCount64));

    /// <summary>Between two pictures.</summary>
    public static void LetLeave()
    {
        while (Waiting.TryPeek(out var next) && Environment.TickCount64 - next.Loaded > LongestWait && Waiting.TryDequeue(out _))
            if (next.Mesh.TryGetTarget(out var mesh) && !mesh.IsAway && mesh.Positions.Length > Small)
                mesh.Leave();
    }
}

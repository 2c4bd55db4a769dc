using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>
/// Textures and meshes that nobody holds any more, found by the garbage collector. Their part on the graphics side is
/// let go with the next frame, since only the main thread may do that.
/// </summary>
static class DroppedAssets
{
    static readonly ConcurrentQueue<Asset> Waiting = new();

    public static void Add(Asset asset) => Waiting.Enqueue(asset);

    public static void Free()
    {
        while (Waiting.TryDequeue(out var asset))
            asset.Destroy();
    }
}

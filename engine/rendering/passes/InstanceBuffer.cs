/*
 * Puts two lists of instances one behind the other, into a shared page or, without shared memory,
 * a buffer renewed each time. Draw from Buffer before the next Send, which may replace the
 * contents or change the page.
 */
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The instances that a painter draws next.</summary>
sealed class InstanceBuffer(GraphicsDevice device)
{
    readonly SharedPages pages = new(device, BufferTargetARB.ArrayBuffer);
    GpuBuffer? own;
    SharedPage? page;
    int used, picture;

    /// <summary>Where they lie, for a draw call that follows.</summary>
    public GpuBuffer Buffer => page?.Use().Buffer ?? own!;

    /// <returns>The number of the first one.</returns>
    public int Send(ReadOnlySpan<Instance> some, ReadOnlySpan<Instance> more)
    {
        if (!device.SharesMemory)
        {
            (own ??= new GpuBuffer(device, BufferTargetARB.ArrayBuffer)).Renew(some, more);
            return 0;
        }
        var size = (some.Length + more.Length) * Instance.Size;
        if (page is null || picture != device.Picture)
            TakePage(size);
        else if (used + size > page.Room)
            TakePage(Math.Max(size, page.Room * 2));
        // Counted in instances, not bytes: after three of 112 bytes, used is 336 and the next is
        // number 3.
        var first = used / Instance.Size;
        page!.Write(some, used);
        page.Write(more, used + some.Length * Instance.Size);
        used += size;
        return first;
    }

    void TakePage(int size) => (page, used, picture) = (pages.Take(size), 0, device.Picture);
}

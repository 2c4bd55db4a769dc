using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// For what each picture needs anew: drawing reads what the game has written, in the same memory (persistent mapping). Sent by
/// calls, all of that would go through the short queue of the driver's thread, and the game would wait there.
/// </summary>
sealed class SharedPages(GraphicsDevice device, BufferTargetARB target)
{
    const int LeastRoom = 1 << 14;

    /// <summary>Three take turns. More are needed only where many pictures are drawn before one is shown.</summary>
    const int Most = 16;

    readonly List<SharedPage> pages = [];

    /// <summary>One that nothing is drawn from any more.</summary>
    public SharedPage Take(int bytes)
    {
        if (pages.Count >= Most && !pages.Exists(static page => page.IsFree))
            device.Progress.Finish();
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            if (!pages[i].IsFree)
                continue;
            if (pages[i].Room >= bytes)
                return pages[i].Use();
            pages[i].Dispose();
            pages.RemoveAt(i);
        }
        var room = BitOperations.RoundUpToPowerOf2((uint)Math.Max(bytes, LeastRoom));
        pages.Add(new SharedPage(device, target, (int)room));
        return pages[^1].Use();
    }
}

sealed unsafe class SharedPage : IDisposable
{
    readonly GraphicsDevice device;
    readonly byte* memory;
    int lastUse;

    public SharedPage(GraphicsDevice device, BufferTargetARB target, int room)
    {
        (this.device, Room, Buffer) = (device, room, new GpuBuffer(device, target));
        memory = Buffer.Share(room);
    }

    public GpuBuffer Buffer { get; }
    public int Room { get; }

    /// <summary>A texture that shows the buffer, if somebody needs one.</summary>
    public uint Texture { get; set; }

    public bool IsFree => device.Progress.IsDone(lastUse);

    /// <summary>To be called before each draw call that reads it.</summary>
    public SharedPage Use()
    {
        lastUse = device.Progress.Stretch;
        return this;
    }

    public void Write<T>(ReadOnlySpan<T> data, int at) where T : unmanaged
        => data.CopyTo(new Span<T>(memory + at, (Room - at) / Unsafe.SizeOf<T>()));

    public void Dispose()
    {
        Buffer.Dispose();
        if (Texture == 0 || device != GraphicsDevice.Current)
            return;
        device.ForgetHandle(Texture);
        device.Gl.DeleteTexture(Texture);
    }
}

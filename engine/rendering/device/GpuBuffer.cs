using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Vertices, indices or shader values on the graphics side.</summary>
public sealed class GpuBuffer : IDisposable
{
    /// <summary>Drivers that work in a thread of their own queue small pieces, but let the game wait for large ones.</summary>
    const int Piece = 7 * 1024;

    readonly GraphicsDevice device;
    readonly BufferTargetARB target;

    public GpuBuffer(GraphicsDevice device, BufferTargetARB target)
    {
        // Index buffers belong to a vertex array. So they are filled at another place, and the current one stays as it is.
        this.target = target == BufferTargetARB.ElementArrayBuffer ? BufferTargetARB.CopyWriteBuffer : target;
        this.device = device;
        Handle = device.Gl.GenBuffer();
    }

    internal uint Handle { get; }

    /// <summary>Replaces the content. What changes often gets fresh memory, so that no frame waits for the last one.</summary>
    public unsafe void Upload<T>(ReadOnlySpan<T> data, bool often = false) where T : unmanaged
    {
        if (often)
        {
            Renew(data, default);
            return;
        }
        Bind();
        fixed (T* first = data)
            device.Gl.BufferData(target, (nuint)(data.Length * Unsafe.SizeOf<T>()), first, BufferUsageARB.StaticDraw);
    }

    /// <summary>
    /// Puts two stretches of data into fresh memory, one after the other. There is little more of it than they need:
    /// drivers may clear all of it each time.
    /// </summary>
    public void Renew<T>(ReadOnlySpan<T> data, ReadOnlySpan<T> more) where T : unmanaged
    {
        if (data.Length + more.Length == 0)
            return;
        Renew((data.Length + more.Length) * Unsafe.SizeOf<T>());
        Write(data, 0);
        Write(more, (nuint)(data.Length * Unsafe.SizeOf<T>()));
    }

    /// <summary>Fresh memory for content that changes often, which <see cref="Replace"/> brings.</summary>
    internal unsafe void Renew(int bytes)
    {
        Bind();
        device.Gl.BufferData(target, BitOperations.RoundUpToPowerOf2((nuint)bytes), null, BufferUsageARB.StreamDraw);
    }

    /// <summary>Fresh memory for what <see cref="Replace"/> brings, once and for all.</summary>
    public unsafe void Reserve(int bytes)
    {
        Bind();
        device.Gl.BufferData(target, (nuint)bytes, null, BufferUsageARB.DynamicDraw);
    }

    /// <summary>
    /// Fresh memory that stays where it is, to be written to without a call.
    /// Needs <see cref="GraphicsDevice.SharesMemory"/>.
    /// </summary>
    internal unsafe byte* Share(int bytes)
    {
        Bind();
        device.Gl.BufferStorage(
            (BufferStorageTarget)target, (nuint)bytes, null,
            BufferStorageMask.MapWriteBit | BufferStorageMask.MapPersistentBit | BufferStorageMask.MapCoherentBit);
        return (byte*)device.Gl.MapBufferRange(
            target, 0, (nuint)bytes,
            MapBufferAccessMask.WriteBit | MapBufferAccessMask.PersistentBit | MapBufferAccessMask.CoherentBit);
    }

    /// <summary>Puts data into the memory that is there.</summary>
    public void Replace<T>(ReadOnlySpan<T> data, int first) where T : unmanaged
    {
        Bind();
        Write(data, (nuint)(first * Unsafe.SizeOf<T>()));
    }

    /// <summary>Copies the beginning of another buffer to its own.</summary>
    public void Take(GpuBuffer from, int bytes)
    {
        device.Gl.BindBuffer(BufferTargetARB.CopyReadBuffer, from.Handle);
        device.Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, Handle);
        device.Gl.CopyBufferSubData(CopyBufferSubDataTarget.CopyReadBuffer, CopyBufferSubDataTarget.CopyWriteBuffer, 0, 0, (nuint)bytes);
    }

    unsafe void Write<T>(ReadOnlySpan<T> data, nuint at) where T : unmanaged
    {
        var size = (nuint)(data.Length * Unsafe.SizeOf<T>());
        fixed (T* first = data)
            for (nuint done = 0; done < size; done += Piece)
                device.Gl.BufferSubData(target, (nint)(at + done), Math.Min(Piece, size - done), (byte*)first + done);
    }

    void Bind() => device.Gl.BindBuffer(target, Handle);

    /// <summary>What an earlier window knew went with it; its numbers may mean something else by now.</summary>
    public void Dispose()
    {
        if (device == GraphicsDevice.Current)
            device.Gl.DeleteBuffer(Handle);
    }
}

using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Vertices, indices or shader values on the graphics side. Grows by itself.</summary>
public sealed class GpuBuffer : IDisposable
{
    readonly GraphicsDevice device;
    readonly BufferTargetARB target;
    nuint capacity;

    public GpuBuffer(GraphicsDevice device, BufferTargetARB target)
    {
        (this.device, this.target) = (device, target);
        Handle = device.Gl.GenBuffer();
    }

    internal uint Handle { get; }

    /// <summary>Replaces the content. What is replaced often gets fresh memory, so that no frame waits for the last one.</summary>
    public unsafe void Upload<T>(ReadOnlySpan<T> data, bool often = false) where T : unmanaged
    {
        var size = (nuint)(data.Length * Unsafe.SizeOf<T>());
        if (size == 0)
            return;
        Bind();
        fixed (T* first = data)
        {
            if (!often)
            {
                device.Gl.BufferData(target, size, first, BufferUsageARB.StaticDraw);
                capacity = size;
                return;
            }
            if (size > capacity)
                capacity = Math.Max(size, capacity * 2);
            device.Gl.BufferData(target, capacity, null, BufferUsageARB.StreamDraw);
            device.Gl.BufferSubData(target, 0, size, first);
        }
    }

    /// <summary>Index buffers belong to a vertex array, so they are bound without touching the current one.</summary>
    void Bind()
    {
        if (target == BufferTargetARB.ElementArrayBuffer)
            device.BindVertexArray(0);
        device.Gl.BindBuffer(target, Handle);
    }

    public void Dispose() => device.Gl.DeleteBuffer(Handle);
}

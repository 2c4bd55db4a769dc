using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The bones of all skinned meshes of a frame, three rows each, in one texture that vertex shaders read.</summary>
sealed class BoneBuffer(GraphicsDevice device)
{
    readonly GpuBuffer buffer = new(device, BufferTargetARB.TextureBuffer);
    Vector4[] rows = new Vector4[3 * 1024];
    int used, uploaded;
    uint texture;

    /// <summary>Grows each frame.</summary>
    public int Frame { get; private set; }

    public void Begin()
    {
        Frame++;
        (used, uploaded) = (0, 0);
    }

    public Span<Vector4> Reserve(int bones, out int first)
    {
        first = used / 3;
        if (used + bones * 3 > rows.Length)
            Array.Resize(ref rows, Math.Max(rows.Length * 2, used + bones * 3));
        used += bones * 3;
        return rows.AsSpan(used - bones * 3, bones * 3);
    }

    public static void Write(Span<Vector4> to, in Matrix4x4 m) => (to[0], to[1], to[2]) = Instance.RowsOf(m);

    /// <summary>Sends what was written since the last call.</summary>
    public void Upload()
    {
        if (uploaded == used)
            return;
        uploaded = used;
        buffer.Upload<Vector4>(rows.AsSpan(0, used), often: true);
        if (texture != 0)
            return;
        texture = device.Gl.GenTexture();
        device.BindHandle(0, texture, TextureTarget.TextureBuffer);
        device.Gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Handle);
    }

    public void Bind(int unit)
    {
        if (texture != 0)
            device.BindHandle(unit, texture, TextureTarget.TextureBuffer);
    }
}

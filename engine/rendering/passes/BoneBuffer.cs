/*
 * Gathers bone rows in memory and hands them to the graphics side as a buffer texture. A frame
 * starts with Begin; then Reserve gives out room, Upload sends what was filled in, and Bind shows
 * it to a shader. Share appends new rows to a page, while Send uploads all rows again.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>The bones of all skinned meshes of a frame, three rows each, in one texture that vertex shaders read (skinning).</summary>
sealed class BoneBuffer(GraphicsDevice device)
{
    const int RowSize = 16;

    readonly SharedPages pages = new(device, BufferTargetARB.TextureBuffer);
    GpuBuffer? own;
    SharedPage? page;
    Vector4[] rows = new Vector4[3 * 1024];
    int used, uploaded;
    uint texture;

    /// <summary>Grows each frame.</summary>
    public int Frame { get; private set; }

    public void Begin()
    {
        Frame++;
        (used, uploaded, page) = (0, 0, null);
    }

    /// <summary>
    /// The index counts bones, not rows: with 30 rows used, 4 bones get first = 10 and the rows 30
    /// to 41. Fill the span completely, as it may hold old rows, and before the next call, which
    /// may move the array.
    /// </summary>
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
        if (device.SharesMemory)
            Share();
        else
            Send();
        uploaded = used;
    }

    void Send()
    {
        own ??= new GpuBuffer(device, BufferTargetARB.TextureBuffer);
        own.Upload<Vector4>(rows.AsSpan(0, used), often: true);
        if (texture == 0)
            texture = Show(own);
    }

    void Share()
    {
        // A new page has none of the earlier rows, so uploaded goes back to 0 and all are written
        // again.
        if (page is null || page.Room < used * RowSize)
            (page, uploaded) = (pages.Take(used * RowSize), 0);
        page.Write<Vector4>(rows.AsSpan(uploaded, used - uploaded), uploaded * RowSize);
        texture = page.Texture == 0 ? page.Texture = Show(page.Buffer) : page.Texture;
    }

    uint Show(GpuBuffer buffer)
    {
        var made = device.Gl.GenTexture();
        device.BindHandle(0, made, TextureTarget.TextureBuffer);
        device.Gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Handle);
        return made;
    }

    public void Bind(int unit)
    {
        page?.Use();
        if (texture != 0)
            device.BindHandle(unit, texture, TextureTarget.TextureBuffer);
    }
}

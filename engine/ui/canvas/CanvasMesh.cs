using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>A corner of the interface's geometry. The last two texture coordinates are free for effects.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct CanvasVertex(Vector3 position, Vector4 uv, uint color)
{
    public Vector3 Position = position;
    public Vector4 Uv = uv;
    public uint Color = color;
}

/// <summary>What a graphic draws: triangles in its own space, each stretch of them with a texture.</summary>
public sealed class CanvasMesh
{
    internal readonly record struct Part(Texture? Texture, int FirstIndex);

    CanvasVertex[] vertices = [];
    int[] indices = [];
    Part[] parts = [];

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }
    public int PartCount { get; private set; }

    /// <summary>The vertices as they stand, for effects that change them in place.</summary>
    public Span<CanvasVertex> Vertices => vertices.AsSpan(0, VertexCount);

    public void Clear() => (VertexCount, IndexCount, PartCount) = (0, 0, 0);

    /// <summary>What is added from now on wears this texture; none means plain colour.</summary>
    public void Use(Texture? texture)
    {
        if (PartCount > 0 && parts[PartCount - 1].Texture == texture)
            return;
        if (PartCount > 0 && parts[PartCount - 1].FirstIndex == IndexCount)
            PartCount--;
        Grow(ref parts, PartCount + 1, 1);
        parts[PartCount++] = new Part(texture, IndexCount);
    }

    /// <summary>For so many rectangles; when it must grow, for some more.</summary>
    internal void MakeRoom(int quads, int spare)
    {
        if (quads * 4 <= vertices.Length)
            return;
        Grow(ref vertices, (quads + spare) * 4, 0);
        Grow(ref indices, (quads + spare) * 6, 0);
    }

    public int Add(Vector2 position, Vector2 uv, uint color)
        => Add(new CanvasVertex(new Vector3(position, 0), new Vector4(uv, 0, 0), color));

    public int Add(in CanvasVertex vertex)
    {
        Grow(ref vertices, VertexCount + 1, 4);
        vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    public void AddTriangle(int a, int b, int c)
    {
        Grow(ref indices, IndexCount + 3, 6);
        (indices[IndexCount], indices[IndexCount + 1], indices[IndexCount + 2]) = (a, b, c);
        IndexCount += 3;
    }

    /// <summary>An upright rectangle: lower left, upper left, upper right, lower right.</summary>
    public void AddQuad(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var first = Add(min, uvMin, color);
        Add(new Vector2(min.X, max.Y), new Vector2(uvMin.X, uvMax.Y), color);
        Add(max, uvMax, color);
        Add(new Vector2(max.X, min.Y), new Vector2(uvMax.X, uvMin.Y), color);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    internal Texture? TextureOf(int part) => parts[part].Texture;

    internal ReadOnlySpan<int> IndicesOf(int part)
        => indices.AsSpan(parts[part].FirstIndex..(part + 1 < PartCount ? parts[part + 1].FirstIndex : IndexCount));

    static void Grow<T>(ref T[] array, int needed, int least)
    {
        if (needed > array.Length)
            Array.Resize(ref array, Math.Max(Math.Max(needed, least), array.Length * 2));
    }
}

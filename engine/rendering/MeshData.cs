using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What a value of a vertex says.</summary>
public enum VertexPart { Position, Normal, Uv, Color, Bones, Weights }

/// <summary>How each component of a value is kept.</summary>
public enum VertexFormat { Float32, Float16, UNorm8, SNorm8, UNorm16, SNorm16, UInt8, SInt8, UInt16, SInt16, UInt32, SInt32 }

/// <param name="Dimension">How many components.</param>
/// <param name="Offset">Where it begins within its vertex.</param>
public readonly record struct VertexAttribute(VertexPart Part, VertexFormat Format, int Dimension, int Offset);

/// <summary>A mesh byte by byte, as the graphics side has it.</summary>
public sealed class MeshData
{
    [StructLayout(LayoutKind.Sequential)]
    internal struct Vertex
    {
        public Vector3 Position, Normal;
        public Vector2 Uv;
        public uint Color, Bones, Weights;
    }

    public static readonly IReadOnlyList<VertexAttribute> Attributes =
    [
        new(VertexPart.Position, VertexFormat.Float32, 3, 0),
        new(VertexPart.Normal, VertexFormat.Float32, 3, 12),
        new(VertexPart.Uv, VertexFormat.Float32, 2, 24),
        new(VertexPart.Color, VertexFormat.UNorm8, 4, 32),
        new(VertexPart.Bones, VertexFormat.UInt8, 4, 36),
        new(VertexPart.Weights, VertexFormat.UNorm8, 4, 40),
    ];

    MeshData(Mesh mesh)
    {
        Vertices = new byte[mesh.Positions.Length * Stride];
        Pack(MemoryMarshal.Cast<byte, Vertex>(Vertices.AsSpan()), mesh);
        Indices = MemoryMarshal.AsBytes<int>(Array.ConvertAll(mesh.Triangles, static i => (int)i)).ToArray();
    }

    /// <summary>The bytes of one vertex.</summary>
    public static int Stride => Marshal.SizeOf<Vertex>();

    public byte[] Vertices { get; }

    /// <summary>Four bytes each.</summary>
    public byte[] Indices { get; }

    public static MeshData Of(Mesh mesh) => new(mesh);

    /// <param name="from">The mesh's vertex with which it begins.</param>
    internal static void Pack(Span<Vertex> data, Mesh mesh, int from = 0)
    {
        for (var i = from; i < from + data.Length; i++)
        {
            ref var vertex = ref data[i - from];
            vertex.Position = mesh.Positions[i];
            vertex.Normal = mesh.Normals.Length > 0 ? mesh.Normals[i] : Vector3.UnitY;
            vertex.Uv = mesh.Uvs.Length > 0 ? mesh.Uvs[i] : default;
            vertex.Color = mesh.Colors.Length > 0 ? mesh.Colors[i] : uint.MaxValue;
            (vertex.Bones, vertex.Weights) = mesh.Weights.Length > 0 ? Pack(mesh.Weights[i]) : default;
        }
    }

    static (uint, uint) Pack(in BoneWeights w)
    {
        var bones = (uint)(w.B0 | w.B1 << 8 | w.B2 << 16 | w.B3 << 24);
        // The first takes what rounding leaves: with another sum, bodies far from the world's middle would be dented.
        var others = new Color(0, w.W1, w.W2, w.W3).Packed();
        var left = 255 - (int)(others >> 8 & 255) - (int)(others >> 16 & 255) - (int)(others >> 24);
        return (bones, others | (uint)Math.Max(0, left));
    }
}

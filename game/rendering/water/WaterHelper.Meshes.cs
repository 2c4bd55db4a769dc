/*
 * Turns a mesh's raw little-endian bytes into typed vertices and int indices, away from the
 * caller's thread. GetMeshData starts each vertex as a copy of the default and offers it the
 * attributes one by one; the vertex picks what it wants through Read1 to Read4. Those go component
 * by component through Read, with SizeOf as the step between components. The norm structs at the
 * end turn small integers into floats and back, for Read and for vertices that store them.
 */
using System.Buffers.Binary;
using Engine.Rendering;

namespace Mewkin2;

public static partial class WaterHelper
{
    /// <summary>A vertex that takes from a mesh what it has use for.</summary>
    public interface IVertex
    {
        Vector3 Position { get; }

        /// <param name="ptr">From the attribute's first byte on.</param>
        void Read(VertexAttribute attribute, ReadOnlySpan<byte> ptr);
    }

    /// <summary>A mesh's vertices and triangles, whatever its layout; what it lacks stays as in the given one.</summary>
    public static async Task<(TVertex[] Vertices, int[] Indices)> GetMeshData<TVertex>(
        Mesh mesh, TVertex defaultVertex) where TVertex : struct, IVertex
    {
        // Fetched before the work moves to the thread pool, so that the lambda uses only the bytes
        // and not the mesh.
        var data = MeshData.Of(mesh);
        return await Task.Run(() =>
        {
            // Whole division: 14 bytes would give 3 indices, and the last 2 bytes are left out.
            var indices = new int[data.Indices.Length / sizeof(int)];
            for (var i = 0; i < indices.Length; i++)
                indices[i] = BinaryPrimitives.ReadInt32LittleEndian(data.Indices.AsSpan(i * sizeof(int)));
            var vertices = new TVertex[data.Vertices.Length / MeshData.Stride];
            for (var i = 0; i < vertices.Length; i++)
            {
                // A struct, so this is a copy: Read changes only this one, and it has to be stored
                // in the array afterwards.
                var vertex = defaultVertex;
                // The span runs on to the end of the buffer, not of the attribute, so reading too
                // many components yields the neighbouring data instead of an error. With a stride
                // of 32 and an offset of 12, vertex 2 is read from byte 76.
                foreach (var attribute in MeshData.Attributes)
                    vertex.Read(attribute, data.Vertices.AsSpan(i * MeshData.Stride + attribute.Offset));
                vertices[i] = vertex;
            }
            return (vertices, indices);
        });
    }

    /// <summary>
    /// Bytes of one component, not of the whole attribute. Read calls this first, so an unknown
    /// format throws here and only SInt32 reaches Read's last arm; a new format needs an arm in
    /// both.
    /// </summary>
    public static int SizeOf(VertexFormat format) => format switch
    {
        VertexFormat.Float32 or VertexFormat.UInt32 or VertexFormat.SInt32 => 4,
        VertexFormat.Float16 or VertexFormat.UNorm16 or VertexFormat.SNorm16 or VertexFormat.UInt16 or VertexFormat.SInt16 => 2,
        VertexFormat.UNorm8 or VertexFormat.SNorm8 or VertexFormat.UInt8 or VertexFormat.SInt8 => 1,
        _ => throw new NotImplementedException($"{format}"),
    };

    /// <summary>The first component.</summary>
    public static float Read(VertexFormat format, ReadOnlySpan<byte> ptr)
    {
        if (ptr.Length < SizeOf(format))
            throw new IndexOutOfRangeException($"need ptr.Length({ptr.Length}) < SizeOf({SizeOf(format)})");
        // The norm formats are scaled, the plain integers keep their value: byte 255 is 1 as
        // UNorm8 and 255 as UInt8. Above 16777216 a float can't hold each 32-bit integer exactly.
        return format switch
        {
            VertexFormat.Float32 => BinaryPrimitives.ReadSingleLittleEndian(ptr),
            VertexFormat.Float16 => (float)BinaryPrimitives.ReadHalfLittleEndian(ptr),
            VertexFormat.UNorm8 => new UNorm8(ptr[0]),
            VertexFormat.SNorm8 => new SNorm8((sbyte)ptr[0]),
            VertexFormat.UNorm16 => new UNorm16(BinaryPrimitives.ReadUInt16LittleEndian(ptr)),
            VertexFormat.SNorm16 => new SNorm16(BinaryPrimitives.ReadInt16LittleEndian(ptr)),
            VertexFormat.UInt8 => ptr[0],
            VertexFormat.SInt8 => (sbyte)ptr[0],
            VertexFormat.UInt16 => BinaryPrimitives.ReadUInt16LittleEndian(ptr),
            VertexFormat.SInt16 => BinaryPrimitives.ReadInt16LittleEndian(ptr),
            VertexFormat.UInt32 => BinaryPrimitives.ReadUInt32LittleEndian(ptr),
            _ => BinaryPrimitives.ReadInt32LittleEndian(ptr),
        };
    }

    public static float Read1(VertexAttribute attribute, ReadOnlySpan<byte> ptr) => Read4(attribute, ptr).X;
    /// <summary>
    /// The pattern always matches and only gives the result a name.
    /// </summary>
    public static Vector2 Read2(VertexAttribute attribute, ReadOnlySpan<byte> ptr)
        => Read4(attribute, ptr) is var v ? new(v.X, v.Y) : default;
    public static Vector3 Read3(VertexAttribute attribute, ReadOnlySpan<byte> ptr)
        => Read4(attribute, ptr) is var v ? new(v.X, v.Y, v.Z) : default;

    /// <summary>Components that the mesh doesn't have are 0.</summary>
    public static Vector4 Read4(VertexAttribute attribute, ReadOnlySpan<byte> ptr)
    {
        var value = Vector4.Zero;
        // Further components than four are ignored; with fewer, W stays 0 as well, not 1.
        for (var k = 0; k < Math.Min(attribute.Dimension, 4); k++)
            value[k] = Read(attribute.Format, ptr[(k * SizeOf(attribute.Format))..]);
        return value;
    }

    // Numbers from 0 or -1 to 1 in a few bits. What lies outside wraps around.

    public readonly record struct UNorm8(byte value)
    {
        public static implicit operator float(UNorm8 norm) => norm.value / 255f;
        /// <summary>
        /// 0.5 becomes 128 and reads back as about 0.502; 1.2 becomes 306, wraps to 50 and reads
        /// back as about 0.196.
        /// </summary>
        public static implicit operator UNorm8(float f) => new(unchecked((byte)(int)MathF.Round(f * 255f)));
    }

    public readonly record struct SNorm8(sbyte value)
    {
        /// <summary>
        /// -1 is stored as -127, so a stored -128 reads as slightly less than -1.
        /// </summary>
        public static implicit operator float(SNorm8 norm) => norm.value / 127f;
        public static implicit operator SNorm8(float f) => new(unchecked((sbyte)(int)MathF.Round(f * 127f)));
    }

    public readonly record struct UNorm16(ushort value)
    {
        public static implicit operator float(UNorm16 norm) => norm.value / 65535f;
        public static implicit operator UNorm16(float f) => new(unchecked((ushort)(int)MathF.Round(f * 65535f)));
    }

    public readonly record struct SNorm16(short value)
    {
        public static implicit operator float(SNorm16 norm) => norm.value / 32767f;
        /// <summary>
        /// 1.5 gives 49150.5, rounds to the even 49150 and wraps to -16386, which reads back as
        /// about -0.5.
        /// </summary>
        public static implicit operator SNorm16(float f) => new(unchecked((short)(int)MathF.Round(f * 32767f)));
    }
}

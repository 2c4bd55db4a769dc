using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>A mesh on the graphics side.</summary>
sealed class MeshBuffers : IDisposable
{
    [StructLayout(LayoutKind.Sequential)]
    struct Vertex
    {
        public Vector3 Position, Normal;
        public Vector2 Uv;
        public uint Color, Bones, Weights;
    }

    static readonly VertexInput[] Inputs =
    [
        new(0, 3, VertexKind.Float, 0), new(1, 3, VertexKind.Float, 12), new(2, 2, VertexKind.Float, 24),
        new(3, 4, VertexKind.UnitByte, 32), new(4, 4, VertexKind.Byte, 36), new(5, 4, VertexKind.UnitByte, 40),
    ];

    readonly GraphicsDevice device;
    readonly GpuBuffer vertices, indices;
    readonly VertexArray array;
    (GpuBuffer?, int) pointedAt;
    int version;

    MeshBuffers(GraphicsDevice device)
    {
        this.device = device;
        vertices = new GpuBuffer(device, BufferTargetARB.ArrayBuffer);
        indices = new GpuBuffer(device, BufferTargetARB.ElementArrayBuffer);
        array = new VertexArray(device, indices).Read(vertices, Unsafe.SizeOf<Vertex>(), Inputs);
    }

    /// <summary>The buffers of a mesh as it is now.</summary>
    public static MeshBuffers Of(GraphicsDevice device, Mesh mesh)
    {
        if (mesh.Buffers is null || mesh.Buffers.device != device)
            mesh.Buffers = new MeshBuffers(device);
        if (mesh.Buffers.version != mesh.Version)
            mesh.Buffers.Upload(mesh);
        return mesh.Buffers;
    }

    void Upload(Mesh mesh)
    {
        var often = version > 0;
        version = mesh.Version;
        var data = new Vertex[mesh.Positions.Length];
        for (var i = 0; i < data.Length; i++)
        {
            ref var vertex = ref data[i];
            vertex.Position = mesh.Positions[i];
            vertex.Normal = mesh.Normals.Length > 0 ? mesh.Normals[i] : Vector3.UnitY;
            vertex.Uv = mesh.Uvs.Length > 0 ? mesh.Uvs[i] : default;
            vertex.Color = mesh.Colors.Length > 0 ? mesh.Colors[i] : uint.MaxValue;
            if (mesh.Weights.Length > 0)
                (vertex.Bones, vertex.Weights) = Pack(mesh.Weights[i]);
        }
        vertices.Upload<Vertex>(data, often);
        indices.Upload<int>([.. mesh.Triangles, .. mesh.CoarseTriangles, .. mesh.CasterTriangles], often);
    }

    static (uint, uint) Pack(in BoneWeights w)
    {
        var bones = (uint)(w.B0 | w.B1 << 8 | w.B2 << 16 | w.B3 << 24);
        // The first takes what rounding leaves: with another sum, bodies far from the world's middle would be dented.
        var others = new Color(0, w.W1, w.W2, w.W3).Packed();
        var left = 255 - (int)(others >> 8 & 255) - (int)(others >> 16 & 255) - (int)(others >> 24);
        return (bones, others | (uint)Math.Max(0, left));
    }

    public void Draw(in DrawBatch batch, GpuBuffer instances)
    {
        // Where draw calls can't tell their first instance, the inputs are pointed at it each time.
        var start = device.HasFirstInstance ? 0 : batch.FirstInstance;
        if (pointedAt != (instances, start))
            array.Read(instances, Instance.Size, Instance.Inputs, instanced: true, start: start * Instance.Size);
        pointedAt = (instances, start);
        array.Use();
        device.DrawIndexed(batch.FirstIndex, batch.IndexCount, batch.Count, firstInstance: batch.FirstInstance - start);
    }

    public void Dispose()
    {
        array.Dispose();
        vertices.Dispose();
        indices.Dispose();
    }
}

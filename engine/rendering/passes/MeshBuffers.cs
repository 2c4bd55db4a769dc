using System.Buffers;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>A mesh on the graphics side.</summary>
sealed class MeshBuffers : IDisposable
{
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
        array = new VertexArray(device, indices).Read(vertices, MeshData.Stride, Inputs);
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
        Upload<MeshData.Vertex>(vertices, mesh, mesh.Positions.Length, MeshData.Pack, often);
        Upload<int>(indices, mesh, mesh.IndexCount, Mesh.PackIndices, often);
    }

    /// <summary>What is packed for the graphics side is of no use here afterwards.</summary>
    static void Upload<T>(GpuBuffer buffer, Mesh mesh, int count, SpanAction<T, Mesh> pack, bool often) where T : unmanaged
    {
        var data = ArrayPool<T>.Shared.Rent(count);
        pack(data.AsSpan(0, count), mesh);
        buffer.Upload<T>(data.AsSpan(0, count), often);
        ArrayPool<T>.Shared.Return(data);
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

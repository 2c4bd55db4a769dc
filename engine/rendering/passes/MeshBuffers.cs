using System.Diagnostics.CodeAnalysis;
using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Where a mesh lies on the graphics side.</summary>
/// <param name="Buffers">Its own ones, or those that many share.</param>
/// <param name="Version">Which the mesh had when it was brought there.</param>
readonly record struct MeshPlace(MeshBuffers? Buffers, int Version, int FirstVertex, int FirstIndex, int VertexCount);

/// <summary>
/// Meshes on the graphics side. Those that stay as they are lie in the same buffers, so that one call can draw several
/// of them. One that changes has buffers to itself.
/// </summary>
sealed class MeshBuffers : IDisposable
{
    const int LeastRoom = 1 << 16, IndicesAVertex = 12;

    static readonly VertexInput[] Inputs =
    [
        new(0, 3, VertexKind.Float, 0), new(1, 3, VertexKind.Float, 12), new(2, 2, VertexKind.Float, 24),
        new(3, 4, VertexKind.UnitByte, 32), new(4, 4, VertexKind.Byte, 36), new(5, 4, VertexKind.UnitByte, 40),
    ];

    static readonly List<MeshBuffers> Outgrown = [];
    static readonly HashSet<Mesh> Missing = new(64);
    static MeshBuffers? shared;

    /// <summary>New buffers begin where the last ones ended: growing step by step within one frame takes thrice the memory.</summary>
    static int lastRoom = LeastRoom;

    readonly GraphicsDevice device;
    GpuBuffer vertices, indices;
    VertexArray array;

    /// <summary>For so many vertices, where meshes share it.</summary>
    int room;
    int usedVertices, usedIndices, lostVertices;
    (GpuBuffer?, uint) pointedAt;
    bool isGone;

    MeshBuffers(GraphicsDevice device, int room = 0)
    {
        this.device = device;
        MakeBuffers(room);
    }

    [MemberNotNull(nameof(vertices), nameof(indices), nameof(array))]
    void MakeBuffers(int newRoom)
    {
        room = newRoom;
        vertices = new GpuBuffer(device, BufferTargetARB.ArrayBuffer);
        indices = new GpuBuffer(device, BufferTargetARB.ElementArrayBuffer);
        array = new VertexArray(device, indices).Read(vertices, MeshData.Stride, Inputs);
        pointedAt = default;
        if (room == 0)
            return;
        vertices.Reserve(room * MeshData.Stride);
        indices.Reserve(room * IndicesAVertex * sizeof(ushort));
    }

    /// <summary>What lies here moves on the graphics side, since it is no longer in memory.</summary>
    void Grow()
    {
        var (oldVertices, oldIndices, oldArray) = (vertices, indices, array);
        MakeBuffers(room + room / 4);
        vertices.Take(oldVertices, usedVertices * MeshData.Stride);
        indices.Take(oldIndices, usedIndices * sizeof(ushort));
        oldArray.Dispose();
        oldVertices.Dispose();
        oldIndices.Dispose();
    }

    /// <summary>The place of a mesh as it is now.</summary>
    public static MeshPlace Find(GraphicsDevice device, Mesh mesh)
    {
        if (mesh.Place is not { Buffers: { isGone: false } buffers } place || buffers.device != device)
            return mesh.Place = Share(device, mesh);
        if (place.Version == mesh.Version)
            return place;
        if (buffers.room > 0)
        {
            buffers.Remove(place);
            buffers = new MeshBuffers(device);
        }
        return mesh.Place = buffers.Write(mesh);
    }

    /// <summary>After another scene many come again at once: they are read side by side.</summary>
    public static void Expect(ReadOnlySpan<DrawBatch> batches)
    {
        foreach (ref readonly var batch in batches)
            if (batch.Mesh is { IsAway: true, Place.Buffers: null or { isGone: true } })
                Missing.Add(batch.Mesh);
        if (Missing.Count == 0)
            return;
        Parallel.ForEach(Missing, static mesh => mesh.Return());
        Missing.Clear();
    }

    static MeshPlace Share(GraphicsDevice device, Mesh mesh)
    {
        if (shared?.device != device)
            shared = new MeshBuffers(device, lastRoom);
        while (!shared.HasRoomFor(mesh))
        {
            if (shared.lostVertices <= shared.room / 4)
            {
                shared.Grow();
                continue;
            }
            // What is gone leaves room for others in buffers of the same size.
            Outgrown.Add(shared);
            shared = new MeshBuffers(device, shared.room);
        }
        var indexCount = mesh.IndexCount;
        var place = shared.Write(mesh);
        shared.usedVertices += place.VertexCount;
        shared.usedIndices += indexCount;
        return place;
    }

    bool HasRoomFor(Mesh mesh)
        => usedVertices + mesh.Positions.Length <= room && usedIndices + mesh.IndexCount <= room * IndicesAVertex;

    /// <summary>
    /// Between two frames: lets go what has become too small, or holds little that is
    /// still there. The rest comes again when it is drawn.
    /// </summary>
    public static void Tidy()
    {
        if (shared is not null && shared.lostVertices > shared.room / 2)
            LetRest();
        Outgrown.ForEach(static buffers => buffers.Dispose());
        Outgrown.Clear();
    }

    /// <summary>Only what is still drawn comes again.</summary>
    public static void LetRest()
    {
        if (shared is null)
            return;
        Outgrown.Add(shared);
        (lastRoom, shared) = (Math.Max(LeastRoom, shared.usedVertices - shared.lostVertices), null);
    }

    MeshPlace Write(Mesh mesh)
    {
        if (room == 0)
        {
            vertices.Renew(mesh.Positions.Length * MeshData.Stride);
            indices.Renew(mesh.IndexCount * sizeof(ushort));
        }
        WriteVertices(mesh);
        WriteIndices(mesh);
        var place = new MeshPlace(this, mesh.Version, usedVertices, usedIndices, mesh.Positions.Length);
        mesh.Leave();
        return place;
    }

    /// <summary>Piece by piece: what is packed for the graphics side is of no use here afterwards.</summary>
    void WriteVertices(Mesh mesh)
    {
        Span<MeshData.Vertex> packed = stackalloc MeshData.Vertex[512];
        for (var done = 0; done < mesh.Positions.Length; done += packed.Length)
        {
            var piece = packed[..Math.Min(packed.Length, mesh.Positions.Length - done)];
            MeshData.Pack(piece, mesh, done);
            vertices.Replace<MeshData.Vertex>(piece, usedVertices + done);
        }
    }

    /// <summary>The triangles, then those of each coarse shape.</summary>
    void WriteIndices(Mesh mesh)
    {
        indices.Replace<ushort>(mesh.Triangles, usedIndices);
        var at = usedIndices + mesh.Triangles.Length;
        foreach (var shape in mesh.CoarseShapes)
        {
            indices.Replace<ushort>(shape.Triangles, at);
            at += shape.Triangles.Length;
        }
    }

    /// <summary>Draws some of the commands that were uploaded.</summary>
    public void Draw(ReadOnlySpan<DrawCommand> commands, int from, int to, GpuBuffer instances)
    {
        if (device.DrawsMany)
        {
            PointAt(instances, 0);
            device.Draw(commands, from, to);
            return;
        }
        // Where draw calls can't tell their first instance, the inputs are pointed at it each time.
        foreach (ref readonly var command in commands[from..to])
        {
            PointAt(instances, command.FirstInstance);
            device.Draw(command);
        }
    }

    void PointAt(GpuBuffer instances, uint first)
    {
        if (pointedAt != (instances, first))
            array.Read(instances, Instance.Size, Instance.Inputs, instanced: true, start: (int)first * Instance.Size);
        pointedAt = (instances, first);
        array.Use();
    }

    /// <summary>The mesh is gone, or has moved.</summary>
    public void Remove(in MeshPlace place)
    {
        if (room == 0)
            Dispose();
        else
            lostVertices += place.VertexCount;
    }

    public void Dispose()
    {
        isGone = true;
        array.Dispose();
        vertices.Dispose();
        indices.Dispose();
    }
}

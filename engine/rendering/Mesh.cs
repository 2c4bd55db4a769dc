using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Triangles with their vertex data, kept in memory for queries and edits; the renderer uploads a copy whenever
/// <see cref="Version"/> has grown. Clockwise triangles face the viewer.
/// </summary>
public sealed class Mesh : Asset, ISaveHooks
{
    public Vector3[] Positions = [];
    public Vector3[] Normals = [];
    public Vector2[] Uvs = [];

    /// <summary>Colours as <see cref="Color.Packed"/> gives them; empty means white.</summary>
    public uint[] Colors = [];

    /// <summary>Up to four bones a vertex, as indices into <see cref="BoneNames"/>; empty on rigid meshes.</summary>
    public BoneWeights[] Weights = [];

    /// <summary>Three vertices each; a mesh has at most 65,536 of them.</summary>
    public ushort[] Triangles = [];

    /// <summary>Where the triangles of each further material slot begin; the first slot begins at 0.</summary>
    public int[] SlotStarts = [0];

    /// <summary>Ever fewer triangles for when the mesh is small in the picture or in a shadow map; none with several material slots.</summary>
    public CoarseShape[] CoarseShapes = [];

    public string[] BoneNames = [];

    /// <summary>From the mesh's space into each bone's, in the pose in which it was made.</summary>
    public Matrix4x4[] BindPoses = [];

    public Bounds Bounds { get; private set; }
    public int Version { get; private set; }
    static int lastUid;
    internal int Uid { get; } = Interlocked.Increment(ref lastUid);
    internal MeshPlace Place;

    public bool IsSkinned => Weights.Length > 0;

    /// <summary>Triangles in the form in which meshes keep them.</summary>
    /// <exception cref="OverflowException">There are too many vertices for one mesh.</exception>
    public static ushort[] Pack(IEnumerable<int> triangles) => [.. triangles.Select(static vertex => checked((ushort)vertex))];

    /// <summary>To be called after every edit of the arrays.</summary>
    public void Changed()
    {
        var bounds = Bounds.Empty;
        foreach (var position in Positions)
            bounds = bounds.With(position);
        Bounds = bounds;
        Version++;
    }

    /// <summary>A mesh of its own with the same content, to be edited.</summary>
    public Mesh Copy()
    {
        var copy = new Mesh
        {
            Name = Name, Positions = [.. Positions], Normals = [.. Normals], Uvs = [.. Uvs], Colors = [.. Colors], Weights = [.. Weights],
            Triangles = [.. Triangles], CoarseShapes = CoarseShapes, SlotStarts = [.. SlotStarts], BoneNames = BoneNames, BindPoses = BindPoses,
        };
        copy.Changed();
        return copy;
    }

    /// <summary>The triangles of a material slot as a stretch of <see cref="Triangles"/>; of the last one when there are fewer.</summary>
    internal (int First, int Count) SlotRange(int slot)
    {
        slot = Math.Min(slot, SlotStarts.Length - 1);
        var end = slot + 1 < SlotStarts.Length ? SlotStarts[slot + 1] : Triangles.Length;
        return (SlotStarts[slot], end - SlotStarts[slot]);
    }

    /// <summary>How many steps coarser the mesh, or its shadow, may be drawn without anybody seeing it.</summary>
    internal int CoarsenessFor(float pixelsPerUnit, bool casts = false)
    {
        var all = Steps;
        var steps = all.Length - 1;
        while (steps > 0 && (all[steps].Error * pixelsPerUnit >= 1f || all[steps].CastsOnly && !casts))
            steps--;
        return steps;
    }

    /// <summary>All triangles of a coarseness as a stretch of those that <see cref="PackIndices"/> gives.</summary>
    internal (int First, int Count) ShapeRange(int coarseness) => (Steps[coarseness].First, Steps[coarseness].Count);

    readonly record struct Step(int First, int Count, float Error, bool CastsOnly);

    (Step[] All, CoarseShape[]? Of, int Version) listed;

    /// <summary>The mesh itself and its coarse shapes, as each frame asks for them: side by side.</summary>
    Step[] Steps => listed.Of == CoarseShapes && listed.Version == Version ? listed.All : ListSteps();

    Step[] ListSteps()
    {
        var all = listed.All?.Length == CoarseShapes.Length + 1 ? listed.All : new Step[CoarseShapes.Length + 1];
        all[0] = new Step(0, Triangles.Length, 0, false);
        for (var i = 0; i < CoarseShapes.Length; i++)
            all[i + 1] = new Step(all[i].First + all[i].Count, CoarseShapes[i].Triangles.Length, CoarseShapes[i].Error, CoarseShapes[i].CastsOnly);
        listed = (all, CoarseShapes, Version);
        return all;
    }

    internal int IndexCount => Triangles.Length + CoarseShapes.Sum(static shape => shape.Triangles.Length);

    /// <summary>The triangles, then those of each coarse shape.</summary>
    internal static void PackIndices(Span<ushort> indices, Mesh mesh)
    {
        mesh.Triangles.CopyTo(indices);
        indices = indices[mesh.Triangles.Length..];
        foreach (var shape in mesh.CoarseShapes)
        {
            shape.Triangles.CopyTo(indices);
            indices = indices[shape.Triangles.Length..];
        }
    }

    protected override void OnDestroy()
    {
        GC.SuppressFinalize(this);
        Place.Buffers?.Remove(Place);
        Place = default;
    }

    ~Mesh()
    {
        if (Place.Buffers is not null)
            DroppedAssets.Add(this);
    }

    void ISaveHooks.AfterLoad()
    {
        var count = Positions.Length;
        if (!AreWhole(Triangles) || !Array.TrueForAll(CoarseShapes, shape => AreWhole(shape.Triangles))
            || !Fits(Normals) || !Fits(Uvs) || !Fits(Colors) || !Fits(Weights) || !Array.TrueForAll(SlotStarts, i => (uint)i <= (uint)Triangles.Length))
            throw new InvalidDataException($"the parts of {this} don't fit together");
        Changed();

        bool AreWhole(ushort[] triangles) => triangles.Length % 3 == 0 && !Array.Exists(triangles, i => i >= count);
        bool Fits(Array values) => values.Length == 0 || values.Length == count;
    }
}

/// <summary>Fewer triangles over a mesh's vertices, which pass over its finer forms.</summary>
[Serializable]
public struct CoarseShape
{
    public ushort[] Triangles;

    /// <summary>How far, in units, they lie off the mesh's own.</summary>
    public float Error;

    /// <summary>Its colours and its light have suffered; its shadow has not.</summary>
    public bool CastsOnly;
}

public record struct BoneWeights(byte B0, byte B1, byte B2, byte B3, float W0, float W1, float W2, float W3);

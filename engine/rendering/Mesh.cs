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

    public int[] Triangles = [];

    /// <summary>Where the triangles of each further material slot begin; the first slot begins at 0.</summary>
    public int[] SlotStarts = [0];

    /// <summary>Fewer triangles over the same vertices, for meshes with one material slot that are small in the picture; may be missing.</summary>
    public int[] CoarseTriangles = [];

    /// <summary>How far, in units, those lie off the others.</summary>
    public float CoarseError;

    public string[] BoneNames = [];

    /// <summary>From the mesh's space into each bone's, in the pose in which it was made.</summary>
    public Matrix4x4[] BindPoses = [];

    public Bounds Bounds { get; private set; }
    public int Version { get; private set; }
    static int lastUid;
    internal int Uid { get; } = Interlocked.Increment(ref lastUid);
    internal MeshBuffers? Buffers;

    public bool IsSkinned => Weights.Length > 0;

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
            Triangles = [.. Triangles], CoarseTriangles = CoarseTriangles, CoarseError = CoarseError, SlotStarts = [.. SlotStarts], BoneNames = BoneNames, BindPoses = BindPoses,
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

    /// <summary>Whether nobody would see the coarse triangles' fault.</summary>
    internal bool IsCoarseEnough(float pixelsPerUnit) => CoarseTriangles.Length > 0 && SlotStarts.Length == 1 && CoarseError * pixelsPerUnit < 1f;

    // In the index buffer all triangles come first, then the coarse ones, then those that only cast shadows.
    internal (int First, int Count) CoarseRange => (Triangles.Length, CoarseTriangles.Length);

    /// <summary>What casts the shadow, in a map that gives a unit so many pixels.</summary>
    internal (int First, int Count) CasterRange(float pixelsPerUnit)
    {
        if (CasterTriangles.Length > 0 && CasterShape.IsEnough(this, pixelsPerUnit))
            return (Triangles.Length + CoarseTriangles.Length, CasterTriangles.Length);
        return IsCoarseEnough(pixelsPerUnit) ? CoarseRange : (0, Triangles.Length);
    }

    internal int[] CasterTriangles
    {
        get
        {
            if (casterVersion != Version)
                (casterVersion, casterTriangles) = (Version, CasterShape.Thin(this));
            return casterTriangles;
        }
    }

    int[] casterTriangles = [];
    int casterVersion;

    protected override void OnDestroy()
    {
        GC.SuppressFinalize(this);
        Buffers?.Dispose();
        Buffers = null;
    }

    ~Mesh()
    {
        if (Buffers is not null)
            DroppedAssets.Add(this);
    }

    void ISaveHooks.AfterLoad()
    {
        var count = Positions.Length;
        if (Triangles.Length % 3 != 0 || Array.Exists(Triangles, i => (uint)i >= (uint)count)
            || !Fits(Normals) || !Fits(Uvs) || !Fits(Colors) || !Fits(Weights) || !Array.TrueForAll(SlotStarts, i => (uint)i <= (uint)Triangles.Length))
            throw new InvalidDataException($"the parts of {this} don't fit together");
        Changed();

        bool Fits(Array values) => values.Length == 0 || values.Length == count;
    }
}

public record struct BoneWeights(byte B0, byte B1, byte B2, byte B3, float W0, float W1, float W2, float W3);

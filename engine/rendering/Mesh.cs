using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Triangles with their vertex data, there for queries and edits; the renderer uploads a copy whenever
/// <see cref="Version"/> has grown. What was loaded leaves memory then, and comes again when somebody asks for it.
/// Clockwise triangles face the viewer.
/// </summary>
public sealed class Mesh : Asset, ISaveHooks, IReadAgain
{
    [field: Saved] public Vector3[] Positions { get { Return(); return field; } set { Return(); field = value; } } = [];
    [field: Saved] public Vector3[] Normals { get { Return(); return field; } set { Return(); field = value; } } = [];
    [field: Saved] public Vector2[] Uvs { get { Return(); return field; } set { Return(); field = value; } } = [];

    /// <summary>Colours as <see cref="Color.Packed"/> gives them; empty means white.</summary>
    [field: Saved] public uint[] Colors { get { Return(); return field; } set { Return(); field = value; } } = [];

    /// <summary>Up to four bones a vertex, as indices into <see cref="BoneNames"/>; empty on rigid meshes.</summary>
    [field: Saved] public BoneWeights[] Weights { get { Return(); return field; } set { Return(); field = value; } } = [];

    /// <summary>Three vertices each; a mesh has at most 65,536 of them.</summary>
    [field: Saved] public ushort[] Triangles { get { Return(); return field; } set { Return(); field = value; } } = [];

    /// <summary>Where the triangles of each further material slot begin; the first slot begins at 0.</summary>
    public int[] SlotStarts = [0];

    /// <summary>
    /// Ever fewer triangles for when the mesh is small in the picture or in a shadow map; none with several material slots.
    /// </summary>
    [field: Saved] public CoarseShape[] CoarseShapes { get { Return(); return field; } set { Return(); field = value; } } = [];

    public string[] BoneNames = [];

    /// <summary>From the mesh's space into each bone's, in the pose in which it was made.</summary>
    public Matrix4x4[] BindPoses = [];

    public Bounds Bounds { get; private set; }

    /// <summary>How much of its texture, in each direction, covers a unit; 0 where nothing tells.</summary>
    internal float TextureAUnit { get; private set; }

    public int Version { get; private set; }
    static readonly Mesh Nothing = new();
    static int lastUid;
    internal int Uid { get; } = Interlocked.Increment(ref lastUid);
    internal MeshPlace Place;

    /// <summary>Reads the mesh again; null for one that was made or changed in memory.</summary>
    Func<Asset>? again;

    bool wasSkinned;

    /// <summary>Its vertices and triangles are left to the package and the graphics side.</summary>
    internal bool IsAway { get; private set; }

    Func<Asset> IReadAgain.Again { set => again = value; }

    public bool IsSkinned => IsAway ? wasSkinned : Weights.Length > 0;

    /// <summary>The graphics side has them, or has no need of them. Whoever asks here gets them from the package again.</summary>
    internal void Leave()
    {
        if (again is null || IsAway)
            return;
        (listed, wasSkinned) = ((Steps, null, Version), IsSkinned);
        TakeShape(Nothing);
        IsAway = true;
    }

    internal void Return()
    {
        if (!IsAway)
            return;
        var mesh = ReadAgain();
        IsAway = false;
        TakeShape(mesh);
        UnseenMeshes.Add(this);
    }

    /// <summary>A disk may fail while a picture is drawn: the game goes on without this mesh.</summary>
    Mesh ReadAgain()
    {
        try
        {
            return (Mesh)again!();
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Faults.Report($"{this} can't be read any more: {error.Message}");
            SlotStarts = [0];
            return new Mesh();
        }
    }

    void TakeShape(Mesh mesh)
        => (Positions, Normals, Uvs, Colors, Weights, Triangles, CoarseShapes) =
            (mesh.Positions, mesh.Normals, mesh.Uvs, mesh.Colors, mesh.Weights, mesh.Triangles, mesh.CoarseShapes);

    /// <summary>Triangles in the form in which meshes keep them.</summary>
    /// <exception cref="OverflowException">There are too many vertices for one mesh.</exception>
    public static ushort[] Pack(IEnumerable<int> triangles) => [.. triangles.Select(static vertex => checked((ushort)vertex))];

    /// <summary>To be called after every edit of the arrays.</summary>
    public void Changed()
    {
        Measure();
        ListSteps();
        again = null;
    }

    void Measure()
    {
        var bounds = Bounds.Empty;
        foreach (var position in Positions)
            bounds = bounds.With(position);
        Bounds = bounds;
        TextureAUnit = Uvs.Length == Positions.Length ? MeasureTexture() : 0;
        Version++;
    }

    /// <summary>Some triangles stand for all.</summary>
    float MeasureTexture()
    {
        const int most = 64;
        var (shown, covered) = (0f, 0f);
        var step = Math.Max(1, Triangles.Length / 3 / most) * 3;
        for (var i = 0; i + 2 < Triangles.Length; i += step)
        {
            var (a, b, c) = (Triangles[i], Triangles[i + 1], Triangles[i + 2]);
            if (Math.Max(a, Math.Max(b, c)) >= Positions.Length)
                return 0;
            covered += Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]).Length();
            var (across, up) = (Uvs[b] - Uvs[a], Uvs[c] - Uvs[a]);
            shown += Math.Abs(across.X * up.Y - across.Y * up.X);
        }
        return covered > 0 ? MathF.Sqrt(shown / covered) : 0;
    }

    /// <summary>A mesh of its own with the same content, to be edited.</summary>
    public Mesh Copy()
    {
        var copy = new Mesh
        {
            Name = Name, Positions = [.. Positions], Normals = [.. Normals], Uvs = [.. Uvs], Colors = [.. Colors], Weights = [.. Weights],
            Triangles = [.. Triangles], CoarseShapes = CoarseShapes, SlotStarts = [.. SlotStarts], BoneNames = BoneNames,
            BindPoses = BindPoses,
        };
        copy.Changed();
        return copy;
    }

    /// <summary>The triangles of a material slot as a stretch of <see cref="Triangles"/>; of the last one when there are fewer.</summary>
    internal (int First, int Count) SlotRange(int slot)
    {
        slot = Math.Min(slot, SlotStarts.Length - 1);
        var end = slot + 1 < SlotStarts.Length ? SlotStarts[slot + 1] : Steps[0].Count;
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

    /// <summary>
    /// All triangles of a coarseness as a stretch of those that the graphics side
    /// has: the mesh's own, then those of each coarse shape.
    /// </summary>
    internal (int First, int Count) ShapeRange(int coarseness) => (Steps[coarseness].First, Steps[coarseness].Count);

    readonly record struct Step(int First, int Count, float Error, bool CastsOnly);

    (Step[] All, CoarseShape[]? Of, int Version) listed;

    /// <summary>The mesh itself and its coarse shapes, as each frame asks for them: side by side.</summary>
    Step[] Steps => IsAway || listed.Of == CoarseShapes && listed.Version == Version ? listed.All : ListSteps();

    Step[] ListSteps()
    {
        var all = listed.All?.Length == CoarseShapes.Length + 1 ? listed.All : new Step[CoarseShapes.Length + 1];
        all[0] = new Step(0, Triangles.Length, 0, false);
        for (var i = 0; i < CoarseShapes.Length; i++)
            all[i + 1] = new Step(
                all[i].First + all[i].Count, CoarseShapes[i].Triangles.Length, CoarseShapes[i].Error, CoarseShapes[i].CastsOnly);
        listed = (all, CoarseShapes, Version);
        return all;
    }

    internal int IndexCount => Steps[^1].First + Steps[^1].Count;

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
            || !Fits(Normals) || !Fits(Uvs) || !Fits(Colors) || !Fits(Weights)
            || !Array.TrueForAll(SlotStarts, i => (uint)i <= (uint)Triangles.Length))
            throw new InvalidDataException($"the parts of {this} don't fit together");
        Measure();
        ListSteps();
        UnseenMeshes.Add(this);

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

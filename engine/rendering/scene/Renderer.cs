using System.Numerics;
using Engine.UI;

namespace Engine.Rendering;

/// <summary>Something that cameras draw: a mesh at the object's place, with one material for each of the mesh's slots.</summary>
public abstract class Renderer : Component
{
    [Saved] Material?[] materials = [];
    ValueTable? own;
    Transform? place;
    uint placedVersion;
    Mesh? placedMesh;
    int placedMeshVersion;
    int lastSeen = -2;

    public bool CastsShadow = true;

    /// <summary>Among transparent things, those on a higher layer (see <see cref="SortingLayers"/>) are drawn later.</summary>
    public int SortingLayer;

    /// <summary>Within the layer, higher ones are drawn later, whatever their distance.</summary>
    public int SortingOrder;

    /// <summary>Drawn after everything else, and never hidden by it.</summary>
    public bool AboveEverything;

    /// <summary>Called for each camera that is about to draw it.</summary>
    public event Action<Camera>? Drawing;

    /// <summary>Called when a camera sees it and none did in the last frame.</summary>
    public event Action? BecameVisible;

    internal int Place = -1;
    internal int FirstBone;
    internal DrawPart[] Parts = [];
    internal Vector4 Row0, Row1, Row2;

    /// <summary>
    /// For <see cref="StillCasters"/>: in how many pictures it has been as it
    /// is, and among which kept shadows its own lies.
    /// </summary>
    internal int Rested, Kept;

    /// <summary>How often its mesh is drawn, if it writes the places itself; 0 for once, where the object is.</summary>
    internal int Copies;

    /// <summary>What it is drawn with, shared with others. Changing one of these changes all that wear it.</summary>
    public IReadOnlyList<Material?> SharedMaterials => materials;

    public Material? SharedMaterial
    {
        get => materials.Length > 0 ? materials[0] : null;
        set
        {
            if (materials.Length == 0)
                materials = [value];
            else
                materials[0] = value;
        }
    }

    /// <summary>This renderer's own copy of its first material, made when it is first asked for.</summary>
    public Material? Material
    {
        get => Materials is [var first, ..] ? first : null;
        set => SharedMaterial = value;
    }

    /// <summary>This renderer's own copies, made when they are first asked for.</summary>
    public IReadOnlyList<Material?> Materials
    {
        get
        {
            for (var i = 0; i < materials.Length; i++)
                if (materials[i] is { } material && material.Wearer != this)
                    materials[i] = new Material(material) { Wearer = this };
            return materials;
        }
    }

    public void SetMaterials(params ReadOnlySpan<Material?> shared) => materials = shared.ToArray();

    /// <summary>Values for this renderer alone; they come before its materials'.</summary>
    public ValueTable Values => own ??= new ValueTable();

    /// <summary>Stays bright while a spotlight darkens the rest.</summary>
    public bool Spotlit
    {
        get => own is not null && own.TryGet(ShaderIds.Spotlight, out var value) && value.X > 0;
        set => Values.Set(ShaderIds.Spotlight, value ? 1f : 0f);
    }

    /// <summary>The box around it in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            Prepare();
            return WorldBounds;
        }
    }

    internal Bounds WorldBounds;

    /// <summary>The size of one of the mesh's units in the world.</summary>
    internal float Scale => new Vector3(Row0.X, Row1.X, Row2.X).Length();

    /// <summary>Whether its shape stays the same as long as its place and its mesh do.</summary>
    internal bool IsRigid => this is MeshRenderer;

    internal ValueTable? OwnValues => own;

    /// <summary>What it shows now, or null.</summary>
    protected internal abstract Mesh? CurrentMesh { get; }

    /// <summary>From the mesh's space into the world.</summary>
    protected virtual Matrix4x4 Placement => Transform.LocalToWorld;

    /// <summary>Grows when <see cref="Placement"/> may differ.</summary>
    protected virtual uint PlacementVersion => (place ??= Transform).Version;

    protected virtual Bounds ComputeBounds(Mesh mesh, in Matrix4x4 placement) => mesh.Bounds.Transformed(placement);

    /// <summary>Brings the bones of this frame into the shared buffer; the number of the first one.</summary>
    internal virtual int WriteBones(BoneBuffer bones) => 0;

    /// <summary>Writes the places of all <see cref="Copies"/> as a view sees them, for one part or (-1) for depth alone.</summary>
    internal virtual void WriteCopies(int part, in CameraView view, Span<Instance> to) { }

    /// <summary>Placement or size changed in a way that the transform does not tell.</summary>
    protected void MarkMoved() => placedVersion = 0;

    protected override void OnCreate() => MakeParts();
    protected override void OnEnable() => Join();
    protected override void OnDisable() => Leave();

    protected override void OnParentChanged()
    {
        if (!ActiveAndEnabled)
            return;
        Leave();
        Join();
    }

    /// <summary>Below a canvas it stands among the images and is drawn in their order; elsewhere cameras find it by themselves.</summary>
    void Join()
    {
        if (Canvas.Above(Transform) is not null)
            Canvas.MarkOrder(Transform);
        else
            RenderWorld.Current.Add(this);
    }

    void Leave()
    {
        if (Place >= 0)
            RenderWorld.Current.Remove(this);
        else
            Canvas.MarkOrder(Transform);
    }

    /// <summary>It will be asked for its place in a moment.</summary>
    internal void Expect()
    {
        Soon.Needed(place, lines: 3);
        Soon.Needed(placedMesh);
        Soon.Needed(Parts);
        Soon.Needed(materials, lines: 1);
    }

    /// <summary>Brings its shape and its images to the graphics side before anybody sees it, from afar most likely.</summary>
    public void ComeSoon()
    {
        if (GraphicsDevice.Current is not { } device || CurrentMesh is not { IsGone: false } mesh)
            return;
        MeshBuffers.Find(device, mesh);
        foreach (var material in materials)
            if (material?.MainTexture is { IsGone: false, IsPacked: true } image)
            {
                image.See(float.MaxValue);
                device.Expect(image);
            }
    }

    /// <summary>Brings its place and its box in line with the object; false when there is nothing to draw.</summary>
    internal bool Prepare()
    {
        if (CurrentMesh is not { IsGone: false } mesh)
            return false;
        if (placedVersion != PlacementVersion || placedMesh != mesh || placedMeshVersion != mesh.Version)
            PlaceMesh(mesh);
        return true;
    }

    /// <summary>Brings its <see cref="Parts"/> in line with its materials, once it is prepared.</summary>
    internal void Dress()
    {
        MakeParts();
        for (var i = 0; i < materials.Length; i++)
            if (materials[i] is { } material && Parts[i].IsStale(material, own, placedMesh!))
                Parts[i].Resolve(material, own, placedMesh!, i);
    }

    void MakeParts()
    {
        if (Parts.Length != materials.Length)
            Parts = new DrawPart[materials.Length];
    }

    void PlaceMesh(Mesh mesh)
    {
        var m = Placement;
        (Row0, Row1, Row2) = Instance.RowsOf(m);
        (WorldBounds, Rested, Kept) = (ComputeBounds(mesh, m), 0, 0);
        (placedVersion, placedMesh, placedMeshVersion) = (PlacementVersion, mesh, mesh.Version);
    }

    /// <summary>A camera sees it and will draw it.</summary>
    internal void Seen(Camera? by)
    {
        var isNew = lastSeen < Clock.Frame - 1;
        lastSeen = Clock.Frame;
        if (BecameVisible is null && Drawing is null)
            return;
        try
        {
            if (isNew)
                BecameVisible?.Invoke();
            if (by is not null)
                Drawing?.Invoke(by);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, "a hook before drawing");
        }
    }
}

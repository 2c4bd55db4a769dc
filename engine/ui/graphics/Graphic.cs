using System.Numerics;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Something that a canvas draws on its object's rectangle, and that touches can hit.</summary>
public abstract class Graphic : Component, IReshaped
{
    [Saved] Color color = Color.White;
    [Saved] Material? material;
    Color tint = Color.White;
    Color? tintOverride;
    Material? drawnMaterial;

    /// <summary>Touches stop here; otherwise they go on to what lies beneath.</summary>
    public bool TouchTarget = true;

    internal CanvasMesh? Mesh;
    internal bool MeshStale = true, MaterialStale = true, TintStale;

    /// <summary>Counts the drawings of the mesh: who asks for a text's lines may have it drawn before the canvas looks.</summary>
    internal int MeshVersion;

    /// <summary>The pixels a unit for which glyphs and sprites were chosen; 0 to take the canvas's.</summary>
    internal float Sharpness;

    /// <summary>Those that it really has, since when, and whether somebody watches the difference.</summary>
    internal float ShownScale;
    internal int PlacedFrame;
    internal bool IsWatched;

    /// <summary>Where it stands in its canvas's order of drawing.</summary>
    internal int Piece;

    public RectTransform Rect => Owner.RectTransform;

    /// <summary>The canvas that draws it while it is active.</summary>
    public Canvas? Canvas { get; internal set; }

    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            MarkVertices();
        }
    }

    /// <summary>Multiplied onto whatever the graphic draws, apart from its colour: for fades and dimming. Not saved.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            if (tint == value)
                return;
            tint = value;
            TintStale = true;
        }
    }

    /// <summary>Takes the place of the tint, whatever that becomes meanwhile.</summary>
    public Color? TintOverride
    {
        get => tintOverride;
        set
        {
            if (tintOverride == value)
                return;
            tintOverride = value;
            TintStale = true;
        }
    }

    public Color ShownTint => tintOverride ?? tint;

    /// <summary>None draws with the interface's own.</summary>
    public Material? Material
    {
        get => material;
        set
        {
            material = value;
            MarkMaterial();
            MarkVertices();
        }
    }

    /// <summary>The texture of an image; effects that replace the material ask for it.</summary>
    public virtual Texture? Texture => null;

    public void MarkVertices() => MeshStale = true;
    public void MarkMaterial() => MaterialStale = true;
    public void MarkLayout() => Layout.MarkDirty(Rect);

    /// <summary>Draws into the empty mesh, in the object's own space.</summary>
    protected abstract void Draw(CanvasMesh mesh);

    /// <summary>Whether a point of the object's own space counts as a hit; the rectangle by default.</summary>
    public virtual bool Contains(Vector2 local) => Rect.Rect.Contains(local);

    /// <summary>Whether something else changes its geometry or its material.</summary>
    protected bool HasEffects
    {
        get
        {
            if (material is not null)
                return true;
            var components = Owner.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IMeshModifier or IMaterialModifier)
                    return true;
            return false;
        }
    }

    internal CanvasMesh UpdateMesh()
    {
        Mesh ??= new CanvasMesh();
        if (!MeshStale)
            return Mesh;
        MeshStale = false;
        MeshVersion++;
        Mesh.Clear();
        if (Sharpness <= 0)
            Sharpness = Math.Max(0.05f, Canvas.ScaleAt(Rect));
        try
        {
            Draw(Mesh);
            ModifyMesh(Mesh);
        }
        catch (Exception error)
        {
            Mesh.Clear();
            Faults.Report(error, this, "drawing");
        }
        return Mesh;
    }

    void ModifyMesh(CanvasMesh mesh)
    {
        var components = Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IMeshModifier modifier && components[i].ActiveAndEnabled)
                modifier.ModifyMesh(mesh);
    }

    internal Material? UpdateMaterial()
    {
        if (!MaterialStale)
            return drawnMaterial;
        MaterialStale = false;
        drawnMaterial = material;
        try
        {
            var components = Owner.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is IMaterialModifier modifier && components[i].ActiveAndEnabled)
                    drawnMaterial = modifier.GetModifiedMaterial(drawnMaterial);
        }
        catch (Exception error)
        {
            Faults.Report(error, this, "its material");
        }
        return drawnMaterial;
    }

    protected override void OnEnable()
    {
        MarkVertices();
        MarkMaterial();
        Join();
    }

    protected override void OnDisable() => Leave();

    protected override void OnParentChanged()
    {
        if (!ActiveAndEnabled || Canvas == Canvas.Above(Transform))
            return;
        Leave();
        Join();
    }

    void Join()
    {
        Canvas = Canvas.Above(Transform);
        Canvas?.Content.MarkOrder();
    }

    void Leave()
    {
        Canvas?.Content.MarkOrder();
        Canvas = null;
    }

    public virtual void OnReshaped() => MarkVertices();
}

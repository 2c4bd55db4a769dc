using Authoring.Clay;
using Authoring.Models.Costumes;
using Engine.Rendering;

namespace Authoring.Models;

/// <summary>
/// What every Mewkin is dressed from: one head, one body, the carriers of the face and its sheets; and a texture for
/// each fur, which wraps head and body alike.
/// </summary>
public sealed class MewkinWardrobe
{
    /// <summary>Soft spots on a plain colour need few pixels, and every Mewkin on an island may wear another fur.</summary>
    const int FurSize = 256;

    /// <summary>Only who made the head and the body can dye furs for them.</summary>
    readonly Wrapping? wrapping;

    public MewkinWardrobe() : this(Kiln.Fire(new Mewkin()))
    {
    }

    MewkinWardrobe(FiredPart[] parts) : this(parts[0].Mesh, parts[1].Mesh) => wrapping = new Wrapping(parts, FurSize);

    /// <summary>With a head and a body that were made before.</summary>
    public MewkinWardrobe(Mesh head, Mesh body)
    {
        (Head, Body) = (head, body);
        var joint = Mewkin.Skeleton["j_head"].Position;
        Eye = Decal.On(
            Mewkin.Head, "mesh_eye", new(0, 0.668125f), new(0.275f, 0.1925f), MewkinFace.EyeColumns, MewkinFace.EyeRows, joint,
            gap: 0.1375f);
        Mouth = Decal.On(
            Mewkin.Head, "mesh_mouth", new(0, 0.613f), new(0.18f, 0.09f), MewkinFace.MouthColumns, MewkinFace.MouthRows, joint,
            lift: 0.005f);
        EyeMaterial = Workshop.Printed("mat_chr_mk_eye", MewkinFace.Eyes(), clear: true);
        MouthMaterial = Workshop.Printed("mat_chr_mk_mouth", MewkinFace.Mouths(), clear: true);
    }

    /// <summary>Bent by the skeleton.</summary>
    public Mesh Head { get; }
    public Mesh Body { get; }

    /// <summary>Stiff, with the head's joint as origin; they show the top left cell of their sheet.</summary>
    public Mesh Eye { get; }
    public Mesh Mouth { get; }

    public Material EyeMaterial { get; }
    public Material MouthMaterial { get; }

    /// <summary>The material of a fur; code knows it by the beginning of its name.</summary>
    public Material Skin(MewkinFur fur) => Workshop.Printed($"mat_chr_mk_skin_{fur.Name}", wrapping!.Paint(fur.Head(), fur.Body()));

    /// <summary>A whole Mewkin: joints, head, body and face under the names that code and clips look for.</summary>
    public SceneObject Build(Material skin, Transform? parent = null)
    {
        var mewkin = new SceneObject("mdl_chr_mewkin", parent);
        FitOut(mewkin.Transform, skin);
        return mewkin;
    }

    public void FitOut(Transform root, Material skin)
    {
        _ = new SceneObject("c_facial", root);
        new SceneObject("j_hips", root).Transform.LocalPosition = Mewkin.Skeleton["j_waist"].Position;
        Mewkin.Skeleton.Build(root);
        AddHead(root, skin);
        AddBody(root, skin);
        var head = root.Owner.FindByName("j_head")!.Transform;
        Workshop.Add("mesh_eye", Eye, EyeMaterial, head).CastsShadow = false;
        Workshop.Add("mesh_mouth", Mouth, MouthMaterial, head).CastsShadow = false;
    }

    public void AddHead(Transform parent, Material skin) => Workshop.AddSkinned("mesh_head", Head, skin, parent);
    public void AddBody(Transform parent, Material skin) => Workshop.AddSkinned("mesh_body", Body, skin, parent);

    /// <summary>Puts clothes on, as skinned parts beside head and body.</summary>
    public static void Dress(Transform mewkin, Costume costume, Func<Part, bool>? which = null)
    {
        foreach (var (part, mesh) in Kiln.Fire(costume))
            if (which?.Invoke(part) ?? true)
                Workshop.AddSkinned(part.Name, mesh, Workshop.Plain(), mewkin);
    }
}

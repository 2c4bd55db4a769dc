/*
 * Declares the Mewkin's assets: a skin for each coat, the shared head and body meshes, the full
 * model, and templates for single heads and bodies. Head and Body both go through Dress, which
 * puts on the bare part, then the costume. Each tree is filled on a draft by Tree, which then has
 * ShareParts swap the wardrobe's own meshes and face materials for the declared assets. That swap
 * works by comparing with the one Wardrobe that all of this shares.
 */
using Authoring.Clay;
using Authoring.Models.Costumes;
using Authoring.Motions;
using Engine.Animation;
using Engine.Rendering;
using Mewkin2.Net;

namespace Authoring.Models;

/// <summary>The Mewkin as the game loads it: the bare model, furs as materials, and heads and bodies to change into.</summary>
sealed class MewkinContent : IContent
{
    public const string Model = "chara/mdl_chr_mewkin";
    public const int PlainFace = 1;
    public const string HeadMesh = "chara/msh_chr_mk_head", BodyMesh = "chara/msh_chr_mk_body";

    /// <summary>
    /// Must stay a single instance: Shared recognises meshes and materials by comparing them with
    /// the ones held here.
    /// </summary>
    public static readonly Lazy<MewkinWardrobe> Wardrobe = new(() => new MewkinWardrobe());

    public void Declare(ContentList list)
    {
        foreach (var (_, fur) in Coats.All)
            list.Add(SkinPath(fur), () => Wardrobe.Value.Skin(fur));
        list.Add(HeadMesh, () => WithFarShape(Wardrobe.Value.Head));
        list.Add(BodyMesh, () => WithFarShape(Wardrobe.Value.Body));
        list.Add(Model, () => Tree("mdl_chr_mewkin", root =>
        {
            Wardrobe.Value.FitOut(root, BareSkin());
            root.Owner.Add<Animator>().Controller = ContentBuild.Get<AnimationController>(MewkinMotions.Controller);
        }));
        Head(list, CharaModel.DefaultHeadId, null);
        Body(list, CharaModel.DefaultBodyId, null);
    }

    /// <summary>
    /// Finds the number by the fur, so a fur that is not in Coats.All makes First throw.
    /// </summary>
    public static string SkinPath(MewkinFur fur)
        => new CharaSkin { CharaSkinId = Coats.All.First(coat => coat.Fur == fur).Id }.GetMaterialPath();

    public static Material PlainEyes() => ContentBuild.Get<Material>(CharaManager.GetEyePath(PlainFace));
    public static Material PlainMouth() => ContentBuild.Get<Material>(CharaManager.GetMouthPath(PlainFace));

    public static Material BareSkin() => ContentBuild.Get<Material>(SkinPath(MewkinFur.Plain));

    public static void Head(ContentList list, int number, Costume? costume)
        => Dress(list, number, costume, CharaModelControl.HeadDecoName, root => Wardrobe.Value.AddHead(root, BareSkin()));
    public static void Body(ContentList list, int number, Costume? costume)
        => Dress(list, number, costume, CharaModelControl.BodyDecoName, root => Wardrobe.Value.AddBody(root, BareSkin()));

    /// <summary>
    /// Without a costume the bare part is the whole template; with one, only the pieces named after
    /// this part go on.
    /// </summary>
    static void Dress(ContentList list, int number, Costume? costume, string part, Action<Transform> bare)
    {
        var path = CharaModel.GetTemplatePath(number);
        list.Add(path, () => Tree(ContentList.NameOf(path), root =>
        {
            bare(root);
            if (costume is not null)
                MewkinWardrobe.Dress(root, costume, p => p.Name == part);
            // Only the head's template gets it, so a costume given to both Head and Body does not
            // spin twice.
            if (part == CharaModelControl.HeadDecoName && costume?.Spinning is { } spinning)
                Spin(root, spinning);
        }));
    }

    /// <summary>The game hangs it on the head of whoever wears it.</summary>
    static void Spin(Transform root, ClayModel spinning)
    {
        const string joint = "j_head";
        var pieces = new SceneObject("spinning", new SceneObject(joint, root).Transform);
        foreach (var (part, mesh) in Kiln.Fire(spinning))
        {
            // Pivots count from the model's origin, but this object hangs on the joint, at (0,
            // 0.49, -0.005): a pivot at y 1.09 becomes 0.6 here.
            pieces.Transform.LocalPosition = part.Pivot - Mewkin.Skeleton[joint].Position;
            var turning = pieces.Add<CharaRotationModelParts>();
            turning.childs = [Workshop.Add(part.Name, mesh, Workshop.Plain(), pieces.Transform).Transform];
            turning.rotationSpeed = new(0, 260, 0);
        }
    }

    public static Template Tree(string name, Action<Transform> fill)
    {
        var root = SceneObject.Draft(name);
        fill(root.Transform);
        // Has to follow fill, since it can only swap what already hangs in the tree.
        ShareParts(root);
        return Template.From(root);
    }

    /// <summary>
    /// All Mewkins have the same head and body below their clothes, and most the
    /// same face: once in memory, and drawn together.
    /// </summary>
    public static void ShareParts(SceneObject root)
    {
        foreach (var renderer in root.FindAll<SkinnedMeshRenderer>(inactive: true))
            renderer.Mesh = Shared(renderer.Mesh);
        foreach (var renderer in root.FindAll<MeshRenderer>(inactive: true))
            renderer.SharedMaterial = Shared(renderer.SharedMaterial);
    }

    /// <summary>
    /// Any other mesh, such as a piece of clothing, passes through unchanged.
    /// </summary>
    static Mesh? Shared(Mesh? mesh)
        => mesh == Wardrobe.Value.Head
            ? ContentBuild.Get<Mesh>(HeadMesh)
            : mesh == Wardrobe.Value.Body ? ContentBuild.Get<Mesh>(BodyMesh) : mesh;

    /// <summary>
    /// Eyes or a mouth that a costume brings along are kept; only the wardrobe's plain ones are
    /// swapped.
    /// </summary>
    static Material? Shared(Material? material)
        => material == Wardrobe.Value.EyeMaterial ? PlainEyes() : material == Wardrobe.Value.MouthMaterial ? PlainMouth() : material;

    /// <summary>
    /// Hands back the same mesh it was given, so the comparison in Shared still holds.
    /// </summary>
    static Mesh WithFarShape(Mesh mesh)
    {
        FarShape.Add(mesh);
        return mesh;
    }
}

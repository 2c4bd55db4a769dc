/*
 * Finds the joints and first parts of the model, then keeps its gaze, face and shadow up to date
 * on each frame. Init runs from OnCreate or from an earlier caller, and the other members count on
 * it: it fills the joints, the books of renderers and materials, and the look-at feature. Heads
 * and bodies put on later replace what InitModel found, while joints and bones stay. OnDestroy
 * ends the materials that are still in the books.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>
/// The body of a Mewkin: its joints, the parts that it is dressed in, its face and where it looks. It knows every
/// renderer and material that belongs to it, so that colours and fades reach exactly those.
/// </summary>
[FrameOrder(ManagerOrder.Characters + 10)]
public sealed partial class CharaModelControl : Component
{
    /// <summary>
    /// Joints, bones and meshes are found by these names, so the models and the templates of
    /// clothes must use them too.
    /// </summary>
    public const string RightGripName = "c_grip_r";
    public const string LeftGripName = "c_grip_l";
    public const string MoveJointName = "c_move";
    public const string SpineJointName = "j_spine";
    public const string HeadJointName = "j_head";
    public const string FacialJointName = "c_facial";
    public const string HipsJointName = "j_hips";
    public const string TailJointName = "j_tail";
    public const string HeadName = "mesh_head";
    public const string BodyName = "mesh_body";
    public const string HeadDecoName = "mesh_deco_head";
    public const string HeadDecoShadowName = "mesh_deco_head_castshadow";
    public const string BodyDecoName = "mesh_deco_body";
    public const string EyeName = "mesh_eye";
    public const string MouthName = "mesh_mouth";

    bool isInitialized;
    /// <summary>
    /// The caller's own list, not a copy: a change of mode reaches whatever it holds at that
    /// moment.
    /// </summary>
    List<HoldObject> holdingObjectList = [];

    public Transform CachedTransform => Transform;
    /// <summary>
    /// Move, spine and head joints are required and Init throws without them; the nullable ones may
    /// be missing.
    /// </summary>
    public Transform MoveJoint { get; private set; } = null!;
    public Transform SpineJoint { get; private set; } = null!;
    public Transform HeadJoint { get; private set; } = null!;
    public Transform? RightGrip { get; private set; }
    public Transform? LeftGrip { get; private set; }
    public Transform? TailJoint { get; private set; }
    public Transform? HipsJoint { get; private set; }

    /// <summary>Moved by animations; its place and size say which face to make.</summary>
    public Transform? FacialJoint { get; private set; }

    /// <summary>The skeleton, without the face.</summary>
    public Transform[] Bones { get; private set; } = [];

    /// <summary>
    /// Needs the exact name; null when no bone has it.
    /// </summary>
    public Transform? FindBone(string name) => Array.Find(Bones, bone => bone.Owner.Name == name);

    public void SetHoldingObjectList(List<HoldObject> list) => holdingObjectList = list;

    protected override void OnCreate() => Init();

    /// <summary>Runs once, whoever needs the model first.</summary>
    public void Init()
    {
        if (isInitialized)
            return;
        isInitialized = true;
        MoveJoint = Joint(MoveJointName);
        SpineJoint = Joint(SpineJointName);
        HeadJoint = Joint(HeadJointName);
        RightGrip = CachedTransform.FindRecursively(RightGripName);
        LeftGrip = CachedTransform.FindRecursively(LeftGripName);
        RightGrip?.MakeRoomForChildren(1);
        LeftGrip?.MakeRoomForChildren(1);
        TailJoint = CachedTransform.FindRecursively(TailJointName);
        // Facial joint and hips count only directly below the model; the other joints may lie at
        // any depth.
        FacialJoint = DirectChild(FacialJointName);
        HipsJoint = DirectChild(HipsJointName);
        // Needs the joints found above. The matrix is asked for anew through the function, whereas
        // the parent is read just once, here.
        m_LookAtCompornent = new LookAtFeature(() => MoveJoint.LocalToWorld, CachedTransform.Parent, SpineJoint.Owner, HeadJoint.Owner);
        // Needs MoveJoint for the bones and HeadJoint for eyes and mouth.
        InitModel();
        // After InitModel, because ChangeColor dyes Head and Body and passes over those that are
        // null.
        if (defaultColorProfile is not null)
            ChangeColor(defaultColorProfile);
        // IsEnabled was false so far, so AddRenderer has switched the renderers off as it booked
        // them; this switches them on.
        SetEnableRenderer(true);
        InitBlink(GlobalRandom.Value);
    }

    Transform Joint(string name)
        => CachedTransform.FindRecursively(name) ?? throw new InvalidOperationException($"{Owner.Path} has no joint {name}");

    /// <summary>
    /// Looks one level down only; null when no child has the name.
    /// </summary>
    Transform? DirectChild(string name)
    {
        foreach (var child in CachedTransform.Children)
            if (child.Owner.Name == name)
                return child;
        return null;
    }

    void InitModel()
    {
        // Leaves out eyes and mouth, which lie below the head joint but are no bones to hang parts
        // on.
        Bones = [.. MoveJoint.Owner.FindAll<Transform>().Where(
            bone => !bone.Owner.Name.Contains(EyeName) && !bone.Owner.Name.Contains(MouthName))];
        Head = Find<SkinnedMeshRenderer>(HeadName);
        AddRenderer(Head);
        headSkinMaterialIndex = SkinMatIndexFinder(Head);
        // Without a head the size falls back to 0.4 rather than to the 0 that HeightOf gives for
        // none.
        HeadSize = Head is null ? HeadDefaultSize : HeightOf(Head);
        Body = DirectChild(BodyName)?.Owner.Get<SkinnedMeshRenderer>();
        bodySkinMaterialIndex = SkinMatIndexFinder(Body);
        // The coat of the first body becomes the model's coat, which heads and bodies put on later
        // receive. Without one, skinMaterial stays null and ApplySkinMaterial changes nothing
        // until ChangeSkinMaterial sets it.
        if (bodySkinMaterialIndex >= 0)
            skinMaterial = Body!.SharedMaterials[bodySkinMaterialIndex];
        AddRenderer(Body);
        AddRenderer(HeadDeco = Find<SkinnedMeshRenderer>(HeadDecoName));
        AddRenderer(HeadDecoShadow = Find<SkinnedMeshRenderer>(HeadDecoShadowName));
        AddRenderer(BodyDeco = Find<SkinnedMeshRenderer>(BodyDecoName));
        // Material and colour are kept so that ChangeEye without a material and SetDefaultColor
        // can bring them back; the mouth is treated alike.
        Eye = FacePart(EyeName);
        (defaultEyeMaterial, defaultEyeMaterialColor) = (Eye.SharedMaterial, ColorOf(Eye.SharedMaterial));
        Mouth = FacePart(MouthName);
        (defaultMouthMaterial, defaultMouthMaterialColor) = (Mouth.SharedMaterial, ColorOf(Mouth.SharedMaterial));
    }

    T? Find<T>(string name) where T : Component => Owner.FindByName(name)?.Get<T>();

    /// <summary>
    /// Unlike the clothes, a face is required: a model without eyes or mouth below the head joint
    /// fails in Init.
    /// </summary>
    MeshRenderer FacePart(string name)
        => HeadJoint.Owner.FindByName(name)?.Get<MeshRenderer>() ?? throw new InvalidOperationException($"{Owner.Path} has no {name}");

    /// <summary>After the animation of the frame. In a closed house nobody sees the face.</summary>
    protected override void OnLateUpdate()
    {
        // Skips hidden models, and indoor ones only if a valid camera manager says that the inside
        // is not seen. Without a camera manager an indoor model is still updated.
        if (!IsEnabled || IsIndoor && CameraManager.IsValid && !CameraManager.I.IsIndoorSeen)
            return;
        m_LookAtCompornent.UpdateVirtualTargetPosition();
        UpdateFaceAnimation();
        UpdateFlattenShadowParameters();
    }

    protected override void OnDestroy()
    {
        // Only what is still booked: RemoveMaterial has taken out the materials that were
        // destroyed or handed back earlier.
        foreach (var material in materialList)
            material.Destroy();
        materialList.Clear();
    }
}

using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2;

// Eyes and mouth are cells of a sheet each.
public sealed partial class CharaModelControl
{
    const string BlinkLayerName = "Blink";

    static readonly int BlinkStateHash = Animator.Hash(BlinkLayerName);

    Material? defaultEyeMaterial, defaultMouthMaterial;
    Color defaultEyeMaterialColor, defaultMouthMaterialColor;

    public MeshRenderer Eye { get; private set; } = null!;
    public MeshRenderer Mouth { get; private set; } = null!;

    /// <summary>-1 when the controller knows no blink.</summary>
    public int BlinkLayerIndex { get; set; } = -1;

    /// <summary>The face follows the animations; off, it keeps what it was set to.</summary>
    public bool isEnableFaceMotionUpdate { get; private set; } = true;

    /// <summary>A sequence blends two clips, between which the face would flicker.</summary>
    public bool IsSequenceBlend { get; set; }

    public bool IsFaceEnabled { get; set; } = true;

    static CharaFaceMeshHolder? Faces => ServiceLocator<ICharaManager>.Instance?.FaceHolder;

    public void SetEnableMotionUpdate(bool enabled) => isEnableFaceMotionUpdate = enabled;

    /// <param name="normalizedTime">Where in its cycle the blink begins, so that not all blink at once.</param>
    public void InitBlink(float normalizedTime)
    {
        var animator = Owner.Get<Animator>();
        BlinkLayerIndex = animator?.FindLayer(BlinkLayerName) ?? -1;
        if (BlinkLayerIndex >= 0)
            animator!.Play(BlinkStateHash, BlinkLayerIndex, normalizedTime);
    }

    /// <summary>The facial joint's place chooses the eyes, its size the mouth.</summary>
    void UpdateFaceAnimation()
    {
        if (!IsFaceEnabled || !isEnableFaceMotionUpdate || IsSequenceBlend || FacialJoint is null || Faces is not { } faces)
            return;
        var (place, size) = (FacialJoint.LocalPosition, FacialJoint.LocalScale);
        Eye.Mesh = faces.GetEye(place.Y * 100f, place.X * -100f);
        Mouth.Mesh = faces.GetMouth(-size.Y, size.X);
    }

    /// <summary>Lasts while the face does not follow the animations.</summary>
    public void SetEye(EyeFacialExpression expression) => Eye.Mesh = Faces?.GetEye(expression) ?? Eye.Mesh;

    /// <inheritdoc cref="SetEye"/>
    public void SetMouth(MouthFacialExpression expression) => Mouth.Mesh = Faces?.GetMouth(expression) ?? Mouth.Mesh;

    /// <summary>None brings the model's own eyes back.</summary>
    public void ChangeEye(Material? material) => ChangeFace(Eye, material ?? defaultEyeMaterial);

    /// <inheritdoc cref="ChangeEye"/>
    public void ChangeMouth(Material? material) => ChangeFace(Mouth, material ?? defaultMouthMaterial);

    void ChangeFace(MeshRenderer part, Material? material)
    {
        part.SharedMaterial = material;
        if (vanishAlpha < 1f)
            Vanish(part.Material);
    }
}

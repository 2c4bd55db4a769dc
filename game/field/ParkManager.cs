namespace Mewkin2;

/// <summary>How the view changes between a decoration and the whole park, and how much of it is blurred meanwhile.</summary>
public sealed class ParkManager : Singleton<ParkManager>
{
    const int VolumeGradientPriorityOffset = 10;

    // Coming from a decoration, and going to one.
    public float fromDecoStartPosZ = -20f;
    public float fromDecoEndPosZ = -5f;
    public float toDecoStartPosZ = -20f;
    public float toDecoEndPosZ = -37f;
    public Curve fromDecoDistanceCurve = Curve.Linear();
    public Curve fromDecoRotationYCurve = Curve.Linear();
    public Curve fromDecoFOVCurve = Curve.Linear();
    public Curve toDecoDistanceCurve = Curve.Linear();
    public Curve toDecoRotationYCurve = Curve.Linear();
    public Curve toDecoFOVCurve = Curve.Linear();

    public Transform? locatorRoot;
    public VolumeGradient dofBokehGradient = new();

    /// <summary>How far the camera is on its way.</summary>
    public float CameraInterpolationValue { get; set; }

    public Transform? GetLocator(string name) => locatorRoot.OrNull()?.Owner.FindPath(name)?.Transform;
    public Transform? GetLocator(int index) => locatorRoot is { } root && index >= 0 && index < root.ChildCount ? root.Child(index) : null;

    protected override void Init() => dofBokehGradient.Initialize(VolumeGradientPriorityOffset);
    protected override void OnLateUpdate() => UpdateDOF();

    public void UpdateDOF() => GlobalPostEffectVolume.UpdateDOFVolumes(dofBokehGradient, CameraInterpolationValue);
}

namespace Mewkin2;

/// <summary>Always faces the camera.</summary>
public sealed class Billboard : Component
{
    public enum BillboardType
    {
        Normal,

        /// <summary>Stays upright.</summary>
        Vertical,
    }

    public BillboardType type;
    public Transform? targetTrans;

    public void ChangeTargetTransform(Transform? target) => targetTrans = target;

    protected override void OnLateUpdate()
    {
        if (!targetTrans.IsAlive())
            targetTrans = CameraManager.IsValid ? CameraManager.I.Main.transform : null;
        if (targetTrans is not { } target)
            return;
        Transform.LookAt(type == BillboardType.Vertical ? target.Position with { Y = Transform.Position.Y } : target.Position);
    }
}

namespace Mewkin2;

/// <summary>The player looks around freely. Every other mode returns here.</summary>
public sealed class CameraControlStateMain : CameraControlStateBase
{
    public override bool IsAllowedToMoveArea => true;

    protected override void OnUpdate()
    {
        if (Owner.DistanceRate > Owner.FarModeThreshold)
            Owner.StartFarMode();
    }
}

/// <summary>The same from far away.</summary>
public sealed class CameraControlStateFar : CameraControlStateBase
{
    public override bool IsAllowedToMoveArea => true;

    protected override void OnUpdate()
    {
        if (Owner.DistanceRate < Owner.FarModeThreshold)
            Owner.SetDefaultState();
    }
}

/// <summary>The player frames a photograph.</summary>
public sealed class CameraControlStatePhotoModeView : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        public bool IsHomeArea;
    }

    public bool Is_HOME_AREA => Parameter is Param { IsHomeArea: true };

    /// <summary>Behind the first island there is nothing to photograph.</summary>
    public const float HomeMinYaw = -40, HomeMaxYaw = 60;

    public override float MinRotationY => Is_HOME_AREA ? HomeMinYaw : base.MinRotationY;
    public override float MaxRotationY => Is_HOME_AREA ? HomeMaxYaw : base.MaxRotationY;
}

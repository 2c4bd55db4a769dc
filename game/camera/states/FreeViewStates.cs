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

    // Behind the first island there is nothing to photograph.
    public override float MinRotationY => Is_HOME_AREA ? -40 : base.MinRotationY;
    public override float MaxRotationY => Is_HOME_AREA ? 60 : base.MaxRotationY;
}

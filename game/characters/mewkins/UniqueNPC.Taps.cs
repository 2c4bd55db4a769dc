namespace Mewkin2;

// Some stand for a place: whoever taps them means that.
public partial class UniqueNPC
{
    /// <summary>What it builds.</summary>
    [NotSaved] public IPlanningControl? BuildingTarget;

    /// <summary>Where it waits for travellers.</summary>
    [NotSaved] public IFixedAreaFacilityTarget? FixedAreaFacilityTargetControl;

    protected override void OnTapAction()
    {
        if (touchEvent == TouchEvent.Building)
            BuildingTarget.OrNull()?.OnTapChara();
        else if (touchEvent == TouchEvent.OpenMoveArea && FixedAreaFacilityTargetControl.OrNull() is { } way)
            way.OnTapChara();
        else
            base.OnTapAction();
    }
}

/*
 * Joins a decoration to the vehicle found among its children, and keeps one rider at a time. GetOn
 * and GetOff pass the ride on to the VehicleObject, and OnExecute ticks it while the rider lives.
 * Showing it is a separate call: GetOn doesn't make it appear.
 */
namespace Mewkin2;

/// <summary>A parking place with a little vehicle, on which a Mewkin drives around the island.</summary>
public sealed class VehicleControl : DecoControl
{
    /// <summary>What stays where it is.</summary>
    public const string FloorName = "floor";

    public const string VehicleName = "vehicle";

    MewkinBase? rider;

    public VehicleObject Vehicle { get; private set; } = null!;

    public override bool IsPassThrough => true;
    protected override bool IsNeedMovePathClose => false;
    protected override bool IsUseMewkinWaitPoints => false;

    protected override void OnCompleteInit()
    {
        base.OnCompleteInit();
        Vehicle = Owner.FindByName(VehicleName)!.Get<VehicleObject>()!;
        Vehicle.Init(this);
        // Puts the first entry point at the seat, wherever the model has it.
        if (Playable?.GetEntryPoint(0) is { } entry)
            entry.Position = Vehicle.RidingParent.Position;
    }

    public void ShowVehicle() => Vehicle.Appear();
    public void HideVehicle() => Vehicle.Disappear();

    public void GetOn(MewkinBase mewkin)
    {
        GetOff();
        Vehicle.GetOn(rider = mewkin);
    }

    public void GetOff()
    {
        if (rider.OrNull() is { } mewkin)
            Vehicle.GetOff(mewkin);
        rider = null;
    }

    protected override void OnExecute()
    {
        base.OnExecute();
        if (rider.IsAlive())
            Vehicle.Execute();
    }

    /// <summary>Wherever they are, the ride is over.</summary>
    public override void OnAbort()
    {
        // The order counts: GetOff puts the vehicle back where it stood before the ride, then
        // Reset moves it to the decoration, which may stand elsewhere by now.
        GetOff();
        Vehicle.Reset();
        Vehicle.Disappear();
    }
}

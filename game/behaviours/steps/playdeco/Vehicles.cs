/*
 * Steps for a decoration that is a VehicleControl. InstantVehicleAction acts once and terminates,
 * while ChangeVehicleAction shows or hides the vehicle at the start and then waits a moment.
 * RandomWalkVehicleImpl drives around until its time is up or the walk completes, sends the
 * vehicle home, and ends on arrival.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco.Vehicle;

/// <summary>Something with the vehicle that the decoration has; without one it ends at once.</summary>
public abstract class VehicleAction<T> : PlayDecoAction<T> where T : PlayDecoActionParam
{
    /// <summary>
    /// The cast gives null without a play or when the decoration is of another kind. It is looked
    /// up at each read, so code that spans several updates should keep its own reference.
    /// </summary>
    protected VehicleControl? Vehicle => StatePlayDecoParts?.Deco as VehicleControl;
}

/// <inheritdoc/>
public abstract class InstantVehicleAction<T> : VehicleAction<T>, ISequenceAction where T : PlayDecoActionParam
{
    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// Sealed so that a subclass can supply only Act and can't leave out the Terminate.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        if (Vehicle is { } vehicle)
            Act(vehicle);
        Terminate();
    }

    protected abstract void Act(VehicleControl vehicle);
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/乗る"), Desc("乗り物に乗ります。")]
public sealed class GetOnVehicle : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new GetOnVehicleImpl();
}

public sealed class GetOnVehicleImpl : InstantVehicleAction<GetOnVehicle>
{
    protected override void Act(VehicleControl vehicle) => vehicle.GetOn(Self!);
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/降りる"), Desc("乗り物から降ります。")]
public sealed class GetOffVehicle : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new GetOffVehicleImpl();
}

public sealed class GetOffVehicleImpl : InstantVehicleAction<GetOffVehicle>
{
    protected override void Act(VehicleControl vehicle) => vehicle.GetOff();
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/元の場所へ"), Desc("乗り物をデコの場所に戻します。")]
public sealed class ResetVehicle : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new ResetVehicleImpl();
}

public sealed class ResetVehicleImpl : InstantVehicleAction<ResetVehicle>
{
    protected override void Act(VehicleControl vehicle) => vehicle.Vehicle.Reset();
}

/// <summary>Coming and going take the vehicle a moment.</summary>
public abstract class ChangeVehicleAction<T> : VehicleAction<T> where T : PlayDecoActionParam
{
    const float Duration = 0.2f;

    float timer;

    protected abstract void Change(VehicleControl vehicle);

    /// <summary>
    /// The change is made once, here; the updates only let the time pass. Sealed so that a subclass
    /// can't skip the timer or the base call that attaches the accessors.
    /// </summary>
    protected sealed override void OnInitialize()
    {
        base.OnInitialize();
        timer = Duration;
        if (Vehicle is { } vehicle)
            Change(vehicle);
        else
            Terminate();
    }

    protected sealed override void OnUpdate()
    {
        // With a delta of 0.06 the timer goes 0.14, 0.08, 0.02, -0.04, so the step ends at the
        // fourth update.
        timer -= Clock.Delta;
        if (timer <= 0f)
            Terminate();
    }
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/出す"), Desc("乗り物を出します。")]
public sealed class ShowVehicle : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new ShowVehicleImpl();
}

public sealed class ShowVehicleImpl : ChangeVehicleAction<ShowVehicle>
{
    protected override void Change(VehicleControl vehicle) => vehicle.ShowVehicle();
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/しまう"), Desc("乗り物をしまいます。")]
public sealed class HideVehicle : PlayDecoActionParam
{
    public override IUniversalAction Derive() => new HideVehicleImpl();
}

public sealed class HideVehicleImpl : ChangeVehicleAction<HideVehicle>
{
    protected override void Change(VehicleControl vehicle) => vehicle.HideVehicle();
}

[UniversalAction(PathPrefix.PlayDeco + "乗り物/走り回る"), Desc("乗り物で走り回り、時間が来たら元の場所に戻ります。")]
public sealed class RandomWalkVehicle : PlayDecoActionParam
{
    [Slot("MinTime"), Desc("最短の秒数")] public float MinTime = 10f;
    [Slot("MaxTime"), Desc("最長の秒数")] public float MaxTime = 20f;

    public override IUniversalAction Derive() => new RandomWalkVehicleImpl();
}

public sealed class RandomWalkVehicleImpl : VehicleAction<RandomWalkVehicle>, ICalledLater
{
    ParameterBinding<float> m_MinTime = "MinTime";
    ParameterBinding<float> m_MaxTime = "MaxTime";

    float timer;
    /// <summary>
    /// True once the way home has begun or the step has ended. The timer and the walk's OnComplete
    /// both call ReturnToBase, and this lets only the first call through.
    /// </summary>
    bool isRetrunToBase;
    /// <summary>
    /// The vehicle as it was at the start, so the one that set out is the one sent home, even if
    /// the play state changes on the way.
    /// </summary>
    VehicleControl? driven;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (driven, isRetrunToBase) = (Vehicle, false);
        timer = GlobalRandom.Range(m_MinTime.Resolve(this), m_MaxTime.Resolve(this));
        // The walk gets int.MaxValue as its path count, so normally the timer ends it. OnComplete
        // covers a walk that finishes by itself.
        if (driven is null)
            Terminate();
        else
            Self!.StartVehicleRandomWalk(
                new RandomWalkBase.Param { MoveSpeed = driven.Vehicle.Speed, PathCount = int.MaxValue, OnComplete = ReturnToBase },
                driven.Vehicle);
    }

    protected override void OnUpdate()
    {
        // Goes on falling below zero during the way home, so ReturnToBase is called at each of
        // those updates and returns at once because of the flag.
        timer -= Clock.Delta;
        if (timer < 0f)
            ReturnToBase();
    }

    /// <summary>Also where the way ends.</summary>
    public void ReturnToBase()
    {
        if (isRetrunToBase || !driven.IsAlive())
            return;
        // Set before the walk is stopped, so that if stopping it triggers OnComplete, that call
        // doesn't start a second return.
        isRetrunToBase = true;
        // The random walk has to stop first, or it could go on steering against the order to drive
        // home.
        Self?.StopRandomWalk();
        var (move, home) = (driven.Vehicle.MoveControl, driven.CachedTransform.Position);
        // Makes for a walkable point near home and then home itself, the position of the
        // decoration's control. Terminate is handed over as the callback, so the step stays active
        // while the vehicle drives.
        move.MoveToPoint(FieldManager.I.Path.GetNearWalkablePoint(home, isPassThrough: false, 0f), home, Terminate);
    }

    /// <summary>
    /// Blocks an OnComplete that comes after the step has ended, which would otherwise send the
    /// vehicle home in the middle of something else.
    /// </summary>
    protected override void OnTerminate() => isRetrunToBase = true;
}

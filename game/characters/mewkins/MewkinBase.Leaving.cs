using Vorneth;

namespace Mewkin2;

// Some come again and again. Between two visits they read as gone for whoever met them, and know nothing of it themselves.
public abstract partial class MewkinBase : IPoolBehaviour
{
    /// <summary>To wait there until it comes again. False for those who don't.</summary>
    internal virtual bool GoHome(CharaManager field) => false;

    int IPoolBehaviour.Id => Owner.Id;

    void IPoolBehaviour.OnCreate() { }

    void IPoolBehaviour.OnRent()
    {
        Owner.BringBack();
        Owner.SetActive(true);
    }

    void IPoolBehaviour.OnReturned()
    {
        Leave();
        Owner.PutAside();
        Cancellations.CancelAll();
    }

    protected override void OnRelease()
    {
        CleanPrevRandomActionHoldObjects();
        Cancellations.CancelAll();
    }

    /// <summary>Set up again, it begins anew.</summary>
    protected virtual void Leave()
    {
        DropEverything();
        Claims.Clear();
        stateManager?.End();
        LeaveField();
        CalmDown();
        if (EffectManager.IsValid)
            EffectManager.I.TakeBackAll(Owner);
        if (Field is { } field)
            CachedTransform.SetParent(field.CachedTransform);
        charaBalloons.Clear();
        RandomActions.Forget();
        SetDefaultColor();
        Model.EndUIMode(isForce: true);
        Model.ForceAllAimEnd(0f);
        MoveControl.MoveSpeed = 0f;
        (CachedTransform.LocalRotation, CachedTransform.LocalScale) = (Quaternion.Identity, DefaultScale);
        RidingVehicle = null;
        IsPassThrough = false;
        VanishTargetValue = 0f;
        IsUpdate = false;
    }
}

namespace Mewkin2;

// How it goes shopping, and home again.
public abstract partial class MewkinBase
{
    /// <summary>Seconds for which whoever has just bought something needs nothing more.</summary>
    const float ShoppingIntervalTime = 60f;

    double shoppingIntervalEndTime;

    public bool IsShoppingInterval => Time.time < shoppingIntervalEndTime;
    public StateShopping? StateShopping => CurrentState as StateShopping;

    /// <summary>What it buys at this moment.</summary>
    public WorkTransaction? GetWorkTransaction() => StateShopping?.Transaction;

    /// <returns>False when it shops already, or when there is no room in the queue.</returns>
    public bool StartShopping(StateShopping.Param param)
    {
        if (IsShopping || !param.outLineController.Join(this))
            return false;
        if (param.shop.Facility.IsViewTarget)
            Show();
        WaitFreeDispatch(Event.ToShopping, param);
        return true;
    }

    /// <summary>Somebody serves it.</summary>
    public void StartShopping(MewkinWork? work)
    {
        if (work is null || StateShopping is not { } state)
            return;
        state.Parameter!.work = work;
        state.StartWorkTransaction();
    }

    public void EndShopping()
    {
        if (!IsShopping)
            return;
        shoppingIntervalEndTime = Time.time + ShoppingIntervalTime;
        LeaveAllLineControl();
        Dispatch(Event.ToFree);
    }

    public void ForceEndShopping()
    {
        if (!IsShopping)
            return;
        LeaveAllLineControl();
        StateShopping?.Abort();
    }
}

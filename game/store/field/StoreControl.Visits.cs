/*
 * Keeps two lists of customers: inStoreMewkins has those visiting, in the order of the line, and
 * arrivedMewkins those who have reported their arrival. Visit puts a customer in the first and
 * starts its store state; Arrived and Leave keep the second, whose count gives the next free
 * place. CanForwardLine lets customers come up one at a time, and OnPushCustomer and
 * ReleaseCompleteMewkin number the line anew. Word goes to the customers through flags on their
 * blackboards.
 */
namespace Mewkin2;

// The customers who are there, and their order.
public sealed partial class StoreControl
{
    /// <summary>Seconds between two who come up to the counter.</summary>
    const float DelayLineForward = 1f;

    readonly List<StoreCustomerMewkin> inStoreMewkins = [];
    readonly List<StoreCustomerMewkin> arrivedMewkins = [];
    float delayLineForward;

    /// <summary>In the order of the line.</summary>
    public StoreCustomerMewkin[] InStoreMewkins => [.. inStoreMewkins.Where(static customer => customer.IsAlive())];

    StateStore.Param CreateParam(StateStore.Type type, bool isForUI) => new()
    {
        Type = type, StoreControl = this, IsForUI = isForUI,
        RootAI = isForUI ? Playable?.AIHolder?.GetInStoreAIData() : Playable?.AIHolder?.GetFieldLineAIData(),
        ReplaceSpeed = replaceSpeed, ExitSpeed = exitSpeed, LineSpeed = lineSpeed,
    };

    /// <param name="isWarp">It is there already.</param>
    public void Visit(StoreCustomerMewkin? customer, bool isForUI, bool isWarp)
    {
        if (!customer.IsAlive())
            return;
        var param = CreateParam(StateStore.Type.Customer, isForUI);
        (param.IsWarp, param.Slot) = (isWarp, customer.UserStoreOrder?.Index ?? 0);
        customer.StartStore(param);
        // Taken out first, so a customer that visits again is listed once, at the end.
        inStoreMewkins.Remove(customer);
        inStoreMewkins.Add(customer);
    }

    public void Exit(StoreCustomerMewkin customer) => inStoreMewkins.Remove(customer);

    /// <returns>How many were there before.</returns>
    public int Arrived(StoreCustomerMewkin customer)
    {
        if (!arrivedMewkins.Contains(customer))
            arrivedMewkins.Add(customer);
        // The third to arrive gets 2. A customer already listed isn't added again and gets the
        // count less one, not its own index.
        return arrivedMewkins.Count - 1;
    }

    public void Leave(StoreCustomerMewkin customer) => arrivedMewkins.Remove(customer);
    public Transform? GetLastLinePosition() => Playable?.GetTransform(arrivedMewkins.Count);
    public bool IsEqualPosition(int index, Transform place) => Playable?.GetTransform(index) == place;

    /// <summary>Nobody is there any more.</summary>
    public void Clearn()
    {
        Playable?.ReleaseAllPath();
        arrivedMewkins.Clear();
        inStoreMewkins.Clear();
    }

    /// <summary>The player wants to serve this one next.</summary>
    public void OnPushCustomer(int slot)
    {
        // Ignored while the tutorial still runs with the screen open, and for a slot past the end
        // or a customer without a store state.
        if (IsScreenOpen && ServerDataManager.I.User is not { IsTutorialEnd: true }
            || inStoreMewkins.ElementAtOrDefault(slot) is not { StateStore: { } tapped })
            return;
        // On the field, or for the one already at the counter, nobody changes places; only the tap
        // is passed on.
        if (!IsScreenOpen || slot == 0)
        {
            tapped.SetBoolBlackboard(BlackboardKey_TapAction, true);
            return;
        }
        var atCounter = inStoreMewkins[0];
        tapped.ReplaceOrder(0);
        atCounter.StateStore?.ReplaceOrder(inStoreMewkins.Count - 1);
        atCounter.StateStore?.SetBoolBlackboard(BlackboardKey_TapAction, false);
        inStoreMewkins.RemoveAt(0);
        inStoreMewkins.Add(atCounter);
        // The sort is stable and the one from the counter was added last, so with an equal order
        // it comes after the others. Those without a state go to the end. The loop then closes
        // gaps: orders 0, 1, 3, 3 become 0, 1, 2, 3.
        StoreCustomerMewkin[] sorted = [.. inStoreMewkins.OrderBy(static customer => customer.StateStore?.GetOrder() ?? int.MaxValue)];
        inStoreMewkins.Clear();
        inStoreMewkins.AddRange(sorted);
        for (var place = 0; place < sorted.Length; place++)
            sorted[place].StateStore?.ChangeOrder(place);
    }

    /// <summary>The store tells all who wait that they may come forward.</summary>
    public void CheckLine()
    {
        if (Playable?.PublicBlackboard is not { } shared || !shared.Get<bool>(BlackboardKey_LineOK))
            return;
        foreach (var customer in inStoreMewkins)
            customer.OrNull()?.Blackboard?.Set(BlackboardKey_LineOK, true);
        // Cleared once passed on, so that one signal is handed out once.
        shared.Set(BlackboardKey_LineOK, false);
    }

    /// <summary>They come into view one after the other.</summary>
    public bool CanForwardLine(StoreCustomerMewkin customer)
    {
        if (delayLineForward > 0f)
            return false;
        var (next, least) = ((StoreCustomerMewkin?)null, int.MaxValue);
        foreach (var other in inStoreMewkins)
            if (other.IsAlive() && other.StateStore is { IsArrived: false }
                && other.UserStoreOrder is { IsComplete: false, Index: var index } && index < least)
                (next, least) = (other, index);
        if (next != customer)
            return false;
        // Answering yes has an effect: it starts the wait anew, so nobody gets another yes until
        // delayLineForward has run down.
        delayLineForward = DelayLineForward;
        return true;
    }

    static StoreCustomerMewkin? GetTargetMewkin(string userStoreOrderId) => Customers?.GetMewkin(userStoreOrderId);

    /// <summary>The order is done with, one way or the other.</summary>
    public void CompleteDeliver(string userStoreOrderId)
    {
        ReleaseCompleteMewkin(GetTargetMewkin(userStoreOrderId));
        stateWorker?.SetBoolBlackboard(BlackboardKey_IsComplete, true);
    }

    public void ReleaseCompleteMewkin(StoreCustomerMewkin? customer)
    {
        if (!customer.IsAlive())
            return;
        customer.StateStore?.SetBoolBlackboard(BlackboardKey_IsComplete, true);
        inStoreMewkins.Remove(customer);
        var place = 0;
        // Dead customers and completed orders take no number, so those who still wait are numbered
        // 0, 1, 2 without gaps.
        foreach (var other in inStoreMewkins)
            if (other.IsAlive() && other.UserStoreOrder is { IsComplete: false })
                other.StateStore?.ChangeOrder(place++);
    }
}

/*
 * Draws Mewkins into the queue of a shop and gives each a purchase to go shopping with.
 * AddShoppingInviteTime saves up time, Execute spends it on a passer-by, and BeginTransaction
 * makes a customer of them with a param from purchases. SetUp has to come first, since
 * PrepareStartWork and Execute read Facility. outLineControl holds the queue, lineControls those
 * at the counters, and customerList those whose shopping has begun; ForceEndAll empties all three.
 */
using System.Globalization;

namespace Mewkin2;

/// <summary>
/// The counter of a house that sells to visitors. While somebody serves
/// there, passers-by are drawn in, one after the other.
/// </summary>
public sealed partial class ShopControl : Component
{
    public enum AIStartType
    {
        /// <summary>When it is the customer's turn.</summary>
        InFacility = 0,

        /// <summary>On the way there already.</summary>
        StartLine = 1,
    }

    /// <summary>
    /// Sold when no creation is running or its recipe names no other.
    /// </summary>
    const int UsualSaleObject = 1;

    public float shoppingInviteSpan = 30f;
    public OutLineControl outLineControl = new();
    public int maxCustomer = 3;
    public AIStartType m_CustomerAIStartType;
    public bool isAutoLeaveOutLine = true;

    readonly List<LineControl> lineControls = [];
    readonly List<MewkinBase> customerList = new(4);
    /// <summary>
    /// Params are kept here for reuse and not removed; one is free again when its transaction is
    /// forgotten.
    /// </summary>
    readonly List<StateShopping.Param> purchases = new(8);
    Template? saleObjectTemplate;
    float shoppingInviteTime;

    [field: NotSaved] public FacilityControl Facility { get; private set; } = null!;
    public OutLineControl OutLineControl => outLineControl;
    public IReadOnlyList<LineControl> LineControls => lineControls;
    public IReadOnlyList<MewkinBase> CustomerList => customerList;
    public AIStartType CustomerAIStartType => m_CustomerAIStartType;
    /// <summary>
    /// Counts those whose shopping has begun, not the length of the queue.
    /// </summary>
    public bool IsMax => customerList.Count >= maxCustomer;
    public bool CanInviteCustomer => !IsMax && shoppingInviteTime >= shoppingInviteSpan;
    public int WaitOutLineCount => outLineControl.Count;

    protected override void OnCreate() => outLineControl.Init();

    public void SetUp(FacilityControl facility)
    {
        Facility = facility;
        // Makes one more than maxCustomer, 4 for 3; a repeated call adds none while the limit is
        // the same.
        while (purchases.Count <= maxCustomer)
            purchases.Add(new(new WorkTransaction(this)));
    }

    /// <summary>Fetches what is sold today.</summary>
    public async Task PrepareStartWork()
    {
        Facility.Playable?.ReleaseAllPath();
        var id = Facility.Data?.CurrentCreation is { } run ? run.Recipe?.GetAttributeByInt() ?? UsualSaleObject : UsualSaleObject;
        // Old goods have to go first: LayOutGoods only fills up to maxCustomer, so leftovers would
        // take the place of today's.
        ClearGoods();
        // The number is padded to three digits: 7 loads facility/fct_sale_007.
        saleObjectTemplate = await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(
            string.Format(CultureInfo.InvariantCulture, "facility/fct_sale_{0:D3}", id));
        LayOutGoods();
    }

    public void EndWork()
    {
        ClearGoods();
        // Without a template TakeBack destroys goods that customers still hand in, instead of
        // keeping them.
        saleObjectTemplate = null;
    }

    /// <summary>Time counts only while there is room.</summary>
    public void AddShoppingInviteTime(float seconds)
    {
        if (!IsMax)
            shoppingInviteTime += seconds;
    }

    public void Execute()
    {
        if (CanInviteCustomer)
        {
            // The span is subtracted, not reset to zero: at a span of 30, 31 leaves 1 towards the
            // next invitation. It is spent even when no passer-by is found.
            shoppingInviteTime -= shoppingInviteSpan;
            if (ServiceLocator<ICharaManager>.Instance?.GetShoppingableMewkin(Facility.CachedTransform.LocalPosition) is { } passer)
                BeginTransaction(passer);
        }
        foreach (var line in lineControls)
            line.Tick();
    }

    /// <summary>Calls somebody into the queue.</summary>
    /// <param name="isImmediate">It stands there at once.</param>
    public void InviteCustomer(MewkinBase mewkin, bool isImmediate)
    {
        // Asked before joining, because afterwards the answer would be yes for everybody. Somebody
        // who already stood in the queue is at most moved to their place.
        var isNew = !outLineControl.IsJoined(mewkin);
        if (isNew && !outLineControl.Join(mewkin))
            return;
        if (isNew)
        {
            mewkin.ForceEndRandomAction();
            mewkin.MoveControl.MoveStop(false);
        }
        if (isImmediate && outLineControl.Get(mewkin, 0) is { } place)
        {
            (mewkin.CachedTransform.Position, mewkin.CachedTransform.Rotation) = (place.Position, place.Rotation);
            // Marks the customer as waiting, so that later sorting keeps them ahead of those still
            // walking.
            outLineControl.Arrived(mewkin);
        }
        // Joining the queue again inside StartShopping does no harm, as Join accepts whoever is in
        // it already.
        if (isNew)
            BeginTransaction(mewkin);
    }

    public void BeginTransaction(MewkinBase customer)
    {
        // Whoever can't begin gives up the place in the queue, so that it doesn't stay blocked;
        // for somebody not in it, Leave does nothing.
        if (customer.IsShopping || IsMax)
        {
            outLineControl.Leave(customer);
            return;
        }
        customer.StopSequence();
        var purchase = BeginPurchase(customer);
        if (customer.StartShopping(purchase))
        {
            // Added only once shopping has really begun, because this list decides IsMax.
            customerList.Add(customer);
            return;
        }
        // The customer was already shopping or found the queue full, so the purchase nobody took
        // up is closed here.
        purchase.transaction.ChangeState(WorkTransaction.State.Done);
        outLineControl.Leave(customer);
    }

    /// <summary>A former one serves again.</summary>
    StateShopping.Param BeginPurchase(MewkinBase customer)
    {
        var purchase = purchases.Find(static former => former.transaction.IsForgotten);
        if (purchase is null)
            purchases.Add(purchase = new(new WorkTransaction(this)));
        // The param may come from a former customer, so its locator and worker are emptied as
        // well; work is set again when somebody serves.
        purchase.transaction.Start(customer, saleObjectTemplate);
        (purchase.locatorController, purchase.work) = (null, null);
        return purchase;
    }

    public void CreateLine(int capacity) => lineControls.Add(new LineControl(capacity));
    /// <summary>
    /// An unknown id gives null, which WaitCustomer and GetLineTransaction pass over.
    /// </summary>
    public LineControl? GetLineById(int id) => lineControls.ElementAtOrDefault(id);
    public void WaitCustomer(int lineId) => GetLineById(lineId)?.WaitCustmer();
    public WorkTransaction? GetLineTransaction(int lineIndex) => GetLineById(lineIndex)?.GetFirst()?.GetWorkTransaction();

    public ILocatorControl? GetJoinLineControl(MewkinBase customer)
    {
        // The queue is asked first, so it wins for somebody who is in a line as well.
        if (outLineControl.IsJoined(customer))
            return outLineControl;
        foreach (var line in lineControls)
            if (line.IndexAt(customer) >= 0)
                return line;
        return null;
    }

    /// <summary>Where somebody in the queue belongs. While the first one is served, everybody stands a place further back.</summary>
    public Transform? GetTargetTransform(MewkinBase customer)
        => outLineControl.Get(customer, GetLineById(0) is { IsServicing: true } ? 1 : 0);

    /// <summary>
    /// An index past the end gives the first place, and a shop without places its own position.
    /// </summary>
    public Vector3 GetLinePosition(int index) => outLineControl.GetPlace(index)?.Position ?? Transform.Position;

    /// <summary>Null while nobody serves.</summary>
    public WorkSale? GetWorker() => Facility.MewkinWorks.OfType<WorkSale>().FirstOrDefault();

    /// <summary>
    /// Only takes the customer off the list that IsMax counts; the queue and the lines are left as
    /// they are.
    /// </summary>
    public void Leave(MewkinBase customer) => customerList.Remove(customer);

    public void ForceLeave(MewkinBase customer)
    {
        customer.ForceEndShopping();
        Leave(customer);
    }

    /// <summary>The house closes.</summary>
    public void ForceEndAll()
    {
        // Goes over a copy, so that a Leave called while somebody's shopping ends can't break the
        // loop.
        foreach (var customer in customerList.ToArray())
            customer.OrNull()?.ForceEndShopping();
        customerList.Clear();
        outLineControl.Clear();
        foreach (var line in lineControls)
            line.Clear();
    }

    /// <summary>Whoever is sent away next goes quietly.</summary>
    public void PrepareAllCustomerAbort()
    {
        foreach (var customer in customerList)
            customer.OrNull()?.StateShopping?.IsNeedAbortEffect = false;
    }

    protected override void OnDestroy()
    {
        // Has to precede ForceEndAll, which aborts the customers and empties the list this one
        // goes through. Goods are cleared last, to include what may be handed back on the way.
        PrepareAllCustomerAbort();
        ForceEndAll();
        ClearGoods();
    }
}

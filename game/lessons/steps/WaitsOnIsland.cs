/*
 * Lesson steps that hold the lesson until the player has changed something on the island: staffed
 * a facility, sown, produced, delivered, collected, placed or gained something. As with the other
 * waits, the base asks IsOver on every update and ends the step at the first true. Several steps
 * look their facility or park up once in OnInitialize and count a missing one as done, so that a
 * lesson can't hang on something that isn't there. WaitFoundFacility does the opposite and looks
 * anew each time. Only the delivery step depends on an event, which it has to subscribe to and
 * leave again.
 */
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that wait for what the player does with houses, goods and decorations.

[UniversalAction(PathPrefix.Tutorial + "待つ/はたらくミューキン"), Desc("施設のスロットがうまるまで待ちます。")]
public sealed class WaitForAssignMewkin : WaitActionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;

    public override IUniversalAction Derive() => new WaitForAssignMewkinImpl();
}

public sealed class WaitForAssignMewkinImpl : WaitActionBaseImpl<WaitForAssignMewkin>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    FacilityControl? targetFacility;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(false);
        // Looked up only here, after the base has fetched ui. A facility that is built later isn't
        // noticed by this step.
        targetFacility = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl;
    }

    /// <summary>
    /// Over when all slots are taken, and also when the facility is missing, has been destroyed or
    /// has no data.
    /// </summary>
    protected override bool IsOver() => targetFacility.OrNull()?.Data is not { } house || house.IsFullSlot;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/畑"), Desc("畑にたねがまかれるまで待ちます。")]
public sealed class WaitForFarmlandStatus : WaitActionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("ProductionCount")] public int ProductionCount;
    [Slot("TargetRecipeId"), Desc("レシピ。-1なら何でも")] public int TargetRecipeId = -1;
    [Slot("IncludeMore"), Desc("多くてもよい")] public bool IncludeMore;

    public override IUniversalAction Derive() => new WaitForFarmlandStatusImpl();
}

public sealed class WaitForFarmlandStatusImpl : WaitActionBaseImpl<WaitForFarmlandStatus>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId",
        m_ProductionCount = "ProductionCount",
        m_TargetRecipeId = "TargetRecipeId";
    ParameterBinding<bool> m_IncludeMore = "IncludeMore";
    GridManager? farm;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(false);
        farm = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as GridManager;
    }

    protected override bool IsOver()
    {
        // No field, or one destroyed meanwhile, ends the wait instead of blocking the lesson.
        if (farm.OrNull() is not { } field)
            return true;
        var (productionCount, targetRecipeId) = (m_ProductionCount.Resolve(this), m_TargetRecipeId.Resolve(this));
        // A cell that is still waiting doesn't count as sown. A negative recipe accepts every
        // seed; otherwise only cells with that very recipe count.
        var sown = field.ProductionCells.Count(cell => !cell.IsWaiting && (targetRecipeId < 0 || cell.RecipeID == targetRecipeId));
        // Without IncludeMore the number has to match exactly: for 3, a field with 4 sown cells
        // keeps the step waiting. A count of 0 then means that no matching cell is sown, while
        // with IncludeMore it is met at once.
        return m_IncludeMore.Resolve(this) ? sown >= productionCount : sown == productionCount;
    }

    /// <summary>
    /// Closes the overlay that was opened on entry, also if the state is left before the field is
    /// sown.
    /// </summary>
    protected override void OnTerminate() => SetTutorialUIRaycastTarget(true);
}

[UniversalAction(PathPrefix.Tutorial + "待つ/生産の終わり"), Desc("施設が作りおえるまで待ちます。")]
public sealed class WaitForProduction : WaitActionBase
{
    public enum Type
    {
        All = 0,

        /// <summary>As many as are named.</summary>
        Num = 1,
    }

    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("Type")] public Type type;
    [Slot("ProductCount")] public int productCount;

    public override IUniversalAction Derive() => new WaitForProductionImpl();
}

public sealed class WaitForProductionImpl : WaitActionBaseImpl<WaitForProduction>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId", m_ProductCount = "ProductCount";
    ParameterBinding<WaitForProduction.Type> m_Type = "Type";
    FacilityControl? facility;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        facility = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl;
    }

    /// <summary>
    /// A missing facility or missing data ends the wait. All needs the end to lie strictly in the
    /// past by server time: EndAt 1000 still waits at 1000 and passes at 1001, and a creation
    /// request under way holds it back even then. Num compares what lies ready to be received, so a
    /// count of 0 passes at once. A type outside the enum ends the step rather than holding it for
    /// ever.
    /// </summary>
    protected override bool IsOver() => facility.OrNull() is not { Data: { } data } house || m_Type.Resolve(this) switch
    {
        WaitForProduction.Type.All => data.EndAt < ServerDataManager.I.Time.CurrentUnixTime && !house.IsCreationRequesting,
        WaitForProduction.Type.Num => house.ReceivableItemCount >= m_ProductCount.Resolve(this),
        _ => true,
    };
}

[UniversalAction(PathPrefix.Tutorial + "待つ/生産のはじまり"), Desc("施設が作りはじめるまで待ちます。")]
public sealed class WaitForStartProduct : WaitActionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("ItemId"), Desc("作るもの。-1なら何でも")] public int itemId = -1;
    [Slot("ProductCount"), Desc("これより多いうちは待つ")] public int productCount;
    [Slot("IsReverse"), Desc("はたらいていなくても終わる")] public bool isReverse;

    public override IUniversalAction Derive() => new WaitForStartProductImpl();
}

public sealed class WaitForStartProductImpl : WaitActionBaseImpl<WaitForStartProduct>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId", m_ItemId = "ItemId", m_ProductCount = "ProductCount";
    ParameterBinding<bool> m_IsReverse = "IsReverse";
    FacilityControl? facility;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        facility = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl;
    }

    /// <summary>
    /// Three cases in turn: no facility is over, an idle one is over only with isReverse, and a
    /// working one depends on the item.
    /// </summary>
    protected override bool IsOver()
    {
        if (facility.OrNull() is not { } house)
            return true;
        if (!house.IsWorking)
            return m_IsReverse.Resolve(this);
        var item = m_ItemId.Resolve(this);
        // A negative item is satisfied by any work. Otherwise the step waits while more runs than
        // productCount make that item: with item 7, a count of 1 and runs for 7, 7 and 3 it waits,
        // and it ends once a single 7 is left. Data is read without a check, so a working house
        // has to have it.
        return item < 0 || house.Data!.Creation.Count(run => run.GetItem()?.ItemId == item) <= m_ProductCount.Resolve(this);
    }
}

[UniversalAction(PathPrefix.Tutorial + "待つ/お店でわたす"), Desc("お客さんに品物をわたすまで待ちます。")]
public sealed class WaitForStoreDeliver : WaitActionBase
{
    [Serializable]
    public sealed class Data
    {
        public int ItemId;
        public int Count;
    }

    [Slot("DataList"), Desc("品物。なければ1回で終わり")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new WaitForStoreDeliverImpl();
}

public sealed class WaitForStoreDeliverImpl : WaitActionBaseImpl<WaitForStoreDeliver>
{
    ParameterBinding<WaitForStoreDeliver.Data[]> m_DataList = "DataList";
    /// <summary>
    /// What is still owed, per item. These are copies, so counting down leaves the slot's own data
    /// as it was.
    /// </summary>
    readonly List<(int ItemId, int Count)> missing = [];
    UIStoreTop? storeTop;
    bool isDone;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isDone = false;
        // The fields are reset on entry, so nothing is left over if the same step runs a second
        // time.
        missing.Clear();
        missing.AddRange((m_DataList.Resolve(this) ?? []).Select(static wish => (wish.ItemId, wish.Count)));
        SetTutorialUIRaycastTarget(false);
    }

    protected override bool IsOver()
    {
        // The store may open long after the step has begun, so each update looks for it. Only
        // deliveries made after this point are counted. If the screen is destroyed and opened
        // anew, the handler is attached to the new one, and what is still owed stays.
        if (storeTop.OrNull() is null && TopScreen is UIStoreTop top)
            (storeTop = top).OnCompleteDeliver += OnCompleteDeliver;
        // Set by the handler; the step itself ends with the next question, not inside the event.
        return isDone;
    }

    void OnCompleteDeliver(UserStoreOrder order)
    {
        // Backwards, because RemoveAt moves the later entries down and a forward loop would skip
        // one.
        for (var i = missing.Count - 1; i >= 0; i--)
        {
            var (item, count) = missing[i];
            if (Array.Find(order.DeliverItems ?? [], delivered => delivered.Id == item) is not { } given)
                continue;
            // Deliveries add up over several orders, and a surplus is fine: of 5 wanted, an order
            // with 2 leaves 3, and the next one with 4 gives -1, which removes the entry.
            missing[i] = (item, count - given.Amount);
            if (missing[i].Count < 1)
                missing.RemoveAt(i);
        }
        // With an empty list nothing is ever owed, so the first completed delivery gets past this
        // line, whatever it contained.
        if (missing.Count > 0)
            return;
        isDone = true;
        // Closes the overlay at once, without waiting for the update that ends the step, so the
        // player can't start anything else in between.
        SetTutorialUIRaycastTarget(true);
    }

    protected override void OnTerminate()
    {
        // A handler left on the screen would close the overlay at a later delivery, in the middle
        // of another step.
        if (storeTop.OrNull() is { } top)
            top.OnCompleteDeliver -= OnCompleteDeliver;
        storeTop = null;
    }
}

[UniversalAction(PathPrefix.Tutorial + "待つ/受けとり"), Desc("施設のものを全部受けとるまで待ちます。")]
public sealed class WaitForUserData : WaitActionBase
{
    public enum UserDataState
    {
        FacilityRecipeAllCollected = 0,
    }

    [Slot("Status")] public UserDataState Status;
    [Slot("FacilityId")] public int FacilityId;

    public override IUniversalAction Derive() => new WaitForUserDataImpl();
}

public sealed class WaitForUserDataImpl : WaitActionBaseImpl<WaitForUserData>
{
    ParameterBinding<WaitForUserData.UserDataState> m_Status = "Status";
    ParameterBinding<int> m_FacilityId = "FacilityId";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Touches get through only at the hole while the player collects.
        SetTutorialUIRaycastTarget(true);
    }

    /// <summary>Whoever has no such house has nothing to collect there.</summary>
    protected override bool IsOver() => m_Status.Resolve(this) == WaitForUserData.UserDataState.FacilityRecipeAllCollected
        && ServerDataManager.I.UserFacility.GetAllByFacilityId(m_FacilityId.Resolve(this)).All(static house => house.Creation.Length == 0);
}

[UniversalAction(PathPrefix.Tutorial + "待つ/施設ができる"), Desc("施設がフィールドにできるまで待ちます。")]
public sealed class WaitFoundFacility : WaitActionBase
{
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("IsLock")] public bool isLock;
    [Slot("IsWaitDirection"), Desc("建つ演出も待つ")] public bool isWaitDirection;

    public override IUniversalAction Derive() => new WaitFoundFacilityImpl();
}

public sealed class WaitFoundFacilityImpl : WaitActionBaseImpl<WaitFoundFacility>
{
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    ParameterBinding<bool> m_IsLock = "IsLock", m_IsWaitDirection = "IsWaitDirection";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(m_IsLock.Resolve(this));
    }

    /// <summary>
    /// Asked anew on every update, since the facility usually doesn't exist yet when the step
    /// begins. With isWaitDirection it also has to be active, shown and nearly full size: at a
    /// scale of 0.5 the step still waits. The limit lies a little under 1, so a size that ends just
    /// short of it is enough.
    /// </summary>
    protected override bool IsOver()
        => TutorialManager.GetFacility(m_FacilityId.Resolve(this)) is { } house
            && (!m_IsWaitDirection.Resolve(this) || house is { Owner.Active: true, IsShow: true, Transform.LocalScale.X: > GrownUp });

    /// <summary>A new house grows out of nothing.</summary>
    const float GrownUp = 0.99f;
}

[UniversalAction(PathPrefix.Tutorial + "待つ/新しいミューキン"), Desc("新しいミューキンがやってくるまで待ちます。")]
public sealed class WaitFoundJoinMewkin : WaitActionBase
{
    [Slot("IsLock")] public bool isLock;
    [Slot("IsWaitFall"), Desc("着くまで待つ")] public bool isWaitFall = true;

    public override IUniversalAction Derive() => new WaitFoundJoinMewkinImpl();
}

public sealed class WaitFoundJoinMewkinImpl : WaitActionBaseImpl<WaitFoundJoinMewkin>
{
    ParameterBinding<bool> m_IsLock = "IsLock", m_IsWaitFall = "IsWaitFall";
    /// <summary>
    /// Remembers that an arrival has been seen during this step.
    /// </summary>
    bool isFalling;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isFalling = false;
        SetTutorialUIRaycastTarget(m_IsLock.Resolve(this));
    }

    protected override bool IsOver()
    {
        var isJoining = Newcomers.IsAnybodyComing;
        // Without waiting for the landing, the step is over as soon as somebody is on the way.
        if (!m_IsWaitFall.Resolve(this))
            return isJoining;
        var wasFalling = isFalling;
        isFalling |= isJoining;
        // Looks for the change from coming to not coming. Seen over four updates as no, yes, yes,
        // no, it is over on the fourth; the first no doesn't count, because nobody had come before
        // it. An arrival that ended before the step began isn't noticed, and the step waits for
        // the next one.
        return wasFalling && !isJoining;
    }
}

[UniversalAction(PathPrefix.Tutorial + "待つ/かざりを置く"), Desc("かざりが置かれるまで待ちます。")]
public sealed class WaitForPutDeco : WaitActionBase
{
    [Slot("ParkId")] public int parkdId;
    [Slot("DecoId")] public int decoId;

    public override IUniversalAction Derive() => new WaitForPutDecoImpl();
}

public sealed class WaitForPutDecoImpl : WaitActionBaseImpl<WaitForPutDeco>
{
    ParameterBinding<int> m_ParkId = "ParkId", m_DecoId = "DecoId";
    ParkControl? targetPark;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        targetPark = FieldManager.Here?.GetPark(m_ParkId.Resolve(this));
    }

    /// <summary>
    /// A decoration that already stands in the park counts, so the step may end on its first
    /// update. So does a park that can't be found.
    /// </summary>
    protected override bool IsOver() => targetPark.OrNull() is not { } park || park.IsExistDeco(m_DecoId.Resolve(this));
}

[UniversalAction(PathPrefix.Tutorial + "待つ/アイテム"), Desc("アイテムが手に入るまで待ちます。")]
public sealed class WaitForGetItem : WaitActionBase
{
    [Slot("ItemId")] public int itemId;
    [Slot("Count")] public int count;
    [Slot("IsFuture"), Desc("これから手に入る数だけを数える")] public bool isFuture;

    public override IUniversalAction Derive() => new WaitForGetItemImpl();
}

public sealed class WaitForGetItemImpl : WaitActionBaseImpl<WaitForGetItem>
{
    ParameterBinding<int> m_ItemId = "ItemId", m_Count = "Count";
    ParameterBinding<bool> m_IsFuture = "IsFuture";
    /// <summary>
    /// The amount from which gains are counted with isFuture. It only ever sinks during a step.
    /// </summary>
    int prevCount;

    /// <summary>
    /// An item the player has never had has no entry and counts as 0.
    /// </summary>
    int Amount => ServerDataManager.I.UserItem.Get(m_ItemId.Resolve(this))?.Amount ?? 0;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        prevCount = Amount;
        SetTutorialUIRaycastTarget(false);
    }

    /// <summary>What is spent meanwhile isn't missed.</summary>
    protected override bool IsOver()
    {
        var (amount, count) = (Amount, m_Count.Resolve(this));
        // Counts the whole stock, including what was there before the step.
        if (!m_IsFuture.Resolve(this))
            return amount >= count;
        var isOver = amount >= prevCount + count;
        // The base follows the stock down but not up. With a count of 3 and 10 in stock, 13 are
        // needed; if 4 are spent, the base becomes 6 and 9 are enough. Gains alone leave it at 10,
        // or the goal would run ahead of the player. Gains and losses between two updates are seen
        // only as their sum.
        prevCount = Math.Min(prevCount, amount);
        return isOver;
    }
}

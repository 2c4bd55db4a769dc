using Mewkin2.Net;
using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// A Mewkin in the store: a customer, or whoever serves. On the field it walks up, waits in the line and leaves; in the
/// store's screen its behaviour leads it from place to place.
/// </summary>
public sealed partial class StateStore : MewkinStateBase<MewkinBase>, IRequireParameter<StateStore.Param>
{
    public enum Type
    {
        None = 0,
        MainStaff = 1,
        Customer = 2,
        List = 3,
    }

    public enum FieldState
    {
        None = 0,

        /// <summary>Out of sight, until it is its turn to walk up.</summary>
        WaitingRun = 1,
        MoveToLinePoint = 2,
        Lined = 3,
        MoveForward = 4,
        Exit = 5,
    }

    public sealed class Param
    {
        public Type Type;
        public IRootAI? RootAI;
        public StoreControl StoreControl = null!;

        /// <summary>The place in the line.</summary>
        public int Slot;

        /// <summary>It is there already.</summary>
        public bool IsWarp;
        public float ReplaceSpeed, ExitSpeed, LineSpeed;
        public float? AnimationNormalizeTime;
        public Transform? WorkerPosition, WorkerNoCustomerPosition;

        /// <summary>The player looks into the store.</summary>
        public bool IsForUI;
    }

    const int MaxPositionSlot = 9;
    const string BlackboardKey_Order = "Order",
        BlackboardKey_OrderCopy = "OrderCopy",
        BlackboardKey_MoveOrder = "MoveOrder",
        BlackboardKey_PosId = "PosId",
        BlackboardKey_IsWarp = "IsWarp";
    const string BlackboardKey_ReplaceOrder = "ReplaceOrder",
        BlackboardKey_ReplaceOrderFlg = "ReplaceOrderFlg",
        BlackboardKey_ReplacePrevOrder = "ReplacePrevOrder";
    const string BlackboardKey_ReplaceSpeed = "ReplaceSpeed", BlackboardKey_ExitSpeed = "ExitSpeed", BlackboardKey_LineSpeed = "LineSpeed";
    const string BlackboardKey_Worker_NoCustomerPos = "NoCustomerPos", BlackboardKey_Worker_NormalPos = "NormalPos";

    Blackboard blackboard = new();
    AIRunner.IEvaluatorHandler? behaviour;
    StoreCustomerMewkin? mewkin;
    StoreControl? storeControl;

    public Param? Parameter { get; set; }

    /// <summary>It stands where the player sees it.</summary>
    public bool IsArrived { get; private set; }
    public FieldState CurrentFieldState { get; private set; }
    public bool isForUI => Parameter is { IsForUI: true };

    /// <summary>Its place in the line.</summary>
    public int Order => StoreOrder?.Index ?? GetOrder();
    public UserStoreOrder? StoreOrder => mewkin?.UserStoreOrder;
    public int GetOrder() => Parameter!.Slot;
    static StoreCustomerControl? Customers => StoreCustomerControl.Current;

    public override void Start() => Init();

    void Init()
    {
        storeControl = Parameter!.StoreControl;
        mewkin = Owner as StoreCustomerMewkin;
        InitModels().Forget();
        mewkin?.ResetBagItems();
        InitAI();
        InitType();
    }

    void InitAI()
    {
        if (Parameter!.Type == Type.Customer && behaviour is not null)
            return;
        blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, Owner);
        if (Parameter.RootAI is not { } ai)
            return;
        blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, storeControl!.Playable);
        blackboard.Set(BlackboardKey.Facility, storeControl);
        behaviour = Runner.Push(ai, blackboard);
        PrepareSequence(behaviour.Context, ai);
    }

    void EndAI()
    {
        Runner.Pop(behaviour);
        behaviour = null;
        TerminateAI();
    }

    void InitType()
    {
        if (Parameter!.Type == Type.MainStaff)
            InitWorker();
        else if (Parameter.IsForUI)
            InitCustomerForUI();
        else
            InitCustomerForField();
    }

    void InitCustomerForField()
    {
        ChangeState(FieldState.WaitingRun);
        mewkin?.SetBagBillboardTarget(null);
    }

    void InitWorker()
    {
        blackboard.Set(BlackboardKey_Worker_NoCustomerPos, Parameter!.WorkerNoCustomerPosition);
        blackboard.Set(BlackboardKey_Worker_NormalPos, Parameter.WorkerPosition);
        if (Parameter.WorkerPosition.IsAlive())
            PlaceAt(Parameter.WorkerPosition);
        storeControl!.RegistWorkerState(this);
    }

    void InitCustomerForUI()
    {
        var slot = Parameter!.Slot;
        blackboard.Set(BlackboardKey_Order, slot);
        ChangeOrder(slot);
        blackboard.Set(BlackboardKey_MoveOrder, slot);
        blackboard.Set(BlackboardKey_PosId, Math.Clamp(slot, 0, MaxPositionSlot));
        IsArrived = Parameter.IsWarp && StoreOrder is { } order && !IsStillToCome(order);
        if (storeControl!.Playable?.GetTransform(
            IsArrived ? Math.Clamp(slot, 0, MaxPositionSlot) : (int)StoreAreaData.PosType.UIStartPos) is { } place)
            PlaceAt(place);
        Owner.Show(isImmediate: true);
        blackboard.Set(BlackboardKey_IsWarp, Parameter.IsWarp);
        blackboard.Set(BlackboardKey_ReplaceSpeed, Parameter.ReplaceSpeed);
        blackboard.Set(BlackboardKey_ExitSpeed, Parameter.ExitSpeed);
        blackboard.Set(BlackboardKey_LineSpeed, Parameter.LineSpeed);
        mewkin?.SetBagBillboardTarget(CameraManager.IsValid ? CameraManager.I.Control.CachedTransform : null);
    }

    static bool IsStillToCome(UserStoreOrder order)
        => order.StartAt is { } start && ServerDataManager.I.Time.GetRemainingTime(start) > TimeSpan.Zero;

    void PlaceAt(Transform place) => (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) = (place.Position, place.Rotation);

    /// <summary>Goes on elsewhere: from the field into the screen, or back.</summary>
    public void ChangeParam(Param param)
    {
        ChangeState(FieldState.None);
        StopEverything();
        Parameter = param;
        if (param.AnimationNormalizeTime is { } time)
            Owner.PlayAnimation(CharaBase.ASH_Idle, time % 1f, false);
        EndAI();
        Init();
    }

    void StopEverything()
    {
        Owner.SetMovePoint(null, true);
        Owner.CalmDown();
        Owner.Model.AimEnd(0f);
        Owner.StopSequence();
        Owner.MoveControl.MoveStop(false);
    }

    public override void Update()
    {
        if (Parameter!.Type == Type.MainStaff)
            Runner.Tick();
        else if (!Parameter.IsForUI)
            UpdateField();
        else if (StoreOrder is not { } order || !IsStillToCome(order))
            UpdateForUI();
    }

    void UpdateForUI()
    {
        if (!Parameter!.IsWarp && !IsArrived && (mewkin is null || !storeControl!.CanForwardLine(mewkin)))
            return;
        IsArrived = true;
        if (Runner.Tick())
            Exit();
    }

    public void ChangeOrder(int slot)
    {
        blackboard.Set(BlackboardKey_OrderCopy, slot);
        Parameter!.Slot = slot;
        StoreOrder?.Index = slot;
    }

    /// <summary>Changes places with somebody.</summary>
    public void ReplaceOrder(int nextSlot)
    {
        blackboard.Set(BlackboardKey_ReplacePrevOrder, Parameter!.Slot);
        blackboard.Set(BlackboardKey_ReplaceOrderFlg, true);
        blackboard.Set(BlackboardKey_ReplaceOrder, nextSlot);
        ChangeOrder(nextSlot);
    }

    public void SetBoolBlackboard(string key, bool value) => blackboard.Set(key, value);
    public bool GetBoolBlackboard(string key) => blackboard.Get<bool>(key);

    public void EndStore() => Owner.Dispatch(MewkinBase.Event.ToFree);

    public override void Finish()
    {
        if (FieldManager.IsValid && FieldManager.I.Path.GetRandomFreePoint() is { } point)
            Owner.MoveControl.Warp(point, false, false);
        Owner.Reset(isNeedWarp: false);
        EndAI();
        CurrentFieldState = FieldState.None;
    }
}

namespace Mewkin2;

/// <summary>A cat of the island, whoever it belongs to.</summary>
public abstract partial class MewkinBase : CharaBase
{
    /// <summary>While off, it neither decides nor sounds.</summary>
    public bool IsUpdate { get; set; }

    public AudioObjectControl? AudioObjectControl { get; private set; }

    [field: NotSaved] internal CarriedEffects CarriedEffects { get; private set; } = null!;

    internal Cancellations Cancellations { get; }

    internal static CharaManager? Field => ServiceLocator<ICharaManager>.Instance as CharaManager;

    protected MewkinBase()
    {
        Cancellations = new Cancellations(this);
        RandomActions = new RandomActions(this);
        Words = new UITextBalloon.Data(this, "", null);
    }

    public override CharaFlag Flag => CharaFlag.Mewkin;

    public bool IsPlayer => Flag.HasFlag(CharaFlag.PlayerMewkin);
    public bool IsNPC => Flag.HasFlag(CharaFlag.NPCMewkin);
    public bool IsUniqueNPC => Flag.HasFlag(CharaFlag.UniqueNPC);
    public bool IsManekin => Flag.HasFlag(CharaFlag.Manekin);
    public bool IsStoreCustomer => Flag.HasFlag(CharaFlag.StoreCustomer);
    public bool IsDuplicate => Flag.HasFlag(CharaFlag.Duplicate);

    public virtual string Name => "";
    public virtual IMewkinData? MewkinData => null;
    public virtual float GetHeadSize() => Model.HeadSize;

    protected override void OnInit()
    {
        AudioObjectControl = new AudioObjectControl(this, null);
        CarriedEffects = new CarriedEffects(this);
    }

    protected override void OnSetUp()
    {
        InitializeAIRunner();
        InitRandomWalk();
        SetUpState();
        Cancellations.Prepare();
        IsUpdate = true;
    }

    protected override void OnLateExecute()
    {
        // Whoever is called in the midst of a bow ends it.
        GiveWay();
        if (!IsUpdate)
            return;
        AudioObjectControl?.PreLateExecute();
        stateManager?.LateUpdate();
        AudioObjectControl?.PostLateExecute();
    }

    /// <summary>Everything about it as on the first day.</summary>
    /// <param name="isNeedWarp">It starts over somewhere else.</param>
    public void Reset(bool isNeedWarp)
    {
        if (isNeedWarp)
            WarpToFreePoint();
        ResetStateSituation();
        ResetAnimatorController();
    }

    public void WarpToFreePoint()
    {
        if (FieldManager.I.Path.GetRandomFreePoint() is not { } point)
            return;
        MoveControl.Warp(point, true, true);
        ApplyPositionByMovePoint();
    }

    /// <summary>Whatever it carries around for a behaviour goes home.</summary>
    public event Action? OnStartOver;

    /// <summary>The signs of its mood that it carries around go home.</summary>
    public void CalmDown() => OnStartOver?.Invoke();

    internal void ResetStateSituation()
    {
        CalmDown();
        if (!IsWorking)
            Model.EndIndoorMode();
        Model.ResetVisibleAll();
        RestoreAllHoldingObject(byPause: false);
        MoveControl.IgnoreMoveAnimation = false;
        MoveControl.MoveStop(false);
        StopSequence();
        AudioObjectControl?.AudioStopAll();
        Model.AimEnd(0f);
        PutRight();
        StopRandomWalk();
    }

    /// <summary>What behaviours do to it for a while is undone, also when the step that would do so never came.</summary>
    internal void PutRight()
    {
        ResetChangeParent();
        Model.ResetBodyTemporary();
        Model.SetEnableMotionUpdate(true);
        Model.ObeyAim(0f);
        MoveControl.CanWarp = true;
    }

    /// <summary>It no longer goes along with something else.</summary>
    public void ResetChangeParent() => FollowAnchor.LetGo(this);
}

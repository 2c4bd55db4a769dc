using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A visitor who walks in, looks around and leaves when the island has enough of them.</summary>
public partial class NPCMewkin : MewkinBase
{
    public enum State
    {
        Enter = 0,
        Idle = 1,
        Exit = 2,
    }

    const float EnterMoveSpeed = 1f;

    int exitLimitCount;
    CancellationTokenSource? enteringCancellToken;
    Holds.Hold? entry;

    readonly Func<CancellationToken, FrameTask> enter;
    readonly Action<Exception> failEntering;
    readonly Action arrive;

    /// <summary>It has arrived, or something else has come up on the way: a shop, a swing, or a house where it was about to go.</summary>
    readonly Func<bool> hasStopped;

    bool isThere;

    static NPCMewkin() => FrameTask.Expect(typeof(NPCMewkin));

    public NPCMewkin()
    {
        (enter, failEntering) = (StartEnteringImpl, error => Faults.Report(error, this, "coming in"));
        (arrive, hasStopped) = (() => isThere = true, () => !IsFree || !MoveControl.IsMove);
    }

    public new State CurrentState { get; set; } = State.Idle;
    public Chara? CharaData { get; private set; }

    /// <summary>As its character is, for all its visits.</summary>
    internal bool IsDressed { get; set; }

    public override CharaFlag Flag => base.Flag | CharaFlag.NPCMewkin;
    public override IMewkinData? MewkinData => CharaData;

    /// <summary>Nobody invites one who is about to vanish.</summary>
    public override bool IsFree => CurrentState != State.Exit && base.IsFree;

    /// <param name="point">Where it comes in.</param>
    /// <param name="exitLimitCount">It leaves only while more visitors than this are about.</param>
    /// <param name="charaData">Who it is.</param>
    public void SetUp(MovePoint? point, int exitLimitCount, Chara charaData)
    {
        SetUp(point);
        (this.exitLimitCount, CharaData) = (exitLimitCount, charaData);
    }

    internal override bool GoHome(CharaManager field) => field.Visitors.Return(this);

    protected override void Leave()
    {
        CancelEntering();
        (CurrentState, isThere) = (State.Idle, false);
        base.Leave();
    }

    /// <summary>Comes to what the player is looking at.</summary>
    public void StartEntering()
    {
        CurrentState = State.Enter;
        enteringCancellToken = Cancellations.Take();
        Cancellations.PlayGuarded(enter, enteringCancellToken, failEntering).Forget();
    }

    async FrameTask StartEnteringImpl(CancellationToken token)
    {
        try
        {
            entry = Claims.Take();
            isThere = false;
            if (NearestPoint(CachedTransform.Position) is { } start)
            {
                MoveControl.MoveSpeed = EnterMoveSpeed;
                MoveControl.MoveToPosition(start.WorldPos, arrive, isCheckForward: false);
                await Wait.Until(hasStopped, token);
                if (isThere)
                    SetMovePoint(start, true);
            }
            CurrentState = State.Idle;
            if (isThere && CameraManager.IsValid && NearestPoint(CameraManager.I.Control.LookAtPosition) is { } goal)
            {
                MoveControl.MoveSpeed = EnterMoveSpeed;
                MoveControl.MoveToPoint(goal, null, arrive, isCheckForward: false);
                await Wait.Until(hasStopped, token);
            }
        }
        finally
        {
            // Whoever was stopped may be coming in once more already.
            if (enteringCancellToken?.Token == token)
            {
                enteringCancellToken = null;
                LetGo();
            }
        }
    }

    /// <summary>Others may have come to see the same thing: it stands beside them.</summary>
    MovePoint? NearestPoint(Vector3 place)
        => FieldManager.I.Path.GetNearPointFor(this, place) ?? FieldManager.I.Path.GetNearWalkablePoint(place, false, 0f);

    /// <summary>False when it isn't coming in.</summary>
    public bool CancelEntering()
    {
        if (CurrentState == State.Exit || enteringCancellToken is null)
            return false;
        enteringCancellToken.Cancel();
        enteringCancellToken = null;
        LetGo();
        MoveControl.MoveStop(false);
        return true;
    }

    void LetGo()
    {
        entry?.Dispose();
        entry = null;
    }

    /// <param name="onComplete">Called when it is gone, or at once when it stays.</param>
    public void StartExit(Action? onComplete)
    {
        var manager = ServiceLocator<ICharaManager>.Instance;
        if (CurrentState == State.Idle && CountIdle(manager) > exitLimitCount)
            StartExitImpl(manager, onComplete).Forget();
        else
            onComplete?.Invoke();
    }

    /// <summary>Whatever it is doing, and however few are about.</summary>
    public void GoForGood()
    {
        CancelEntering();
        if (CurrentState != State.Exit)
            StartExitImpl(ServiceLocator<ICharaManager>.Instance, null).Forget();
    }

    static int CountIdle(ICharaManager manager)
    {
        var count = 0;
        foreach (var mewkin in manager.Mewkins)
            if (mewkin is NPCMewkin { CurrentState: State.Idle })
                count++;
        return count;
    }

    /// <summary>A farewell is for good: nothing calls it back.</summary>
    async FrameTask StartExitImpl(ICharaManager manager, Action? onComplete)
    {
        CurrentState = State.Exit;
        Hide();
        await Wait.Seconds(HideScaleTime);
        if (CurrentState == State.Exit)
            manager.RemoveMewkin(this, isDestroy: true);
        onComplete?.Invoke();
    }

    /// <summary>Gone at once. False when it isn't leaving.</summary>
    public bool CancelExit()
    {
        if (CurrentState != State.Exit)
            return false;
        ServiceLocator<ICharaManager>.Instance.RemoveMewkin(this, isDestroy: true);
        return true;
    }

    protected override void OnTapAction()
    {
        var isOnItsWayIn = CurrentState == State.Enter;
        if (CancelEntering() && isOnItsWayIn)
            SetMovePoint(NearestPoint(CachedTransform.Position), true);
        if (isOnItsWayIn)
            CurrentState = State.Idle;
        base.OnTapAction();
    }
}

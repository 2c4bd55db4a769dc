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
        CurrentState = State.Idle;
        base.Leave();
    }

    /// <summary>Comes to what the player is looking at.</summary>
    public void StartEntering()
    {
        CurrentState = State.Enter;
        enteringCancellToken = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        StartEnteringImpl(enteringCancellToken).Forget();
    }

    async Task StartEnteringImpl(CancellationTokenSource entering)
    {
        var token = entering.Token;
        try
        {
            StopFreeAction = true;
            if (NearestPoint(CachedTransform.Position) is { } entry && await Walk(arrived => MoveControl.MoveToPosition(entry.WorldPos, arrived, isCheckForward: false), token))
            {
                SetMovePoint(entry, true);
                CurrentState = State.Idle;
                if (CameraManager.IsValid && NearestPoint(CameraManager.I.Control.LookAtPosition) is { } goal)
                    await Walk(arrived => MoveControl.MoveToPoint(goal, null, arrived, isCheckForward: false), token);
            }
            CurrentState = State.Idle;
            StopFreeAction = false;
        }
        finally
        {
            if (enteringCancellToken == entering)
                enteringCancellToken = null;
            entering.Dispose();
        }
    }

    /// <summary>Others may have come to see the same thing: it stands beside them.</summary>
    MovePoint? NearestPoint(Vector3 place) => FieldManager.I.Path.GetNearPointFor(this, place) ?? FieldManager.I.Path.GetNearWalkablePoint(place, false, 0f);

    /// <returns>False when something else has come up on the way: a shop, a swing, or a house where it was about to go.</returns>
    async Task<bool> Walk(Action<Action> begin, CancellationToken token)
    {
        var isThere = false;
        MoveControl.MoveSpeed = EnterMoveSpeed;
        begin(() => isThere = true);
        await Wait.Until(() => isThere || !IsFree || !MoveControl.IsMove, token);
        return isThere;
    }

    /// <summary>False when it isn't coming in.</summary>
    public bool CancelEntering()
    {
        if (CurrentState == State.Exit || enteringCancellToken is null)
            return false;
        enteringCancellToken.Cancel();
        enteringCancellToken = null;
        StopFreeAction = false;
        MoveControl.MoveStop(false);
        return true;
    }

    /// <param name="onComplete">Called when it is gone, or at once when it stays.</param>
    public void StartExit(Action? onComplete)
    {
        var manager = ServiceLocator<ICharaManager>.Instance;
        if (CurrentState == State.Idle && manager.GetAllNPCMewkinByState(State.Idle).Length > exitLimitCount)
            Exit(manager, onComplete).Forget();
        else
            onComplete?.Invoke();
    }

    /// <summary>A farewell is for good: nothing calls it back.</summary>
    async FrameTask Exit(ICharaManager manager, Action? onComplete)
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
        CurrentState = State.Idle;
        base.OnTapAction();
    }
}

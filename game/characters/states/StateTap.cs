using Vorneth.Sequences;
using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>It answers a tap: with a gesture, or with what its clothes are made for.</summary>
public sealed class StateTap : MewkinStateBase<MewkinBase>, IRequireParameter<StateTap.Param>, IStateTapHandler
{
    public sealed class Param(bool isMoving)
    {
        /// <summary>It was on its way.</summary>
        public bool IsMoving { get; } = isMoving;
    }

    const float AdjustTime = 0.05f;

    CancellationTokenSource? cancellation;

    public Param? Parameter { get; set; }

    public override void Start()
    {
        Owner.MoveControl.MovePause();
        SelectData(Parameter is { IsMoving: true });
    }

    /// <summary>Whoever was walking is startled first, and answers then.</summary>
    void SelectData(bool isMoving)
    {
        if (!isMoving && Owner is PlayerMewkin player && player.Data.CharaModelSet?.IsExistUniqueClothesAction == true)
        {
            Begin(PlayUniqueClothesActions);
            return;
        }
        if (ServiceLocator<ICharaManager>.Instance?.Resource?.TapActionData?.GetRandom(isMoving, Owner) is { MainSequence: var sequence })
            Begin(token => PlaySequence(sequence, () => Next(isMoving), token));
        else
            ToFree();
    }

    void Next(bool wasMoving)
    {
        cancellation = null;
        if (wasMoving)
            SelectData(isMoving: false);
        else
            ToFree();
    }

    void Begin(Func<CancellationToken, FrameTask> answer)
    {
        cancellation = Owner.Cancellations.Take();
        Owner.Cancellations.PlayGuarded(answer, cancellation, Fail).Forget();
    }

    void Fail(Exception error)
    {
        Faults.Report(error, Owner, "answering a tap");
        Cancel();
        ToFree();
    }

    async FrameTask PlaySequence(Sequence sequence, Action onComplete, CancellationToken token)
    {
        Owner.Director?.Prepare(sequence);
        await Owner.PlaySequence(sequence, AdjustTime, token: token);
        token.ThrowIfCancellationRequested();
        onComplete();
    }

    async FrameTask PlayUniqueClothesActions(CancellationToken token)
    {
        if (CameraManager.IsValid)
            Owner.MoveControl.RotationToPosition(CameraManager.I.Control.CachedTransform.Position);
        // What a costume does by itself is silent.
        Owner.Mew();
        await Wait.For(done => Owner.StartRandomAction(100f, 0f, done), token);
        cancellation = null;
        ToFree();
    }

    void ToFree()
    {
        if (Owner.IsTapState)
            Owner.Dispatch(MewkinBase.Event.ToFree);
        if (Owner is PlayerMewkin)
            Owner.CleanPrevRandomActionHoldObjects();
    }

    /// <summary>Enough, says a second tap.</summary>
    public void TapAction()
    {
        if (Owner.IsRandomAction)
        {
            Owner.TappedWhileRandomAction();
            return;
        }
        Cancel();
        ToFree();
    }

    public override void Finish()
    {
        Cancel();
        Owner.ForceEndRandomAction();
        Owner.CalmDown();
        TerminateAI();
        Owner.MoveControl.MoveResume();
    }

    /// <summary>What was begun ends at once.</summary>
    void Cancel()
    {
        if (cancellation is null)
            return;
        cancellation.Cancel();
        cancellation = null;
        Owner.StopSequence();
    }
}

using Engine.Animation;
using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// A Mewkin at its place in a house: it waits there until the work begins, and
/// then does it as the house's own behaviour says.
/// </summary>
public sealed class StateWork : BehaviourState<PlayerMewkin>, IRequireParameter<StateWork.Param>, IPausableState, IStateTapHandler
{
    public enum State
    {
        Init = 0,
        Reaction = 1,
        Prepare = 2,
        Working = 3,
        Meet = 4,
    }

    public sealed class Param(MewkinWork work, IWorkerAI? rootAI, int slot, bool isStartWork, bool isTempAssign)
    {
        public MewkinWork work = work;
        public IWorkerAI? rootAI = rootAI;
        public int slot = slot;

        /// <summary>It doesn't wait.</summary>
        public bool isStartWork = isStartWork;

        /// <summary>The server doesn't know of it yet.</summary>
        public bool isTempAssign = isTempAssign;

        public Vector3 startPositionOffset;
    }

    const float LookUpTime = 2.5f, TurnTime = 0.3f;

    /// <summary>The player comes before whatever it looks at.</summary>
    const int LookUpOrder = 1;

    AnimationClip? workingLoopDefaultClip;
    bool isCompleteWork, isVisited;

    public Param? Parameter { get; set; }
    public State CurrentWorkState { get; private set; }
    public bool IsWorking => CurrentWorkState == State.Working;
    public bool IsPaused { get; private set; }
    public bool IsWaitingStart { get; private set; }

    /// <summary>From here on it can be touched again.</summary>
    public bool IsLeaving { get; private set; }

    FacilityControl Facility => Parameter!.work.Facility;
    Transform? Place => Facility.Playable?.WorkStartPoint(Parameter!.slot);

    static bool IsFacilityView => GameManager.IsFacilityView;

    protected override void OnBegin()
    {
        IsPaused = true;
        IsWaitingStart = true;
        isCompleteWork = false;
        isVisited = false;
        CurrentWorkState = State.Init;
        IsLeaving = false;
        (Owner.CachedColliderEnabled, Owner.IsTapTarget) = (IsFacilityView, true);
        Owner.SetMovePoint(null, true);
        Owner.MoveControl.MoveStop(false);
        if (Facility.IsUpper)
            Owner.Owner.SetLayerRecursively(LayerDefine.Indoor);
        PositionReset();
        ChangeWorkingLoopClip(null);
        if (Parameter!.isStartWork)
            Resume();
    }

    void PositionReset()
    {
        if (Place is not { } place)
            return;
        (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) =
            (place.Position + Parameter!.startPositionOffset, place.Rotation);
        // Whoever waits looks at the player.
        if (CurrentWorkState == State.Init && IsFacilityView)
            Owner.MoveControl.RotationToPosition(CameraManager.I.Control.CachedTransform.Position);
    }

    public void Resume()
    {
        (IsPaused, IsWaitingStart) = (false, false);
        workingLoopDefaultClip = Parameter!.rootAI is { DefaultLoop: true } ai ? ai.GetDefaultLoopClip(Parameter.slot) : null;
        ChangeWorkingLoopClip(null);
        Owner.StopSequence();
        CurrentWorkState = State.Working;
        Owner.Model.AimEnd(0f);
        PositionReset();
        SetupWorkAI();
    }

    void SetupWorkAI()
    {
        Parameter!.work.OnCreateWorkEval(Blackboard, Owner);
        Blackboard.Set(BlackboardKey.StateWork, this);
        Blackboard.Set(BlackboardKey.MewkinMeet, isVisited);
        isVisited = false;
        Live(Parameter.rootAI);
        if (Behaviour is { Context: var context })
            PrepareSequence(context, Parameter.rootAI!);
    }

    public override void Update()
    {
        if (!IsPaused)
            Runner.Tick();
    }

    public override void LateUpdate()
    {
        if (IsPaused)
            return;
        Owner.AudioObjectControl?.LateUpdateAudioInFacility(Owner.Model.IsIndoor, Facility.OpenRate);
        if (IsWorking && Parameter!.rootAI is WorkerRootStateMachine { ConstraintWorkerPosition: true } && Place is { } place)
            (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) = (place.Position, place.Rotation);
    }

    public void Pause()
    {
        IsPaused = true;
        workingLoopDefaultClip = null;
        Owner.ChangeIdleClip(workingLoopWaitingClip);
    }

    /// <param name="clip">Null for the usual one.</param>
    public void ChangeWorkingLoopClip(AnimationClip? clip)
        => Owner.ChangeIdleClip(clip ?? workingLoopDefaultClip ?? workingLoopWaitingClip);

    /// <summary>Whoever works sitting stays seated.</summary>
    AnimationClip? workingLoopWaitingClip
        => IsSeated ? ServiceLocator<ICharaManager>.Instance?.Resource?.SittingAnimationClip : Owner.DefaultIdleClip;

    bool IsSeated => Parameter!.rootAI is { WorkStyleType: not WorkStylePostureType.Standing };

    /// <summary>The work is done; the Mewkin may stay where it is.</summary>
    public void CompleteWork() => isCompleteWork = true;

    /// <summary>The player has come to see it while it waits; it thinks of that once it is at work.</summary>
    public void OnStartMewkinMeetReaction() => isVisited = !Facility.IsWorking;

    /// <summary>Whoever waits waves. Whoever works looks up, and goes on.</summary>
    public void TapAction()
    {
        Owner.Mew();
        ServiceLocator<ICharaManager>.Instance.Greet(Owner);
        if (!IsWorking || !CameraManager.IsValid)
            return;
        Owner.Model.AimStart(new LookAtFeature.Data(CameraManager.I.Control.CachedTransform), TurnTime, LookUpOrder);
        Tweens.Call(LookUpTime, () => Owner.Model.AimEnd(TurnTime, LookUpOrder)).EndWith(Owner);
    }

    /// <summary>While the house is moved about, nobody is in it.</summary>
    public void OnBeginEditMode(EditModeParam param)
    {
        if (!IsDefaultFacility)
            return;
        IsPaused = true;
        Owner.Hide();
        Owner.StopSequence();
        Facility.EndPlayable();
    }

    public void OnEndEditMode(bool isApply)
    {
        if (!IsDefaultFacility)
            return;
        IsPaused = IsWaitingStart;
        PositionReset();
        Owner.Show();
        Facility.StartPlayable();
        Behaviour?.ResetHard();
    }

    bool IsDefaultFacility => Facility.Data?.Facility.FacilityType == (int)Net.FacilityType.Default;

    protected override void OnEnd()
    {
        if (FieldManager.IsValid && !(isCompleteWork && Facility.CanAutoAssignMewkin)
            && FieldManager.I.Path.GetRandomFreePoint() is { } point)
        {
            Owner.SetMovePoint(point, true);
            Owner.ApplyPositionByMovePoint();
        }
        Owner.Model.EndIndoorMode();
        Owner.Owner.SetLayerRecursively(LayerDefine.Default);
        Live(null);
        workingLoopDefaultClip = null;
        Owner.ChangeIdleClip(Owner.DefaultIdleClip);
        Owner.StopSequence();
        Owner.ResetAnimatorController();
        Owner.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
        Facility.LetGo(Owner);
        IsLeaving = true;
        (Owner.CachedColliderEnabled, Owner.IsTapTarget) = (true, false);
    }
}

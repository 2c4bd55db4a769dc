using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>It gathers around the place where a newcomer lands, watches, and claps.</summary>
public sealed class StateWelcome : BehaviourState<MewkinBase>, IRequireParameter<StateWelcome.Param>
{
    public sealed class Param
    {
        /// <summary>The newcomer.</summary>
        public MewkinBase JoinMewkin = null!;

        /// <summary>Where it lands.</summary>
        public Vector3 GoalPosition;
    }

    const string BlackboardKey_IsInitialized = "IsInitialized";
    const string BlackboardKey_IsMoved = "IsMoved";
    const string BlackboardKey_IsRotated = "IsRotated";
    const string BlackboardKey_CanClapHands = "CanClapHands";
    const string BlackboardKey_IsEndClapHands = "IsEndClapHands";
    const string BlackboardKey_JoinMekwinDistanceMax = "JoinMekwinDistanceMax";
    const string BlackboardKey_JoinMekwinDistanceMin = "JoinMekwinDistanceMin";
    const float LookDuration = 0.5f;

    static readonly int[] clapHandsSE_IDs = [SE_ID.Welcome_ClapHands_01, SE_ID.Welcome_ClapHands_02];

    AudioObjectBinder? clapHandsBinder;
    bool isMoveing, isRotating;

    public Param? Parameter { get; set; }

    bool IsInitialized => Blackboard.Get<bool>(BlackboardKey_IsInitialized);
    public bool IsMoved { get => Blackboard.Get<bool>(BlackboardKey_IsMoved); set => Blackboard.Set(BlackboardKey_IsMoved, value); }
    public bool IsRotated { get => Blackboard.Get<bool>(BlackboardKey_IsRotated); set => Blackboard.Set(BlackboardKey_IsRotated, value); }
    public bool CanClapHands { get => Blackboard.Get<bool>(BlackboardKey_CanClapHands); set
        => Blackboard.Set(BlackboardKey_CanClapHands, value); }
    public bool IsEndClapHands { get => Blackboard.Get<bool>(BlackboardKey_IsEndClapHands); set
        => Blackboard.Set(BlackboardKey_IsEndClapHands, value); }
    public float JoinMekwinDistanceMax => Blackboard.Get<float>(BlackboardKey_JoinMekwinDistanceMax);
    public float JoinMekwinDistanceMin => Blackboard.Get<float>(BlackboardKey_JoinMekwinDistanceMin);

    CharaResourceHolder? Resource => ServiceLocator<ICharaManager>.Instance?.Resource;

    protected override void OnBegin()
    {
        (isMoveing, isRotating) = (false, false);
        if (Resource?.SequenceClapHands is { } clap)
            Owner.Director?.Prepare(clap);
        Live(Resource?.MewkinWelcomeAI);
        Runner.Tick();
    }

    public override void Update()
    {
        if (Parameter is not { JoinMewkin: { IsGone: false, IsStateJoin: true } })
        {
            ForceEnd();
            return;
        }
        Runner.Tick();
        if (!IsInitialized)
            return;
        if (!IsMoved && !isMoveing)
        {
            isMoveing = true;
            if (!MoveTo(() => IsMoved = true))
                ForceEnd();
        }
        else if (IsMoved && !IsRotated && !isRotating)
        {
            isRotating = true;
            While(token => LookJoinMewkin(LookDuration, 1f, () => IsRotated = true, token)).Forget();
        }
    }

    /// <summary>Whoever stands neither too close nor too far away stays there.</summary>
    bool MoveTo(Action onArrival)
    {
        var way = Owner.CachedTransform.Position - Parameter!.GoalPosition;
        var distance = new Vector2(way.X, way.Z).Length();
        if (distance > JoinMekwinDistanceMin && distance <= JoinMekwinDistanceMax)
        {
            onArrival();
            return true;
        }
        return MoveToTarget(
            Owner, Parameter.GoalPosition, JoinMekwinDistanceMin, JoinMekwinDistanceMax, distance > JoinMekwinDistanceMax,
            onArrival) is not null;
    }

    /// <summary>Null when there is no room.</summary>
    public static Vector3? MoveToTarget(
        MewkinBase mewkin, Vector3 target, float distanceMin, float distanceMax, bool isOuter, Action onSuccess)
    {
        var path = FieldManager.I.Path;
        var goal = GetMoveToPosition(mewkin.CachedTransform.Position, target, distanceMin, distanceMax, isOuter);
        var point = path.GetNearFreePoint(goal, mewkin.IsPassThrough);
        if (point is null)
        {
            point = path.GetNearWalkablePoint(goal, mewkin.IsPassThrough, 0f);
            if (point is null or { Chara: not null })
                return null;
        }
        mewkin.MoveControl.MoveToPoint(point, null, onSuccess, false);
        return point.WorldPos;
    }

    /// <summary>From outside into the ring around the target; from too close, past the target to the other side.</summary>
    public static Vector3 GetMoveToPosition(Vector3 start, Vector3 target, float distanceMin, float distanceMax, bool isOuter)
    {
        var (dx, dz) = (start.X - target.X, start.Z - target.Z);
        var angle = MathF.Atan2(dz, dx) + (isOuter ? 0f : MathF.PI);
        var radius = isOuter ? GlobalRandom.Range(distanceMin, distanceMax) : distanceMin - MathF.Sqrt(dx * dx + dz * dz);
        return new Vector3(target.X + MathF.Cos(angle) * radius, target.Y, target.Z + MathF.Sin(angle) * radius);
    }

    async FrameTask LookJoinMewkin(float duration, float weight, Action? onComplete, CancellationToken token)
    {
        await Wait.For(done => Owner.MoveControl.RotationToPosition(Parameter!.GoalPosition, duration, new CompleteAction(done)), token);
        if (Parameter?.JoinMewkin is { IsGone: false } newcomer)
            Owner.Model.AimStart(new LookAtFeature.Data(newcomer.Model.HeadJoint, weight), duration);
        await Wait.Seconds(duration, token);
        onComplete?.Invoke();
    }

    public FrameTask StartClapHands() => While(async token =>
    {
        if (!Owner.IsWelcoming || !Owner.IsUpdate)
            return;
        CanClapHands = true;
        if (!IsMoved)
        {
            // No time left to arrive: it watches from where it is.
            Owner.MoveControl.MoveStop(false);
            While(look => LookJoinMewkin(LookDuration, 1f, null, look)).Forget();
        }
        await PlayClapHands(token);
        IsEndClapHands = true;
    });

    async FrameTask PlayClapHands(CancellationToken token)
    {
        if (Resource?.SequenceClapHands is not { } clap || Owner.Director is not { } director)
            return;
        director.Play(clap);
        while (director.IsPlaying)
        {
            PlaySEClapHands();
            await Wait.NextFrame(token);
        }
    }

    void PlaySEClapHands()
    {
        if (SoundManager.IsValid && clapHandsBinder?.LatestAudioHandler is not { IsPlaying: true })
            clapHandsBinder = SoundManager.I.SE.Play(clapHandsSE_IDs[GlobalRandom.Range(0, clapHandsSE_IDs.Length)], Owner.Owner);
    }

    public void ForceEnd() => Owner.Dispatch(MewkinBase.Event.ToFree);

    protected override void OnEnd()
    {
        Owner.MoveControl.MoveStop(false);
        Owner.Model.AimEnd(0f);
        Owner.StopSequence();
        Owner.ResetAnimatorController();
    }
}

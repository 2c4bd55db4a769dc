using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// A new Mewkin comes down from the sky on a bunch of balloons. Each tap bursts one, and it sinks faster; without the
/// last one it falls. Others come to welcome it.
/// </summary>
public sealed partial class StateJoin : BehaviourState<PlayerMewkin>, IRequireParameter<StateJoin.Param>, IStateTapHandler
{
    public sealed class Param
    {
        /// <summary>The height in the world from which it comes.</summary>
        public float StartPosY;
    }

    const string BlackboardKey_Tapped = "Tapped";
    const string BlackboardKey_Fall = "Falled";
    const string BlackboardKey_FallTime = "FallTime";
    const string BlackboardKey_TouchDown = "TouchDown";
    const string BlackboardKey_Finish = "Finish";
    const string BlackboardKey_StartInviteHeight = "StartInviteHeight";
    const string BlackboardKey_StartClapHandsHeight = "StartClapHandsHeight";
    const string BlackboardKey_WelcomeMewkinNumMax = "WelcomeMewkinNumMax";
    const float DefaultStartHeight = 4f;
    const float DefaultSpeed = 0.3f;
    const float SpeedAddValue = 0.2f;
    const float SpeedFall = 4f;
    const float CanTouchDownDistance = 0.01f;
    const float CameraDuration = 0.8f;

    static readonly int[] sounds = [SE_ID.RECRUIT_Ballonn_PopSound, SE_ID.RECRUIT_Ballonn_PopSound_LAST];

    readonly List<StateWelcome> welcomers = [];
    Action? onFinish;
    Vector3 goalPosition, startPosition;
    float currentTime, speed;
    bool doneInvite, doneStartClapHands;

    public Param? Parameter { get; set; }

    bool IsTouchDown => Blackboard.Get<bool>(BlackboardKey_TouchDown);
    bool IsFall => Blackboard.Get<bool>(BlackboardKey_Fall);
    float DistanceToGoal => Vector3.Distance(Owner.CachedTransform.Position, goalPosition);

    protected override void OnBegin()
    {
        speed = DefaultSpeed;
        currentTime = 0f;
        doneInvite = false;
        doneStartClapHands = false;
        onFinish = null;
        Owner.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
        if (SoundManager.IsValid)
            SoundManager.I.SE.Preload(sounds, Ended).Forget();
        if (EffectManager.IsValid)
        {
            EffectManager.I.Preload(EffectId.RecruitBurstBalloon, Ended).Forget();
            EffectManager.I.Preload(EffectId.RecruitLastBurstBalloon, Ended).Forget();
        }
        InitPosition();
        Live(ServiceLocator<ICharaManager>.Instance?.Resource?.MewkinJoinAI);
        Runner.Tick();
        HangOnBalloons(Ended).Forget();
    }

    void InitPosition()
    {
        var camera = CameraManager.IsValid ? CameraManager.I.Control : null;
        var (toDistance, height, yaw) = (camera?.Distance ?? 0f, Parameter?.StartPosY ?? DefaultStartHeight, 0f);
        MovePoint? landing = null;
        if (FieldManager.I.CurrentArea is { RecruitFallDatas: { Length: > 0 } places }
            && places[GlobalRandom.Range(0, places.Length)] is var place)
        {
            if (place.Point.IsAlive())
                (goalPosition, toDistance) = (place.Point.Position, place.CameraDistance);
            if (Parameter is null && place.fallStartY != 0f)
                height = place.fallStartY;
            yaw = place.fallStartRotationY;
            landing = place.Point.IsAlive() ? FieldManager.I.Path.GetNearFreePoint(goalPosition, false) : null;
        }
        if (landing is null
            && (landing = FieldManager.I.Path.GetNearFreePoint(
                camera?.LookAtPosition ?? Owner.CachedTransform.Position, false)) is not null)
            goalPosition = landing.WorldPos;
        Owner.SetMovePoint(landing, true);
        Owner.CachedTransform.Position = startPosition = goalPosition with { Y = height };
        Owner.MoveControl.RotationByEulerAngleY(yaw);
        camera?.MoveLookAtAndDistance(goalPosition, toDistance, CameraDuration, Ease.InOutQuad, autoXRotation: true, isLookAtInBounds: true,
            takeOperationType: CameraControl.TakeOperationType.CommonUIShield, onComplete: () =>
            {
                if (yaw == 0f && Owner.IsAlive())
                    Owner.MoveControl.RotationToPosition(camera.CachedTransform.Position);
            });
    }

    public override void Update()
    {
        // The player doesn't miss the arrival for a look at something else.
        bunch.OrNull()?.SetActiveCheck(Owner.IsShow);
        if (!Owner.IsShow && !IsTouchDown)
            return;
        if (Blackboard.Get<bool>(BlackboardKey_Finish))
        {
            if (!HasBalloons)
                ForceEnd();
            return;
        }
        UpdateWelcome();
        Runner.Tick();
        currentTime += Time.deltaTime;
        Owner.CachedTransform.Position = Towards(startPosition, goalPosition, currentTime * speed);
        if (!IsTouchDown && !IsFall && DistanceToGoal <= CanTouchDownDistance)
            TouchDown();
    }

    static Vector3 Towards(Vector3 from, Vector3 to, float distance)
        => Vector3.Distance(from, to) is var whole && whole <= distance ? to : Vector3.Lerp(from, to, distance / whole);

    void TouchDown()
    {
        Blackboard.Set(BlackboardKey_TouchDown, true);
        if (HasBalloons)
            LetBalloonsGo(Ended).Forget();
    }

    void UpdateWelcome()
    {
        if (!doneInvite)
        {
            if (DistanceToGoal > Blackboard.Get<float>(BlackboardKey_StartInviteHeight))
                return;
            doneInvite = true;
            InviteWelcomeMewkin();
        }
        if (doneStartClapHands || DistanceToGoal > Blackboard.Get<float>(BlackboardKey_StartClapHandsHeight))
            return;
        doneStartClapHands = true;
        foreach (var welcomer in welcomers)
            welcomer.StartClapHands().Forget();
    }

    /// <summary>Those who are nearest have the shortest way.</summary>
    void InviteWelcomeMewkin()
    {
        welcomers.Clear();
        var here = Owner.CachedTransform.Position;
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance.GetAllFreeMewkin(CharaFlag.Mewkin)
            .OrderBy(mewkin => Vector3.Distance(mewkin.CachedTransform.Position, here))
            .Take(Blackboard.Get<int>(BlackboardKey_WelcomeMewkinNumMax)))
            if (mewkin.StartWelcome(Owner, goalPosition) is { } welcomer)
                welcomers.Add(welcomer);
    }

    public void TapAction()
    {
        if (IsTouchDown)
            return;
        Blackboard.Set(BlackboardKey_Tapped, true);
        if (IsFall || !HasBalloons)
            return;
        if (BurstBalloon())
        {
            speed += SpeedAddValue;
        }
        else
        {
            speed = SpeedFall;
            Blackboard.Set(BlackboardKey_FallTime, DistanceToGoal / speed);
            Blackboard.Set(BlackboardKey_Fall, true);
            RemoveBalloons();
        }
        (currentTime, startPosition) = (0f, Owner.CachedTransform.Position);
    }

    public void ForceEnd() => Owner.Dispatch(MewkinBase.Event.ToFree);

    protected override void OnEnd()
    {
        onFinish?.Invoke();
        onFinish = null;
        RemoveBalloons();
        Owner.StopSequence();
        Owner.ResetAnimatorController();
        // Whoever is called away in mid-air is on the ground at once.
        Owner.CachedTransform.Position = goalPosition;
        if (SoundManager.IsValid)
            SoundManager.I.SE.Unload(sounds);
    }
}

using Engine.Animation;

namespace Mewkin2;

public abstract partial class CharaBase
{
    public const string BaseLayerName = "Base Layer";

    public static readonly int ASH_Idle = Animator.Hash("Idle");
    public static readonly int ASH_Jump = Animator.Hash("Jump");
    public static readonly int ASH_SitDown = Animator.Hash("SitDown");
    public static readonly int ASH_SitUp = Animator.Hash("SitUp");
    public static readonly int ASH_Down = Animator.Hash("Down");
    public static readonly int ASH_Jidanda = Animator.Hash("Jidanda");
    public static readonly int ASH_SleepStart = Animator.Hash("SleepStart");
    public static readonly int ASH_SleepEnd = Animator.Hash("SleepEnd");
    public static readonly int ASH_PersonalPause = Animator.Hash("PersonalPause");
    public static readonly int ASH_ShopModelPause = Animator.Hash("ShopModelPause");
    public static readonly int ASH_SitLoopQuietly = Animator.Hash("SitLoopQuietly");
    public static readonly int ASH_Excited = Animator.Hash("Excited");
    public static readonly int ASH_Placememt_Jump = Animator.Hash("PlacementJump");
    public static readonly int APH_Assign = Animator.Hash("Assign");
    public static readonly int APH_Shake = Animator.Hash("Shake");
    public static readonly int APH_Nav = Animator.Hash("Nav");
    public static readonly int APH_Talk = Animator.Hash("Talk");

    const int NoState = int.MinValue;

    Vector3 animationMoveValue;
    bool isApplyMoveValue;
    int currentAnimationStateHash = NoState;
    string? targetStateNameToDisableApplyMove;

    public Animator? Animator { get; private set; }
    public int BaseLayerIndex { get; set; }

    StateInfo CurrentAnimation => Animator?.State(BaseLayerIndex) ?? default;

    void InitAnimation()
    {
        Animator = ModelTransform.Owner.Get<Animator>();
        if (Animator?.Controller is not { } controller)
            return;
        BaseLayerIndex = Animator.FindLayer(BaseLayerName);
        // A table of its own: changed clips never touch what others play.
        OverrideController = new ControllerOverride(controller);
        Animator.Controller = OverrideController;
        DefaultIdleClip = OverrideController[ReplaceIdleClipName];
    }

    public void PlayAnimation(string state, float normalizedTime, bool applyMoveValue)
        => PlayAnimation(Animator.Hash(state), normalizedTime, applyMoveValue);

    /// <summary>Shows the state at once. Does nothing when there is no such state.</summary>
    /// <param name="applyMoveValue">Whether the character stands in the end where the animation has brought its body.</param>
    public void PlayAnimation(int stateHash, float normalizedTime, bool applyMoveValue)
    {
        if (Animator?.HasState(stateHash, BaseLayerIndex) != true)
            return;
        Animator.Play(stateHash, BaseLayerIndex, normalizedTime);
        Animator.Evaluate(0f);
        currentAnimationStateHash = stateHash;
        if (string.IsNullOrEmpty(targetStateNameToDisableApplyMove))
            isApplyMoveValue = applyMoveValue;
    }

    /// <summary>Takes over the moves of all states until this one is reached.</summary>
    public void SetApplyMoveToTargetStateName(string targetStateName)
        => (isApplyMoveValue, targetStateNameToDisableApplyMove) = (true, targetStateName);

    /// <summary>When a state that moved the body has ended, the character itself stands there.</summary>
    void UpdateAnimation()
    {
        if (!isApplyMoveValue)
            return;
        var state = CurrentAnimation;
        if (state.Hash == currentAnimationStateHash)
        {
            animationMoveValue = Vector3.Transform(Model.MoveJoint.LocalPosition, CachedTransform.LocalRotation);
            return;
        }
        CachedTransform.LocalPosition += animationMoveValue;
        animationMoveValue = Vector3.Zero;
        if (!string.IsNullOrEmpty(targetStateNameToDisableApplyMove) && !state.IsName(targetStateNameToDisableApplyMove))
            currentAnimationStateHash = state.Hash;
        else
            (isApplyMoveValue, currentAnimationStateHash, targetStateNameToDisableApplyMove) = (false, NoState, null);
    }

    /// <summary>Moves and turns the character to where its body is now.</summary>
    /// <param name="isStayHoldObjects">What it holds stays where it is.</param>
    public void ApplyAnimationMoveValue(bool isStayHoldObjects)
    {
        var held = isStayHoldObjects ? holdingObjectList.ConvertAll(o => (o.Transform, o.Transform.Position, o.Transform.Rotation)) : [];
        var turn = CachedTransform.LocalRotation;
        CachedTransform.LocalPosition += Vector3.Transform(Model.MoveJoint.LocalPosition, turn);
        CachedTransform.LocalRotation = turn * Model.MoveJoint.LocalRotation;
        foreach (var (place, position, rotation) in held)
            (place.Position, place.Rotation) = (position, rotation);
    }

    public void StopAnimation() => SetAnimationSpeed(0f);
    public void RestartAnimation() => SetAnimationSpeed(1f);

    void SetAnimationSpeed(float speed)
    {
        if (Animator is not null)
            Animator.Speed = speed;
    }

    /// <summary>The parameter is true for one frame.</summary>
    public void PlayAnimationByBoolParam(int paramHash)
    {
        Animator?.SetBool(paramHash, true);
        this.CallWaitForOneFrame(() => Animator.OrNull()?.SetBool(paramHash, false));
    }

    /// <summary>It has not played through once yet.</summary>
    public bool IsPlayAnimation() => CurrentAnimation.NormalizedTime < 1f;

    public bool IsPlayAnimation(string stateName) => CurrentAnimation.IsName(stateName);

    public bool IsPlayAnimation(int stateHash, bool checkNormalizedTime)
        => CurrentAnimation.Hash == stateHash && (!checkNormalizedTime || IsPlayAnimation());
}

/*
 * Steps that play a state of an animator, play it and wait for its end, or wait until the animator
 * has reached it by other means. PlayableStateAction turns the number and names of the param into
 * an animator, a state hash and a layer index, and its Play starts the state and returns its
 * length. A missing animator or state never blocks a step that plays: the length is then 0.
 */
using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable;

/// <summary>Something with one state of an animator.</summary>
public abstract class PlayableStateParam : PlayableAnimatorParam
{
    [Slot("StateName"), Desc("ステート名")] public string StateName = "";
    [Slot("LayerName"), Desc("レイヤー名(空は最初のレイヤー)"), Advanced] public string LayerName = "";

    public override string GetReadableString() => $"{AnimatorNo}: {StateName}";
}

/// <summary>Finds the animator and the layer anew each time it begins.</summary>
public abstract class PlayableStateAction<T> : PlayableAction<T> where T : PlayableStateParam
{
    ParameterBinding<int> m_AnimatorNo = "AnimatorNo";
    ParameterBinding<string> m_StateName = "StateName";
    ParameterBinding<string> m_LayerName = "LayerName";

    /// <summary>
    /// The state hash is filled in even when no animator is found, so callers have to look at the
    /// returned animator first.
    /// </summary>
    protected Animator? FindAnimator(out int state, out int layer)
    {
        var animator = Holder?.GetAnimator(m_AnimatorNo.Resolve(this));
        state = Animator.Hash(m_StateName.Resolve(this) ?? "");
        // An empty or null name, or a missing animator, gives layer 0.
        layer = m_LayerName.Resolve(this) is { Length: > 0 } name && animator is not null ? animator.FindLayer(name) : 0;
        return animator;
    }

    /// <summary>Its first pose shows at once.</summary>
    /// <returns>How long the state lasts.</returns>
    protected float Play()
    {
        if (FindAnimator(out var state, out var layer) is not { } animator || !animator.HasState(state, layer))
            return 0f;
        animator.Play(state, layer);
        // Evaluating by zero time applies the Play call without moving the state on, so the length
        // read next is that of the state just started.
        animator.Evaluate(0f);
        return animator.State(layer).Length;
    }
}

[UniversalAction(PathPrefix.Playable + "モーション/再生"), Desc("アニメーターのステートを再生します。")]
public sealed class PlayAnimation : PlayableStateParam
{
    public override IUniversalAction Derive() => new PlayAnimationImpl();
}

public sealed class PlayAnimationImpl : PlayableStateAction<PlayAnimation>, ISequenceAction
{
    /// <summary>
    /// A sequence fires the step through the same code as a normal update.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected override void OnUpdate()
    {
        Play();
        Terminate();
    }
}

[UniversalAction(PathPrefix.Playable + "モーション/再生して終わりを待つ"), Desc("アニメーターのステートを再生し、終わるまで待ちます。")]
public sealed class PlayAnimationWaitEnd : PlayableStateParam
{
    public override IUniversalAction Derive() => new PlayAnimationWaitEndImpl();
}

public sealed class PlayAnimationWaitEndImpl : PlayableStateAction<PlayAnimationWaitEnd>
{
    /// <summary>
    /// Null until the state has been played; after that, the clock time at which the wait is over.
    /// </summary>
    double? endAt;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Without this a second run would find the old end time and finish without playing.
        endAt = null;
    }

    protected override void OnUpdate()
    {
        // The first update plays and only later ones compare. Started at 10.0 with a length of
        // 1.5, it ends at the first update at or after 11.5. A length of 0 ends it on the next
        // update.
        if (endAt is null)
            endAt = Clock.Now + Play();
        else if (endAt <= Clock.Now)
            Terminate();
    }
}

[UniversalAction(PathPrefix.Playable + "モーション/ステートを待つ"), Desc("アニメーターが指定のステートになるまで待ちます。")]
public sealed class AnimationStateWait : PlayableStateParam
{
    public override IUniversalAction Derive() => new AnimationStateWaitImpl();
}

public sealed class AnimationStateWaitImpl : PlayableStateAction<AnimationStateWait>
{
    Animator? animator;
    int stateHash, layer;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Looked up once and used by all updates of this run.
        animator = FindAnimator(out stateHash, out layer);
    }

    protected override void OnUpdate()
    {
        // The test for a living animator comes first, as State can't be read without one. It also
        // ends the wait when the animator is missing or goes away midway.
        if (!animator.IsAlive() || animator.State(layer).Hash == stateHash)
            Terminate();
    }
}

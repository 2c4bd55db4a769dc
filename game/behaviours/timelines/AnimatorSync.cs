using Engine.Animation;

namespace Mewkin2;

/// <summary>Keeps other animators at the same point of their states as its own one.</summary>
public sealed class SynchroAnimator : Component
{
    public List<Animator> animators = [];

    readonly List<Animator> targets = [];
    Animator? owner;

    protected override void OnCreate()
    {
        owner = Get<Animator>();
        targets.AddRange(animators);
    }

    public void AddAnimator(Animator animator)
    {
        if (!targets.Contains(animator))
            targets.Add(animator);
    }

    public void RemoveAnimator(Animator animator) => targets.Remove(animator);

    protected override void OnLateUpdate()
    {
        if (!owner.IsAlive() || targets.Count == 0)
            return;
        targets.RemoveAll(static target => !target.IsAlive());
        var time = owner.State().NormalizedTime;
        foreach (var target in targets)
            target.Play(target.State().Hash, 0, time);
    }
}

/// <summary>How far an animator insists on its own animation while a sequence plays over it.</summary>
public static class ForceAnimatorExtention
{
    static readonly int ForceAnimatorRate = Animator.Hash("ForceAnimatorRate");

    public static void SetForceAnimatorRate(this Animator animator, float rate)
        => animator.SetFloat(ForceAnimatorRate, Math.Clamp(rate, 0f, 1f));

    /// <param name="parameters">The animator's own when none are given.</param>
    public static bool HasForceAnimatorRateParam(this Animator animator, IReadOnlyList<AnimatorParameter>? parameters = null)
    {
        parameters ??= animator.Parameters;
        for (var i = 0; i < parameters.Count; i++)
            if (Animator.Hash(parameters[i].Name) == ForceAnimatorRate)
                return true;
        return false;
    }

    /// <summary>0 for animators that know nothing of it.</summary>
    public static float GetForceAnimatorRate(this Animator animator) => animator.GetFloat(ForceAnimatorRate);
}

/// <summary>Calls back whenever its object comes to life again, but not for the first time.</summary>
public sealed class SequenceActiveCallback : Component
{
    public SavedEvent onCallback = new();

    bool enable;

    protected override void OnEnable()
    {
        if (!enable)
            return;
        onCallback.Invoke();
        enable = false;
    }

    protected override void OnDisable() => enable = true;
}

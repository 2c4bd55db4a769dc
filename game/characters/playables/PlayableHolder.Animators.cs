using Engine.Animation;

namespace Mewkin2;

// Its machines, by their numbers. A number that nothing has does nothing.
public abstract partial class PlayableHolder
{
    [Saved] List<Animator?> animators = [];
    [Saved] List<Animator?> autoStopAnimators = [];

    public int AnimatorCount => animators.Count;

    public Animator? GetAnimator(int index) => At(animators, index).OrNull();

    /// <returns>Its number.</returns>
    public int AddAnimator(Animator animator)
    {
        animators.Add(animator);
        return animators.IndexOf(animator);
    }

    public void RemoveAnimator(Animator animator) => animators.Remove(animator);

    public void ReplaceAnimator(int index, Animator? animator)
    {
        if (index >= 0 && index < animators.Count)
            animators[index] = animator;
    }

    public void SetAnimatorBool(int index, string name, bool value) => GetAnimator(index)?.SetBool(name, value);
    public void SetAnimatorInt(int index, string name, int value) => GetAnimator(index)?.SetInt(name, value);
    public void SetAnimatorFloat(int index, string name, float value) => GetAnimator(index)?.SetFloat(name, value);
    public void SetAnimatorTrigger(int index, string name) => GetAnimator(index)?.SetTrigger(name);
    public void SetAnimatorTrigger(int index, string name, float delay)
        => this.CallWaitForSeconds(delay, () => SetAnimatorTrigger(index, name));

    /// <summary>The new controller's first pose shows at once.</summary>
    public void ChangeController(int index, AnimationController controller)
    {
        if (GetAnimator(index) is not { } animator)
            return;
        animator.Controller = controller;
        animator.Evaluate(0f);
    }

    public void StopAnimator(int index) => ToRest(GetAnimator(index));
    public void RebindAnimator(int index) => GetAnimator(index)?.Rebind();

    public void AutoStopAnimators()
    {
        foreach (var animator in autoStopAnimators)
            ToRest(animator);
    }

    /// <summary>All of them.</summary>
    public void StopAnimators()
    {
        foreach (var animator in animators)
            ToRest(animator);
    }

    static void ToRest(Animator? animator)
    {
        if (animator.IsAlive())
            Utility.SetDefaultAnimatorParameters(animator);
    }
}

using Engine.Animation;

namespace Mewkin2;

/// <summary>A machine that runs up and slows down.</summary>
public sealed class PlayableAnimatorPauser : PlayableEase
{
    Animator? animator;

    protected override float Rate
    {
        get => animator?.Speed ?? 0f;
        set
        {
            if (animator.IsAlive())
                animator.Speed = value;
        }
    }

    protected override void OnCreate()
    {
        animator = Get<Animator>();
        Rate = 0f;
    }
}

/// <summary>Tells its machine whether there is something to do.</summary>
public sealed class PlayableAnimatorRunning : PlayableObjectBase
{
    static readonly int Running = Animator.Hash("Running");

    Animator? animator;

    protected override void OnCreate() => animator = Get<Animator>();
    public override void OnRun() => animator.OrNull()?.SetBool(Running, true);
    public override void OnStop() => animator.OrNull()?.SetBool(Running, false);
}

using Engine.Animation;

namespace Mewkin2;

/// <summary>Sleeps in its pen, and wanders about while it works.</summary>
public sealed partial class MoveAnimal : AnimalBase
{
    const string AnimatorParam_Move = "IsMove", AnimatorParam_Eat = "IsEat", AnimatorParam_Sleep = "IsSleep";

    public Animator animator = null!;

    /// <summary>How it joins the others.</summary>
    public AnimationClip? animalAddAnimClip;

    public float minWalkTime = 1f, maxWalkTime = 3f, walkSpeed = 0.15f, rotateSpeed = 20f, minRotateTime = 3f, maxRotateTime = 5f;

    /// <summary>Half the size of the ground that it shares with the others, around the middle of its farm.</summary>
    public Vector2 range = new(1.3f, 1.1f);

    /// <summary>It has just been brought here.</summary>
    [field: NotSaved] public bool IsNeedAppearAnimation { get; set; }

    protected override StateWork OnInitStateManager() => new StateWork_Move();
    protected override void OnRest() => Show(isMove: false, isEat: false, isSleep: true);

    public async Task IfNeedPlayAddAnimation(CancellationToken token)
    {
        if (!IsNeedAppearAnimation || animalAddAnimClip is null)
            return;
        IsNeedAppearAnimation = false;
        var player = Owner.Add<ClipPlayer>();
        player.Play(animalAddAnimClip);
        await Wait.Until(() => !player.IsPlaying, token);
        // Whoever went out of sight in the midst of it has landed, too.
        player.Play(animalAddAnimClip);
        player.Time = animalAddAnimClip.Length;
        player.Evaluate();
        player.Destroy();
    }

    void Show(bool isMove, bool isEat, bool isSleep)
    {
        animator.SetBool(AnimatorParam_Move, isMove);
        animator.SetBool(AnimatorParam_Eat, isEat);
        animator.SetBool(AnimatorParam_Sleep, isSleep);
    }
}

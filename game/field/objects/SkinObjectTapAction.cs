using Engine.Animation;

namespace Mewkin2;

/// <summary>What a piece of scenery does when it is tapped: it moves, sounds and sparkles.</summary>
public sealed class SkinObjectTapAction : Component
{
    public bool isPlayAnimation;
    public string animationStateName = "";
    public int animationLayer;
    public bool isPlaySE;
    public AudioData? audioData;
    public bool isPlayEffect;
    public SceneObject? effectObject;

    int animationStateHash;
    Animator? animator;
    ParticleEffect? effect;

    protected override void OnCreate()
    {
        animationStateHash = Animator.Hash(animationStateName);
        if (isPlayAnimation)
            animator = Owner.Find<Animator>(inactive: true);
        animator?.Evaluate(0f);
        StandStill();
        if (!isPlayEffect || !effectObject.IsAlive())
            return;
        effectObject.SetActive(true);
        effect = effectObject.GetOrAdd<ParticleEffect>();
    }

    protected override void OnUpdate()
    {
        if (!animator.IsAlive() || animator.State(animationLayer).NormalizedTime >= 1f)
            StandStill();
    }

    /// <summary>There are many trees, and hardly ever does one move.</summary>
    void StandStill()
    {
        animator.OrNull()?.Enabled = false;
        Enabled = false;
    }

    public void OnTap()
    {
        Shake();
        if (isPlaySE && SoundManager.IsValid)
            SoundManager.I.SE.Play(audioData);
    }

    /// <summary>Without the sound, which is meant for the player's own tap.</summary>
    [Vorneth.BT.ScriptCallable]
    public void Shake()
    {
        if (isPlayAnimation && animator.IsAlive())
        {
            animator.Play(animationStateHash, animationLayer);
            animator.Enabled = Enabled = true;
        }
        if (isPlayEffect)
            effect.OrNull()?.Play();
    }
}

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
        if (!isPlayEffect || !effectObject.IsAlive())
            return;
        effectObject.SetActive(true);
        effect = effectObject.GetOrAdd<ParticleEffect>();
    }

    public void OnTap()
    {
        if (isPlayAnimation)
            animator.OrNull()?.Play(animationStateHash, animationLayer);
        if (isPlaySE && SoundManager.IsValid)
            SoundManager.I.SE.Play(audioData);
        if (isPlayEffect)
            effect.OrNull()?.Play();
    }
}

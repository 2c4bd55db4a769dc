/*
 * Plays the coming and going of a button's icon through a sequence player that takes the AnimType
 * value as its index. PlayAnimation shows the icon root first, hides it after Out and then calls
 * back, without the caller waiting; PlayAnimationAsync can be awaited and leaves the icon root
 * alone.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The way to the decorations, whose icon comes and goes.</summary>
public sealed class UIDecoMenuButton : Component
{
    public enum AnimType
    {
        In = 0,
        Out = 1,
    }

    public Button button = null!;
    public SceneObject iconRoot = null!;

    /// <summary>Has a motion for each <see cref="AnimType"/>.</summary>
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public SceneObject IconRoot => iconRoot;
    public bool IsShow => iconRoot.ActiveSelf;

    public void SetEnableButton(bool enable) => button.Enabled = enable;

    public void PlayAnimation(AnimType type, Action? onEnd) => Play(type, onEnd).Forget();

    async Task Play(AnimType type, Action? onEnd)
    {
        iconRoot.SetActiveCheck(true);
        await sequencePlayer.PlayAsync((int)type);
        // The component may be gone once the motion ends; then neither the icon nor the callback
        // is touched.
        if (!this.IsAlive())
            return;
        if (type == AnimType.Out)
            iconRoot.SetActiveCheck(false);
        onEnd?.Invoke();
    }

    public async Task PlayAnimationAsync(AnimType type)
    {
        try
        {
            await sequencePlayer.PlayAsync((int)type);
        }
        finally
        {
            // Sits in finally so that the button is enabled again after Out even when the motion
            // throws.
            if (type == AnimType.Out && this.IsAlive())
                SetEnableButton(true);
        }
    }
}

using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A button of the main screen that things fly to.</summary>
public sealed class HudButton : Component
{
    public Button button = null!;

    /// <summary>How the button takes up what arrives.</summary>
    public SimpleTweenSequencePlayer catchTween = null!;

    public RectTransform Rect => Owner.RectTransform;

    public void PlayCatch() => catchTween.Play(0);

    /// <summary>Ends when it has taken everything up.</summary>
    public async Task WaitForCatch(CancellationToken token = default) => await Wait.Until(() => catchTween.PlayingSequnece is null, token);
}

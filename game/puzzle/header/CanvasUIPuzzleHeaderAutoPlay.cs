/*
 * Drives a banner whose root object is active only while auto play is shown. Show plays In and
 * then starts an endless loop in unscaled fixed time, so changes of game speed don't reach it.
 * Hide plays Out first and switches the object off in its ending.
 */
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>Says that the board plays by itself.</summary>
public sealed class CanvasUIPuzzleHeaderAutoPlay : CanvasUIBase
{
    enum Animation
    {
        In = 0,
        Out = 1,
        Loop = 2,
    }

    public SimpleTweenSequencePlayer _animationPlayer = null!;

    public bool IsShow { get; private set; }

    public void Show()
    {
        IsShow = true;
        Owner.SetActive(true);
        // The banner keeps its calm while everything else hurries.
        Play(
            Animation.In,
            () => _animationPlayer.CreateSequence((int)Animation.Loop)?.Loops(Tween.Endless).Pass(TweenPass.Fixed).Unscaled());
    }

    public void Hide()
    {
        IsShow = false;
        Play(Animation.Out, () =>
        {
            // The loop is endless, so it has to be stopped here; nothing else would end it.
            _animationPlayer.Stop();
            Owner.SetActive(false);
        });
    }

    void Play(Animation animation, Action onEnd)
        => _animationPlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)animation, onEnd = onEnd });
}

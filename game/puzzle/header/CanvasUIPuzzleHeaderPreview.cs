/*
 * Shares the showing and hiding of small header previews between its subclasses. isShow makes
 * repeated calls do nothing, and Hide keeps the object active until Out has ended.
 */
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>Pops up as long as a group is chosen.</summary>
public abstract class CanvasUIPuzzleHeaderPreview : CanvasUIBase
{
    enum Animation
    {
        In = 0,
        Out = 1,
    }

    protected static readonly string FormatScore = "<size=26>＋</size>{0}";

    public SimpleTweenSequencePlayer _animationPlayer = null!;

    bool isShow;

    protected void Show()
    {
        if (isShow)
            return;
        isShow = true;
        // Stopping a running Out comes before the activation, so whatever its ending does to the
        // object is overruled by the next line.
        _animationPlayer.Stop();
        Owner.SetActive(true);
        _animationPlayer.Play((int)Animation.In);
    }

    public void Hide()
    {
        if (!isShow)
            return;
        isShow = false;
        _animationPlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)Animation.Out,
            onEnd = () => Owner.SetActive(false),
        });
    }
}

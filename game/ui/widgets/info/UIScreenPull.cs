using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// What appears at the display's edge when the view is pulled against the edge of an area: an icon for what lies behind, and how
/// far the pull has come. Parts stand in the order of <see cref="EdgeLineSegment.Anchor"/>.
/// </summary>
public sealed class UIScreenPull : Component
{
    const int Pull = 0, Appear = 1, Disappear = 2;

    public Image[] icons = [];
    public FrameSpriteChanger[] gauges = [];
    public SimpleTweenSequencePlayer[] tweenSequencePlayers = [];

    Action? onClickIcon;
    EdgeLineSegment.Anchor showingAnchor = EdgeLineSegment.Anchor.None;

    /// <summary>The island that can be seen at the edge.</summary>
    public RectTransform? Offered => showingAnchor == EdgeLineSegment.Anchor.None ? null : icons[(int)showingAnchor].Owner.RectTransform;

    public void SetIcon(EdgeLineSegment.Anchor anchor, Sprite? sprite, Action? onClick)
    {
        if (!ActiveAndEnabled || anchor == showingAnchor && sprite is not null && icons[(int)anchor].Sprite == sprite)
            return;
        HideIcon();
        onClickIcon = onClick;
        if (sprite is null)
            return;
        var icon = icons[(int)anchor];
        (icon.Sprite, icon.Enabled) = (sprite, true);
        tweenSequencePlayers[(int)anchor].Play(Appear);
        showingAnchor = anchor;
    }

    public void HideIcon()
    {
        if (showingAnchor == EdgeLineSegment.Anchor.None)
            return;
        var leaving = (int)showingAnchor;
        showingAnchor = EdgeLineSegment.Anchor.None;
        tweenSequencePlayers[leaving].Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = Disappear,
            // It may have come back meanwhile.
            onEnd = () => icons[leaving].Enabled = (int)showingAnchor == leaving,
        });
    }

    public void HideGauge()
    {
        foreach (var gauge in gauges)
            gauge.SetActive(false);
    }

    /// <param name="anchor">The edge.</param>
    /// <param name="value">From 0 to 1.</param>
    public void SetAnchorSize(EdgeLineSegment.Anchor anchor, float value)
    {
        gauges[(int)anchor].SetActive(true);
        gauges[(int)anchor].SetValue(value);
    }

    /// <summary>Ends with the animation.</summary>
    public Task PlayAnimation(EdgeLineSegment.Anchor anchor, CancellationToken cancellationToken = default)
        => tweenSequencePlayers[(int)anchor].PlayAsync(
            new TweenAnimationPlayParameter { targetDataIndex = Pull }, token: cancellationToken);

    public void ResetAnimation(EdgeLineSegment.Anchor anchor)
    {
        tweenSequencePlayers[(int)anchor].Reset(Pull);
        gauges[(int)anchor].SetActive(false);
    }

    public void OnClick() => onClickIcon?.Invoke();
}

using Engine.UI;

namespace Mewkin2;

/// <summary>What the buttons have in common with which a trip begins.</summary>
static class TripButtons
{
    const float Scale = 1.1f, BeatTime = 0.2f, Pause = 1f;

    /// <summary>Two beats and a rest, until it is killed.</summary>
    public static Tween Beckon(Button button)
    {
        var beats = new TweenSequence();
        foreach (var scale in (ReadOnlySpan<float>)[Scale, 1f, Scale, 1f])
            beats.Append(button.Transform.ScaleTo(scale, BeatTime).Ease(Engine.Ease.InOutQuad));
        return beats.Interval(Pause).Loops(Tween.Endless).EndWith(button);
    }
}

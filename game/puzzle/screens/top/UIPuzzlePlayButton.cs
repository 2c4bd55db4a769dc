/*
 * Makes the play button pulse from its creation on, with a pause for times when something else has
 * the player's attention.
 */
namespace Mewkin2;

/// <summary>Beats now and then, so that nobody overlooks it.</summary>
public sealed class UIPuzzlePlayButton : Component
{
    const float Beat = 0.2f, Rest = 1f;

    TweenSequence sequence = null!;

    protected override void OnCreate()
    {
        // Two swellings of 0.4 seconds each and one second of rest make a round of 1.8 seconds.
        sequence = new TweenSequence().EndWith(this);
        foreach (var size in (float[])[1.1f, 1f, 1.1f, 1f])
            sequence.Append(Transform.ScaleTo(size, Beat).Ease(Ease.InOutQuad));
        sequence.Interval(Rest).Loops(Tween.Endless);
    }

    public void Pause() => sequence.IsPaused = true;

    public void Restart()
    {
        sequence.IsPaused = false;
        sequence.Restart();
    }
}

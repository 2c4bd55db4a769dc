using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

// A recipe has become faster.
public sealed partial class UICreateDetail
{
    /// <summary>Marks the time, which swells while it counts down.</summary>
    public const string TweenTag_TimeText = "time-text";

    const string Format_LevelUpValue = "-{0}%";

    /// <summary>How much less time it takes.</summary>
    public Label levelupDirectorValueText = null!;

    public SimpleTweenSequencePlayer sequencePlayer = null!;

    /// <param name="recipe">The one on show.</param>
    /// <param name="prevValue">The percents of time saved so far.</param>
    /// <param name="nowValue">And from now on.</param>
    /// <param name="afterDelay">Seconds in which it can be read after that.</param>
    /// <param name="pace">How many times as fast as usual it is shown.</param>
    public async Task PlayLevelupDirector(Recipe recipe, int prevValue, int nowValue, float afterDelay, float pace)
    {
        var (from, to) = (recipe.GetCreationTime(prevValue), recipe.GetCreationTime(nowValue));
        var plate = levelupDirectorValueText.Transform.Parent!.Owner;
        levelupDirectorValueText.Text = string.Format(Format_LevelUpValue, nowValue);
        timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon(from);
        plate.SetActive(true);
        try
        {
            UIEffects.Play(LevelUpMode.ID_Effect_Leveup, timeText.Transform, timeText.Transform.Position);
            var swelling = sequencePlayer.PlayAsync(
                new TweenAnimationPlayParameter { onPlay = sequence => sequence.Speed = pace }, token: DestroyToken);
            await CountUp(from, to, pace);
            await Wait.Seconds(afterDelay / pace, DestroyToken);
            await swelling;
        }
        finally
        {
            if (this.IsAlive())
                plate.SetActive(false);
        }
    }

    async Task CountUp(int from, int to, float pace)
    {
        var (start, end) = FindLargest();
        await Wait.Seconds(start / pace, DestroyToken);
        await Tweens.FromTo(
            0f, 1f, (end - start) / pace,
            share => timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon((int)float.Lerp(from, to, Math.Clamp(share, 0f, 1f))))
            .Ease(Ease.Linear).EndWith(this);
    }

    /// <summary>From when to when the time is at its largest: so long it counts.</summary>
    (float Start, float End) FindLargest()
    {
        CurveKey[] keys = [.. sequencePlayer.list[0]!.Tweens.OfType<TweenDataScale>().First(
            static tween => tween.TargetTag == TweenTag_TimeText).Curve.Keys];
        var largest = Array.FindAll(keys, key => key.Value == keys.Max(static other => other.Value));
        return (largest[0].Time, largest[^1].Time);
    }
}

using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// A recipe has become faster.
public sealed partial class UICreateDetail
{
    /// <summary>Seconds in which the time counts down.</summary>
    const float CountTime = 0.6f;

    /// <summary>How much less time it takes.</summary>
    public Label reductionText = null!;

    /// <param name="recipe">The one on show.</param>
    /// <param name="before">The percents of time saved so far.</param>
    /// <param name="now">And from now on.</param>
    /// <param name="readTime">Seconds in which it can be read after that.</param>
    /// <param name="pace">How many times as fast as usual it is shown.</param>
    public async Task PlayLevelupDirector(Recipe recipe, int before, int now, float readTime, float pace)
    {
        var (from, to) = (recipe.GetCreationTime(before), recipe.GetCreationTime(now));
        var plate = reductionText.Transform.Parent!.Owner;
        (reductionText.Text, timeText.Text) = ($"-{now}%", Utility.GetTimeTextWithSecondMarkOffColon(from));
        plate.SetActive(true);
        try
        {
            plate.Transform.LocalScale = new Vector3(0.5f);
            UIEffects.Play(LevelUpMode.ID_Effect_Leveup, timeText.Transform, timeText.Transform.Position);
            await Task.WhenAll(Wait.Seconds((CountTime + readTime) / pace, DestroyToken).AsTask(), Pop(plate.Transform, pace), Count(from, to, pace));
        }
        finally
        {
            if (this.IsAlive())
                plate.SetActive(false);
        }
    }

    static async Task Pop(Transform plate, float pace) => await plate.ScaleTo(1f, 0.25f / pace).Ease(Ease.OutBack);

    async Task Count(int from, int to, float pace) => await Tweens
        .FromTo(0f, 1f, CountTime / pace, share => timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon((int)float.Lerp(from, to, Math.Clamp(share, 0f, 1f))))
        .Ease(Ease.Linear).EndWith(this);
}

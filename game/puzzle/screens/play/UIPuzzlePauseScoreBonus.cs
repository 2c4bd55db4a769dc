using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>How far the score is on its way through the steps that bring something.</summary>
public sealed class UIPuzzlePauseScoreBonus : Component
{
    public SlicedImageFillHorizon scoreSlider = null!;

    // Each by step
    public SceneObject[] bonusOnObj = [];
    public SceneObject[] bonusOffObj = [];
    public Label[] bonusOnText = [];
    public Label[] bonusOffText = [];
    public Label[] scoreText = [];

    public void SetUp(PuzzleScoreInfo[] thresholds)
    {
        foreach (var (i, step) in thresholds.Take(scoreText.Length).Index())
        {
            bonusOnText[i].Text = bonusOffText[i].Text = $"+{step.AdditionalReward.FirstOrDefault()?.Amount ?? 0}";
            scoreText[i].Text = step.Score.ToString();
        }
        UpdateScoreBar(thresholds);
    }

    public void UpdateScoreBar(PuzzleScoreInfo[] thresholds)
    {
        var score = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        for (var i = 0; i < bonusOnObj.Length; i++)
        {
            var isReached = score > 0 && i < thresholds.Length && score >= thresholds[i].Score;
            bonusOnObj[i].SetActive(isReached);
            bonusOffObj[i].SetActive(!isReached);
        }
        scoreSlider.Owner.SetActive(score > 0 && thresholds.Length > 0);
        if (score > 0 && thresholds is [.., var last])
            scoreSlider.FillAmount = (float)score / last.Score;
    }
}

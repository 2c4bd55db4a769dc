/*
 * Fills the rows under scoreCellRoot from the score steps, then sets the current score and the
 * line beside them. The rows already exist in the scene; Setup switches off those it has no step
 * for.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>The steps of the score, highest first.</summary>
public sealed class UIPuzzleRecipeListCellScore : Component
{
    public sealed class Param
    {
        public PuzzleScoreInfo[] ScoreInfos = [];
    }

    const float VerticalLineOffset = -50f;

    /// <summary>Holds a row for each step.</summary>
    public SceneObject scoreCellRoot = null!;

    public Label currentScore = null!;
    public Image verticalLine = null!;

    public void Setup(Param param)
    {
        foreach (var (index, row) in scoreCellRoot.Transform.Children.Index())
        {
            row.Owner.SetActive(index < param.ScoreInfos.Length);
            // Counts from the end, so ScoreInfos has to rise: of 3 steps, row 0 gets index 2 and
            // row 2 gets index 0.
            if (index < param.ScoreInfos.Length)
                Fill(row, param.ScoreInfos[^(index + 1)]);
        }
        currentScore.Text = PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score).ToString();
        FitLine().Forget();
    }

    static void Fill(Transform row, PuzzleScoreInfo info)
    {
        if (row.Children.Select(static child => child.Owner.Get<Label>()).OfType<Label>().FirstOrDefault() is { } score)
            score.Text = info.Score.ToString();
        // Without a reward cell or a reward the row gets its score alone; of several rewards the
        // first is shown.
        if (row.Owner.Find<UIPuzzleRecipeListCellReward>(inactive: true) is not { } cell || info.AdditionalReward is not [var reward, ..])
            return;
        cell.IsUseComma = reward.Type == ItemCategory.Coin;
        new LatestIcon().Load(reward, sprite => cell.Setup(sprite, reward.Amount));
    }

    async Task FitLine()
    {
        // The height is read a frame later, after the rows were switched.
        await Wait.NextFrame(DestroyToken);
        verticalLine.Rect.SetSize(1, Owner.RectTransform.Size.Y + VerticalLineOffset);
    }
}

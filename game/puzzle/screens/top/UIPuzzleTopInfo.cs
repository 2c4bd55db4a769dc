/*
 * Writes the player's records into the labels and swaps between the ordinary and the challenge
 * view. Setup fills score and combo, while SetRecord follows the selected ticket; both read the
 * current server data through Best.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The player's best results.</summary>
public sealed class UIPuzzleTopInfo : Component
{
    const string BlankString = "---", FormatCombo = "{0}<size=28>つなぎ</size>", Text_Problem_Combo_Label = "詰めつなぎ\nクリア回数";

    public Label textHightScore = null!;
    public Label textCombo = null!;
    public Image comboIcon = null!;
    public SceneObject normalRoot = null!;
    public SceneObject challengeRoot = null!;
    public Label problemLabel = null!;
    public Label problemCount = null!;

    readonly LatestIcon icon = new();

    /// <summary>
    /// Falls back to an empty record, so a player without data needs no null checks here.
    /// </summary>
    static UserPuzzle Best => ServerDataManager.I.UserPuzzle ?? new UserPuzzle();

    public void Setup(PuzzleTopResponse response)
    {
        var best = Best;
        // Values below 1 count as "no result yet" and show dashes.
        textHightScore.Text = best.HighScore < 1 ? BlankString : best.HighScore.ToString();
        textCombo.Text = best.MaxCombo < 1 ? BlankString : string.Format(FormatCombo, best.MaxCombo);
        comboIcon.Enabled = false;
        // The icon stays off without a combo, since there is no piece to look up then.
        if (best.MaxCombo > 0)
            icon.Load(ServerDataManager.I.PuzzlePiece.Get(best.MaxComboPuzzlePieceId), comboIcon.ShowLoaded);
    }

    /// <summary>What counts for the chosen ticket. Each kind of problem has a count of its own.</summary>
    public void SetRecord(UserPuzzlePass? pass)
    {
        // A null pass counts as ordinary. The problem labels are filled even so, but their root is
        // hidden.
        var isProblem = pass?.PuzzlePass is { IsProblem: true };
        normalRoot.SetActive(!isProblem);
        challengeRoot.SetActive(isProblem);
        (problemLabel.Text, problemCount.Text) = pass?.PuzzlePass?.PuzzlePassType == PuzzlePassType.ErasingAllProblem
            ? ($"{Text(TextIdPuzzleUI.Top_AllChallenge_Title)}\nクリア回数", $"{Best.ClearErasingAllProblemCount}")
            : (Text_Problem_Combo_Label, $"{Best.ClearComboProblemCount}");
    }
}

using Engine.UI;
using Mewkin2.Net;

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

    public void Setup(PuzzleTopResponse response)
    {
        var best = ServerDataManager.I.UserPuzzle ?? new UserPuzzle();
        SetRecord(null);
        textHightScore.Text = best.HighScore < 1 ? BlankString : best.HighScore.ToString();
        textCombo.Text = best.MaxCombo < 1 ? BlankString : string.Format(FormatCombo, best.MaxCombo);
        comboIcon.Enabled = false;
        if (best.MaxCombo > 0)
            icon.Load(ServerDataManager.I.PuzzlePiece.Get(best.MaxComboPuzzlePieceId), comboIcon.ShowLoaded);
        (problemLabel.Text, problemCount.Text) = (Text_Problem_Combo_Label, best.ClearComboProblemCount.ToString());
    }

    public void SetRecord(UserPuzzlePass? pass)
    {
        var isProblem = pass?.PuzzlePass is { IsProblem: true };
        normalRoot.SetActive(!isProblem);
        challengeRoot.SetActive(isProblem);
    }
}

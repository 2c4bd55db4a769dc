using Multilingual;

namespace Mewkin2;

/// <summary>Opens when a problem was not solved.</summary>
public sealed class UIPuzzleRetryDialog : UIPuzzleRetryDialogBase
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_PuzzleRetry";

    protected override string Title => Text(TextIdPuzzleUI.Dialog_Retry_Title);
    protected override string Body => Text(TextIdPuzzleUI.Dialog_Retry_Body);
}

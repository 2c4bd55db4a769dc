using Mewkin2.Net;

namespace Mewkin2;

// The screens of the puzzle, as those who lead there see them.

/// <summary>Where the player chooses a ticket and begins.</summary>
public partial class UIPuzzleTop
{
    public const string AssetPath = "UI/Puzzle/Top/PuzzleTop";

    public class Param : AppUIStackerDefaultParam
    {
        public PuzzlePass? SelectPuzzlePass;

        /// <summary>Null when the screen is to load it itself.</summary>
        public PuzzleBg? PuzzleBgData;
    }
}

/// <summary>Offers to go on with a game that was left in the middle.</summary>
public partial class UIPuzzleResumeDialog
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_Puzzle_Resume";

    /// <summary>Called when the player goes on with it.</summary>
    public Action? onClickOKAction { get; set; }

    public class Param : AppUIStackerDefaultParam
    {
        public PuzzlePass? PuzzlePass;
        public Action<PuzzlePass?>? OnResume;
    }
}

/// <summary>What is kept of a game that was left in the middle, one for each area.</summary>
public partial class PuzzleSaveData
{
    public static string Key => $"PuzzleSaveData_Key_{ServerDataManager.I.User?.CurrentAreaId}";

    public UserPuzzlePass? SelectedPass;
}

/// <summary>What lies behind the puzzle.</summary>
public partial class PuzzleBg : DataAsset
{
    public const string AssetPath = "ui/puzzle/ui_puzzle_bgdata";
}

/*
 * Shows the highest chain step that the board's piece count allows, and on a tap unfolds it with
 * those under it. Setup picks the step and resets the buttons, and must run before OnClickOpen,
 * which reads topChainIndex and param. The first opening builds the rows in InitSubMenu; later
 * ones reuse them. Opening and closing both end in PlaySubMenuAnimation, where a newer run cancels
 * the older.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The best that a piece can bring, and on demand all the steps below.</summary>
public sealed class UIPuzzleRecipeListCellChain : Component
{
    public sealed class Param
    {
        public PuzzlePieceRewardInfo RewardInfo = null!;

        /// <summary>On the board as it was dealt.</summary>
        public int PieceCount;
    }

    enum SubMenuAnimType { Show = 0, Hide = 1 }

    const int InRow = 3;
    const float HorizontalLineOffset = 160f;

    public UIPuzzleRecipeListCellChainItem topCell = null!;
    public SceneObject subMenuRoot = null!;

    /// <summary>Holds the steps.</summary>
    public RectTransform subMenuItems = null!;

    public UIPuzzleRecipeListCellChainItem subMenuItem = null!;
    public SceneObject openBtnObj = null!;
    public SceneObject closeBtnObj = null!;
    public RectTransform subMenuVerticalLineRoot = null!;
    public RectTransform subMenuHorizontalLineRoot = null!;
    public SceneObject subMenuHorizontalLine = null!;
    public UITransitionTweenAnimation subMenuTransition = null!;

    Param param = null!;
    int topChainIndex = -1;
    bool isInitSubMenu;
    CancellationTokenSource? subMenuCts;

    static PuzzlePiece? PieceOf(PuzzlePieceRewardInfo info) => ServerDataManager.I.PuzzlePiece.Get(info.PuzzlePieceId);

    public void Setup(Param param)
    {
        this.param = param;
        // Takes the last step within reach, so the steps have to be sorted by rising PieceCount.
        // With steps at 3, 5 and 8 and 6 pieces the index is 1; with 2 pieces it is -1 and the top
        // cell isn't filled.
        topChainIndex = Array.FindLastIndex(param.RewardInfo.PuzzlePieceRewards, step => step.PieceCount <= param.PieceCount);
        subMenuRoot.SetActive(false);
        closeBtnObj.SetActive(false);
        // At index 0 the top cell already shows the only step in reach.
        openBtnObj.SetActive(topChainIndex > 0);
        if (topChainIndex >= 0)
            topCell.Setup(param.RewardInfo.PuzzlePieceRewards[topChainIndex], PieceOf(param.RewardInfo));
    }

    public void OnClickOpen()
    {
        subMenuRoot.SetActive(true);
        openBtnObj.SetActive(false);
        closeBtnObj.SetActive(true);
        if (!isInitSubMenu)
            InitSubMenu();
        PlaySubMenuAnimation(SubMenuAnimType.Show).Forget();
    }

    void InitSubMenu()
    {
        // The copies stay, and the vertical lines below grow by addition, so a second run would
        // double the steps and lengthen the lines again.
        isInitSubMenu = true;
        for (var i = topChainIndex; i >= 0; i--)
        {
            var item = subMenuItem.Owner.Copy(subMenuItems);
            item.SetActive(true);
            item.Get<UIPuzzleRecipeListCellChainItem>()!.Setup(param.RewardInfo.PuzzlePieceRewards[i], PieceOf(param.RewardInfo));
        }
        // Lines between rows of three: index 7 means 8 steps, 7 / 3 = 2 lines, 3 rows and a height
        // of 3 × 160 = 480.
        var lines = Math.Max(1, topChainIndex) / InRow;
        foreach (var line in subMenuVerticalLineRoot.Children.OfType<RectTransform>())
            line.SizeDelta += new Vector2(0, (lines + 1) * HorizontalLineOffset);
        for (var i = 1; i <= lines; i++)
        {
            var line = subMenuHorizontalLine.Copy(subMenuHorizontalLineRoot);
            line.SetActive(true);
            line.Transform.LocalPosition = line.Transform.LocalPosition with { Y = -HorizontalLineOffset * i };
        }
        subMenuRoot.RectTransform.SizeDelta = subMenuRoot.RectTransform.SizeDelta with { Y = (lines + 1) * HorizontalLineOffset };
    }

    public void OnClickClose()
    {
        openBtnObj.SetActive(true);
        closeBtnObj.SetActive(false);
        PlaySubMenuAnimation(SubMenuAnimType.Hide).Forget();
    }

    /// <summary>The list below makes room while it unfolds.</summary>
    async Task PlaySubMenuAnimation(SubMenuAnimType type)
    {
        // Ends a run still going, whose last step would otherwise switch the root to its own
        // state.
        subMenuCts?.Cancel();
        var mine = subMenuCts = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        var isOver = false;
        if (type == SubMenuAnimType.Show)
        {
            await Wait.NextFrame(mine.Token);
            subMenuTransition.Show(() => isOver = true);
        }
        else
            subMenuTransition.Hide(() => isOver = true);
        while (!isOver)
        {
            Layout.RebuildNow(Owner.RectTransform);
            await Wait.NextFrame(mine.Token);
        }
        // Hiding switches the root off only here, so it stays active until the tween is over.
        subMenuRoot.SetActive(type == SubMenuAnimType.Show);
        Layout.RebuildNow(Owner.RectTransform);
    }
}

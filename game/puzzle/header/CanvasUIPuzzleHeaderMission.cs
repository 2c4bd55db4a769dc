/*
 * Shows in the header what the selected group would earn, or a hint while nothing is selected.
 * Init stores the reward steps by piece id and goes to the idle state. ChangeState then picks a
 * state from count and piece, shows that state's layout alone, and fills in icon, text and reward.
 * The number of pieces also decides the reward tier, and the tier decides which of three
 * backgrounds is visible.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>What the chosen group would bring, on a ground that grows richer with it.</summary>
public sealed class CanvasUIPuzzleHeaderMission : CanvasUIBase
{
    /// <summary>
    /// The numbers pick the sequence in sequencePlayer.
    /// </summary>
    public enum AnimationType
    {
        AllComplete = 0,
        UseTicket = 1,
        ChangeOut = 2,
        ChangeIn = 3,
        ChanceOut = 4,
        ChanceIn = 5,
        SelectCombination = 6,
    }

    public enum Type
    {
        Combination = 0,
        ConnectMax = 1,
    }

    public enum State
    {
        Idle = 0,
        Selected = 1,
        SelectedEmpty = 2,
    }

    /// <summary>The layout of one state.</summary>
    [Serializable]
    public sealed class StateData
    {
        public State State;
        public SceneObject Root = null!;
        public Label ComboText = null!;
        public Image? ItemImage;
        public Label ItemCountText = null!;
        public CanvasUIPuzzleCellPiece? PuzzleCellPiece;
    }

    /// <summary>
    /// The same -1 that FindLastIndex gives when no step is reached, so both lead to the plain
    /// background.
    /// </summary>
    const int NoTier = -1;

    /// <summary>By <see cref="AnimationType"/>.</summary>
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public Image missionBg = null!;
    public Image missionColoableBg = null!;
    public SceneObject missionGoldBg = null!;
    public StateData[] headerStateRoots = [];

    readonly LatestIcon icon = new();
    /// <summary>
    /// Reward steps by PuzzlePieceId; empty until Init.
    /// </summary>
    Dictionary<int, PuzzlePieceRewardInfo> rewardInfoDict = [];
    /// <summary>
    /// The first piece of the board, which stands in for the reward lookup when no piece is passed.
    /// </summary>
    PuzzlePiece? basePiece;

    protected override void OnCreate() => HideAllStateRoot();

    public void Init(PuzzlePieceInfo[] boardPieceInfos, PuzzlePieceRewardInfo[] rewardInfos)
    {
        // Has to come before ChangeState, which looks up the steps here. Two entries with the same
        // piece id would throw.
        rewardInfoDict = rewardInfos.ToDictionary(static info => info.PuzzlePieceId);
        basePiece = boardPieceInfos.FirstOrDefault()?.PuzzlePiece;
        ChangeState(0, basePiece);
    }

    /// <summary>
    /// A count of 0 is Idle even when a piece is given, as in Init. A piece of type Other is
    /// SelectedEmpty, which shows the count but no reward.
    /// </summary>
    public static State CheckState(int count, PuzzlePiece? piece)
        => count == 0 || piece is null ? State.Idle : piece.PuzzlePieceType == PuzzlePieceType.Other ? State.SelectedEmpty : State.Selected;

    public StateData? GetStateData(State state) => Array.Find(headerStateRoots, data => data.State == state);

    public void HideAllStateRoot()
    {
        foreach (var data in headerStateRoots)
            data.Root.SetActive(false);
    }

    public void ChangeState(int count, PuzzlePiece? piece)
    {
        var state = CheckState(count, piece);
        // Without a layout for the state, the display stays exactly as it was.
        if (GetStateData(state) is not { } layout)
            return;
        HideAllStateRoot();
        layout.Root.SetActive(true);
        if (piece is not null && layout.ItemImage is { } image)
            icon.Load(ServerDataManager.I.Item.Get(piece.RewardId), image.ShowLoaded);
        if (piece is not null)
            layout.PuzzleCellPiece?.Setup(piece);
        // Clears the tier of the former selection; only ShowTier sets a new one, so each path that
        // returns early keeps the plain background.
        ChangeChainBg(NoTier);
        layout.ComboText.Text = Text(
            count < 2 ? TextIdPuzzleUI.InGame_Header_Selected_Single : TextIdPuzzleUI.InGame_Header_Selected, count);
        // Without known steps the combo text set above stays.
        if ((piece ?? basePiece) is not { } shown || !rewardInfoDict.TryGetValue(shown.PuzzlePieceId, out var steps))
            return;
        // Idle replaces the combo text with the piece count of the first reward step, the smallest
        // group that earns something when steps ascend.
        if (state == State.Idle)
            layout.ComboText.Text = Text(TextIdPuzzleUI.InGame_Header_Idle, steps.PuzzlePieceRewards.FirstOrDefault()?.PieceCount ?? 0);
        else if (state == State.Selected)
            ShowTier(layout, steps, count);
    }

    void ShowTier(StateData layout, PuzzlePieceRewardInfo steps, int count)
    {
        // Finds the last step that the count reaches, so the steps must ascend. With steps at 3, 5
        // and 8, a count of 6 gives tier 1 and a count of 2 gives -1.
        var tier = Array.FindLastIndex(steps.PuzzlePieceRewards, step => step.PieceCount <= count);
        ChangeChainBg(tier);
        if (tier >= 0)
            PlayAnimation(AnimationType.SelectCombination, null, DestroyToken).Forget();
        layout.ItemCountText.Text = Text(TextIdPuzzleUI.InGame_Header_RewardCount_Selected, steps.GetReward(count)?.Amount ?? 0);
    }

    public void ChangeChainBg(int tier)
    {
        // Exactly one background is on: plain below tier 0, gold where the UIManager says so,
        // otherwise the one that takes the tier's colour. The tier is checked first, so a negative
        // one is never looked up.
        var isGold = tier >= 0 && UIManager.I.IsRewardUIColoGold(tier);
        missionBg.Enabled = tier < 0;
        missionColoableBg.Owner.SetActive(tier >= 0 && !isGold);
        missionGoldBg.SetActive(isGold);
        if (tier >= 0 && !isGold)
            missionColoableBg.Color = UIManager.I.GetRewardUIColor(tier);
    }

    public async Task PlayAnimation(AnimationType type, Action? onComplete, CancellationToken token)
    {
        await sequencePlayer.PlayAsync((int)type, token: token);
        // Runs only when PlayAsync has returned without throwing.
        onComplete?.Invoke();
    }

    public void Show()
    {
        foreach (var group in Owner.FindAll<CanvasGroup>(inactive: true))
            group.Alpha = 1f;
    }

    // The server's missions have taken the place of those that this once counted.
    public void OnDeletePuzzle(int pieceId, int count, bool isImmediate) { }
    public void SetConnectMax(IReadOnlyDictionary<int, int>? counts) { }
    public void SetType(Type type) { }
    public void DeleteConnectMax(int pieceId, int count) { }
    public void Reload() { }
    public void Clear() { }
}

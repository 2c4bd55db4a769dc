/*
 * Shows one ticket of the scrolling list and passes taps on to whoever built the list. Its Data
 * holds the pass, the selection flag and the callback, and also answers the questions of sorting
 * and filtering, so the list can be ordered without any cell on screen. UpdateData binds a Data to
 * the cell, and OnPush reports the cell back through that Data's callback.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A ticket in the list, with how many there are of it.</summary>
public sealed class UIPuzzleTopCell : ScrollViewItemBase<UIPuzzleTopCell.Data>
{
    public sealed class Data(
        UserPuzzlePass pass, int index, Action<UIPuzzleTopCell, bool>? onSelected) : ISortableData, ISortablePuzzlePassData
    {
        public readonly UserPuzzlePass Pass = pass;
        public readonly Action<UIPuzzleTopCell, bool>? OnSelected = onSelected;
        public int Index = index;
        public bool IsSelected;

        /// <summary>
        /// Sorting and filtering go through here, so the pass must have its PuzzlePass.
        /// </summary>
        PuzzlePass Ticket => Pass.PuzzlePass!;

        /// <summary>
        /// Coins and tokens get the two ends of the number range, so ids of other rewards fall
        /// between them; a ticket without a main piece counts as 0.
        /// </summary>
        public int SortId => Ticket.GetMainPuzzlePiece() switch
        {
            { RewardType: ItemCategory.Coin } => -1,
            { RewardType: ItemCategory.Token } => int.MaxValue,
            var piece => piece?.RewardId ?? 0,
        };
        public string SortName => Ticket.Name;
        public DateTime SortDate => Pass.LastObtainedAt;
        /// <summary>
        /// Problems get the negated type, which keeps them apart from the rarities of ordinary
        /// tickets.
        /// </summary>
        public int SortRarity => Ticket.IsProblem ? -(int)Ticket.PuzzlePassType : (int)Ticket.Rarity;
        public int SortParamTotal => Ticket.IsProblem ? 1 : 0;
        public int SortNum
            => Ticket.PuzzlePassType switch { PuzzlePassType.ComboProblem => 2, PuzzlePassType.ErasingAllProblem => 1, _ => 0 };
        public int SortParam(int id) => 0;
        public PuzzlePass FilterPuzzlePassInfo => Ticket;
    }

    public UIItemAmount itemAmount = null!;
    public UIPuzzleTicket ticket = null!;
    public SceneObject selectedFrame = null!;

    public Data? CurrentData { get; private set; }

    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        if (data is null)
            return false;
        itemAmount.UpdateData(data.Pass.Amount, 0, 0f);
        // The ticket is drawn again only when it is a different one, which spares the work when
        // just the amount or the frame changes.
        if (ticket.CurrentTicket != data.Pass.PuzzlePass)
            ticket.Setup(data.Pass.PuzzlePass);
        selectedFrame.SetActive(data.IsSelected);
        return false;
    }

    public void OnPush() => CurrentData?.OnSelected?.Invoke(this, false);
}

using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>What the parts of a game tell each other.</summary>
public abstract class Event;

public sealed class FinishEvent(bool isAllDelete) : Event
{
    /// <summary>No piece is left.</summary>
    public readonly bool IsAllDelete = isAllDelete;
}

public sealed class ResetEvent : Event;

public sealed class NextStageEvent : Event;

public sealed class OpenResultEvent : Event;

/// <summary>The pieces lie on the board.</summary>
public sealed class GenerateFinishEvent : Event;

/// <summary>A group is gone, with what it brings.</summary>
public sealed class CombinationEvent(
    IPuzzleRewardData[] dataList, DeleteInfo deleteInfo, PuzzlePassRarity ticketRarity, int overComboLv) : Event
{
    public readonly IPuzzleRewardData[] DataList = dataList;
    public readonly DeleteInfo DeleteInfo = deleteInfo;
    public readonly PuzzlePassRarity TicketRarity = ticketRarity;
    public readonly int OverComboLv = overComboLv;
}

public sealed class DeleteCellEvent(int[] total) : Event
{
    public int Id;
    public int Amount;
    public readonly int[] Total = total;

    public int Sum => Total.Sum();
}

public sealed class SkillEvent : Event;

public sealed class SelectCellEvent(int index, int amount) : Event
{
    public readonly int Index = index;
    public readonly int Amount = amount;
}

namespace Mewkin2.Net;

/// <summary>An entry of the screens where materials are handed over.</summary>
public interface IDroppableItem
{
    int DropItemId { get; }
    int DroppableAmount { get; }
    int NeedAmount { get; set; }
    ItemCategory ItemCategory { get; }
}

namespace Mewkin2.Net;

public partial class DeliverItem : IDroppableItem
{
    public int DropItemId => Id;
    public int DroppableAmount => Amount;
    public ItemCategory ItemCategory => Category;

    /// <summary>An order names its amount; nobody changes it.</summary>
    public int NeedAmount
    {
        get => Amount;
        set { }
    }
}

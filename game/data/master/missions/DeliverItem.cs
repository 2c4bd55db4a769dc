/*
 * Names a thing to deliver by category, id and amount.
 */
namespace Mewkin2.Net;

/// <summary>One thing to deliver.</summary>
[Serializable]
public partial class DeliverItem
{
    public ItemCategory Category;
    public int Id;
    public int Amount;

    /// <summary>
    /// The other constructor removes the implicit one, so this keeps creation without arguments
    /// possible.
    /// </summary>
    public DeliverItem() { }

    public DeliverItem(ItemCategory category, int itemId, int amount)
    {
        Category = category;
        Id = itemId;
        Amount = amount;
    }
}

/*
 * Holds the amount of one item, keyed by the item's id.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserItem : IServerData<int>
{
    public int ItemId;
    public int Amount;

    public int GetKey() => ItemId;
}

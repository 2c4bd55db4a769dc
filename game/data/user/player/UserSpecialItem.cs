/*
 * Pairs a special item's id with an amount.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSpecialItem
{
    public int SpecialItemId;
    public int Amount;
}

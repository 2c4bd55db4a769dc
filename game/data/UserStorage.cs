namespace Mewkin2.Net;

/// <summary>The records of the player that an action changed.</summary>
[Serializable]
public partial class UserStorage
{
    public bool IsIssue;
    public int Medal;
    public int FirstViewAreaId;
    public DateTime[]? FreeTalkExpTimes;
    public ShopItemPackages[]? UserShopItemPackages;
}

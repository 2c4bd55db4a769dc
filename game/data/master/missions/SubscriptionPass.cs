/*
 * Master records of subscription passes and of their login bonuses. Both are keyed by
 * SubscriptionPassId, so the id of a pass also finds its bonus.
 */
namespace Mewkin2.Net;

[Serializable]
public class SubscriptionPass : IServerData<int>, IFixedData
{
    public int SubscriptionPassId;
    public int AssetPrefixId;
    public SubscriptionPassType Type;
    public string Name;
    public string Description;
    public string WebViewUrl;
    public int ValidTerm; // days

    public int GetKey() => SubscriptionPassId;
}

[Serializable]
public class SubscriptionPassLoginBonus : IServerData<int>, IFixedData
{
    /// <summary>
    /// As this is the key, a pass is meant to have one bonus record at most.
    /// </summary>
    public int SubscriptionPassId;
    public LoginBonus LoginBonus;

    public int GetKey() => SubscriptionPassId;
}

public enum SubscriptionPassType
{
    TokenAmountUp = 1,
    LoginBonus = 2,
}

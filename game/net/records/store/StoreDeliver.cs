/*
 * Names a store and its order; the answer's next customer, user and level-up popup may each be
 * null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class StoreDeliverRequest
{
    public string UserStoreId;
    public string UserStoreOrderId;
}

[Serializable]
public partial class StoreDeliverResponse : AppResponse
{
    /// <summary>The customer who comes next.</summary>
    public UserStoreOrderReserve? UserStoreOrderReserve;

    public User? User;
    public UserLevelUpPopup? UserLevelUpReward;
}

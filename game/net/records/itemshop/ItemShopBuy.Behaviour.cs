namespace Mewkin2.Net;

public partial class ItemShopBuyResponse
{
    /// <summary>Set by the client for the screen that shows the purchase.</summary>
    public int BuyAmount { get; set; }

    /// <summary>Lets the animals that were bought come to their farms.</summary>
    public void Save()
    {
        foreach (var facility in UserStorage?.UserFacility ?? [])
            ServiceLocator<IFacilityManager>.Instance?.ReloadAnimals(facility.UserFacilityId);
    }
}

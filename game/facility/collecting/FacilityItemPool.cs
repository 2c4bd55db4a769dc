using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a house has finished, on its way to the player.</summary>
public sealed class FacilityItemPool
{
    readonly FacilityControl owner;

    public FacilityItemPool(FacilityControl owner)
    {
        this.owner = owner;
        owner.Data?.LoadCreationIcon();
    }

    static ItemCollectControl Basket => FacilityManager.I.ItemCollect;

    /// <summary>The product goes with the next request.</summary>
    public void ReadySendData(IUserFacilityCreation creation) => Basket.ItemCollectParam.TryAdd(creation);

    public void SendData(Action? onComplete) => Basket.CollectItems(onComplete, owner.Data!.UserFacilityId);
}

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a house has finished, on its way to the player.</summary>
public sealed class FacilityItemPool
{
    /// <summary>What comes out when the work has failed.</summary>
    const int FailedItem = 9999;

    readonly FacilityControl owner;

    public FacilityItemPool(FacilityControl owner)
    {
        this.owner = owner;
        owner.Data?.LoadCreationIcon();
    }

    static ItemCollectControl Basket => FacilityManager.I.ItemCollect;

    /// <summary>The product flies into the player's basket. What it teaches counts as soon as nothing flies any more.</summary>
    public void CollectMadeItem(IUserFacilityCreation creation, Vector3 worldPos, Action onComplete)
    {
        Basket.AddReserveHeaderWaitCount();
        if (!GameUI.IsValid || GameUI.I.Top.OrNull() is not { } top)
        {
            Arrive();
            return;
        }
        top.ItemInventory.ShowCollectItem(new UIItemInventory.CollectParam
        {
            facility = owner, item = GetCreateCollectItem(creation), worldPos = worldPos, rotation = owner.CachedTransform.Rotation,
            isFailedItem = creation.ItemDic is { Count: 1 } items && items.ContainsKey(FailedItem),
        }, Arrive);

        void Arrive()
        {
            FacilityManager.GetInstance()?.ItemCollect.SubReserveHeaderWaitCount();
            onComplete();
        }
    }

    static UIItemInventory.CollectItem GetCreateCollectItem(IUserFacilityCreation creation)
        => new(creation.GetItem()?.CachedIcon, creation.CreationCount);

    /// <summary>The product goes with the next request.</summary>
    public void ReadySendData(IUserFacilityCreation creation) => Basket.ItemCollectParam.TryAdd(creation);

    public void SendData(Action? onComplete) => Basket.CollectItems(onComplete, owner.Data!.UserFacilityId);
}

namespace Mewkin2;

/// <summary>Somebody who comes for an order of the store.</summary>
public partial class StoreCustomerMewkin : MewkinBase, IStoreCustomerMewkin
{
    public string userStoreOrderId { get; set; } = "";

    string IStoreCustomerMewkin.UserStoreOrderId => userStoreOrderId;

    public override CharaFlag Flag => base.Flag | CharaFlag.StoreCustomer;
    public override bool IsFree => false;

    /// <summary>Waits out of sight for its turn.</summary>
    public void Hidden()
    {
        MoveControl.MoveStop(false);
        SetMovePoint(null, true);
        CachedTransform.Position = UniqueNPC.PositionStandby;
    }
}

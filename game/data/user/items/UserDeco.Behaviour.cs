namespace Mewkin2.Net;

public partial class UserDeco
{
    public Deco? Deco
    {
        get => field ??= ServerDataManager.I.Deco.Get(DecoId);
        set;
    }

    /// <summary>The amount chosen on the sale screens.</summary>
    public int SaleAmount { get; set; }

    public int UsableAmount => Amount - UseAmount;
    public bool IsBuilt => Amount == UseAmount;

    /// <summary>The next one that is put up brings something. One that comes back from storage in its place doesn't.</summary>
    public bool IsNotRecievedPutReward => UsableAmount > 0 && PutRewardReceivedAmount <= UseAmount;

    /// <summary>
    /// A record for decorations that don't come from the inventory, such as those of an area's layout:
    /// it is not stored and never runs out.
    /// </summary>
    public static UserDeco CreateInternalDeco(int decoId) => new()
    {
        UserDecoId = Guid.NewGuid().ToString(),
        DecoId = decoId,
        Amount = int.MaxValue,
        Deco = ServerDataManager.I.Deco.Get(decoId) ?? new Deco { DecoId = decoId, Internal = true },
    };
}

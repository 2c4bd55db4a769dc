using Engine.Rendering;

namespace Mewkin2.Net;

public partial class UserLotteryTicket : IExItemData, ISortableData
{
    public int ItemAmount => Amount;

    /// <summary>The master's end counts; the record's own date serves while the master is missing.</summary>
    public DateTime ItemExpireAt => ServerDataManager.I.LotteryTicket.Get(LotteryTicketId)?.EndAt ?? ExpireAt;

    public Sprite? ItemSprite => UserTicket.GetSprite(TicketType.Lottery);

    public int SortId => (int)TicketType.Lottery;
    public string SortName => nameof(TicketType.Lottery);
    public int SortNum => Amount;
    public DateTime SortDate => ItemExpireAt;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;
}

/*
 * Shows a ticket as an item and makes it sortable, with the type's number as SortId.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class UserTicket : IExItemData, ISortableData
{
    public int ItemAmount => Amount;
    public DateTime ItemExpireAt => ExpireAt;
    public Sprite? ItemSprite => GetSprite(Type);

    /// <summary>
    /// Also serves UserLotteryTicket. Gives null for types without a case here, and for all while
    /// no ICurrencySprites is registered, so callers must cope with a missing picture.
    /// </summary>
    public static Sprite? GetSprite(TicketType type) => type switch
    {
        TicketType.DecoShop => ServiceLocator<ICurrencySprites>.Instance?.DecoTicketSprite,
        TicketType.Lottery => ServiceLocator<ICurrencySprites>.Instance?.LotteryTicketSprite,
        _ => null,
    };

    public int SortId => (int)Type;
    public string SortName => Type.ToString();
    public int SortNum => Amount;
    public DateTime SortDate => ExpireAt;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;
}

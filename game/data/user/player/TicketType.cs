/*
 * Names the kinds of tickets; their numbers also serve as the tickets' SortId.
 */
namespace Mewkin2.Net;

public enum TicketType
{
    Gacha = 1,
    DecoGacha = 2,
    Lottery = 3,
    DecoShop = 6,
}

/*
 * Holds an amount of tickets of one type with their expiry.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserTicket
{
    public DateTime ExpireAt;
    public int Amount;
    public TicketType Type;
}

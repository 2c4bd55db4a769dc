/*
 * Holds an amount of one lottery ticket; ExpireAt is the fallback for the master's end date.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserLotteryTicket
{
    public int LotteryTicketId;
    public int Amount;
    public DateTime ExpireAt;
}

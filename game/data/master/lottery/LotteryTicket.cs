/*
 * Master record of a lottery ticket, keyed by LotteryTicketId, with its end date.
 */
namespace Mewkin2.Net;

[Serializable]
public class LotteryTicket : IServerData<int>
{
    public int LotteryTicketId;
    public DateTime EndAt;
    public string AssetName;

    public int GetKey() => LotteryTicketId;
}

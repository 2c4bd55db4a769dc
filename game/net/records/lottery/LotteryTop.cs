/*
 * Lists the lotteries on offer; the request needs no parameters.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class LotteryTopRequest;

[Serializable]
public partial class LotteryTopResponse : AppResponse
{
    public Lottery[]? Lotteries;
}

/*
 * Registers the calls that show the lotteries, list the prizes of one and draw from it. Prizes and
 * draws also pass on the token of the request.
 */
namespace Server;

static class LotteryEndpoints
{
    public static void AddLottery(this ApiEndpoints api)
    {
        api.Answer(new LotteryTopApi(), static (player, _) => new LotteryTopResponse { Lotteries = new Lotteries(player).Look() });
        api.Answer(new LotteryDetailApi(), static (player, request) => new Lotteries(player).ShowPrizes(request.LotteryId, request.Token));
        api.Answer(
            new LotteryDrawApi(),
            static (player, request) => new Lotteries(player).Draw(request.LotteryHandleId, request.BundleCount, request.Token));
    }
}

using Authoring.Models.Costumes;

namespace Authoring.Models;

/// <summary>Whoever keeps the lottery, at his stall and beside the drum.</summary>
static class LotteryKeeper
{
    public static MewkinFur Fur => MewkinFur.Tabby;
    public static Costume Clothes => new Carpenter("#E4574C", "#FFC93C");
}

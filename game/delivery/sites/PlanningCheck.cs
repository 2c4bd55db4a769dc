/*
 * Compares the player's coins and items with a plan; a null plan or an item without a record
 * fails.
 */
using Mewkin2.Net;

namespace Mewkin2;

static class PlanningCheck
{
    /// <summary>The player has all that it takes.</summary>
    public static bool CanPay(this IPlanningData? plan)
        => plan is not null && ServerDataManager.I.User?.Coin >= plan.GetRequireCoin()
            && Array.TrueForAll(plan.PlanningRequireItems ?? [], static item => ServerDataManager.I.UserItem.Get(item.ItemId)?.Amount >= item.Amount);
}

namespace Mewkin2.Net;

/// <summary>Anything that costs materials and coins to build, level up, repair or clear away.</summary>
public interface IPlanningData
{
    ItemAmount[] PlanningRequireItems { get; }
    int GetRequireCoin();
}

public static class PlanningDataExtensions
{
    /// <summary>The player has all that it takes.</summary>
    public static bool CanPay(this IPlanningData? plan)
        => plan is not null && ServerDataManager.I.User?.Coin >= plan.GetRequireCoin()
            && Array.TrueForAll(
                plan.PlanningRequireItems ?? [],
                static item => ServerDataManager.I.UserItem.Get(item.ItemId)?.Amount >= item.Amount);

    public static int[] GetPlanningRequireItemIds(this IPlanningData plan) =>
        Array.ConvertAll(plan.PlanningRequireItems ?? [], item => item.ItemId);

    /// <summary>How many of the item it takes; 0 when it takes none.</summary>
    public static int GetAmount(this IPlanningData plan, int itemId)
    {
        foreach (var item in plan.PlanningRequireItems ?? [])
            if (item.ItemId == itemId)
                return item.Amount;
        return 0;
    }
}

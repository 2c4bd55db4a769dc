/*
 * Checks whether the player's rubies cover a price, without spending any. The overloads translate
 * each kind of cost into the balance that may pay for it: paid rubies alone, or paid and free
 * together. All end in Compare, except that a kind not payable in rubies gives false with the
 * whole price missing.
 */
namespace Mewkin2.Net;

public partial class UserGold
{
    public int Sum => PaidGold + FreeGold;

    /// <summary>Whether the player can pay, and how much is missing.</summary>
    public (bool IsEnough, int Shortage) CheckGoldAmount(ShopItemPackage package) =>
        CheckGoldAmount(package.priceItemCategory, package.price);

    public (bool IsEnough, int Shortage) CheckGoldAmount(ItemCategory kind, int price) => kind switch
    {
        ItemCategory.StarRuby => Compare(PaidGold, price),
        ItemCategory.FreeStarRuby or ItemCategory.AnyStarRuby => Compare(Sum, price),
        _ => (false, price),
    };

    /// <summary>Costs never ask for free rubies alone, so that kind can't be paid here.</summary>
    public (bool IsEnough, int Shortage) CheckGoldAmount(ObjectAmount cost) => cost.ObjectType switch
    {
        ItemCategory.StarRuby => Compare(PaidGold, cost.Amount),
        ItemCategory.AnyStarRuby => Compare(Sum, cost.Amount),
        _ => (false, cost.Amount),
    };

    /// <summary>
    /// Looks at the first cost only, so the handle must have at least one.
    /// </summary>
    public (bool IsEnough, int Shortage) CheckGoldAmount(LotteryHandle handle) => CheckGoldAmount(handle.Costs[0]);

    public (bool IsEnough, int Shortage) CheckGoldAmount(LotteryCostType kind, int price) => kind switch
    {
        LotteryCostType.PaidGold => Compare(PaidGold, price),
        LotteryCostType.Gold => Compare(Sum, price),
        _ => (false, price),
    };

    /// <summary>
    /// With 50 held, a price of 80 gives (false, 30); with 100 held, 80 - 100 is clamped to 0 and
    /// gives (true, 0). A negative price throws.
    /// </summary>
    static (bool, int) Compare(int held, int price)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(price);
        return (held >= price, Math.Clamp(price - held, 0, price));
    }
}

public enum LotteryCostType
{
    LotteryTicket = 1,
    Gold = 2,
    PaidGold = 3,
}

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Coins that the server has paid already, but that the player is yet to see come. The header
/// leaves them out until this is disposed, which may happen more than once.
/// </summary>
public sealed class LateCoins : IDisposable
{
    readonly UIGameTopCurrency? counter = GameUI.GetInstance()?.Top.OrNull()?.Header.GetViewData(UIGameTopHeader.ViewType.Coin)?.CurrencyUI;
    int amount;

    public LateCoins(Reward[]? rewards)
    {
        amount = (rewards ?? []).Where(static reward => reward.Type == ItemCategory.Coin).Sum(static reward => reward.Amount);
        counter?.AmountToCome += amount;
    }

    public void Dispose()
    {
        counter?.AmountToCome -= amount;
        amount = 0;
    }
}

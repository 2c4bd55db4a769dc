using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

// What flies to a counter that isn't on show.
public sealed partial class UIGameTopHeader
{
    /// <summary>Seconds until a counter has come.</summary>
    const float ComingTime = 0.3f;

    /// <summary>One for each reward that is on its way or still counted.</summary>
    readonly List<ViewType> arrivals = [];

    /// <summary>The counters that come back after that.</summary>
    ViewType? usual;

    /// <summary>The flights to the counter that the main screen always shows.</summary>
    Task coins = Task.CompletedTask;

    /// <summary>Something else is counted in their place, and they come back after that.</summary>
    public bool AreCoinsAway => NextView.HasFlag(ViewType.Coin) && !nextViewType.HasFlag(ViewType.Coin);

    /// <summary>
    /// The counter comes with what the player had before, if it is away, counts what has landed, and leaves. The player owns
    /// the reward already.
    /// </summary>
    /// <param name="reward">Of any kind; most need no counter.</param>
    /// <param name="icon">What flies there.</param>
    /// <param name="from">A place on the island.</param>
    /// <param name="way">How it flies.</param>
    public async Task ShowArrival(Reward reward, Sprite? icon, Vector3 from, UIItemCollectIconAnimation.AnimationType way = default)
    {
        var view = GetViewType(reward.Type);
        if (Counter(view) is not { } counter || counter.IconTransform != reward.GetThrowTarget())
        {
            await Fly();
            return;
        }
        if (IsTaken())
            await Wait.Until(() => !IsTaken(), DestroyToken);
        if (!NextView.HasFlag(view))
        {
            await BringCounter(view, counter, reward.Amount, Fly);
            return;
        }
        var flight = Fly();
        if (view == ViewType.Coin)
            coins = Task.WhenAll(coins, flight);
        await flight;

        // Where one counter stands in the other's place, coins and all others take turns.
        bool IsTaken() => view == ViewType.Coin ? AreCoinsAway : !coins.IsCompleted;

        Task Fly() => GameUI.I.Top.ItemInventory.Fly(reward, icon, from, way);
    }

    /// <summary>For as long as something flies there and is counted.</summary>
    async Task BringCounter(ViewType view, UIGameTopCurrency counter, int amount, Func<Task> fly)
    {
        var before = NextView;
        arrivals.Add(view);
        counter.AmountToCome += amount;
        counter.UpdateAmount(isImmediate: true);
        var all = arrivals.Aggregate(static (one, other) => one | other);
        // On the main screen there is no room beside the coins.
        ShowForNow(GameManager.I.IsInGameScene ? all : all | before);
        try
        {
            await Wait.Seconds(ComingTime, DestroyToken);
            try
            {
                await fly();
            }
            finally
            {
                counter.AmountToCome -= amount;
            }
            await counter.PlayUIUpdateAnim(CoinTweenDuration, delay: 0f, DestroyToken);
        }
        finally
        {
            arrivals.Remove(view);
            if (arrivals.Count == 0 && this.IsAlive())
                ShowUsual();
        }
    }
}

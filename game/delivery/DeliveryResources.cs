using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The words, sounds and icons of every screen on which things are handed over.</summary>
public static class DeliveryResources
{
    /// <summary>An icon that can't be had doesn't hold up a delivery.</summary>
    const float IconPatience = 1f;

    static readonly int[] sounds =
    [
        SE_ID.UI_ProductionBeginDrag, SE_ID.UI_ItemGiving, SE_ID.Store_RewardCoin, SE_ID.UI_CoinCountUp, SE_ID.UI_GetExp,
        SE_ID.Store_ItemSelect,
        SE_ID.Store_RewardTicket, SE_ID.Store_RewardTicket_In, SE_ID.Store_RewardToken,
    ];

    static readonly Category[] texts = [Category.Wasteland, Category.StoreUI];

    /// <summary>Without its words a screen can still be used.</summary>
    /// <param name="itemIds">The materials, which then come up together.</param>
    public static async Task Load(int[] itemIds)
    {
        foreach (var sound in sounds)
            SoundEffects.Prepare(sound);
        var icons = Task.WhenAll(itemIds.Select(static id => ServerDataManager.I.Item.Get(id).LoadIconOrNone(cache: true)));
        if (!TextHolder.I.IsLoaded(Category.Wasteland))
            await TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message));
        var until = Clock.UnscaledNow + IconPatience;
        while (!icons.IsCompleted && Clock.UnscaledNow < until)
            await Wait.NextFrame();
    }
}

using Multilingual;

namespace Mewkin2;

/// <summary>The words and sounds of every screen on which things are handed over.</summary>
public static class DeliveryResources
{
    static readonly int[] sounds =
    [
        SE_ID.UI_ProductionBeginDrag, SE_ID.UI_ItemGiving, SE_ID.Store_RewardCoin, SE_ID.UI_CoinCountUp, SE_ID.UI_GetExp, SE_ID.Store_ItemSelect,
        SE_ID.Store_RewardTicket, SE_ID.Store_RewardTicket_In, SE_ID.Store_RewardToken,
    ];

    static readonly Category[] texts = [Category.Wasteland, Category.StoreUI];

    /// <summary>Without its words a screen can still be used.</summary>
    public static async Task Load()
    {
        foreach (var sound in sounds)
            SoundEffects.Prepare(sound);
        if (!TextHolder.I.IsLoaded(Category.Wasteland))
            await TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message));
    }
}

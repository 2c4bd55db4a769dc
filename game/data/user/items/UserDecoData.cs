/*
 * Stores the player's decorations, finds them by kind or action type, and notices when an amount
 * grows. Each save links the record to its Deco and compares its amount with the last one seen for
 * that DecoId.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps each record object, and with it what the sale screens chose.</summary>
public class UserDecoData : ServerDataModel<UserDeco, string>, IValueUpdatable<UserDeco>
{
    readonly Dictionary<int, int> currentCountList = [];

    public void CopyValue(UserDeco source, UserDeco destination)
    {
        destination.Amount = source.Amount;
        destination.PutRewardReceivedAmount = source.PutRewardReceivedAmount;
        destination.LastObtainedAt = source.LastObtainedAt;
        destination.UseAmount = source.UseAmount;
        destination.LastPutAt = source.LastPutAt;
        destination.Detail = source.Detail;
    }

    public List<UserDeco> GetAllByActionType(int actionType) =>
        [.. GetAllByList().Where(record => (int?)record.Deco?.ActionType == actionType)];

    /// <summary>
    /// A record whose Deco is unknown is kept, as only a definite Internal leaves one out.
    /// </summary>
    public List<UserDeco> GetAllWithoutInternal() => [.. GetAllByList().Where(record => record.Deco?.Internal != true)];

    public UserDeco? GetByDecoId(int decoId) => Find(record => record.DecoId == decoId);

    /// <summary>Marks a decoration new when the player gets the first one during the game.</summary>
    protected override void OnSaveItem(UserDeco record)
    {
        record.Deco = ServerDataManager.I.Deco.Get(record.DecoId);
        // A decoration without an earlier count is more, and so is any rise: 3 then 4 counts, 4
        // then 4 doesn't.
        var isMore = !currentCountList.TryGetValue(record.DecoId, out var count) || count < record.Amount;
        // Saves before the game has started only fill the counts; without this check, what the
        // player already owned would be marked new.
        if (isMore && ServiceLocator<IGameSession>.Instance is { IsGameStart: true })
            DecoUtil.SaveNew(record.DecoId);
        // Stored after a fall too, so with 5, 3 and then 4 the last step is a rise again.
        currentCountList[record.DecoId] = record.Amount;
    }
}

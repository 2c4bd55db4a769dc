using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the player has picked up and nobody has asked the server for yet; one entry for each house.</summary>
public sealed class ItemCollectParam
{
    readonly List<CollectData> collectList = [];

    /// <returns>False when it lies there already.</returns>
    public bool TryAdd(IUserFacilityCreation? creation)
    {
        if (creation is null)
            return false;
        if (Find(creation.UserFacilityId) is not { } entry)
        {
            collectList.Add(new CollectData(creation));
            return true;
        }
        if (entry.UserFacilityCreationIds.Contains(creation.UserFacilityCreationId))
            return false;
        entry.UserFacilityCreationIds = [.. entry.UserFacilityCreationIds, creation.UserFacilityCreationId];
        return true;
    }

    CollectData? Find(string userFacilityId) => collectList.Find(entry => entry.UserFacilityId == userFacilityId);

    /// <param name="userFacilityId">Without one, all houses.</param>
    public CollectData[] GenerateRequestCollectData(string? userFacilityId)
        => [.. collectList.Where(entry => string.IsNullOrEmpty(userFacilityId) || entry.UserFacilityId == userFacilityId)];

    /// <summary>The server has given these out.</summary>
    public void ClearCreation(CollectData sent)
    {
        if (Find(sent.UserFacilityId) is not { } entry)
            return;
        entry.UserFacilityCreationIds = [.. entry.UserFacilityCreationIds.Except(sent.UserFacilityCreationIds)];
        if (entry.UserFacilityCreationIds.Length == 0)
            collectList.Remove(entry);
    }

    /// <inheritdoc cref="GenerateRequestCollectData"/>
    public void Clear(string? userFacilityId)
        => collectList.RemoveAll(entry => string.IsNullOrEmpty(userFacilityId) || entry.UserFacilityId == userFacilityId);
}

using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What is asked for in one request, and who wants to hear of its success.</summary>
public sealed class FacilityCollectDataController
{
    readonly List<CollectData> collectDataList = [];
    readonly List<Action> onSuccessList = [];

    public FacilityCollectDataController() { }

    /// <summary>A copy of its own: the source may change afterwards.</summary>
    public FacilityCollectDataController(FacilityCollectDataController source)
    {
        onSuccessList.AddRange(source.onSuccessList);
        collectDataList.AddRange(source.collectDataList.Select(static entry => new CollectData
        {
            UserFacilityId = entry.UserFacilityId,
            UserFacilityCreationIds = [.. entry.UserFacilityCreationIds],
        }));
    }

    public int Length => collectDataList.Count;
    public CollectData[] GetCollectDatas() => [.. collectDataList];

    /// <summary>Only a house's first entry keeps its callback, and without one it isn't taken.</summary>
    public void Add(CollectData collectData, Action? onSuccess)
    {
        if (Find(collectData.UserFacilityId) is { } entry)
        {
            entry.UserFacilityCreationIds = [.. entry.UserFacilityCreationIds, .. collectData.UserFacilityCreationIds];
        }
        else if (onSuccess is not null)
        {
            collectDataList.Add(collectData);
            onSuccessList.Add(onSuccess);
        }
    }

    CollectData? Find(string userFacilityId) => collectDataList.Find(entry => entry.UserFacilityId == userFacilityId);

    public void DoOnSuccess()
    {
        foreach (var onSuccess in onSuccessList)
            onSuccess();
    }

    public bool HasFacility(string userFacilityId) => Find(userFacilityId) is not null;

    public bool HasCreation(string creationId)
    {
        foreach (var entry in collectDataList)
            if (Array.IndexOf(entry.UserFacilityCreationIds, creationId) >= 0)
                return true;
        return false;
    }

    /// <summary>What remains of it without the products that are here already.</summary>
    public CollectData ExcludeExistingCreation(CollectData collectData) => Find(collectData.UserFacilityId) is { } entry
        ? new CollectData
        {
            UserFacilityId = collectData.UserFacilityId,
            UserFacilityCreationIds = [.. collectData.UserFacilityCreationIds.Except(entry.UserFacilityCreationIds)],
        }
        : collectData;
}

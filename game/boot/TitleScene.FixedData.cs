using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The game's tables: those that changed are fetched, all of them are loaded.</summary>
public partial class TitleScene
{
    async Task UpdateFixedData()
    {
        if (SaveData.LoadFlag(Key_SaveFixedDataUpdate))
            await RequestFixedDataCheckVersion();
        if (!await ServerDataManager.I.LoadAllFixedData())
        {
            // Something in the cache was damaged, so that nothing of it is left.
            await RequestFixedDataCheckVersion();
            if (!await ServerDataManager.I.LoadAllFixedData())
                throw new IOException("the game's tables can't be kept on this device");
        }
    }

    /// <summary>What is recorded as current has always been stored before.</summary>
    public static async Task RequestFixedDataCheckVersion()
    {
        var check = await Network.RequestAwaitable(new FixedDataCheckVersionApi(), isSheild: true);
        var (loads, stores) = (new List<FixedDataLoadApi>(), new List<Task<bool>>());
        foreach (var summary in check.FixedDataSummaries ?? [])
        {
            if (HashOf(summary).GetData() == summary.Hash)
                continue;
            var load = new FixedDataLoadApi { Param = { Hash = summary.Hash } };
            load.OnSuccess = response => stores.Add(Store(summary, response?.FixedDataList));
            loads.Add(load);
        }
        await Network.RequestFixeDataApiList(loads, isShield: true);
        // A table that did not come is asked for again next time.
        if ((await Task.WhenAll(stores)).All(static isStored => isStored))
            FileSaveData.Create(NetworkManager.Key_SaveFixedDataVersion).Save(check.FixedDataVersion);
    }

    static FileSaveData HashOf(FixedDataSummary summary)
        => FileSaveData.Create($"{NetworkManager.Key_SaveFixedSummaryDataPrefix}{summary.FixedDataTableId}");

    static async Task<bool> Store(FixedDataSummary summary, FixedDataList? list)
    {
        if (!ServerDataManager.HasFixedData(list))
            return false;
        await ServerDataManager.I.SaveAllFixedData(list);
        HashOf(summary).Save(summary.Hash);
        return true;
    }
}

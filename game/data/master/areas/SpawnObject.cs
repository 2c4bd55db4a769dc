/*
 * Holds the tap limits, experience and reward of a field object, keyed by SpawnObjectId, and
 * builds the path of its asset.
 */
namespace Mewkin2.Net;

/// <summary>Something that appears on the field and is tapped for experience and a reward.</summary>
[Serializable]
public class SpawnObject : IServerData<int>, IFixedData
{
    public static readonly string Path_Asset = "event/{0}";

    public int SpawnObjectId;
    public string AssetName;
    public bool IsLarge; // takes no ordinary single tap
    public int MaxTapCount;
    public int ExpPerTap;
    public int TapCountForReward;
    public ItemCategory RewardObjectType;
    public int RewardObjectId;
    public WeightValuePair[] RewardAmountWeights;

    public SpawnObject() { }

    /// <summary>
    /// Leaves the reward fields at their defaults: RewardObjectId is 0 and RewardAmountWeights is
    /// null until someone sets them.
    /// </summary>
    public SpawnObject(int spawnObjectId, string assetName, int maxTapCount, int expPerTap, bool isLarge, int tapCountForReward)
    {
        SpawnObjectId = spawnObjectId;
        AssetName = assetName;
        MaxTapCount = maxTapCount;
        ExpPerTap = expPerTap;
        IsLarge = isLarge;
        TapCountForReward = tapCountForReward;
    }

    public int GetKey() => SpawnObjectId;

    /// <summary>
    /// An AssetName of "shell" gives event/shell.
    /// </summary>
    public string GetAssetPath() => string.Format(Path_Asset, AssetName);
}

namespace Mewkin2.Net;

/// <summary>How tappable objects appear on an area's field; each choice is drawn by weight.</summary>
[Serializable]
public partial class UserSpawnObjectRule : IServerData<int>
{
    public int AreaId;
    public WeightValuePair[]? SpawnIntervalWeights;

    /// <summary>How many objects appear at once.</summary>
    public WeightValuePair[]? SpawnCountWeights;

    /// <summary>The most objects that there may be.</summary>
    public int MaxSpawnCount;

    public WeightValuePair[]? SpawnObjectIdWeights;
    public WeightValuePair[]? TapSecondsWeights;

    public int GetKey() => AreaId;
}

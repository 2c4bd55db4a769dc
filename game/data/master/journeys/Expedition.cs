namespace Mewkin2.Net;

/// <summary>A site that expeditions start from.</summary>
[Serializable]
public partial class ExpeditionGroup : IServerData<int>, IFixedData
{
    public int ExpeditionGroupId;
    public int AreaId;
    public int MaxCharaCount;

    public int GetKey() => ExpeditionGroupId;
}

/// <summary>One destination of a site.</summary>
[Serializable]
public partial class Expedition : IServerData<int>, IFixedData
{
    public int ExpeditionId;
    public string Name;
    public string Description;
    public int ExpeditionGroupId;
    public int Level; // player level needed
    public int Coin;
    public int Seconds;
    public int IntervalSeconds; // rest after a run

    public int GetKey() => ExpeditionId;
}

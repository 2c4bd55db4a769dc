namespace Mewkin2.Net;

/// <summary>What ending a timer at once costs, by the seconds it still has to run.</summary>
[Serializable]
public class ReduceTimeCost : IServerData<int>, IFixedData
{
    public int ReduceTimeCostId;
    public int RangeFrom;
    public int RangeTo; // inclusive
    public int Cost;

    public int GetKey() => ReduceTimeCostId;
}

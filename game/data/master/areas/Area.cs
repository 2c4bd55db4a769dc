namespace Mewkin2.Net;

[Serializable]
public partial class Area : IServerData<int>, IFixedData
{
    public int AreaId;
    public string Name; // may carry ruby markup
    public int MaxLevel;
    public int NextAreaId; // below 1: none
    public string NextAreaMoveSymbolName;
    public AreaMovie[] Movie;
    public long PlayStartAt; // Unix seconds from which it can be opened

    public int GetKey() => AreaId;
}

/// <summary>One page of an area's introduction.</summary>
[Serializable]
public class AreaMovie
{
    public string MovieAssetId;
    public string Description;

    public string GetMoviePath() => $"movie/movie_oceanmap_introduction_{MovieAssetId}";
}

namespace Mewkin2.Net;

/// <summary>A grid of an area that objects are placed on.</summary>
[Serializable]
public class Park : IServerData<int>
{
    public int ParkId;
    public int AreaId;

    public int GetKey() => ParkId;
}

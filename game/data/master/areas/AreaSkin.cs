namespace Mewkin2.Net;

/// <summary>A look of the island's ground.</summary>
[Serializable]
public partial class AreaSkin : IServerData<int>
{
    public int AreaSkinId;
    public string Name;

    public int GetKey() => AreaSkinId;
}

namespace Mewkin2.Net;

/// <summary>A coat.</summary>
[Serializable]
public partial class CharaSkin : IServerData<int>, IFixedData
{
    public int CharaSkinId;
    public string Name;
    public bool Changeable;
    public int ChangeCostCoin;
    public int ReferenceCharaId; // the Mewkin that shows the coat

    public int GetKey() => CharaSkinId;
}

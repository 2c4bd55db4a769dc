namespace Mewkin2.Net;

[Serializable]
public partial class FixedDataLoadRequest
{
    /// <summary>The new hash of the wanted table, from the version check.</summary>
    public string Hash;
}

[Serializable]
public partial class FixedDataLoadResponse : AppResponse
{
    public FixedDataList FixedDataList;
}

namespace Mewkin2.Net;

/// <summary>A short talk that features pick for a situation.</summary>
[Serializable]
public class FreeTalk : IServerData<string>
{
    public int Type;
    public int ConditionId; // what the situation must match
    public string AssetName;

    public string GetKey() => AssetName;
}

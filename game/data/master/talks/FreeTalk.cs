namespace Mewkin2.Net;

/// <summary>A short talk that features pick for a situation.</summary>
[Serializable]
public class FreeTalk : IServerData<string>
{
    /// <summary>Of somebody who wants to talk, who has a wish, or whose wish came true; and of an inhabitant.</summary>
    public const int Chat = 1, Wish = 2, Thanks = 3, Inhabitant = 4;

    public int Type;

    /// <summary>The personality that it suits, 0 for any; the mission that it is about; or the inhabitant.</summary>
    public int ConditionId;

    public string AssetName;

    public string GetKey() => AssetName;
}

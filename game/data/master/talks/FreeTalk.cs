namespace Mewkin2.Net;

/// <summary>A short talk that features pick for a situation.</summary>
[Serializable]
public class FreeTalk : IServerData<string>
{
    /// <summary>
    /// Of somebody who wants to talk, who has a wish, or whose wish came true; of an
    /// inhabitant, and of the mayor about what was mended.
    /// </summary>
    public const int Chat = 1, Wish = 2, Thanks = 3, Inhabitant = 4, Mended = 5;

    public int Type;

    /// <summary>The personality that it suits, 0 for any; the mission or the place that it is about; or the inhabitant.</summary>
    public int ConditionId;

    public string AssetName;

    public string GetKey() => AssetName;
}

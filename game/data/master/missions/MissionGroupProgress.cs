namespace Mewkin2.Net;

/// <summary>How many rewards of a mission group were received before and after; the list animates between them.</summary>
[Serializable]
public class MissionGroupProgress
{
    public int BeforeReceivedCount;
    public int AfterReceivedCount;

    /// <summary>The missions whose rewards were given just now. The answer may tell of others as well.</summary>
    public string[]? ReceivedMissionIds;
}

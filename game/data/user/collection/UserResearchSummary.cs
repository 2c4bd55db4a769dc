namespace Mewkin2.Net;

[Serializable]
public partial class UserResearchSummary : IServerData<int>
{
    public int AreaId;

    /// <summary>The area's entries with rewards to receive.</summary>
    public int AchievedCount;

    public int GetKey() => AreaId;
}

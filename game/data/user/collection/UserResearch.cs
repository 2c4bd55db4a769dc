namespace Mewkin2.Net;

/// <summary>The player's progress with an entry of the collection book.</summary>
[Serializable]
public partial class UserResearch : IServerData<int>
{
    public int ResearchId;
    public UserResearchStatus Status;

    /// <summary>There are rewards to receive.</summary>
    public bool Achieved;

    public int Count;

    /// <summary>The count up to which the steps' rewards were received.</summary>
    public int ReceivedCount;

    public int GetKey() => ResearchId;
}

public enum UserResearchStatus
{
    Unknown = 0,
    Acquirable = 1,
    Acquired = 2,
}

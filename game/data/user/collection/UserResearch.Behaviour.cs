namespace Mewkin2.Net;

public partial class UserResearch
{
    public Research? Research => field ??= ServerDataManager.I.Research.GetById(ResearchId);

    /// <summary>The steps whose rewards were received.</summary>
    public int GetStepCompleteCount() => StepsReachedBy(ReceivedCount);

    /// <summary>The steps reached, received or not.</summary>
    public int GetStepCompleteCountByNotReceived() => StepsReachedBy(Count);

    public bool IsComplete => GetStepCompleteCount() == (Research?.Steps?.Length ?? 0);

    /// <summary>A treasure shows itself only to its finder; of all else that is within reach the player sees the shape.</summary>
    public bool IsSecret => Status != UserResearchStatus.Acquired
        && (Status == UserResearchStatus.Unknown || Research?.Category == ResearchCategory.Treasure);

    int StepsReachedBy(int count) => Research?.Steps?.Count(step => count >= step.Count) ?? 0;
}

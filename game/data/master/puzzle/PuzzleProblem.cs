namespace Mewkin2.Net;

/// <summary>The rules of a problem puzzle.</summary>
[Serializable]
public class PuzzleProblem
{
    public Reward Reward;
    public Reward FailReward;
    public int Step; // moves allowed
    public int RetryCount;
    public int RubyForRetry;

    public int CurrentStep { get; set; }
    public int CurrentRetryCount { get; set; }
}

[Serializable]
public class PuzzleProblemReward
{
    public Reward Reward;
}

namespace Mewkin2.Net;

public partial class UserExpeditionGroup
{
    public Expedition? Expedition => ServerDataManager.I.Expedition.Get(ExpeditionId);

    /// <summary>Nothing is left to receive.</summary>
    public bool IsReceivedReward => Rewards is not { Length: > 0 };

    /// <summary>When the next expedition may start.</summary>
    public DateTime CoolTimeFinishAt => FinishAt.AddSeconds(Expedition?.IntervalSeconds ?? 0);
}

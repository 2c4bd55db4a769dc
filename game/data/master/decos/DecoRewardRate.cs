namespace Mewkin2.Net;

/// <summary>How likely a decoration drops a reward when so many Mewkins are at it.</summary>
[Serializable]
public class DecoRewardRate : IServerData<int>
{
    public int CharaCount;
    public int RewardRate; // weight of a reward
    public int NoneRate; // weight of nothing

    public int GetKey() => CharaCount;
}

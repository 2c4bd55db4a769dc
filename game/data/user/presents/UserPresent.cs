namespace Mewkin2.Net;

/// <summary>A present in the present box.</summary>
[Serializable]
public partial class UserPresent
{
    public string UserPresentId;
    public Reward Reward;
    public string Description;
    public DateTime? ExpireAt;
    public DateTime? ReceivedAt;
}

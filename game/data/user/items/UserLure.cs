namespace Mewkin2.Net;

[Serializable]
public partial class UserLure : IServerData<int>
{
    public int LureId;
    public int Amount;

    /// <summary>The catches that this lure has already brought.</summary>
    public int[]? ObtainedLureRewardIds;

    public int GetKey() => LureId;
}

namespace Mewkin2.Net;

/// <summary>All decorations that the player owns of one kind.</summary>
[Serializable]
public partial class UserDeco : IServerData<string>
{
    public string UserDecoId;
    public int DecoId;
    public int Amount;

    /// <summary>How many of them have already given their reward for being placed.</summary>
    public int PutRewardReceivedAmount;

    public DateTime LastObtainedAt;

    /// <summary>How many are placed, in all areas together.</summary>
    public int UseAmount;

    public DateTime LastPutAt;
    public UserDecoUseDetail[]? Detail;

    public string GetKey() => UserDecoId;
}

/// <summary>How many of a decoration are placed in one area.</summary>
[Serializable]
public class UserDecoUseDetail
{
    public int AreaId;
    public int UseAmount;
}

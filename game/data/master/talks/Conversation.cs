namespace Mewkin2.Net;

/// <summary>A talk between the player's Mewkins that the main screen offers.</summary>
[Serializable]
public partial class Conversation : IServerData<int>
{
    public int ConversationId;
    public string AssetId;
    public string AfterAssetId;
    public int NpcId;
    public int[] RoleCharaTypes; // who takes part, in role order
    public int DisplayPriority;

    public int GetKey() => ConversationId;
}

[Serializable]
public class ConversationPeriod : IServerData<int>
{
    public int ConversationId;
    public DateTime StartAt;
    public DateTime EndAt;

    public int GetKey() => ConversationId;
}

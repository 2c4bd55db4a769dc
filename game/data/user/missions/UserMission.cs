namespace Mewkin2.Net;

[Serializable]
public partial class UserMission : IServerData<string>
{
    /// <summary>Kept by the client: the pop-up for the achieved mission has been played.</summary>
    public bool IsPlayedAchievedPopup;

    public UserMissionPopup? MissionPopup;

    /// <summary>Set by the client: the lottery tickets that receiving the reward brought.</summary>
    public UserLotteryTicket[]? UserLotteryTickets;

    public string UserMissionId;
    public UserMissionStatus Status;

    /// <summary>The mission's text; "&lt;br&gt;" marks its line breaks.</summary>
    public string Name;

    public MissionCategory Category;
    public MissionDisplayType DisplayType;
    public int DisplayPriority;
    public Reward[]? Rewards;
    public DateTime EndAt;
    public DateTime ReceivedAt;
    public int Count;

    /// <summary>The count that achieves the mission.</summary>
    public int ClearCount;

    public bool New;
    public Hint? Hint;
    public int AreaId;
    public ObjectiveMissionAttribute? ObjectiveMissionAttribute;

    /// <summary>What somebody would like to be handed.</summary>
    public DeliverItem? Asked;

    /// <summary>Who has told the player of it; empty for nobody.</summary>
    public string UserCharaId = "";

    public string GetKey() => UserMissionId;
}

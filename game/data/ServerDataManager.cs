using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The client's copy of the game data: a store for every table, the player's single records and the server's clock.
/// Responses and the fixed-data cache fill it; every feature reads it.
/// </summary>
public partial class ServerDataManager : Singleton<ServerDataManager>
{
    public User? User { get; set; }
    public UserSearchingIndex? UserSearchingIndex { get; set; }
    public UserGold? UserGold { get; set; }
    public UserLotteryTicket[]? UserLotteryTicket { get; set; }
    public UserPuzzle? UserPuzzle { get; set; }
    public UserSetting? UserSetting { get; set; }
    public UserLotteryAttribute UserLotteryAttribute { get; set; } = new();
    public UserBanner[] UserBanner { get; set; } = [];
    public UserCameraSummary UserCameraSummary { get; set; } = new();
    public UserMessageSummary UserMessageSummary { get; set; } = new();
    public LevelUpPopupDataManager LevelUpPopupDataManager { get; set; } = new();
    public Queue<GeneralPurposePopup> GeneralPurposePopupQueue { get; set; } = new();
    public int Medal { get; set; }
    public ServerTime Time { get; set; } = new();

    public UserCatToy UserCatToy = new();
    public UserSpecialItem[]? UserSpecialItem;
    public DateTime[]? FreeTalkExpTimes;
    public bool IsIssue;
    public int FirstViewAreaId = 101;
    public UserDailyMissionSummary? UserDailyMissionSummary;

    /// <summary>Of the island on which the player is, as it was on arrival.</summary>
    public AreaMissionSummary? AreaMissionSummary;

    public UserPresentSummary? UserPresentSummary;
    public UserLoginBonusPopup[]? UserLoginBonusPopups;

    /// <summary>The communication events of Mewkins; loaded with the first master records.</summary>
    public CommunicationMstTbl? CommuMstTbl;

    /// <summary>Which talks among the player's Mewkins are open; made anew with every change of the Mewkins.</summary>
    public UserCommunicationData UserCommuData = new();

    public static ServerDataManager Create(Transform parent) =>
        new SceneObject(nameof(ServerDataManager), parent).Add<ServerDataManager>();
}

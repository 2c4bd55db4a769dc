namespace Mewkin2.Net;

/// <summary>
/// The base of every response: beside its own fields it carries the records that the action changed
/// and the pop-ups that it earned.
/// </summary>
[Serializable]
public class AppResponse
{
    public MasterStorage? MasterStorage;
    public UserStorage? UserStorage;
    public UserLevelUpPopup[]? UserLevelUpPopUpList;
    public UserMissionPopup? MissionPopUpInfo;
    public UserResearchProgress? UserResearchProgress;
    public UserLoginBonusPopup[]? LoginBonusPopUps;
    public GeneralPurposePopup[]? GeneralPurposePopups;
}

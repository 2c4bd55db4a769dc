using Mewkin2.Net;

namespace Mewkin2;

public partial class NetworkManager
{
    /// <summary>Brings the game's data up to date before the caller hears of the response.</summary>
    static void Apply(AppResponse response)
    {
        if (!ServerDataManager.IsValid)
            return;
        var data = ServerDataManager.I;
        // A new player's records only come with the login.
        if (response is not UserRegisterResponse)
        {
            data.ApplyMasterStorage(response.MasterStorage);
            data.ApplyUserStorage(response.UserStorage);
            if (ServiceLocator<IActionPopups>.Instance is { } popups)
                ShowResults(response, popups);
            data.LevelUpPopupDataManager.Save(response.UserLevelUpPopUpList);
        }
        if (response.LoginBonusPopUps is { Length: > 0 })
            data.UserLoginBonusPopups = [.. data.UserLoginBonusPopups ?? [], .. response.LoginBonusPopUps];
        if (response.GeneralPurposePopups is { Length: > 0 })
            data.SaveGeneralPopupInfo(response.GeneralPurposePopups);
    }

    /// <summary>The player's new level comes first; everything else waits until its dialog has closed.</summary>
    static void ShowResults(AppResponse response, IActionPopups popups)
    {
        bool isLevelUp = response.UserLevelUpPopUpList is { Length: > 0 };
        if (response.MissionPopUpInfo is { } missions)
        {
            if (isLevelUp)
            {
                popups.SetIgnoreMissionPopup(true, null);
                popups.OnCloseLevelUpDialog += () => popups.SetIgnoreMissionPopup(false, null);
            }
            popups.UpdateUserMissionPopup(missions);
            ServiceLocator<IGameSession>.Instance?.ReloadMissionList();
        }
        if (response.UserResearchProgress is not { } progress)
            return;
        if (isLevelUp)
            popups.OnCloseLevelUpDialog += () => popups.ShowCollectionPopUp(progress);
        else
            popups.ShowCollectionPopUp(progress);
    }
}

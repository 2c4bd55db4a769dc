using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Shows the running game's player what an action led to. The title screen has none.</summary>
public interface IActionPopups
{
    /// <summary>Run and forgotten when the level-up dialog closes.</summary>
    event Action? OnCloseLevelUpDialog;

    /// <summary>Holds back the pop-ups of missions, or shows those that waited.</summary>
    void SetIgnoreMissionPopup(bool isIgnore, Action? onCloseAllDialog);

    void UpdateUserMissionPopup(UserMissionPopup popup);
    void ShowCollectionPopUp(UserResearchProgress progress);
}

using System.Collections;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The player's missions and how far they are.</summary>
public interface IMissions
{
    void ReloadMissionList();

    /// <summary>Asks the server for all missions, such as those of a new day.</summary>
    IEnumerator UpdateMissionList();

    /// <summary>Everything that tells of missions on the main screen and on the field.</summary>
    void UpdateNotificationIcon();

    /// <summary>A reward waits.</summary>
    /// <param name="isObjective">For what was to be repaired on the island; otherwise for everything else.</param>
    bool IsExistAchievedMission(bool isObjective);

    /// <summary>The board has a wish that the player hasn't read yet. Of his own ones the mayor tells himself.</summary>
    bool IsExistNewMission { get; }

    void SetIgnoreMissionPopup(bool isIgnore, Action? onCloseAllDialog);
    void UpdateUserMissionPopup(UserMissionPopup popup);

    /// <summary>Something that lay there broken stands again. Of some places the mayor has a word to say.</summary>
    void OnMended(int fixedAreaFacilityId) { }

    /// <summary>The player has closed the screens of the missions.</summary>
    void OnCloseScreens() { }
}

namespace Mewkin2.Net;

/// <summary>What an action changed in the player's missions.</summary>
[Serializable]
public class UserMissionPopup
{
    public UserMissionProgress[]? UserMissionProgressList;
    public string[]? UnlockedUserMissionIds;
    public string[]? AchievedUserMissionIds;
}

/// <summary>A mission's new count.</summary>
[Serializable]
public class UserMissionProgress
{
    public string UserMissionId;
    public int Count;
}

namespace Mewkin2.Net;

/// <summary>The player.</summary>
[Serializable]
public partial class User
{
    public string Id;
    public string Name;
    public string Message;
    public UserRoleChara[]? UserRoleCharas;
    public int ProfileIconId;

    /// <summary>From this time on the island field asks for a new area set-up.</summary>
    public DateTime AreaNextSetupAt;

    /// <summary>The last access as the server saw it; requests are signed with it.</summary>
    public DateTime LastAccessAt;

    public int CurrentAreaId;
    public int CurrentTutorialId;
    public bool IsTutorialEnd;

    /// <summary>The highest level over all areas, for requirements that belong to no area.</summary>
    public int MaxAreaLevel;
}

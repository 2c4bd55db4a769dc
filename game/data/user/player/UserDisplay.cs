namespace Mewkin2.Net;

/// <summary>Another player, as a profile shows them.</summary>
[Serializable]
public partial class UserDisplay : IServerData<string>
{
    public string Id;
    public string Name;
    public ProfileIcon ProfileIcon;
    public UserChara FavoriteChara;
    public string Message;

    public string GetKey() => Id;
}

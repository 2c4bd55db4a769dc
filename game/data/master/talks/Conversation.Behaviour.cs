namespace Mewkin2.Net;

public partial class Conversation
{
    /// <summary>Told to whoever is new, without being asked.</summary>
    public const int Welcome = 1;

    /// <summary>Who of the player's Mewkins takes part, in role order; a role that nobody has stays empty.</summary>
    public UserChara?[]? UserRoleCharas
    {
        get
        {
            if (RoleCharaTypes is null)
                return null;
            var data = ServerDataManager.I;
            return Array.ConvertAll(RoleCharaTypes, type =>
                Array.Find(data.User?.UserRoleCharas ?? [], role => role.RoleCharaType == type) is { } role
                    ? data.UserChara.Get(role.UserCharaId)
                    : null);
        }
    }

    /// <summary>The Mewkin of the first role leads the talk.</summary>
    public void Play(bool shouldSendFinish = true) => ServiceLocator<IGameSession>.Instance
        ?.StartConversation(this, UserRoleCharas?.FirstOrDefault()?.UserCharaId, shouldSendFinish);
}

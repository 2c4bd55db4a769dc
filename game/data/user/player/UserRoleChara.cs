namespace Mewkin2.Net;

/// <summary>A role that the player gave to a Mewkin; role type 1 is the favourite.</summary>
[Serializable]
public partial class UserRoleChara
{
    public int RoleCharaType;
    public string UserCharaId;
}

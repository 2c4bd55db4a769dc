namespace Mewkin2.Net;

[Serializable]
public partial class UserLoginBonus : IServerData<int>
{
    public int LoginBonusId;

    /// <summary>The day that the player has reached.</summary>
    public int Day;

    public int GetKey() => LoginBonusId;
}

namespace Mewkin2.Net;

/// <summary>The player's state in one area: coins, level and experience are held by the area.</summary>
[Serializable]
public partial class UserArea : IServerData<string>
{
    public string UserAreaId;
    public int AreaId;
    public int Level;
    public int Exp;
    public int NextExp;
    public int Coin;
    public bool Visited;
    public bool Cleared;
    public DateTime? ExitAt;

    public string GetKey() => UserAreaId;
}

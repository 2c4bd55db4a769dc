namespace Mewkin2.Net;

public partial class User
{
    /// <summary>The player has coins, level and experience only within an area; 0 until its record has come.</summary>
    public int Coin => CurrentArea?.Coin ?? 0;
    public int Level => CurrentArea?.Level ?? 0;
    public int Exp => CurrentArea?.Exp ?? 0;
    public int NextExp => CurrentArea?.NextExp ?? 0;

    UserArea? CurrentArea => ServerDataManager.I.UserArea.GetByAreaId(CurrentAreaId);

    public UserRoleChara? GetRoleCharaByType(int roleCharaType) =>
        Array.Find(UserRoleCharas ?? [], role => role.RoleCharaType == roleCharaType);

    public bool IsRoleChara(string userCharaId) =>
        Array.Exists(UserRoleCharas ?? [], role => role.UserCharaId == userCharaId);

    /// <summary>The level cap: the highest of the areas that the player has reached.</summary>
    public int GetLevelMax()
    {
        var field = ServiceLocator<IFieldAreas>.Instance;
        var max = 0;
        foreach (var area in ServerDataManager.I.UserArea.GetAllByList())
        {
            if (field?.IsArrivedArea(area.AreaId) == true)
                max = Math.Max(max, area.Area?.MaxLevel ?? 0);
        }
        return max;
    }

    public bool IsLevelMax() => Level >= GetLevelMax();
}

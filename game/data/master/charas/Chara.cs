namespace Mewkin2.Net;

/// <summary>A kind of Mewkin; the player's own Mewkins point to it.</summary>
[Serializable]
public partial class Chara : IServerData<int>
{
    public int CharaId;
    public string Name;
    public int AreaId;
    public bool AreaDefault; // shown where a screen needs some Mewkin of the area
    public int UseSkinId; // below 1: choose one
    public int[] NoUseSkinIds;
    public int[] ItemIds;
    public CharaModelSet CharaModelSet;
    public CharaRarity Rarity;
    public int TotalParamLimit;
    public int PersonalityId;

    public int GetKey() => CharaId;
}

public enum CharaRarity
{
    First = 1,
    Second = 2,
    Third = 3,
    Fourth = 4,
}

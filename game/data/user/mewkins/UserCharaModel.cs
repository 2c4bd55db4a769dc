namespace Mewkin2.Net;

/// <summary>All costumes that the player owns of one model.</summary>
[Serializable]
public partial class UserCharaModel : IServerData<int>
{
    public string UserCharaModelId;
    public int CharaModelId;
    public int Amount;
    public DateTime ObtainedAt;

    /// <summary>How many are worn, in all areas together.</summary>
    public int UseAmount;

    public DateTime LastEquipAt;
    public UserCharaModelUseDetail[]? Detail;

    public int GetKey() => CharaModelId;
}

/// <summary>How many of a costume are worn in one area.</summary>
[Serializable]
public partial class UserCharaModelUseDetail
{
    public int AreaId;
    public int UseAmount;
}

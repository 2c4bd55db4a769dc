namespace Mewkin2.Net;

/// <summary>A Mewkin of the player.</summary>
[Serializable]
public partial class UserChara : IServerData<string>
{
    public string UserCharaId;
    public string UserId;
    public int AreaId;
    public int CharaId;
    public int PersonalityId;
    public int[]? MotionIds;
    public CharaUniqueProfile? CharaUniqueProfile;
    public int SkinId;
    public DateTime MeetAt;
    public CharaModelSet CharaModelSet;
    public DateTime EquipChangedAt;
    public int FriendlyPoint;
    public UserCharaParamView[]? Params;
    public UserCharaParamView[]? LimitParams;
    public string[]? FreeTalkAssetNames;
    public string Name;

    /// <summary>The flavour line of the Mewkin's details.</summary>
    public string? Phrase;

    /// <summary>Locked against being given away.</summary>
    public bool IsLock;

    public string GetKey() => UserCharaId;
}

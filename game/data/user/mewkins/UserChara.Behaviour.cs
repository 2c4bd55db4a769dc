namespace Mewkin2.Net;

public partial class UserChara : IMewkinData
{
    /// <summary>The role type of the player's favourite Mewkin.</summary>
    public const int FavoriteTypeNumber = 1;

    public const int MaxFriendry = 100;

    /// <summary>Linked when the record is stored.</summary>
    public Chara? Chara { get; set; }

    string IMewkinData.UniqueCharaId => UserCharaId;
    string IMewkinData.CharaName => Name;
    Chara? IMewkinData.CharaMaster => Chara;
    int IMewkinData.CharaMasterId => CharaId;
    CharaUniqueProfile? IMewkinData.UniqueProfile => CharaUniqueProfile;
    UserCharaParamView[]? IMewkinData.CharaParams => Params;
    UserCharaParamView[]? IMewkinData.CharaLimitParams => LimitParams;
    DateTime IMewkinData.CharaMeetAt => MeetAt;
    int IMewkinData.CharaSkinId => SkinId;
    public CharaFlag CharaFlag => CharaFlag.PlayerMewkin;
    public CharaModelSet GetCharaModelSet() => Chara is null ? CharaModelSet : MergedCharaModelSet;

    public int CharaParamsTotalPoint => Params?.Sum(param => param.Level) ?? 0;
    public UserCharaParamView? GetParam(int id) => Params?.LastOrDefault(param => param.Id == id);
    public UserCharaParamView? GetLimitParam(int id) => LimitParams?.LastOrDefault(param => param.Id == id);
    public int GetParamVal(int id) => GetParam(id)?.Level ?? 0;
    public int GetParamVal(CharaParam param) => GetParamVal((int)param);

    public int SortId => CharaId;
    public string SortName => Name;
    public int SortNum => 0;
    public DateTime SortDate => MeetAt;
    public int SortRarity => (int)(Chara?.Rarity ?? 0);
    public int SortParamTotal => CharaParamsTotalPoint;
    public int SortParam(int id) => GetParamVal(id);

    /// <summary>What the Mewkin wears, with the face that all Mewkins of its kind share.</summary>
    public CharaModelSet MergedCharaModelSet => WithFace(CharaModelSet);

    /// <summary>The same for other clothes.</summary>
    public CharaModelSet WithFace(CharaModelSet clothes) => new()
    {
        HeadModelId = clothes.GetHeadModelId(),
        BodyModelId = clothes.GetBodyModelId(),
        EyeModelId = Chara!.CharaModelSet.EyeModelId,
        MouthModelId = Chara.CharaModelSet.MouthModelId,
        FaceAccessoryId = clothes.FaceAccessoryId != 0 ? clothes.FaceAccessoryId : Chara.CharaModelSet.FaceAccessoryId,
    };

    /// <summary>The name under which the Mewkin's icon is cached.</summary>
    public static string GetIconFileName(string userCharaId) => userCharaId + ".png";

    public string GetIconFileName() => GetIconFileName(UserCharaId);

    /// <summary>Where the Mewkin works, in whichever area.</summary>
    public IUserFacility? UserFacility =>
        ServerDataManager.IsValid ? ServerDataManager.I.UserFacility.GetWorkingFacility(UserCharaId) : null;

    /// <summary>
    /// The slot in which the Mewkin works in the area on the field. Responses
    /// bring houses with new slots: nobody holds on to one.
    /// </summary>
    public IUserFacilitySlot? FacilitySlot => ServerDataManager.IsValid && ServiceLocator<IFieldAreas>.Instance is { } areas
        ? ServerDataManager.I.UserFacility.GetSlot(this, areas.CurrentAreaId)
        : null;

    public bool IsFavorite => Array.Exists(ServerDataManager.I.User?.UserRoleCharas ?? [],
        role => role.UserCharaId == UserCharaId && role.RoleCharaType == FavoriteTypeNumber);

    public bool IsFullFriendry => FriendlyPoint >= MaxFriendry;
}

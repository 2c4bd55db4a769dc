namespace Mewkin2.Net;

public partial class UserCharaModel
{
    public CharaModel? CharaModel => ServerDataManager.I.CharaModel.Get(CharaModelId);

    public bool HasFreeCostume => Amount > UseAmount;

    public static UserCharaModel? GetByUserCharaModelID(string? userCharaModelId) =>
        string.IsNullOrEmpty(userCharaModelId) ? null : ServerDataManager.I.UserCharaModel.GetByUserCharaModelId(userCharaModelId);

    /// <summary>The first area in which the costume is worn.</summary>
    public Area? GetWearingAreaData() => Detail is [{ AreaId: not 0 } first, ..] ? first.GetAreaData() : null;

    /// <summary>How many are worn in the area on the field.</summary>
    public int GetCurrentAreaWearingCount() => ServiceLocator<IFieldAreas>.Instance is { } field
        ? Array.Find(Detail ?? [], detail => detail.AreaId == field.CurrentAreaId)?.UseAmount ?? 0
        : 0;
}

public partial class UserCharaModelUseDetail
{
    public Area? GetAreaData() => ServerDataManager.I.Area.Get(AreaId);
}

namespace Mewkin2.Net;

public partial class FacilityCharaModelSeries
{
    public static FacilityCharaModelSeries[] GetByFacilityCharaModelSeriesId(int groupId) =>
        ServerDataManager.I.FacilityCharaModelSeries.Get(groupId) is { } series ? [series] : [];

    /// <summary>The Mewkin wears something that the group's facilities react to.</summary>
    public static bool IsExistClothAction(int groupId, IPlayerMewkin mewkin)
    {
        var series = GetByFacilityCharaModelSeriesId(groupId);
        return series.Length > 0 && mewkin.Data.CharaModelSet.GetWornModels()
            .Any(model => Array.Exists(series, one => one.CharaModelSeriesId == model.CharaModelSeriesId));
    }
}

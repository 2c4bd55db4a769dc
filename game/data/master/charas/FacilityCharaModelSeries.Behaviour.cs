/*
 * Links a group of facilities to the costume series it reacts to, looked up by the group's id.
 */
namespace Mewkin2.Net;

public partial class FacilityCharaModelSeries
{
    /// <summary>
    /// The group id is the key, so the array holds one series or none.
    /// </summary>
    public static FacilityCharaModelSeries[] GetByFacilityCharaModelSeriesId(int groupId) =>
        ServerDataManager.I.FacilityCharaModelSeries.Get(groupId) is { } series ? [series] : [];

    /// <summary>The Mewkin wears something that the group's facilities react to.</summary>
    public static bool IsExistClothAction(int groupId, IPlayerMewkin mewkin)
        => ServerDataManager.I.FacilityCharaModelSeries.Get(groupId) is { } series
            && mewkin.Data.CharaModelSet.Wears(series.CharaModelSeriesId);
}

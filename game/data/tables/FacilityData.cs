using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Facilities and fishing spots.</summary>
public class FacilityData : ServerDataModel<IFacility, (TypeOfIFacility, int)>
{
    /// <summary>What a building site looks like when it is done: the facility with the same look that is no site.</summary>
    public IFacility? GetBuildingOriginal(IFacility building) => IsBuilding(building)
        ? Find(facility => facility.AssetPrefixId == building.AssetPrefixId && !IsBuilding(facility))
        : building;

    public IFacility[] GetByfacilityCharaModelSeries(int seriesId) =>
        Array.FindAll(GetAll(), facility => facility.FacilityCharaModelSeriesId == seriesId);

    public IFacility? GetFishingFacility() => Find(facility => facility is Fishing);

    public IFacility GetByAssetPrefixId(int assetPrefixId) => Require(facility => facility.AssetPrefixId == assetPrefixId);

    static bool IsBuilding(IFacility facility) => facility.FacilityType == (int)FacilityType.Building;
}

/*
 * Works out which template a facility is shown with. AssetPrefixId swaps in a building site's look
 * while the facility type is Building, and the path methods join a prefix and a skin into a
 * resource path. All of it reads the linked Facility, so that must be set first.
 */
namespace Mewkin2.Net;

public partial class UserFacility
{
    public const int DummyMFacilityId = 9991;
    public const int DummyLFacilityId = 9992;
    public const int BuildingFacilityId = 9034;
    public const int BuildingFacilityId_M = 9035;
    public const int BuildingFacilityId_L = 9036;

    const int LargeBuildingSiteId = 9999997;

    /// <summary>A facility under construction looks like a building site of its size.</summary>
    public int AssetPrefixId
    {
        get
        {
            if ((FacilityType)Facility.FacilityType != FacilityType.Building)
                return Facility.AssetPrefixId;
            // Checked before the size, so this id gets the large site whatever its ObjectSize
            // says.
            if (FacilityId == LargeBuildingSiteId)
                return BuildingFacilityId_L;
            return Facility.ObjectSize.ToFacilitySize() switch
            {
                FacilitySize.SS or FacilitySize.S => BuildingFacilityId,
                FacilitySize.M => BuildingFacilityId_M,
                FacilitySize.L => BuildingFacilityId_L,
                _ => Facility.AssetPrefixId,
            };
        }
    }

    // Building sites answer skin 0 as a facility; their templates still differ by the master's own skin.
    int TemplateSkinId => (Facility as Facility)?.SkinId ?? Facility.SkinId;

    public string GetTemplatePath() => GetTemplatePath(AssetPrefixId, TemplateSkinId);

    /// <summary>
    /// Takes the master's own prefix, so the building-site substitution doesn't apply here.
    /// </summary>
    public string GetManagerTemplatePath() => GetTemplatePath(Facility.AssetPrefixId, TemplateSkinId) + "_manager";

    public string GetDummyTemplatePath() =>
        GetTemplatePath(Facility.ObjectSize.ToFacilitySize() == FacilitySize.L ? DummyLFacilityId : DummyMFacilityId, 0);

    /// <summary>
    /// Pads with zeros to four and two digits: prefix 12 with skin 3 gives facility/fct_001203.
    /// </summary>
    internal static string GetTemplatePath(int assetPrefixId, int skinId) => $"facility/fct_{assetPrefixId:D4}{skinId:D2}";
}

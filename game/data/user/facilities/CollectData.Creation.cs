/*
 * Builds the data for collecting a single run, wrapping its id in a one-element array.
 */
namespace Mewkin2.Net;

public partial class CollectData
{
    public CollectData() { }

    /// <summary>Collects what one run has made.</summary>
    public CollectData(IUserFacilityCreation creation)
    {
        UserFacilityId = creation.UserFacilityId;
        UserFacilityCreationIds = [creation.UserFacilityCreationId];
    }
}

/*
 * Looks the area's master up at each read; null when there is none for AreaId.
 */
namespace Mewkin2.Net;

public partial class UserArea
{
    public Area? Area => ServerDataManager.I.Area.Get(AreaId);
}

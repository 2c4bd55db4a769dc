/*
 * Marks new missions as read by category and area, not one by one.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class MissionReadNewRequest
{
    public MissionCategory Category;
    public int AreaId;
}

[Serializable]
public partial class MissionReadNewResponse : AppResponse;

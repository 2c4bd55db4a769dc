/*
 * Hands in items for a mission; DailyFlg goes with the id to mark daily ones.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class MissionDeliverRequest
{
    public string UserMissionId;
    public bool DailyFlg;
    public DeliverItem[]? DeliverItem;
}

[Serializable]
public partial class MissionDeliverResponse : AppResponse;

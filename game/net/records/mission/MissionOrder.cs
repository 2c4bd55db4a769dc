/*
 * Orders a mission with an optional Mewkin; IsNoWorkerChara states explicitly that none works on
 * it.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class MissionOrderRequest
{
    public string UserMissionId;
    public bool DailyFlg;
    public string? UserCharaId;
    public bool IsNoWorkerChara;
}

[Serializable]
public partial class MissionOrderResponse : AppResponse;

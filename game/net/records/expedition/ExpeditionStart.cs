/*
 * Sends the chosen Mewkins on an expedition; the group returned carries the id for later
 * expedition requests.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ExpeditionStartRequest
{
    public int ExpeditionId;
    public string[]? UserCharaIds;
}

[Serializable]
public partial class ExpeditionStartResponse : AppResponse
{
    public UserExpeditionGroup? UserExpeditionGroup;
}

/*
 * Sends the wanted lock state of one Mewkin, not a toggle.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CharaChangeLockRequest
{
    public string UserCharaId;
    public bool IsLock;
}

[Serializable]
public partial class CharaChangeLockResponse : AppResponse;

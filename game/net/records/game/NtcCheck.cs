/*
 * Sends one optional string for a check; the answer adds nothing to AppResponse.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class NtcCheckRequest
{
    public string? Data;
}

[Serializable]
public partial class NtcCheckResponse : AppResponse;

/*
 * Unlinks one provider from the account; Result reports the outcome beside what AppResponse
 * carries.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthUnregisterSnsRequest
{
    public LinkSnsId SnsId;
}

[Serializable]
public partial class AccountAuthUnregisterSnsResponse : AppResponse
{
    public bool Result;
}

/*
 * Asks without parameters for the address of the terms, which may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthGetTermsUriRequest;

[Serializable]
public partial class AccountAuthGetTermsUriResponse : AppResponse
{
    public string? Uri;
}

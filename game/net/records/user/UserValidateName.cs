/*
 * Sends a name to validate; the answer adds no fields here.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserValidateNameRequest
{
    public string? Name;
}

[Serializable]
public partial class UserValidateNameResponse : AppResponse;

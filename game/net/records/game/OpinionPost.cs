/*
 * Posts the player's opinion as plain text, with no further fields.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class OpinionPostRequest
{
    public string Body;
}

[Serializable]
public partial class OpinionPostResponse : AppResponse;

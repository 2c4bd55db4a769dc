/*
 * Changes one Mewkin's coat; the Mewkin goes by string id, the coat by number.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CharaChangeSkinRequest
{
    public string UserCharaId;
    public int CharaSkinId;
}

[Serializable]
public partial class CharaChangeSkinResponse : AppResponse;

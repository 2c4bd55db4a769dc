/*
 * Places one owned decoration; the answer brings positions and any rewards, either of which may be
 * null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class DecoPutRequest
{
    public string UserDecoId;
    public PositionInfo PositionInfo;
}

[Serializable]
public partial class DecoPutResponse : AppResponse
{
    public DecoPosition[]? DecoPositionInfo;
    public ObjectAmount[]? Rewards;
}

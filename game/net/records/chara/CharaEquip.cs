/*
 * Sends costume data for one Mewkin; the answer adds nothing to AppResponse.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CharaEquipRequest
{
    public string UserCharaId;
    public CostumeData[]? CostumeData;
}

[Serializable]
public partial class CharaEquipResponse : AppResponse;

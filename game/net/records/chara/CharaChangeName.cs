/*
 * Gives one Mewkin, picked by its user-specific id, a new name.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CharaChangeNameRequest
{
    public string UserCharaId;
    public string Name;
}

[Serializable]
public partial class CharaChangeNameResponse : AppResponse;

/*
 * Collects from facilities in a batch, one CollectData entry after another.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FacilityCollectRequest
{
    public CollectData[]? CollectData;
}

[Serializable]
public partial class FacilityCollectResponse : AppResponse;

/*
 * Tells the client the asset manifest hash and server time, and flags recommended app and fixed
 * data updates separately.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class GameProvisionRequest;

[Serializable]
public partial class GameProvisionResponse : AppResponse
{
    public string AssetManifestHash;
    public bool RecommendVersionUpdate;
    public bool FixedDataUpdate;
    public DateTime ServerTime;
}

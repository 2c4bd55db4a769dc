/*
 * Master record of a tutorial, keyed by Id, with the id of its asset.
 */
namespace Mewkin2.Net;

[Serializable]
public class Tutorial : IServerData<int>, IFixedData
{
    public int Id;
    public string AssetId;

    public int GetKey() => Id;
}

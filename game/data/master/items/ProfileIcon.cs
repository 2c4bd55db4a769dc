/*
 * Master record of a profile icon, keyed by ProfileIconId; Category decides the folder and prefix
 * put before AssetName.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ProfileIcon : IServerData<int>, IFixedData
{
    public int ProfileIconId;
    public ProfileIconCategory Category;
    public string AssetName;

    public int GetKey() => ProfileIconId;
}

public enum ProfileIconCategory
{
    Normal = 1,
    Item = 2,
}

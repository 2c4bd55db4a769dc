namespace Mewkin2.Net;

/// <summary>An unlocked feature; one without a record is locked.</summary>
[Serializable]
public partial class UserUnlockedGameFeature : IServerData<int>
{
    public int GameFeature;

    public int GetKey() => GameFeature;
}

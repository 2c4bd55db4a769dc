namespace Mewkin2.Net;

/// <summary>An unlocked feature; one without a record is locked.</summary>
[Serializable]
public partial class UserUnlockedGameFeature
{
    public int GameFeature;
}

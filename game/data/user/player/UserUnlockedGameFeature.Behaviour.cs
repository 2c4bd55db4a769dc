namespace Mewkin2.Net;

public partial class UserUnlockedGameFeature
{
    /// <summary>A tutorial may lock an unlocked feature for a while.</summary>
    public static bool IsLocked(GameFeature feature) =>
        ServiceLocator<ITutorials>.Instance?.IsTempLocked(feature) == true
        || !ServerDataManager.I.UserUnlockedGameFeature.ContainsKey((int)feature);
}

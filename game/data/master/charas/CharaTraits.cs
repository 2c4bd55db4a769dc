/*
 * Holds the small lookup records that describe a Mewkin's character, each keyed by its own id;
 * CharaUniqueProfile, for one, finds the name of its personality here.
 */
namespace Mewkin2.Net;

[Serializable]
public class CharaPersonality : IServerData<int>
{
    public int CharaPersonalityId;
    public string Name;

    public int GetKey() => CharaPersonalityId;
}

[Serializable]
public class CharaPreference : IServerData<int>
{
    public int CharaPreferenceId;
    public string Name;

    public int GetKey() => CharaPreferenceId;
}

[Serializable]
public class CharaFavorite : IServerData<int>
{
    public int CharaFavoriteId;
    public string Name;

    public int GetKey() => CharaFavoriteId;
}

[Serializable]
public class CharaLoathe : IServerData<int>
{
    public int CharaLoatheId;
    public string Name;

    public int GetKey() => CharaLoatheId;
}

/// <summary>
/// Carries a Text where the other records here have a Name.
/// </summary>
[Serializable]
public class CharaFlavor : IServerData<int>
{
    public int CharaFlavorId;
    public string Text;

    public int GetKey() => CharaFlavorId;
}

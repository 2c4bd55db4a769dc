namespace Mewkin2.Net;

/// <summary>The profile of one owned Mewkin.</summary>
[Serializable]
public partial class CharaUniqueProfile
{
    public int CharaUniqueProfileId;
    public int PersonalityId;

    // Still sent for older clients.
    public int PreferenceId;
    public int FavoriteItemId;
    public int LoatheItemId;
    public string FlavorText;
}

namespace Mewkin2.Net;

/// <summary>The profile of one owned Mewkin.</summary>
[Serializable]
public partial class CharaUniqueProfile
{
    public int CharaUniqueProfileId;
    public int PersonalityId;
    public int PreferenceId; // nobody reads it
    public int FavoriteItemId;
    public int LoatheItemId; // nobody reads it
    public string FlavorText;
}

/*
 * Looks up a profile's names; a missing personality gives null, a missing item "".
 */
namespace Mewkin2.Net;

public partial class CharaUniqueProfile
{
    public string? GetPersonalityName() => ServerDataManager.I.CharaPersonality.Get(PersonalityId)?.Name;

    public string GetFavoriteItemName() => ServerDataManager.I.Item.Get(FavoriteItemId)?.Name ?? "";
}

using Multilingual;
using static Multilingual.TextIdUserProfile;

namespace Authoring.Texts;

sealed class UserProfileTexts : IContent
{
    internal static readonly Dictionary<TextIdUserProfile, string> All = new()
    {
        [UserProfileNameEditErrorTitle] = "なまえ",
        [UserProfileNameEditErrorBodyLess] = "なまえを 入れてください。",
        [UserProfileNameEditErrorBodyMore] = "なまえは 8もじまでです。",
        [CopyUserID] = "IDを コピーしました。",
        [PreparationUserID] = "IDを しらべています。",

        // Spare: nothing says these.
        [UserProfileNameEdit] = "なまえを かえる",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.UserProfile, All);
}

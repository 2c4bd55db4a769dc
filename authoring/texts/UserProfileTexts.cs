using Multilingual;
using static Multilingual.TextIdUserProfile;

namespace Authoring.Texts;

sealed class UserProfileTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.UserProfile, new Dictionary<TextIdUserProfile, string>
    {
        [UserProfileNameEditErrorTitle] = "なまえ",
        [UserProfileNameEditErrorBodyLess] = "なまえを 入れてください。",
        [UserProfileNameEditErrorBodyMore] = "なまえは 8もじまでです。",
        [UserProfileNameEdit] = "なまえを かえる",
        [CopyUserID] = "IDを コピーしました。",
        [PreparationUserID] = "IDを しらべています。",
    });
}

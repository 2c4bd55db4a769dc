namespace Multilingual;

public enum TextIdUserProfile
{
    UserProfileNameEditErrorTitle = 0,
    UserProfileNameEditErrorBodyLess,
    UserProfileNameEditErrorBodyMore,
    UserProfileNameEdit,
    CopyUserID,
    PreparationUserID,
}

namespace Multilingual;

public enum TextIdMultipleEditMode
{
    StorageTitleText = 0,
    RemodelingTitleText,
    ConfilmTitleText,
    BackTopConfirmMessage,
    BackTopConfirmButtonText,
    ChangeRemodelingModeConfirmMessage,
    ChangeRemodelingModeConfirmButtonText,
    NotStorageMessage,
    NotStorageMessageForWorking,
    HideModeTitleText,
    FloorModeTitleText,
    TitleEndText,
    NotRemodelingMessage,
    NotStorageMessageForProducts,
}

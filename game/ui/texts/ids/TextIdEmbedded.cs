namespace Multilingual;

public enum TextIdEmbedded
{
    YES = 0,
    NO,
    OK,
    DefaultDialogTitle = 9,
    ErrorDialogTitle = 11,
    ConnectionErrorMessage,
    Retry,
    GoToTitle,
    CheckDialogTitle,
    GoToTitleButtonText,
    AppUpdateTitle,
    RecommendAppUpdate,
    GoToStore,
    CompatibilityCheck_Title,
    Compatibility_Body,
    CompatibilityCheck_OK,
    QualityCheck_Title,
    QualityCheck_Body,
    QualityCheck_OK,
    BQ,
    HQ,
    MQ,
    LQ,
    StorageFull = 100,
}

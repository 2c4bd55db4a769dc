namespace Multilingual;

public enum TextIdTitle
{
    AccountLogin = 0,
    AccountLoginComplete,
    AccountLoginError,
    TermBody1,
    TermBody2,
    AgreeTerm,
    AgreePrivacyPolicy,
    TermTitle,
    AccountLoginLinkedMailer,
    AccountLoginMigrationButton,
    AccountLoginMigrationNumber,
    AccountLoginMigrationPassword,
    ConfirmApplicationQuit,
    Tracking_Title,
    Tracking_Body,
    AccountLoginInquiryMailto,
    AccountLoginFile,
    AccountLoginWhich,
    AccountLoginBrought,
    AccountLoginHere,
}

namespace Multilingual;

public enum TextIdAccountRegister
{
    AccountRegister = 0,
    AccountRegisterComplete,
    AccountRegisterGameServiceMessage,
    AccountRegisterGameCenterDiscription,
    AccountRegisterGameCenterButton,
    AccountRegisterGooglePlayDiscription,
    AccountRegisterGooglePlayButton,
    AccountMigrationNumber,
    AccountMigrationExpireAt,
    AccountMigrationNumberCreate,
    AccountMigrationNumberCopy,
    AccountMigrationPassword,
    AccountMigrationPasswordConfirm,
    AccountMigrationNumberCreateComplete,
    AccountMigrationNumberCopyComplete,
    AccountRegisterErrorSignin,
    AccountMigrationErrorMatch,
    AccountMigrationErrorLength,
    AccountMigrationFile,
    AccountMigrationFileComes,
}

namespace Multilingual;

public enum TextIdPhoto
{
    DialogTitle = 0,
    DialogOkButton,
    ShareMessage = 3,
    PreConfirmGalary = 6,
    ExplainConfirmGalary,
    OpenOsPermissionSetting = 10,
    ExplainConfirmGalaryYes = 8,
    ExplainConfirmGalaryNo,
    OpenOsPermissionSettingYes = 11,
    OpenOsPermissionSettingNo,
    FailedSavePermission = 2,
    FailedSave = 4,
    FailedUnknown,
    SystemPrmissionDIalog = 13,
    ShareGuidance,
}

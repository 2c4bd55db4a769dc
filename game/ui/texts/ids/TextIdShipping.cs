namespace Multilingual;

public enum TextIdShipping
{
    NoSelectStartAlertMessage = 0,
    FullReserveAlertMessage,
    LessMaterialAlertMessage,
    Top_List_Title,
    GradeUp_Time,
}

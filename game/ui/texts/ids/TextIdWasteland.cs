namespace Multilingual;

public enum TextIdWasteland
{
    Scene_Title = 0,
    Error_Dialog_NoItem,
    Error_Dialog_NoCoin,
    LimitOpenLevelAlert,
    PreviousDismantlingAlert,
    MoveAreaRepair_Cost,
    BuildingRepair_Cost,
}

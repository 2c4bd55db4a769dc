namespace Multilingual;

public enum TextIdMissionUI
{
    MissionTitleDaily = 13,
    MissionTitleMain,
    MissionTitleEvent,
    MissionTitleHistory,
    MissionTitleObjective,
    DialogRewardText_Item = 1,
    DialogRewardText_Recipe,
    DialogRewardText_AddShop,
    Title,
    DialogRewardMulti_Title,
    RepairMissionTitle,
    RepairAreaMissionTitle,
    MainMissionCompleteDiscription,
    HintButtonText_Default,
    HintButtonText_Facility,
    HintButtonText_Look,
    HintButtonText_Mission,
    HintButtonText_Expedition = 18,
    HintButtonText_Fishing,
    HintButtonText_Shipping,
    HintButtonText_FixedAreaFacility,
    DialogRewardText_And,
    Hint_HandOver,
    Hint_NobodyWaits,
}

namespace Mewkin2;

/// <summary>The kinds of markers over the island. Their numbers are fixed.</summary>
public enum WorldSpaceUIType
{
    Emotion = 1,
    CollectItem = 2,
    EditPark = 6,
    FarmlandPlanting = 8,
    ChatIcon = 10,
    AssignMekwinInfo = 14,
    ContentsLockHint = 16,
    ExpeditionStatus = 17,
    MissionBalloon = 20,
    TextBalloon = 21,
    CreationGridProgress = 22,
    AssignAnimalFarm = 25,
    MissionNotification = 26,
    AssignMewkinSlotIcon = 27,
    PlacementAssignAlertIcon = 29,
    HintWindowIcon = 30,
    CanBuildingIcon = 31,
    FieldSpawnTapCount = 32,
    DecoReward = 33,
    CharaDetail = 34,
    MissionComplete = 35,
    CommonTapAction = 36,
    CoinConsumptionIcon = 37,
    ShippingStatus = 39,
    ArrowIcon = 40,
    UIItemInfo = 41,
    TapAndHoldGage = 42,
    MissionCompleteIconForObject = 43,
    MissionNew = 44,
}

/// <summary>The edge of the screen at which a marker waits whose place is out of sight.</summary>
[Flags]
public enum AdjustWorldUIDirection
{
    None = 0,
    Top = 1,
    Bottom = 2,
    Left = 4,
    Right = 8,
}

namespace Multilingual;

public enum TextIdCommon
{
    RequestCoinTitle = 3,
    RequestCoinNotEnough,
    PleaseRaiseUserLevel,
    CoinName,
    GoldName,
    FreeGoldName,
    DateFormatMonthDay = 10,
    ToMewkinShopIUButton,
    ToAssignUIButton,
    CommonDialogTitle,
    LotteryTicketName,
    RecipeName,
    FacilityName,
    CoinCount,
    ExpName,
    Return,
    OK,
    OpenAreaTokenName,
    LocalNotification_Body_AllEnd,
    Next,
    ComingSoon,
    Using,
    LocalNotification_Body_Letter,
}

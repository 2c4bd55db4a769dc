using Authoring.Texts;
using Multilingual;

namespace Authoring;

/// <summary>What a text says, for screens that never show another one in its place. It stands in one file that way.</summary>
static class Wording
{
    public static string Word(this TextIdAccountRegister id) => AccountRegisterTexts.All[id];
    public static string Word(this TextIdCollectionUI id) => CollectionUITexts.All[id];
    public static string Word(this TextIdCommon id) => CommonTexts.All[id];
    public static string Word(this TextIdEmbedded id) => EmbeddedTexts.All[id];
    public static string Word(this TextIdFacilityAndExpedition id) => FacilityAndExpeditionTexts.All[id];
    public static string Word(this TextIdGame id) => GameTexts.All[id];
    public static string Word(this TextIdLotteryUI id) => LotteryUITexts.All[id];
    public static string Word(this TextIdMewkinDetailUI id) => MewkinDetailUITexts.All[id];
    public static string Word(this TextIdMewkinShopUI id) => MewkinShopUITexts.All[id];
    public static string Word(this TextIdMissionUI id) => MissionUITexts.All[id];
    public static string Word(this TextIdMultipleEditMode id) => MultipleEditModeTexts.All[id];
    public static string Word(this TextIdNews id) => NewsTexts.All[id];
    public static string Word(this TextIdPark id) => ParkTexts.All[id];
    public static string Word(this TextIdPhoto id) => PhotoTexts.All[id];
    public static string Word(this TextIdPuzzleUI id) => PuzzleUITexts.All[id];
    public static string Word(this TextIdSetting id) => SettingTexts.All[id];
    public static string Word(this TextIdShopUI id) => ShopUITexts.All[id];
    public static string Word(this TextIdSortFilter id) => SortFilterTexts.All[id];
    public static string Word(this TextIdStoreUI id) => StoreUITexts.All[id];
    public static string Word(this TextIdTitle id) => TitleTexts.All[id];
    public static string Word(this TextIdUserProfile id) => UserProfileTexts.All[id];
}

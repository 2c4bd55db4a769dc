namespace Mewkin2.Net;

/// <summary>The player's records that a response changed; what did not change is absent.</summary>
[Serializable]
public partial class UserStorage
{
    public User? User;
    public UserSearchingIndex? UserSearchingIndex;
    public UserChara[]? UserChara;
    public UserFacility[]? UserFacility;
    public UserFacilityPossession[]? UserFacilityPossession;
    public UserItem[]? UserItem;
    public UserArea[]? UserArea;
    public UserCharaModel[]? UserCharaModel;
    public UserConversation[]? UserConversation;
    public UserDeco[]? UserDeco;
    public UserExpeditionGroup[]? UserExpeditionGroup;
    public UserExpeditionReward[]? UserExpeditionReward;
    public UserGold? UserGold;
    public UserSetting? UserSetting;
    public bool IsIssue;
    public int Medal;
    public int FirstViewAreaId;
    public DateTime[]? FreeTalkExpTimes;
    public UserSpecialItem[]? UserSpecialItem;
    public UserRecipe[]? UserRecipes;
    public UserStore[]? UserStore;
    public UserPuzzlePass[]? UserPuzzlePass;
    public UserLotteryTicket[]? UserLotteryTicket;
    public UserPuzzleSkill[]? UserPuzzleSkill;
    public UserPuzzle? UserPuzzle;
    public UserMission[]? UserMission;
    public UserDailyMissionSummary? UserDailyMissionSummary;
    public UserObjectiveMissionGroup[]? UserObjectiveMissionGroup;
    public UserCatToy? UserCatToy;
    public UserFixedAreaFacility[]? UserFixedAreaFacility;
    public UserFacilityAnimal[]? UserFacilityAnimal;
    public UserFacilityCreation[]? UserFacilityCreation;
    public UserPresentSummary? UserPresentSummary;
    public UserShipping[]? UserShipping;
    public UserFishing[]? UserFishing;
    public UserFishingActivity[]? UserFishingActivity;
    public UserLure[]? UserLure;
    public UserResearchSummary[]? UserResearchSummary;
    public UserResearch[]? UserResearch;
    public UserToken[]? UserToken;
    public UserUnlockedGameFeature[]? UserUnlockedGameFeature;
    public UserCharaSkin[]? UserCharaSkin;
    public UserLotteryAttribute? UserLotteryAttribute;
    public ShopItemPackages[]? UserShopItemPackages;
    public UserBanner[]? UserBanner;
    public UserSpawnObjectRule[]? UserSpawnObjectRule;
    public UserSubscriptionPass[]? UserSubscriptionPass;
    public UserLoginBonus[]? UserLoginBonus;
    public UserCameraSummary? UserCameraSummary;
    public UserMessageSummary? UserMessageSummary;
}

namespace Mewkin2;

/// <summary>The tables of the player's records.</summary>
public partial class ServerDataManager
{
    public readonly UserTokenData UserToken = new();
    public readonly UserCharaData UserChara = new();
    public readonly UserFacilityData UserFacility = new();
    public readonly UserFacilityCreationData UserFacilityCreation = new();
    public readonly UserFacilityAnimalData UserFacilityAnimal = new();
    public readonly ServerDataModel<Net.UserFacilityPossession, int> UserFacilityPossession = new();
    public readonly UserItemData UserItem = new();
    public readonly UserPuzzlePassData UserPuzzlePass = new();
    public readonly UserAreaData UserArea = new();
    public readonly UserConversationData UserConversation = new();
    public readonly UserDecoData UserDeco = new();
    public readonly UserExpeditionData UserExpedition = new();
    public readonly ServerDataModel<Net.UserExpeditionReward, int> UserExpeditionReward = new();
    public readonly UserShippingData UserShipping = new();
    public readonly UserStoreData UserStore = new();
    public readonly UserPuzzleSkillData UserPuzzleSkill = new();
    public readonly UserMissionData UserMission = new();
    public readonly UserObjectiveMissionGroupData UserObjectiveMissionGroupData = new();
    public readonly UserSpawnObjectRuleData UserSpawnObjectRule = new();
    public readonly UserCharaModelData UserCharaModel = new();
    public readonly UserFixedAreaFacilityData UserFixedAreaFacility = new();
    public readonly UserHaveRecipeData UserHaveRecipe = new();
    public readonly UserLureData UserLure = new();
    public readonly UserResearchSummaryData UserResearchSummary = new();
    public readonly UserResearchData UserResearch = new();
    public readonly ServerDataModel<Net.UserUnlockedGameFeature, int> UserUnlockedGameFeature = new();
    public readonly UserCharaSkinData UserCharaSkin = new();
    public UserShopItemPackageData UserShopItemPackages = new();
    public readonly ServerDataModel<Net.UserSubscriptionPass, string> UserSubscriptionPass = new();
    public readonly ServerDataModel<Net.UserLoginBonus, int> UserLoginBonus = new();
}

using Mewkin2.Net;

namespace Mewkin2.Net
{
    public partial interface IUserFacility : IServerData<string>;
    public partial interface IUserFacilityCreation : IServerData<string>;
}

namespace Mewkin2
{

    public partial class UserTokenData : ServerDataModel<UserToken, int>;
    public partial class UserCharaData : ServerDataModel<UserChara, string>;
    public partial class UserFacilityData : ServerDataModel<IUserFacility, string>;
    public partial class UserFacilityCreationData : ServerDataModel<IUserFacilityCreation, string>;
    public partial class UserFacilityAnimalData : ServerDataModel<UserFacilityAnimal, int>;
    public partial class UserItemData : ServerDataModel<UserItem, int>;
    public partial class UserPuzzlePassData : ServerDataModel<UserPuzzlePass, string>;
    public partial class UserAreaData : ServerDataModel<UserArea, string>;
    public partial class UserConversationData : ServerDataModel<UserConversation, string>;
    public partial class UserDecoData : ServerDataModel<UserDeco, string>;
    public partial class UserExpeditionData : ServerDataModel<UserExpeditionGroup, string>;
    public partial class UserShippingData : ServerDataModel<UserShipping, string>;
    public partial class UserStoreData : ServerDataModel<UserStore, string>;
    public partial class UserPuzzleSkillData : ServerDataModel<UserPuzzleSkill, int>;
    public partial class UserMissionData : ServerDataModel<UserMission, string>;
    public partial class UserObjectiveMissionGroupData : ServerDataModel<UserObjectiveMissionGroup, int>;
    public partial class UserSpawnObjectRuleData : ServerDataModel<UserSpawnObjectRule, int>;
    public partial class UserCharaModelData : ServerDataModel<UserCharaModel, int>;
    public partial class UserFixedAreaFacilityData : ServerDataModel<UserFixedAreaFacility, string>;
    public partial class UserHaveRecipeData : ServerDataModel<UserRecipe, string>;
    public partial class UserLureData : ServerDataModel<UserLure, int>;
    public partial class UserResearchSummaryData : ServerDataModel<UserResearchSummary, int>;
    public partial class UserResearchData : ServerDataModel<UserResearch, int>;
    public partial class UserCharaSkinData : ServerDataModel<UserCharaSkin, int>;
    public partial class UserShopItemPackageData : ServerDataModel<ShopItemPackages, int>;
}

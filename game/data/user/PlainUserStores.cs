using Mewkin2.Net;

namespace Mewkin2;

public class UserCharaSkinData : ServerDataModel<UserCharaSkin, int>;

public class UserFacilityAnimalData : ServerDataModel<UserFacilityAnimal, int>;

public class UserObjectiveMissionGroupData : ServerDataModel<UserObjectiveMissionGroup, int>;

public class UserResearchData : ServerDataModel<UserResearch, int>;

public class UserSpawnObjectRuleData : ServerDataModel<UserSpawnObjectRule, int>;

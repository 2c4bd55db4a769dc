namespace Mewkin2.Net;

public partial interface IUserFacility : IServerData<string>;

public partial interface IUserFacilityCreation : IServerData<string>;

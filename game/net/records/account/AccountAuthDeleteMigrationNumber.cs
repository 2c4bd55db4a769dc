namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthDeleteMigrationNumberRequest;

[Serializable]
public partial class AccountAuthDeleteMigrationNumberResponse : AppResponse;

namespace Mewkin2.Net;

[Serializable]
public partial class MissionListRequest;

[Serializable]
public partial class MissionListResponse : AppResponse;

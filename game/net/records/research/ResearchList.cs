namespace Mewkin2.Net;

[Serializable]
public partial class ResearchListRequest;

[Serializable]
public partial class ResearchListResponse : AppResponse;

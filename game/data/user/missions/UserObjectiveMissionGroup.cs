namespace Mewkin2.Net;

/// <summary>How far the player has come in the steps of an area's objective missions.</summary>
[Serializable]
public partial class UserObjectiveMissionGroup : IServerData<int>
{
    public int AreaId;
    public ObjectiveMissionStep[]? Steps;
    public int ReceivedCount;

    public int GetKey() => AreaId;
}

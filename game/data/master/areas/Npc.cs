namespace Mewkin2.Net;

/// <summary>A visitor.</summary>
[Serializable]
public partial class Npc : IServerData<int>
{
    public int NpcId;
    public string Name;

    public int GetKey() => NpcId;
}

/// <summary>Where a visitor stands in the current area.</summary>
[Serializable]
public class NpcPosition
{
    public int NpcId;
    public PositionInfo PositionInfo;
}

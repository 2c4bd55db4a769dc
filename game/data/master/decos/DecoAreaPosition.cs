namespace Mewkin2.Net;

/// <summary>A block of a park where decorations can stand.</summary>
[Serializable]
public class DecoAreaPosition : IServerData<int>
{
    public int DecoAreaPositionId;
    public int DecoAreaId; // the park's id + 1
    public int PositionId;
    public int MissionId;
    public int OpenUseTime;

    public int GetKey() => DecoAreaPositionId;
}

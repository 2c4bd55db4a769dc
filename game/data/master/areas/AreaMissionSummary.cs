namespace Mewkin2.Net;

[Serializable]
public class AreaMissionSummary
{
    public int AreaId;
    public int MissionTotalCount;
    public int MissionClearCount;

    /// <summary>Stands in for the real rate from 0 on.</summary>
    public float DebugRate { get; set; } = -1;

    public float ProgressRate => DebugRate >= 0 ? DebugRate
        : MissionTotalCount == 0 ? 0
        : (float)MissionClearCount / MissionTotalCount;
}

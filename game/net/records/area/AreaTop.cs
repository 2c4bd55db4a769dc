/*
 * Loads what stands in one area: missions, wastelands, dismantling work, decorations, NPCs and
 * facilities. Lists and summary may each be null, so readers must allow for that.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AreaTopRequest
{
    public int AreaId;
}

[Serializable]
public partial class AreaTopResponse : AppResponse
{
    public AreaMissionSummary? AreaMissionSummary;
    public WastelandInfo[]? WastelandInfo;
    public DismantlingObject[]? DismantlingObjects;
    public DecoPosition[]? DecoPositionInfo;
    public NpcPosition[]? NpcPositionInfo;
    public UserFacilityPosition[]? FacilityPositionInfo;
    public bool IsMove;

    /// <summary>The puzzle that the player left unfinished here.</summary>
    public string? UserPuzzleId;
}

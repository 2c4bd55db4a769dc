namespace Mewkin2.Net;

/// <summary>A production run: one order that a facility works on.</summary>
[Serializable]
public partial class UserFacilityCreation
{
    public string UserFacilityCreationId;
    public string UserFacilityId;

    /// <summary>The field position (a farm's cell) that the run belongs to.</summary>
    public string? UserAreaPositionId;

    public int GridNo;
    public int RecipeId;
    public int CreationCount;

    /// <summary>Seconds from start to end.</summary>
    public int UseTime;

    public int Exp;
    public string[]? LvUpUserCharaIds;
    public DateTime CreationStartDate;
    public DateTime CreationEndDate;
    public int UseTimeDetail;
}

namespace Mewkin2.Net;

/// <summary>One level of a facility: what reaching it costs and what it grants.</summary>
[Serializable]
public partial class FacilityLevel : IServerData<(TypeOfIFacility, int)>, IFixedData
{
    public int FacilityLevelId;
    public int FacilityId;
    public int Level;
    public int SlotNo; // production slots
    public int NeedUserLevel;
    public int NeedCoin;
    public ItemAmount[] NeedItems;
    public int Exp;
    public FacilitySkill[] FacilitySkill;

    public FacilityLevel() { }

    /// <summary>A stand-in for screens that show a level before there is a record of it.</summary>
    public FacilityLevel(int level)
    {
        Level = level;
        NeedUserLevel = 1;
    }

    public (TypeOfIFacility, int) GetKey() => (TypeOfIFacility.Facility, FacilityLevelId);
}

[Serializable]
public class FacilitySkill
{
    public FacilitySkillType FacilitySkillType;
    public int Value; // percent of production time saved
    public int TargetId; // the recipe, where the skill is for one

    public FacilitySkill() { }

    public FacilitySkill(FacilitySkillType type, int value, int targetId)
    {
        FacilitySkillType = type;
        Value = value;
        TargetId = targetId;
    }
}

public enum FacilitySkillType
{
    SpeedUpRecipe = 1,
    SpeedUpAllRecipe = 2,
}

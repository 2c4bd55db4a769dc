using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The levels of facilities and of fishing spots.</summary>
public class FacilityLevelData : ServerDataModel<IFacilityLevel, (TypeOfIFacility, int)>
{
    public static readonly string NewFacilityLevelCheckPrefix = "new_facility_level_{0}";

    /// <summary>Asks for what is saved on everything that the facility makes.</summary>
    public const int AnyRecipe = 0;

    public IFacilityLevel? GetData(TypeOfIFacility type, int facilityId, int level) =>
        Find(record => IsOf(record, type, facilityId) && record.Level == level);

    public IFacilityLevel[] GetAllLevels(TypeOfIFacility type, int facilityId) =>
        Array.FindAll(GetAll(), record => IsOf(record, type, facilityId));

    /// <summary>The percent of production time that the facility's levels so far save for the recipe: the best skill counts.</summary>
    public int GetCreationTimeValue(TypeOfIFacility type, int facilityId, int level, int targetId) => GetAllByList()
        .Where(record => IsOf(record, type, facilityId) && record.Level <= level)
        .SelectMany(record => record.FacilitySkill ?? [])
        .Where(skill => skill.FacilitySkillType == FacilitySkillType.SpeedUpAllRecipe
            || skill.FacilitySkillType == FacilitySkillType.SpeedUpRecipe && skill.TargetId == targetId)
        .Select(skill => skill.Value)
        .DefaultIfEmpty()
        .Max();

    /// <summary>Whether the player's level allows any level-up of this kind, and whether of a facility that the player owns.</summary>
    public (bool Exists, bool IsOwned) CanGradeUpFacility(TypeOfIFacility type)
    {
        var data = ServerDataManager.I;
        var playerLevel = PlayerArea.Level;
        var allowed = Array.FindAll(GetAll(), record => record.TypeOfIFacility == type && record.NeedUserLevel <= playerLevel);
        return (allowed.Length > 0, Array.Exists(allowed, record => data.UserFacility.GetFacilityById(record.FacilityId).Length > 0));
    }

    public string GetNewFacilityLevelKey(TypeOfIFacility type, int facilityId, int level) =>
        string.Format(NewFacilityLevelCheckPrefix, (GetData(type, facilityId, level)
            ?? throw new KeyNotFoundException($"There is no level {level} of {type} {facilityId}.")).FacilityLevelId);

    public bool IsNewFacilityLevel(TypeOfIFacility type, int facilityId, int level) =>
        Preferences.GetInt(GetNewFacilityLevelKey(type, facilityId, level)) == 0;

    public void CheckedFacilityLevel(TypeOfIFacility type, int facilityId, int level)
    {
        Preferences.SetInt(GetNewFacilityLevelKey(type, facilityId, level), 1);
        Preferences.Flush();
    }

    static bool IsOf(IFacilityLevel record, TypeOfIFacility type, int facilityId) =>
        record.TypeOfIFacility == type && record.FacilityId == facilityId;
}

namespace Mewkin2.Net;

/// <summary>What the levels of facilities and of fishing spots have in common.</summary>
public interface IFacilityLevel : IServerData<(TypeOfIFacility, int)>, ILevelUpBuild<IFacility>
{
    int FacilityLevelId { get; }
    int FacilityId { get; }
    int SlotNo { get; }
    int NeedCoin { get; }
    ItemAmount[] NeedItems { get; }
    int Exp { get; }
    FacilitySkill[] FacilitySkill { get; }
    TypeOfIFacility TypeOfIFacility { get; }
    FacilitySkill[] GetSkillsByType(FacilitySkillType type);
}

/*
 * Lets a house's level record be read through the interfaces that the level-up screens share, by
 * passing its own fields on and adding the player-level check, the house lookup and the server
 * request.
 */
namespace Mewkin2.Net;

public partial class FacilityLevel : IFacilityLevel
{
    int IFacilityLevel.FacilityLevelId => FacilityLevelId;
    int IFacilityLevel.FacilityId => FacilityId;
    int IFacilityLevel.SlotNo => SlotNo;
    int IFacilityLevel.NeedCoin => NeedCoin;
    ItemAmount[] IFacilityLevel.NeedItems => NeedItems;
    int IFacilityLevel.Exp => Exp;
    FacilitySkill[] IFacilityLevel.FacilitySkill => FacilitySkill;
    int ILevelUpBuild.Level => Level;
    int ILevelUpBuild.NeedUserLevel => NeedUserLevel;

    public TypeOfIFacility TypeOfIFacility => TypeOfIFacility.Facility;

    /// <summary>
    /// Only the player's level counts here, and reaching it exactly is enough; LevelUpMode asks
    /// CanPay separately before it shows its mark.
    /// </summary>
    public bool CanLevelUp => PlayerArea.Level >= NeedUserLevel;

    public ItemAmount[] PlanningRequireItems => NeedItems;

    public int GetRequireCoin() => NeedCoin;

    public int TargetId => FacilityId;

    public IFacility? TargetData => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, FacilityId));

    /// <summary>
    /// A record without skills gives an empty array, so callers need no null check.
    /// </summary>
    public FacilitySkill[] GetSkillsByType(FacilitySkillType type) =>
        Array.FindAll(FacilitySkill ?? [], skill => skill.FacilitySkillType == type);

    public Task<AppResponse> RequestApi(string userFacilityId, int level) => LevelUpRequests.OfFacility(userFacilityId, level);
}

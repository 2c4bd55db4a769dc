namespace Mewkin2.Net;

public partial class FishingLevel : IFacilityLevel
{
    int IFacilityLevel.Exp => Exp;
    int ILevelUpBuild.Level => Level;

    public int FacilityLevelId => FishingLevelId;
    public int FacilityId => FishingId;
    public int SlotNo => SpotCount;
    public int NeedCoin => RequiredCoin;
    public ItemAmount[] NeedItems => RequiredItems;
    public int NeedUserLevel => RequiredUserLevel;
    public FacilitySkill[] FacilitySkill => [];

    public TypeOfIFacility TypeOfIFacility => TypeOfIFacility.Fishing;

    public bool CanLevelUp => PlayerArea.Level >= RequiredUserLevel;

    public ItemAmount[] PlanningRequireItems => RequiredItems;

    public int GetRequireCoin() => RequiredCoin;

    public int TargetId => FishingId;

    public IFacility? TargetData => ServerDataManager.I.Facility.Get((TypeOfIFacility.Fishing, FishingId));

    public FacilitySkill[] GetSkillsByType(FacilitySkillType type) => [];

    public Task<AppResponse> RequestApi(string userFishingId, int level) => LevelUpRequests.OfBridge(userFishingId, level);
}

/*
 * Lets a port's level serve as an ILevelUpBuild, mostly by passing on fields of its own record.
 * CanLevelUp weighs only the area's level, not coins or items.
 */
namespace Mewkin2.Net;

public partial class ShippingLevel : ILevelUpBuild<Shipping>
{
    int ILevelUpBuild.Level => Level;

    public int NeedUserLevel => RequiredUserLevel;

    public bool CanLevelUp => PlayerArea.Level >= RequiredUserLevel;

    public ItemAmount[] PlanningRequireItems => RequiredItems;

    public int GetRequireCoin() => RequiredCoin;

    public int TargetId => ShippingId;

    public Shipping? TargetData => ServerDataManager.I.Shipping.Get(ShippingId);

    /// <summary>
    /// Null if no skill has this type or the level has no skills.
    /// </summary>
    public ShippingSkill? GetSkillsByType(ShippingSkillType type) =>
        Array.Find(ShippingSkill ?? [], skill => skill.ShippingSkillType == type);

    public Task<AppResponse> RequestApi(string userShippingId, int level) => LevelUpRequests.OfPort(userShippingId, level);
}

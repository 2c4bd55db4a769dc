using Mewkin2.Net;

namespace Mewkin2;

public class ShippingLevelData : ServerDataModel<ShippingLevel, int>
{
    public ShippingLevel? GetData(int shippingId, int level) =>
        Find(record => record.ShippingId == shippingId && record.Level == level);

    public ShippingLevel[] GetAllLevels(int shippingId) => Array.FindAll(GetAll(), record => record.ShippingId == shippingId);

    /// <summary>The percent of a trip's time that the port's levels so far save: the best skill counts, whatever the destination.</summary>
    public int GetShippingTimeValue(int shippingId, int level, int targetId) => GetAllByList()
        .Where(record => record.ShippingId == shippingId && record.Level <= level)
        .SelectMany(record => record.ShippingSkill ?? [])
        .Where(skill => skill.ShippingSkillType == ShippingSkillType.SpeedUp)
        .Select(skill => skill.Value)
        .DefaultIfEmpty()
        .Max();
}

/*
 * Describes one level of a shipping port: its cargo count, what it requires and its skills. The
 * key is ShippingLevelId, so finding a port's level means matching both ShippingId and Level.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ShippingLevel : IServerData<int>, IFixedData
{
    public int ShippingLevelId;
    public int ShippingId;
    public int Level;
    public int CargoCount;
    public int RequiredUserLevel;
    public int RequiredCoin;
    public ItemAmount[] RequiredItems;
    public int Exp;
    public ShippingSkill[] ShippingSkill;

    public int GetKey() => ShippingLevelId;
}

[Serializable]
public class ShippingSkill
{
    public ShippingSkillType ShippingSkillType;
    public int Value; // percent of the trip's time saved
}

public enum ShippingSkillType
{
    SpeedUp = 1,
}

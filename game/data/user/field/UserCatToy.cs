/*
 * Holds the values of a cat toy as plain serializable fields, without logic.
 */
namespace Mewkin2.Net;

[Serializable]
public class UserCatToy
{
    public long AssetPrefixId;
    public long Time;
    public long CharaCount;
    public long JumpCharaCount;
    public float EffectRadius;
    public long LevelForNextToy;
}

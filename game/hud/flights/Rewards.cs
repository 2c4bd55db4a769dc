/*
 * Decides by item category which element of the hud an icon flies to and which trail it draws. The
 * two switches in Grantable hold the rules; Reward and ObjectAmount only hand over their own
 * category, so both get the same answer for the same category.
 */
using Engine.UI;

namespace Mewkin2.Net;

// Where rewards fly to, and what they leave behind on the way.

static partial class Grantable
{
    public static RectTransform? GetThrowTarget(ItemCategory type)
    {
        // Without a hud each arm gives null, so callers must cope with having no target.
        var targets = ServiceLocator<IGameHud>.Instance;
        return type switch
        {
            ItemCategory.Coin => targets?.CoinTarget,
            ItemCategory.StarRuby or ItemCategory.FreeStarRuby => targets?.GoldTarget,
            ItemCategory.UserExp => targets?.ExpTarget,
            ItemCategory.Token => targets?.TokenTarget,
            _ => targets?.ItemTarget,
        };
    }

    /// <summary>
    /// Categories without an arm, StarRuby among them, get the Default trail.
    /// </summary>
    public static UIItemCollectIcon.TrailType GetTrailType(ItemCategory type) => type switch
    {
        ItemCategory.Coin => UIItemCollectIcon.TrailType.Coin,
        ItemCategory.UserExp => UIItemCollectIcon.TrailType.Exp,
        _ => UIItemCollectIcon.TrailType.Default,
    };
}

public partial class Reward
{
    /// <summary>Where its icon flies to when it is collected.</summary>
    public RectTransform? GetThrowTarget() => Grantable.GetThrowTarget(Type);

    public UIItemCollectIcon.TrailType GetTrailType() => Grantable.GetTrailType(Type);
}

public partial class ObjectAmount
{
    public RectTransform? GetThrowTarget() => Grantable.GetThrowTarget(ObjectType);

    public UIItemCollectIcon.TrailType GetTrailType() => Grantable.GetTrailType(ObjectType);
}

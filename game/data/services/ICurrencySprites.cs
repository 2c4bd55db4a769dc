using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The icons of what has no record of its own.</summary>
public interface ICurrencySprites
{
    Sprite? CoinSprite { get; }
    Sprite? CoinMSprite { get; } // the large one
    Sprite? ExpSprite { get; }
    Sprite? LotteryTicketSprite { get; }
    Sprite? DecoTicketSprite { get; }
    Sprite? GetGoldSprite(UIGoldIcon.Type type);

    /// <summary>The icon of the free token of this kind.</summary>
    Sprite? GetTokenSprite(TokenType type);
    Sprite? GetSubscriptionSprite(SubscriptionPassType type);
}

public partial class UIGoldIcon
{
    public enum Type
    {
        Free = 0,
        Paid = 1,
        Both = 2,
    }
}

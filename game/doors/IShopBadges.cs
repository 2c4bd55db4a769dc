using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Which things of the shop are marked new.</summary>
public interface IShopBadges
{
    bool IsNew(int shopCategory, int id);

    /// <summary>The mark is stored with the next flush of the preferences.</summary>
    void MarkNew(ShopItemCategory category, int id);
}

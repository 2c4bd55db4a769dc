using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The marks on what is new in the shop.</summary>
public static class ShopUtil
{
    const string NewShowItemIDPrefix = "new_shop_item_";

    static readonly NewMarks<(ShopItemCategory Category, int Id)> marks = new(static good => GetNewShopItemKey(good.Category, good.Id));

    static string GetNewShopItemKey(ShopItemCategory category, int id) => $"{NewShowItemIDPrefix}{category}_{id}";

    /// <summary>Stored with the next flush of the preferences.</summary>
    public static void SetNewShopItemBadge(ShopItemCategory category, int id, bool isEnable) => marks.Set((category, id), isEnable);

    public static bool IsNewShopItemBadge(ShopItemCategory category, int id) => marks.IsNew((category, id));

    /// <inheritdoc cref="NewMarks{T}.See"/>
    public static bool See(ShopItemCategory category, int id) => marks.See((category, id));

    public static void ClearTempBadgeList() => marks.Forget();
}

/*
 * Keeps one record of packages for each shop category, with the category's number as key.
 * GetOnSale filters a category at each call, and gives nothing for an unknown one. CopyValue
 * merges incoming packages into the stored record.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the item shop sells, by category. A purchase brings single packages; the others stay.</summary>
public class UserShopItemPackageData : ServerDataModel<ShopItemPackages, int>, IValueUpdatable<ShopItemPackages>
{
    /// <summary>What this player can buy now.</summary>
    public IEnumerable<ShopItemPackage> GetOnSale(ShopItemCategory category)
        => (Get((int)category)?.ShopItemPackageStructs ?? [])
            .Where(static package => package is { IsSoldOut: false, IsLevelLocked: false, ShopItemDisabled: null });

    /// <summary>
    /// Matches packages by ShopItemPackageId: a known one is replaced in its place, a new one goes
    /// to the end. Stored A, B and incoming B, C give A, new B, C. An incoming null list changes
    /// nothing.
    /// </summary>
    public void CopyValue(ShopItemPackages incoming, ShopItemPackages stored)
    {
        if (incoming.ShopItemPackageStructs is not { } packages)
            return;
        var merged = new List<ShopItemPackage>(stored.ShopItemPackageStructs ?? []);
        foreach (var package in packages)
        {
            var place = merged.FindIndex(known => known.ShopItemPackageId == package.ShopItemPackageId);
            if (place < 0)
                merged.Add(package);
            else
                merged[place] = package;
        }
        stored.ShopItemPackageStructs = [.. merged];
    }
}

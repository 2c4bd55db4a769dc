/*
 * Answers the shop's questions about a premium package from its raw fields, and loads its icon.
 * The cost checks look at the first cost only and are false when Costs is null or empty.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class PremiumShopPackage : IIconRecord
{
    public bool InfinityPurchase => MaxStock == 0;

    public bool HasDiscount => Costs is [{ OriginalAmount: not null }, ..];

    public bool IsMultiContents => Contents is { Length: > 1 };

    public bool IsUnavailable => Status == PremiumShopPackageStatus.Unavailable;
    public bool IsActivatable => Status == PremiumShopPackageStatus.Activatable;
    public bool IsActivated => Status == PremiumShopPackageStatus.Activated;

    /// <summary>Only premium currency that was bought pays for it.</summary>
    public bool IsPaidRubyOnly => Costs is [{ ObjectType: ItemCategory.StarRuby }, ..];

    /// <summary>
    /// The category picks the folder, and the whole path is put in lower case: a Bundle with
    /// "Gift_01" gives "ui/itemshop/valuepack/gift_01". An unlisted category gives an empty path,
    /// which LoadIconAsync answers with null without loading.
    /// </summary>
    public string GetIconPath()
    {
        var folder = Category switch
        {
            PremiumShopPackageCategory.Pass => "pass",
            PremiumShopPackageCategory.Bundle => "valuepack",
            PremiumShopPackageCategory.PuzzleSkill => "puzzleskill",
            PremiumShopPackageCategory.Token => "elixir",
            PremiumShopPackageCategory.SubscriptionPass => "subscription",
            _ => null,
        };
        return folder is null ? "" : $"ui/itemshop/{folder}/{IconAssetName}".ToLowerInvariant();
    }

    public async Task<Sprite?> LoadIconAsync(CancellationToken cancellation = default) => GetIconPath() is { Length: > 0 } path
        ? await RecordAssets.Load<Sprite>(path).WaitAsync(cancellation)
        : null;

    /// <summary>
    /// Nothing is kept on the package, so the cache flag is dropped here.
    /// </summary>
    Task<Sprite?> IIconRecord.LoadIconAsync(bool cache, CancellationToken cancellation) => LoadIconAsync(cancellation);

    public void LoadIcon(Action<Sprite?>? callback) => LoadIconAsync().HandTo(callback);
}

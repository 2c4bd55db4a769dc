/*
 * Works out from a shop package's raw data how the shop shows, sorts and prices it. Most answers
 * rest on the first entry of Content and of Costs, read through MainContent and MainCost, which
 * are null when there is no entry. The player's balance, level and the houses are looked up at
 * each call, so the answers follow the current data. Icons go two ways: a set shows the picture of
 * its series, cached here for each SeriesIconType, and anything else shows the icon of its main
 * content, found through Grantable.
 */
using Engine.Rendering;

namespace Mewkin2.Net;

public partial class ShopItemPackage : ISortableData
{
    public enum SeriesIconType
    {
        Default = 0,
        SetItem = 1,
    }

    /// <summary>
    /// Used as a series number when the picture of the real series is asked for, so the fallback
    /// comes from the same folder as the picture it replaces.
    /// </summary>
    public const int DummyIconId = 1001;

    public Sprite? CachedSeriesIcon { get; private set; }
    public Sprite? CachedSeriesSetItemIcon { get; private set; }

    /// <summary>
    /// The list pattern covers null and empty arrays alike, so callers need only one null check.
    /// </summary>
    ShopItem? MainContent => Content is [var main, ..] ? main : null;
    ObjectAmount? MainCost => Costs is [var cost, ..] ? cost : null;
    ItemCategory ContentType => (ItemCategory)itemCategory;

    /// <summary>
    /// Gives -1 without content, which GetIconRecord takes as a sign that there is no icon.
    /// </summary>
    public int GetContentId() => MainContent?.ContentId ?? -1;

    /// <summary>A building site is sold for the house that it becomes.</summary>
    public bool Sells(int contentId) => GetContentId() == contentId
        || Category == ShopItemCategory.Facility && FacilityPlan.GetByFacilityId(GetContentId())?.CreateFacilityId == contentId;

    /// <summary>The kind of the main content, an ItemCategory value; 0 without one.</summary>
    public int itemCategory => MainContent?.ItemCategory ?? 0;

    public ItemCategory priceItemCategory => MainCost?.ObjectType ?? 0;
    public int price => MainCost?.Amount ?? 0;

    public bool IsCoin => priceItemCategory == ItemCategory.Coin;

    /// <summary>Only premium currency that was bought pays for it.</summary>
    public bool IsPaidStarRuby => priceItemCategory == ItemCategory.StarRuby;

    public bool IsAnyStarRuby => priceItemCategory is ItemCategory.AnyStarRuby or ItemCategory.FreeStarRuby;
    public bool IsStarRuby => IsPaidStarRuby || IsAnyStarRuby;
    public UIGoldIcon.Type GoldIconType => UIGoldIcon.Type.Paid;

    /// <summary>
    /// Without a cost the price is 0, so a balance of 0 is enough.
    /// </summary>
    public bool IsEnoughCurrencyAmount => GetCurrentCurrencyAmount() >= price;

    /// <summary>
    /// Free and bought premium currency count together, unless the price asks for the bought kind:
    /// then only PaidGold counts. Data that is not there yet counts as 0.
    /// </summary>
    public int GetCurrentCurrencyAmount()
    {
        var data = ServerDataManager.I;
        if (IsAnyStarRuby)
            return data.UserGold?.Sum ?? 0;
        return (IsPaidStarRuby ? data.UserGold?.PaidGold : data.User?.Coin) ?? 0;
    }

    public Sprite? GetPriceIcon() => Grantable.GetCommonIcon(priceItemCategory);

    public int SortId => ShopItemPackageId;
    public string SortName => PackageName;
    /// <summary>
    /// The same for all packages, as are SortDate and SortParamTotal, so sorting by one of these
    /// tells no two packages apart.
    /// </summary>
    public int SortNum => 0;
    public DateTime SortDate => Constant.DefaultDate;
    public int SortParamTotal => 0;

    /// <summary>
    /// Ranks by kind, not by a stored rarity: plans for default houses 1, for animal farms 2,
    /// animals 3, plans for farmland 4. The cast to a nullable type lets a plan whose house isn't
    /// found fall to 0.
    /// </summary>
    public int SortRarity => ContentType switch
    {
        ItemCategory.FacilityAnimal => 3,
        ItemCategory.FacilityPlan => (FacilityType?)ContentFacility?.FacilityType switch
        {
            FacilityType.Default => 1,
            FacilityType.AnimalFarm => 2,
            FacilityType.Farmland => 4,
            _ => 0,
        },
        _ => 0,
    };

    /// <summary>The player has to reach a level first.</summary>
    public bool IsLevelLocked => (AreaId != 0 ? PlayerArea.Level : ServerDataManager.I.User?.MaxAreaLevel ?? 0) < PurchaseLimitLevel;

    /// <summary>New things come first, what the player's level doesn't allow yet comes last.</summary>
    public int SortParam(int id)
    {
        // Checked before the badge, so a new package that is still locked doesn't move to the
        // front. Locked ones are ordered by the level they need: -1 for new, 0 for the rest, then
        // 5 before 12.
        if (IsLevelLocked)
            return PurchaseLimitLevel;
        return ShopUtil.IsNewShopItemBadge((ShopItemCategory)id, GetContentId()) ? -1 : 0;
    }

    /// <summary>
    /// Both the package's own flag and the kind must allow it. Houses and their plans count only
    /// when they stand on the grid, and a house that isn't found shows no count.
    /// </summary>
    public bool IsShowRemainCount => ShowRemainPurchaseCount && ContentType switch
    {
        ItemCategory.Chara or ItemCategory.Deco or ItemCategory.CharaModel or ItemCategory.FacilityAnimal
            or ItemCategory.PuzzlePass => true,
        ItemCategory.Facility or ItemCategory.FacilityPlan => ContentFacility?.IsGridFacility ?? false,
        _ => false,
    };

    /// <summary>How many of the main content the player has.</summary>
    public int GetPossessionCount() => Grantable.GetPossessionCount(ContentType, GetContentId());

    /// <summary>The icon of the main content; none for kinds that have none.</summary>
    public void GetIcon(Action<Sprite?>? callback)
    {
        // The callback is called even when there is no icon, so that a caller can clear the
        // picture it showed before.
        if (IconRecord is { } record)
            record.LoadIcon(callback);
        else
            callback?.Invoke(null);
    }

    public void LoadItemIcon(Item? item, Action<Sprite?>? callback)
    {
        if (item is null)
            callback?.Invoke(null);
        else
            item.LoadIcon(callback);
    }

    /// <summary>Whose icon it shows; none for kinds that have none.</summary>
    public IIconRecord? IconRecord => IsSetBuy ? SeriesPicture(SeriesIconType.Default) : GetIconRecord();

    /// <summary>
    /// The wrapper holds no picture itself. It loads through this package, so a new wrapper still
    /// finds what an earlier one cached.
    /// </summary>
    public IIconRecord SeriesPicture(SeriesIconType type) => new SeriesIcon(this, type);

    /// <summary>Several things of the series in one picture.</summary>
    sealed class SeriesIcon(ShopItemPackage set, SeriesIconType type) : IIconRecord
    {
        public Task<Sprite?> LoadIconAsync(bool cache, CancellationToken cancellation)
            => set.LoadSeriesIconAsync(type, cache, cancellation);
    }

    /// <summary>
    /// A negative package id or a missing main content has no record to look up.
    /// </summary>
    IIconRecord? GetIconRecord()
        => ShopItemPackageId < 0 || GetContentId() < 0 ? null : Grantable.GetIconRecord(ContentType, GetContentId());

    public bool IsPuzzlePass => ContentType == ItemCategory.PuzzlePass;
    public bool IsFacilityAnimal => ContentType == ItemCategory.FacilityAnimal;

    /// <summary>The house itself, its building site, or the home of the animal.</summary>
    public IFacility? ContentFacility => ContentType switch
    {
        ItemCategory.Facility or ItemCategory.FacilityPlan => GetFacility(GetContentId()),
        ItemCategory.FacilityAnimal => GetFacility(ServerDataManager.I.FacilityAnimal.Get(GetContentId())?.FacilityId ?? 0),
        _ => null,
    };

    /// <summary>The island for which a house is made that can't stand here.</summary>
    public Area? OtherArea => ContentFacility is { IsOtherAreaFacility: true } house ? ServerDataManager.I.Area.Get(house.AreaId) : null;

    /// <summary>
    /// The key pairs the type with the id, as the table is searched by both.
    /// </summary>
    static IFacility? GetFacility(int id) => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, id));

    /// <summary>
    /// The series number is padded to four digits: series 12 ends in "_0012", or in "set_0012" for
    /// a set.
    /// </summary>
    public static string GetIconPath(int seriesId, SeriesIconType type) => type == SeriesIconType.SetItem
        ? $"ui/shop/decoseriessetthumbnail/shop_decoseries_set_{seriesId:D4}"
        : $"ui/shop/seriesthumbnail/shop_decoseries_{seriesId:D4}";

    public Sprite? GetCacheIcon(SeriesIconType type) => type == SeriesIconType.SetItem ? CachedSeriesSetItemIcon : CachedSeriesIcon;

    public void GetSeriesIcon(SeriesIconType type, Action<Sprite?>? callback, bool cache = true) =>
        LoadSeriesIconAsync(type, cache).HandTo(callback);

    /// <summary>
    /// With cache off, the result isn't stored, though a picture cached earlier is still passed on.
    /// </summary>
    public Task<Sprite?> LoadSeriesIconAsync(SeriesIconType type, bool cache = true, CancellationToken cancellation = default) =>
        RecordAssets.LoadIcon(GetCacheIcon(type), GetIconPath(SeriesId, type), GetIconPath(DummyIconId, type),
            cache ? icon => KeepSeriesIcon(type, icon) : null, cancellation);

    /// <summary>
    /// Must choose the same slot as GetCacheIcon, or one type would show the other's picture.
    /// </summary>
    void KeepSeriesIcon(SeriesIconType type, Sprite icon)
    {
        if (type == SeriesIconType.SetItem)
            CachedSeriesSetItemIcon = icon;
        else
            CachedSeriesIcon = icon;
    }
}

/*
 * Defines the ways to sort and the filters for each kind of list, and makes filters from the data
 * of ServerDataManager. Each call makes new objects, and chosen filters are found by reference, so
 * a caller has to go on using the filters that its choices came from.
 */
using Mewkin2.Net;
using Multilingual;
using static Mewkin2.FilterUserData.FacilityDecoSize;
using static Multilingual.TextIdSortFilter;
using Sort = Mewkin2.SortUserData.Type;

namespace Mewkin2;

public sealed partial class UISortFilterDialog
{
    /// <summary>What each kind of list offers.</summary>
    /// <returns>The direction where it is always the same, the ways to sort, and the filters.</returns>
    public static (bool? IsAscending, List<SortInfo> Sorts, List<FilterCategoryInfo> Filters) GetSortFilterTemplete(ViewType viewType)
    {
        // The sub types count in the order given: By(Sort.Rarity, true, Sort.Get) puts equal
        // rarities in order by Get.
        SortInfo By(Sort type, bool shouldSave, params Sort[] subTypes) => new(type, shouldSave, viewType, subTypes);
        return viewType switch
        {
            ViewType.Facility => (false, [By(Sort.Get, false)], []),
            ViewType.Deco => (null, [By(Sort.Get, true), By(Sort.Id, true), By(Sort.Size, true)], [GetSizes()]),
            ViewType.Puzzle => (false, [By(Sort.Rarity, false), By(Sort.Get, false), By(Sort.Id, false, Sort.Rarity)], []),
            ViewType.Item => (true, [By(Sort.Id, false), By(Sort.Count, false)], []),
            ViewType.Clothes => (null, [
                By(Sort.Get, true, Sort.Id, Sort.Count),
                By(Sort.Rarity, true, Sort.Get),
                By(Sort.Used, true, Sort.LastUseTime, Sort.Get, Sort.Id, Sort.Count),
                By(Sort.Id, true, Sort.Count),
            ], []),
            _ => (null, [], []),
        };
    }

    /// <summary>Those that decorations have.</summary>
    static FilterCategoryInfo GetSizes()
    {
        // The number of the enum member becomes the FilterId, so it can be cast back when the
        // filter is applied.
        static FilterInfo Of(FilterUserData.FacilityDecoSize size, TextIdSortFilter name) => new((int)size, Text(name));
        return new(FilterUserData.Category.Size,
            Of(Size1x1, FilterName_Size_1x1),
            Of(Size1x2, FilterName_Size_1x2),
            Of(Size2x2, FilterName_Size_2x2),
            Of(Size3x1, FilterName_Size_3x1),
            Of(Size3x3, FilterName_Size_3x3),
            Of(Size4x1, FilterName_Size_4x1));
    }

    /// <summary>
    /// The ids come from the colours' own numbering, so a FilterId means something only together
    /// with its Category.
    /// </summary>
    public static FilterInfo[] GetColorFilterInfos()
        => [.. ServerDataManager.I.ColorVariation.GetAll().Select(static color => new FilterInfo(color.ColorVariationId, color.Name))];

    public static FilterInfo[] GetSeriesFilterInfos()
        => [.. ServerDataManager.I.DecoTheme.GetAll().Select(static theme => new FilterInfo(theme.DecoThemeId, theme.Name))];

    /// <summary>What puzzles yield, each once.</summary>
    public static FilterInfo[] GetItemFilterInfos()
        => [.. ServerDataManager.I.PuzzlePass.GetAll().Select(ToItemFilter).DistinctBy(static info => info.Name)];

    /// <summary>
    /// Coin passes share the id -1, whatever their pieces are. Other passes take the id and the
    /// name of their main piece's reward; without such a piece they get id 0 and an empty name.
    /// GetItemFilterInfos keeps the first filter of each name, so nameless ones become one entry,
    /// and of two rewards with the same name only the first id remains.
    /// </summary>
    static FilterInfo ToItemFilter(PuzzlePass pass)
    {
        if (pass.PuzzlePassType == PuzzlePassType.Coin)
            return new FilterInfo(-1, Text(TextIdCommon.CoinName));
        var piece = pass.GetMainPuzzlePiece();
        return new FilterInfo(piece?.RewardId ?? 0, piece is null ? "" : Grantable.GetName(piece.RewardType, piece.RewardId) ?? "");
    }
}

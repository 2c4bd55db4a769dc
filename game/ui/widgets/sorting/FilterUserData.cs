/*
 * Narrows lists of sortable records by categories and ids. The dictionary overload runs Union once
 * per category and feeds its result to the next, while Union collects the records that fit any id
 * of one category. Matches holds the rule for a single record, category and id, and reads the id
 * differently for each category. Nothing is kept between calls, and the lists passed in are not
 * changed.
 */
using Engine.Rendering;
using Mewkin2.Net;
using static Multilingual.TextIdSortFilter;

namespace Mewkin2;

/// <summary>Leaves those of a list that match what the player asks for.</summary>
public sealed class FilterUserData
{
    public enum Type
    {
        All = 0,
        RarityRank1 = 1,
        RarityRank2 = 2,
        RarityRank3 = 3,
        RarityRank4 = 4,
    }

    public enum Category
    {
        Rarity = 0,
        Locked = 1,
        Color = 2,
        Size = 3,
        Series = 4,
        Motion = 5,
        TicketType = 6,
        Item = 7,
        Amount = 8,
        ItemType = 9,
    }

    /// <summary>Steps of a grid whose cells are half as wide: two each way make 1 × 1. The number holds both sides.</summary>
    public enum FacilityDecoSize
    {
        /// <summary>
        /// Twice one side times 100, plus twice the other: 2 × 3 is 4 * 100 + 6 = 406, and 7 × 2 is
        /// 14 * 100 + 4 = 1404.
        /// </summary>
        Size1x1 = 202,
        Size1x2 = 204,
        Size2x2 = 404,
        Size2x3 = 406,
        Size2x4 = 408,
        Size2x5 = 410,
        Size3x1 = 602,
        Size3x3 = 606,
        Size4x1 = 802,
        Size4x2 = 804,
        Size4x4 = 808,
        Size5x5 = 1010,
        Size7x2 = 1404,
    }

    /// <summary>Stands for all puzzles with a task, for tickets that yield coins, and for all that is made or caught.</summary>
    const int SpecialId = -1;

    public List<T> Filter<T>(List<T> list, Type type) where T : ISortableData
        => [.. list.Where(record => type == Type.All || record.SortRarity == (int)type)];

    /// <summary>Ids of one category widen the choice, categories narrow it. Without any the list itself comes back.</summary>
    public static List<T> Filter<T>(List<T> list, Dictionary<int, List<int>> categoryDictionary) where T : ISortableData
    {
        // Rarity 3 and 4 with color 2 leaves records of either rarity that also have that color. A
        // category with an empty id list is passed over and doesn't empty the result.
        foreach (var (category, ids) in categoryDictionary)
            if (ids.Count > 0)
                list = Union(list, (Category)category, ids);
        return list;
    }

    static List<T> Union<T>(List<T> list, Category category, List<int> ids) where T : ISortableData
    {
        var found = new List<T>();
        // Compares by reference, so a record that fits two ids is added once, while two equal but
        // separate records both stay. The result is ordered by id first, then by place in the
        // list.
        var taken = new HashSet<ISortableData>(ReferenceEqualityComparer.Instance);
        foreach (var id in ids)
            foreach (var record in list)
                if (Matches(record, category, id) && taken.Add(record))
                    found.Add(record);
        return found;
    }

    public static List<T> Filter<T>(List<T> list, Category category, int id) where T : ISortableData
        => [.. list.Where(record => Matches(record, category, id))];

    /// <summary>
    /// A record without the interface that a category reads doesn't match. Size 406 is split into 4
    /// and 6 and fits 4 by 6 or 6 by 4. A ticket with a task matches only SpecialId, not its
    /// rarity. Amount ignores the id and asks just for more than zero, and ItemType expects the
    /// item type in SortParamTotal.
    /// </summary>
    static bool Matches(ISortableData record, Category category, int id) => category switch
    {
        Category.Rarity => record.SortRarity == id,
        Category.Color => DecoOf(record) is { } deco && deco.ColorVariationId == id,
        Category.Size => record is ISortableSizeData { SortObjectSize: var size } && HasSize(size, id / 100, id % 100),
        Category.Series => DecoOf(record) is { } deco && deco.ThemeId == id,
        Category.Motion => DecoOf(record) is { } deco && id == (deco.ActionType == DecoActionType.Playable ? 1 : 0),
        Category.TicketType => record is ISortablePuzzlePassData { FilterPuzzlePassInfo: var ticket }
            && id == (ticket.IsProblem ? SpecialId : (int)ticket.Rarity),
        Category.Item => record is ISortablePuzzlePassData { FilterPuzzlePassInfo: var ticket }
            && (id == SpecialId ? ticket.PuzzlePassType == PuzzlePassType.Coin : ticket.GetMainPuzzlePiece()?.RewardId == id),
        Category.Amount => record.SortNum > 0,
        Category.ItemType => id == SpecialId
            ? (ItemType)record.SortParamTotal is ItemType.PrimaryProduct or ItemType.SecondaryProduct or ItemType.Fish
            : record.SortParamTotal == id,
        _ => false,
    };

    /// <summary>
    /// Null both for a record that is no decoration and for one without its info; either way the
    /// decoration categories reject it.
    /// </summary>
    static Deco? DecoOf(ISortableData record) => (record as ISortableDecoData)?.FilterUserDecoInfo?.Deco;

    /// <summary>However it is turned.</summary>
    static bool HasSize(ObjectSize size, int one, int other) => size.X == one && size.Y == other || size.X == other && size.Y == one;

    /// <summary>Ranks are shown by their badges.</summary>
    public static string GetFilterName(Type type) => "";

    /// <summary>
    /// The ranks are cast straight to CharaRarity, so the numbers of both enumerations have to
    /// agree.
    /// </summary>
    public static Sprite? GetFilterNameSprite(Type type) => type == Type.All ? null : CommonUI.I.GetCharaRaritySprite((CharaRarity)type);

    /// <summary>
    /// Locked and Amount have no heading and get an empty one.
    /// </summary>
    public static string GetFilterCategoryName(Category category) => category switch
    {
        Category.Rarity => Text(FilterCategoryName_Rarity),
        Category.Color => Text(FilterCategoryName_Color),
        Category.Size => Text(FilterCategoryName_Size),
        Category.Series => Text(FilterCategoryName_Series),
        Category.Motion => Text(FilterCategoryName_Motion),
        Category.TicketType => Text(FilterCategoryName_TicketType),
        Category.Item => Text(FilterCategoryName_Item),
        Category.ItemType => Text(FilterCategoryName_ItemType),
        _ => "",
    };
}

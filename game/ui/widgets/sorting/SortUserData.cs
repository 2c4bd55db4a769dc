using Mewkin2.Net;
using static Multilingual.TextIdSortFilter;

namespace Mewkin2;

/// <summary>Puts a list in order by one key, or by several of which the next one decides between equals.</summary>
public sealed class SortUserData
{
    public enum Type
    {
        Get = 0,
        Rarity = 1,
        Name = 2,
        ParamTotal = 3,
        Param = 4,
        Count = 5,
        Id = 6,
        Size = 7,
        LastUseTime = 8,
        Used = 9,
    }

    /// <summary>One of several keys.</summary>
    /// <param name="Type">The key.</param>
    /// <param name="IsAscending">The smaller comes first.</param>
    /// <param name="SubType">Which of the Mewkins' parameters, for <see cref="Type.Param"/>.</param>
    public sealed record Param(Type Type, bool IsAscending, int SubType = -1);

    /// <param name="list">Is put in order itself.</param>
    /// <param name="type">The key.</param>
    /// <param name="subType">Which of the Mewkins' parameters, for <see cref="Type.Param"/>.</param>
    /// <param name="isAscending">Otherwise everything comes the other way round.</param>
    /// <param name="specialConditions">Decides before the key, where it doesn't answer 0.</param>
    public List<T> Sort<T>(
        List<T> list, Type type, int subType, bool isAscending, Comparison<T>? specialConditions = null) where T : ISortableData
    {
        list.Sort((x, y) =>
        {
            var order = specialConditions?.Invoke(x, y) ?? 0;
            if (order == 0)
                order = Compare(x, y, type, subType);
            return order != 0 ? order : x.SortId.CompareTo(y.SortId);
        });
        if (!isAscending)
            list.Reverse();
        return list;
    }

    public T[] Sort<T>(T[] array, Type type, int subType, bool isAscending, Comparison<T>? specialConditions = null) where T : ISortableData
        => [.. Sort(array.ToList(), type, subType, isAscending, specialConditions)];

    /// <summary>Equals come in the order of their ids, whichever way the keys go.</summary>
    public List<T> Sort<T>(List<T> list, params Param[] keys) where T : ISortableData
    {
        try
        {
            list.Sort((x, y) => Compare(x, y, keys));
        }
        catch (InvalidOperationException error)
        {
            Faults.Warn($"A list can't be sorted: {error.InnerException?.Message}");
        }
        return list;
    }

    public T[] Sort<T>(T[] array, params Param[] keys) where T : ISortableData => [.. Sort(array.ToList(), keys)];

    static int Compare(ISortableData x, ISortableData y, Param[] keys)
    {
        foreach (var key in keys)
        {
            var order = key.IsAscending ? Compare(x, y, key.Type, key.SubType) : Compare(y, x, key.Type, key.SubType);
            if (order != 0)
                return order;
        }
        return x.SortId.CompareTo(y.SortId);
    }

    static int Compare(ISortableData x, ISortableData y, Type type, int subType) => type switch
    {
        Type.Get => x.SortDate.CompareTo(y.SortDate),
        Type.Rarity => x.SortRarity.CompareTo(y.SortRarity),
        Type.Name => Multilingual.JapaneseSearch.Compare(x.SortName, y.SortName),
        Type.ParamTotal => x.SortParamTotal.CompareTo(y.SortParamTotal),
        Type.Param => x.SortParam(subType).CompareTo(y.SortParam(subType)),
        Type.Count => x.SortNum.CompareTo(y.SortNum),
        Type.Id => x.SortId.CompareTo(y.SortId),
        Type.Size => CompareSizes(x, y),
        Type.LastUseTime => CompareUses(x, y),
        Type.Used => x is ISortableCharaModelData one && y is ISortableCharaModelData other
            ? one.Used.CompareTo(other.Used)
            : x.SortId.CompareTo(y.SortId),
        _ => 0,
    };

    /// <summary>Of two that take the same room, the longer one is the larger.</summary>
    static int CompareSizes(ISortableData x, ISortableData y)
    {
        if (x is not ISortableSizeData { SortObjectSize: var one } || y is not ISortableSizeData { SortObjectSize: var other })
            return x.SortId.CompareTo(y.SortId);
        var order = one.Area.CompareTo(other.Area);
        return order != 0 ? order : Math.Max(one.X, one.Y).CompareTo(Math.Max(other.X, other.Y));
    }

    static int CompareUses(ISortableData x, ISortableData y) => (x, y) switch
    {
        (ISortableDecoData one, ISortableDecoData other) => one.SortLastUseTime.CompareTo(other.SortLastUseTime),
        (ISortableCharaModelData one, ISortableCharaModelData other) => one.SortLastUseTime.CompareTo(other.SortLastUseTime),
        _ => 0,
    };

    public static string GetSortName(Type type, int subType, UISortFilterDialog.ViewType viewType) => type switch
    {
        Type.Get => Text(SortName_Get),
        Type.Rarity => Text(viewType == UISortFilterDialog.ViewType.Clothes ? SortName_Rarity_Clothes : SortName_Rarity),
        Type.Name => Text(SortName_Name),
        Type.ParamTotal => Text(SortName_ParamTortal),
        Type.Param => UserCharaParamView.GetParamName(subType),
        Type.Count => Text(SortName_Count),
        Type.Id => Text(SortName_Id),
        Type.Size => Text(SortName_Size),
        Type.Used => Text(SortName_UnUsed),
        _ => "",
    };
}

/// <summary>Reads that ask the index first, and sorts that keep the order of equals.</summary>
public static class ListExtension
{
    const int MinCountThreshold = 16;

    public static bool IsIndexOutOfRange<T>([NotNullWhen(false)] this IList<T>? list, int index)
        => list is null || (uint)index >= (uint)list.Count;

    public static bool IsIndexOutOfRangeOrNull<T>([NotNullWhen(false)] this IList<T>? list, int index)
        => list.IsIndexOutOfRange(index) || list[index] is null;

    public static bool TryGetValue<T>(this IList<T>? list, int index, [MaybeNullWhen(false)] out T value)
    {
        var isMissing = list.IsIndexOutOfRangeOrNull(index);
        value = isMissing ? default : list![index];
        return !isMissing;
    }

    public static void SafeSort<T>(this IList<T> list, IComparer<T>? comparer, int thresholdCount = MinCountThreshold)
    {
        if (list.Count > thresholdCount)
            list.MergeSort(comparer, thresholdCount);
        else
            list.InsertionSort(comparer);
    }

    public static void InsertionSort<T>(this IList<T> list, IComparer<T>? comparer)
        => list.InsertionSort(0, list.Count, comparer);

    public static void InsertionSort<T>(this IList<T> list, int index, int count, IComparer<T>? comparer)
    {
        comparer ??= Comparer<T>.Default;
        for (var next = index + 1; next < index + count; next++)
        {
            var item = list[next];
            var place = next;
            for (; place > index && comparer.Compare(list[place - 1], item) > 0; place--)
                list[place] = list[place - 1];
            list[place] = item;
        }
    }

    public static void MergeSort<T>(this IList<T> list, IComparer<T>? comparer, int minUnit)
        => list.MergeSort(0, list.Count, comparer, minUnit);

    /// <param name="minUnit">Runs of this length, at least 1, are sorted by insertion before they are merged.</param>
    public static void MergeSort<T>(this IList<T> list, int index, int count, IComparer<T>? comparer, int minUnit)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(minUnit, 1);
        comparer ??= Comparer<T>.Default;
        var end = index + count;
        for (var start = index; start < end; start += minUnit)
            list.InsertionSort(start, Math.Min(minUnit, end - start), comparer);
        var buffer = new T[count];
        for (var unit = minUnit; unit < count; unit *= 2)
            for (var start = index; start + unit < end; start += 2 * unit)
                Merge(list, start, start + unit, Math.Min(end, start + 2 * unit), buffer, comparer);
    }

    /// <summary>Merges two neighbouring sorted runs; only the left one has to be put aside.</summary>
    static void Merge<T>(IList<T> list, int start, int middle, int end, T[] buffer, IComparer<T> comparer)
    {
        var leftCount = middle - start;
        for (var i = 0; i < leftCount; i++)
            buffer[i] = list[start + i];
        var (left, right, to) = (0, middle, start);
        while (left < leftCount)
            list[to++] = right >= end || comparer.Compare(buffer[left], list[right]) <= 0 ? buffer[left++] : list[right++];
    }
}

/*
 * Adds loops over IList by index and two questions about a reflected type. All and Any stop at the
 * first element that decides the result, while For visits the whole range.
 */
namespace EfficiencyAttributes;

/// <summary>Walks by index, so nothing is allocated; the callback must not shorten the list.</summary>
public static class EfficiencyExtention
{
    public static bool All<T>(this IList<T> list, Predicate<T> predicate)
    {
        // Count is read once, so elements that the callback appends aren't visited. An empty list
        // gives true here and false in Any.
        for (int i = 0, count = list.Count; i < count; i++)
            if (!predicate(list[i]))
                return false;
        return true;
    }

    public static bool Any<T>(this IList<T> list, Predicate<T> predicate)
    {
        for (int i = 0, count = list.Count; i < count; i++)
            if (predicate(list[i]))
                return true;
        return false;
    }

    public static void For<T>(this IList<T> list, Action<T> action)
    {
        for (int i = 0, count = list.Count; i < count; i++)
            action(list[i]);
    }

    public static bool IsEmpty<T>(this IList<T> list) => list.Count == 0;

    public static bool IsArrayOrList(this Type type) => type.GetArrayOrListElementType() is not null;

    public static Type? GetArrayOrListElementType(this Type type)
    {
        if (type.IsArray)
            return type.GetElementType();
        // Only List<> itself counts: List<int> gives int, but IList<int> or a class derived from
        // List<int> gives null.
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0] : null;
    }
}

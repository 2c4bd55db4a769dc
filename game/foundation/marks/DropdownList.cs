/*
 * Collects named choices in the order they were added and hands them out with each value as
 * object, so that a reader needn't know T.
 */
using System.Collections;

namespace EfficiencyAttributes;

public interface IDropdownList;

/// <summary>The choices of a field, each with the name to show.</summary>
public sealed class DropdownList<T> : IDropdownList, IEnumerable<KeyValuePair<string, object?>>
{
    readonly List<KeyValuePair<string, object?>> values = [];

    public void Add(string displayName, T value) => values.Add(new(displayName, value));

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => values.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Copies the pairs into a new list, so a later Add to either one doesn't reach the other.
    /// </summary>
    public static explicit operator DropdownList<object?>(DropdownList<T> list)
    {
        var converted = new DropdownList<object?>();
        converted.values.AddRange(list.values);
        return converted;
    }
}

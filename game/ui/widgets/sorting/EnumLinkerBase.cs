/*
 * Turns a place in the layout into an enumeration value. Subclasses supply the items, and the
 * lookups all go through TryGetLinerItem, which checks the index first.
 */
namespace Mewkin2;

/// <summary>Says which value of an enumeration a part of the layout stands for.</summary>
public abstract class EnumLinkerItemBase<TEnum> : Component where TEnum : struct, Enum
{
    public bool enable = true;
    public TEnum @enum;

    public bool Enable => enable;
    public TEnum Enum => @enum;
}

/// <summary>Finds the value behind a part of the layout by its place.</summary>
public abstract class EnumLinkerBase<TEnum> : Component where TEnum : struct, Enum
{
    public abstract EnumLinkerItemBase<TEnum>[] GetItems();
    public abstract EnumLinkerItemBase<TEnum>? GetItem(int index);

    public bool TryGetEnum(int index, out TEnum result) => TryGetEnum(index, checkEnable: false, out result);

    public bool TryGetEnum(int index, bool checkEnable, out TEnum result)
    {
        var isFound = TryGetLinerItem(index, out var item) && (!checkEnable || item.Enable);
        // On failure this is the zero value, which may also be a real member, so callers must go
        // by the returned bool.
        result = isFound ? item!.Enum : default;
        return isFound;
    }

    public bool TryGetLinerItem(int index, [NotNullWhen(true)] out EnumLinkerItemBase<TEnum>? item)
    {
        // As uint, -1 becomes 4294967295, so one comparison rejects negative indexes as well as
        // those past the end.
        item = (uint)index < (uint)GetItems().Length ? GetItem(index) : null;
        return item is not null;
    }

    public bool IsEnable(int index) => TryGetLinerItem(index, out var item) && item.Enable;

    public bool Equals(int index, EnumLinkerItemBase<TEnum> target) => TryGetLinerItem(index, out var item) && item == target;
}

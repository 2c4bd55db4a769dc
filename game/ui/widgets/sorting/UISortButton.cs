/*
 * Steps through the orders in sortTypes and hands the current one to a callback. Setup finds the
 * saved order again under a key for each Type, OnClick moves on, and both end in ChangeSort, which
 * saves, names and reports the order. Reload only reports it again. sortTypes needs at least one
 * entry.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>Goes from one order to the next with every tap, and remembers the last one.</summary>
public sealed class UISortButton : Component
{
    public enum Type
    {
        PuzzleTicket = 0,
        DecoList = 1,
        CharaClothesList = 2,
    }

    public enum SortType
    {
        Rarity = 0,
        ProblemTicket = 1,
        GetTime = 2,
        ItemId = 3,
        Using = 4,
    }

    const string Format_Key_DefaultSortType = "Sort_{0}_DefaultSort";

    public Type type;

    /// <summary>The orders through which the button goes.</summary>
    public SortType[] sortTypes = [];
    public Label textSortName = null!;

    int currentSortIndex;
    Action<SortType>? onChangeSort;

    string Key => string.Format(Format_Key_DefaultSortType, type);

    public void Setup(Action<SortType>? onChangeSort)
    {
        this.onChangeSort = onChangeSort;
        // IndexOf gives -1 for a saved order that this button doesn't offer, and Max turns that
        // into 0, the first entry.
        currentSortIndex = Math.Max(0, Array.IndexOf(sortTypes, LoadSort()));
        ChangeSort();
    }

    /// <summary>
    /// The order is saved by its name; text that can't be parsed gives ItemId.
    /// </summary>
    SortType LoadSort()
        => Enum.TryParse<SortType>(Preferences.GetText(Key, sortTypes[0].ToString()), out var saved) ? saved : SortType.ItemId;

    public void OnClick()
    {
        // With three orders the index runs 0, 1, 2 and then 0 again.
        currentSortIndex = (currentSortIndex + 1) % sortTypes.Length;
        ChangeSort();
    }

    void ChangeSort()
    {
        var sort = sortTypes[currentSortIndex];
        Preferences.SetText(Key, sort.ToString());
        Preferences.Flush();
        textSortName.Text = sort switch
        {
            SortType.Rarity => "レアリティ順↑",
            SortType.ProblemTicket => "詰めパズル↑",
            SortType.GetTime => "入手順↑",
            SortType.ItemId => "しゅるい別",
            SortType.Using => "使用中↑",
            _ => "",
        };
        onChangeSort?.Invoke(sort);
    }

    public void Reload() => onChangeSort?.Invoke(sortTypes[currentSortIndex]);
}

/*
 * Fills a scrolling list with one row per record and sets matching column names above it. Setup
 * gives each row only its record's number and a callback; the callback reads the table and fills
 * the row's contents. The header takes its padding, spacing and widths from the row template, so a
 * change to the template's layout moves both. The record count is read during Setup, so records
 * added later need another Setup to appear.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A table: names of columns above rows that scroll.</summary>
public sealed partial class UIScrollViewTable : Component
{
    public HorizontalLayout columnNameLayoutGroup = null!;
    public Template? columnNameItem;
    public ScrollView scrollView = null!;
    public Template listItem = null!;

    /// <summary>Only seen while the table can be scrolled.</summary>
    public SceneObject? headerFooter;
    public int defaultListPool = 5;

    readonly List<UIScrollViewTableColumnNameItem> columnNameItemList = [];

    /// <summary>
    /// The component on the template itself, not a row on show, so its measures are there even when
    /// the table has no records.
    /// </summary>
    UIScrollViewTableListItem Row => listItem.Root.Get<UIScrollViewTableListItem>()!;

    /// <param name="table">What the rows show.</param>
    /// <param name="onUpdateDataListItem">Fills a row that came into view.</param>
    /// <param name="accentBackColor">The ground of every other row.</param>
    public void Setup<TEnum>(
        Table<TEnum> table, Action<UIScrollViewTableListItem> onUpdateDataListItem,
        Color? accentBackColor = null) where TEnum : struct, Enum
    {
        // Numbers start at 0, so rows 1, 3 and 5 get the accent while 0, 2 and 4 stay transparent.
        // Without an accent each row is transparent.
        scrollView.Build(Enumerable.Range(0, table.RecordCount).Select(id => new UIScrollViewTableListItem.Param
        {
            RecordId = id,
            OnUpdateData = onUpdateDataListItem,
            BackColor = id % 2 == 1 && accentBackColor is { } accent ? accent : Color.White.WithAlpha(0f),
        }), listItem.Root, defaultListPool);
        SetupColumnName(table.ColumnNames);
    }

    public void SetEnableScroll(bool flag)
    {
        // Without a CanvasGroup on the scroll view only headerFooter follows the flag.
        if (scrollView.Get<CanvasGroup>() is { } scrollViewCanvasGroup)
            (scrollViewCanvasGroup.Interactable, scrollViewCanvasGroup.BlocksTouches) = (flag, flag);
        headerFooter.SetActiveCheck(flag);
    }

    /// <summary>The names stand over their columns, as the rows are laid out.</summary>
    public void SetupColumnName(string[]? columnNames)
    {
        if (columnNameItem is null)
            return;
        var names = columnNames ?? [];
        var (columnNameRoot, row) = (columnNameLayoutGroup.Owner.RectTransform, Row);
        (columnNameLayoutGroup.Padding, columnNameLayoutGroup.Spacing) = (row.layoutGroup.Padding, row.layoutGroup.Spacing);
        columnNameRoot.SizeDelta = columnNameRoot.SizeDelta with { X = row.width };
        // Name items are kept and reused. After five names, a call with three creates nothing,
        // fills the first three and hides the other two.
        while (columnNameItemList.Count < names.Length)
            columnNameItemList.Add(columnNameItem.Instantiate<UIScrollViewTableColumnNameItem>(columnNameRoot));
        for (var i = 0; i < columnNameItemList.Count; i++)
        {
            columnNameItemList[i].Owner.SetActive(i < names.Length);
            if (i >= names.Length)
                continue;
            columnNameItemList[i].SetColumnName(names[i]);
            // A name beyond the widths given by the row keeps the width it has.
            if (i < row.contentWidths.Length)
                columnNameItemList[i].SetSizeDeltaX(row.contentWidths[i]);
        }
        Layout.RebuildNow(columnNameRoot);
    }
}

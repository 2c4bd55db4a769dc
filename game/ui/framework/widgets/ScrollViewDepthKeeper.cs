using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Cells that overlap lie above each other in the order of their places, also while the list moves.</summary>
public sealed class ScrollViewDepthKeeper : Component
{
    /// <summary>The way in which cells lie higher and higher.</summary>
    public enum SortOrder
    {
        PositiveX = 0,
        PositiveY = 1,
        NegativeX = 2,
        NegativeY = 3,
    }

    public SortOrder sortOrder;

    readonly List<Transform> cells = [];

    protected override void OnCreate() => Get<ScrollView>()!.Moved.Add(_ => OnValueChanged());

    void OnValueChanged()
    {
        cells.Clear();
        foreach (var cell in Get<ScrollView>()!.Content!.Children)
            if (cell.Owner.ActiveSelf)
                cells.Add(cell);
        // Few cells, nearly sorted already, and those side by side keep their order.
        for (var i = 1; i < cells.Count; i++)
            for (var j = i; j > 0 && SortKeySelector(cells[j - 1]) > SortKeySelector(cells[j]); j--)
                (cells[j - 1], cells[j]) = (cells[j], cells[j - 1]);
        for (var i = 0; i < cells.Count; i++)
            if (cells[i].SiblingIndex != i)
                cells[i].SiblingIndex = i;
    }

    float SortKeySelector(Transform cell) => sortOrder switch
    {
        SortOrder.PositiveX => cell.Position.X,
        SortOrder.PositiveY => cell.Position.Y,
        SortOrder.NegativeX => -cell.Position.X,
        _ => -cell.Position.Y,
    };
}

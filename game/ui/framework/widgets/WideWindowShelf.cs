using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;

namespace Mewkin2;

/// <summary>Grows in windows wider than high, where its lists show up to twice as many things in a line.</summary>
public sealed class WideWindowShelf : FitsWindow
{
    /// <summary>What stays free at its sides.</summary>
    const float Margin = 48f;

    public GridScrollViewLayoutHelper[] lists = [];

    /// <summary>Stand aside only where a line shows more.</summary>
    public WideWindowPlace[] followers = [];

    /// <summary>From one thing to the next.</summary>
    public float step;

    float width;
    int columns;

    protected override void OnCreate()
    {
        (width, columns) = (Owner.RectTransform.SizeDelta.X, lists[0].m_ColumnCount);
        base.OnCreate();
    }

    protected override void Fit()
    {
        if (Canvas.Above(Transform)?.Root is not { } canvas)
            return;
        var more = Display.IsWide ? Math.Clamp((int)((canvas.Room.X - 2f * Margin - width) / step), 0, columns) : 0;
        Owner.RectTransform.SizeDelta = Owner.RectTransform.SizeDelta with { X = width + more * step };
        foreach (var list in lists)
            list.m_ColumnCount = columns + more;
        foreach (var follower in followers)
            follower.IsNeeded = more > 0;
    }
}

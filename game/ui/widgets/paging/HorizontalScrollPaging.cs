namespace Vorneth.CanvasUIExtension;

/// <summary>Pages that lie side by side.</summary>
public sealed class HorizontalScrollPaging : ScrollPagingBase
{
    /// <summary>Let go further than this, the next page comes.</summary>
    public float thresholdX = 100f;

    float offsetX;
    bool needCheckChangePage = true;

    float Width => root.Size.X;
    protected override Vector2 PositionNext => new(Width, 0f);
    protected override Vector2 PositionPrev => new(-Width, 0f);

    /// <summary>Which way the pages go after a pull as long as that; 0 for none.</summary>
    int GetChange(float threshold) => offsetX > threshold && CurrentPage > 0 ? -1 : offsetX < -threshold && CurrentPage < MaxPage ? 1 : 0;

    protected override void OnDragImpl(Vector2 delta)
    {
        offsetX += delta.X;
        if (GetChange(Width) is var change && change != 0)
        {
            StopSwiping();
            needCheckChangePage = false;
            ChangePage(change);
            return;
        }
        var x = offsetX > 0f && CurrentPage == 0 || offsetX < 0f && CurrentPage >= MaxPage ? 0f : offsetX;
        Place(CurrentCell, new Vector2(x, 0f));
        Place(NextCell, PositionNext + new Vector2(x, 0f));
        Place(PrevCell, PositionPrev + new Vector2(x, 0f));
    }

    protected override void OnEndDragImpl()
    {
        if (offsetX != 0f && needCheckChangePage)
            ChangePage(GetChange(thresholdX));
        (offsetX, needCheckChangePage) = (0f, true);
    }
}

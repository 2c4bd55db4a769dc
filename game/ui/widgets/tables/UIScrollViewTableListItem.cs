using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A row of a table, with a fixed set of contents.</summary>
public sealed class UIScrollViewTableListItem : ScrollViewItemBase<UIScrollViewTableListItem.Param>
{
    public sealed class Param
    {
        public int RecordId { get; set; }
        public Action<UIScrollViewTableListItem>? OnUpdateData { get; set; }
        public Color BackColor { get; set; } = Color.White.WithAlpha(0f);
    }

    public HorizontalLayout layoutGroup = null!;
    public UIScrollViewTableListItemContentBase[] contents = [];
    public Image? backGroundImage;
    public float width;
    public float[] contentWidths = [];

    Param? param;

    public int RecordId => param?.RecordId ?? -1;

    public override bool UpdateData(Param? data)
    {
        param = data;
        if (backGroundImage is not null && data is not null)
            backGroundImage.Color = data.BackColor;
        data?.OnUpdateData?.Invoke(this);
        return false;
    }

    /// <param name="value">What to show.</param>
    /// <param name="contentId">Which of the contents of this kind, from 0.</param>
    public void UpdateContent<TContent, T>(T value, int contentId = 0) where TContent : UIScrollViewTableListItemContentBase
        => contents.OfType<TContent>().ElementAtOrDefault(contentId)?.Setup(value);
}

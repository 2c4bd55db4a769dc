/*
 * Checks the layout helpers of the scroll view and the circular list that holds their items. The
 * layouts are called directly on plain items, with no scroll view and no frames. Alignment places
 * the items first, and the neighbour calculations are then compared with those places.
 */
using System.Numerics;
using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;

namespace Game.Tests.Ui;

public class ScrollLayoutTests
{
    readonly RectTransform content;

    public ScrollLayoutTests()
    {
        _ = new World();
        // With the pivot at the upper left, rows further down have lower, negative Y values.
        content = SceneObject.Rect("content").RectTransform;
        (content.Pivot, content.SizeDelta) = (new Vector2(0, 1), new Vector2(600, 600));
    }

    sealed class Item(float width, float height) : IScrollViewLayoutItem
    {
        public Rect Rect { get; private set; } = new(0, 0, width, height);
        /// <summary>
        /// A layout hands over centres, while the rectangle is kept by its minimum corner, so half
        /// the size is taken off.
        /// </summary>
        public void SetPosition(Vector2 center, RectTransform content)
            => Rect = new Rect(center.X - width / 2, center.Y - height / 2, width, height);
    }

    static CircularList<Item> Items(int count)
    {
        var items = new CircularList<Item>(count);
        for (var i = 0; i < count; i++)
            items.Add(new Item(100, 100));
        return items;
    }

    [Fact]
    public void Rows_follow_each_other_below_the_padding()
    {
        var layout = content.Owner.Add<VerticalScrollViewLayoutHelper>();
        (layout.spacing, layout.padding) = (new Vector2(0, 8), new(10, 20, 30, 40));
        var items = Items(3);
        // Half a spacing lies before the first row and after the last: 30 + 40 padding + 3 * 100 +
        // 3 * 8 = 394. The first centre is thus at 30 + 4 + 50 = 84 below the top.
        Assert.Equal(394, layout.Alignment(content, items).Y);
        Assert.Equal(-84, items[0].Rect.Center.Y);
        Assert.Equal(items[2].Rect, layout.CalculateNextRect(items, 1, content));
        Assert.Equal(items[0].Rect, layout.CalculatePrevRect(items, 1, content));
    }

    [Theory]
    [InlineData(GridScrollViewLayoutHelper.Axis.Horizontal)]
    [InlineData(GridScrollViewLayoutHelper.Axis.Vertical)]
    public void A_grid_knows_the_neighbours_of_every_item(GridScrollViewLayoutHelper.Axis axis)
    {
        var layout = content.Owner.Add<GridScrollViewLayoutHelper>();
        (layout.m_Axis, layout.m_ColumnCount, layout.spacing) = (axis, 5, new Vector2(10));
        // Twelve is no multiple of five, so steps from one line to the next and a short last line
        // are covered too.
        var items = Items(12);
        layout.Alignment(content, items);
        for (var i = 1; i < items.Count; i++)
        {
            Assert.Equal(items[i].Rect.Center, layout.CalculateNextRect(items, i - 1, content).Center);
            Assert.Equal(items[i - 1].Rect.Center, layout.CalculatePrevRect(items, i, content).Center);
        }
    }

    [Fact]
    public void A_circular_list_begins_anywhere()
    {
        var items = new CircularList<int>(4);
        for (var i = 0; i < 4; i++)
            items.Add(i);
        // Shifting by -1 makes the last stored element the first: virtual index 0 is real index 3,
        // and real index 0 is virtual index 1.
        items.Shift(-1);
        Assert.Equal([3, 0, 1, 2], Enumerable.Range(0, 4).Select(i => items[i]));
        Assert.Equal((3, 1, 3), (items.CalculateRealIndex(0), items.CalculateVirtualIndex(0), items.WrapIndex(0, -1)));
    }
}

/*
 * Drives a vertical scroll view through building, scrolling, snapping, wrapping and resizing, and
 * checks which rows have cells and where they stand. The constructor sets up window, canvas and
 * empty list; a test then sets its options, calls Build and advances frames with Step. Results are
 * read from the scene through Rows, Shown and TopOf rather than from the list's own state. Finger
 * gestures go through the shared hand, which moves on only while the world is stepped.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;

namespace Game.Tests.Ui;

/// <summary>A viewport of 400 by 1000 with rows of 100, ten apart.</summary>
public class ScrollViewTests
{
    readonly World world;
    readonly ScrollView list;
    readonly Hand hand = new();

    public ScrollViewTests()
    {
        Display.Set(400, 1000);
        world = new World();
        var canvas = SceneObject.Rect("canvas").Add<Canvas>();
        // Reference and window are equally large, so a canvas unit is a pixel and expected places
        // can be written as plain numbers.
        canvas.Reference = new Vector2(400, 1000);
        list = SceneObject.Rect("list", canvas.Transform).Add<ScrollView>();
        list.Owner.RectTransform.Stretch();
        list.Owner.Add<TouchArea>();
        list.Horizontal = false;
        list.Content = SceneObject.Rect("content", list.Transform).RectTransform;
        list.Content.AnchorMin = new Vector2(0, 1);
        list.Content.AnchorMax = Vector2.One;
        // With anchors and pivot at the upper edge the content grows downwards, and raising its
        // anchored Y brings later rows into view.
        list.Content.Pivot = new Vector2(0.5f, 1);
        list.Content.SizeDelta = Vector2.Zero;
        list.Owner.Add<VerticalScrollViewLayoutHelper>().spacing = new Vector2(0, 10);
        Step();
    }

    /// <summary>
    /// Keeps what the list last handed over, so that tests can read the item and the visible rate
    /// from the cell.
    /// </summary>
    sealed class Row : ScrollViewItemBase<string>
    {
        public string? Shown;
        public float Rate;
        public override bool UpdateData(string? data)
        {
            Shown = data;
            return false;
        }

        public override void UpdateByVisibleRate(float rate) => Rate = rate;
    }

    /// <summary>As high as its item wants it.</summary>
    sealed class WilfulRow : ScrollViewItemBase<string>
    {
        public string? Shown;

        public override bool UpdateData(string? data)
        {
            Shown = data;
            // Heights run from 40 to 239 and depend only on the number: item 0 is 40 high, item 1
            // is 77, item 6 is 40 + 222 % 200 = 62. A reused cell therefore has to change its size
            // with its item.
            RectTransform.SizeDelta = RectTransform.SizeDelta with { Y = 40 + int.Parse(data!) * 37 % 200 };
            return false;
        }
    }

    /// <summary>
    /// A case receives the build as an action and decides what happens before and after it. It has
    /// to leave the list at its beginning in a window of 400 by 1000, because the test measures
    /// from there.
    /// </summary>
    public static TheoryData<string, float, Action<ScrollViewTests, Action>> Lives() => new()
    {
        { "opened", 100, static (_, build) => build() },
        { "opened with cells that have no size of their own", 0, static (_, build) => build() },
        { "opened with much larger cells", 900, static (_, build) => build() },
        { "moved far and back", 30, static (test, build) =>
        {
            build();
            // Position 1 is the beginning and 0 the end, so the way leads through the end and
            // finishes at the top.
            foreach (var part in new[] { 0.5f, 0, 0.7f, 1 })
            {
                test.list.NormalizedPosition = new(0, part);
                test.Step(2);
            }
        } },
        { "opened before its window has a size", 100, static (test, build) =>
        {
            // The list is built while its size is zero and gets its real size only afterwards.
            test.list.Owner.RectTransform.Pin(Vector2.UnitY, Vector2.Zero, Vector2.Zero);
            build();
            test.list.Owner.RectTransform.Stretch();
        } },
        { "in a window that grew and shrank", 100, static (test, build) =>
        {
            build();
            // The last size is the one of the constructor, which the expected places rely on.
            foreach (var (width, height) in new[] { (1920, 1080), (320, 400), (600, 3000), (400, 1000) })
            {
                Display.Set(width, height);
                test.Step(2);
            }
        } },
    };

    [Theory, MemberData(nameof(Lives))]
    public void Rows_of_their_own_size_fill_the_list_from_its_beginning(string life, float cellHeight, Action<ScrollViewTests, Action> live)
    {
        var template = SceneObject.Rect("row");
        template.RectTransform.SizeDelta = new Vector2(400, cellHeight);
        template.Add<WilfulRow>();
        live(this, () => list.Build(Names(300), template, 14, ScrollView.DefaultScrollPosition));
        Step();
        var rows = list.Owner.FindAll<WilfulRow>().OrderBy(row => int.Parse(row.Shown!)).ToArray();
        // Half the spacing of 10 lies above the first row. From there the tops add up: 5, then 5 +
        // 40 + 10 = 55, then 55 + 77 + 10 = 142.
        var (expected, top) = (0, 5f);
        foreach (var row in rows)
        {
            // The name of the life is compared along with the number only so that a failure tells
            // which case it was.
            Assert.Equal((life, $"{expected++}"), (life, row.Shown));
            Assert.Equal(top, 1000 - row.RectTransform.WorldRect.Top, 0.1f);
            top += row.RectTransform.Size.Y + 10;
        }
        // The rows must reach the lower edge; without this check a list that showed too few of
        // them would pass.
        Assert.True(top > 1000, $"{life}: {top}");
    }

    [Fact]
    public void A_list_that_was_in_view_as_a_whole_begins_at_its_top_where_it_no_longer_fits()
    {
        Display.Set(400, 2000);
        Step(2);
        // Twelve rows need 1320, which fits into 2000 but not into 1000. Below, the same change is
        // made by content instead of window: three rows need 330, thirty need 3300.
        list.Build(Names(12), RowTemplate());
        Step(2);
        Display.Set(400, 1000);
        Step(2);
        Assert.Equal(("0", 5f), (Rows[0].Shown, TopOf(Rows[0])));
        list.Build(Names(3), RowTemplate());
        Step(2);
        list.Build(Names(30), RowTemplate());
        Step(2);
        Assert.Equal(("0", 5f), (Rows[0].Shown, TopOf(Rows[0])));
    }

    static SceneObject RowTemplate(float height = 100)
    {
        var row = SceneObject.Rect("row");
        row.RectTransform.SizeDelta = new Vector2(400, height);
        row.Add<Row>();
        SceneObject.Rect("picture", row.Transform);
        return row;
    }

    static IEnumerable<string> Names(int count) => Enumerable.Range(0, count).Select(i => $"{i}");

    void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            world.Step(1 / 30f);
    }

    /// <summary>What the player sees from top to bottom.</summary>
    Row[] Rows => [.. list.Owner.FindAll<Row>().OrderByDescending(row => row.Transform.Position.Y)];

    /// <summary>
    /// Rows searches the scene anew at each call, so this reflects the cells at that moment, in
    /// order of height and not of creation.
    /// </summary>
    string Shown => string.Join(' ', Rows.Select(row => row.Shown));

    /// <summary>
    /// World Y points upwards, so the distance from the window's upper edge is 1000 minus the row's
    /// top. It holds only while the window is 1000 high.
    /// </summary>
    static float TopOf(Row row) => 1000 - row.RectTransform.WorldRect.Top;

    [Fact]
    public void Only_rows_in_view_have_cells()
    {
        list.Build(Names(5000), RowTemplate(), 12, ScrollView.DefaultScrollPosition);
        // Row 9 begins at 5 + 9 * 110 = 995, just inside the window, so ten rows are in view out
        // of a pool of twelve cells.
        Assert.Equal("0 1 2 3 4 5 6 7 8 9", Shown);
        Assert.Equal(5000 * 110, list.Content!.Size.Y);
        list.NormalizedPosition = Vector2.Zero;
        Step();
        Assert.Equal("4990 4991 4992 4993 4994 4995 4996 4997 4998 4999", Shown);
        list.Rebuild(["a", "b"]);
        Assert.Equal("a b", Shown);
        list.Rebuild<string>([]);
        Step();
        Assert.Equal("", Shown);
    }

    [Fact]
    public void Scrolling_allocates_nothing()
    {
        list.Build(Names(5000), RowTemplate(), 14, ScrollView.DefaultScrollPosition);
        // Two hundred moves of 47 make 9400, which is some 85 rows, so cells pass on to new items
        // many times while the allocated bytes are counted.
        Assert.Equal(0, Timing.BytesOf(200, () =>
        {
            list.Content!.AnchoredPosition += new Vector2(0, 47);
            Step();
        }));
    }

    [Theory]
    [InlineData(5000, 2500, 0.5f, 450)]
    [InlineData(5000, 0, 0.5f, 5)]
    [InlineData(5000, 4999, 0, 895)]
    [InlineData(1, 0, 0, 5)]
    [InlineData(2, 1, 1, 115)]
    [InlineData(5000, 4999, 1, 895, float.MaxValue)]
    public void An_item_comes_to_its_place_unless_an_end_would_show(int count, int index, float anchor, float top, float speed = 500)
    {
        list.Build(Names(count), RowTemplate(), 14, new Vector2(0, count < 14 ? 2 : 0.4f));
        // An anchor of 0.5 leaves half of the free 900 above the row, so its top is at 450. Item 0
        // stays at 5 and the last item at 1000 - 105 = 895, since going further would show empty
        // space. Two rows fit as a whole, so the second stays at 115 whatever the anchor.
        list.ScrollTo(index, anchor, speed);
        // The bound on frames turns a scroll that never ends into a failed assertion instead of a
        // hanging test.
        for (var i = 0; i < 400 && list.IsAutoScrolling; i++)
            Step();
        Assert.False(list.IsAutoScrolling);
        Step();
        Assert.Equal(top, TopOf(Rows.Single(row => row.Shown == $"{index}")), 1f);
    }

    [Fact]
    public void A_finger_stops_a_list_that_glides_by_itself()
    {
        list.Build(Names(5000), RowTemplate(), 14, ScrollView.DefaultScrollPosition);
        list.ScrollTo(2500, 0);
        Step(3);
        // There is no Lift, so the finger is still down while the place is compared over ten
        // frames.
        hand.Press(new Vector2(200, 500)).Move(new Vector2(0, 100)).Wait(30);
        while (!hand.Done)
            Step();
        var place = list.Content!.AnchoredPosition;
        Step(10);
        Assert.Equal((false, place), (list.IsAutoScrolling, list.Content.AnchoredPosition));
    }

    [Fact]
    public void A_growing_row_pushes_the_others_aside()
    {
        list.Build(Names(100), RowTemplate(), 14, ScrollView.DefaultScrollPosition);
        // The second row grows from 100 to 160, so the third moves from 225 to 285, and the
        // content becomes longer by the same 60.
        Rows[1].RectTransform.SizeDelta += new Vector2(0, 60);
        Step(2);
        Assert.Equal([5, 115, 285], Rows.Take(3).Select(row => MathF.Round(TopOf(row))));
        Assert.Equal(100 * 110 + 60, list.Content!.Size.Y);
    }

    [Fact]
    public void A_wrapping_list_goes_round_both_ways()
    {
        // The content moves past both of its ends here, so its position must not be held within
        // limits.
        list.Limit = ScrollLimit.Unrestricted;
        list.m_IsWrap = true;
        list.Build(Names(15), RowTemplate(), 14, ScrollView.DefaultScrollPosition);
        Assert.Equal("0 1 2 3 4 5 6 7 8 9", Shown);
        // 1100 are ten rows of 110, so item 10 comes to the top and item 0 follows item 14. Going
        // back 1430, or 13 rows, leads from 10 to -3, which is item 12 of 15.
        list.Content!.AnchoredPosition += new Vector2(0, 1100);
        Step();
        Assert.Equal("10 11 12 13 14 0 1 2 3 4", Shown);
        list.Content.AnchoredPosition -= new Vector2(0, 1430);
        Step();
        Assert.Equal("12 13 14 0 1 2 3 4 5 6", Shown);
    }

    /// <summary>Also when the finger had come to rest, and where the list ends.</summary>
    [Theory]
    [InlineData(1, 180, 5)]
    [InlineData(0.5f, 37, 5)]
    [InlineData(0, -30, -95)]
    public void Without_an_anchor_the_first_item_rests_as_a_whole(float start, float drag, float top)
    {
        list.m_IsSnap = true;
        list.Build(Names(100), RowTemplate(), 14, new Vector2(0, start));
        hand.Press(new Vector2(200, 500)).Move(new Vector2(0, drag)).Wait(8).Lift();
        while (!hand.Done)
            Step();
        // Three frames run in any case, because the list may not have begun to snap right after
        // the hand is done and the loop would end too early.
        for (var i = 0; i < 100 && (i < 3 || list.IsAutoScrolling); i++)
            Step();
        // At the end of the list the last row keeps its place at 895. Counting back nine rows
        // gives 895 - 990 = -95, so there the uppermost row is cut and not whole.
        Assert.Equal(top, Rows.Min(TopOf), 0.5f);
    }

    /// <summary>A touchpad sends a notch in many small parts.</summary>
    [Theory]
    [InlineData(3, 1f)]
    [InlineData(30, 0.1f)]
    public void Each_notch_of_the_wheel_is_one_item(int events, float part)
    {
        list.m_IsSnap = true;
        list.Build(Names(100), RowTemplate(), 14);
        Step();
        for (var i = 0; i < events; i++)
        {
            // Both cases add up to three notches. The small surplus keeps the sum of thirty tenths
            // from ending just below three through rounding.
            InputFeed.Wheel(new Vector2(0, -part * 1.0001f), new Vector2(200, 500));
            Step();
        }
        for (var i = 0; i < 100 && (i < 3 || list.IsAutoScrolling); i++)
            Step();
        Assert.Equal("3", Rows.MinBy(row => Math.Abs(TopOf(row)))!.Shown);
    }

    [Fact]
    public void The_nearest_item_snaps_onto_the_anchor_when_the_finger_has_gone()
    {
        var anchor = SceneObject.Rect("anchor", list.Transform).RectTransform;
        (list.m_IsSnap, list.m_SnapAnchor) = (true, anchor);
        list.Build(Names(100), RowTemplate(), 14, new Vector2(0, 0.5f));
        // Waiting before the lift takes the speed out of the drag, so it is the snapping that
        // brings a row to the middle.
        hand.Press(new Vector2(200, 500)).Move(new Vector2(0, 37)).Wait(8).Lift();
        while (!hand.Done)
            Step();
        for (var i = 0; i < 100 && (i < 3 || list.IsAutoScrolling); i++)
            Step();
        var middle = Rows.MinBy(row => Math.Abs(row.Transform.Position.Y - 500))!;
        Assert.Equal(500, middle.RectTransform.WorldRect.Center.Y, 0.5f);
        // The visible rate is 1 for the row that rests on the anchor.
        Assert.Equal(1, middle.Rate, 0.01f);
    }
}

/*
 * Checks how a list scrolls by finger, by wheel and by code. The constructor builds a list 400
 * high with a content of 1400 held at its upper left corner, so there are 1000 to scroll and a
 * positive Y means further down the list. Tests move one or two scripted hands, or set positions
 * directly, and read where the content stands. Some change the content's height first, to see a
 * list with nothing to scroll.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

public class ScrollRectTests
{
    readonly Stage stage = new();
    readonly ScrollRect list;
    readonly RectTransform content;

    public ScrollRectTests()
    {
        list = stage.Box<Image>("List", 100, 100, 300, 400).Owner.Add<ScrollRect>();
        list.Horizontal = false;
        content = SceneObject.Rect("Content", list.Transform).RectTransform;
        content.Pin(new Vector2(0, 1), Vector2.Zero, new Vector2(300, 1400));
        list.Content = content;
        stage.Step();
    }

    [Fact]
    public void The_normalised_position_runs_from_the_bottom_to_the_top()
    {
        Assert.Equal(1, list.NormalizedPosition.Y, 3);

        list.NormalizedPosition = new Vector2(0, 0.25f);

        // A quarter from the bottom is three quarters from the top: 0.75 * 1000 = 750.
        Assert.Equal(750, content.AnchoredPosition.Y, 1);
        Assert.Equal(0.25f, list.NormalizedPosition.Y, 3);
    }

    [Fact]
    public void The_content_follows_the_finger_and_glides_on()
    {
        var moves = 0;
        list.Moved.Add(_ => moves++);

        stage.Play(stage.Hand.Drag(list.Owner, new Vector2(50, 100)));
        var released = content.AnchoredPosition.Y;
        // Not exactly the finger's 100, since Play runs a frame past the end of the gesture and
        // the content may already glide. Sideways nothing moves, although the finger went 50 that
        // way.
        Assert.InRange(released, 90, 140);
        Assert.Equal(0, content.AnchoredPosition.X);

        stage.Step(10);
        Assert.True(content.AnchoredPosition.Y > released + 10);
        Assert.True(moves > 10);

        // Ten seconds are enough for the glide to end in a velocity of exactly zero, not just a
        // small one.
        stage.Step(300);
        Assert.Equal(Vector2.Zero, list.Velocity);
    }

    [Theory]
    [InlineData(ScrollLimit.Elastic, -70, -30)]
    [InlineData(ScrollLimit.Clamped, 0, 0)]
    [InlineData(ScrollLimit.Unrestricted, -100, -80)]
    public void Beyond_an_end_the_limit_decides(ScrollLimit limit, float lowest, float highest)
    {
        list.Limit = limit;
        // The list stands at its top, so pulling down by 100 goes beyond the end right away.
        // Elastic follows part of the way, Clamped not at all.
        stage.Play(stage.Hand.Press(list.Owner).Move(new Vector2(0, -100)));

        Assert.InRange(content.AnchoredPosition.Y, lowest - 0.01f, highest + 0.01f);

        stage.Play(stage.Hand.Lift());
        stage.Step(60);
        // Without a limit nothing pulls the content back, so there is no place to check.
        if (limit != ScrollLimit.Unrestricted)
            Assert.Equal(0, content.AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void The_wheel_turns_it_over_a_field_too()
    {
        // The field covers the whole content and is being edited, yet the wheel has to get past it
        // to the list.
        var field = stage.Box<Image>("Field", 0, 0, 300, 1400, content).Owner.Add<InputField>();
        field.BeginEditing();
        InputFeed.Wheel(new Vector2(0, -2), new Vector2(250, 300));
        stage.Step();
        Assert.Equal(2 * list.WheelStep, content.AnchoredPosition.Y, 1);
    }

    [Fact]
    public void Of_two_fingers_the_last_one_leads()
    {
        stage.Play(stage.Hand.Press(list.Owner).Move(new Vector2(0, 100)));
        var second = new Hand();
        stage.Play(second.Press(list.Owner).Move(new Vector2(0, 50)));
        var place = content.AnchoredPosition.Y;
        Assert.InRange(place, 120, 150);

        stage.Play(stage.Hand.Move(new Vector2(0, 300)));
        // The first finger still rests on the list, but its move of 300 must not change anything
        // while the second leads.
        Assert.Equal(place, content.AnchoredPosition.Y);

        stage.Hand.Lift();
        stage.Play(second.Lift());
        Assert.False(list.IsDragging);
    }

    [Fact]
    public void A_content_moved_under_the_finger_stays_there_when_the_drag_start_moves_along()
    {
        stage.Play(stage.Hand.Press(list.Owner).Move(new Vector2(0, 100)));
        var before = content.AnchoredPosition.Y;
        content.AnchoredPosition += new Vector2(0, 200);
        // The drag reckons from where it started. Moving the start by the same 200 keeps the
        // content from jumping back at the next move, which then adds just its own 10.
        list.DragStartPosition += new Vector2(0, 200);

        stage.Play(stage.Hand.Move(new Vector2(0, 10)));

        Assert.Equal(before + 210, content.AnchoredPosition.Y, 1);
    }

    [Fact]
    public void A_content_that_fits_stays_at_its_top()
    {
        // With the pivot at the upper edge, the smaller height takes away from below and the top
        // stays in place.
        content.Pivot = new Vector2(0, 1);
        content.SizeDelta = new Vector2(300, 200);

        stage.Play(stage.Hand.Drag(list.Owner, new Vector2(0, -80)));
        stage.Step(60);

        Assert.Equal(0, content.AnchoredPosition.Y, 0.5f);
    }

    /// <summary>Nobody taps without moving a little, and only a list that goes somewhere needs the finger for itself.</summary>
    [Theory]
    [InlineData(0, 12, 1400, true)]
    [InlineData(0, 25, 1400, false)]
    [InlineData(25, 4, 1400, true)]
    [InlineData(0, 25, 400, true)]
    [InlineData(0, 60, 400, false)]
    public void A_drifting_finger_still_taps_a_cell_while_the_list_stands(float x, float y, float length, bool isTap)
    {
        content.SizeDelta = new Vector2(300, length);
        var taps = 0;
        // At the upper end of the content, so that the cell is in view for either length. With a
        // length of 400 the content just fits.
        var cell = stage.Box<Image>("Cell", 0, length - 200, 300, 200, content).Owner.Add<Button>();
        cell.Click.Add(() => taps++);

        stage.Play(stage.Hand.Drag(cell.Owner, new Vector2(x, y)));

        // A gesture is either a tap or a scroll, not both and not neither. The place is read right
        // after the release, before a list that fits has sprung back from the pull of 60.
        Assert.Equal((isTap ? 1 : 0, !isTap), (taps, content.AnchoredPosition.Y != 0));
    }
}

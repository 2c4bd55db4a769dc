/*
 * Checks which object a finger reaches and which events it gets, in which order. Listener
 * components write their events to one static log, which the test class clears before each test; a
 * scripted hand then taps, drags or presses while frames pass, and the log is compared as a whole.
 * The tests about reach ask Touchables.At directly, without a frame in between. The test of quick
 * taps uses real buttons and its own list instead of the log.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Xunit;

namespace Engine.Tests.UI;

/// <summary>Writes down every event that it gets.</summary>
abstract class Listener : Component
{
    /// <summary>
    /// Shared by all listeners, so that the order of events between different objects shows too. It
    /// outlives a test and has to be emptied before the next.
    /// </summary>
    public static readonly List<string> Log = [];
    protected void Note(string what) => Log.Add($"{Owner.Name} {what}");
}

sealed class ClickListener : Listener, IPointerDown, IPointerUp, IPointerClick, IPointerExit
{
    public void OnPointerDown(PointerEvent e) => Note("down");
    public void OnPointerUp(PointerEvent e) => Note("up");
    public void OnPointerClick(PointerEvent e) => Note("click");
    public void OnPointerExit(PointerEvent e) => Note("exit");
}

sealed class DragListener : Listener, IBeginDrag, IDrag, IEndDrag
{
    public void OnBeginDrag(PointerEvent e) => Note("begin");

    public void OnDrag(PointerEvent e)
    {
        // A drag reports again as the finger moves on, and how often depends on the frames, so a
        // run of them is noted once. The log must not be empty here; the down or begin before it
        // sees to that.
        if (Log[^1] != $"{Owner.Name} drag")
            Note("drag");
    }

    public void OnEndDrag(PointerEvent e) => Note("end");
}

sealed class PageListener : Listener, IBeginDrag, IEndDrag, IDrag
{
    public void OnBeginDrag(PointerEvent e)
    {
        // Where the drag is left to a button, nothing is noted, and the button can still get its
        // click.
        if (!e.LeaveToButton(Owner))
            Note("begin");
    }

    public void OnDrag(PointerEvent e)
    {
        if (Log[^1] != "Page drag")
            Note("drag");
    }

    public void OnEndDrag(PointerEvent e) => Note("end");
}

public class PointerTests
{
    readonly Stage stage = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so this empties the log every time.
    /// </summary>
    public PointerTests() => Listener.Log.Clear();

    [Fact]
    public void A_tap_goes_upwards_to_whoever_takes_it()
    {
        var button = stage.Box<ClickListener>("Button", 100, 100, 200, 100);
        // The icon is what the finger hits, but it has no handlers, so the events have to climb to
        // its parent.
        var icon = SceneObject.Rect("Icon", button.Transform).Add<Image>();

        stage.Play(stage.Hand.Tap(icon.Owner));

        Assert.Equal(["Button down", "Button up", "Button click", "Button exit"], Listener.Log);
    }

    [Fact]
    public void A_drag_takes_the_finger_from_the_button_under_it()
    {
        var list = stage.Box<DragListener>("List", 0, 0, 500, 500);
        var button = SceneObject.Rect("Button", list.Transform).Add<ClickListener>();
        button.Owner.Add<Image>();

        stage.Play(stage.Hand.Drag(button.Owner, new Vector2(30, 0)));

        // As the list begins its drag, the button gets its up without a click. The exit comes
        // last, when the touch is over.
        Assert.Equal(["Button down", "List begin", "Button up", "List drag", "List end", "Button exit"], Listener.Log);
    }

    [Fact]
    public void A_screen_that_can_be_swiped_may_leave_a_finger_that_slips_to_the_button()
    {
        var page = stage.Box<PageListener>("Page", 0, 0, 500, 500);
        page.Owner.Add<TouchArea>();
        var button = SceneObject.Rect("Next", page.Transform).Add<Button>();
        button.Owner.Add<Image>();
        button.Click.Add(static () => Listener.Log.Add("Next"));

        // The first drag starts on the button and counts as its click despite the 30 pixels. The
        // second starts on the bare page and is a swipe.
        stage.Play(stage.Hand.Drag(button.Owner, new Vector2(30, 0)));
        stage.Play(stage.Hand.Drag(new Vector2(50, 50), new Vector2(150, 50)));

        Assert.Equal(["Next", "Page begin", "Page drag", "Page end"], Listener.Log);
    }

    [Fact]
    public void Leaving_the_button_before_release_is_no_click()
    {
        var button = stage.Box<ClickListener>("Button", 100, 100, 100, 100);
        button.Owner.Add<TouchArea>();

        // From the middle at x = 150 the finger goes to 350, well past the right edge at 200. The
        // exit therefore comes before the up.
        stage.Play(stage.Hand.Drag(button.Owner, new Vector2(200, 0)));

        Assert.Equal(["Button down", "Button exit", "Button up"], Listener.Log);
    }

    [Fact]
    public void A_resting_finger_does_not_click_through_what_came_to_lie_above_it()
    {
        var button = stage.Box<ClickListener>("Button", 100, 100, 100, 100);
        button.Owner.Add<TouchArea>();
        stage.Play(stage.Hand.Press(button.Owner));
        // Added later, the shield is drawn above the button and covers the resting finger, so the
        // release no longer happens over the button and makes no click.
        stage.Box<TouchArea>("Shield", 0, 0, 1000, 1000);

        stage.Play(stage.Hand.Lift());

        Assert.Equal(["Button down", "Button exit", "Button up"], Listener.Log);
    }

    /// <summary>What the first has brought up wasn't meant, and what it has begun isn't begun again.</summary>
    [Theory]
    [InlineData("stays", 1, "Button Button")]
    [InlineData("opens a question there", 1, "Button")]
    [InlineData("opens a question there", 15, "Button Question")]
    [InlineData("begins something", 1, "Button")]
    [InlineData("begins something", 15, "Button Button")]
    [InlineData("begins something that takes long", 3, "Button")]
    [InlineData("begins something that takes long", 12, "Button Button")]
    public void Two_quick_taps_mean_one_thing(string what, int pause, string clicked)
    {
        // The middle of the buttons that Put makes, so both taps fall on the same spot, whatever
        // lies on top by then.
        var (clicks, place) = (new List<string>(), new Vector2(150));
        // Put has already added the handler that notes the name, so the click is noted before its
        // consequences begin. A question gets no such second handler and opens nothing further.
        Put("Button").Click.Add(() =>
        {
            if (what.StartsWith("begins", StringComparison.Ordinal))
                QuickTaps.Begin();
            if (what.StartsWith("opens", StringComparison.Ordinal))
                Put("Question");
        });
        stage.Play(stage.Hand.Tap(place));
        // A second passes between Begin and End. The pause of 3 or 12 frames is counted after End,
        // so a tap soon after the end is still swallowed, even when the first tap is long past.
        if (what.EndsWith("long", StringComparison.Ordinal))
            stage.Step(30);
        // Called in the cases without a Begin too, where it must not disturb the taps.
        QuickTaps.End();
        stage.Play(stage.Hand.Wait(pause).Tap(place));
        Assert.Equal(clicked, string.Join(' ', clicks));

        Button Put(string name)
        {
            var button = stage.Box<Button>(name, 100, 100, 100, 100);
            button.Owner.Add<Image>();
            button.Click.Add(() => clicks.Add(name));
            return button;
        }
    }

    [Fact]
    public void Losing_the_window_ends_the_touch_without_a_click()
    {
        var button = stage.Box<ClickListener>("Button", 100, 100, 100, 100);
        button.Owner.Add<TouchArea>();
        stage.Play(stage.Hand.Press(button.Owner));

        // The hand never lifts; the lost window alone has to end the touch. The button gets its up
        // and exit, but no click.
        InputFeed.FocusLost();
        stage.Step();
        stage.Step();

        Assert.Equal(["Button down", "Button up", "Button exit"], Listener.Log);
    }

    [Fact]
    public void The_last_drawn_is_touched()
    {
        var (lower, upper) = (stage.Box<Image>("Lower", 0, 0, 100, 100), stage.Box<Image>("Upper", 50, 50, 100, 100));
        var sign = SceneObject.Rect("Sign", stage.Canvas.Transform).Add<Canvas>();
        var top = stage.Box<Image>("Top", 0, 0, 60, 60, sign.Transform);
        sign.Rect.Pin(Vector2.Zero, Vector2.Zero, new Vector2(100));
        (sign.OwnOrder, sign.Order) = (true, 5);

        // The point 55 lies in all three images, and the sign's order of 5 puts its image on top.
        // At 75 the sign's image ends, and of the other two the later sibling wins.
        Assert.Equal(top, Touchables.At(new Vector2(55)));
        Assert.Equal(upper, Touchables.At(new Vector2(75)));

        // Changing the order of siblings changes the answer at once, with no frame in between.
        upper.Transform.SetAsFirstSibling();
        Assert.Equal(lower, Touchables.At(new Vector2(75)));

        (sign.Enabled, lower.TouchTarget) = (false, false);
        Assert.Equal(upper, Touchables.At(new Vector2(55)));

        (sign.Enabled, stage.Canvas.Enabled) = (true, false);
        // The sign is enabled again, yet a canvas inside a disabled one can't be touched either.
        Assert.Null(Touchables.At(new Vector2(55)));
    }

    [Theory]
    [InlineData("closed")]
    [InlineData("hidden")]
    [InlineData("elsewhere")]
    public void What_is_out_of_reach_lets_touches_through(string why)
    {
        var floor = stage.Box<Image>("Floor", 0, 0, 200, 200);
        var panel = stage.Box("Panel", 0, 0, 200, 200);
        var image = stage.Box<Image>("Image", 0, 0, 200, 200, panel);
        Assert.Equal(image, Touchables.At(new Vector2(100)));

        switch (why)
        {
            case "closed":
                panel.Owner.Add<CanvasGroup>().BlocksTouches = false;
                break;
            case "hidden":
                panel.Owner.SetActive(false);
                break;
            default:
                // The clip shrinks to 50 while the image keeps its 200, so the point 100 is still
                // in the image but outside of what the clip shows.
                panel.Owner.Add<RectClip>();
                panel.SizeDelta = new Vector2(50);
                break;
        }

        Assert.Equal(floor, Touchables.At(new Vector2(100)));
    }

    [Fact]
    public void A_hole_lets_only_touches_inside_it_reach_what_is_underneath()
    {
        var button = stage.Box<Image>("Button", 0, 0, 1000, 1000);
        var fade = stage.Box<Image>("Fade", 0, 0, 1000, 1000);
        // The circle has its centre at 500 and a radius of 100. The point (410, 410) is about 127
        // away, so it is in the square of the hole but not in the circle, and the fade takes it.
        var hole = stage.Box<Mask>("Hole", 400, 400, 200, 200);
        (hole.Shape, hole.Inverse, hole.CutsOnly) = (MaskShape.Circle, true, fade);

        Assert.Equal(button, Touchables.At(new Vector2(500)));
        Assert.Equal(fade, Touchables.At(new Vector2(410))); // in the corner, outside of the circle
        Assert.Equal(fade, Touchables.At(new Vector2(300)));

        // The hole stays where it is but no longer counts for touches, so even its centre belongs
        // to the fade.
        hole.FiltersTouches = false;
        Assert.Equal(fade, Touchables.At(new Vector2(500)));
    }
}

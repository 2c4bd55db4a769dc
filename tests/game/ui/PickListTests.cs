/*
 * Plays finger gestures on a horizontal list of pickable cells and compares the callbacks they
 * cause, in order. The constructor builds a list of 20 cells whose shared data writes a word to
 * the log for a callback. Play clears that log, runs one gesture to its end and returns the words,
 * so one test can play several gestures in a row on the same list.
 */
using System.Numerics;
using Engine.Input;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Game.Tests.Ui;

public class PickListTests
{
    readonly World world;
    readonly ScrollView list;
    readonly List<string> log = [];

    public PickListTests()
    {
        Display.Set(1000, 1000);
        world = new World();
        var canvas = SceneObject.Rect("canvas").Add<Canvas>();
        canvas.Reference = new Vector2(1000);
        var cell = SceneObject.Rect("cell", canvas.Transform);
        cell.RectTransform.SizeDelta = new Vector2(200);
        cell.Add<Image>();
        SceneObject.Rect("icon", cell.Transform);
        cell.Add<Cell>();
        cell.SetActive(false);
        list = SceneObject.Rect("list", canvas.Transform).Add<ScrollView>();
        list.Owner.RectTransform.Pin(Vector2.Zero, Vector2.Zero, new Vector2(1000, 200));
        list.Vertical = false;
        list.Content = SceneObject.Rect("content", list.Transform).RectTransform;
        list.Content.Pin(new Vector2(0, 0.5f), Vector2.Zero, new Vector2(0, 200));
        var data = new UIPickListItemBase.Data
        {
            PickUpStartThreshold = 50,
            DraggedIconParent = canvas.Transform,
            OnPick = (_, _) => log.Add("pick"),
            OnDrop = _ => log.Add("drop"),
            OnEndDrag = _ => log.Add("end"),
            OnPointerClick = _ => log.Add("click"),
            OnPointerLongDown = _ => log.Add("long"),
        };
        list.Build(Enumerable.Repeat(data, 20), cell, 8, Vector2.Zero);
        world.Step(1 / 30f);
    }

    sealed class Cell : UIPickListItemBase
    {
        SceneObject? icon;
        protected override SceneObject? DragTarget => icon ??= Owner.FindByName("icon");
        protected override bool UpdateDataImpl(Data? data) => false;
    }

    string Play(Func<Hand, Hand> gesture)
    {
        log.Clear();
        // Gestures start at (500, 100) of the 1000 wide canvas, scaled to the window: (250, 50)
        // when it is 500 wide.
        var hand = gesture(new Hand().Press(new Vector2(500, 100) * Display.Width / 1000f));
        while (!hand.Done)
            world.Step(1 / 30f);
        // Callbacks may follow the end of the gesture, so a few more frames run before the log is
        // read.
        for (var i = 0; i < 3; i++)
            world.Step(1 / 30f);
        return string.Join(' ', log);
    }

    [Fact]
    public void Each_gesture_has_its_meaning()
    {
        var start = list.Content!.AnchoredPosition.X;
        Assert.Equal("click", Play(hand => hand.Lift()));
        Assert.Equal("long click", Play(hand => hand.Wait(15).Lift()));
        // A way of 40 stays below the threshold of 50, so nothing is picked up.
        Assert.Equal("end", Play(hand => hand.Move(new Vector2(0, 40)).Lift()));
        Assert.Equal("pick drop end", Play(hand => hand.Move(new Vector2(10, 300)).Lift()));
        Assert.Equal(start, list.Content.AnchoredPosition.X);
        Assert.False(list.IsDragging);
        // Going sideways first gives the gesture to the list, and the later way up no longer picks
        // anything.
        Assert.Equal("", Play(hand => hand.Move(new Vector2(-200, 10)).Move(new Vector2(0, 300)).Lift()));
        Assert.InRange(list.Content.AnchoredPosition.X, start - 400, start - 150);
    }

    [Theory]
    [InlineData(500)]
    [InlineData(2000)]
    public void A_card_is_picked_up_on_the_same_part_of_the_way_in_every_window(int size)
    {
        Display.Set(size, size);
        world.Step(1 / 30f);
        // These are 40 and 90 canvas units in both windows, either side of the threshold of 50. In
        // pixels they are 20 and 45, or 80 and 180, so a threshold counted in pixels would fail in
        // both.
        Assert.Equal("end", Play(hand => hand.Move(new Vector2(0, 0.04f * size)).Lift()));
        Assert.Equal("pick drop end", Play(hand => hand.Move(new Vector2(0, 0.09f * size)).Lift()));
    }
}

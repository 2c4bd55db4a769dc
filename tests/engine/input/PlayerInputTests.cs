using System.Numerics;
using Engine.Input;
using Engine.Tests.UI;
using Engine.UI;
using Xunit;

namespace Engine.Tests.Input;

public class PlayerInputTests
{
    readonly Stage stage = new(1000, 1000);

    static TouchPhase[] Phases => [.. PlayerInput.Touches.Select(t => t.Phase)];

    [Fact]
    public void Every_phase_of_a_quick_tap_is_seen()
    {
        InputFeed.PointerDown(1, new Vector2(10));
        InputFeed.PointerUp(1, new Vector2(10));
        InputFeed.PointerDown(1, new Vector2(50));

        stage.Step();
        Assert.Equal([TouchPhase.Began], Phases);
        stage.Step();
        Assert.Equal([TouchPhase.Ended], Phases);
        stage.Step();
        Assert.Equal([TouchPhase.Began], Phases);
        Assert.Equal(new Vector2(50), PlayerInput.Touches[0].Position);
    }

    [Fact]
    public void Fingers_move_independently()
    {
        InputFeed.PointerDown(1, new Vector2(100));
        InputFeed.PointerDown(2, new Vector2(300));
        stage.Step();
        InputFeed.PointerMove(2, new Vector2(310, 300));
        InputFeed.PointerMove(2, new Vector2(330, 300));
        stage.Step();

        Assert.Equal([TouchPhase.Still, TouchPhase.Moved], Phases);
        Assert.Equal(new Vector2(30, 0), PlayerInput.Touches[1].Delta);
    }

    [Fact]
    public void The_wheel_pinches_and_then_lets_go()
    {
        InputFeed.Wheel(new Vector2(0, 3), new Vector2(400));
        stage.Step(2);
        Assert.Equal([TouchPhase.Began, TouchPhase.Began], Phases);

        stage.Step(5);
        var (left, right) = (PlayerInput.Touches[0], PlayerInput.Touches[1]);
        var before = Vector2.Distance(left.Start, right.Start);
        Assert.Equal(before * MathF.Pow(1.15f, 3), Vector2.Distance(left.Position, right.Position), before * 0.1f);
        Assert.Equal(new Vector2(400), (left.Position + right.Position) / 2);

        stage.Step(30);
        Assert.Empty(PlayerInput.Touches);
    }

    [Fact]
    public void Leaving_the_window_lifts_fingers_and_keys()
    {
        InputFeed.PointerDown(0, new Vector2(100));
        InputFeed.KeyDown(Key.Control);
        stage.Step();
        InputFeed.FocusLost();
        stage.Step();
        Assert.Equal([TouchPhase.Cancelled], Phases);
        Assert.False(PlayerInput.IsHeld(Key.Control));

        InputFeed.PointerMove(0, new Vector2(200));
        InputFeed.PointerUp(0, new Vector2(200));
        stage.Step();
        Assert.Empty(PlayerInput.Touches);
        InputFeed.PointerDown(0, new Vector2(300));
        stage.Step();
        Assert.Equal([TouchPhase.Began], Phases);
    }

    sealed class Grumpy : Component, ITextReceiver
    {
        public Rect Cursor => default;
        public void OnText(string text) => throw new InvalidOperationException("on purpose");
        public void OnComposition(string text, int cursor) { }
        public void OnKey(Key key) { }
    }

    [Fact]
    public void A_fault_while_typing_costs_neither_the_frame_nor_what_else_the_player_did()
    {
        TextEntry.Receiver = new SceneObject("Name").Add<Grumpy>();
        stage.Step();
        TextEntry.Receiver = World.Current.Find<Grumpy>();
        using var reports = new Hearing();
        InputFeed.TextEntered("x");
        InputFeed.PointerDown(0, new Vector2(100));
        stage.Step();
        Assert.Equal([TouchPhase.Began], Phases);
        Assert.Contains("on Name", Assert.Single(reports));
    }

    [Fact]
    public void A_moving_finger_takes_no_memory()
    {
        var place = new Vector2(100);
        InputFeed.PointerDown(1, place);
        stage.Step(3);
        Assert.Equal(0, Timing.BytesOf(50, () =>
        {
            InputFeed.PointerMove(1, place += Vector2.UnitX);
            stage.Step();
        }));
    }

    sealed class List : TouchArea, IWheel
    {
        public void OnWheel(PointerEvent e) { }
    }

    [Fact]
    public void A_list_keeps_the_wheel_to_itself()
    {
        var list = SceneObject.Rect("List", stage.Canvas.Transform).Add<List>();
        list.Rect.Stretch();
        stage.Step();
        InputFeed.Wheel(new Vector2(0, 3), new Vector2(400));
        stage.Step(2);
        Assert.Empty(PlayerInput.Touches);
    }

    sealed class Card : TouchArea, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
    {
        public readonly List<string> Felt = [];

        public void OnPointerDown(PointerEvent e) => Felt.Add("down");
        public void OnPointerUp(PointerEvent e) => Felt.Add(e.CanClick ? "up" : "gone");
        public void OnPointerClick(PointerEvent e) => Felt.Add("click");
        public void OnBeginDrag(PointerEvent e) => Felt.Add("drag");
        public void OnDrag(PointerEvent e) { }
        public void OnEndDrag(PointerEvent e) => Felt.Add(e.IsLost ? "lost" : "dropped");
    }

    /// <summary>A card would be sown, a tool used, somebody sent to work.</summary>
    [Fact]
    public void Who_only_wants_to_see_better_or_leaves_the_window_presses_and_drops_nothing()
    {
        var card = SceneObject.Rect("Card", stage.Canvas.Transform).Add<Card>();
        card.Rect.Stretch();
        stage.Step();
        var middle = new Vector2(400);
        InputFeed.Wheel(new Vector2(0, 3), middle);
        stage.Step(20);
        InputFeed.PointerDown(InputFeed.RightMouse, middle);
        stage.Step();
        InputFeed.PointerMove(InputFeed.RightMouse, middle + new Vector2(100, 0));
        stage.Step();
        InputFeed.PointerUp(InputFeed.RightMouse, middle);
        stage.Step(2);
        Assert.Empty(card.Felt);

        InputFeed.PointerDown(1, middle);
        stage.Step();
        InputFeed.PointerLost(1, middle);
        stage.Step(2);
        Assert.Equal(["down", "gone"], card.Felt);

        card.Felt.Clear();
        InputFeed.PointerDown(0, middle);
        stage.Step();
        InputFeed.PointerMove(0, middle + new Vector2(100, 0));
        stage.Step();
        InputFeed.FocusLost();
        stage.Step(2);
        Assert.Equal(["down", "drag", "gone", "lost"], card.Felt);
    }

    [Fact]
    public void A_drag_with_the_right_button_turns_two_fingers()
    {
        InputFeed.PointerDown(InputFeed.RightMouse, new Vector2(400));
        stage.Step();
        InputFeed.PointerMove(InputFeed.RightMouse, new Vector2(500, 400));
        stage.Step();
        var between = PlayerInput.Touches[1].Position - PlayerInput.Touches[0].Position;
        Assert.Equal(33.6f, MathF.Atan2(between.Y, between.X) * Angles.ToDegrees, 0.01f);

        InputFeed.PointerUp(InputFeed.RightMouse, new Vector2(500, 400));
        stage.Step(2);
        Assert.Empty(PlayerInput.Touches);
    }

    [Fact]
    public void A_drag_with_control_held_twists_around_the_centre()
    {
        InputFeed.KeyDown(Key.Control);
        InputFeed.PointerDown(0, new Vector2(700, 500));
        stage.Step();
        InputFeed.PointerMove(0, new Vector2(500, 700));
        stage.Step();

        Assert.Equal([new Vector2(500, 700), new Vector2(500, 300)], PlayerInput.Touches.Select(t => t.Position));

        InputFeed.PointerUp(0, new Vector2(500, 700));
        stage.Step(2);
        Assert.Empty(PlayerInput.Touches);
    }

    [Fact]
    public void A_field_that_goes_while_somebody_types_takes_no_keys_along()
    {
        var field = stage.Box<Image>("Name", 0, 0, 300, 100).Owner.Add<InputField>();
        field.BeginEditing();
        field.Owner.Destroy();
        stage.Step();
        InputFeed.KeyDown(Key.Escape);
        stage.Step();
        Assert.True(PlayerInput.BackPressed);
    }

    [Fact]
    public void The_back_key_counts_once_however_long_it_is_held()
    {
        InputFeed.KeyDown(Key.Escape);
        stage.Step();
        Assert.True(PlayerInput.BackPressed);

        InputFeed.KeyDown(Key.Escape, repeated: true);
        stage.Step();
        Assert.False(PlayerInput.BackPressed);
        Assert.True(PlayerInput.IsHeld(Key.Escape));
    }
}

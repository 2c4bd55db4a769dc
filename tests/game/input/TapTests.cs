using System.Numerics;
using Engine.Input;
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;
using Game.Tests.Characters;
using Vorneth;

namespace Game.Tests.Island;

public class TapTests
{
    /// <summary>A hitch that falls into a tap must not swallow it.</summary>
    [Theory]
    [InlineData(30, 0, 1)]
    [InlineData(30, 15, 0)]
    [InlineData(2, 0, 1)]
    [InlineData(2, 3, 0)]
    public void A_finger_that_is_lifted_soon_has_tapped(float framesASecond, int framesHeld, int taps)
    {
        var lookout = new Lookout(framesASecond);
        var counted = 0;
        InputManager.OnTapUpGlobal += (_, _) => counted++;
        lookout.Play(lookout.Hand.Press(new Vector2(540, 960)).Wait(framesHeld).Lift());
        Assert.Equal(taps, counted);
    }

    [Fact]
    public void A_finger_that_the_system_takes_away_has_tapped_nothing()
    {
        var lookout = new Lookout();
        InputManager.OnTapUpGlobal += static (_, _) => Assert.Fail("a tap");
        lookout.Play(lookout.Hand.Press(new Vector2(540, 960)));
        InputFeed.FocusLost();
        lookout.Step(2);
        Assert.False(lookout.Input.IsTap);
    }

    /// <summary>The arrow of a lesson points at a house, and nothing there is taken up by a finger that rests.</summary>
    [Theory]
    [InlineData(false, 20, 0, 0)]
    [InlineData(true, 20, 0, 1)]
    [InlineData(false, 0, 50, 0)]
    [InlineData(true, 0, 50, 1)]
    [InlineData(true, 0, 100, 0)]
    public void During_a_lesson_a_slow_finger_or_one_that_slips_has_tapped(bool isLesson, int framesHeld, float slip, int taps)
    {
        var (lookout, middle, counted) = (new Lookout(), new Vector2(540, 960), 0);
        if (isLesson)
            ServiceLocator<ITutorials>.Bind(new Lesson());
        var house = new SceneObject("House");
        house.Transform.Position = Lookout.GroundAt(middle);
        house.Add<BoxCollider>().Size = new Vector3(4);
        house.Add<TapEventReceiver>().AddOnTapUp(() => counted++);
        lookout.Step();
        lookout.Play(lookout.Hand.Press(middle).Wait(framesHeld).Move(new Vector2(slip, 0), 4).Lift());
        Assert.Equal(taps, counted);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    [InlineData(3840, 2160)]
    public void A_finger_may_slip_as_far_over_the_picture_in_every_window(int width, int height)
    {
        var (lookout, counted) = (new Lookout(), 0);
        Display.Set(width, height);
        lookout.Step();
        InputManager.OnTapUpGlobal += (_, _) => counted++;
        foreach (var slip in (float[])[0.015f, 0.025f])
        {
            lookout.Play(lookout.Hand.Press(new Vector2(width, height) / 2).Move(new Vector2(slip * height, 0), 4).Lift());
            Assert.Equal(1, counted);
            lookout.Wait(1);
        }
    }

    /// <summary>Who only wants to see better while something is in hand hasn't put it down.</summary>
    [Fact]
    public void Neither_two_fingers_nor_the_wheel_tap_the_ground()
    {
        var (lookout, middle, taps) = (new Lookout(), new Vector2(540, 960), new List<bool>());
        InputManager.OnTapLeaveGlobal += () => taps.Add(lookout.Input.IsGroundTap);
        lookout.Play(lookout.Hand.Tap(middle));
        lookout.Play(lookout.Hand.Press(middle).Wait(6).Lift(), new Hand().Wait(2).Press(middle + new Vector2(200, 0)).Wait(6).Lift());
        InputFeed.Wheel(new Vector2(0, 1), middle);
        lookout.Step(20);
        Assert.Equal([true, false, false], taps);
    }

    [Fact]
    public void Nobody_invites_whoever_a_finger_rests_on()
    {
        var (lookout, middle) = (new Lookout(), new Vector2(540, 960));
        var friend = Doll.Bare.Instantiate().Add<Doll>();
        friend.SetUp(null);
        friend.CachedTransform.Position = Lookout.GroundAt(middle);
        lookout.Step();
        Assert.True(friend.IsAvailable);
        lookout.Play(lookout.Hand.Press(middle).Wait(4));
        Assert.False(friend.IsAvailable);
        InputFeed.FocusLost();
        lookout.Step(2);
        Assert.True(friend.IsAvailable);
    }

    /// <summary>A new level may come while the player drags the island.</summary>
    [Fact]
    public void The_next_swipe_counts_when_something_came_up_during_the_last()
    {
        var (lookout, middle, begun) = (new Lookout(), new Vector2(540, 960), 0);
        InputManager.OnBeginDragGlobal += _ => begun++;
        lookout.Play(lookout.Hand.Press(middle).Move(new Vector2(200, 0), 5));
        using (lookout.Input.KeepBlocked())
            lookout.Play(lookout.Hand.Lift());
        lookout.Play(lookout.Hand.Press(middle).Move(new Vector2(200, 0), 5).Lift());
        Assert.Equal(2, begun);
    }

    /// <summary>Whoever wonders why a tap does nothing reads the first that refused it.</summary>
    [Theory]
    [InlineData("nothing", "> House: taken")]
    [InlineData("somebody keeps the player off", "UIShield: IsFilled (held by TapTests.The_log_tells_why_a_tap_does_nothing)")]
    [InlineData("a lesson wants something else", "InputManager: IsLimitTapObject && !found.IsTarget")]
    [InlineData("the finger stays", "InputManager: !isTap")]
    public void The_log_tells_why_a_tap_does_nothing(string what, string told)
    {
        var lookout = new Lookout();
        var middle = new Vector2(540, 960);
        var house = new SceneObject("House");
        house.Transform.Position = Lookout.GroundAt(middle);
        house.Add<BoxCollider>().Size = new Vector3(4);
        house.Add<TapEventReceiver>();
        lookout.Step();
        using var lines = new Hearing();
        TapLog.IsOn = true;
        try
        {
            using var hold = what.StartsWith("somebody", StringComparison.Ordinal) ? lookout.Input.KeepBlocked() : null;
            using var limit = what.StartsWith("a lesson", StringComparison.Ordinal) ? lookout.Input.LimitTaps() : null;
            lookout.Play(lookout.Hand.Press(middle).Wait(what == "the finger stays" ? 20 : 1).Lift());
        }
        finally
        {
            TapLog.IsOn = false;
        }
        Assert.EndsWith(told, Assert.Single(lines));
    }

    [Theory]
    [InlineData(440)]
    [InlineData(640)]
    public void Who_turns_the_wheel_beside_a_button_taps_nothing(float x)
    {
        var lookout = new Lookout();
        SceneObject.Rect("Button", lookout.Input.Transform).Add<Image>().Rect.Size = new Vector2(100, 100);
        var counted = 0;
        InputManager.OnTapUpGlobal += (_, _) => counted++;
        InputFeed.Wheel(Vector2.UnitY, new Vector2(x, 960));
        lookout.Wait(1);
        Assert.Equal(0, counted);
    }

    /// <summary>A bent thing leaves much of its box empty: whatever is seen through there was meant, unless it is only a wall.</summary>
    [Theory]
    [InlineData(640, true, "bent")]
    [InlineData(440, true, "behind")]
    [InlineData(440, false, "bent")]
    public void What_is_seen_under_the_finger_answers(float x, bool isBehindTapable, string expected)
    {
        var lookout = new Lookout();
        var view = lookout.Cameras.mainCamera;
        var bent = Put("bent", 10, [new(0, -1, 0), new(0, 1, 0), new(1, 1, 0)]);
        var behind = Put("behind", 12, [new(-2, -2, 0), new(0, 4, 0), new(2, -2, 0)]);
        bent.Add<TapEventReceiver>();
        if (isBehindTapable)
            behind.Add<TapEventReceiver>();
        lookout.Step();
        Assert.Equal(expected, lookout.Input.ThingAt(new Vector2(x, 960))?.Name);

        SceneObject Put(string name, float distance, Vector3[] corners)
        {
            var thing = new SceneObject(name);
            (thing.Transform.Position, thing.Transform.Rotation) =
                (view.Transform.Position + distance * view.Transform.Forward, view.Transform.Rotation);
            thing.Add<BoxCollider>().Size = new Vector3(2, 2, 1);
            var mesh = new Mesh { Positions = corners, Triangles = [0, 1, 2] };
            mesh.Changed();
            thing.Add<MeshRenderer>().Mesh = mesh;
            return thing;
        }
    }
}

using System.Numerics;
using Engine.Input;
using Vorneth;

namespace Game.Tests.Island;

/// <summary>What the player's hands do to the view, from the touch to the camera.</summary>
public class CameraJourneyTests
{
    static readonly Vector2 Middle = new(540, 960);

    [Fact]
    public void The_ground_stays_under_the_finger()
    {
        var lookout = new Lookout();
        lookout.Play(lookout.Hand.Press(Middle).Move(new Vector2(40, 0), 2));
        var held = Lookout.GroundAt(Middle + new Vector2(40, 0));
        lookout.Play(lookout.Hand.Move(new Vector2(200, -260), 30));
        Assert.Equal(0, Vector3.Distance(held, Lookout.GroundAt(Middle + new Vector2(240, -260))), 0.05f);
    }

    [Theory]
    [InlineData(-900, 0, 1, 0)]
    [InlineData(900, 0, -1, 0)]
    [InlineData(0, -900, 0, 1)]
    [InlineData(0, 900, 0, -1)]
    public void The_view_goes_a_little_beyond_each_edge_and_springs_back(float dragX, float dragY, float edgeX, float edgeZ)
    {
        var lookout = new Lookout();
        var edge = new Vector3(edgeX, 0, edgeZ);
        for (var i = 0; i < 3; i++)
            lookout.Play(lookout.Hand.Drag(Middle - new Vector2(dragX, dragY) / 2, Middle + new Vector2(dragX, dragY) / 2, 30));
        lookout.Hand.Press(Middle - new Vector2(dragX, dragY) / 2).Move(new Vector2(dragX, dragY), 30);
        lookout.Play(lookout.Hand);
        Assert.InRange(
            Vector3.Dot(lookout.Control.LookAtPosition, edge), Lookout.HalfWidth + 1,
            Lookout.HalfWidth + lookout.Profile.CameraAreaBounce + 0.01f);

        lookout.Play(lookout.Hand.Lift());
        lookout.Wait(2);
        Assert.Equal(Lookout.HalfWidth, Vector3.Dot(lookout.Control.LookAtPosition, edge), 0.05f);
    }

    [Fact]
    public void The_cameras_own_outline_holds_again_after_a_pull_beyond_the_edge()
    {
        var lookout = new Lookout();
        const float reach = 38;
        Vector3[] outline = [new(reach, 0, reach), new(reach, 0, -reach), new(-reach, 0, -reach), new(-reach, 0, reach)];
        lookout.Control.UpdateCameraBounds(outline, outline);
        lookout.Play(lookout.Hand.Drag(Middle + new Vector2(0, 450), Middle - new Vector2(0, 450), 30));
        lookout.Wait(3);
        lookout.Control.LookAtPosition = new Vector3(0, 0, -Lookout.HalfWidth);
        lookout.Wait(1);
        Assert.Equal(-reach, lookout.Control.CachedTransform.Position.Z, 0.1f);
    }

    /// <summary>A ship lies farther out than the view goes over the island.</summary>
    [Fact]
    public void Turning_the_view_leaves_it_with_what_it_shows()
    {
        var (lookout, ship) = (new Lookout(), new Vector3(Lookout.HalfWidth + 6, 0, 0));
        (lookout.Control.IsDragToRotation, lookout.Control.LookAtPosition) = (true, ship);
        lookout.Play(lookout.Hand.Drag(Middle, Middle + new Vector2(200, 0), 10));
        Assert.NotEqual(0, lookout.Control.RotationEulerY);
        Assert.Equal(ship, lookout.Control.LookAtPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flick_glides_on_equally_far_at_every_pace(bool isMap)
    {
        var (phone, desktop) = (Flick(30), Flick(144));
        Assert.True(phone > 2, $"it went {phone}");
        Assert.Equal(phone, desktop, phone * 0.12f);

        float Flick(int framesASecond)
        {
            var lookout = new Lookout(framesASecond);
            var sea = isMap ? Sea.Open() : null;
            lookout.Play(lookout.Hand.Press(Middle).Move(new Vector2(100, 0), framesASecond / 15));
            var held = Seen();
            // A mouse doesn't move while its button is let go.
            lookout.Play(lookout.Hand.Lift());
            lookout.Wait(2);
            return Vector3.Distance(held, Seen());

            Vector3 Seen() => sea?.Transform.Position ?? lookout.Control.LookAtPosition;
        }
    }

    /// <summary>The map's camera over an endless sea.</summary>
    sealed class Sea : Component
    {
        MapViewCameraControl control = null!;

        public static Sea Open()
        {
            var rig = new SceneObject("rig");
            rig.Transform.LocalEuler = new Vector3(90, 0, 0);
            var sea = new SceneObject("eye", rig.Transform).Add<Sea>();
            sea.control = new MapViewCameraControl(sea.Owner.Add<Engine.Rendering.Camera>());
            sea.control.Init(new MapViewProfile { MinRangePos = new(-1e4f, -150, -1e4f), MaxRangePos = new(1e4f, -150, 1e4f) });
            sea.control.Reset();
            return sea;
        }

        protected override void OnUpdate() => control.Update();
        protected override void OnLateUpdate() => control.LateUpdate();
        protected override void OnDestroy() => control.Clean();
    }

    /// <summary>Where the processor draws, a quick finger gets far from one picture to the next.</summary>
    [Fact]
    public void A_flick_of_a_few_long_frames_moves_the_view()
    {
        var lookout = new Lookout(framesASecond: 10);
        lookout.Play(lookout.Hand.Press(Middle - new Vector2(0, 600)).Move(new Vector2(0, 1200), 2).Lift());
        Assert.NotEqual(0, lookout.Control.LookAtPosition.Z);
    }

    [Fact]
    public void A_slow_drag_does_not_glide()
    {
        var lookout = new Lookout();
        lookout.Play(lookout.Hand.Drag(Middle, Middle + new Vector2(100, 0), 60));
        var released = lookout.Control.LookAtPosition;
        lookout.Wait(1);
        Assert.Equal(0, Vector3.Distance(released, lookout.Control.LookAtPosition), 0.01f);
    }

    [Theory]
    [InlineData(-1, 70)]
    [InlineData(1, 20)]
    public void A_pinch_reaches_both_ends_and_springs_back_from_beyond(int spreading, float end)
    {
        var lookout = new Lookout();
        for (var i = 0; i < 4; i++)
            Pinch(lookout, spreading * 380, lift: i < 3);
        Assert.Equal(end, lookout.Control.Distance, 0.001f);
        Assert.Equal(spreading < 0, lookout.Control.Bounce > 1);
        Assert.Equal(spreading < 0, lookout.Control.IsFarMode);

        lookout.Play([.. fingers.Select(finger => finger.Lift())]);
        lookout.Wait(1);
        Assert.Equal(0, lookout.Control.Bounce, 0.01f);
        Assert.Equal(end, Vector3.Distance(lookout.Control.CachedTransform.Position, lookout.Control.LookAtPosition), 0.1f);
    }

    /// <summary>Above the island there are clouds, and behind them the map.</summary>
    sealed class Clouds : IMapView
    {
        public List<string> Seen { get; } = [];
        public Engine.Rendering.Camera? OceanCamera => null;
        public bool IsPlayingMapAnimation => false;
        public bool IsMovingClouds => false;
        public Task Prepare() => Task.CompletedTask;
        public void Open() { }
        public void ShowCloudByPinchIn() => Seen.Add("close");
        public void HideCloudByQuitPinchIn() => Seen.Add("part");
    }

    [Fact]
    public void Fingers_that_go_on_together_beyond_the_end_draw_the_clouds_and_part_them_again()
    {
        var (lookout, clouds) = (new Lookout(), new Clouds());
        ServiceLocator<IMapView>.Bind(clouds);
        try
        {
            Pinch(lookout, -100, lift: true);
            Assert.Empty(clouds.Seen);
            Pinch(lookout, -400, lift: false);
            Assert.Equal(["close"], clouds.Seen);
            lookout.Play(fingers[0].Move(new Vector2(-100, 0), 6), fingers[1].Move(new Vector2(100, 0), 6));
            Assert.Equal(["close", "part"], clouds.Seen);
        }
        finally
        {
            ServiceLocator<IMapView>.Unbind(clouds);
        }
    }

    readonly Hand[] fingers = [new(), new()];

    void Pinch(Lookout lookout, float spread, bool lift)
    {
        var reach = new Vector2(spread > 0 ? 60 : 440, 0);
        fingers[0].Press(Middle - reach).Wait(1).Move(new Vector2(-spread, 0), 12);
        fingers[1].Press(Middle + reach).Wait(1).Move(new Vector2(spread, 0), 12);
        lookout.Play(fingers);
        if (lift)
            lookout.Play([.. fingers.Select(finger => finger.Lift())]);
    }

    [Fact]
    public void Two_fingers_turn_the_view_up_to_its_limit()
    {
        var lookout = new Lookout();
        for (var i = 0; i < 3; i++)
        {
            fingers[0].Press(Middle - new Vector2(200, 0)).Wait(1).Move(new Vector2(200, -200), 12).Lift();
            fingers[1].Press(Middle + new Vector2(200, 0)).Wait(1).Move(new Vector2(-200, 200), 12).Lift();
            lookout.Play(fingers);
            if (i == 0)
                Assert.InRange(lookout.Control.RotationEulerY, 70, 90);
        }
        lookout.Wait(1);
        Assert.Equal(90, lookout.Control.CachedTransform.LocalEuler.Y, 0.1f);
    }

    [Fact]
    public void The_view_stays_when_one_of_three_fingers_leaves()
    {
        var (lookout, third) = (new Lookout(), new Hand());
        lookout.Play(
            fingers[0].Press(Middle - new Vector2(300, 0)),
            fingers[1].Wait(1).Press(Middle),
            third.Wait(2).Press(Middle + new Vector2(0, 100)));
        lookout.Play(fingers[0].Lift(), third.Wait(2).Move(Vector2.One, 4));
        Assert.Equal((40, 0), (lookout.Control.Distance, lookout.Control.RotationEulerY));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1600)]
    public void One_notch_of_the_wheel_is_enough_in_every_window(int width, int height)
    {
        var lookout = new Lookout();
        Display.Set(width, height);
        lookout.Step();
        InputFeed.Wheel(new Vector2(0, -1), new Vector2(width, height) / 2);
        lookout.Wait(1);
        Assert.InRange(lookout.Control.Distance, 41, 50);
    }

    [Fact]
    public void The_wheel_zooms_and_the_right_button_turns()
    {
        var lookout = new Lookout();
        InputFeed.Wheel(new Vector2(0, 3), Middle);
        lookout.Wait(1);
        Assert.InRange(lookout.Control.Distance, 20, 37);

        InputFeed.PointerDown(InputFeed.RightMouse, Middle);
        lookout.Step();
        for (var i = 1; i <= 10; i++)
        {
            InputFeed.PointerMove(InputFeed.RightMouse, Middle + new Vector2(i * 24, 0));
            lookout.Step();
        }
        InputFeed.PointerUp(InputFeed.RightMouse, Middle);
        lookout.Wait(0.5f);
        Assert.InRange(lookout.Control.RotationEulerY, 25, 45);
    }

    [Fact]
    public void A_roof_that_comes_down_leaves_another_house_open()
    {
        var lookout = new Lookout();
        FacilityUpper[] roofs = [.. Enumerable.Range(0, 2).Select(static _ =>
        {
            var house = new SceneObject("house").Add<FacilityControl>();
            return new FacilityUpper(house, [new SceneObject("upper", house.CachedTransform).Transform]);
        })];
        foreach (var (move, frames) in new (Action, int)[] { (roofs[0].Up, 20), (roofs[0].Down, 5), (roofs[1].Up, 20) })
        {
            move();
            lookout.Step(frames);
        }
        Assert.True(lookout.Cameras.IsIndoorSeen);
        roofs[1].Down();
        lookout.Step(20);
        Assert.False(lookout.Cameras.IsIndoorSeen);
    }
}

using System.Numerics;
using Vorneth;

namespace Game.Tests.Island;

/// <summary>The camera's modes, its journeys, and who may stop it.</summary>
public class CameraControlTests
{
    readonly Lookout lookout = new();

    CameraControl Control => lookout.Control;

    [Fact]
    public void Modes_that_cannot_be_reached_leave_the_view_as_it_is()
    {
        Control.StartUniqueView(
            new CameraControlStatePhotoModeView.Param { Profile = lookout.Profile, IsHomeArea = true },
            CameraControl.Event.ToPhotoModeView);
        var photo = Assert.IsType<CameraControlStatePhotoModeView>(Control.CurrentState);
        Assert.Equal((-40f, 60f), (photo.MinRotationY, photo.MaxRotationY));

        Control.StartUniqueView(new() { Profile = lookout.Profile }, CameraControl.Event.ToShopView);
        Assert.Same(photo, Control.CurrentState);
        Control.SetDefaultState();
        Assert.IsType<CameraControlStateMain>(Control.CurrentState);
    }

    [Fact]
    public void The_camera_goes_along_with_somebody_and_finds_its_way_back()
    {
        Control.charaViewProfile = new()
        {
            MinDistance = 5, MaxDistance = 25, MinRotationY = -170, MaxRotationY = 170, NearFOV = 30, FarFOV = 30,
        };
        var (walker, before) = (new SceneObject("Walker").Transform, Control.Distance);
        Control.StartCharaView(walker);
        lookout.Wait(1);
        Assert.Equal((true, 15f), (Control.IsCharaViewMode, MathF.Round(Control.Distance)));

        walker.Position = new Vector3(-4, 0, 2);
        lookout.Step(2);
        Assert.Equal((-4f, 2f), (MathF.Round(Control.LookAtPosition.X, 2), MathF.Round(Control.LookAtPosition.Z, 2)));
        lookout.Play(lookout.Hand.Drag(new Vector2(540, 960), new Vector2(840, 960)));
        Assert.NotEqual(0, Control.RotationEulerY);

        walker.Owner.Destroy();
        lookout.Step(2);
        Control.SetDefaultState();
        lookout.Wait(3);
        Assert.Equal(
            (MathF.Round(before), 0f, false, true),
            (MathF.Round(Control.Distance), Control.RotationEulerY, Control.IsControlStop, Control.IsEnableDrag));
    }

    [Fact]
    public void The_camera_stays_where_somebody_has_left_also_when_they_come_again()
    {
        Control.charaViewProfile = new() { MinDistance = 5, MaxDistance = 25 };
        var walker = new SceneObject("Walker").Transform;
        Control.StartCharaView(walker);
        lookout.Wait(1);
        var place = Control.LookAtPosition;
        walker.Owner.PutAside();
        lookout.Step(2);
        walker.Owner.BringBack();
        walker.Position = new Vector3(-4, 0, 2);
        lookout.Step(2);
        Assert.Equal(place, Control.LookAtPosition);
        Control.StartCharaView(walker);
        lookout.Wait(1);
        Assert.Equal(-4f, Control.LookAtPosition.X, 0.01f);
    }

    [Fact]
    public void Whoever_turns_back_from_somebody_at_once_moves_the_view_as_before()
    {
        Control.charaViewProfile = new() { MinDistance = 5, MaxDistance = 25 };
        Control.StartCharaView(new SceneObject("Walker").Transform);
        lookout.Step(2);
        Control.SetDefaultState();
        lookout.Wait(3);
        Assert.Equal((false, true), (Control.IsDragToRotation, Control.IsEnableDrag));
    }

    [Fact]
    public void Holds_on_the_camera_nest_and_an_ended_tutorial_forgets_none()
    {
        var (first, second) = (Control.StopControl(), Control.StopControl());
        first.Dispose();
        first.Dispose();
        Assert.True(Control.IsControlStop);

        var tutorials = new Lesson();
        ServiceLocator<ITutorials>.Bind(tutorials);
        Assert.False(Control.IsControlStop);
        tutorials.IsTutorial = false;
        second.Dispose();
        Assert.False(Control.IsControlStop);
        Control.IsControlStop = false;
        Assert.Equal(0, Control.ControlStopCount);
    }

    [Fact]
    public void A_journey_arrives_once_even_when_it_is_skipped()
    {
        var arrivals = 0;
        Control.CurrentTween = Control.MoveLookAt(new Vector3(5, 0, 0), 0.5f, onComplete: () => arrivals++);
        lookout.Step(3);
        Assert.True(Control.IsControlStop);
        lookout.Wait(1);
        Control.TweenSkip();
        Assert.Equal((5f, 1, false), (MathF.Round(Control.LookAtPosition.X, 3), arrivals, Control.IsControlStop));

        Control.CurrentTween = Control.MoveLookAt(new Vector3(-5, 0, 0), 0.5f, onComplete: () => arrivals++);
        lookout.Step(3);
        Control.TweenSkip();
        Control.TweenSkip();
        lookout.Wait(1);
        Assert.Equal((2, false), (arrivals, Control.IsControlStop));
    }

    [Fact]
    public void A_journey_of_two_legs_is_skipped_as_a_whole()
    {
        var arrivals = 0;
        Control.CurrentTween = Control.MoveLookAt(
            new Vector3(5, 0, 0), 0f,
            onComplete: () => Control.CurrentTween = Control.MoveLookAt(new Vector3(9, 0, 0), 0.5f, onComplete: () => arrivals++));
        Control.TweenSkip();
        Control.MoveLookAt(new Vector3(-5, 0, 0), 0.2f);
        lookout.Wait(1);
        Assert.Equal((-5f, 1), (MathF.Round(Control.LookAtPosition.X, 3), arrivals));
    }

    [Fact]
    public async Task The_maps_zoom_ends_at_the_far_end_and_a_cancelled_one_gives_the_camera_back()
    {
        var zoom = Control.ZoomOutAnimation(0.5f, cancellationToken: TestContext.Current.CancellationToken);
        while (!zoom.IsCompleted)
            lookout.Step();
        Assert.Equal((70f, 10f), (Control.Distance, Control.Bounce));

        var cancel = new CancellationTokenSource();
        zoom = Control.ZoomInToDefaultDistanceAnimation(0.5f, cancellationToken: cancel.Token);
        lookout.Step(3);
        cancel.Cancel();
        lookout.Step(2);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => zoom);
        Assert.False(Control.IsControlStop);
    }

    [Fact]
    public void While_somebody_talks_to_a_camera_that_stays_nothing_comes_back_before_it()
    {
        var faded = Control.VanishStartDistance;
        Control.StartTalkFieldView(new() { MoveCameraStart = false, MoveCameraEnd = false });
        lookout.Step(2);
        Assert.Equal(
            (typeof(CameraControlStateTalkField), faded), (Control.CurrentState?.GetType(), Control.VanishStartDistance));
    }

    [Theory]
    [InlineData(20, null, 60)]
    [InlineData(2, null, 10)]
    [InlineData(20, 2f, 21.4f)]
    public void Shadows_reach_as_far_as_the_view_needs(float distance, float? scale, float expected)
    {
        (lookout.Profile.MinDistance, lookout.Cameras.OverrideShadowDistanceScale) = (1, scale);
        Control.Distance = distance;
        lookout.Step();
        Assert.Equal(expected, lookout.Cameras.ShadowDistance, 0.1f);
    }
}

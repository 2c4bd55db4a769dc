/*
 * Opens, closes and stops two animated doors through DoorControl and checks its count of open
 * doors and their states. Requests only show after Step has let the animators run.
 */
using Engine.Animation;

namespace Game.Tests.Field;

public sealed class DoorTests
{
    readonly World world = new();
    readonly DoorControl doors = new() { Doors = [Make(), Make()] };

    static Door Make()
    {
        var animator = new SceneObject("door").Add<Animator>();
        animator.Controller = new ControllerMaker("door").Bool("IsOpen").Layer("Base Layer")
            .State("Close", Clip.Make("close", 0.1f)).When("IsOpen").Go("Open").State("Open", Clip.Make("open", 0.1f))
            .Unless("IsOpen").Go("Close");
        return new Door { Animator = animator };
    }

    /// <summary>
    /// Five frames make about 0.17 seconds, longer than the clips of 0.1, so a door has finished
    /// moving.
    /// </summary>
    void Step()
    {
        for (var i = 0; i < 5; i++)
            world.Step(1 / 30f);
    }

    [Fact]
    public void Doors_that_were_stopped_open_again()
    {
        doors.Open(0, null);
        // Asking twice for the same door must count once: two doors are open, not three.
        doors.Open(0, null);
        doors.Open(1, null);
        Step();
        Assert.Equal((2, true, true), (doors.NumOpenOutsideDoor, doors.IsOpened(0), doors.IsOpened(1)));
        doors.StopAnimators();
        Step();
        Assert.Equal((0, false), (doors.NumOpenOutsideDoor, doors.IsOpened(0)));
        doors.Open(0, null);
        Step();
        Assert.Equal((1, true), (doors.NumOpenOutsideDoor, doors.IsOpened(0)));
    }

    [Fact]
    public void A_door_that_isnt_there_does_nothing()
    {
        // Only 0 and 1 exist, so these indices miss on both sides.
        doors.Open(7, null);
        doors.Close(-1, null);
        Assert.Equal((0, false, DoorControl.State.Close), (doors.NumOpenOutsideDoor, doors.IsOpened(7), doors.GetState(-1)));
    }
}

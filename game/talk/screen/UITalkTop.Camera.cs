/*
 * Carries out the camera steps of a talk, and gives some of them a second form for a skipped talk.
 * Moves and resets go through `Travel`, which waits for the virtual camera, starts a tween and
 * keeps it in `cameraTween`. The skip methods first ask `SettleCamera` to finish that tween; if
 * none is running they put the camera straight where the command leads. Commands work out their
 * goal from the present camera, so skipped steps have to run in their order.
 */
namespace Mewkin2;

// The camera between those who talk. A skip leaves it where the whole talk would have.
public sealed partial class UITalkTop
{
    readonly CancellationTokenSource virtualCameraCts = new();
    Tween? cameraTween;

    static CameraControl Camera => CameraManager.I.Control;

    /// <summary>An authored flight comes first, and the view needs two more pictures to settle.</summary>
    async Task Travel(Func<Tween?> start)
    {
        if (!CameraManager.IsValid)
            return;
        // The move is built by `start` after these waits, so it sets out from where the virtual
        // camera has left the view, not from where the view was when the step began.
        await Wait.Until(static () => !CameraManager.I.VirtualCameraExists(), Playing);
        await Wait.NextFrame();
        await Wait.NextFrame();
        // A null tween means that the move has already been made without one, as with a time of 0
        // in `PlayCmdMoveCamera_Normal`.
        if (Playing.IsCancellationRequested || start() is not { } journey)
            return;
        // Kept before the await, so that `SettleCamera` can complete the tween while this method
        // still waits for it.
        cameraTween = journey;
        await journey;
    }

    Task PlayCmdMoveCamera(CmdMoveCamera command)
        => Travel(() => command.IsTargetSlot ? PlayCmdMoveCamera_TargetSlot(command) : PlayCmdMoveCamera_Normal(command));

    /// <summary>
    /// An empty slot gives the present look-at point, so the camera goes on facing what it faced.
    /// </summary>
    Vector3 SlotPosition(int slotId) => GetActor(slotId)?.CachedTransform.Position ?? Camera.LookAtPosition;

    Tween PlayCmdMoveCamera_TargetSlot(CmdMoveCamera command)
    {
        // Both are fixed when the move starts: the camera turns to where the actor stands now and
        // doesn't follow if it walks on.
        var (position, target) = (command.GetPosition(Camera.CachedTransform.LocalPosition), SlotPosition(command.SlotId));
        return Camera.MoveToPositionAndRotation(
            position, Angles.LookAlong(target - position), command.Time, Engine.Ease.InOutQuad,
            () => Camera.LookAtPosition = target);
    }

    static Tween? PlayCmdMoveCamera_Normal(CmdMoveCamera command)
    {
        var (from, to, fromDistance) = (Camera.LookAtPosition, command.GetLookAtPos(Camera.LookAtPosition), Camera.Distance);
        // Nothing to tween over: the view is set at once, and its position is calculated again
        // after the rotation has been reset.
        if (command.Time <= 0)
        {
            Look(to, command.Distance);
            Camera.ResetRotation();
            Look(to, command.Distance);
            return null;
        }
        // Point and distance share one eased part: from distance 10 to 4, a part of 0.5 gives 7
        // and a look-at point halfway.
        return Tweens
            .FromTo(0f, 1f, command.Time, part => Look(Vector3.Lerp(from, to, part), float.Lerp(fromDistance, command.Distance, part)))
            .Ease(Engine.Ease.InOutQuad).EndWith(CameraManager.I);
    }

    static void Look(Vector3 at, float distance)
    {
        (Camera.LookAtPosition, Camera.Distance) = (at, distance);
        // The position follows from point and distance, so both have to be assigned before it is
        // calculated.
        Camera.CachedTransform.LocalPosition = Camera.CalcPosition(isLookAtInBounds: false, isUpdateLookAtPos: false);
    }

    Task PlayCmdMoveRotateCamera(CmdMoveRotateCamera command) => Travel(() =>
    {
        var rig = Camera.CachedTransform;
        return Camera.MoveToPositionAndRotation(
            command.GetPosition(rig.LocalPosition), Angles.FromEuler(command.GetRotate(rig.LocalEuler)), command.Time,
            Engine.Ease.InOutQuad);
    });

    /// <summary>
    /// Outside the talk's own camera state there is nothing to reset, and the step counts as done
    /// at once.
    /// </summary>
    Task PlayCmdCameraReset(CmdCameraReset command) => Camera.CurrentState is CameraControlStateTalkField talk
        ? Travel(() => talk.ResetCameraTalkMode(command.Time, command.GetOffset))
        : Task.CompletedTask;

    static Task PlayCmdAnimationCamera(CmdAnimationCamera command)
        => CameraManager.IsValid ? CameraManager.I.PlayVirtualCamera(command.VirtualCamera) : Task.CompletedTask;

    /// <summary>Lets a move that is on its way arrive at once.</summary>
    /// <returns>False when there was none: the step is still to come.</returns>
    bool SettleCamera()
    {
        CameraManager.I.SkipVirtualCamera(virtualCameraCts);
        // A tween that has already ended belongs to an earlier step and says nothing about this
        // one, hence the test for `IsPlaying`.
        if (cameraTween is not { IsPlaying: true } journey)
            return false;
        cameraTween = null;
        journey.Complete();
        return true;
    }

    void SkipCmdMoveCamera(CmdMoveCamera command)
    {
        // A tween that was running has been brought to its goal; applying the command again would
        // add a relative move twice.
        if (SettleCamera())
            return;
        if (!command.IsTargetSlot)
        {
            Look(command.GetLookAtPos(Camera.LookAtPosition), command.Distance);
            return;
        }
        // A skipped slot move gets the look-at point first, with the same fallback for an empty
        // slot as the played one.
        Camera.LookAtPosition = SlotPosition(command.SlotId);
        Camera.CachedTransform.LocalPosition = command.GetPosition(Camera.CachedTransform.LocalPosition);
    }

    void SkipCmdMoveRotateCamera(CmdMoveRotateCamera command)
    {
        if (SettleCamera())
            return;
        var rig = Camera.CachedTransform;
        (rig.LocalPosition, rig.LocalEuler) = (command.GetPosition(rig.LocalPosition), command.GetRotate(rig.LocalEuler));
    }

    void SkipCmdCameraCamera(CmdCameraReset command)
    {
        // Time 0 and `Complete` make the reset arrive within this call, so the next skipped step
        // starts from its result.
        if (!SettleCamera() && Camera.CurrentState is CameraControlStateTalkField talk)
            talk.ResetCameraTalkMode(0, command.GetOffset)?.Complete();
    }
}

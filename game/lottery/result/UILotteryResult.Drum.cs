/*
 * Loads the lottery drum onto the field, turns it and clears it away again, while the rest of the
 * class shows the prizes. DoPlay awaits LoadExecDirection and then PlayDrum before it reveals the
 * balls. A failed load leaves no drum, so PlayDrum returns at once and the reveal still comes.
 * Leaving, drawing again and destruction of the screen go through EndExecDirection, which puts
 * camera and keeper back.
 */
namespace Mewkin2;

// The drum on the field behind the screen.
public sealed partial class UILotteryResult
{
    /// <summary>Without a place of its own it stands on the keeper's, so far above the ground.</summary>
    static readonly Vector3 posOffset = new(0f, 0.02f, 0f);

    /// <summary>
    /// Not null means there is something to undo: EndExecDirection does nothing without it.
    /// </summary>
    LotteryExecControl? lotteryExecDirection;
    Vector3 prevCameraPos;
    Quaternion prevCameraRot;

    static UniqueNPC? npcMewkin => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(LotteryUIScene.KeeperId);

    /// <summary>Whatever is wrong with it, there is none then.</summary>
    async Task LoadExecDirection()
    {
        if (GameManager.GetScene<LotteryUIScene>() is not { } scene || await scene.LoadLotteryExecDirection() is not { } template
            || !this.IsAlive())
            return;
        // Saved before the drum exists, so EndExecDirection has a pose to restore whenever it
        // finds a drum.
        var camera = CameraManager.I.Control.CachedTransform;
        (prevCameraPos, prevCameraRot) = (camera.Position, camera.Rotation);
        try
        {
            lotteryExecDirection = template.Instantiate<LotteryExecControl>(FieldManager.I.Transform);
            Stand(lotteryExecDirection.Transform);
            await lotteryExecDirection.InitDirection(param.DrawResponse, uiTapEventDetection);
            npcMewkin?.Hide(isImmediate: true);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report("the drum stands still");
            EndExecDirection();
        }
    }

    static void Stand(Transform drum)
    {
        var camera = CameraManager.I.Control;
        if (FieldManager.I.CurrentArea?.LotteryDirectingPoint is { } point)
            (drum.Position, drum.Rotation) = (point.Position + posOffset, point.Rotation);
        else
        {
            var (look, from) = (camera.LookAtPosition, camera.CachedTransform.Position);
            drum.Position = look with { Y = npcMewkin?.CachedTransform.Position.Y ?? look.Y } + posOffset;
            // Turns the drum about the vertical axis towards the camera, ignoring height. With the
            // camera 3 along X from the look point and 0 along Z, Atan2(3, 0) gives 90 degrees.
            drum.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(from.X - look.X, from.Z - look.Z));
        }
    }

    async Task PlayDrum()
    {
        if (!lotteryExecDirection.IsAlive())
            return;
        IsPlayExecDirection = true;
        uiTapEventDetection.Owner.SetActive(true);
        try
        {
            instruction.SetActive(true);
            await lotteryExecDirection.StartDirection(() =>
            {
                instruction.SetActive(false);
                skipButtonObject.SetActive(true);
            });
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report("the drum has stopped");
        }
        finally
        {
            // Cancellation passes the catch but still comes through here, and the screen may have
            // been destroyed during the await.
            if (this.IsAlive())
            {
                instruction.SetActive(false);
                uiTapEventDetection.Owner.SetActive(false);
            }
        }
    }

    /// <summary>The drum is rolled away, and the keeper is back.</summary>
    void EndExecDirection()
    {
        if (lotteryExecDirection is null)
            return;
        // The drum may already be destroyed; camera and keeper must be restored even then.
        lotteryExecDirection.OrNull()?.Owner.Destroy();
        lotteryExecDirection = null;
        if (CameraManager.IsValid)
        {
            var camera = CameraManager.I.Control.CachedTransform;
            (camera.Position, camera.Rotation) = (prevCameraPos, prevCameraRot);
        }
        npcMewkin?.Show(isImmediate: true);
    }
}

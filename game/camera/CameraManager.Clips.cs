/*
 * Plays authored camera flights while the player's control is held. A template is loaded, or
 * reused if its path is the last one loaded, and its instance lives under this manager. A flight
 * ends when its animation has run through or when it is skipped; both ways use the same finalizing
 * step, which hands the view to the control and removes the instance. The current clip field shows
 * whether that step is still due.
 */
using Engine.Animation;

namespace Mewkin2;

// Authored flights of the camera.
public sealed partial class CameraManager
{
    SceneObject? currentVirtualCamera;
    IDisposable? currentVirtualCameraHold;
    Template? currentVirtualCameraObj;
    string? currentVistualCameraPath;

    public bool VirtualCameraExists() => currentVirtualCamera.IsAlive();

    /// <summary>Keeps the last one at hand.</summary>
    public async Task<Template?> LoadVirtualCameraObj(string fileName, CancellationToken cancellation = default)
    {
        var path = "camera/" + fileName;
        if (path == currentVistualCameraPath && currentVirtualCameraObj is not null)
            return currentVirtualCameraObj;
        (currentVirtualCameraObj, currentVistualCameraPath) = (null, null);
        // The kept pair is emptied before this wait, so a failed or cancelled load stores nothing
        // and the next call loads afresh.
        var loaded = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(path);
        cancellation.ThrowIfCancellationRequested();
        (currentVirtualCameraObj, currentVistualCameraPath) = (loaded, path);
        return loaded;
    }

    public async Task PlayVirtualCamera(string fileName, CancellationToken cancellation = default)
        => await PlayVirtualCamera(await LoadVirtualCameraObj(fileName, cancellation), cancellation);

    /// <summary>Ends when the flight is over. The control goes on from where it leaves the view.</summary>
    public async Task PlayVirtualCamera(Template? template, CancellationToken cancellation = default)
    {
        if (template is null)
            return;
        // Held in a local too: a later flight overwrites the field, and each must release its own
        // hold.
        var hold = currentVirtualCameraHold = Control.StopControl();
        var clip = currentVirtualCamera = template.Instantiate(Transform);
        try
        {
            var animator = clip.Get<Animator>();
            await Wait.Until(() => !animator.IsAlive() || animator.State().NormalizedTime >= 1, cancellation);
        }
        finally
        {
            // A skipped one has ended already, and another may have begun.
            if (currentVirtualCamera == clip && !IsGone)
                FinalizeVirtualCamera();
            hold.Dispose();
        }
    }

    public void FinalizeVirtualCamera()
    {
        if (currentVirtualCamera.OrNull() is not { } clip)
            return;
        var data = clip.Get<CameraVirtualData>();
        // Both points are read before the clip is destroyed and the main camera reset, since
        // either may supply them.
        var camera = (data?.LastCameraTransform.OrNull() ?? mainCamera.Transform).Position;
        var lookAt = data?.LastLookAt.OrNull()?.Position ?? Control.LookAtPosition;
        currentVirtualCamera = null;
        clip.DestroyNow();
        Control.ForceSetPositonAndLookAtPosition(camera, lookAt);
        ResetMainCamera();
    }

    /// <summary>Jumps to the flight's end. The source is the one whose token it plays with.</summary>
    public void SkipVirtualCamera(CancellationTokenSource source)
    {
        if (currentVirtualCamera.OrNull() is not { } clip)
            return;
        if (clip.Get<Animator>() is { } animator)
        {
            // Time 1 and a step of 0 bring the end pose at once, for the finalizing below to read.
            animator.Play(animator.State().Hash, 0, 1);
            animator.Evaluate(0);
        }
        // Comes before the cancel, so that the playing task finds its clip no longer current and
        // does not finalize it again.
        FinalizeVirtualCamera();
        currentVirtualCameraHold?.Dispose();
        source.Cancel();
    }
}

/*
 * Plays a timeline scene made from a template, from loading it to removing it. Show is the whole
 * path: LoadAssetAsync fetches the template, Prepare preloads the sounds of its timeline, and Play
 * runs the director and then destroys the scene object. A player can therefore be played only
 * once.
 */
using System.Globalization;
using Engine.Animation;
using Mewkin2.Timeline;

namespace Mewkin2;

/// <summary>A little scene with a camera of its own. It plays once and is gone.</summary>
public sealed class TimelinePlayer : Component
{
    public const string AssetPathPrefix = "timeline/{0}";

    /// <summary>
    /// Must be set before Prepare and Play, which use it without a check.
    /// </summary>
    public TimelineDirector director = null!;

    /// <summary>The scene leads the camera.</summary>
    public bool HasCameraControl;

    public static string GetPath(string fileName) => string.Format(CultureInfo.InvariantCulture, AssetPathPrefix, fileName);

    /// <summary>None when it can't be had.</summary>
    public static async Task<Template?> LoadAssetAsync(string fileName, CancellationToken cancellation = default)
    {
        try
        {
            var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(GetPath(fileName));
            // The loader doesn't get the cancellation, so it is looked at afterwards. The catch
            // below takes this exception too: a cancelled load gives null, and Show returns false.
            cancellation.ThrowIfCancellationRequested();
            return template;
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Loads, prepares and plays it.</summary>
    /// <returns>False when there is no such scene.</returns>
    public static async Task<bool> Show(string fileName, CancellationToken cancellation = default)
    {
        if (await LoadAssetAsync(fileName, cancellation) is not { } template)
            return false;
        var player = template.Instantiate<TimelinePlayer>();
        await player.Prepare(cancellation);
        await player.Play(cancellation);
        return true;
    }

    public async Task Prepare(CancellationToken cancellation = default)
    {
        // Each sound is asked for once, however often it is heard: clips with 4, 4 and 9 give 4
        // and 9. Every clip on a sound track must be a SoundClip, or the cast throws.
        int[] sounds = [.. (director.Timeline?.Tracks ?? []).OfType<SoundTrack>().SelectMany(static track => track.Clips)
            .Select(static clip => ((SoundClip)clip).SoundId).Distinct()];
        if (sounds.Length > 0 && SoundManager.IsValid)
            await SoundManager.I.SE.Preload(sounds, cancellation);
    }

    public async Task Play(CancellationToken cancellation = default)
    {
        // Released last, after the finally block and the camera's control, so touches come back
        // only when the screen is in order again.
        using var hold = CommonUI.KeepTouchesOff();
        using var control = HasCameraControl && CameraManager.IsValid ? CameraManager.I.Control.StopControl() : null;
        // Where the camera flies, nothing lies over the view.
        var hud = HasCameraControl ? ServiceLocator<IGameHud>.Instance : null;
        // Read before the HUD is hidden, as this is what the finally block puts back, even if the
        // scene breaks off.
        var shown = hud?.VisibleAnchor ?? TransitionAnchor.None;
        try
        {
            hud?.ChangeVisible(TransitionAnchor.None);
            await director.PlayAsync(cancellation);
            await ResetCameraPosition(cancellation);
        }
        finally
        {
            hud?.ChangeVisible(shown);
            Utility.DestroySceneObject(this);
        }
    }

    /// <summary>The camera sits in its rig again.</summary>
    public static async Task ResetCameraPosition(CancellationToken cancellation = default)
    {
        if (!CameraManager.IsValid)
            return;
        var (camera, control) = (CameraManager.I, CameraManager.I.Control);
        // Held until the method returns, so the camera and the control's own values are both set
        // back before this hold ends.
        using var hold = control.StopControl();
        await Wait.NextFrame(cancellation);
        (camera.mainCamera.Transform.LocalPosition, camera.mainCamera.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        (control.Distance, control.LookAtPosition) = (0, Vector3.Zero);
    }

    public void PlayFadeIn(float duration)
    {
        if (!CommonUI.IsValid)
            return;
        CommonUI.I.Fade.IsFadeLock = false;
        CommonUI.I.Fade.FadeIn(null, duration);
    }

    /// <summary>
    /// The lock outlasts the fade; in this class only PlayFadeIn takes it off again.
    /// </summary>
    public void PlayFadeOut(float duration)
    {
        if (!CommonUI.IsValid)
            return;
        CommonUI.I.Fade.IsFadeLock = true;
        CommonUI.I.Fade.FadeOut(null, duration);
    }
}

using Multilingual;

namespace Mewkin2;

/// <summary>Tells how it all began, and flies to the island where it goes on.</summary>
public sealed class OpeningManager : Singleton<OpeningManager>
{
    public const string AssetPath = "opening/opening";
    const float CameraZoomInDuration = 3, CameraZoomInCloudShowDelay = 2.5f;

    public UIOpeningPictureStory pictureStory = null!;

    /// <summary>The camera flies from far above to where the player will look.</summary>
    public Transform cameraZoomOutLocator = null!, cameraZoomInLocator = null!;

    /// <summary>The rig that flies.</summary>
    [NotSaved] public Transform cameraTransform = null!;

    Tween? cameraZoomInSequence;

    /// <summary>Its paper lies over the island before the clouds part, so that the story comes first.</summary>
    /// <param name="holder">Whoever will play it, and takes it along when the player leaves before that.</param>
    public static async Task Prepare(Transform holder)
    {
        if (!IsValid && await Load() is { } template)
            template.Instantiate(holder);
    }

    static async Task<Template?> Load()
    {
        try
        {
            var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(AssetPath);
            await TextHolder.I.LoadAwaitable([Category.Opening]);
            return template;
        }
        catch (Exception error)
        {
            Faults.Warn($"the opening can't be told: {error.Message}");
            return null;
        }
    }

    /// <summary>The whole of it above the island. Without its pictures there is no story, and nobody waits for it.</summary>
    public static async Task Play(CancellationToken cancellation = default)
    {
        if (!IsValid)
        {
            // Whoever taps in a hurry, before the pictures or after them, would open the house that lies there.
            using var hold = CommonUI.KeepTouchesOff();
            if (await Load() is not { } template || cancellation.IsCancellationRequested)
                return;
            template.Instantiate();
        }
        var opening = I;
        using var control = CameraManager.I.Control.StopControl();
        try
        {
            var rig = opening.cameraTransform = CameraManager.I.Control.CachedTransform;
            (opening.cameraZoomInLocator.Position, opening.cameraZoomOutLocator.Rotation) = (rig.Position, rig.Rotation);
            var isOver = false;
            opening.StartOpeningMovie(() => isOver = true);
            await Wait.Until(() => !opening.pictureStory.Owner.ActiveSelf, cancellation);
            using var hold = CommonUI.KeepTouchesOff();
            await Wait.Until(() => isOver && opening.cameraZoomInSequence is not { IsActive: true }, cancellation);
        }
        finally
        {
            opening.Owner.Destroy();
        }
    }

    /// <param name="onFinish">Called when the camera has almost arrived.</param>
    public void StartOpeningMovie(Action? onFinish)
    {
        (cameraTransform.Position, cameraTransform.LocalRotation) = (cameraZoomOutLocator.Position, cameraZoomOutLocator.LocalRotation);
        pictureStory.Show(() => OnEndPictureStory(onFinish));
    }

    public void OnEndPictureStory(Action? onFinish)
    {
        pictureStory.Owner.SetActive(false);
        CameraZoomIn(onFinish);
    }

    public void CameraZoomIn(Action? onComplete)
    {
        cameraZoomInSequence?.Kill();
        var from = cameraTransform.Position;
        var isTold = false;
        cameraZoomInSequence = Tweens.FromTo(0f, 1f, CameraZoomInDuration, part =>
        {
            cameraTransform.Position = Vector3.Lerp(from, cameraZoomInLocator.Position, Engine.Ease.OutCubic.At(part));
            if (isTold || part * CameraZoomInDuration < CameraZoomInCloudShowDelay)
                return;
            isTold = true;
            onComplete?.Invoke();
        }).Ease(Engine.Ease.Linear).EndWith(this);
    }
}

/*
 * Turns looks into square pictures with one mannequin and one camera of its own. Take queues each
 * request behind the one before through the task in last; ShootAfter dresses and poses the model,
 * then Shoot wakes the camera for one rendering. The result is a task within a task: the outer
 * ends with the shot, which lets the next request begin, the inner when the pixels have arrived.
 */
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Dresses a model like somebody and takes its picture, one after the other, far from the field.</summary>
public sealed class CharaRuntimePhotographer : Component
{
    public const int IconSize = 256;
    const int Samples = 4;

    /// <summary>Nothing else is there.</summary>
    static readonly Vector3 Studio = new(0, -600, 0);

    /// <summary>
    /// Both are offsets from Studio. The eye is 0.24 higher than the face and 3.6 before it, so the
    /// camera looks down by about 4 degrees.
    /// </summary>
    static readonly Vector3 Eye = new(0, 0.98f, -3.6f), Face = new(0, 0.74f, 0);

    Camera shot = null!;
    ManekinMewkin? model;
    Task last = Task.CompletedTask;

    protected override void OnCreate()
    {
        shot = new SceneObject("Shot", Transform).Add<Camera>();
        shot.Transform.Position = Studio + Eye;
        shot.Transform.LookAt(Studio + Face);
        shot.FieldOfView = 15;
        shot.LayerMask = 1 << LayerDefine.UI;
        shot.Shadows = false;
        shot.Clouds = false;
        (shot.Clear, shot.Background) = (ClearRule.Color, Color.White.WithAlpha(0));
        shot.Target = new RenderTexture(IconSize, IconSize);
        shot.Target.Resize(IconSize, IconSize, Samples);
        shot.Sleeping = true;
    }

    /// <summary>Fails when the model can't be dressed; the next one has its turn all the same.</summary>
    public Task<Texture> Take(MewkinLook look)
    {
        var shot = ShootAfter(last, look);
        // Keeps the outer task, so the next request waits for this shot but not for its pixels.
        last = shot;
        return shot.Unwrap();
    }

    /// <summary>The pixels come some frames after the shot, while the next one is dressed.</summary>
    async Task<Task<Texture>> ShootAfter(Task before, MewkinLook look)
    {
        // The empty continuation succeeds even when the request before failed or was cancelled;
        // awaiting that one directly would throw here and fail the rest of the queue.
        await before.ContinueWith(static _ => { }, TaskContinuationOptions.ExecuteSynchronously);
        DestroyToken.ThrowIfCancellationRequested();
        var characters = ServiceLocator<ICharaManager>.Instance;
        await TaskSteps.Await(
            this, characters.CreateManekin(look.Chara, model.OrNull(), made => model = made, look.SkinId, look.Clothes),
            DestroyToken);
        Pose(model!, look.PersonalityId);
        await Wait.NextFrame(DestroyToken);
        return await Shoot();
    }

    static void Pose(ManekinMewkin mewkin, int personalityId)
    {
        mewkin.IsPortrayed = true;
        mewkin.Show(isImmediate: true);
        mewkin.Owner.SetLayerRecursively(LayerDefine.UI);
        mewkin.Model.StartUIMode();
        (mewkin.CachedTransform.Position, mewkin.CachedTransform.LocalEuler) = (Studio, new Vector3(0, 180, 0));
        mewkin.ChangePersonalPauseClip(personalityId);
        mewkin.PlayAnimation(CharaBase.ASH_PersonalPause, 0f, applyMoveValue: false);
    }

    async Task<Task<Texture>> Shoot()
    {
        TaskCompletionSource<Texture> picture = new();
        MWExt_RenderingHookPoint.AfterCamera += Read;
        shot.Sleeping = false;
        try
        {
            await Wait.Until(() => shot.Sleeping, DestroyToken);
        }
        finally
        {
            // Runs on cancellation too, or the static event would go on calling a destroyed
            // component.
            MWExt_RenderingHookPoint.AfterCamera -= Read;
            shot.Sleeping = true;
        }
        return picture.Task;

        void Read(CameraFrame frame)
        {
            // Sleeping also marks the shot as taken, so a further frame before the handler is
            // removed can't complete the picture twice, which would throw.
            if (frame.Camera != shot || shot.Sleeping)
                return;
            shot.Sleeping = true;
            frame.Device.ReadLater(
                shot.Target!, picture.SetResult,
                () => picture.SetException(new InvalidOperationException("the picture is lost")));
        }
    }
}

/*
 * Borrows a live model and holds it before the camera of MewkinUIManager, at the spot that this
 * image's piece of the picture shows. ChangeMewkin picks the model and borrows it at once if the
 * image is active, otherwise OnEnable does; ReleaseMewkin gives it back. cachedMewkin outlasts a
 * disabling, so the same one returns, while isBorrowed tells whether there is anything to give
 * back.
 */
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Shows one live Mewkin: one of the field, which is back in its place when the image lets go of it, or a mannequin. The image is
/// sorted and clipped like any other.
/// </summary>
public sealed class MewkinCaptureImage : MewkinImageBase
{
    /// <summary>It looks the player in the eye.</summary>
    public bool isCameraAim;

    MewkinBase? cachedMewkin;
    Transform? aimTarget;
    bool isBorrowed;

    /// <summary>Somebody else moves it.</summary>
    public bool EnableMoveMewkin { get; set; }

    /// <summary>It has come.</summary>
    public event Action<MewkinBase>? OnSetup;

    /// <summary>It goes home.</summary>
    public event Action<MewkinBase>? OnResume;

    MewkinBase? Shown => cachedMewkin.OrNull();

    public void ChangeMewkin(MewkinBase? model, bool isForce = false)
    {
        if (model == cachedMewkin && !isForce)
            return;
        if (Shown is not null && cachedMewkin != model)
            ReleaseMewkin();
        cachedMewkin = model;
        // With null, the image stays empty once the former model has been released.
        if (!model.IsAlive())
            return;
        model.ForceEndRandomAction();
        model.Model.ForceAllAimEnd(0f);
        if (Owner.Active)
            Borrow(model);
    }

    void Borrow(MewkinBase mewkin)
    {
        // A forced change to the same model comes here while it is still borrowed: it isn't
        // snapped again, but layer, OnSetup, rotation and aim are applied anew.
        if (!isBorrowed)
        {
            MewkinUIManager.GetInstance().OrNull()?.Snap(mewkin, this);
            mewkin.Model.StartUIMode();
            isBorrowed = true;
        }
        mewkin.Owner.SetLayerRecursively(LayerDefine.UI);
        OnSetup?.Invoke(mewkin);
        // Set after OnSetup, so a rotation given by a subscriber doesn't last.
        mewkin.CachedTransform.LocalEuler = rotation;
        UpdateAim();
    }

    /// <summary>Lets go of it for good.</summary>
    public void Release()
    {
        ReleaseMewkin();
        cachedMewkin = null;
    }

    /// <summary>It goes home until the image is enabled again.</summary>
    public void ReleaseMewkin()
    {
        if (!isBorrowed)
            return;
        isBorrowed = false;
        if (!MewkinUIManager.IsValid || Shown is not { } mewkin)
            return;
        mewkin.Model.EndUIMode();
        MewkinUIManager.I.Resume(mewkin, this);
        OnResume?.Invoke(mewkin);
        mewkin.Model.ForceAllAimEnd(0f);
        // UpdateAim had hung the target under the manager; it returns to its model before the
        // reference is dropped.
        if (aimTarget.IsAlive())
            aimTarget.SetParent(mewkin.CachedTransform);
        aimTarget = null;
    }

    /// <summary>Forgets it without letting go.</summary>
    public void CacheClear() => cachedMewkin = null;

    public Transform? GetMewkinModelTransform() => Shown?.CachedTransform;

    public void ChangeOffset(Vector2 offset) => SetOffset(offset);

    public void UpdateRotation(Vector3 euler)
    {
        if (Shown is not { } mewkin)
            return;
        // A duration below zero ends a running rotation tween and stores the angles at once, so
        // the next borrowing uses them as well.
        SetRotation(euler, -1f);
        mewkin.CachedTransform.LocalEuler = euler;
    }

    protected override void OnEnable()
    {
        if (Shown is not { } mewkin)
            return;
        Borrow(mewkin);
        mewkin.SetVisibleAllHoldObject(false);
    }

    protected override void OnDisable() => ReleaseMewkin();

    public override void UpdatePosition()
    {
        var piece = CalcurateViewport(Owner.RectTransform);
        RawImage.UvRect = piece;
        // EnableMoveMewkin leaves out only the placement; the piece, the aim and the callback are
        // still updated.
        if (Shown is { } mewkin && !EnableMoveMewkin)
            Place(mewkin.CachedTransform, MewkinUIManager.I.Camera, piece.Center);
        UpdateAim();
        OnUpdatePosition?.Invoke();
    }

    /// <summary>As large as the layout around the image.</summary>
    void Place(Transform mewkin, Camera camera, Vector2 middle)
    {
        // OrthographicSize is half the height seen, so twice that over the display's height is one
        // pixel in camera units: 0.01 for a size of 5 and 1000 pixels.
        var unit = LayoutScale * MewkinUIManager.LayoutUnits * 2f * camera.OrthographicSize / Display.Size.Y;
        var half = new Vector2(camera.OrthographicSize * camera.Aspect, camera.OrthographicSize);
        // Maps 0 to 1 across the picture onto -1 to 1 around the camera's axis: 0.75, the
        // display's right edge, becomes 0.5 of the half width.
        var place = (2f * middle - Vector2.One) * half + offset * unit;
        mewkin.Position = camera.Transform.Position + new Vector3(place, OffsetZ);
        mewkin.LocalScale = scale * unit;
    }

    float LayoutScale => Canvas.Above(Transform)?.Root.ScaleFactor ?? 1f;

    public void UpdateAim()
    {
        if (!isCameraAim || Shown is not { } mewkin || !MewkinUIManager.IsValid)
            return;
        var model = mewkin.Model;
        if (!aimTarget.IsAlive() || !model.IsAiming)
        {
            aimTarget = mewkin.AimTargetObj;
            aimTarget.SetParent(MewkinUIManager.I.Transform);
            model.ForceAllAimEnd(0f);
            model.AimStart(aimTarget, 0f);
        }
        // Straight before the head on the camera's side, so the gaze leaves the image at a right
        // angle wherever the model stands.
        aimTarget.Position = model.HeadJoint.Position - new Vector3(0, 0, scale.Z);
    }
}

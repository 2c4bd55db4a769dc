/*
 * Takes a Mewkin from the field into mewkinHolder and puts it back on Hide. Show does so at once
 * if isZoomUI is set; otherwise it only notes the target, and SetUp has to be called.
 */
namespace Mewkin2;

/// <summary>Somebody of the field, large among the screens.</summary>
public class UIMewkinZoom : Component
{
    public Transform mewkinHolder = null!;
    public bool isZoomUI;

    MewkinSnapshot? snapshot;
    IDisposable? cameraStop;

    public MewkinBase? TargetMewkin { get; private set; }

    public virtual void Show(MewkinBase targetMewkin)
    {
        // The one before has to go back while TargetMewkin still names it.
        Hide();
        TargetMewkin = targetMewkin;
        Owner.SetActive(true);
        if (isZoomUI)
            SetUp();
    }

    public void SetUp()
    {
        if (TargetMewkin is not { } mewkin)
            return;
        cameraStop = CameraManager.I.Control.StopControl();
        mewkin.Director?.Stop();
        mewkin.ForceEndPlayDecoParts();
        // Taken before parent, layer and scale are changed, since Resume brings back what it
        // holds.
        snapshot = new MewkinSnapshot(mewkin);
        mewkin.CachedTransform.SetParent(mewkinHolder, keepWorld: false);
        mewkin.Owner.SetLayerRecursively(LayerDefine.UI);
        mewkin.Model.StartUIMode();
        mewkin.CachedTransform.LocalPosition = Vector3.Zero;
        mewkin.CachedTransform.LocalEuler = new Vector3(0, 180, 0);
        mewkin.CachedTransform.LocalScale = Vector3.One;
        mewkin.PlayAnimation(CharaBase.ASH_Idle, 0, applyMoveValue: false);
    }

    public virtual void Hide()
    {
        cameraStop?.Dispose();
        // No snapshot means that nobody was borrowed or that an earlier Hide gave them back, as
        // when OnDestroy follows a Hide.
        if (snapshot is null)
            return;
        if (TargetMewkin.IsAlive())
            TargetMewkin.Model.EndUIMode();
        snapshot.Resume(needResumePosition: true);
        snapshot = null;
    }

    protected override void OnDestroy() => Hide();
}

/*
 * Plays the map's one-time shows and draws ripples where the ocean is tapped. Setup starts the
 * show for a cleared island, then the one for a newly opened island, which waits until
 * IsPlayDirection is false. Both center the camera, take a touch hold and limit which islands can
 * be tapped, and callbacks given to the island undo this. The touch handlers share tapEffectList
 * and trailEffectTrans, which EndRipples empties when the field returns.
 */
namespace Mewkin2;

// What is shown when something is new, one after the other, and the ripples under the player's finger.
public sealed partial class MapViewUIManager
{
    /// <summary>
    /// The literal name of a child searched for in the ripple effect, not a null reference.
    /// </summary>
    const string TrailName = "null";
    const float RippleLasts = 1f;

    readonly List<EffectPlay> tapEffectList = [];
    Transform? trailEffectTrans;

    /// <summary>Before the middle of the map, with the player's hands off.</summary>
    Holds.Hold? BeginShow()
    {
        CameraControl.Center();
        return CommonUI.KeepTouchesOff();
    }

    void SetCanTap(Predicate<MapViewAreaObject> which)
    {
        foreach (var area in AreaObjects)
            area.CanTap = which(area);
    }

    void StartClearDirection()
    {
        var hold = BeginShow();
        IsPlayDirection = true;
        SetCanTap(static _ => false);
        // Setup has checked IsClearArea, so the search finds an island. IsPlayDirection falls last
        // in the callback, so a waiting StartLockOpen goes on only after taps and the hold are
        // restored.
        AreaObjects.Find(static area => FieldManager.I.IsClearArea(area.AreaId))!.StartClearDirection(() =>
        {
            SetCanTap(static _ => true);
            FieldManager.GetInstance()?.ResetClearAreaId();
            hold?.Dispose();
            IsPlayDirection = false;
        }, DestroyToken).Forget();
    }

    async Task StartLockOpen()
    {
        await Wait.Until(() => !IsPlayDirection, DestroyToken);
        // The map may have been closed during the wait, so camera and island are checked only now.
        if (!oceanCamera.Enabled || AreaObjects.Find(static area => FieldManager.I.IsNewOpenArea(area.AreaId)) is not { } opened)
            return;
        var hold = BeginShow();
        IsPlayDirection = true;
        SetCanTap(area => area == opened);
        await opened.StartLockOpen(() =>
        {
            SetCanTap(static _ => true);
            IsPlayDirection = false;
            hold?.Dispose();
        }, DestroyToken);
    }

    /// <summary>The player has tapped the new island.</summary>
    public void StartOpenArea(int openAreaId)
    {
        if (AreaObjects.Find(area => area.AreaId == openAreaId) is not { } opened)
            return;
        SetCanTap(area => area == opened);
        opened.StartUnLockAnimation(BeginShow(), DestroyToken).Forget();
        OnStartOpenNewArea?.Invoke();
    }

    /// <summary>Seen on the map alone.</summary>
    public static void PlayEffect(int id, Transform on)
    {
        if (EffectManager.IsValid && EffectManager.I.IsLoaded(id))
            EffectManager.I.PlayOneShot(id, on).Owner.SetLayerRecursively(LayerDefine.MapView);
    }

    void OnTapDownScreen(Vector2 position, SceneObject? target)
    {
        if (!oceanCamera.Enabled || InputManager.I.IsTapObject)
            return;
        StopRipplesLater();
        if (!EffectManager.IsValid || !EffectManager.I.IsLoaded(EffectId.MapView_TapOcean) || RipplePoint(position) is not { } place)
            return;
        var ripple = EffectManager.I.PlayOneShot(EffectId.MapView_TapOcean, place);
        ripple.Owner.SetLayerRecursively(LayerDefine.MapView);
        trailEffectTrans = ripple.Owner.FindByName(TrailName)?.Transform;
        trailEffectTrans?.Position = place;
        tapEffectList.Add(new EffectPlay(ripple));
        SoundEffects.Play(SE_ID.OCEANMAP_TAP_WATER_SURFACE);
    }

    void OnDragScreen(Vector2 position, Vector2 delta)
    {
        // The trail may be gone before the finger lifts, hence the test.
        if (oceanCamera.Enabled && trailEffectTrans is { IsGone: false } trail && RipplePoint(position) is { } place)
            trail.Position = place;
    }

    void OnTapUpScreen(Vector2 position, SceneObject? target) => StopRipplesLater();
    void OnEndDragScreen(Vector2 position) => StopRipplesLater();

    /// <summary>Where the view meets the water.</summary>
    Vector3? RipplePoint(Vector2 screen)
    {
        var ray = oceanCamera.ScreenRay(screen);
        // The water counts as a level plane: with this object at height 2 and waveHeight 0.1 it
        // lies at 2.1. A ray that misses it gives null, and no ripple appears.
        return ray.Meet(Transform.Position + new Vector3(0, waveHeight, 0), Vector3.UnitY) is { } place ? place : null;
    }

    void StopRipplesLater()
    {
        // Emptying the list afterwards keeps a tap up and an end of drag from scheduling the same
        // ripple twice.
        foreach (var ripple in tapEffectList)
            this.CallWaitForSeconds(RippleLasts, ripple.Stop);
        tapEffectList.Clear();
        trailEffectTrans = null;
    }

    void EndRipples()
    {
        foreach (var ripple in tapEffectList)
            ripple.Stop();
        tapEffectList.Clear();
        trailEffectTrans = null;
    }
}

/*
 * Moves the store camera along the waiting line and turns taps in the world into calls to
 * customers, the worker or the counter. Init records the camera's place at the counter, and until
 * then drags, snaps and taps do nothing. Drags shift the camera directly, while the snaps share
 * one tween through MoveTo. Both move the balloons along, and OnChangedCenter tells the store
 * screen when the view leaves the counter or returns. The line's length is counted anew when
 * needed, because customers come and go.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// The view from the counter. Sideways drags lead along the line when it is long, and a tap on somebody calls them. At the
/// end of a drag the view snaps to the counter or to the last one who waits.
/// </summary>
public sealed class UIStoreTopSlide : Component, IBeginDrag, IDrag, IEndDrag, IPointerDown, IPointerUp, IPointerClick
{
    public const int EnableSlideCount = 5;
    /// <summary>
    /// Layers is a bit mask of layer 0 and the Indoor layer; the shift binds before the or.
    /// </summary>
    const int LeftAreaId = 101, RightAreaId = 102, Layers = 1 | 1 << LayerDefine.Indoor;

    /// <summary>World units for each unit of the layout that the finger moves.</summary>
    const float DragRate = 0.001f;

    /// <summary>What lies on the counter goes along.</summary>
    public RectTransform slideContents = null!;

    /// <summary>Back to the counter, and on to the end of the line.</summary>
    public SceneObject arrowLeft = null!, arrowRight = null!;
    public float scrollSpeed = 1f, snapDistance = 0.5f, snapDuration = 0.2f;

    /// <summary>How far the last view looks past the last one who waits.</summary>
    public float lastPositionOffset = 1f;

    /// <summary>Steeper drags don't lead anywhere.</summary>
    public float degreeLR = 30f;

    UIStoreTop owner = null!;
    /// <summary>
    /// forceCenter locks the arrows during a forced return. isPressCustomer remembers that the
    /// press began on somebody.
    /// </summary>
    bool isDragging, forceCenter, isPressCustomer, isCenter = true;
    /// <summary>
    /// dragStartPosition is the last finger position that was used, not where the drag began;
    /// startScreenCenter is where the counter was on the screen at Init.
    /// </summary>
    Vector2? dragStartPosition, startScreenCenter;
    /// <summary>
    /// Null until Init, which is how the other methods know that the camera isn't ready.
    /// </summary>
    Vector3? startPosition;
    Vector3 lastPosition, startLookAt;
    Tween? currentTween;

    static CameraControl View => CameraManager.I.Control;
    static int HalfScreen => RenderingUtility.GetDeviceScreenSize().X / 2;
    static bool IsTutorialEnd => ServerDataManager.I.User is { IsTutorialEnd: true };
    StoreControl? Store => owner.StoreControl;
    Transform[] LinePos => Store?.Playable?.AreaData?.LinePos ?? [];

    bool IsEnableSlide => IsTutorialEnd && GetLineMewkinCount() >= EnableSlideCount;
    /// <summary>
    /// True once the end of the line has come to the middle of the screen or left of it: at a width
    /// of 1080, at 540 or less.
    /// </summary>
    bool IsSlideMax => GetLastPositionScreenPoint() <= HalfScreen;
    bool EnablePointerAction => IsTutorialEnd && !isDragging && startPosition is not null;

    protected override void OnCreate()
    {
        owner = Owner.FindInParents<UIStoreTop>()!;
        arrowLeft.SetActive(false);
        arrowRight.SetActive(false);
    }

    /// <summary>The camera has arrived at the counter.</summary>
    public void Init()
    {
        // Has to come before LookAtPosition is read below, since the later distances are measured
        // from it.
        View.ReloadLookAt();
        (startPosition, startLookAt, startScreenCenter) = (View.CachedTransform.Position, View.LookAtPosition, CounterOnScreen);
        UpdateArrowVisible();
        UpdateLastPosition();
    }

    Vector2 CounterOnScreen => Store is { } store ? CameraManager.I.Main.OnScreen(store.UICounterWorldPos) : default;

    /// <summary>To the camera's right.</summary>
    static Vector3 Along(float distance) => Vector3.Transform(new Vector3(distance, 0, 0), View.CachedTransform.Rotation);

    /// <summary>Those who still wait for something, also the one at the counter.</summary>
    public int GetLineMewkinCount()
        => Store?.InStoreMewkins.Count(static customer => customer.UserStoreOrder is { IsComplete: false }) ?? 0;

    Vector3 GetLastWaitPoint()
    {
        var line = LinePos;
        // The count includes the one at the counter and indices start at 0, hence minus 2: five
        // customers end at LinePos[3]. With a single customer the index is -1 and the first place
        // is used; without places, the point looked at from the counter.
        return (line.ElementAtOrDefault(GetLineMewkinCount() - 2) ?? line.FirstOrDefault())?.Position ?? startLookAt;
    }

    /// <summary>
    /// Needs startPosition. Looking at X 0 with the last one at -3 and an offset of 1, the camera
    /// goes 0 + 3 - 1 = 2 units to its right.
    /// </summary>
    void UpdateLastPosition() => lastPosition = startPosition!.Value + Along(startLookAt.X - GetLastWaitPoint().X - lastPositionOffset);

    float GetLastPositionScreenPoint() => CameraManager.I.Main.OnScreen(GetLastWaitPoint() - Along(lastPositionOffset)).X;

    public void UpdateArrowVisible()
    {
        arrowLeft.SetActive(!isCenter);
        arrowRight.SetActive(startPosition is not null && !IsSlideMax && IsEnableSlide);
    }

    void OnChangedCenter(bool isNow)
    {
        // The store screen hears only of real changes, so callers may report the same state
        // repeatedly.
        if (isNow == isCenter)
            return;
        isCenter = isNow;
        UpdateArrowVisible();
        owner.OnChangedCenter(isNow);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (startPosition is null || !IsEnableSlide)
            return;
        // The line may have changed since the last drag, and a running snap would pull against the
        // finger.
        UpdateLastPosition();
        StopSnap();
        (isDragging, dragStartPosition) = (true, e.Position);
    }

    public void OnDrag(PointerEvent e)
    {
        if (startPosition is not { } start || dragStartPosition is not { } from || !IsEnableSlide)
            return;
        var step = e.Position - from;
        var angle = Math.Abs(float.RadiansToDegrees(MathF.Atan2(step.Y, step.X)));
        // With degreeLR at 30, a step of (10, 3) has about 17 degrees and passes, (-10, 3) has
        // about 163 and passes too, but (10, 10) has 45 and is dropped. A dropped step leaves
        // dragStartPosition alone, so its movement counts in the next one.
        if (angle >= degreeLR && angle <= 180f - degreeLR)
            return;
        var now = View.CachedTransform.Position;
        // The minus moves the camera against the finger, so that the scene follows it. A step of
        // 200 pixels at canvas scale 2 is 100 layout units, and so 0.1 world units at speed 1.
        var next = now + Along(step.X / Canvas.ScaleAt(Transform) * -DragRate * scrollSpeed);
        MoveContents();
        if (!IsAllowed(start, next))
            return;
        var canGoOn = !IsSlideMax;
        // At the end of the line only steps back towards the counter are taken.
        if (canGoOn || Vector3.Distance(next, start) < Vector3.Distance(now, start))
            View.CachedTransform.Position = next;
        arrowRight.SetActive(canGoOn);
        owner.UpdateBalloonPosition();
        dragStartPosition = e.Position;
        OnChangedCenter(false);
    }

    /// <summary>
    /// Shifts the contents by as much as the counter has moved on the screen since Init. From 540
    /// to 340 at scale 2 gives -100.
    /// </summary>
    void MoveContents() => slideContents.AnchoredPosition = slideContents.AnchoredPosition with
    {
        X = (CounterOnScreen.X - startScreenCenter!.Value.X) / Canvas.ScaleAt(slideContents),
    };

    /// <summary>In two of the areas the line lies to one side only, told by the turn about the origin of the world.</summary>
    static bool IsAllowed(Vector3 start, Vector3 next)
    {
        // The sign tells to which side of the start the next position lies. A step that doesn't
        // turn gives 0, which the right area allows and the left one refuses.
        var turn = Vector3.Dot(View.CachedTransform.Euler + Vector3.UnitY, Vector3.Cross(start, next));
        return FieldManager.Here?.AreaId switch
        {
            LeftAreaId => turn > 0f,
            RightAreaId => turn <= 0f,
            _ => true,
        };
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (startPosition is not { } start)
            return;
        UpdateLastPosition();
        (isDragging, dragStartPosition) = (false, null);
        // Near the counter the view goes back to it, at the end of the line to the last one, and
        // in between it stays. If both hold, SnapLast comes second and its MoveTo replaces the
        // first tween.
        if (Vector3.Distance(View.CachedTransform.Position, start) < snapDistance)
            SnapCenter(isForce: false);
        if (IsSlideMax)
            SnapLast();
    }

    /// <param name="isForce">The arrows can't stop it.</param>
    public void SnapCenter(bool isForce)
    {
        if (startPosition is not { } start)
            return;
        forceCenter = isForce;
        arrowLeft.SetActive(false);
        var from = slideContents.AnchoredPosition.X;
        // The contents slide home with the camera: from 100 they are at 75 when share is 0.25.
        MoveTo(start, share => slideContents.AnchoredPosition = slideContents.AnchoredPosition with { X = from * (1f - share) }, () =>
        {
            forceCenter = false;
            OnChangedCenter(true);
        });
    }

    public void SnapLast()
    {
        if (startPosition is null || !IsEnableSlide)
            return;
        OnChangedCenter(false);
        // Has to follow OnChangedCenter, which can switch this arrow on again through
        // UpdateArrowVisible.
        arrowRight.SetActive(false);
        UpdateLastPosition();
        MoveTo(lastPosition, null, () => OnChangedCenter(false));
    }

    /// <summary>To somebody in the line, but not past its end.</summary>
    public void Snap(int index)
    {
        if (startPosition is not { } start || LinePos.ElementAtOrDefault(index) is not { } place)
            return;
        var target = start + Along(startLookAt.X - place.Position.X);
        // Compared by distance from the counter: a place 5 units away gives way to a last position
        // at 3.5. That position is the one last computed, as it isn't renewed here.
        if (Vector3.Distance(start, target) > Vector3.Distance(start, lastPosition))
            target = lastPosition;
        OnChangedCenter(false);
        MoveTo(target, null, () => OnChangedCenter(false));
    }

    void MoveTo(Vector3 target, Action<float>? onStep, Action onComplete)
    {
        // Only one tween may move the camera, and the new one starts from wherever the old one
        // left it.
        StopSnap();
        var from = View.CachedTransform.Position;
        currentTween = Tweens.FromTo(0f, 1f, snapDuration, share =>
        {
            View.CachedTransform.Position = Vector3.Lerp(from, target, Math.Clamp(share, 0f, 1f));
            onStep?.Invoke(share);
            owner.UpdateBalloonPosition();
        }).Ease(Engine.Ease.OutQuad).EndWith(this).OnComplete(onComplete);
    }

    public void StopSnap() => currentTween?.Kill();

    /// <summary>
    /// The hit object may be a part of a figure, so its parents are searched. Null means that
    /// nothing was hit or that it belongs to no figure.
    /// </summary>
    static MewkinBase? GetPointerPositionMewkin(Vector2 screen)
        => CameraManager.I.TryGetObjectFromScreen(screen, out var found, Layers) ? found!.FindInParents<MewkinBase>() : null;

    public void OnPointerDown(PointerEvent e)
    {
        if (!EnablePointerAction || GetPointerPositionMewkin(e.Position) is null)
            return;
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        isPressCustomer = true;
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!EnablePointerAction)
            return;
        // The click sounds only if both press and release were on a figure, though not necessarily
        // the same one.
        if (isPressCustomer && GetPointerPositionMewkin(e.Position) is not null)
            SoundEffects.Play(SE_ID.UI_ApplyClick);
        isPressCustomer = false;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!EnablePointerAction)
            return;
        // A tap beside all figures returns to the counter; other kinds of figures do nothing.
        switch (GetPointerPositionMewkin(e.Position))
        {
            case StoreCustomerMewkin customer:
                customer.TapAction();
                break;
            case UniqueNPC:
                owner.OnPushWorker();
                break;
            case null:
                SnapCenter(isForce: false);
                break;
        }
    }

    public void OnPushRightButton() => Leave(SnapLast);
    public void OnPushLeftButton() => Leave(() => SnapCenter(isForce: false));

    /// <summary>Nothing stays in the player's hand.</summary>
    void Leave(Action snap)
    {
        // A forced return to the counter may not be broken off by an arrow.
        if (forceCenter)
            return;
        owner.DropItem.ResetAllCellPosition();
        owner.DropItem.ResetDraggingState();
        snap();
    }

    protected override void OnDestroy() => StopSnap();
}

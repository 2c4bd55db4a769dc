using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A marker that floats over a point of the island. The <see cref="WorldSpaceUIManager"/> lends it out, asks it every
/// frame whether it may show, and puts it in its place on the screen.
/// </summary>
public abstract class WorldSpaceUIBase : Component, IPoolBehaviour
{
    /// <summary>Seconds to appear or disappear.</summary>
    public const float VisibleDuration = 0.2f;

    /// <summary>Farther from the camera than anything on the island.</summary>
    const float BeyondIsland = 1000f;

    /// <summary>What even a small marker covers above its point, in units of the layout.</summary>
    static readonly Vector2 LeastRoom = new(150f, 160f);

    CanvasGroup canvasGroup = null!;
    Button[] buttons = [];
    Routine? openRoutine, closeRoutine;
    Vector2 aside;

    /// <summary>Its own place on the screen.</summary>
    Vector3 home;
    Action? onReturnedAction, onCompleteCloseAction;
    bool isBehindCamera, hasDirection;

    /// <summary>Where a tap has brought the camera.</summary>
    Vector3? nearestView;

    int IPoolBehaviour.Id => Owner.Id;
    public RectTransform CachedTransform => Owner.RectTransform;

    /// <summary>What it was opened for. Back in the pool it holds on to nothing of an island that the player may have left.</summary>
    protected object? Given { get; private set; }

    /// <summary>From the island's camera to the marked point. Nothing is nearer than what waits at the edge of the screen.</summary>
    public float DistanceToCamera { get; private set; }

    public bool IsOpening => openRoutine is { Done: false };
    public virtual bool IsClosing => closeRoutine is { Done: false };

    /// <summary>What the marker said when it was asked last. Fading comes after that.</summary>
    public bool IsVisible { get; private set; } = true;

    /// <summary>The lower it is, the further in front.</summary>
    internal float Depth => IsHeld || IsAskedFor ? -1f : DistanceToCamera + (LiesBehind ? BeyondIsland : 0f);

    /// <summary>Visible, and in front of the camera.</summary>
    internal bool IsSeen => IsVisible && !isBehindCamera;

    /// <summary>Where it stands aside of its own place, as <see cref="MarkerPlaces"/> counts.</summary>
    internal int Way { get; set; }

    /// <summary>The frame from which on it looks for a place again.</summary>
    internal int NextLook { get; set; }

    /// <summary>Under a finger it stays where it is and as it is: that is what the tap was meant for.</summary>
    protected internal bool IsHeld => Array.Exists(buttons, static button => button is { IsGone: false, IsPressed: true });

    public float Alpha { get => canvasGroup.Alpha; set => canvasGroup.Alpha = value; }

    /// <summary>The edge at which it waits; none while its place is in sight.</summary>
    public AdjustWorldUIDirection currentDirection { get; private set; }

    public bool WithinCameraView => currentDirection == AdjustWorldUIDirection.None;

    /// <summary>Its place is so near the upper edge that only a small marker has room there.</summary>
    internal bool IsCramped { get; private set; }

    /// <summary>
    /// What stands there is in view, or a tap has brought the camera as near as
    /// it gets: the next one means the marker itself.
    /// </summary>
    public bool IsReached
        => WithinCameraView || nearestView is { } view && Utility.InDistance(view, CameraManager.I.Control.LookAtPosition, 1f);

    protected static WorldSpaceUIManager Manager => GameUI.I.WorldSpaceUI;
    protected static bool IsInGameScene => GameManager.IsValid && GameManager.I.IsInGameScene;

    /// <summary>The camera looks at the island itself, not into a house or at somebody.</summary>
    protected static bool IsIslandInView
        => !CameraManager.IsValid || CameraManager.I.Control.CurrentEvent is CameraControl.Event.ToMain or CameraControl.Event.ToFar;

    /// <summary>Many things are being moved or put away: some markers show over them too.</summary>
    protected static bool IsMultipleEdit
        => CameraManager.IsValid && CameraManager.I.Control.CurrentEvent == CameraControl.Event.ToMultipleEditMode;

    // What each kind decides for itself.

    protected virtual bool IsHideAlphaByForegroundCameraPosZ => true;

    /// <summary>It waits at the edge of the screen while its place is out of sight.</summary>
    protected virtual bool IsAdjustScreenBounds => false;

    /// <summary>Near an edge it moves inwards, as long as its place is in sight.</summary>
    protected virtual bool StaysWhole => false;

    /// <summary>The player has called it up: whoever talks nearby does so behind it.</summary>
    protected virtual bool IsAskedFor => false;

    /// <summary>It moves aside when it would cover a nearer marker.</summary>
    public virtual bool GivesWay => false;

    /// <summary>So wide that some of it shows behind any other, which it would hide: all others choose their places first.</summary>
    protected virtual bool LiesBehind => false;

    /// <summary>It goes about with somebody: nobody makes room for it.</summary>
    protected internal virtual bool Walks => false;

    internal bool MovesAside => GivesWay || !WithinCameraView;

    /// <summary>What it covers around its point, in its own units.</summary>
    public virtual Rect Room => CachedTransform.Rect;

    protected virtual UITransitionBase? GetTransition() => null;

    /// <summary>Once, when the marker is made.</summary>
    protected virtual void Init() { }

    protected virtual IEnumerator? OnOpen(object? param) => null;

    /// <summary>After the transition.</summary>
    protected virtual IEnumerator? OnOpened() => null;

    /// <summary>Before the transition.</summary>
    protected virtual IEnumerator? OnClose() => null;

    /// <summary>It has gone back, whichever way.</summary>
    protected virtual void OnReturned() { }

    /// <summary>It may show, but wouldn't be understood where it is.</summary>
    protected virtual bool IsFaded => false;

    protected virtual bool CanVisible() => true;
    protected virtual void OnChangeVisible(bool isVisible, bool isImmediate) { }
    protected virtual Vector3 GetWorldPosition() => Vector3.Zero;
    protected virtual Vector2 GetScreenOffset() => Vector2.Zero;
    protected virtual bool CanUpdatePosition() => true;

    public virtual void SetAdjustDirection(AdjustWorldUIDirection direction)
        => currentDirection = IsAdjustScreenBounds ? direction : AdjustWorldUIDirection.None;

    void IPoolBehaviour.OnCreate() { }
    void IPoolBehaviour.OnRent() => Owner.SetActive(true);

    void IPoolBehaviour.OnReturned()
    {
        var returned = onReturnedAction;
        onReturnedAction = null;
        OnReturned();
        (Given, openRoutine, closeRoutine) = (null, null, null);
        returned?.Invoke();
        Owner.SetActive(false);
    }

    protected override void OnCreate()
    {
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
        Init();
        buttons = [.. Owner.FindAll<Button>(inactive: true)];
        foreach (var button in buttons)
            button.Click.Add(static () => GameUI.I.Top.OrNull()?.Header.OnCloseAssignItemInventory());
    }

    public void Open(object? param)
    {
        closeRoutine?.Stop();
        openRoutine?.Stop();
        hasDirection = false;
        nearestView = null;
        Given = param;
        Appear(param);
    }

    /// <summary>What is there at once needs no steps.</summary>
    private protected virtual void Appear(object? param) => openRoutine = StartRoutine(OpenSteps(param));

    IEnumerator OpenSteps(object? param)
    {
        if (OnOpen(param) is { } opening)
            yield return opening;
        LeaveLesson();
        if (GetTransition() is { } transition)
            yield return transition.ShowAndWait();
        if (OnOpened() is { } opened)
            yield return opened;
    }

    /// <summary>A lesson points at something else.</summary>
    protected virtual void LeaveLesson()
    {
        if (Utility.IsGlobalUIFade)
            Utility.EndUIHighlight(Owner);
    }

    /// <summary>It goes back to where it waits for the next one who needs it. Closing it twice does nothing more.</summary>
    public void Close(bool isImmediate = false)
    {
        if (!Manager.ContainsRentList(this))
            return;
        openRoutine?.Stop();
        if (isImmediate || !Owner.Active)
            GoBack();
        else if (!IsClosing)
            Leave();
    }

    private protected virtual void Leave() => closeRoutine = StartRoutine(CloseSteps());

    IEnumerator CloseSteps()
    {
        if (OnClose() is { } closing)
            yield return closing;
        if (GetTransition() is { } transition)
            yield return transition.HideAndWait();
        GoBack();
    }

    private protected void GoBack()
    {
        onCompleteCloseAction?.Invoke();
        Manager.Return(this);
    }

    public void AddCompliteCloseAction(Action action) => onCompleteCloseAction += action;
    public void ClearCompliteCloseAction() => onCompleteCloseAction = null;

    /// <summary>Called once, when the marker is back.</summary>
    public void AddReturnedAction(Action action) => onReturnedAction += action;

    /// <summary>Asks whether it may show now.</summary>
    public void ChangeVisible(bool isImmediate)
    {
        var isVisible = CanVisible();
        if (isVisible != IsVisible)
        {
            IsVisible = isVisible;
            canvasGroup.BlocksTouches = isVisible;
            OnChangeVisible(isVisible, isImmediate);
        }
        if (isImmediate)
            canvasGroup.Alpha = isVisible ? 1f : 0f;
    }

    /// <summary>Takes its place on the screen, and fades as far as the frame allows.</summary>
    public virtual void ApplyPosition()
    {
        if (CanUpdatePosition() && CameraManager.IsValid && !IsHeld)
        {
            var world = GetWorldPosition();
            var screen = CameraManager.I.Main.WorldToScreenPoint(world);
            isBehindCamera = screen.Z < 0f;
            home = new Vector3(new Vector2(screen.X, screen.Y) + GetScreenOffset(), 0f);
            DistanceToCamera = Vector3.Distance(world, CameraManager.I.Control.CachedTransform.LocalPosition);
            if (IsAdjustScreenBounds)
                StayOnScreen();
            if (StaysWhole && WithinCameraView)
                home += new Vector3(GameUI.I.Top.worldUIScreenAdjuster.GetWayIn(home, ScreenRoom), 0f);
            if (!MovesAside || !IsSeen)
                Put(home);
        }
        var isSeen = IsVisible && !IsFaded && !(isBehindCamera && IsHideAlphaByForegroundCameraPosZ);
        var alpha = canvasGroup.Alpha;
        if (alpha != (isSeen ? 1f : 0f))
            canvasGroup.Alpha = alpha + (isSeen ? 1f : -1f) * Time.deltaTime / VisibleDuration;
        canvasGroup.BlocksTouches = isSeen && !isBehindCamera;
    }

    /// <summary>What it covers on the screen in its own place.</summary>
    internal Rect ScreenRoom => RoomAt(home);

    /// <summary>The same where it stands now.</summary>
    internal Rect CoveredRoom => RoomAt(CachedTransform.Position);

    Rect RoomAt(Vector3 place)
    {
        var (room, scale) = (Room, CachedTransform.LossyScale);
        return new Rect(place.X + room.X * scale.X, place.Y + room.Y * scale.Y, room.Width * scale.X, room.Height * scale.Y);
    }

    /// <summary>On its way there it glides; one that has just appeared is there at once.</summary>
    internal void MoveAside(Vector2 to, float kept)
    {
        if (IsHeld)
            return;
        aside = canvasGroup.Alpha <= 0f ? to : to + (aside - to) * kept;
        Put(home + new Vector3(aside, 0f));
    }

    /// <summary>What stands still costs nothing.</summary>
    void Put(Vector3 place)
    {
        if (Vector3.DistanceSquared(CachedTransform.Position, place) > 0.01f)
            CachedTransform.Position = place;
    }

    void StayOnScreen()
    {
        var (direction, point) = GameUI.I.Top.worldUIScreenAdjuster.GetAdjustPoint(home);
        IsCramped = direction == AdjustWorldUIDirection.Top && !StaysWhole && HangsBelowEdge();
        // Between the buttons at the lower edge the island can be seen.
        if (IsCramped || direction == AdjustWorldUIDirection.Bottom && HasRoomAt(home))
            direction = AdjustWorldUIDirection.None;
        if (direction != AdjustWorldUIDirection.None)
            (home, DistanceToCamera) = (point, 0f);
        if (hasDirection && direction == currentDirection)
            return;
        // It glides from where it is seen.
        if (hasDirection && IsSeen && Alpha > 0f)
            aside = (CachedTransform.Position - home).AsVector2();
        hasDirection = true;
        SetAdjustDirection(direction);
    }

    /// <summary>Over its place, or a little lower where the edge would cut it off.</summary>
    bool HangsBelowEdge()
    {
        var room = ScreenRoom;
        var down = Math.Max(room.Top + 1f - Display.Size.Y, 0f);
        var place = home with { Y = home.Y - down };
        if (down > room.Height / 2f || !HasRoomAt(place))
            return false;
        home = place;
        return true;
    }

    /// <summary>
    /// Nothing of the main screen lies there. Its size now is of no account: out of sight it is smaller, and would come and go.
    /// </summary>
    bool HasRoomAt(Vector3 place)
    {
        var size = LeastRoom * CachedTransform.Parent!.LossyScale.X;
        var room = new Rect(place.X - size.X / 2f, place.Y, size.X, size.Y);
        if (room.X < 0f || room.Y < 0f || room.Right > Display.Size.X)
            return false;
        foreach (var part in Manager.MainScreen)
            if (part.Overlaps(room))
                return false;
        return true;
    }

    /// <summary>
    /// Brings its place into view, for a tap on the marker. From afar the view ends before
    /// the island does: then the camera comes closer as well.
    /// </summary>
    public void MoveCameraCenter()
    {
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        var (camera, place) = (CameraManager.I.Control, GetWorldPosition());
        var isInReach = Utility.InDistance(camera.ClampInBoundsPosition(place), place, 1f);
        // The camera looks at the ground: from near, what hangs high above it would stay beyond the upper edge.
        var view = camera.CachedTransform.Forward;
        var ahead = view with { Y = 0f } * ((place.Y - camera.LookAtPosition.Y) / Math.Max(-view.Y, 0.3f) / 2f);
        // Beyond the edge of the island it would slip aside.
        while (ahead.Length() > 0.1f && Beyond(place + ahead) > Beyond(place))
            ahead *= 0.8f;
        place += ahead;
        camera.MoveLookAtAndDistance(
            place, isInReach ? camera.Distance : Math.Min(camera.Distance, camera.DefaultDistance), 0.5f, Engine.Ease.InOutQuad,
            () => nearestView = camera.LookAtPosition, autoXRotation: !isInReach);

        float Beyond(Vector3 point) => Vector3.Distance(camera.ClampInBoundsPosition(point), point);
    }
}

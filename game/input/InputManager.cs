using System.Runtime.CompilerServices;
using Engine.Input;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Makes taps, drags, pinches and turns out of the touches on the field, for the objects there and for all who subscribe.
/// </summary>
[FrameOrder(ManagerOrder.Input)]
public sealed partial class InputManager : Singleton<InputManager>
{
    public const float TapTimeLimit = 0.3f;
    public const float TapDistInch = 0.2f;

    /// <summary>How far a finger may slip where only a tap makes sense.</summary>
    const float SlipInch = 0.4f;

    public const float MaxNoTouchCount = 10000;

    public const int DefaultTapTargetLayer = 1 << LayerDefine.Default | 1 << LayerDefine.Floor | Front | 1 << LayerDefine.Indoor;

    public static event Action<Vector2, SceneObject?>? OnTapDownGlobal;
    public static event Action? OnTapLeaveGlobal;
    public static event Action<Vector2, SceneObject?>? OnTapUpGlobal;
    public static event Action<Vector2>? OnBeginDragGlobal;
    public static event Action<Vector2, Vector2>? OnDragGlobal;
    public static event Action<Vector2>? OnEndDragGlobal;

    /// <summary>Another finger joined or left while the first one drags.</summary>
    public static event Action? OnChangeDragTouchCountGlobal;

    public InputHandler handler = null!;
    public Canvas handlerCanvas = null!;

    /// <summary>Keeps the player off the field alone.</summary>
    public UIShield shield = null!;

    readonly Holds tapLimits = new();
    Holds.Hold? ownLimit;
    ITapHandler? tapHandler;
    SceneObject? tapObject;
    double tapTime;
    int tapFrame;
    Vector2 nowPos;
    bool isLeave;
    int prevTouchCount;

    static InputManager() => World.Ended += static () =>
    {
        OnTapDownGlobal = null;
        OnTapLeaveGlobal = null;
        OnTapUpGlobal = null;
        OnBeginDragGlobal = null;
        OnDragGlobal = null;
        OnEndDragGlobal = null;
        OnChangeDragTouchCountGlobal = null;
        (OnPinchGlobal, OnPinchExitGlobal, OnMultiTouchRotationGlobal) = (null, null, null);
    };

    public int TapTargetLayer { get; set; } = DefaultTapTargetLayer;
    public bool IsTap { get; set; }
    public bool IsDrag { get; set; }

    /// <summary>Only objects that are marked as targets can be tapped. Whoever sets it has one limit beside those of all others.</summary>
    public bool IsLimitTapObject
    {
        get => tapLimits.Any;
        set
        {
            ownLimit?.Dispose();
            ownLimit = value ? LimitTaps().Lasting() : null;
        }
    }

    public bool IsTapObject => tapHandler.IsAlive() && tapObject.IsAlive();

    /// <summary>A finger rests on it, and may mean anything yet.</summary>
    public bool IsTouched(ITapHandler thing) => IsTap && !isLeave && tapHandler == thing;

    /// <summary>Whoever touches both means the same thing.</summary>
    public static bool IsSamePlace(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < SlipInch * Constant.ScreenDpi;

    /// <summary>What leaves the screen now has tapped bare ground. Who drags, pinches or turns the view means something else.</summary>
    public bool IsGroundTap => !IsTapObject && !IsDrag && !IsMultiTouching;

    public bool IsBlock => shield.OrNull()?.IsFilled ?? false;
    public Vector2 TapPos { get; private set; }

    /// <summary>Seconds since the player last touched anything.</summary>
    public float NoTouchTime { get; private set; }

    public bool HandlerCanvasEnabled
    {
        get => handlerCanvas.Enabled;
        set => handlerCanvas.Enabled = value;
    }

    public static bool IsTouching => TouchCount > 0;
    public static bool IsMultiTouching => TouchCount > 1;
    public static Vector2 GetTouchPosition() => PlayerInput.Touches is { Count: > 0 } touches ? touches[0].Position : default;

    /// <summary>The one that has been on the screen for longest.</summary>
    public static long FirstFinger
    {
        get
        {
            for (var i = 0; i < PlayerInput.Touches.Count; i++)
                if (!PlayerInput.Touches[i].IsOver)
                    return PlayerInput.Touches[i].Id;
            return default;
        }
    }

    static int TouchCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < PlayerInput.Touches.Count; i++)
                if (!PlayerInput.Touches[i].IsOver)
                    count++;
            return count;
        }
    }

    protected override void Init()
    {
        handler.onBeginDrag += OnBeginDrag;
        handler.onDrag += OnDrag;
        handler.onPointerDown += OnTapDown;
        handler.onPointerUp += OnTapUp;
    }

    /// <summary>Needs one <see cref="BlockEnd"/>; <see cref="KeepBlocked"/> can't be forgotten.</summary>
    public void Block()
    {
        shield.AddFill();
        EndTap();
    }

    /// <summary>The field is out of the player's reach until the hold is disposed.</summary>
    public Holds.Hold KeepBlocked([CallerFilePath] string file = "", [CallerMemberName] string member = "")
    {
        var hold = shield.Keep(file, member);
        EndTap();
        return hold;
    }

    /// <summary>Only objects that are marked as targets can be tapped until the hold is disposed.</summary>
    public Holds.Hold LimitTaps([CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => tapLimits.Take(file, member);

    void EndTap()
    {
        if (!IsTap)
            return;
        IsTap = false;
        OnTapUp(Vector2.Zero);
    }

    public void BlockEnd() => shield.SubFill();

    public void OnTapDown(Vector2 position)
    {
        if (IsTap)
        {
            // A second finger means something else than a tap.
            OnLeave();
            return;
        }
        IsTap = true;
        (TapPos, tapTime, tapFrame) = (position, Clock.Now, Clock.Frame);
        isLeave = TapLog.Refuses(QuickTaps.IsSecond(position));
        // It taps nothing, but a drag may begin there.
        if (isLeave)
            (tapHandler, tapObject) = (null, null);
        else
            FindTapped(position);
        OnTapDownGlobal?.Invoke(position, tapObject);
    }

    void FindTapped(Vector2 position)
    {
        (tapHandler, tapObject) = (null, null);
        var touched = ThingAt(position);
        var found = touched?.Get<ITapHandler>();
        if (IsLimitTapObject && found is { IsTarget: false, AnswersTaps: false })
            (found, touched) = FindBehind(position);
        TapLog.HandOn(touched);
        if (found is null || TapLog.Refuses(IsLimitTapObject && !found.IsTarget))
            return;
        (tapHandler, tapObject) = (found, touched);
        found.OnTapDown();
    }

    /// <summary>A lamp before a field does nothing when it is tapped: the field was meant.</summary>
    void PassOn(Vector2 position, ref ITapHandler? tapped, ref SceneObject? target)
    {
        if (tapped is not { AnswersTaps: false } || IsLimitTapObject || FindBehind(position) is not ({ } found, { } behind))
            return;
        (tapped, target) = (found, behind);
        TapLog.HandOn(behind);
        found.OnTapDown();
        found.OnTapLeave();
    }

    public void OnBeginDrag(Vector2 position)
    {
        prevTouchCount = TouchCount;
        if (IsDrag)
            return;
        IsDrag = true;
        nowPos = position;
        OnBeginDragGlobal?.Invoke(position);
        if (IsMultiTouching)
            OnChangeDragTouchCountGlobal?.Invoke();
    }

    public void OnDrag(Vector2 position, Vector2 delta)
    {
        if (!IsDrag)
            return;
        if (TouchCount != prevTouchCount)
        {
            prevTouchCount = TouchCount;
            OnChangeDragTouchCountGlobal?.Invoke();
        }
        if (IsMultiTouching)
            return;
        nowPos = position;
        OnDragGlobal?.Invoke(position, delta);
        if (!isLeave && TapLog.Refuses(Vector2.Distance(position, TapPos) > (MeansTap ? SlipInch : TapDistInch) * Constant.ScreenDpi))
            OnLeave();
    }

    public void OnLeave()
    {
        if (isLeave)
            return;
        isLeave = true;
        if (IsTapObject)
            tapHandler!.OnTapLeave();
        (tapHandler, tapObject) = (null, null);
        OnTapLeaveGlobal?.Invoke();
    }

    static bool IsLesson => ServiceLocator<ITutorials>.Instance is { IsTutorial: true } or { IsFeatureTutorial: true };

    /// <summary>During a lesson no finger takes up what it rests on, so that it may be slow.</summary>
    bool MeansTap => IsTapObject && !tapHandler!.IsBody && IsLesson;

    /// <summary>On a busy machine one frame may take longer than a tap.</summary>
    bool IsShort => Clock.Now <= tapTime + TapTimeLimit + 1e-6 || Clock.Frame <= tapFrame + 1;

    public void OnTapUp(Vector2 position)
    {
        nowPos = position;
        if (TapLog.Refuses(isLeave))
            return;
        isLeave = true;
        var isTap = IsShort || MeansTap;
        var (tapped, target) = (IsTapObject ? tapHandler : null, tapObject.OrNull());
        OnTapLeaveGlobal?.Invoke();
        tapped?.OnTapLeave();
        if (!TapLog.Refuses(IsBlock, shield) && !TapLog.Refuses(!isTap))
        {
            PassOn(position, ref tapped, ref target);
            OnTapUpGlobal?.Invoke(position, target);
            if (!TapLog.Refuses(!tapped.IsAlive()))
                tapped?.OnTapUp();
        }
        (tapHandler, tapObject) = (null, null);
    }

    public void OnEndDrag(Vector2 position)
    {
        if (!IsDrag)
            return;
        IsDrag = false;
        OnEndDragGlobal?.Invoke(position);
    }

    protected override void OnUpdate()
    {
        var isTouching = IsTouching;
        NoTouchTime = isTouching || IsBlock ? 0 : Math.Min(NoTouchTime + Clock.Delta, MaxNoTouchCount);
        if ((IsTap || IsDrag) && !isTouching)
        {
            OnEndDrag(nowPos);
            IsTap = false;
        }
        else if (TapLog.Refuses(IsTap && IsMultiTouching))
        {
            // The other finger may lie on a button, which doesn't tell.
            OnLeave();
        }
        FollowTwoFingers();
        var isAnswering = GameManager.GetInstance() is not { IsOnlyIsland: true };
        shield.EndForgotten(isAnswering);
        // A lesson waits for one tap as long as the player likes.
        tapLimits.EndForgotten(isAnswering || IsLesson);
    }
}

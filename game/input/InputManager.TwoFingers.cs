using Engine.Input;

namespace Mewkin2;

// Pinching and turning, wherever on the screen the two fingers are.
public sealed partial class InputManager
{
    public enum MultiTouchState { None, Pinch, Rotation }

    /// <summary>Distances between fingers are measured on a phone's screen, so wide.</summary>
    const float PhoneWidth = 1080;

    /// <summary>Positive when the fingers move together.</summary>
    public static event Action<float>? OnPinchGlobal;
    public static event Action? OnPinchExitGlobal;

    /// <summary>In degrees.</summary>
    public static event Action<float>? OnMultiTouchRotationGlobal;

    /// <summary>
    /// How far the fingers must move for a pinch to start, and in each frame for it to go on or to take over from a turn.
    /// </summary>
    public float PinchStartDeltaValue = 30;
    public float PinchContinueDeltaValue = 10;
    public float PinchShiftDeltaValue = 15;

    /// <summary>The same for turning, in degrees.</summary>
    public float MultiTouchRotationStartDeltaValue = 5;
    public float MultiTouchRotationContinueDeltaValue = 0.2f;
    public float MultiTouchRotationShiftDeltaValue = 3;

    MultiTouchState multiTouchState;

    /// <summary>Whose distance and direction are remembered.</summary>
    (long First, long Second) pair;

    float prevDist;
    Vector2 prevPosTVec;

    void FollowTwoFingers()
    {
        if (IsBlock || !IsMultiTouching)
        {
            if (IsTouching)
                return;
            if (multiTouchState == MultiTouchState.Pinch)
                OnPinchExitGlobal?.Invoke();
            multiTouchState = MultiTouchState.None;
            return;
        }
        var (first, second) = FirstTwo();
        var between = (first.Position - second.Position) * (PhoneWidth / Math.Max(1, Math.Min(Display.Size.X, Display.Size.Y)));
        // When one of three is lifted, the two others lie elsewhere.
        if (first.Phase == TouchPhase.Began || second.Phase == TouchPhase.Began || pair != (first.Id, second.Id))
            Remember(between);
        else if (first.Phase == TouchPhase.Moved || second.Phase == TouchPhase.Moved)
            Follow(between);
        pair = (first.Id, second.Id);
    }

    void Follow(Vector2 between)
    {
        var part = PhoneFrames.Passed;
        switch (multiTouchState)
        {
            case MultiTouchState.None:
                // The movement adds up until it means something.
                if (!TryTurn(between, MultiTouchRotationStartDeltaValue))
                    TryPinch(between, PinchStartDeltaValue);
                return;
            case MultiTouchState.Pinch:
                if (!TryPinch(between, PinchContinueDeltaValue * part))
                {
                    OnPinchExitGlobal?.Invoke();
                    TryTurn(between, MultiTouchRotationShiftDeltaValue * part);
                }
                break;
            case MultiTouchState.Rotation:
                if (!TryTurn(between, MultiTouchRotationContinueDeltaValue * part))
                    TryPinch(between, PinchShiftDeltaValue * part);
                break;
        }
        Remember(between);
    }

    void Remember(Vector2 between) => (prevDist, prevPosTVec) = (between.Length(), Direction(between));

    bool TryPinch(Vector2 between, float threshold)
    {
        var delta = prevDist - between.Length();
        if (Math.Abs(delta) < threshold)
            return false;
        prevDist = between.Length();
        multiTouchState = MultiTouchState.Pinch;
        OnPinchGlobal?.Invoke(delta);
        return true;
    }

    bool TryTurn(Vector2 between, float threshold)
    {
        var now = Direction(between);
        var angle = MathF.Acos(Math.Clamp(Vector2.Dot(prevPosTVec, now), -1, 1)) * Angles.ToDegrees;
        if (angle < threshold)
            return false;
        var isClockwise = prevPosTVec.X * now.Y - prevPosTVec.Y * now.X < 0;
        prevPosTVec = now;
        multiTouchState = MultiTouchState.Rotation;
        OnMultiTouchRotationGlobal?.Invoke(isClockwise ? -angle : angle);
        return true;
    }

    static Vector2 Direction(Vector2 between) => between.Length() > 1e-5f ? Vector2.Normalize(between) : Vector2.Zero;

    static (Touch First, Touch Second) FirstTwo()
    {
        var touches = PlayerInput.Touches;
        var first = 0;
        while (touches[first].IsOver)
            first++;
        var second = first + 1;
        while (touches[second].IsOver)
            second++;
        return (touches[first], touches[second]);
    }
}

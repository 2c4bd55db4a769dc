namespace Mewkin2;

/// <summary>
/// What a finger on a cell of a list wants: to take the thing out of the list, or to know more about it. Whatever else it
/// does is a tap, or moves the list.
/// </summary>
public sealed class CellFinger : Component
{
    /// <summary>Seconds that a finger rests before it lifts something.</summary>
    const float LiftTime = 0.25f;

    /// <summary>A finger that goes up so far lifts it at once. In inches.</summary>
    const float LiftWay = 0.18f;

    public ButtonHandler buttonHandler = null!;

    /// <summary>None where nothing can be taken out.</summary>
    [NotSaved] public Action? OnLift;

    [NotSaved] public Action? OnHold;

    /// <summary>The finger that rested has gone.</summary>
    [NotSaved] public Action? OnRelease;

    Vector2 pressedAt;
    double pressedSince;
    bool isPressed, isLifted, isHeld;

    /// <summary>The end of a lift or of a rest is no tap.</summary>
    public bool IsTap => !isLifted;

    protected override void OnCreate() =>
        buttonHandler.OnPointerDownAction += e => (isPressed, isLifted, pressedAt, pressedSince) =
            (true, false, e.Position, Clock.UnscaledNow);

    protected override void OnUpdate()
    {
        // The button itself lets go as soon as the list takes the finger over.
        isPressed &= InputManager.IsTouching;
        UpdateHold();
        if (!isPressed || isLifted || OnLift is null)
            return;
        var way = InputManager.GetTouchPosition() - pressedAt;
        if (MathF.Abs(way.X) > MathF.Max(way.Y, LiftWay * Constant.ScreenDpi))
            isPressed = false; // The list is being scrolled.
        else if (way.Y > LiftWay * Constant.ScreenDpi || Clock.UnscaledNow - pressedSince > LiftTime)
        {
            isLifted = true;
            OnLift();
        }
    }

    void UpdateHold()
    {
        if (isHeld && !isPressed)
        {
            isHeld = false;
            OnRelease?.Invoke();
        }
        else if (isPressed && !isHeld && OnHold is { } hold && Clock.UnscaledNow - pressedSince > LiftTime
            && Vector2.Distance(InputManager.GetTouchPosition(), pressedAt) < LiftWay * Constant.ScreenDpi)
        {
            isHeld = isLifted = true;
            hold();
        }
    }
}

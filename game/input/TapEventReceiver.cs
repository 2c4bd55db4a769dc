namespace Mewkin2;

/// <summary>Hands the taps on a collider to whatever owns it.</summary>
public sealed class TapEventReceiver : Component, ITapHandler
{
    Action? onTapDownAction, onTapLeaveAction, onTapUpAction, onLongTapAction;
    Tween? longTapSequence;

    [field: Saved] public bool IsTarget { get; set; }

    /// <summary>Asked at each tap; none for those who always answer.</summary>
    [field: NotSaved] public Func<bool>? CanAnswer { get; set; }

    public bool AnswersTaps => CanAnswer?.Invoke() != false;

    [field: NotSaved] public bool IsBody { get; set; }

    /// <summary>Seconds that the finger has to rest for a long tap.</summary>
    [field: Saved] public float LongTapTime { get; set; } = 0.8f;

    public void AddOnTapDown(Action action) => onTapDownAction += action;
    public void RemoveOnTapDown(Action action) => onTapDownAction -= action;
    public void SetOnTapDown(Action? action) => onTapDownAction = action;
    public void AddOnTapLeave(Action action) => onTapLeaveAction += action;
    public void RemoveOnTapLeave(Action action) => onTapLeaveAction -= action;
    public void SetOnTapLeave(Action? action) => onTapLeaveAction = action;
    public void AddOnTapUp(Action action) => onTapUpAction += action;
    public void RemoveOnTapUp(Action action) => onTapUpAction -= action;
    public void SetOnTapUp(Action? action) => onTapUpAction = action;
    public void AddLongTapAction(Action action) => onLongTapAction += action;
    public void removeLongTapAction(Action action) => onLongTapAction -= action;
    public void SetLongTapAction(Action? action) => onLongTapAction = action;

    public void OnTapDown()
    {
        onTapDownAction?.Invoke();
        StopTimer();
        if (onLongTapAction is not null)
            longTapSequence = Tweens.Call(LongTapTime, () => onLongTapAction?.Invoke()).EndWith(this);
    }

    public void OnTapLeave()
    {
        onTapLeaveAction?.Invoke();
        StopTimer();
    }

    public void OnTapUp()
    {
        if (!TapLog.Refuses(CommonUI.IsValid && CommonUI.I.Shield.IsFilled, CommonUI.GetInstance()?.Shield))
            onTapUpAction?.Invoke();
        StopTimer();
    }

    void StopTimer()
    {
        longTapSequence?.Kill();
        longTapSequence = null;
    }

    protected override void OnDestroy() => StopTimer();
}

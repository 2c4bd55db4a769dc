using Engine.UI;

namespace Mewkin2;

/// <summary>Tells a short tap from a finger that stays; the latter may count again and again.</summary>
public sealed class ButtonLongTap : Component, IPointerDown, IPointerUp, IPointerExit
{
    public enum State
    {
        Idle = 0,
        TapDown = 1,
        Loop = 2,
    }

    /// <summary>A button that can't be pressed keeps quiet.</summary>
    public bool buttonLinkClicked = true, buttonLinkLongTapped = true;

    /// <summary>Seconds.</summary>
    public float longTapTime = 1f, loopLongTapTime = 1f;

    public bool isLoopLongTappedAction;

    Button? targetButton;
    State currentState;
    float currentTime;

    public event Action? clickedAction, longTappedAction;

    /// <summary>Set by whoever had something to tell the finger that stayed: then its end is no click.</summary>
    public bool IsAnswered { get; set; }

    protected override void OnCreate() => targetButton = Get<Button>();
    protected override void OnDisable() => ResetState();

    public void OnPointerDown(PointerEvent e) => (currentState, currentTime, IsAnswered) = (State.TapDown, 0f, false);

    /// <summary>A list that takes the finger over tells the same.</summary>
    public void OnPointerUp(PointerEvent e)
    {
        if (currentState == State.TapDown && e.CanClick)
            Tell(clickedAction, buttonLinkClicked);
        ResetState();
    }

    public void OnPointerExit(PointerEvent e) => ResetState();

    public void ResetState() => (currentState, currentTime) = (State.Idle, 0f);

    protected override void OnUpdate()
    {
        if (currentState == State.Idle)
            return;
        currentTime += Time.deltaTime;
        if (currentState == State.TapDown && currentTime >= longTapTime)
        {
            (currentState, currentTime) = (isLoopLongTappedAction ? State.Loop : State.Idle, 0f);
            Tell(longTappedAction, buttonLinkLongTapped);
        }
        else if (currentState == State.Loop && currentTime >= loopLongTapTime)
        {
            currentTime = 0f;
            longTappedAction?.Invoke();
        }
    }

    void Tell(Action? action, bool isLinked)
    {
        if (!isLinked || targetButton is { Interactable: true })
            action?.Invoke();
    }
}

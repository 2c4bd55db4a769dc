using Engine.Input;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A banner over the island that tells some news. The controller shows one at a
/// time; each is there once and serves again and again.
/// </summary>
public abstract class UIPopupBase : Component
{
    /// <summary>What a pop-up is to show; each kind has its own.</summary>
    public abstract class DefaultParam;

    /// <summary>Seconds without a touch, after which the next one may be meant for the news.</summary>
    const float FingerRest = 0.5f;

    Action<UIPopupBase>? onPopupEscape;
    UITransitionBase? m_Transition;

    public abstract PopupController.PopupType Type { get; }

    /// <param name="onPopupEscape">Told when it is out of sight.</param>
    public void SetUp(Action<UIPopupBase> onPopupEscape)
    {
        this.onPopupEscape = onPopupEscape;
        m_Transition = Get<UITransitionBase>();
        Owner.SetActive(false);
    }

    /// <summary>Whether there is still something to tell.</summary>
    public virtual bool CanOpen(DefaultParam param) => true;

    protected virtual void OnOpen(DefaultParam param) { }
    protected virtual void OnClose() { }
    protected virtual void OnEscape() { }

    public void Open(DefaultParam param)
    {
        Owner.SetActive(true);
        OnOpen(param);
        StartRoutine(Arrive());
    }

    /// <summary>
    /// On its way it passes over buttons that a finger may be pressing, and whoever collects from house to house taps on.
    /// </summary>
    System.Collections.IEnumerator Arrive()
    {
        LetTouchesThrough(true);
        if (m_Transition is not null)
            yield return m_Transition.ShowAndWait();
        for (var rest = 0f; rest < FingerRest; rest = PlayerInput.Touches.Count > 0 ? 0f : rest + Clock.Delta)
            yield return null;
        LetTouchesThrough(false);
    }

    void LetTouchesThrough(bool isOn) => Owner.GetOrAdd<CanvasGroup>().BlocksTouches = !isOn;

    public void Close()
    {
        OnClose();
        LetTouchesThrough(true);
        if (m_Transition is { CanHide: true })
            m_Transition.Hide(Escape);
        else
            Escape();
    }

    void Escape()
    {
        OnEscape();
        Owner.SetActive(false);
        onPopupEscape?.Invoke(this);
    }
}

/// <summary>Stays until the player closes it.</summary>
public abstract class UIPopupModal : UIPopupBase
{
    public sealed override PopupController.PopupType Type => PopupController.PopupType.Modal;

    public virtual void OnClickCloseButton() => Close();
}

/// <summary>Goes by itself after a while.</summary>
public abstract class UIPopupModeless : UIPopupBase
{
    /// <summary>Seconds, the way in included.</summary>
    public float autoCloseTime = 2.5f;

    Routine? autoClose;

    public sealed override PopupController.PopupType Type => PopupController.PopupType.Modeless;

    protected override void OnOpen(DefaultParam param) => autoClose = StartRoutine(CloseLater());

    /// <summary>Over a window it would cover the head.</summary>
    System.Collections.IEnumerator CloseLater()
    {
        for (var left = autoCloseTime; left > 0f && GameManager.GetInstance() is not { IsGameTop: false }; left -= Clock.Delta)
            yield return null;
        Close();
    }

    /// <summary>The player has seen it.</summary>
    protected void CloseNow()
    {
        autoClose?.Stop();
        Close();
    }
}

/*
 * Drives the group's alpha between 0 and 1 through the base's Fade and keeps m_CurrentState in
 * step. Begin sets the state and alpha with which a run starts, SetAlpha follows each step, and
 * Settle fixes the final look and switches the object on or off. OnStart gives the first look only
 * if no run was asked for earlier.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Fades a group in and out; hidden, its object is inactive.</summary>
public sealed class UITransitionAlphaFade : UITransitionBase
{
    public CanvasGroup m_CanvasGroup = null!;
    public bool m_IsInitialShow;
    public float m_ShowDuration = 0.4f;
    public float m_HideDuration = 0.25f;
    public Ease.Type m_EaseType = Ease.Type.Linear;

    UITransitionState m_CurrentState = UITransitionState.Hide;

    public override UITransitionState CurrentState => m_CurrentState;

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate()
    {
        if (m_CanvasGroup is not null && !m_IsInitialShow)
            SetAlpha(0f);
    }

    protected override void OnStart()
    {
        if (!HasRun)
            Settle(m_IsInitialShow ? UITransitionState.Show : UITransitionState.Hide);
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
    {
        // Must come before Fade: for an inactive component the base leaves out the run and calls
        // all callbacks at once.
        m_CanvasGroup.Owner.SetActive(true);
        Fade(m_ShowDuration, 0f, 1f, m_EaseType, () => Begin(UITransitionState.Showing, 0f), SetAlpha, () =>
        {
            Settle(UITransitionState.Show);
            onComplete?.Invoke();
        });
    }

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Fade(m_HideDuration, 1f, 0f, m_EaseType, () => Begin(UITransitionState.Hiding, 1f), SetAlpha, () =>
        {
            // By the time the callback comes, the group's object is already inactive.
            Settle(UITransitionState.Hide);
            onComplete?.Invoke();
        });

    void Begin(UITransitionState state, float alpha)
    {
        m_CurrentState = state;
        SetAlpha(alpha);
    }

    void Settle(UITransitionState state)
    {
        var shown = state == UITransitionState.Show;
        m_CurrentState = state;
        SetAlpha(shown ? 1f : 0f);
        m_CanvasGroup.Owner.SetActive(shown);
    }

    void SetAlpha(float alpha) => m_CanvasGroup.Alpha = alpha;
}

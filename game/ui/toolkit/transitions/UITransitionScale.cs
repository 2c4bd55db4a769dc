/*
 * Scales one rectangle evenly in X and Y between ScaleOnHide and ScaleOnShow. Show and Hide both
 * go through Run, which picks the base's curve or easing fade and gives either the same callbacks.
 * Reach sets state and scale together at both ends of a run. OnStart settles the first look only
 * if no run came earlier.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Lets a rectangle grow into view and shrink away.</summary>
public sealed class UITransitionScale : UITransitionBase
{
    /// <summary>A size of nothing can't be turned back into places on the screen.</summary>
    const float SmallestScale = 0.001f;

    /// <summary>The curve shapes both directions in place of the easing.</summary>
    public bool IsUseAnimationCurve;
    /// <summary>
    /// Read as the share of the way from start to end: when hiding from 1 to 0, a value of 0.25
    /// gives a scale of 0.75. The end is set exactly afterwards, so a curve that doesn't finish at
    /// 1 makes the scale jump.
    /// </summary>
    public Curve AnimationCurve = new();
    public float ScaleOnShow = 1f;
    public float ScaleOnHide;
    public bool m_IsInitialShow;
    public RectTransform m_TargetRect = null!;
    public float m_ShowDuration = 0.4f;
    public float m_HideDuration = 0.25f;
    public Ease.Type m_EaseType = Ease.Type.Linear;

    UITransitionState m_CurrentState = UITransitionState.Hide;

    public override UITransitionState CurrentState => m_CurrentState;
    public float ShowDuration { get => m_ShowDuration; set => m_ShowDuration = value; }
    public float HideDuration { get => m_HideDuration; set => m_HideDuration = value; }

    /// <summary>The durations with which the component began.</summary>
    public float DefaultShowDuration { get; set; }
    public float DefaultHideDuration { get; set; }

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate()
    {
        if (m_TargetRect is not null && !m_IsInitialShow)
            SetScale(ScaleOnHide);
    }

    /// <summary>
    /// Overwrites the default durations with the durations that hold by now, so defaults assigned
    /// before the start are lost.
    /// </summary>
    protected override void OnStart()
    {
        if (!HasRun)
            Reach(m_IsInitialShow ? UITransitionState.Show : UITransitionState.Hide, m_IsInitialShow ? ScaleOnShow : ScaleOnHide);
        (DefaultShowDuration, DefaultHideDuration) = (m_ShowDuration, m_HideDuration);
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
        => Run(m_ShowDuration, ScaleOnHide, ScaleOnShow, UITransitionState.Showing, UITransitionState.Show, onComplete);

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Run(m_HideDuration, ScaleOnShow, ScaleOnHide, UITransitionState.Hiding, UITransitionState.Hide, onComplete);

    void Run(float duration, float from, float to, UITransitionState during, UITransitionState after, OnCompleteTransotion? onComplete)
    {
        if (IsUseAnimationCurve)
            FadeWithAnimationCurve(duration, from, to, AnimationCurve, Start, SetScale, Complete);
        else
            Fade(duration, from, to, m_EaseType, Start, SetScale, Complete);

        void Start() => Reach(during, from);

        void Complete()
        {
            // The final state stands before the callback, so after a show CanHide is already true
            // inside it.
            Reach(after, to);
            onComplete?.Invoke();
        }
    }

    void Reach(UITransitionState state, float scale)
    {
        m_CurrentState = state;
        SetScale(scale);
    }

    void SetScale(float scale)
    {
        // Zero and negative scales become 0.001; Z keeps its own value.
        var s = Math.Max(scale, SmallestScale);
        m_TargetRect.LocalScale = new Vector3(s, s, m_TargetRect.LocalScale.Z);
    }
}

using Vorneth.CanvasUIExtension;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace Mewkin2;

/// <summary>Lets the groups of a screen leave over the edges where they lie, and come back, all or some.</summary>
public sealed class UITransitionSplitMove : UITransitionBase
{
    public bool m_IsInitialShow;
    public AnchorTarget m_Left = new();
    public AnchorTarget m_LeftTop = new();
    public AnchorTarget m_Right = new();
    public AnchorTarget m_Top = new();
    public AnchorTarget m_Buttom = new();
    public TransitionAnchor m_Visible = TransitionAnchor.All;
    public float m_ShowDuration = 0.25f;
    public float m_HideDuration = 0.25f;
    public Ease.Type m_ShowEaseType = Ease.Type.Linear;

    UITransitionState m_CurrentState = UITransitionState.Hide;
    AnchorGroups? groups;
    float? nextShowDuration, nextHideDuration;

    public override UITransitionState CurrentState => m_CurrentState;

    /// <summary>For the next show only.</summary>
    public float ShowDuration { set => nextShowDuration = value; }

    /// <summary>For the next hide only.</summary>
    public float HideDuration { set => nextHideDuration = value; }

    protected override bool IsPartial => m_Visible != TransitionAnchor.All;

    /// <summary>The durations of all others.</summary>
    public float DefaultShowDuration => m_ShowDuration;
    public float DefaultHideDuration => m_HideDuration;

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate() => Init();

    /// <summary>A layout may have placed the groups meanwhile, and the canvas has its size now.</summary>
    protected override void OnStart() => Init();

    /// <summary>The first look, unless somebody was quicker.</summary>
    public void Init()
    {
        if (HasRun)
            return;
        groups = new AnchorGroups(m_Left, m_LeftTop, m_Right, m_Top, m_Buttom);
        groups.Initialize(Transform, m_IsInitialShow);
        m_CurrentState = m_IsInitialShow ? UITransitionState.Show : UITransitionState.Hide;
    }

    public void SetVisible(TransitionAnchor anchors) => m_Visible = anchors;

    /// <summary>The groups at these edges, to be moved by hand.</summary>
    public AnchorTarget[] GetList(TransitionAnchor anchors) => groups!.GetList(anchors);

    /// <summary>Never further out than they are.</summary>
    /// <param name="value">0 is hidden, 1 shown.</param>
    public void MoveIn(AnchorTarget[] targets, float value) => AnchorGroups.MoveIn(targets, value);

    /// <summary>Never further in than they are.</summary>
    /// <inheritdoc cref="MoveIn"/>
    public void MoveOut(AnchorTarget[] targets, float value) => AnchorGroups.MoveOut(targets, value);

    /// <summary>Moves in what is named and out what isn't.</summary>
    /// <param name="duration">Below 0 as long as a show.</param>
    /// <param name="ease">Unless it is to look like a show.</param>
    public void Change(
        TransitionAnchor anchors, float duration = -1f, Ease.Type? ease = null, OnStartTransotion? onStart = null,
        OnCompleteTransotion? onComplete = null)
    {
        m_Visible = anchors;
        groups!.Change(this, anchors, duration < 0f ? m_ShowDuration : duration, ease ?? m_ShowEaseType, onStart, onComplete);
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
    {
        var duration = nextShowDuration ?? m_ShowDuration;
        nextShowDuration = null;
        Change(
            m_Visible, duration, null, () => m_CurrentState = UITransitionState.Showing,
            () => Reach(UITransitionState.Show, onComplete));
    }

    /// <summary>Everything leaves once the visible set is none; otherwise only what isn't in the set.</summary>
    public override void Hide(OnCompleteTransotion? onComplete = null)
    {
        var duration = nextHideDuration ?? m_HideDuration;
        nextHideDuration = null;
        var end = m_Visible == TransitionAnchor.None ? UITransitionState.Hide : UITransitionState.Show;
        Change(m_Visible, duration, null, () => m_CurrentState = UITransitionState.Hiding, () => Reach(end, onComplete));
    }

    void Reach(UITransitionState state, OnCompleteTransotion? onComplete)
    {
        m_CurrentState = state;
        onComplete?.Invoke();
    }
}

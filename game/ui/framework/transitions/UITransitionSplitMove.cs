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

    protected override void OnStart() => Init();

    public void Init()
    {
        if (groups is not null)
            return;
        groups = new AnchorGroups(m_Left, m_LeftTop, m_Right, m_Top, m_Buttom);
        groups.Initialize(Transform, m_IsInitialShow);
        m_CurrentState = m_IsInitialShow ? UITransitionState.Show : UITransitionState.Hide;
    }

    public void SetVisible(TransitionAnchor anchors) => m_Visible = anchors;

    /// <summary>Moves in what is named and out what isn't.</summary>
    /// <param name="duration">Below 0 as long as a show.</param>
    public void Change(TransitionAnchor anchors, float duration = -1f, OnStartTransotion? onStart = null, OnCompleteTransotion? onComplete = null)
    {
        Init();
        m_Visible = anchors;
        Fade(duration < 0f ? m_ShowDuration : duration, 0f, 1f, m_ShowEaseType, onStart, value => groups!.Move(anchors, value), onComplete);
    }

    public override void Show(OnCompleteTransotion? onComplete = null)
    {
        var duration = nextShowDuration ?? m_ShowDuration;
        nextShowDuration = null;
        Change(m_Visible, duration, () => m_CurrentState = UITransitionState.Showing, () => Reach(UITransitionState.Show, onComplete));
    }

    /// <summary>Everything leaves once the visible set is none; otherwise only what isn't in the set.</summary>
    public override void Hide(OnCompleteTransotion? onComplete = null)
    {
        var duration = nextHideDuration ?? m_HideDuration;
        nextHideDuration = null;
        var end = m_Visible == TransitionAnchor.None ? UITransitionState.Hide : UITransitionState.Show;
        Change(m_Visible, duration, () => m_CurrentState = UITransitionState.Hiding, () => Reach(end, onComplete));
    }

    void Reach(UITransitionState state, OnCompleteTransotion? onComplete)
    {
        m_CurrentState = state;
        onComplete?.Invoke();
    }
}

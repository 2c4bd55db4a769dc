/*
 * Moves the targets along their offsets with one common value, from hidden at 0 to shown at 1.
 * Show and Hide hand SetPosition to the base's Fade for the steps between, and Reach sets state
 * and position together at both ends of a run. Each target keeps its shown place in a ShownPlace,
 * which also notices when a layout has moved the rectangle.
 */
using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Slides rectangles in from beside their places and out again.</summary>
public class UITransitionMove : UITransitionBase
{
    [Serializable]
    public sealed class Target
    {
        public RectTransform m_Rect = null!;

        /// <summary>From the shown place to the hidden one.</summary>
        public Vector3 m_Offset;

        /// <summary>
        /// Move changes this struct in place, so it must stay a writable field; through a property
        /// or a readonly field only a copy would learn the place.
        /// </summary>
        [NotSaved]
        ShownPlace m_InitialPosition;

        public Vector3 ShowPosition => m_InitialPosition.Position;
        public Vector3 HidePosition => m_InitialPosition.Position + m_Offset;

        /// <param name="value">0 is hidden, 1 shown.</param>
        internal void Apply(float value) => m_InitialPosition.Move(m_Rect, m_Offset * (1f - value));
    }

    public Target[] m_TargetList = [];
    public float m_ShowDuration = 0.4f;
    public float m_HideDuration = 0.25f;
    public Ease.Type m_ShowEaseType = Ease.Type.Linear;
    public Ease.Type m_HideEaseType = Ease.Type.Linear;

    UITransitionState m_CurrentState = UITransitionState.Hide;

    public override UITransitionState CurrentState => m_CurrentState;
    public float ShowDuration => m_ShowDuration;
    public float HideDuration => m_HideDuration;

    /// <summary>The first picture may come before the start.</summary>
    protected override void OnCreate() => HideAtFirst();

    /// <summary>A layout may have placed the targets meanwhile.</summary>
    protected override void OnStart() => HideAtFirst();

    void HideAtFirst()
    {
        // A Show that began before the start has changed the state, so its run isn't thrown back
        // to hidden.
        if (m_CurrentState == UITransitionState.Hide)
            SetPosition(0f);
    }

    /// <param name="value">0 is hidden, 1 shown.</param>
    public void SetPosition(float value)
    {
        // Easings that overshoot are cut off here: 1.1 becomes 1. With an offset of 200, 0.25
        // leaves a target 150 from its place.
        value = Math.Clamp(value, 0f, 1f);
        foreach (var target in m_TargetList)
            target.Apply(value);
    }

    public override void Show(OnCompleteTransotion? onComplete = null) => Show(onComplete, m_ShowDuration);

    protected void Show(OnCompleteTransotion? onComplete, float duration)
        => Fade(duration, 0f, 1f, m_ShowEaseType, () => Reach(UITransitionState.Showing, 0f), SetPosition, () =>
        {
            Reach(UITransitionState.Show, 1f);
            onComplete?.Invoke();
        });

    public override void Hide(OnCompleteTransotion? onComplete = null)
        => Fade(m_HideDuration, 1f, 0f, m_HideEaseType, () => Reach(UITransitionState.Hiding, 1f), SetPosition, () =>
        {
            Reach(UITransitionState.Hide, 0f);
            onComplete?.Invoke();
        });

    void Reach(UITransitionState state, float position)
    {
        m_CurrentState = state;
        SetPosition(position);
    }
}

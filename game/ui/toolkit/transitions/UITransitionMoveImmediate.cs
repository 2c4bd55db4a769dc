namespace Vorneth.CanvasUIExtension;

/// <summary>Slides that can also be left out, for screens that must be there at once.</summary>
public sealed class UITransitionMoveImmediate : UITransitionMove
{
    public void ImmediateShow(OnCompleteTransotion? onComplete = null) => ShowImpl(onComplete, 0f);

    /// <param name="duration">Below 0 the usual one.</param>
    public void ShowImpl(OnCompleteTransotion? onComplete, float duration = -1f)
        => Show(onComplete, duration < 0f ? m_ShowDuration : duration);
}

/*
 * Combines several transitions into one, in two ways. Both collect the transitions of their object
 * in OnCreate, so later additions aren't seen. UIMultiTransition plays them all and reports
 * completion after the last has answered, while UISelectableTransition plays one picked by index
 * and keeps a state of its own.
 */
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows and hides everything below its object that can, together.</summary>
public sealed class UIMultiTransition : UITransitionBase
{
    UITransitionBase[] m_Transitions = [];

    /// <summary>
    /// The first transition speaks for all, even if others are still moving; with none the state is
    /// Hide.
    /// </summary>
    public override UITransitionState CurrentState => m_Transitions is [var first, ..] ? first.CurrentState : UITransitionState.Hide;

    /// <summary>
    /// Without the filter the list could hold this very object, and Show would call itself without
    /// end.
    /// </summary>
    protected override void OnCreate()
        => m_Transitions =
        [
            .. Owner.FindAll<UITransitionBase>(inactive: true).Where(static transition => transition is not UIMultiTransition),
        ];

    public override void Show(OnCompleteTransotion? onComplete = null)
        => PlayAll(static (transition, done) => transition.Show(done), onComplete);
    public override void Hide(OnCompleteTransotion? onComplete = null)
        => PlayAll(static (transition, done) => transition.Hide(done), onComplete);

    void PlayAll(Action<UITransitionBase, OnCompleteTransotion> play, OnCompleteTransotion? onComplete)
    {
        var left = m_Transitions.Length;
        // With nothing to play no Done would ever come, so the caller is answered here.
        if (left == 0)
            onComplete?.Invoke();
        foreach (var transition in m_Transitions)
        {
            var isDone = false;
            play(transition, Done);
            // What is switched off may never answer.
            if (!transition.ActiveAndEnabled)
                Done();

            void Done()
            {
                // Each transition counts once. Of two, one switched off: it is counted at once,
                // left goes from 2 to 1, its own late answer is ignored, and the other brings left
                // to 0.
                if (!isDone && --left == 0)
                    onComplete?.Invoke();
                isDone = true;
            }
        }
    }
}

/// <summary>Comes by one and leaves by another of the transitions below its object.</summary>
public sealed class UISelectableTransition : UITransitionBase
{
    public int hiding;
    public int showing;

    UITransitionBase[] transitions = [];
    UITransitionState m_CurrentState = UITransitionState.Hide;

    public override UITransitionState CurrentState => m_CurrentState;

    protected override void OnCreate() => transitions =
    [
        .. Owner.FindAll<UITransitionBase>(inactive: true).Where(static transition => transition is not UISelectableTransition),
    ];

    public override void Show(OnCompleteTransotion? onComplete = null)
    {
        m_CurrentState = UITransitionState.Showing;
        // The index refers to the filtered list. One outside it, negative included, yields null,
        // and the end state is reached at once without any movement.
        if (transitions.ElementAtOrDefault(showing) is { } way)
            way.Show(() => Reach(UITransitionState.Show, onComplete));
        else
            Reach(UITransitionState.Show, onComplete);
    }

    public override void Hide(OnCompleteTransotion? onComplete = null)
    {
        m_CurrentState = UITransitionState.Hiding;
        if (transitions.ElementAtOrDefault(hiding) is { } way)
            way.Hide(() => Reach(UITransitionState.Hide, onComplete));
        else
            Reach(UITransitionState.Hide, onComplete);
    }

    void Reach(UITransitionState state, OnCompleteTransotion? onComplete)
    {
        // Set before the callback, so that a listener reading CurrentState finds the end state.
        m_CurrentState = state;
        onComplete?.Invoke();
    }
}

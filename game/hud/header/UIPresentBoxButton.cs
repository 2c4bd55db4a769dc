using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Leads to the presents, and is there only while some wait.</summary>
public sealed class UIPresentBoxButton : Component
{
    public UITransitionTweenAnimation transition = null!;

    bool isVisibleCurrently, isWaiting;

    public void SetVisible(bool isVisible)
    {
        isWaiting = isVisible;
        UpdateVisible();
    }

    /// <summary>It belongs to the buttons at the right: without them there is a screen that needs the room.</summary>
    public void UpdateVisible()
    {
        var isVisible = isWaiting && !UserUnlockedGameFeature.IsLocked(GameFeature.TopUI)
            && GameUI.I.Top.Visible.HasFlag(TransitionAnchor.Right);
        if (isVisible == isVisibleCurrently)
            return;
        isVisibleCurrently = isVisible;
        if (isVisible)
        {
            Owner.SetActive(true);
            transition.Show();
        }
        else if (Owner.Active)
            transition.Hide(PutAway);
        else
            PutAway();
    }

    void PutAway()
    {
        if (!isVisibleCurrently)
            Owner.SetActive(false);
    }
}

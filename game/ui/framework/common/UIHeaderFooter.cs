using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The bar that full screens share: their title and the way back.</summary>
public sealed partial class UIHeaderFooter : Component
{
    public SceneObject titleRoot = null!;
    public Label title = null!;

    /// <summary>On the back button, so that lessons can point at it.</summary>
    ButtonMarker? returnMarker;

    /// <summary>In place of the bar's own transition.</summary>
    public UITransitionTweenAnimation? transition;

    UITransitionTweenAnimation? transitionTweenAnimation;

    protected override void OnCreate() => transitionTweenAnimation = Get<UITransitionTweenAnimation>();

    /// <summary>Nothing happens, and nobody is called back, when the bar is there already.</summary>
    public void Show(bool isImmidiate = false, Action? onComplete = null)
    {
        if (transitionTweenAnimation is { CanShow: true } bar)
            Play(bar, bar.Show, isImmidiate, onComplete);
    }

    /// <summary>Nothing happens, and nobody is called back, when the bar is hidden already.</summary>
    public void Hide(bool isImmidiate = false, Action? onComplete = null)
    {
        if (transitionTweenAnimation is { CanHide: true } bar)
            Play(bar, bar.Hide, isImmidiate, onComplete);
    }

    static void Play(
        UITransitionTweenAnimation bar, Action<UITransitionBase.OnCompleteTransotion> way, bool isImmediate, Action? onComplete)
    {
        way(() => onComplete?.Invoke());
        if (isImmediate)
            bar.Skip();
    }

    public void ChangeVisible(bool visible)
    {
        if ((transition ??= transitionTweenAnimation) is not { } bar)
            return;
        bar.Enabled = true;
        bar.ChangeShowAnimation(visible);
    }

    /// <summary>Without a text the title's place is hidden, too.</summary>
    public void ChangeTitle(string text)
    {
        titleRoot.SetActiveCheck(!string.IsNullOrEmpty(text));
        ChangeTitleImmidiate(text);
    }

    public void ChangeTitleImmidiate(string text) => title.Text = text;

    ButtonMarker? ReturnMarker => returnMarker ??= Owner.Find<ButtonMarker>(inactive: true);

    /// <summary>No lesson keeps the player here.</summary>
    public bool CanGoBack => ReturnMarker?.Button is not { Interactable: false };

    /// <summary>Lessons know the back button of every screen by another name.</summary>
    public void SetBackButtonMarker(MarkerName marker) => ReturnMarker?.ChangeMarker(marker);

    /// <summary>What the back button calls: the screen around the bar decides.</summary>
    public void OnClickBack() => Owner.FindInParents<IStackableUI>(inactive: true)?.OnEscape(null);
}

using System.Collections;

namespace Vorneth.CanvasUIExtension;

/// <summary>A screen that is opened with a TParam; it overrides the steps that it needs.</summary>
public abstract class StackableUIBase<TParam> : Component, IStackableUI<TParam>, IStackableUI, ITransitionUI where TParam : class
{
    /// <summary>Null until a stacker holds the screen.</summary>
    public UIStacker? Stacker { get; private set; }

    public void SetStacker(UIStacker stacker) => Stacker = stacker;

    IEnumerator? IStackableUI.OnOpen(object? param) => OnOpen((TParam?)param);

    public virtual UITransitionBase? GetTransition() => null;
    public abstract void OnEscape(Action? onComplete);
    public virtual IEnumerator? OnOpen(TParam? param) => null;
    public virtual IEnumerator? OnShow() => null;
    public virtual IEnumerator? OnHide() => null;
    public virtual IEnumerator? OnClose() => null;
}

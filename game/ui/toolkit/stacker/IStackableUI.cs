using System.Collections;

namespace Vorneth.CanvasUIExtension;

/// <summary>A screen as its stacker sees it. Each step is done when its routine ends.</summary>
public interface IStackableUI
{
    void SetStacker(UIStacker stacker);

    /// <summary>Once, with the parameter of the push.</summary>
    IEnumerator? OnOpen(object? param);

    /// <summary>After opening, and again whenever the screens above are gone.</summary>
    IEnumerator? OnShow();

    /// <summary>When another screen covers it, and before it closes.</summary>
    IEnumerator? OnHide();

    /// <summary>Once; the object is destroyed afterwards.</summary>
    IEnumerator? OnClose();

    /// <summary>The back key. Further ones wait until the callback was called.</summary>
    void OnEscape(Action? onComplete);
}

public interface IStackableUI<TParam>
{
    IEnumerator? OnOpen(TParam? param);
}

/// <summary>A screen that comes and goes with a transition.</summary>
public interface ITransitionUI
{
    UITransitionBase? GetTransition();
}

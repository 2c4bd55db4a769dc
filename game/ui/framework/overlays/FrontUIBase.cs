using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A small overlay above the screens. The front UI manager keeps it ready and brings it where it is needed.</summary>
public abstract class FrontUIBase : Component, IPoolBehaviour
{
    public FrontUIType FrontUIType { get; set; }
    public RectTransform CachedTransform => Owner.RectTransform;
    public virtual FrontUIPosition ShowPosition => FrontUIPosition.Default;

    int IPoolBehaviour.Id => Owner.Id;
    void IPoolBehaviour.OnCreate() => OnPooled();
    void IPoolBehaviour.OnRent() => OnRent();
    void IPoolBehaviour.OnReturned() => OnReturned();

    /// <summary>Once, when the pool has made it.</summary>
    protected virtual void OnPooled() { }

    protected virtual void OnRent() { }
    protected virtual void OnReturned() { }

    /// <summary>Each frame while it is open.</summary>
    public virtual void OnFrame() { }

    /// <summary>At the end of each frame while it is open.</summary>
    public virtual void OnLateFrame() { }

    public virtual void Open(FrontUIParamBase param, FrontUIType type) { }
    public virtual void Close() { }

    // The first finger, wherever it touches the screen.
    public virtual void OnTapScreenBegin(Vector2 position) { }
    public virtual void OnTapScreenEnd(Vector2 position) { }
    public virtual void OnDraggScreen(Vector2 position) { }

    /// <param name="isParentStacker">Whether it belongs to the stacker on which screens are about to come or go.</param>
    public virtual void OnBeginStackerChange(bool isParentStacker) { }
}

/// <summary>An overlay that is opened with a T.</summary>
public abstract class FrontUIBase<T> : FrontUIBase where T : FrontUIParamBase
{
    Routine? opening;
    Routine? closing;
    bool hasToldClosed;

    public T? Param { get; private set; }
    public sealed override FrontUIPosition ShowPosition => Param?.ShowPosition ?? FrontUIPosition.Default;
    public bool IsOpening => opening is { Done: false };
    public bool IsClosing => closing is { Done: false };

    protected virtual UITransitionBase? GetTransition() => null;
    protected virtual void Init() { }

    protected virtual IEnumerator? OnOpen(T param) => null;
    protected virtual IEnumerator? OnOpened() => null;
    protected virtual IEnumerator? OnClose() => null;
    protected virtual IEnumerator? OnReturn() => null;

    protected sealed override void OnCreate() => Init();

    /// <summary>Also cuts short its closing.</summary>
    public sealed override void Open(FrontUIParamBase param, FrontUIType type)
    {
        closing?.Stop();
        closing = null;
        (Param, FrontUIType, hasToldClosed) = ((T)param, type, false);
        Owner.SetActive(true);
        Transform.Position = param.Position + Scale(param.ShowPosition) * param.Offset;
        opening = StartRoutine(OpenSteps(Param));
    }

    static Vector3 Scale(FrontUIPosition position) => position switch
    {
        FrontUIPosition.CommonUI when CommonUI.IsValid => CommonUI.I.Transform.LocalScale,
        FrontUIPosition.Default when GameUI.IsValid => GameUI.I.Transform.LocalScale,
        _ => Vector3.One,
    };

    IEnumerator OpenSteps(T param)
    {
        yield return Guard(() => OnOpen(param));
        yield return Guard(() => GetTransition()?.ShowAndWait());
        yield return Guard(OnOpened);
    }

    /// <summary>Further calls do nothing until it is opened again.</summary>
    public sealed override void Close()
    {
        if (IsClosing || IsGone)
            return;
        opening?.Stop();
        opening = null;
        if (Owner.Active)
            closing = StartRoutine(CloseSteps());
        else
            GoBack();
    }

    IEnumerator CloseSteps()
    {
        yield return Guard(OnClose);
        yield return Guard(() => GetTransition()?.HideAndWait());
        TellClosed();
        yield return Guard(OnReturn);
        GoBack();
    }

    void GoBack()
    {
        TellClosed();
        Param = null;
        if (GameUI.IsValid)
            GameUI.I.FrontUI.Return(this);
    }

    void TellClosed()
    {
        if (hasToldClosed)
            return;
        hasToldClosed = true;
        Param?.OnCompleteClose?.Invoke();
    }

    GuardedSteps Guard(Func<IEnumerator?> steps) => new(steps, error => Faults.Report(error, this, "an overlay's step"));
}

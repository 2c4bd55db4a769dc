using Engine.UI;

namespace Mewkin2;

/// <summary>Covers the display while the drum is there, and hands on what the finger does.</summary>
public sealed class UILotteryTapEventDetection : Component, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    [NotSaved] public Action<PointerEvent>? onBeginDrag, onDrag, onEndDrag, onPointerDown, onPointerUp, onPointerClick;

    /// <summary>The gesture that ends now was a drag, and no tap.</summary>
    bool hasDragged;

    public bool IsPicking { get; private set; }

    /// <summary>Nobody listens any more.</summary>
    public void Init() => onBeginDrag = onDrag = onEndDrag = onPointerDown = onPointerUp = onPointerClick = null;

    public void OnPointerDown(PointerEvent e)
    {
        hasDragged = false;
        onPointerDown?.Invoke(e);
    }

    public void OnPointerUp(PointerEvent e) => onPointerUp?.Invoke(e);

    public void OnPointerClick(PointerEvent e)
    {
        if (!hasDragged)
            onPointerClick?.Invoke(e);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        (IsPicking, hasDragged) = (true, true);
        onBeginDrag?.Invoke(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsPicking)
            onDrag?.Invoke(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!IsPicking)
            return;
        IsPicking = false;
        onEndDrag?.Invoke(e);
    }
}

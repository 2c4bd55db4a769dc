using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Lies behind all screens and hears of the touches that none of them takes: those meant for the field.</summary>
public sealed class InputHandler : HideImage, IPointerDown, IPointerUp, IBeginDrag, IDrag, ITwoFingers
{
    [NotSaved] public Action<Vector2>? onBeginDrag, onPointerDown, onPointerUp;
    [NotSaved] public Action<Vector2, Vector2>? onDrag;

    public void OnPointerDown(PointerEvent e) => onPointerDown?.Invoke(e.Position);

    public void OnPointerUp(PointerEvent e)
    {
        // The system has taken the finger for something else.
        if (e.IsLost)
            InputManager.GetInstance()?.OnLeave();
        onPointerUp?.Invoke(e.Position);
    }

    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke(e.Position);
    public void OnDrag(PointerEvent e) => onDrag?.Invoke(e.Position, e.Delta);
}

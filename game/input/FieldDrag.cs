using Engine.UI;

namespace Mewkin2;

/// <summary>On what floats over the field: a drag that begins there is meant for the field all the same.</summary>
public sealed class FieldDrag : Component, IBeginDrag, IDrag
{
    static InputManager? Field => InputManager.GetInstance() is { IsBlock: false, HandlerCanvasEnabled: true } input ? input : null;

    public void OnBeginDrag(PointerEvent e)
    {
        if (Field is not { } field)
            return;
        field.OnTapDown(e.Position);
        field.OnBeginDrag(e.Position);
        // What lies beneath was never tapped.
        field.OnLeave();
    }

    public void OnDrag(PointerEvent e) => Field?.OnDrag(e.Position, e.Delta);
}

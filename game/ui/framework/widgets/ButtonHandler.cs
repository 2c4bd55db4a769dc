/*
 * Passes pointer down, up and exit on to delegates that other code puts into the public fields;
 * while a field is null, its event is dropped without effect.
 */
using Engine.UI;

/// <summary>Tells code of presses on its object.</summary>
public sealed class ButtonHandler : Component, IPointerDown, IPointerUp, IPointerExit
{
    [NotSaved] public Action<PointerEvent>? OnPointerDownAction;
    [NotSaved] public Action<PointerEvent>? OnPointerUpAction;
    [NotSaved] public Action<PointerEvent>? OnPointerExitAction;

    public void OnPointerDown(PointerEvent e) => OnPointerDownAction?.Invoke(e);
    public void OnPointerUp(PointerEvent e) => OnPointerUpAction?.Invoke(e);
    public void OnPointerExit(PointerEvent e) => OnPointerExitAction?.Invoke(e);
}

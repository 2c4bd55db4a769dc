using Engine.UI;

namespace Mewkin2;

/// <summary>The middle of the buttons around what is being edited. Whoever takes hold of it there moves it without a jump.</summary>
public sealed class EditButtonCircleInputHandler : Component, IPointerDown
{
    public void OnPointerDown(PointerEvent e)
    {
        var middle = Transform.Position;
        DecoManager.I.MoveControl.StartDrag(new Vector2(middle.X, middle.Y) - e.Position);
    }
}

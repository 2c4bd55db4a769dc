namespace Engine.UI;

/// <summary>Catches touches on its rectangle and draws nothing.</summary>
public class TouchArea : Graphic
{
    protected sealed override void Draw(CanvasMesh mesh) { }
}

using Engine.UI;

/// <summary>Points of the world, the screen and a canvas, as the canvas's camera sees them.</summary>
public static class CanvasExtension
{
    public static Vector2 WorldToScreenPosition(this Canvas canvas, Vector3 world) => Canvas.ToScreen(canvas.Transform, world);

    public static Vector2 WorldToLocalPosition(this Canvas canvas, Vector3 world)
        => canvas.ScreenToLocalPosition(canvas.WorldToScreenPosition(world));

    public static Vector2 ScreenToLocalPosition(this Canvas canvas, Vector2 screen)
        => canvas.Rect.ToLocal(Canvas.FromScreen(canvas.Transform, screen));

    public static Vector3 ScreenToWorldPosition(this Canvas canvas, Vector2 screen)
        => new(Canvas.FromScreen(canvas.Transform, screen), canvas.Transform.Position.Z);
}

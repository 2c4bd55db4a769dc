using Engine.Rendering;

namespace Engine.UI;

/// <summary>
/// Lets post effects know where certain graphics are: a blur behind a panel, a glow around a badge. To be called from a
/// hook of <see cref="RenderHooks"/> before the composite.
/// </summary>
public static class MarkedGraphics
{
    /// <param name="device">What to draw with.</param>
    /// <param name="into">Covers the display, at any size; it is cleared first.</param>
    /// <param name="choose">The material that stands for a graphic, or null to leave it out.</param>
    public static void Draw(GraphicsDevice device, RenderTexture into, Func<Graphic, Material?> choose)
    {
        device.SetTarget(into);
        device.Clear(Color.Clear);
        InterfacePainter.Instance.PaintMarked(device, into, choose);
    }
}

namespace Engine.UI;

sealed class CanvasPainter(CanvasContent content) : IDisposable
{
    public CanvasContent Content => content;
    public void Dispose() { }
}

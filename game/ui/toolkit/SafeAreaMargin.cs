using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>Keeps its rectangle clear of notches and rounded corners, also when the screen turns or changes its size.</summary>
public sealed class SafeAreaMargin : Component
{
    (Vector2 Screen, Rect Safe, Vector2 Canvas) applied;

    public static Rect GetSafeArea() => Display.SafeArea;

    protected override void OnStart() => Apply();
    protected override void OnLateUpdate() => Apply();

    void Apply()
    {
        if (Canvas.Above(Transform) is not { } canvas)
            return;
        var now = (Display.Size, GetSafeArea(), canvas.Rect.Size);
        if (now == applied)
            return;
        applied = now;
        var (screen, safe, size) = now;
        var rect = Owner.RectTransform;
        rect.OffsetMin = safe.Min / screen * size;
        rect.OffsetMax = (safe.Max - screen) / screen * size;
    }
}

using Engine.UI;

namespace Mewkin2;

/// <summary>Enlarges a background until it covers its parent; its shape stays.</summary>
public sealed class ScreenFitBG : Component
{
    protected override void OnStart()
    {
        if (Transform.Parent is not RectTransform parent)
            return;
        var (own, size) = (Owner.RectTransform, Owner.RectTransform.Rect.Size);
        var room = parent.Rect.Size;
        (own.AnchorMin, own.AnchorMax) = (new Vector2(0.5f), new Vector2(0.5f));
        own.SizeDelta = size * Math.Max(1f, Math.Max(room.X / size.X, room.Y / size.Y));
    }
}

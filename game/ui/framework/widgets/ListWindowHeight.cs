using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Keeps a window no higher than the list that fills it needs, so that a few things don't stand in an empty room.</summary>
public sealed class ListWindowHeight : Component
{
    public ScrollView list = null!;

    /// <summary>For a single line of things. An empty list has something to say, which takes more.</summary>
    const float Least = 400f, Empty = 560f;

    /// <summary>As high as it was made.</summary>
    float most;

    protected override void OnCreate() => most = Owner.RectTransform.SizeDelta.Y;

    protected override void OnLateUpdate()
    {
        if (!list.IsInitialized)
            return;
        var rect = Owner.RectTransform;
        var margins = -list.Owner.RectTransform.SizeDelta.Y;
        var height = Math.Clamp(list.Content!.Rect.Size.Y + margins, Math.Min(list.ItemCount > 0 ? Least : Empty, most), most);
        if (Math.Abs(rect.SizeDelta.Y - height) > 0.5f)
            rect.SizeDelta = rect.SizeDelta with { Y = height };
    }
}

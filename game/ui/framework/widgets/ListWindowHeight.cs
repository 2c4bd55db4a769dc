using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Keeps a window no higher than the list that fills it needs, so that a few things don't stand in an empty room.</summary>
public sealed class ListWindowHeight : Component
{
    public ScrollView list = null!;

    /// <summary>Of the window, for a single line of things; and of the list, to say why it is empty.</summary>
    const float Least = 400f, Empty = 420f;

    /// <summary>As high as it was made.</summary>
    float most;

    protected override void OnCreate() => most = Owner.RectTransform.SizeDelta.Y;

    protected override void OnLateUpdate()
    {
        if (!list.IsInitialized)
            return;
        var rect = Owner.RectTransform;
        var margins = -list.Owner.RectTransform.SizeDelta.Y;
        var height = Math.Clamp((list.ItemCount > 0 ? list.Content!.Rect.Size.Y : Empty) + margins, Math.Min(Least, most), most);
        if (Math.Abs(rect.SizeDelta.Y - height) > 0.5f)
            rect.SizeDelta = rect.SizeDelta with { Y = height };
    }
}

using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Keeps a window no higher than the list that fills it needs, so that a few things don't stand in an empty room.</summary>
public sealed class ListWindowHeight : Component
{
    public ScrollView list = null!;

    /// <summary>An empty list has something to say, too.</summary>
    const float Least = 560f;

    /// <summary>As high as it was made.</summary>
    float most;

    protected override void OnCreate() => most = Owner.RectTransform.SizeDelta.Y;

    protected override void OnLateUpdate()
    {
        if (!list.IsInitialized)
            return;
        var rect = Owner.RectTransform;
        var margins = -list.Owner.RectTransform.SizeDelta.Y;
        var height = Math.Clamp(list.Content!.Rect.Size.Y + margins, Math.Min(Least, most), most);
        if (Math.Abs(rect.SizeDelta.Y - height) > 0.5f)
            rect.SizeDelta = rect.SizeDelta with { Y = height };
    }
}

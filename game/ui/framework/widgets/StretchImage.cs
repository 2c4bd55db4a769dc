using Engine.UI;

namespace Mewkin2;

/// <summary>Keeps a picture at its own size and stretches it as a whole into its place, borders included.</summary>
public sealed class StretchImage : Component
{
    public bool vertical, horizontal;

    protected override void OnStart()
    {
        if (Get<Image>()?.Sprite is not { } sprite)
            return;
        var (rect, place, own) = (Owner.RectTransform, Owner.RectTransform.Rect.Size, sprite.Size);
        var (over, pivot) = (place - own, rect.Pivot - new Vector2(0.5f));
        var chosen = new Vector2(vertical ? 1 : 0, horizontal ? 1 : 0);
        rect.SizeDelta -= over * chosen;
        rect.LocalScale = new Vector3(vertical ? place.X / own.X : 1, horizontal ? place.Y / own.Y : 1, 1);
        rect.AnchoredPosition += over * pivot * chosen;
    }
}

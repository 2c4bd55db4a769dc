using Engine.UI;

namespace Mewkin2;

/// <summary>A picture on the island's canvas that keeps its proportions.</summary>
public sealed class UIFullScreenWithAspectRatio : Component
{
    /// <summary>From this width to height on, the picture may be cut off above and below.</summary>
    const float WideScreen = 1.4f;

    public Image image = null!;

    protected override void OnCreate() => Init();

    public void Init()
    {
        if (GameUI.IsValid && image.Texture is { } texture)
            Owner.RectTransform.SizeDelta = Fit(GameUI.I.Owner.RectTransform.Size, new Vector2(texture.Width, texture.Height));
    }

    /// <summary>As wide as a wide screen if that covers it; as high as any other.</summary>
    public static Vector2 Fit(Vector2 screen, Vector2 picture)
    {
        var byWidth = picture * (screen.X / picture.X);
        return screen.X / screen.Y >= WideScreen && screen.Y <= byWidth.Y ? byWidth : picture * (screen.Y / picture.Y);
    }
}

using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A picture that covers the whole screen in place of the island, which isn't drawn meanwhile.</summary>
public sealed class UIFullScreenBG : Component
{
    public Image image = null!;

    Vector2 fitted;

    public void Show(Sprite? sprite)
    {
        SetSprite(sprite);
        Show();
    }

    public void Show()
    {
        Owner.SetActiveCheck(true);
        LetIslandSleep(true);
    }

    public void Hide()
    {
        SetSprite(null);
        Owner.SetActiveCheck(false);
        LetIslandSleep(false);
    }

    protected override void OnDestroy() => LetIslandSleep(false);

    void LetIslandSleep(bool on)
    {
        if (CameraManager.IsValid)
            CameraManager.I.Cover(this, on);
    }

    public void SetSprite(Sprite? sprite)
    {
        (image.Sprite, image.Enabled) = (sprite, sprite is not null);
        fitted = default;
        Fit();
    }

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnLateUpdate() => Fit();

    void Fit()
    {
        if (image.Sprite is not { } sprite || Canvas.Above(Transform) is not { } canvas || canvas.Rect.Size == fitted)
            return;
        fitted = canvas.Rect.Size;
        image.Rect.SizeDelta = Cover(fitted, sprite.Size);
    }

    /// <summary>As small as a picture may be to leave no edge free; what is too much is cut off at the sides or above and below.</summary>
    public static Vector2 Cover(Vector2 screen, Vector2 picture) => picture * Math.Max(screen.X / picture.X, screen.Y / picture.Y);
}

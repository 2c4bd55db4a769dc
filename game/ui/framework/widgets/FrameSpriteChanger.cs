using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Shows one of several pictures, from the first at 0 to the last at 1.</summary>
public sealed class FrameSpriteChanger : Component
{
    public Sprite[] sprites = [];

    Image image = null!;

    protected override void OnCreate()
    {
        image = Get<Image>()!;
        SetValue(0f);
    }

    public void SetValue(float value) => image.Sprite = sprites[(int)(Math.Clamp(value, 0f, 1f) * (sprites.Length - 1))];
    public void SetActive(bool isActive) => image.Enabled = isActive;
}

using Engine.Rendering;

namespace Mewkin2;

/// <summary>Pictures that belong together, as a template lists them.</summary>
public sealed class SpriteArray : Component
{
    public Sprite[] sprites = [];

    public Sprite[] Sprites => sprites;
}

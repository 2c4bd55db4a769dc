using Engine.Rendering;

namespace Engine.Text;

/// <summary>The small images that texts may show between their characters, by name.</summary>
public static class TextSprites
{
    static readonly Dictionary<string, Sprite> Sprites = [];

    public static void Add(string name, Sprite sprite) => Sprites[name] = sprite;

    public static Sprite? Find(string name) => Sprites.GetValueOrDefault(name);
}

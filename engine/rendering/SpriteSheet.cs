namespace Engine.Rendering;

/// <summary>Sprites that share one texture, known by their names.</summary>
public sealed class SpriteSheet : DataAsset
{
    public Sprite[] Sprites = [];

    public Sprite this[string name]
        => Array.Find(Sprites, s => s.Name == name)
            ?? throw new KeyNotFoundException($"{this} has no sprite '{name}'; it has {string.Join(", ", Sprites.Select(s => s.Name))}");
}

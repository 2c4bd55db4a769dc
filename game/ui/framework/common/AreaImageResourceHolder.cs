using Engine.Rendering;

namespace Mewkin2;

/// <summary>The pictures that look different in every area, such as its coins, by the names that all areas share.</summary>
public sealed class AreaImageResourceHolder : DataAsset
{
    [Serializable]
    public struct NamedSprite
    {
        public string Name;
        public Sprite Sprite;
    }

    public int areaId;
    public NamedSprite[] atlas = [];

    /// <summary>None for a picture that is the same everywhere.</summary>
    public Sprite? GetSprite(string imageName) => Array.Find(atlas, picture => picture.Name == imageName).Sprite;
}

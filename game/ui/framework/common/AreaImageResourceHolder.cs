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

    /// <summary>Those of the island that the player is on; none until they are there.</summary>
    public static AreaImageResourceHolder? Current => ServiceLocator<IAreaImages>.Instance?.ImageHolder;

    /// <summary>Ends when they are there.</summary>
    public static async Task<AreaImageResourceHolder> WaitForCurrent(CancellationToken token)
    {
        while (true)
        {
            await Wait.Until(static () => Current is not null, token);

            // Who waits goes on a little later, and the island may have been left by then.
            if (Current is { } holder)
                return holder;
        }
    }

    /// <summary>None for a picture that is the same everywhere.</summary>
    public Sprite? GetSprite(string imageName) => Array.Find(atlas, picture => picture.Name == imageName).Sprite;
}

/// <summary>Whoever puts the island up loads its pictures, too.</summary>
public interface IAreaImages
{
    AreaImageResourceHolder? ImageHolder { get; }
}

using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The collection book, as those who open it see it.</summary>
public partial class UICollection
{
    public const string AssetPath = "UI/Collection/CollectionListTop";

    const string HeaderBGImagePath = "UI_Collection_HeaderBG", IconHeeadFrameImagePath = "UI_Collection_Number_BG";

    /// <summary>The pictures that look different in every area.</summary>
    public enum AssetSpriteType
    {
        Header = 0,
        IconHeadFrame = 1,
    }

    /// <summary>In the order of <see cref="AssetSpriteType"/>.</summary>
    public static readonly string[] AssetImagePaths = [HeaderBGImagePath, IconHeeadFrameImagePath];

    public class Param : AppUIStackerDefaultParam
    {
        public UserResearch[] UserResearches = [];

        /// <summary>In the order of <see cref="AssetSpriteType"/>; null where the area has none of its own.</summary>
        public Sprite?[] Sprites = [];

        public Sprite? GetSprite(AssetSpriteType type) => Sprites.ElementAtOrDefault((int)type);

        public int ResearchId;
    }
}

using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The collection book, as those who open it see it.</summary>
public partial class UICollection
{
    public const string AssetPath = "UI/Collection/CollectionListTop";

    /// <summary>The pictures that look different in every area.</summary>
    public static readonly string[] AssetImagePaths = ["UI_Collection_HeaderBG", "UI_Collection_Number_BG"];

    public class Param : AppUIStackerDefaultParam
    {
        public UserResearch[] UserResearches = [];

        /// <summary>In the order of <see cref="AssetImagePaths"/>; null where the area has none of its own.</summary>
        public Sprite?[] Sprites = [];

        public int ResearchId;
    }
}

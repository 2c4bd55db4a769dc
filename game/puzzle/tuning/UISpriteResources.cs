using Engine.Rendering;

namespace Mewkin2.Puzzle;

/// <summary>Grounds for the board; one set is in use.</summary>
public sealed class UISpriteResources : DataAsset
{
    [Serializable]
    public sealed class Group
    {
        public Sprite? BackGround;
        public Sprite? BoardBackGround;
    }

    public int LoadIndex;
    public Group[] Groups = [new(), new()];

    public Group Current => Groups[Math.Clamp(LoadIndex, 0, Groups.Length - 1)];
}

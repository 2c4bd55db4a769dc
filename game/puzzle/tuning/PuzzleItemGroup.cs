using Engine.Rendering;

namespace Mewkin2.Puzzle;

/// <summary>The pictures of the plain pieces, and what belongs to them.</summary>
public sealed class PuzzleItemGroup : DataAsset
{
    public Sprite[] Sprites = new Sprite[PuzzleConstant.PieceCategory];
    public Sprite[] PuzzleCoverSprites = new Sprite[PuzzleConstant.PieceCategory];
    public string[] Names = new string[PuzzleConstant.PieceCategory];
    public int[] EffectIds = new int[PuzzleConstant.PieceCategory];

    /// <summary>Lies on the pieces that the player has chosen.</summary>
    public int ItemSelectEffectId;
}

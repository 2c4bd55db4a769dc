namespace Mewkin2.Puzzle;

public static class PuzzleConstant
{
    /// <summary>An empty cell.</summary>
    public const int InvalidItemId = -1;

    /// <summary>Kinds of pieces that a board dealt on the device has.</summary>
    public const int PieceCategory = 4;

    /// <summary>The sizes that the next stages take in turn.</summary>
    public static readonly BoardPosition[] PatternSet =
    [
        new(8, 4), new(12, 6), new(16, 8), new(20, 10), new(24, 12), new(28, 14), new(32, 16), new(36, 18), new(40, 20),
    ];

    public const int DefaultPattern = 3;
    public const int MaxX = 80;
    public const int MaxY = 48;
    public const int AddSize = 5;
}

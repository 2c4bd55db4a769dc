namespace Mewkin2.Puzzle;

/// <summary>Counts the points; they stand in <see cref="PuzzleValue{T}"/>.</summary>
public sealed class PuzzleScore
{
    public PuzzleScore() => Reset();

    public void Reset() => Set(0);
    public void Set(int value) => PuzzleValue<PuzzleKey>.Set(PuzzleKey.Score, value, int.MaxValue);
    public void DeleteCells(DeleteInfo info) => Add(PuzzleUtility.CalcScore(info.DeleteCount, info.PieceId));
    public void AddBonus() => Add(PuzzleValue<PuzzleKey>.Get(PuzzleKey.MapX) * PuzzleValue<PuzzleKey>.Get(PuzzleKey.MapY));

    /// <summary>No sum is too large to be shown.</summary>
    public static void Add(int points)
    {
        var room = int.MaxValue - PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);
        PuzzleValue<PuzzleKey>.Add(PuzzleKey.Score, Math.Min(points, room), int.MaxValue);
    }
}

using Mewkin2.Puzzle;
using PuzzleBoard = Mewkin2.Net.PuzzleBoard;

namespace Server.Tests;

static class PuzzleMoves
{
    /// <summary>Taps the group that the player likes best, until none is left.</summary>
    internal static PuzzleProcess[] Play(PuzzleBoard board, Func<int, List<BoardPosition>, int> liking)
    {
        var (map, moves) = (PuzzleGenerate.MakeMapData(board), new List<PuzzleProcess>());
        while (map.Groups().Where(static group => group.Count >= PuzzleRules.SmallestGroup)
            .MaxBy(group => liking(map[group[0].x, group[0].y], group)) is { } group)
        {
            moves.Add(new PuzzleProcess
            {
                Order = moves.Count + 1, PuzzlePieceId = map[group[0].x, group[0].y], XPos = group[0].x, YPos = group[0].y,
                DeleteAmount = group.Count,
            });
            map.Remove(group);
        }
        return [.. moves];
    }
}

using Mewkin2.Puzzle;
using PuzzleBoard = Mewkin2.Net.PuzzleBoard;

namespace Server;

/// <summary>Deals boards. Problems come from a numbered set, and each of them has been solved before it is dealt.</summary>
public sealed class PuzzleDealer(GameTables tables, Random luck)
{
    public const int BoardsOfProblem = 50;
    const int BoardNumbersOfPass = 1000, Tries = 400, Attempts = 200;

    /// <param name="Steps">The moves that a problem allows; 0 for other games.</param>
    public sealed record Dealt(PuzzleBoard Board, int Number, int Steps);

    public static int[] KindsOf(PuzzleBoard board) => [.. board.PiecePositions.Select(static piece => piece.PieceId).Distinct()];

    public Dealt Deal(PuzzlePassRow pass)
    {
        if (pass.IsProblem)
            return DealProblem(pass, pass.PuzzlePassId * BoardNumbersOfPass + luck.Next(BoardsOfProblem));
        int[,] map;
        do
            map = Shuffled(pass, luck);
        while (!map.HasGroup(PuzzleRules.SmallestGroup));
        return new Dealt(Describe(map), 0, 0);
    }

    /// <summary>
    /// Another board of the same problem. Whoever counts moves was promised a number
    /// of them: it stays, if need be for an easier board.
    /// </summary>
    public Dealt DealAgain(PuzzlePassRow pass, int number, int steps)
    {
        int[] others = [.. Enumerable.Range(pass.PuzzlePassId * BoardNumbersOfPass, BoardsOfProblem).Where(other => other != number)];
        luck.Shuffle(others);
        Dealt? easier = null;
        foreach (var other in others)
        {
            var deal = DealProblem(pass, other);
            if (!pass.IsExistStepLimit || deal.Steps == steps)
                return deal;
            if (deal.Steps < steps)
                easier ??= deal with { Steps = steps };
        }
        return easier ?? DealProblem(pass, number);
    }

    /// <summary>The same board for the same number, every time.</summary>
    public Dealt DealProblem(PuzzlePassRow pass, int number)
    {
        var chance = new Random(number);
        for (var attempt = 0; ; attempt++)
        {
            var map = Shuffled(pass, chance);
            if (Solve(pass, map, chance) is { } moves && (attempt >= Attempts || moves >= pass.Moves))
                return new Dealt(Describe(map), number, moves + (pass.IsExistStepLimit ? pass.SpareMoves : map.Length));
        }
    }

    int[,] Shuffled(PuzzlePassRow pass, Random chance)
    {
        int[] others = [.. pass.OtherPieceIds(tables)];
        var pieces = Enumerable.Range(0, pass.Columns * pass.Rows)
            .Select(place => place < pass.Main ? pass.MainPuzzlePieceId : others[(place - pass.Main) % others.Length]).ToArray();
        chance.Shuffle(pieces);
        var map = new int[pass.Columns, pass.Rows];
        for (var i = 0; i < pieces.Length; i++)
            map[i % pass.Columns, i / pass.Columns] = pieces[i];
        return map;
    }

    /// <summary>Plays the board again and again; gives the fewest moves that solved it.</summary>
    static int? Solve(PuzzlePassRow pass, int[,] dealt, Random chance)
    {
        int? best = null;
        for (var i = 0; i < Tries; i++)
            if (Play(pass, dealt.Copy(), chance) is { } moves && (best is null || moves < best))
                best = moves;
        return best;
    }

    static int? Play(PuzzlePassRow pass, int[,] map, Random chance)
    {
        for (var moves = 1; ; moves++)
        {
            var groups = map.Groups();
            if (pass.PuzzlePassType == PuzzlePassType.ComboProblem)
            {
                if (groups.Exists(group => group.Count == pass.Main && map[group[0].x, group[0].y] == pass.MainPuzzlePieceId))
                    return moves;
                groups.RemoveAll(group => map[group[0].x, group[0].y] == pass.MainPuzzlePieceId);
            }
            groups.RemoveAll(static group => group.Count < PuzzleRules.SmallestGroup);
            if (groups.Count == 0)
                return map.HasGroup(1) || pass.PuzzlePassType == PuzzlePassType.ComboProblem ? null : moves - 1;
            map.Remove(groups[chance.Next(groups.Count)]);
        }
    }

    static PuzzleBoard Describe(int[,] map)
    {
        var pieces = new List<PuzzlePiecePosition>();
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                pieces.Add(new PuzzlePiecePosition { XPos = x, YPos = y, PieceId = map[x, y] });
        return new PuzzleBoard { ColumnNum = map.Columns(), RowNum = map.Rows(), PiecePositions = [.. pieces] };
    }
}

using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>The numbers by which the server counts as well: it goes through the moves itself.</summary>
public static class PuzzleRules
{
    public const int SmallestGroup = 2;

    /// <summary>The piece that a ticket is about is worth so many others.</summary>
    public const int MainPieceCoeff = 10;

    /// <summary>So many pieces the wheel of fortune turns into main ones at most.</summary>
    public const int MostBoosted = 10;

    /// <summary>Those that help in a game; problems are solved alone.</summary>
    public static readonly SkillType[] Helpers = [SkillType.AdjacentExchange, SkillType.Undo, SkillType.MainBoost];

    /// <summary>What can be won grows much faster than the group.</summary>
    public static int Score(int count, int coefficient = 1) => ((count - 1) * (count - 1) + 1) * coefficient;

    /// <summary>A piece that is worth coins is worth no more points for being the main one.</summary>
    public static bool IsMain(this PuzzlePiece? main, int pieceId)
        => main is { PuzzlePieceType: not PuzzlePieceType.Coin } && main.PuzzlePieceId == pieceId;
}

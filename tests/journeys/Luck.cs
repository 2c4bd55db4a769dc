using Server;

namespace Journeys.Tests;

/// <summary>As in any game, until a journey needs problems that it knows.</summary>
public sealed class Luck : Random
{
    /// <summary>The place of the first board in the set of its problem; the others follow from the first one on.</summary>
    public int? FirstBoard { get; set; }

    public override int Next() => Shared.Next();
    public override int Next(int maxValue)
        => FirstBoard is { } board && maxValue == PuzzleDealer.BoardsOfProblem ? board : Shared.Next(maxValue);

    /// <summary>What is shuffled stays in its order.</summary>
    public override int Next(int minValue, int maxValue) => FirstBoard is null ? Shared.Next(minValue, maxValue) : minValue;

    public override double NextDouble() => Shared.NextDouble();
    protected override double Sample() => Shared.NextDouble();
}

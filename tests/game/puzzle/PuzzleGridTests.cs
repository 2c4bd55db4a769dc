using Mewkin2.Puzzle;

namespace Game.Tests;

public sealed class PuzzleGridTests
{
    /// <summary>Columns from the left, each from the bottom up; a dot is empty.</summary>
    static int[,] Map(string columns)
    {
        var lines = columns.Split(' ');
        var map = new int[lines.Length, lines[0].Length];
        for (var x = 0; x < lines.Length; x++)
            for (var y = 0; y < lines[0].Length; y++)
                map[x, y] = lines[x][y] == '.' ? PuzzleGrid.Empty : lines[x][y];
        return map;
    }

    static string Show(int[,] map) => string.Join(' ', Enumerable.Range(0, map.Columns())
        .Select(x => string.Concat(Enumerable.Range(0, map.Rows()).Select(y => map[x, y] == PuzzleGrid.Empty ? '.' : (char)map[x, y]))));

    [Theory]
    // What lies above falls.
    [InlineData("aab bba", 0, 0, "b.. bba")]
    // An empty column closes up, also at the edge.
    [InlineData("aa bc cb", 0, 0, "bc cb ..")]
    [InlineData("bc aa aa cb", 1, 0, "bc cb .. ..")]
    // Pieces hang together upright and across, not aslant.
    [InlineData("ab ba", 0, 0, "b. ba")]
    [InlineData("abb aab bba", 0, 0, "bb. b.. bba")]
    public void A_group_goes_and_the_rest_closes_up(string before, int x, int y, string after)
    {
        var map = Map(before);
        map.Remove(map.GroupAt(map[x, y], new(x, y)));
        Assert.Equal(after, Show(map));
    }

    [Theory]
    [InlineData("ab ba", 2, false)]
    [InlineData("aa bc", 2, true)]
    [InlineData("ab ac", 2, true)]
    [InlineData("aab bba", 3, false)]
    [InlineData(".. ..", 1, false)]
    public void A_game_ends_when_no_group_is_left(string board, int size, bool isLeft) => Assert.Equal(isLeft, Map(board).HasGroup(size));

    [Fact]
    public void Falls_count_before_columns_move()
    {
        var map = Map("aa ab");
        var info = new DeleteInfo('a', [.. map.GroupAt('a', new(0, 0))], new(0, 0));
        map.Remove(info.Cells, info);
        Assert.Equal(
            ("b. ..", new BoardPosition(1, 1), new BoardPosition(1, 0)),
            (Show(map), info.MoveFrom.Single(), info.MoveTo.Single()));
        Assert.Equal((1, 0), info.MoveX.Single());
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 5)]
    [InlineData(10, 82)]
    public void Points_grow_faster_than_groups(int count, int points) => Assert.Equal(points, PuzzleRules.Score(count));
}

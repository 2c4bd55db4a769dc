namespace Mewkin2.Puzzle;

/// <summary>A cell of the board: the column from the left, and the place in it from the bottom.</summary>
public record struct BoardPosition(int x, int y)
{
    public int x = x;
    public int y = y;

    public static readonly BoardPosition Right = new(1, 0), Left = new(-1, 0), Up = new(0, 1), Down = new(0, -1);

    public static BoardPosition operator +(BoardPosition a, BoardPosition b) => new(a.x + b.x, a.y + b.y);

    public override readonly string ToString() => $"({x},{y})";
}

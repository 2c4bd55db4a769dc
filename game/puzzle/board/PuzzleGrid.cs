namespace Mewkin2.Puzzle;

/// <summary>
/// What happens on a bare grid of piece ids: groups, falling, closing up. The board of a game plays by it, and so does
/// the server when it goes through the moves.
/// </summary>
public static class PuzzleGrid
{
    public const int Empty = PuzzleConstant.InvalidItemId;

    static readonly BoardPosition[] ways = [BoardPosition.Right, BoardPosition.Left, BoardPosition.Up, BoardPosition.Down];

    public static int Columns(this int[,] map) => map.GetLength(0);
    public static int Rows(this int[,] map) => map.GetLength(1);

    public static bool Holds(this int[,] map, BoardPosition at, int id)
        => at.x >= 0 && at.y >= 0 && at.x < map.Columns() && at.y < map.Rows() && id != Empty && map[at.x, at.y] == id;

    public static BoardPosition[] Neighbours(this BoardPosition at) => Array.ConvertAll(ways, way => at + way);

    /// <summary>The group of equal pieces around a place. Each way is followed to its end before the next one.</summary>
    public static List<BoardPosition> GroupAt(this int[,] map, int id, BoardPosition start)
    {
        var group = new List<BoardPosition>();
        if (map.Holds(start, id))
            ValidCheck(map, id, start, new bool[map.Columns(), map.Rows()], group);
        return group;
    }

    /// <summary>Goes from equal piece to equal piece.</summary>
    static void ValidCheck(int[,] map, int id, BoardPosition start, bool[,] seen, List<BoardPosition> group)
    {
        var open = new Stack<BoardPosition>([start]);
        while (open.TryPop(out var at))
        {
            if (!map.Holds(at, id) || seen[at.x, at.y])
                continue;
            seen[at.x, at.y] = true;
            group.Add(at);
            for (var i = ways.Length - 1; i >= 0; i--)
                open.Push(at + ways[i]);
        }
    }

    public static List<List<BoardPosition>> Groups(this int[,] map)
    {
        var (groups, seen) = (new List<List<BoardPosition>>(), new bool[map.Columns(), map.Rows()]);
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
            {
                if (map[x, y] == Empty || seen[x, y])
                    continue;
                var group = new List<BoardPosition>();
                ValidCheck(map, map[x, y], new(x, y), seen, group);
                groups.Add(group);
            }
        return groups;
    }

    /// <summary>Whether a group of this size is left; it looks no further than it must.</summary>
    public static bool HasGroup(this int[,] map, int size)
    {
        if (size > 2)
            return map.Groups().Exists(group => group.Count >= size);
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                if (map[x, y] != Empty && (size < 2 || map.Holds(new(x + 1, y), map[x, y]) || map.Holds(new(x, y + 1), map[x, y])))
                    return true;
        return false;
    }

    public static int Count(this int[,] map, int id)
    {
        var count = 0;
        foreach (var piece in map)
            if (piece == id)
                count++;
        return count;
    }

    /// <summary>Takes the pieces away, lets what lies above fall, and closes empty columns up.</summary>
    /// <param name="info">Is told of each fall and each column that moves.</param>
    public static void Remove(this int[,] map, IEnumerable<BoardPosition> cells, DeleteInfo? info = null)
    {
        foreach (var cell in cells)
            map[cell.x, cell.y] = Empty;
        for (var x = 0; x < map.Columns(); x++)
            Fall(map, x, info);
        CloseUp(map, info);
    }

    static void Fall(int[,] map, int x, DeleteInfo? info)
    {
        var free = 0;
        for (var y = 0; y < map.Rows(); y++)
        {
            if (map[x, y] == Empty)
                continue;
            if (free != y)
            {
                (map[x, free], map[x, y]) = (map[x, y], Empty);
                info?.Move(x, y, x, free);
            }
            free++;
        }
    }

    static void CloseUp(int[,] map, DeleteInfo? info)
    {
        var free = 0;
        for (var x = 0; x < map.Columns(); x++)
        {
            if (IsColumnEmpty(map, x))
                continue;
            if (free != x)
            {
                for (var y = 0; y < map.Rows(); y++)
                    (map[free, y], map[x, y]) = (map[x, y], Empty);
                info?.MoveToX(x, free);
            }
            free++;
        }
    }

    static bool IsColumnEmpty(int[,] map, int x)
    {
        for (var y = 0; y < map.Rows(); y++)
            if (map[x, y] != Empty)
                return false;
        return true;
    }
}

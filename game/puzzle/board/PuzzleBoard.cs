namespace Mewkin2.Puzzle;

/// <summary>The board that is played on. It knows the rules and tells what it did; it draws nothing.</summary>
public sealed partial class PuzzleBoard
{
    int[,] _initialMap = new int[0, 0];
    int[,]? _prevMap;

    /// <summary>The board that the server dealt, by whose size flat maps are read.</summary>
    Net.PuzzleBoard boardData = null!;

    /// <summary>Hear of every delete, in the order in which they came.</summary>
    public event Action<DeleteInfo>? DeleteAction;

    /// <summary>Comes once all others know of the delete: only now may somebody end the game.</summary>
    public event Action<DeleteInfo>? Deleted;

    public int[,] Map { get; private set; } = new int[0, 0];

    /// <summary>As it was dealt; a retry returns to it.</summary>
    public int[,] InitialMap => _initialMap;

    /// <summary>Before the last delete.</summary>
    public int[,]? PrevMap => _prevMap;

    public int Length => Map.Length;

    /// <summary>How large a piece is drawn, for effects that are made for one.</summary>
    public float PieceScale { get; set; } = 1f;

    public bool IsFinish { get; private set; }

    /// <summary>A skill changes the board: its deletes bring nothing and don't end the game.</summary>
    public bool IsSkill { get; set; }

    static int DeleteMinCount => Data.PuzzleConfig.DeleteMinCount;

    public void CreateMap(Net.PuzzleBoard board)
    {
        boardData = board;
        Begin(PuzzleGenerate.MakeMapData(board));
    }

    /// <summary>The game begins on this board in place of the one that was dealt.</summary>
    public void BeginWith(int[,] map) => Begin(map.Copy());

    /// <summary>Without anything to deal the board stays as it is.</summary>
    public void CreateMap(int[] counts, Net.PuzzleBoard board)
    {
        if (PuzzleGenerate.Generate(counts, board.GetPieceIds(), new(board.ColumnNum, board.RowNum)) is { } map)
            Begin(map);
    }

    void Begin(int[,] map)
    {
        IsFinish = false;
        (Map, _initialMap, _prevMap) = (map, map.Copy(), null);
    }

    public void SetMap(int[] flat) => SetMap(Unflatten(flat));

    public void SetMap(int[,] map)
    {
        IsFinish = false;
        (_prevMap, Map) = (map.Copy(), map.Copy());
    }

    public void SetInitialMap() => _initialMap = Map.Copy();
    public void SetInitialMap(int[] flat) => _initialMap = Unflatten(flat);

    int[,] Unflatten(int[] flat) => Utility.UnflattenArray(flat, boardData.ColumnNum, boardData.RowNum);

    public void Retry() => Begin(_initialMap.Copy());

    /// <summary>Goes back by one delete; a second time it goes forward again.</summary>
    public void Undo()
    {
        if (_prevMap is null)
            return;
        IsFinish = false;
        (Map, _prevMap) = (_prevMap.Copy(), Map.Copy());
    }

    public void TapCell(CanvasUIPuzzleCell cell) => Tap(cell.Position);

    /// <summary>Removes the group at this place if it is large enough.</summary>
    public void Tap(BoardPosition at)
    {
        if (IsFinish)
            return;
        var cells = GetConnectCells(PieceAt(at), at);
        if (cells.Count >= DeleteMinCount)
            DeleteCell(at, cells);
    }

    public void DeleteCell(BoardPosition at, IReadOnlyList<BoardPosition> cells)
    {
        Delete(PieceAt(at), cells, at);
        if (!IsSkill)
            CheckFinish();
    }

    /// <summary>Breaks a single piece, whatever lies around it.</summary>
    public void DeleteSoloCell(CanvasUIPuzzleCell cell) => DeleteCell(cell.Position, [cell.Position]);

    public void Delete(int pieceId, IReadOnlyList<BoardPosition> cells, BoardPosition tapPosition)
    {
        _prevMap = Map.Copy();
        var info = new DeleteInfo(pieceId, [.. cells], tapPosition);
        Map.Remove(info.Cells, info);
        DeleteAction?.Invoke(info);
        Deleted?.Invoke(info);
    }

    public void CheckFinish()
    {
        if (!CanDeleteAnywhere())
            Finish();
    }

    /// <summary>A game ends once, whoever finds out first.</summary>
    public void Finish()
    {
        if (IsFinish)
            return;
        IsFinish = true;
        EventMonitor<FinishEvent>.Broadcast(new FinishEvent(isAllDelete: Map.Count(PuzzleConstant.InvalidItemId) == Length));
    }

    int PieceAt(BoardPosition at)
        => (uint)at.x < (uint)Map.Columns() && (uint)at.y < (uint)Map.Rows() ? Map[at.x, at.y] : PuzzleConstant.InvalidItemId;

    public List<BoardPosition> GetConnectCells(CanvasUIPuzzleCell cell) => GetConnectCells(cell.Piece.PuzzlePieceId, cell.Position);
    public List<BoardPosition> GetConnectCells(int id, BoardPosition position) => Map.GroupAt(id, position);

    /// <summary>The equal pieces right beside this one.</summary>
    public List<BoardPosition> GetConnectQuadrangleCells(CanvasUIPuzzleCell cell)
        => [.. cell.Position.Neighbours().Where(at => Map.Holds(at, cell.Piece.PuzzlePieceId))];

    public List<List<BoardPosition>> GetCellGroups() => Map.Groups();
    public bool CanDeleteAnywhere() => Map.HasGroup(DeleteMinCount);

    /// <summary>The largest group; the first of several.</summary>
    public List<BoardPosition> GetBestPositions() => GetCellGroups().MaxBy(static group => group.Count) ?? [];

    public static int GetPieceCount(int[,] map, int id) => map.Count(id);
    public int GetPieceCount(int id) => Map.Count(id);
    public int GetInitialPieceCount(int id) => _initialMap.Count(id);

    public int GetMostPieceCountId()
    {
        var (most, mostCount) = (-1, 0);
        foreach (var id in boardData.GetPieceIds())
            if (GetPieceCount(id) is var count && count > mostCount)
                (most, mostCount) = (id, count);
        return most;
    }

    public static bool CheckAdjacent(int[,] map, int id, int x, int y)
        => map.Holds(new(x - 1, y), id) || map.Holds(new(x, y - 1), id) || map.Holds(new(x + 1, y), id) || map.Holds(new(x, y + 1), id);
}

/*
 * Builds and keeps the views of a puzzle board and answers questions about them. Initialize stores
 * the game's data, lets Generate lay out a view per filled place of the map, and then listens for
 * deletions of the model. Views in play are in _cells, and those free for reuse wait in
 * _disableCells, from which CreateCell takes them before copying new ones. Positions are looked up
 * in _cells, so a view that leaves this list is no longer found. Close destroys both lists and
 * clears _board, after which IsReady is false and taps are ignored.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>The board as the player sees it: a view for each piece, kept in step with the model.</summary>
public sealed partial class CanvasUIPuzzleCellManager : CanvasUIBase
{
    public sealed class Param
    {
        public PuzzleBoard Board = null!;
        public PuzzleStartResponse Data = null!;
        public PuzzlePass PuzzlePass = null!;
    }

    /// <summary>
    /// The values are passed to the player as sequence numbers, so they must match the order set up
    /// there.
    /// </summary>
    enum TweenSequenceEnum
    {
        Darken = 0,
        Bright = 1,
    }

    public SceneObject _cellResource = null!;
    public Transform _cellRoot = null!;
    public RawImage _bgImage = null!;
    public SimpleTweenSequencePlayer _fadeTweenSequencePlayer = null!;
    public Transform _fadeImageTransform = null!;

    readonly List<CanvasUIPuzzleCell> _cells = [];
    readonly List<CanvasUIPuzzleCell> _disableCells = [];
    RectTransform _rect = null!;
    /// <summary>
    /// Set by Generate; CellPosition gives wrong places until then.
    /// </summary>
    Vector2 _cellSize;
    PuzzleBoard? _board;
    Net.PuzzleBoard _boardData = null!;
    PuzzlePieceRewardInfo[] _rewardInfoList = [];
    PuzzleProblem? _probrem;
    bool _isRetryEnable;

    /// <summary>Which view belongs to which place of the model, also while pieces are still on their way.</summary>
    int[,] uniqueIds = new int[0, 0];

    public IReadOnlyList<CanvasUIPuzzleCell> Cells => _cells;
    public PuzzlePass PuzzlePass { get; private set; } = null!;
    public PuzzlePiece? MainPiece { get; private set; }

    /// <summary>The pieces are laid out.</summary>
    public bool IsReady => _board is not null;

    PuzzleBoard Board => _board!;
    static PuzzleEffectManager Effects => UIManager.I.EffectManager;
    static CanvasUIPuzzleHeader Header => UIManager.I.Header;

    protected override void OnCreate()
    {
        _rect = Owner.RectTransform;
        _bgImage.Color = _bgImage.Color.WithAlpha(0f);
    }

    protected override void Initialize(object? param)
    {
        var game = (Param)param!;
        (_board, PuzzlePass, MainPiece) = (game.Board, game.PuzzlePass, game.PuzzlePass.GetMainPuzzlePiece());
        (_boardData, _rewardInfoList, _probrem) = (game.Data.PuzzleBoard, game.Data.PuzzlePieceRewardInfo ?? [], game.Data.ForProblem);
        var config = Data.PuzzleConfig;
        (_fallDuration, _slideDuration, _fallWaitTime) = (config.FallDuration, config.SlideDuration, config.FallWaitTime);
        // Generate needs _board and _rect, so the fields are filled first.
        Generate(Board);
        Board.DeleteAction += DeleteCells;
        EffectPreload().Forget();
        ButtonEvent.Add(ButtonEventKey.Find, TapLargestGroup);
        _bgImage.Color = _bgImage.Color.WithAlpha(1f);
        if (PuzzlePass.IsExistStepLimit && _probrem is not null)
            Header.ShowMewkinBalloon(_probrem);
        else
            Header.HideMewkinBalloon(isImmediate: true);
    }

    void Generate(PuzzleBoard board)
    {
        var (size, map) = (_rect.Size, board.Map);
        // The rectangle is divided evenly: 700 by 900 with 7 columns and 9 rows makes cells of 100
        // by 100. PieceScale follows from the width alone.
        _cellSize = new Vector2(size.X / map.Columns(), size.Y / map.Rows());
        board.PieceScale = _cellSize.X / Data.PuzzleConfig.PieceSize.x;
        // Half a texture per cell, so a tiled background repeats every two cells; 7 columns show
        // 3.5 repeats.
        _bgImage.UvRect = new Rect(0, 0, map.Columns() * 0.5f, map.Rows() * 0.5f);
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                if (map[x, y] != PuzzleConstant.InvalidItemId)
                    CreateCell(map[x, y], x, y).UniqueId = x * map.Rows() + y;
        uniqueIds = PuzzleUtility.CreatePieceUniqueIds(_cells, map);
        EventMonitor<GenerateFinishEvent>.Broadcast(new GenerateFinishEvent());
    }

    public void Regenerate(PuzzleBoard board, bool initEffect)
    {
        // Runs backwards because PutAway removes from the list being walked. Generate doesn't
        // clear anything itself, so old views must be gone before it is called.
        for (var i = _cells.Count - 1; i >= 0; i--)
            PutAway(_cells[i]);
        Generate(board);
        SelectDisable(isTapBackground: false);
        if (initEffect)
            EffectPreload().Forget();
    }

    async Task EffectPreload()
    {
        Effects.Init(MainPiece);
        await Wait.Until(() => Effects.IsFinishPreload, DestroyToken);
    }

    /// <summary>A piece that no table knows has no view to be seen.</summary>
    public CanvasUIPuzzleCell CreateCell(int pieceId, int x, int y)
    {
        var cell = GetCell();
        ServerDataManager.I.PuzzlePiece.TryGet(pieceId, out var piece);
        cell.Set(new(x, y), piece ?? PuzzlePiece.CreateDummy());
        (cell.Rect.Size, cell.Rect.AnchoredPosition) = (_cellSize, CellPosition(x, y));
        cell.Owner.Name = $"({x},{y})";
        // A view with a negative or unknown id is hidden and pooled at once, yet still returned.
        // The caller then holds one that isn't in _cells and may be handed out again.
        if (pieceId >= 0 && piece is not null)
            _cells.Add(cell);
        else
            Store(cell);
        return cell;
    }

    CanvasUIPuzzleCell GetCell()
    {
        CanvasUIPuzzleCell cell;
        if (_disableCells.Count > 0)
        {
            // A pooled view may carry the state of its last use, so it is shown again and its
            // motions are reset.
            cell = _disableCells[0];
            _disableCells.RemoveAt(0);
            cell.Owner.SetActive(true);
            cell.InitTween();
        }
        else
        {
            var made = _cellResource.Copy(_cellRoot);
            made.SetActive(true);
            cell = made.Get<CanvasUIPuzzleCell>()!;
            // Subscribed only when the view is made; doing so on reuse as well would call
            // ClickCell several times for one tap.
            cell.Click += ClickCell;
        }
        cell.SetEffect(false);
        return cell;
    }

    /// <summary>The view that stands there; none on empty cells.</summary>
    public CanvasUIPuzzleCell? GetCell(BoardPosition position)
    {
        // During a fall this already goes by the new place, not by where the picture is.
        foreach (var cell in _cells)
            if (cell.Position == position)
                return cell;
        return null;
    }

    /// <summary>
    /// Measured from the centre of the board. With a width of 700 and cells of 100, column 0 lies
    /// at -300, column 3 at 0 and column 6 at 300.
    /// </summary>
    public Vector2 CellPosition(int x, int y) => (_cellSize - _rect.Size) / 2f + _cellSize * new Vector2(x, y);
    public Vector2 CellPosition(BoardPosition position) => CellPosition(position.x, position.y);
    public Vector2 WorldPositionOf(BoardPosition position) => Flat(_cellRoot.TransformPoint(new Vector3(CellPosition(position), 0)));

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>Takes the view out of the game; it stays in sight.</summary>
    public void DeleteCell(CanvasUIPuzzleCell cell)
    {
        _cells.Remove(cell);
        _disableCells.Add(cell);
    }

    void PutAway(CanvasUIPuzzleCell cell)
    {
        _cells.Remove(cell);
        Store(cell);
    }

    void Store(CanvasUIPuzzleCell cell)
    {
        cell.StopTravel();
        cell.SetEffect(false);
        cell.StopAppeal();
        cell.Owner.SetActive(false);
        // DeleteCell may have pooled this view before; a second entry would hand the same view out
        // for two places.
        if (!_disableCells.Contains(cell))
            _disableCells.Add(cell);
    }

    /// <summary>Of the model as it is now.</summary>
    public int[,] GetUniqueIds() => uniqueIds;

    /// <summary>The board is as before a move. Its views are back already; a helper may have changed what they show since.</summary>
    public void TakeBack(PuzzleLocalProcess move)
    {
        uniqueIds = Utility.UnflattenArray(move.PieceUniqueIds, Board.Map.Columns(), Board.Map.Rows());
        // The model must have been set back before this call, since each view is compared with the
        // map at its own position. An id missing from the table leaves the view as it is.
        foreach (var cell in _cells)
            if (Board.Map[cell.Position.x, cell.Position.y] is var id && id != cell.Piece.PuzzlePieceId
                && ServerDataManager.I.PuzzlePiece.TryGet(id, out var piece))
                cell.Set(cell.Position, piece);
    }

    public async Task SetUniqueIds(int[,] ids)
    {
        await Wait.Until(() => IsReady, DestroyToken);
        // The array itself is kept, not a copy, so later changes to it show here. It is indexed by
        // x, then y, and must cover each view's position.
        uniqueIds = ids;
        foreach (var cell in _cells)
            cell.UniqueId = ids[cell.Position.x, cell.Position.y];
    }

    public int GetPieceCount(PuzzlePieceType pieceType) => _cells.Count(cell => cell.Piece.PuzzlePieceType == pieceType);
    public int GetMainPieceCount() => GetMainPieces().Count;
    /// <summary>
    /// Without a main piece the comparison is with null and the list comes back empty.
    /// </summary>
    public List<CanvasUIPuzzleCell> GetMainPieces() => _cells.FindAll(cell => cell.Piece.PuzzlePieceId == MainPiece?.PuzzlePieceId);
    /// <summary>
    /// Asks the model, while the counts above go by the views; after RandomDelete the two can
    /// differ.
    /// </summary>
    public bool IsExitEnablePiece(int pieceId) => Board.GetPieceCount(pieceId) > 0;

    /// <summary>Sweeps any one piece off the board; the model doesn't hear of it.</summary>
    public bool RandomDelete()
    {
        if (_cells.Count == 0)
            return false;
        var cell = _cells[Random.Shared.Next(_cells.Count)];
        // The effect hangs on the parent, because the view itself is switched off in the next
        // step.
        PuzzleEffectManager.PlayShared(EffectId.Puzzle_SweepDelete, cell.Transform.Parent!, cell.Transform.Position, isWorld: true);
        PutAway(cell);
        SoundEffects.Play(SE_ID.Puzzle_Piece_Delete);
        return true;
    }

    public void DarkenBoard()
    {
        // Moved behind its siblings in the order, so that the shade is drawn over them.
        _fadeImageTransform.SetAsLastSibling();
        _fadeTweenSequencePlayer.Play((int)TweenSequenceEnum.Darken);
    }

    public void BrightBoard() => _fadeTweenSequencePlayer.Play((int)TweenSequenceEnum.Bright);

    /// <summary>From now on the problem can be begun anew.</summary>
    public void SetActiveRetry()
    {
        Header.SetButtonForceDisableUnlock(CanvasUIPuzzleHeader.ButtonType.Retry);
        Header.SetButtonEnable(true, CanvasUIPuzzleHeader.ButtonType.Retry);
        _isRetryEnable = true;
    }

    protected override IEnumerator Close()
    {
        // The pool is included, as hidden views would otherwise outlive the board.
        foreach (var cell in (CanvasUIPuzzleCell[])[.. _cells, .. _disableCells])
            cell.Owner.Destroy();
        _cells.Clear();
        _disableCells.Clear();
        _board = null;
        return base.Close();
    }

    public void PlayMainPieceBlink() => GetMainPieces().ForEach(static cell => cell.PlayBlink());
    public void PlayMainConnectAppealEffect() => _cells.ForEach(cell => cell.PlayAppeal(Board));
    public void StopAppealConnectCell() => ForEachSelected(static cell => cell.StopAppeal());

    /// <summary>
    /// For an empty list the divisor is held at 1, which gives the zero vector.
    /// </summary>
    public Vector2 GetCellsCenterPos(IReadOnlyList<BoardPosition> positions)
        => positions.Select(GetCell).OfType<CanvasUIPuzzleCell>().Aggregate(
            Vector2.Zero, static (sum, cell) => sum + Flat(cell.Transform.Position)) / Math.Max(1, positions.Count);
}
